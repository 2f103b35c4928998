#include "ui/tutorial/Tutorial_Control.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Preferences.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/Quests.h"
#include "map/MapObject.h"
#include "protocol/Limits.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/widgets/SwipeBar.h"
#include "ui/growth/tablets/UICon_Mapae.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotBtn.h"
#include "ui/tutorial/TutorialEditor.h"
#include "ui/tutorial/TutorialInfo.h"
#include "ui/tutorial/UICon_Confirm_TutorialClear.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Tutorial_Control, Component, FIELDS(QuestIndex),
          ACTIONS(GroupFind, FakeProcess, DelayInvenCheck, DelaySkillCheck, DelayMapaeCheck, InvokeTutorExit))

using enum TutorialType;

namespace {

TutorialJobType OwnJob() {
    const Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
    return static_cast<TutorialJobType>(me ? ToInt(me->Job()) : 0);
}
// The buttons that open and close the menu are lifted with what surrounds them.
bool IsMenuButton(const std::string& name) {
    return name == "Tutorial_Main" || name == "Tutorial_Close";
}
void SetPlace(const Ref<SceneObject>& object, int place) {
    if (object && place >= 0) object->SetSiblingIndex(place);
}
template <typename Part>
void SetPlace(const Ref<Part>& part, int place) {
    if (part) SetPlace(Ref<SceneObject>(&part->Object()), place);
}
} // namespace

void Tutorial_Control::Created() {
    tutorialEditor = Object().GetComponentInParent<TutorialEditor>();
    tutorialInfo = Object().GetComponentsInChildren<TutorialInfo>(true);
}

bool Tutorial_Control::EndIfOver() {
    if (!tutorialEditor->bTutorialClear || !bCurTutorilExit) return false;
    CurTutorialExit();
    return true;
}

void Tutorial_Control::Begin(int order) {
    TutorialCheck = false;
    bCurTutorilExit = false;
    TutorialClearCheck();
    TypeSetting(order);
}
void Tutorial_Control::TutorialClearCheck() {
    iLostOrder.reset();
    Stop(corou_ClearCheck);
    Start(corou_ClearCheck, WaitForQuest());
}
Routine Tutorial_Control::WaitForQuest() {
    constexpr float Pause = 0.02f;
    // A run that was broken off has already ended.
    while (!tutorialEditor->bTutorialClear || bCurTutorilExit) co_await Seconds(Pause);
    Log::Info("CurTutorialExit 들어옴");
    CurTutorialExit();
}

static std::string LearntKey(int quest) {
    return fmt::format("Lesson_{}_{}", Game()._PlayData->CharUnique, quest);
}
bool Tutorial_Control::IsLearnt(int quest) {
    return Preferences().Has(LearntKey(quest));
}

// --- Setting a step up

void Tutorial_Control::TypeSetting(int order) {
    CancelSearch(); // for the step before, which something else may have ended
    iFindIndex = 0;
    tutorialEditor->TutorialBG();
    iSaveOrder = order;
    if (EndIfOver() || !tutorialInfo.Has(order)) return;
    UIManager& windows = *UIManager::instance;
    const int first = StepAt(0).bUseQuestAccept ? 1 : 0; // the step after the quest's offer, if there is one
    if (order == first) windows.AllUIClose(false);       // begins on a clean screen
    // The last lesson isn't given on the tutorial's own map.
    if (QuestIndex == TextDataHolder::GetTextData_QuestInfo().iTutorialClear && Game().MyMapIndex == KnownMap::Tutorial)
        return EndRun();
    if (TutorialCheck) return;

    TutorialInfo& step = StepAt(order);
    const TutorialJobType job = OwnJob();
    iFindIndex = step.JobTypeAndItemIndex.Empty() ? step.PublicItemIndex : step.JobTypeAndItemIndex.Get(job);
    strJobTalk = step.JobTypeTalk.Get(job);
    if (ToInt(step.talkPosType) > ToInt(TalkPosType::우측중단)) // a side that isn't known
        step.talkPosType = TalkPosType::좌측중단;
    if (step.tutorialType == 공격) windows.ClearDirectionArrow();
    // Loaded now, so that a step about an item needn't wait.
    if (!windows.dic_UICon.Contains(enum_UICon::UICon_Item_Detail))
        windows.UIOpen_DetailItem(nullptr, enum_UICon_Item_DetailOpenType::BaseInfo);
    if (step.tutorialType != 이동 && step.tutorialType != 공격 && step.tutorialType != 완료)
        tutorialEditor->FakeBlock(true);
    if (step.tutorialType == 토글 && step.FindName == "Toggle_Auto" && windows.BaseScreenUI_->Toggle_Auto->IsOn()) {
        Log::Info("자준경 켜져있어서 넘어감");
        return NextTutorial(order);
    }
    Log::Info("Tutorial Menu : {} / {}", QuestIndex, order);
    if (step.Parent_UICon == enum_UICon::UICon_Max)
        Schedule("GroupFind", 0.1f);
    else
        Start(ParentUIConSetCo, GroupFindCo(step.Parent_UICon));
}

