// Finds what a step wants pressed, by its name among all that is shown. Without it the step is skipped.
#include "ui/tutorial/Tutorial_Control.h"

#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/PageScroller.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/Settings.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/SwipeBar.h"
#include "ui/hud/QuickSlotBtn.h"
#include "ui/tutorial/TutorialEditor.h"
#include "ui/tutorial/TutorialInfo.h"

using enum TutorialType;

namespace {
Ref<SceneObject> FindShown(const std::string& name) {
    const Ref<SceneObject> found = name.empty() ? nullptr : SceneObject::Find(name);
    if (!found) Log::Info("오브젝트 찾지 못함 : {}", name);
    return found;
}
// Keeps where the control lies, so that it can be lifted and put back. False when there is none, or nothing around it.
template <typename Control>
bool TakePlace(TutorialInfo& step, const Ref<Control>& control) {
    step.button_Parant = control ? control->Object().Parent() : nullptr;
    if (!step.button_Parant) return false;
    step.SiblingIndex = control->Object().SiblingIndex();
    return true;
}
} // namespace

// Replaces a delayed call of the same name, since two of them would find the step twice.
void Tutorial_Control::Schedule(const char* action, float seconds) {
    CancelDelayed(action);
    After(action, seconds);
}

Routine Tutorial_Control::GroupFindCo(enum_UICon enum_UICon) {
    UIManager& windows = *UIManager::instance;
    if (!windows.Find<UICon>(enum_UICon)) {
        co_await Finished(windows.Start(windows.UISet(enum_UICon)));
        if (const Ref<UICon> window = windows.Find<UICon>(enum_UICon)) window->Object().SetActive(false);
    }
    Schedule("GroupFind", 0.1f);
}

void Tutorial_Control::GroupFind() {
    // Waits while the player is writing, since the step would cover the input field.
    if (InputField::Focused()) return Schedule("GroupFind", 0.5f);
    const int order = iSaveOrder;
    const std::string& name = StepAt(order).FindName;
    switch (StepAt(order).tutorialType) {
    case 클릭:
    case 워프: return FindButton(order, name);
    case 공격:
    case 이동:
    case 페이드인아웃푸는용도: return TutorialProcess(order); // nothing is to be found
    case 퀵슬롯무공드래그: return FindMugong(order, name);
    case 토글: return FindToggle(order, name);
    case 슬라이더: return FindSlider(order, name);
    case 인벤토리아이템사용:
    case 마패아이템사용:
    case 무공스킬사용: return FindUseObject(order);
    case 포션인경우: return FindPotion(order, name);
    case 퀵슬롯클릭: return FindQuickSlot(order, name);
    case 게임오브젝트: return FindSceneObject(order, name);
    case 완료: return WaitForGame(order);
    }
}

bool Tutorial_Control::TakeButton(int order, const Ref<Button>& button) {
    StepAt(order).button = button;
    return TakePlace(StepAt(order), button);
}

void Tutorial_Control::FindButton(int order, const std::string& objName) {
    const Ref<SceneObject> found = FindShown(objName);
    if (!found || !TakeButton(order, found->GetComponent<Button>())) return NextTutorial(order);
    tutorialEditor->GetButton(StepAt(order).button);
    TutorialProcess(order);
}

void Tutorial_Control::FindToggle(int order, const std::string& objName) {
    const Ref<SceneObject> found = FindShown(objName);
    if (!found) return NextTutorial(order);
    TutorialInfo& step = StepAt(order);
    step.toggle = found->GetComponent<::Toggle>();
    if (!TakePlace(step, step.toggle)) return NextTutorial(order);
    TutorialProcess(order);
}

void Tutorial_Control::FindSlider(int order, const std::string& objName) {
    const Ref<SceneObject> found = FindShown(objName);
    if (!found) return NextTutorial(order);
    TutorialInfo& step = StepAt(order);
    step.slider = found->GetComponent<Slider>();
    if (!TakePlace(step, step.slider)) return NextTutorial(order);
    step.SliderBool = true;
    TutorialProcess(order);
}

// Potions that are drunk automatically already need no explanation.
void Tutorial_Control::FindPotion(int order, const std::string& objName) {
    const Ref<SceneObject> found = FindShown(objName);
    if (!found) return NextTutorial(order);
    const auto isNamed = [&](const char* kind) { return found->Name().find(kind) != std::string::npos; };
    if ((isNamed("Hp") && Settings::Convenience_HpPotionAutoUse.IsOn()) ||
        (isNamed("Mp") && Settings::Convenience_MpPotionAutoUse.IsOn()))
        return NextTutorial(order);
    StepAt(order).sceneObject = found;
    const Ref<SceneObject> around = found->Parent();
    if (!around || !TakeButton(order, around->GetComponent<Button>())) return NextTutorial(order);
    tutorialEditor->GetButton(StepAt(order).button);
    TutorialProcess(order);
}

void Tutorial_Control::FindSceneObject(int order, const std::string& objName) {
    const Ref<SceneObject> found = FindShown(objName);
    if (!found) return NextTutorial(order);
    StepAt(order).sceneObject = found;
    TutorialProcess(order);
}

// This step switches a skill to automatic use, on the slot that an earlier step has chosen. Only the page with that
// slot stays in view.
void Tutorial_Control::FindMugong(int order, const std::string& objName) {
    if (SavedSlot && (SavedSlot->bQuickSlotAuto || !SavedSlot->bQuickSlotAuto_Able)) return NextTutorial(order);
    TutorialInfo& step = StepAt(order);
    step.sceneObject = FindShown(objName);
    step.MugongsceneObject = SavedSlot ? Ref<SceneObject>(&SavedSlot->Object()) : nullptr;
    if (!step.sceneObject || !step.MugongsceneObject || !step.sceneObject->Parent()) return NextTutorial(order);
    const Ref<SceneObject> page = step.MugongsceneObject->Parent();
    if (const auto scroller = page->GetComponentInParent<PageScroller>()) {
        scroller->SetPage(scroller->IndexOf(*page));
        // The slot handles swipes itself until the step is over, so that they don't turn the page.
        auto swipe = SavedSlot->GetComponent<EventSystem_DragEnd>();
        if (!swipe) swipe = SavedSlot->Object().AddComponent<EventSystem_DragEnd>();
        swipe->TeachAutoUse(scroller);
    }
    tutorialEditor->QuickSlotPosChange(*page);
    step.button_Parant = step.sceneObject->Parent();
    step.SiblingIndex = step.sceneObject->SiblingIndex();
    TutorialProcess(order);
}

void Tutorial_Control::FindQuickSlot(int order, const std::string& objName) {
    const Ref<SceneObject> found = FindShown(objName);
    const Ref<PageScroller> scroller = found ? found->GetComponent<PageScroller>() : nullptr;
    const Ref<QuickSlotBtn> slot = scroller ? FindQuickSlotPage(*scroller) : nullptr;
    if (!slot || !TakeButton(order, slot->Object().GetComponentInChildren<Button>(true))) return NextTutorial(order);
    SavedSlot = slot;
    tutorialEditor->GetButton(StepAt(order).button);
    Schedule("FakeProcess", 0.5f); // the scroller glides to the page
}
void Tutorial_Control::FakeProcess() {
    TutorialProcess(iSaveOrder);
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
