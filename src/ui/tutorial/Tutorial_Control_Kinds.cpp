// What is different from kind to kind of steps.
#include "ui/tutorial/Tutorial_Control.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/FrontWindow.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/SwipeBar.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotBtn.h"
#include "ui/tutorial/TutorialEditor.h"
#include "ui/tutorial/TutorialInfo.h"
#include "world/control/Fighting.h"

using enum TutorialType;

const Tutorial_Control::StepRules& Tutorial_Control::RulesOf(const TutorialInfo& step) {
    using Run = Tutorial_Control;
    // For those about nothing that is to be found, Find is TutorialProcess itself.
    static const Dictionary<TutorialType, StepRules> rules{
        {클릭, {&Run::FindButton, &Run::ShowControl, &Run::WaitForPress, &Run::HearOfControl}},
        {퀵슬롯무공드래그, {&Run::FindMugong, &Run::ShowDrag, &Run::WaitForNews, &Run::HearOfDrag}},
        {이동, {&Run::TutorialProcess, &Run::ShowWay, &Run::WaitForNews, &Run::HearOfWay}},
        {워프, {&Run::FindButton, &Run::ShowControl, &Run::WaitForWarp, &Run::HearOfControl}},
        {공격, {&Run::TutorialProcess, &Run::ShowFoe, &Run::WaitForNews, &Run::HearOfFight}},
        {토글, {&Run::FindToggle, &Run::ShowControl, &Run::WaitForToggle, &Run::HearOfControl}},
        {슬라이더, {&Run::FindSlider, &Run::ShowControl, &Run::WaitForNews, &Run::HearOfControl}},
        {인벤토리아이템사용, {&Run::FindItemRow, &Run::ShowControl, &Run::WaitForPress, &Run::HearOfControl}},
        {마패아이템사용, {&Run::FindTabletRow, &Run::ShowControl, &Run::WaitForPress, &Run::HearOfControl}},
        {무공스킬사용, {&Run::FindSkillRow, &Run::ShowControl, &Run::WaitForPress, &Run::HearOfControl}},
        {포션인경우, {&Run::FindPotion, &Run::ShowControl, &Run::WaitForPress, &Run::HearOfControl}},
        {퀵슬롯클릭, {&Run::FindQuickSlot, &Run::ShowControl, &Run::WaitForPress, &Run::HearOfControl}},
        {게임오브젝트, {&Run::FindSceneObject, &Run::ShowObject, &Run::WaitAWhile, &Run::HearOfControl}},
        {페이드인아웃푸는용도, {&Run::TutorialProcess, &Run::ShowWords, &Run::WaitAWhile, &Run::HearOfControl}},
        {완료, {&Run::TutorialProcess, &Run::WaitForGame, &Run::WaitForNews, &Run::HearOfControl}},
    };
    return rules[step.tutorialType];
}

// --- Show

void Tutorial_Control::ApplyTalk(const TutorialInfo& step) {
    if (step.TalkActive)
        tutorialEditor->NPCTalkeSetting(step, iFindIndex);
    else
        tutorialEditor->NPCTalkClaer();
}
void Tutorial_Control::ShowTalk(const TutorialInfo& step) {
    if (step.TalkUnActive)
        tutorialEditor->NPCTalkDie();
    else
        tutorialEditor->MiniChat();
}

void Tutorial_Control::ShowControl() {
    const TutorialInfo& step = Present();
    ShowPart(tutorialEditor->Block, true);
    tutorialEditor->Dim(step);
    tempGo = TargetOf(step);
    if (!tempGo) return TutorialExit(iSaveOrder);
    Lift(step);
    ShowItem(step);
    ApplyTalk(step);
    tutorialEditor->AddEffectButton(tempGo, step.BaseScreenUICheck, step.MenuUICheck);
    Click();
}
// Rows and quick slots are lifted whole, not only their button. If the button is invisible, what it covers is lifted.
Ref<SceneObject> Tutorial_Control::TargetOf(const TutorialInfo& step) const {
    if (step.slider) return &step.slider->Object();
    if (step.toggle) return &step.toggle->Object();
    if (!step.button) return nullptr;
    const SceneObject& button = step.button->Object();
    if (const auto slot = button.GetComponentInParent<QuickSlotBtn>()) return &slot->Object();
    if (const auto look = button.GetComponent<Image>(); look && look->ShownColor().A == 0) return button.Parent();
    if (step.tutorialType != 클릭)
        if (const auto row = button.GetComponentInParent<ListItem>()) return &row->Object();
    return &step.button->Object();
}
// Opens the details of the step's item or tablet. Potions are drunk from their row.
void Tutorial_Control::ShowItem(const TutorialInfo& step) {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(iFindIndex);
    const bool hasDetails = step.tutorialType == 마패아이템사용 ||
                            (step.tutorialType == 인벤토리아이템사용 && item && !item->CheckCanPotionRegist());
    if (hasDetails && step.button) step.button->Click();
}