// --- Showing it

void Tutorial_Control::ApplyTalk(const TutorialInfo& step) {
    if (step.TalkActive)
        tutorialEditor->NPCTalkeSetting(step, strJobTalk, iFindIndex);
    else
        tutorialEditor->NPCTalkClaer();
}
void Tutorial_Control::ShowTalk(const TutorialInfo& step) {
    if (step.TalkUnActive)
        tutorialEditor->NPCTalkDie();
    else
        tutorialEditor->MiniChat();
}
void Tutorial_Control::Dim(const TutorialInfo& step) {
    if (step.UseFade)
        tutorialEditor->TutorialBGOn(step.Delay);
    else
        tutorialEditor->DelayUseFade(step.Delay, true);
}
void Tutorial_Control::EndDim(const TutorialInfo& step) {
    if (step.UseFade)
        tutorialEditor->TutorialBGOff();
    else
        tutorialEditor->DelayUseFade(step.Delay, false);
}

// Rows and quick slots are lifted whole, not only their button. If the button is invisible, what it covers is lifted.
Ref<SceneObject> Tutorial_Control::TargetOf(const TutorialInfo& step) const {
    if (step.tutorialType == 슬라이더) return step.slider ? Ref<SceneObject>(&step.slider->Object()) : nullptr;
    if (step.tutorialType == 토글) return step.toggle ? Ref<SceneObject>(&step.toggle->Object()) : nullptr;
    if (!step.button) return nullptr;
    const SceneObject& button = step.button->Object();
    if (const auto slot = button.GetComponentInParent<QuickSlotBtn>()) return &slot->Object();
    if (const auto look = button.GetComponent<Image>(); look && look->ShownColor().A == 0) return button.Parent();
    if (step.tutorialType != 클릭)
        if (const auto row = button.GetComponentInParent<ListItem>()) return &row->Object();
    return &step.button->Object();
}

void Tutorial_Control::TutorialProcess() {
    TutorialInfo& step = Present();
    const TutorialType kind = step.tutorialType;
    if (kind == 게임오브젝트 && Game()._bUIOpened) { // open windows hide what the step points at
        tutorialEditor->FakeBlock(false);
        tutorialEditor->LetGo();
        return Schedule("FakeProcess", 0.5f);
    }
    tempGo = nullptr;
    tutorialEditor->NoteStep(iSaveOrder);
    RestartWatchdog();
    MapObject::ShowTutorialProp(step.MapProp);
    switch (kind) {
    case 게임오브젝트:
    case 페이드인아웃푸는용도:
        ApplyTalk(step);
        ShowTalk(step);
        return Click();
    case 공격:
        ApplyTalk(step);
        ShowTalk(step);
        ExceptionTutorialCheck();
        return tutorialEditor->LetGo();
    case 이동: ShowWay(step); break;
    default:
        tempGo = Uncover(step);
        if (!tempGo) return TutorialExit(iSaveOrder);
        if (!step.IsFree) Lift(step);
        ShowItem(step);
    }
    ApplyTalk(step);
    ExceptionTutorialCheck();
    if (kind == 퀵슬롯무공드래그) {
        tutorialEditor->MarkDrag(step.MugongsceneObject);
    } else
        tutorialEditor->AddEffectButton(tempGo, step.BaseScreenUICheck, step.MenuUICheck);
    if (step.IsFree) {
        tutorialEditor->PlayEffectButton();
        ShowTalk(step);
    }
    if (!EndIfOver()) Click();
}

