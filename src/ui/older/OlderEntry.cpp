/*
 * Decides for each button of the older menu whether a click opens the older window or its newer
 * counterpart, and whether it looks locked. Created adds a second click handler beside the one
 * from the layout, and Enabled then lets just one of the two act. News of the level or the goals
 * runs the same choice again through LookAgain.
 */
#include "ui/older/OlderEntry.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/texts/Words.h"
#include "protocol/EnumNames.h"
#include "ui/framework/ButtonLook.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(OlderEntry, Component, FIELDS(Story, Level, Newer), ACTIONS())
COMPONENT(OlderLock, Component, FIELDS(Text_When), ACTIONS())

void OlderEntry::Created() {
    const Ref<Button> button = GetComponent<Button>();
    if (!button || Newer.empty()) return;
    // Enabled switches the handlers by their place in the list, so the layout's must be the first
    // and the only one before OpenNewer is added.
    if (button->OnClick.Count() != 1) Log::Error("{} must have one click= in its layout", Object().Name());
    button->OnClick.Add([this] { OpenNewer(); });
}
// The array exists for its initialisers, which subscribe LookAgain once at program start.
static const bool olderEntriesFollow[] = {News::Hears(Refresh::Level, OlderEntry::LookAgain),
                                          News::Hears(Refresh::Goals, OlderEntry::LookAgain)};
void OlderEntry::LookAgain() {
    const auto menu = OpenedOlder(&PlayUIManager::TopRightUI_InnerMain);
    if (!menu) return;
    for (const Ref<OlderEntry>& entry : menu->GetComponentsInChildren<OlderEntry>()) entry->Enabled();
}
void OlderEntry::Enabled() {
    const Ref<Button> button = GetComponent<Button>();
    if (!OwnCharacter() || !button) return;
    const std::optional<std::string> lock = Lock();
    // A button with a newer window goes there while it is locked or the older one hasn't come yet.
    // With Level at 20, a player of level 10 gets the newer one.
    const bool toNewer = !Newer.empty() && (lock || !HasOlder());
    button->OnClick.SetEnabled(OpensOlder, !toNewer);
    button->OnClick.SetEnabled(OpensNewer, toNewer);
    SetPale(GetComponent<Image>(), lock.has_value());
    // The true includes inactive objects: Show hides the sign's own object, and it must be found
    // again to reappear.
    if (const Ref<OlderLock> sign = Object().GetComponentInChildren<OlderLock>(true)) sign->Show(lock);
}

bool OlderEntry::HasOlder() const {
    const Ref<PC> own = OwnCharacter();
    return own && HasCome(Story) && own->level >= ToInt(Level);
}
// Returns the text for the sign, or nothing if the entry is open. Where a newer window is named,
// the main screen decides; otherwise story and level do.
std::optional<std::string> OlderEntry::Lock() const {
    if (const Ref<BaseScreenUI> screen = MainScreen(); screen && !Newer.empty()) return screen->LockOf(Newer);
    if (HasOlder()) return std::nullopt;
    return Words("UI.MAIN.ICON.QUEST");
}
void OlderEntry::OpenNewer() {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!screen) return;
    // Clears the older windows and their menu away before the newer entry is pressed.
    if (const Ref<PlayUIManager>& older = Game().PlayUIManager_; older && IsOpen()) {
        older->AllUIOff();
        older->InnerMainOff();
    }
    screen->PressEntry(Newer);
}

void OlderLock::Show(const std::optional<std::string>& when) {
    ShowPart(Ref<SceneObject>(&Object()), when.has_value());
    Text_When->SetText(when.value_or(""));
    Text_When->SetStateTint(Graphic::StateTint::None); // it stays bright on the pale button
}
