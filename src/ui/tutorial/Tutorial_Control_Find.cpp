// Finds what a step wants pressed, by its name among all that is shown. Without it the step is skipped.
#include "ui/tutorial/Tutorial_Control.h"

#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/PageScroller.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"
#include "game/Settings.h"
#include "ui/framework/FrontWindow.h"
#include "ui/framework/PCQuitManager.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/SwipeBar.h"
#include "ui/hud/QuickSlotBtn.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/tutorial/TutorialEditor.h"
#include "ui/tutorial/TutorialInfo.h"
#include "world/control/Fighting.h"

namespace {
Ref<SceneObject> FindShown(const std::string& objName) {
    const Ref<SceneObject> found = objName.empty() ? nullptr : SceneObject::Find(objName);
    if (!found) Log::Info("오브젝트 찾지 못함 : {}", objName);
    return found;
}
// Keeps what the control lies in, whose layout rests while it is lifted. False when there is none.
template <typename Control>
bool TakeSurroundings(TutorialInfo& step, const Ref<Control>& control) {
    step.button_Parant = control ? control->Object().Parent() : nullptr;
    return step.button_Parant != nullptr;
}
} // namespace

// Only one part waits at a time, since two of them would find the step twice.
void Tutorial_Control::Schedule(float seconds, std::function<void()> part) {
    CancelDelayed(NextPart);
    After(NextPart, seconds, std::move(part));
}

Routine Tutorial_Control::GroupFindCo(enum_UICon enum_UICon) {
    UIManager& windows = *UIManager::instance;
    if (!windows.Find<UICon>(enum_UICon)) {
        co_await Finished(windows.Start(windows.UISet(enum_UICon)));
        if (const Ref<UICon> window = windows.Find<UICon>(enum_UICon)) window->Object().SetActive(false);
    }
    Schedule(0.1f, [this] { GroupFind(); });
}

void Tutorial_Control::GroupFind() {
    if (!MustWait()) return (this->*RulesOf(Present()).Find)();
    tutorialEditor->LetGo();
    Schedule(0.5f, [this] { GroupFind(); });
}
Ref<UICon> Tutorial_Control::OpenDialog() {
    const Ref<UICon> front = FrontWindow();
    return front && front->SLayer == enum_SortingLayer::UIHighOver ? front : nullptr;
}
bool Tutorial_Control::IsAskedToQuit() {
    return PCQuitManager::IsAsking() || IsShown(UIManager::instance->ExitMessage);
}
// The step would cover the field in which the player is writing, a question that it isn't about, or a fight, or he
// doesn't see the game yet.
bool Tutorial_Control::MustWait() const {
    if (InputField::Focused() || IsAskedToQuit() || LoadingUIManager::HidesGame()) return true;
    const TutorialInfo& step = Present();
    const auto show = RulesOf(step).Show;
    if (show != &Tutorial_Control::ShowControl && show != &Tutorial_Control::ShowDrag) return false;
    const Ref<UICon> dialog = OpenDialog();
    return IsBeingStruck() || (dialog && !dialog->Object().FindBelow(step.FindName));
}

bool Tutorial_Control::TakeButton(const Ref<Button>& button) {
    Present().button = button;
    if (!TakeSurroundings(Present(), button)) return false;
    tutorialEditor->GetButton(button);
    return true;
}

void Tutorial_Control::FindButton() {
    const Ref<SceneObject> found = FindShown(Present().FindName);
    if (!found || !TakeButton(found->GetComponent<Button>())) return NextTutorial();
    TutorialProcess();
}

void Tutorial_Control::FindToggle() {
    const Ref<SceneObject> found = FindShown(Present().FindName);
    if (!found) return NextTutorial();
    TutorialInfo& step = Present();
    step.toggle = found->GetComponent<::Toggle>();
    if (!TakeSurroundings(step, step.toggle)) return NextTutorial();
    TutorialProcess();
}

void Tutorial_Control::FindSlider() {
    const Ref<SceneObject> found = FindShown(Present().FindName);
    if (!found) return NextTutorial();
    TutorialInfo& step = Present();
    step.slider = found->GetComponent<Slider>();
    if (!TakeSurroundings(step, step.slider)) return NextTutorial();
    step.SliderBool = true;
    TutorialProcess();
}

// Potions that are drunk automatically already need no explanation.
void Tutorial_Control::FindPotion() {
    const Ref<SceneObject> found = FindShown(Present().FindName);
    if (!found) return NextTutorial();
    const auto isNamed = [&](const char* kind) { return found->Name().find(kind) != std::string::npos; };
    if ((isNamed("Hp") && Settings::Convenience_HpPotionAutoUse.IsOn()) ||
        (isNamed("Mp") && Settings::Convenience_MpPotionAutoUse.IsOn()))
        return NextTutorial();
    const Ref<SceneObject> around = found->Parent();
    if (!around || !TakeButton(around->GetComponent<Button>())) return NextTutorial();
    TutorialProcess();
}

void Tutorial_Control::FindSceneObject() {
    if (!FindShown(Present().FindName)) return NextTutorial();
    TutorialProcess();
}

// This step switches a skill to automatic use, on the slot that an earlier step has chosen. Only the page with that
// slot stays in view.
void Tutorial_Control::FindMugong() {
    if (SavedSlot && (SavedSlot->bQuickSlotAuto || !SavedSlot->bQuickSlotAuto_Able)) return NextTutorial();
    TutorialInfo& step = Present();
    const Ref<SceneObject> bar = FindShown(step.FindName); // with the pages of all slots
    if (!SavedSlot || !bar || !bar->Parent()) return NextTutorial();
    step.MugongsceneObject = &SavedSlot->Object();
    step.button_Parant = bar->Parent();
    const Ref<SceneObject> page = SavedSlot->Object().Parent();
    if (const auto scroller = page->GetComponentInParent<PageScroller>()) {
        scroller->SetPage(scroller->IndexOf(*page));
        // The slot handles swipes itself until the step is over, so that they don't turn the page.
        auto swipe = SavedSlot->GetComponent<EventSystem_DragEnd>();
        if (!swipe) swipe = SavedSlot->Object().AddComponent<EventSystem_DragEnd>();
        swipe->TeachAutoUse(scroller);
    }
    tutorialEditor->QuickSlotPosChange(*page);
    TutorialProcess();
}

void Tutorial_Control::FindQuickSlot() {
    const Ref<SceneObject> found = FindShown(Present().FindName);
    const Ref<PageScroller> scroller = found ? found->GetComponent<PageScroller>() : nullptr;
    const Ref<QuickSlotBtn> slot = scroller ? FindQuickSlotPage(*scroller) : nullptr;
    if (!slot || !TakeButton(slot->Object().GetComponentInChildren<Button>(true))) return NextTutorial();
    SavedSlot = slot;
    Schedule(0.5f, [this] { TutorialProcess(); }); // the scroller glides to the page
}

Ref<QuickSlotBtn> Tutorial_Control::FindQuickSlotPage(PageScroller& scroller) const {
    for (int page = 0; page < scroller.PageCount(); ++page)
        for (const Ref<QuickSlotBtn>& slot : scroller.Page(page)->GetComponentsInChildren<QuickSlotBtn>(true))
            if (slot->SkillIndex == 0 && slot->ItemUnique == 0) {
                scroller.GoToPage(page);
                return slot;
            }
    return nullptr;
}
