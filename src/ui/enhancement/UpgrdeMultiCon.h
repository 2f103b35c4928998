// The panel that enhances many items up to the same step. The player chooses the items, a stone and the step. In each
// round, every item below that step is tried once. The rounds go on until all items are done, the player stops them,
// money or stones run out, or a protected item reaches the last step that charms can protect.
//
// Whatever changes the choices ends with _parent->UpdateUi, which shows the list, with its ticks, and by UpdateUi this
// panel. UpdateUi alone is enough where the list stays as it is, or where the window shows it next.
#pragma once

#include "ui/enhancement/UpgradeCon_Charms.h"
#include "ui/framework/AutoMode.h"
#include "ui/framework/HeldRow.h"

class Image;
class Text;
class _TextData_ItemEnchantInfo_New;
struct EnhancingTerms;

// What a round has done to one of the items.
struct str_ItemMultiUpgradeResult {
    uint64_t unique = 0;
    int results = 0; // a result code: SUCCESS, or how the attempt has failed
    int details = 0; // the step that the item has now
};

class UpgrdeMultiCon : public UpgradeCon_Charms {
public:
    void Open() override;  // the window then calls OtherInventoryTab, where the player begins anew
    void Close() override; // also ends the rounds

    // --- Choosing (UpgrdeMultiCon.cpp)
    void ClickListItem(const std::shared_ptr<ItemLiveData_New>& item) override;
    bool ClickEquipItem(uint64_t unique) override; // a second press on a chosen item removes it
    bool ClickMaterialItem(uint64_t unique) override;
    void Click_Register_AllItem(); // also chooses all other items of the same kinds as the chosen ones
    void ClickPhase(int place);    // chooses the step to reach; place: its button, from 0
    void PhaseStepUpdate(int tab); // tab: a tab of the list; shows the steps that its items can reach
    void ListClear();              // removes all chosen items, also from their cells
    void MiniInvenOpen() override;
    void SetListItemEquip(List<uint64_t>& uniques) override;
    void SetListItem(int listArr, const Ref<ListItem_Upgrade>& row, bool bData) override;
    void OtherInventoryTab(int tab) override;
    Parts UsedParts() const override {
        return {.SpareFailed = true, .Change = "UI.UpgradeMultiCon.Reinforcement.Once"};
    }
    void ClickProtectedCheck() override;
    void ClickEffFail();            // switches whether items that have failed once are tried again
    void ClickChgButton() override; // opens the panel that enhances one item

    // --- The rounds (UpgrdeMultiCon_Run.cpp)
    void ClickFuntion() override; // starts the rounds, or asks to stop them
    bool GetUpgradeBool() const { return run.IsRunning(); }
    void ItemMultiUpgradeResult(int result, const List<str_ItemMultiUpgradeResult>& tried); // the answer to a round
    void UpdateUi() override;
    void ShowCost() override { UpdateUi(); } // the button depends on the money, too

    int UserSelectValue = 0; // the step to reach; 0 while no items are chosen
    // One cell for each item that can be chosen; a request holds at most 18.
    List<Ref<ListItem_Upgrade>> List_ListItemUpgrades;
    List<Ref<Image>> PhaseSelect; // one button for each step
    // The step to reach; and up to which step nothing fails, or what a failure does.
    Ref<Text> Text_Target, Text_SafeStep;
    Ref<Text> Text_Terms;   // what all rounds together cost
    Ref<Text> Text_Damaged; // says that damaged items aren't in the list
    // How the results of a round are shown, in seconds.
    float m_DelayTime = 0;     // how much later each cell follows the one before; 0: all at once
    float m_EffectTime = 0.8f; // for which the effect of a result plays
    float m_StandTime = 0.5f;  // for which the result stays after that

    UpgrdeMultiCon() : UpgradeCon_Charms(Steps::EveryFrame) {}

protected:
    void Step() override; // opens the details of an item whose cell is held

private:
    using EnchantRow = _TextData_ItemEnchantInfo_New;

    int HighestStep() const; // the highest step among the chosen items; -1 without items
    // What the attempts at all steps of all items up to the chosen one cost and bring; empty without a stone.
    List<EnhancingTerms> StepsOfRun(bool isProtected) const;
    // The key of a text that says what a failure can do, by the chances of all these attempts; null for no risk.
    const char* RiskOfRun() const;
    int SafeStep() const; // the highest step up to which no item can fail with the stone
    int LastStep() const; // the highest step that items of the chosen tab can reach
    const EnchantRow* NextStep(const Item& item) const;
    List<uint64_t> Remaining() const override; // the items that haven't reached the step yet
    int64_t GetNeedGold() const;
    struct RunCost {
        double Coins = 0, Charms = 0;
    };
    RunCost CostOfRun(bool isProtected) const; // on average if isProtected; otherwise without any failure
    std::string TermsOfRun(bool isProtected) const;
    std::string RiskText() const;

    // --- UpdateUi first brings the choices up to date, and then shows them
    void ChooseStep();
    int StoneToUse() const;
    void ChooseStone();
    void UpdateItemProtectionStatus();
    void ShowSlots();
    void ShowPhases();
    void ShowTerms();
    void ShowRisk();
    void SetButtonImage();

    // Says in the question before the rounds that a failure may cost an item, or that the items are protected from
    // that; empty if none is at risk. It warns from the same steps on as the question before a single attempt
    // (WarringReinforcement), also where RiskOfRun finds that this stone can't do that.
    std::string Warning() const;
    void Begin();
    // Whether another round is possible; asked when the player presses the button, and before each round.
    AutoMode::Verdict UpgradeAbleCheck() const;
    AutoMode::Verdict NextPass();
    void EndUpgrade();
    void Apply(const Item& item, const str_ItemMultiUpgradeResult& outcome, int group); // group: of the stones used
    // Whether the item, as it is after the round, takes part in no further one.
    bool IsThrough(const Item& item, const str_ItemMultiUpgradeResult& outcome, int group) const;
    Ref<ListItem_Upgrade> SlotOf(uint64_t unique) const;
    void StopEffects();

    AutoMode run;
    Item stones;                 // of the running round; kept when the panel closes
    bool isShowing = false;      // the cells show the results of a round
    bool beganProtected = false; // the rounds end when the protection runs out
    HeldRow<ListItem_Upgrade> held;
};
