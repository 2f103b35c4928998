/*
 * Leads the player through the stages in order and keeps the total of what they cost. A stage
 * counts as confirmed once the player has gone on from it, and showing a stage takes its
 * confirmation back, so "next" looks for the first unconfirmed stage and "back" for the last
 * confirmed one. OnJobSelect fills the stages for the chosen class before it moves on. RefreshCost
 * runs whenever a stage is shown or the player's items change, and the check in OnNextStageClick
 * and the display in the final confirmation rely on its totals.
 */
#include "ui/character/UICon_JobChange.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/StackTrace.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/character/jobchange/JobChangeCon.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/Shortage.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_JobChange, UIConBase_Tab,
          FIELDS(jobChangeConParent, Button_PrevStage, CurStateCon, exchangeCost, curTabExchangeCost, Text_Debug),
          ACTIONS(OnNextStageClick, OnPrevStageClick))

static const bool costFollowsBag = WindowKinds::RefreshesWith<UICon_JobChange>(
    Refresh::Items, enum_UICon::UICon_JobChange, [](UICon_JobChange& window) { window.RefreshCost(); });

// The order in which the stages are found below their parent is their order in the window, and tab
// i belongs to stage i. Tabs without a stage are hidden.
void UICon_JobChange::Created() {
    UIConBase_Tab::Created();
    jobChangeCons = jobChangeConParent->GetComponentsInChildren<JobChangeCon>(true);
    for (int i = 0; i < MainTabs.Count(); ++i) {
        Buttons_MainTab[i]->OnClick.Clear(); // the tabs can't be pressed; the player uses the buttons "next" and "back"
        CheckImages_MainTab.Add(MainTabs[i]->FindBelow("CheckMark"));
        ShowPart(CheckImages_MainTab[i], false);
        ShowPart(MainTabs[i], jobChangeCons.Has(i));
        if (jobChangeCons.Has(i)) Texts_MainTab[i]->SetText(jobChangeCons[i]->maintabName);
    }
}

void UICon_JobChange::Open(uint64_t _i64ItemUnique) {
    UIConBase_Tab::Open();
    // Converting items reads MyJob through this window, so it is set before the first stage gets
    // the window in Init.
    MyJob = OwnCharacter()->Job();
    itemUnique = _i64ItemUnique;
    ShowFailure("");
    // The other stages depend on the new class as well, so OnJobSelect initialises them once it is
    // known.
    jobChangeCons[0]->Init(this);
    for (int i = 0; i < jobChangeCons.Count(); ++i) SetConfirmed(i, false);
    OnMainTabClick(0);
}

void UICon_JobChange::SetMainTab(int tabNum) {
    jobChangeCons[tabNum]->Open();
    ShowPart(CurStateCon, jobChangeCons[tabNum]->NeedCurStateCon);
    for (int i = 0; i < jobChangeCons.Count(); ++i) ShowPart(jobChangeCons[i], i == tabNum);
    // RefreshCost shows the cost of the stage that is visible, so it has to come after the loop
    // that switches the stages.
    RefreshCost();
    ShowPart(Button_PrevStage, tabNum != 0);
    // The player may change his choices here again, so the stage has to be confirmed anew.
    SetConfirmed(tabNum, false);
}
void UICon_JobChange::SetConfirmed(int maintab, bool confirm) {
    jobChangeCons[maintab]->Confirmed = confirm;
    if (CheckImages_MainTab.Has(maintab)) ShowPart(CheckImages_MainTab[maintab], confirm);
}

// --- The way through the stages

// The last stage only confirms, so the last choice is in the one before it.
static int LastChoice(const List<Ref<JobChangeCon>>& stages) {
    // With 5 stages, for example, this is index 3, and the confirmation has index 4.
    return stages.Count() - 2;
}