void Tutorial_Control::ShowDrag() {
    const TutorialInfo& step = Present();
    tutorialEditor->Dim(step);
    tempGo = step.MugongsceneObject;
    Lift(step);
    ApplyTalk(step);
    tutorialEditor->MarkDrag(tempGo);
    Click();
}

void Tutorial_Control::ShowWay() {
    const TutorialInfo& step = Present();
    ApplyTalk(step);
    tutorialEditor->LetGo();
    ShowTalk(step);
    if (step.X != 0 && step.Y != 0)
        tutorialEditor->AddMoveEffect({step.X, step.Y});
    else
        tutorialEditor->RemoveMoveEffect();
    ExceptionTutorialCheck();
    tutorialEditor->AddEffectButton(nullptr, false, false); // frames nothing, but brings the words to the front
    Click();
}

void Tutorial_Control::ShowFoe() {
    ApplyTalk(Present());
    ShowTalk(Present());
    ExceptionTutorialCheck();
    tutorialEditor->LetGo();
}

void Tutorial_Control::ShowWords() {
    ApplyTalk(Present());
    ShowTalk(Present());
    Click();
}
void Tutorial_Control::ShowObject() {
    if (Present().UseFade) tutorialEditor->TutorialBGOff();
    ShowWords();
}

// For a step that ends when the game reports it: nothing is covered, and the player isn't asked whether to begin anew.
void Tutorial_Control::WaitForGame() {
    StopWatchdog();
    ApplyTalk(Present());
    tutorialEditor->LetGo();
    ShowTalk(Present());
}

// --- Wait

void Tutorial_Control::WaitForPress() {
    if (!Present().button) return action(); // it has gone meanwhile
    listener = Present().button->OnClick.Add(action);
}
void Tutorial_Control::WaitForWarp() {
    Repeat("WatchWay", 0.5f, 0.5f, [this] { WatchWay(); });
    UIManager::instance->BaseScreenUI_->ReleaseAllToggle();
}
// Once the step's button has disappeared, the screen is no longer covered.
void Tutorial_Control::WatchWay() {
    if (IsAsked(Present())) return;
    CancelDelayed("WatchWay");
    tutorialEditor->LetGo();
}
bool Tutorial_Control::IsAsked(const TutorialInfo& step) const {
    return step.button && step.button->Object().ActiveInHierarchy();
}

void Tutorial_Control::WaitForToggle() {
    listener = Present().toggle->OnChanged.Add([self = Ref(this)](bool isOn) {
        if (self) self->Toggle(isOn);
    });
}
// If the player first switches the toggle off, only the watchdog can go on (see Watch).
void Tutorial_Control::Toggle(bool bActive) {
    if (!action) return; // the run is over
    if (bActive) {
        const auto end = action;
        return end();
    }
    action = [] {};
}

void Tutorial_Control::WaitAWhile() {
    Schedule(Present().fShowTime, [this] { InvokeTutorExit(); });
}

// --- Hear

void Tutorial_Control::StepHappened(int order) {
    (this->*RulesOf(StepAt(order)).Hear)(order);
}
void Tutorial_Control::StepIsDone(int order) {
    const TutorialType kind = StepAt(order).tutorialType;
    if (kind == 이동 || kind == 공격) tutorialEditor->RemoveEffect();
    TutorialExit(order);
}

