// The window for changing the class of a character, which needs a ticket. In several stages the player decides what
// happens to the things that belong to the old class, and sees what that costs. The last stage sends everything to the
// server in one request.
#pragma once

#include "protocol/JobChangeOptions.h"
#include "ui/framework/UIConBase_Tab.h"

class JobChangeCon;
class JobChange_ExchangeCost;

class UICon_JobChange : public UIConBase_Tab, public JobChangeOptions {
public:
    void Open() override {} // does nothing: the window can only be opened with a ticket
    void Open(uint64_t _i64ItemUnique);
    void SetMainTab(int tabNum) override;

    // --- Going through the stages
    void OnJobSelect(PCJob targetJob); // fills all stages for the new class
    void OnNextStageClick();
    void OnPrevStageClick();
    void OnClickLastMaintab(); // returns from the last stage to the one before

    // --- What it costs
    void RefreshCost(); // adds up what the stages cost, and shows it
    void FinalConfirmOpened(JobChange_ExchangeCost& targetExchangeCost,
                            JobChange_ExchangeCost& confirmExchangeCost) const; // shows the total cost in both
    static int UsualCostItem(); // the item that pays, as the first row of the table names it

    Ref<SceneObject> jobChangeConParent;
    List<Ref<JobChangeCon>> jobChangeCons; // the first one is the choice of the class, the last one the confirmation
    List<Ref<SceneObject>> CheckImages_MainTab;
    Ref<Button> Button_PrevStage;
    Ref<SceneObject> CurStateCon; // the costs and the buttons, which most stages show
    Ref<JobChange_ExchangeCost> exchangeCost, curTabExchangeCost;
    Ref<Text> Text_Debug; // says for developers why a stage couldn't be filled

    uint64_t itemUnique = 0;
    // The costs of all stages: the item that pays for them, how many the player has, and how many are needed.
    int totalCostItemIdx = -1, totalCostInvItemCount = -1;
    int64_t totalCostItemValue = -1;

protected:
    void Created() override;

private:
    void SetConfirmed(int maintab, bool confirm);
    void ShowFailure(const std::string& text);
};
