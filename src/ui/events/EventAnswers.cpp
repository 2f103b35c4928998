/*
 * Looks up the window for each answer and drops the answer if there is none, so callers needn't
 * know what is on the screen.
 */
#include "ui/events/EventAnswers.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "ui/events/AccessTimeCon.h"
#include "ui/events/UICon_Event.h"
#include "ui/framework/OpenWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/EventUIContainer.h"

static Ref<UICon_Event> EventWindow() { // also finds a hidden window
    return UIManager::instance->Find<UICon_Event>(enum_UICon::UICon_Event);
}

void EventAnswers::Show(int type, int value) {
    if (const auto window = EventWindow()) window->ShowAnswer(type, value);
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    // The older window gets answers only while it is visible.
    if (older && IsShown(older->EventUIContainer_)) older->EventUIContainer_->ShowAnswer(type);
}
void EventAnswers::ShowNumber(int number) {
    if (const auto window = EventWindow()) window->ShowNumber(number);
}
void EventAnswers::ShowPlayedTime() {
    const auto window = Opened<UICon_Event>(enum_UICon::UICon_Event);
    const Ref<AccessTimeCon> page = window ? window->accessTimeCon() : nullptr;
    // Only a page in view is opened again, so the restarted time doesn't bring up another page.
    if (IsShown(page)) page->Open();
}