void Tutorial_Control::ShowWay(const TutorialInfo& step) {
    ApplyTalk(step);
    tutorialEditor->LetGo();
    UIManager::instance->BaseScreenUI_->MenuActive(false); // the menu would cover the way
    ShowTalk(step);
    if (step.X != 0 && step.Y != 0)
        tutorialEditor->AddMoveEffect({step.X, step.Y});
    else
        tutorialEditor->RemoveMoveEffect();
}
Ref<SceneObject> Tutorial_Control::Uncover(const TutorialInfo& step) {
    if (step.tutorialType == 퀵슬롯무공드래그) {
        if (!step.sceneObject || !step.button_Parant) return nullptr;
        Dim(step);
        return step.MugongsceneObject;
    }
    ShowPart(tutorialEditor->Block, !step.IsFree);
    if (step.IsFree)
        tutorialEditor->LetGo();
    else
        Dim(step);
    return TargetOf(step);
}
void Tutorial_Control::ShowItem(const TutorialInfo& step) {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(iFindIndex);
    const bool isPotion = item && (item->iItem_DetailType == ToInt(ItemDetailType::HEALTHPOTION) ||
                                   item->iItem_DetailType == ToInt(ItemDetailType::MANAPOTION));
    const bool hasDetails =
        step.tutorialType == 마패아이템사용 || (step.tutorialType == 인벤토리아이템사용 && item && !isPotion);
    if (hasDetails && step.button) step.button->Click();
}

// For a step that ends when the game reports it: nothing is covered, and the player isn't asked whether to begin anew.
void Tutorial_Control::WaitForGame() {
    const TutorialInfo& step = Present();
    tutorialEditor->NoteStep(iSaveOrder);
    tempGo = nullptr;
    MapObject::ShowTutorialProp(step.MapProp);
    ApplyTalk(step);
    tutorialEditor->LetGo();
    ShowTalk(step);
}

void Tutorial_Control::Lift(const TutorialInfo& step) {
    const bool isMenu = IsMenuButton(step.FindName);
    if (isMenu)
        if (const auto image = tempGo->GetComponent<Image>()) image->TakesTouches = true;
    lifted.Lift(isMenu ? tempGo->Parent() : tempGo, step.button_Parant);
    if (step.button && tempGo->GetComponent<ListItem>()) lifted.LetOnly(*step.button, *tempGo);
}
void Tutorial_Control::Lower() {
    const Ref<SceneObject> control = lifted.Control();
    if (control && tempGo && control.Get() != tempGo.Get()) // the menu's button was lifted with what surrounds it
        if (const auto image = tempGo->GetComponent<Image>()) image->TakesTouches = false;
    lifted.Lower();
}

// --- Waiting for its end