void Tutorial_Control::HearOfControl(int order) {
    if (TutorialCheck) return;
    // What the step is for has come about without it: the quest is done, or the player knows the skill already. A
    // control that was lifted is put back, and the step goes on without a cover until that is pressed. A step that has
    // lifted nothing is over, and the next one covers the screen again when it is shown.
    TutorialObjectCheck(order);
    tutorialEditor->LetGo();
    Game().SetTutorial();
}
void Tutorial_Control::HearOfDrag(int /*order*/) { // only uncovers the screen
    tutorialEditor->RemoveMoveEffect();
    tutorialEditor->RemoveEffectButton();
    tutorialEditor->EndDrag();
    tutorialEditor->LetGo();
}
void Tutorial_Control::HearOfWay(int order) { // a way to a marked place ends there
    if (!IsShown(tutorialEditor->MoveEffect)) TutorialExit(order);
}
void Tutorial_Control::HearOfFight(int /*order*/) {
    if (!IsShown(tutorialEditor->MoveEffect)) tutorialEditor->AddEffect();
}

// --- Lifting what the step has found, and putting it back

namespace {
// The buttons that open and close the menu are lifted with what surrounds them.
bool IsMenuButton(const std::string& name) {
    return name == "Tutorial_Main" || name == "Tutorial_Close";
}
} // namespace

void Tutorial_Control::Lift(const TutorialInfo& step) {
    const bool isMenu = IsMenuButton(step.FindName);
    if (isMenu)
        if (const auto image = tempGo->GetComponent<Image>()) image->TakesTouches = true;
    lifted.Lift(isMenu ? tempGo->Parent() : tempGo, step.button_Parant, &tutorialEditor->Object());
    if (step.button && tempGo->GetComponent<ListItem>()) lifted.LetOnly(*step.button, *tempGo);
    constexpr float Often = 0.1f;
    CancelDelayed("CheckReach");
    Repeat("CheckReach", Often, Often, [this] { CheckReach(); });
}
void Tutorial_Control::Lower() {
    CancelDelayed("CheckReach");
    const Ref<SceneObject> control = lifted.Control();
    if (control && tempGo && control.Get() != tempGo.Get()) // the menu's button was lifted with what surrounds it
        if (const auto image = tempGo->GetComponent<Image>()) image->TakesTouches = false;
    lifted.Lower();
}

void Tutorial_Control::CheckReach() {
    const TutorialInfo& step = Present();
    if ((isMeant && !isMeant()) || lifted.HasLeftView() || IsBeingStruck()) return FindAgain();
    const Ref<Control> taker = step.button ? Ref<Control>(step.button) : Ref<Control>(step.toggle);
    if (!lifted.IsOutOfReach(taker)) return;
    const bool hasGone = !tempGo || !tempGo->ActiveInHierarchy();
    if (!hasGone && (OpenDialog() || IsAskedToQuit())) return; // he can answer that first
    const Ref<UICon> window = tempGo ? tempGo->GetComponentInParent<UICon>() : nullptr;
    if (hasGone && window &&
        window->SLayer == enum_SortingLayer::UIHighOver) { // he has answered the question otherwise
        Lower();
        tutorialEditor->RemoveEffectButton();
        return tutorialEditor->LetGo();
    }
    if (soughtAgain == iSaveOrder) return CurTutorialExit();
    soughtAgain = iSaveOrder;
    FindAgain();
}
void Tutorial_Control::FindAgain() {
    StopWatchdog();
    Lower();
    PutBack(Present());
    ResetStep(Present());
    UIManager::instance->CloseUI(enum_UICon::UICon_Item_Detail); // or the next press on its item would use that
    TypeSetting(iSaveOrder);
}

void Tutorial_Control::PutBack(TutorialInfo& step) {
    if (step.tutorialType == 퀵슬롯무공드래그) return PutSlotBack(step);
    if (step.toggle) step.toggle->OnChanged.Remove(listener);
    step.toggle = nullptr;
    step.slider = nullptr;
    step.SliderBool = false;
    if (step.button) step.button->OnClick.Remove(listener);
    step.button = nullptr;
}
void Tutorial_Control::PutSlotBack(TutorialInfo& step) {
    tutorialEditor->QuickSlotPosReturn();
    // The slot no longer handles swipes itself, so that they turn the pages again.
    if (step.MugongsceneObject)
        if (const auto swipe = step.MugongsceneObject->GetComponent<EventSystem_DragEnd>())
            SceneObject::Destroy(Ref<Component>(swipe));
}