void UICon_JobChange::OnJobSelect(PCJob targetJob) {
    // Set before any Init, because what the items turn into depends on both MyJob and TargetJob.
    TargetJob = targetJob;
    try {
        for (int i = 0; i < jobChangeCons.Count(); ++i) {
            SetConfirmed(i, false);
            jobChangeCons[i]->Init(this);
            jobChangeCons[i]->RefreshCost(false);
        }
    } catch (const std::exception& failure) {
        const std::string text = StackTraceOfLastThrow() + "\n" + failure.what();
        ShowFailure(text);
        Log::Error("{}", text);
        // After a failure some stages may be filled for the new class and others not, so none
        // stays visible and the player doesn't get to the next one.
        for (const Ref<JobChangeCon>& stage : jobChangeCons) ShowPart(stage, false);
        return;
    }
    ShowFailure("");
    OnNextStageClick();
}
void UICon_JobChange::ShowFailure(const std::string& text) {
    if (!Text_Debug) return;
    Text_Debug->SetText(text);
    ShowWithBox(Text_Debug, !text.empty());
}

void UICon_JobChange::OnNextStageClick() {
    // Only here does a lack of tickets hold the player back. In the stages before, he can go on
    // and still change what he has chosen.
    if (curMaintab == LastChoice(jobChangeCons) && totalCostInvItemCount < totalCostItemValue)
        return GameScreen::Toast(ShortageText(TextDataHolder::GetTextData_ItemInfo().NameInText(totalCostItemIdx),
                                              totalCostItemValue, totalCostInvItemCount,
                                              "UICon_JobChange.OnNextStageClick.315.60"));
    SetConfirmed(curMaintab, true);
    // If stages 0 and 1 are confirmed, this opens stage 2. If all are, no stage is opened.
    for (int i = 0; i < jobChangeCons.Count(); ++i)
        if (!jobChangeCons[i]->Confirmed) return OnMainTabClick(i);
}
void UICon_JobChange::OnPrevStageClick() {
    for (int i = jobChangeCons.Count() - 1; i >= 0; --i)
        if (jobChangeCons[i]->Confirmed) return OnMainTabClick(i);
}
void UICon_JobChange::OnClickLastMaintab() {
    OnMainTabClick(LastChoice(jobChangeCons));
}

// --- What it costs

int UICon_JobChange::UsualCostItem() {
    const auto& rows = TextDataHolder::GetTextData_ChangeJobInfo().m_Type_ChangeJobList;
    return rows[_TextData_ChangeJob::Equipment].First()->iCostItem;
}

void UICon_JobChange::RefreshCost() {
    // One item pays for everything: the first stage that has entries names it, and the amounts of
    // all stages are added up under it. Without such a stage the usual item stands in, so there is
    // still an item to show beside the amount.
    const Ref<JobChangeCon>* costly = jobChangeCons.Find([](const auto& stage) { return !stage->ItemDict.Empty(); });
    totalCostItemIdx = costly ? (*costly)->CostItem() : UsualCostItem();
    totalCostItemValue = 0;
    for (const Ref<JobChangeCon>& stage : jobChangeCons) {
        totalCostItemValue += stage->CostAmount();
        if (IsShown(stage)) curTabExchangeCost->SetExchangeCost(stage->CostItem(), stage->CostAmount(), false);
    }
    totalCostInvItemCount = Game().CountToSpend(totalCostItemIdx);
    exchangeCost->SetExchangeCost(totalCostItemIdx, totalCostItemValue);
}

void UICon_JobChange::FinalConfirmOpened(JobChange_ExchangeCost& targetExchangeCost,
                                         JobChange_ExchangeCost& confirmExchangeCost) const {
    // The loop goes over pointers because a braced list can't hold references, and copies would
    // leave the two displays as they were.
    for (JobChange_ExchangeCost* cost : {&targetExchangeCost, &confirmExchangeCost})
        cost->SetExchangeCost(totalCostItemIdx, totalCostItemValue);
}
