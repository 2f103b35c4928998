// The wizard that changes the character's class, for a ticket. Each stage decides what becomes of one kind of things
// that belong to the old class, and what that costs; the last one asks the server for all of it at once.
#pragma once

#include "ui/character/jobchange/JobChangeOptions.h"
#include "ui/framework/UIConBase_Tab.h"

class JobChangeCon;
class JobChange_ExchangeCost;

class UICon_JobChange : public UIConBase_Tab, public JobChangeOptions {
public:
    void Open() override {} // it begins with a ticket only
    void Open(uint64_t _i64ItemUnique);
    void SetMainTab(int tabNum) override;

    // --- The way through the stages
    void OnJobSelect(PCJob targetJob); // fills all stages for that class
    void OnNextStageClick();
    void OnPrevStageClick();
    void OnClickLastMaintab(); // back from the last stage

    // --- What it costs
    void RefreshCost();
    void FinalConfirmOpened(JobChange_ExchangeCost& targetExchangeCost,
                            JobChange_ExchangeCost& confirmExchangeCost) const; // shows the sum in both
    static int UsualCostItem();                                                 // for what costs nothing

    Ref<SceneObject> jobChangeConParent;
    List<Ref<JobChangeCon>> jobChangeCons; // the choice of the class first, the confirmation last
    List<Ref<SceneObject>> CheckImages_MainTab;
    Ref<Button> Button_PrevStage;
    Ref<SceneObject> CurStateCon; // costs and buttons, beside most stages
    Ref<JobChange_ExchangeCost> exchangeCost, curTabExchangeCost;
    Ref<Text> Text_Debug; // why a stage could not be filled

    uint64_t itemUnique = 0;
    bool hasCost = false; // the player has what all of it costs
    int totalCostItemIdx = -1, totalCostInvItemCount = -1;
    int64_t totalCostItemValue = -1;

protected:
    void Created() override;

private:
    void SetConfirmed(int maintab, bool confirm);
    void ShowFailure(const std::string& text);
};