void Tutorial_Control::Click() {
    const int order = iSaveOrder;
    action = [self = Ref(this), order] {
        if (self) self->TutorialExit(order);
    };
    if (EndIfOver()) return;
    if (const auto bubble = UIManager::instance->Find<UICon>(enum_UICon::UICon_Confirm_MiniChat))
        bubble->Object().SetAsLastSibling();
    TutorialInfo& step = Present();
    const auto listenIf = [&](bool isKnown) {
        if (isKnown && step.button) listener = step.button->OnClick.Add(action);
    };
    switch (step.tutorialType) {
    case 인벤토리아이템사용: return listenIf(TextDataHolder::GetTextData_ItemInfo().Find(iFindIndex) != nullptr);
    case 마패아이템사용:
        return listenIf(TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Contains(iFindIndex));
    case 무공스킬사용:
        return listenIf(TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Contains(iFindIndex));
    case 퀵슬롯무공드래그: // the slot should be dragged, but a press works, too
        step.button = SavedSlot ? SavedSlot->Object().GetComponentInChildren<Button>(true) : nullptr;
        if (step.button)
            listener = step.button->OnClick.Add([slot = SavedSlot] {
                if (slot) slot->AutoOn();
            });
        return;
    case 슬라이더:
    case 공격:
    case 이동: return; // the game reports the end of these steps
    case 토글:
        if (!step.toggle) return action();
        listener = step.toggle->OnChanged.Add([self = Ref(this)](bool isOn) {
            if (self) self->Toggle(isOn);
        });
        return;
    case 워프:
        Repeat("WatchWay", 0.5f, 0.5f, [this, order] { WatchWay(order); });
        return UIManager::instance->BaseScreenUI_->ReleaseAllToggle();
    case 게임오브젝트:
        if (step.UseFade) tutorialEditor->TutorialBGOff();
        return Schedule("InvokeTutorExit", step.fShowTime);
    case 페이드인아웃푸는용도: return Schedule("InvokeTutorExit", step.fShowTime);
    default:
        if (!step.button) return action();
        listenIf(true);
        if (step.IsFree) Repeat("WatchWay", 0.5f, 0.5f, [this, order] { WatchWay(order); });
    }
}
// Once the step's button has disappeared, the screen is no longer covered. A step that let the player do other things
// first is over then.
void Tutorial_Control::WatchWay(int order) {
    const bool isRunning = !TutorialCheck && iSaveOrder == order;
    if (isRunning && IsAsked(StepAt(order))) return;
    CancelDelayed("WatchWay");
    if (!isRunning) return;
    if (StepAt(order).IsFree)
        TutorialExit(order);
    else
        tutorialEditor->LetGo();
}
bool Tutorial_Control::IsAsked(const TutorialInfo& step) const {
    return step.button && step.button->Object().ActiveInHierarchy();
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
void Tutorial_Control::InvokeTutorExit() {
    tutorialEditor->SilbingSetting();
    NextTutorial();
}

void Tutorial_Control::TutorialExit(int order) {
    iSaveOrder = order;
    if (EndIfOver()) return;
    if (Present().Parent_UICon == enum_UICon::UICon_Mapae) {
        const auto tablets = Visible<UICon_Mapae>(enum_UICon::UICon_Mapae);
        if (tablets && tablets->InfoCon && tablets->InfoCon->isAutoEquipActivating()) return;
    }
    Lower();
    Close();
}
void Tutorial_Control::TutorialObjectCheck(int order) {
    const TutorialInfo& step = StepAt(order);
    if (step.tutorialType == 이동) return;
    if (step.button_Parant && tempGo)
        Lower();
    else
        NextTutorial(order);
}

// Puts what was lifted back into its place.
void Tutorial_Control::PutBack(TutorialInfo& step) {
    switch (step.tutorialType) {
    case 퀵슬롯무공드래그:
        if (step.button) step.button->OnClick.Remove(listener);
        step.button = nullptr;
        tutorialEditor->QuickSlotPosReturn();
        SetPlace(step.sceneObject, step.SiblingIndex);
        step.sceneObject = nullptr;
        // The slot no longer handles swipes itself, so that they turn the pages again.
        if (step.MugongsceneObject)
            if (const auto swipe = step.MugongsceneObject->GetComponent<EventSystem_DragEnd>())
                SceneObject::Destroy(Ref<Component>(swipe));
        break;
    case 토글:
        SetPlace(step.toggle, step.SiblingIndex);
        if (step.toggle) step.toggle->OnChanged.Remove(listener);
        step.toggle = nullptr;
        break;
    case 슬라이더:
        SetPlace(step.slider, step.SiblingIndex);
        step.slider = nullptr;
        step.SliderBool = false;
        break;
    case 공격:
    case 이동: break;
    default:
        SetPlace(step.button, step.SiblingIndex);
        if (step.button) step.button->OnClick.Remove(listener);
        step.button = nullptr;
    }
}
void Tutorial_Control::ResetStep(TutorialInfo& step) {
    MapObject::ShowTutorialProp("");
    iFindIndex = 0;
    step.SiblingIndex = -1;
    tutorialEditor->FakeBlock(false);
    tutorialEditor->NPCTalkOff(step);
    tutorialEditor->RemoveEffectButton();
    tutorialEditor->RemoveMoveEffect();
    tutorialEditor->EndDrag();
}

void Tutorial_Control::Close() {
    StopWatchdog();
    if (EndIfOver()) return;
    PutBack(Present());
    ResetStep(Present());
    NextTutorial();
}

void Tutorial_Control::NextTutorial(int order) {
    // The player has gone on while he was being asked whether to begin anew.
    const auto question = Visible<UICon>(enum_UICon::UICon_Confirm_Type1);
    const bool bResetCancel = iResetOrder && question;
    if (bResetCancel) question->Close(); // which starts the watchdog again
    StopWatchdog();
    Lower();
    iSaveOrder = order;
    if (EndIfOver()) return;
    tutorialEditor->NoteStep(order + 1);
    if (tutorialInfo.Has(order + 1)) return TypeSetting(order + 1);
    TutorialCheck = true;
    Preferences().SetInt(LearntKey(QuestIndex), 1);
    if (tutorialInfo.Has(order)) {
        EndDim(StepAt(order));
    } else { // the rest of the steps was skipped
        tutorialEditor->TutorialBGOff();
        iSaveOrder = -1;
    }
    Game().SetTutorial();
    tutorialEditor->ReceiveQueset();
    if (QuestIndex != TextDataHolder::GetTextData_QuestInfo().iTutorialClear) return;
    if (Preferences().GetInt(UICon_Confirm_TutorialClear::SeenKey) == 0)
        tutorialEditor->InvokeTutorialClaer(); // that was the last tutorial
    else
        Game()._bTutorialClear = true; // the end is only celebrated once
}

// --- Ending the run

void Tutorial_Control::EndRun() {
    StopWatchdog();
    MapObject::ShowTutorialProp("");
    TutorialCheck = true;
    tutorialEditor->FakeBlock(false);
    if (tutorialInfo.Has(iSaveOrder))
        EndDim(StepAt(iSaveOrder));
    else
        tutorialEditor->TutorialBGOff();
    iSaveOrder = -1;
    action = nullptr;
    Lower();
    tutorialEditor->NPCTalkDie();
    Game().SetTutorial();
}

void Tutorial_Control::CancelSearch() {
    for (const char* call : {"GroupFind", "FakeProcess", "DelayInvenCheck", "DelaySkillCheck", "DelayMapaeCheck",
                             "InvokeTutorExit", "GoOnWithoutWay", "FindWayOut"})
        CancelDelayed(call);
    Stop(ParentUIConSetCo);
}

void Tutorial_Control::CurTutorialExit() {
    StopWatchdog();
    if (iSaveOrder == -1) return;
    bCurTutorilExit = true;
    CancelSearch();
    if (!tutorialInfo.Has(iSaveOrder)) return EndRun();
    TutorialInfo& step = StepAt(iSaveOrder);
    if (step.tutorialType != 이동) {
        if (!step.button_Parant || !tempGo) return EndRun();
        Lower();
        if (const auto swipe = tempGo->GetComponent<EventSystem_DragEnd>()) SceneObject::Destroy(Ref<Component>(swipe));
    }
    PutBack(step);
    ResetStep(step);
    Log::Info("CurTutorialExit 종료됨");
    EndRun();
}
