// Enhances many items up to one step. The player chooses them, a stone and the step; a pass tries every item below that
// step once, and passes follow each other until none is left, the player stops them, or money or stones run out.
#pragma once

#include "ui/enhancement/UpgradeCon_Base.h"
#include "ui/framework/AutoMode.h"
#include "ui/framework/HeldRow.h"

class Image;
class Text;
class _TextData_ItemEnchantInfo_New;

class UpgrdeMultiCon : public UpgradeCon_Base {
public:
    void Open() override;
    void Close() override; // ends the passes

    // --- Choosing (UpgrdeMultiCon.cpp)
    void ClickListItem(const std::shared_ptr<ItemLiveData_New>& item) override;
    bool ClickEquipItem(uint64_t unique) override; // one that is chosen is given back
    bool ClickMaterialItem(uint64_t unique) override;
    void Click_Register_AllItem(); // everything like the chosen items
    void ClickPhase(int place);    // the step to reach, by its marker
    void PhaseStepUpdate(int tab); // offers the steps that the items of an inventory tab can reach
    void ListClear();              // forgets the chosen items
    void MiniInvenOpen() override;
    void SetListItemEquip(List<uint64_t>& uniques) override;
    void SetListItem(int listArr, const Ref<ListItem_Upgrade>& row, bool bData) override;
    void OtherInventoryTab(int tab) override;
    bool CanProtectItems() const override { return true; }
    void ClickProtectedCheck() override;
    void ClickEffFail(); // what failed once is left alone

    // --- The passes (UpgrdeMultiCon_Run.cpp)
    void ClickFuntion() override; // begins, or asks to stop
    bool GetUpgradeBool() const { return run.IsRunning(); }
    void ItemMultiUpgradeResult(int result, const List<uint64_t>& uniques, const List<int>& results,
                                const List<int>& details);
    void UpdateUi() override;
    void ShowCost() override { UpdateUi(); } // the button follows the money, too

    int UserSelectValue = 0;                           // the step to reach; 0 without items
    List<Ref<ListItem_Upgrade>> List_ListItemUpgrades; // as many items as there are slots; requests take 18
    List<Ref<Image>> PhaseSelect;                      // a marker for each step
    Ref<Text> Text_Target, Text_SafeStep; // what is aimed at; up to where nothing fails, or what a failure does
    Ref<Text> Text_Terms;                 // what the whole run takes
    Ref<Text> Text_Damaged;               // why some items aren't in the list
    float m_DelayTime = 0, m_EffectTime = 0.8f, m_StandTime = 0.5f; // from slot to slot; of a result's effect; after it

    UpgrdeMultiCon() : UpgradeCon_Base(Steps::EveryFrame) {}

protected:
    void Step() override; // a held cell shows the item's details

private:
    using EnchantRow = _TextData_ItemEnchantInfo_New;

    bool FitsBeside(const Item& first, const Item& item) const; // with the chosen stone
    int HighestStep() const;                                    // of the chosen items; -1 without any
    struct Attempt {
        const EnchantRow* Step = nullptr;
        int64_t Fee = 0;
    };
    List<Attempt> StepsOfRun() const; // of all items together, up to the chosen one; none without a stone
    const char* RiskOfRun() const;    // the key of what a failure on one of them may do; null for nothing
    int SafeStep() const;             // up to which none of them can fail with the stone
    int LastStep() const;             // that the open inventory tab allows
    const EnchantRow* NextStep(const Item& item) const;
    List<uint64_t> Remaining() const; // what is below the step
    int64_t GetNeedGold() const;
    struct RunCost {
        double Coins = 0, Charms = 0;
    };
    RunCost CostOfRun(bool isProtected) const; // on average with protection, else without a failure
    std::string TermsOfRun(bool isProtected) const;
    bool CheckUseProtectItem() const; // protection can be used
    void UpdateItemProtectionStatus();
    std::string RiskText() const;
    void ShowRisk();
    void ShowTerms();

    void ShowSlots();
    void ShowPhases();
    void ShowMaterial();
    void ShowProtection();
    void SetButtonImage();

    std::string Warning() const; // before the passes begin: a failure may cost an item
    void Begin();
    AutoMode::Verdict UpgradeAbleCheck() const;
    AutoMode::Verdict NextPass();
    void EndUpgrade();
    void Apply(const Item& item, int result, int detail, int group);
    void TakeSuccess(const Item& item);
    bool IsThrough(int result, int step, int group) const; // no further pass has to do with the item
    Ref<ListItem_Upgrade> SlotOf(uint64_t unique) const;
    void StopEffects();

    AutoMode run;
    Item stones;                 // of the pass under way, also when the panel has closed
    bool isShowing = false;      // the slots show how a pass went
    bool beganProtected = false; // the passes go on only with protection
    HeldRow<ListItem_Upgrade> held;
};
