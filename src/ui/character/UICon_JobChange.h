// The wizard that changes the character's class, for a ticket. Each stage decides what becomes of one kind of things
// that belong to the old class, and what that costs; the last one asks the server for all of it at once.
#pragma once

#include "ui/framework/UIConBase_Tab.h"

#include <span>

class JobChangeCon;
class JobChange_ExchangeCost;
enum class PCJob : int32_t;

class UICon_JobChange : public UIConBase_Tab {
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
    // Shows the sum in both, and returns the stages.
    const List<Ref<JobChangeCon>>& FinalConfirmOpened(JobChange_ExchangeCost& targetExchangeCost,
                                                      JobChange_ExchangeCost& confirmExchangeCost);
    static int UsualCostItem(); // for what costs nothing

    // --- Options of items by class (UICon_JobChange_Options.cpp). They are numbers of Item_Option.
    static std::span<const int> GetJobAtkOption(PCJob job); // its attacks
    enum AttackType { NoAttack, Melee, Ranged, Sorcery };   // none for an unknown class
    static AttackType GetAttackType(PCJob job);
    static bool IsAtkOption(int option);
    static bool IsHpOption(int option);
    static bool IsMpOption(int option);
    static bool IsHpMpOption(int option) { return IsHpOption(option) || IsMpOption(option); }
    static bool IsValidHpMpOption(PCJob pcJob, int option); // fighters live on health, casters on mana
    static bool IsValidChangeOption(int option);            // it serves some classes only
    static int GetHpOption(int mpOption);                   // its counterpart
    static int GetMpOption(int hpOption);
    static bool IsAllJobHpMpOptions(const List<int>& options); // together they serve everybody
    static bool IsAllJobAtkOptions(const List<int>& options);
    // For this change of class
    bool IsChangableHpMpOption(int option) const;
    bool IsChangableMyAtkOption(int curOption, int* changedOption = nullptr) const;
    bool IsTargetAtkOption(int option) const;
    bool IsChangableMyOption(int option) const;     // it serves the old class and not the new one
    bool IsChangableTargetOption(int option) const; // it serves the new one

    Ref<SceneObject> jobChangeConParent;
    List<Ref<JobChangeCon>> jobChangeCons; // the choice of the class first, the confirmation last
    List<Ref<SceneObject>> CheckImages_MainTab;
    Ref<Button> Button_PrevStage;
    Ref<SceneObject> CurStateCon; // costs and buttons, beside most stages
    Ref<JobChange_ExchangeCost> exchangeCost, curTabExchangeCost;
    Ref<Text> Text_Debug; // why a stage could not be filled

    PCJob MyJob{}, TargetJob{2}; // the archer until one is chosen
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
