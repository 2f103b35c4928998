// The base of the panels of the enhancement window. The window shows one of them beside its list of items and passes on
// what the player does there; a panel overrides what it serves.
//
// Lists are those of the window: a panel empties the one it gets and fills it in the order of the rows.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Containers.h"

class ItemLiveData_New;
class ListItem_EnchantMaterial;
class ListItem_Upgrade;
class UICon_Upgrade;
class _TextData_ItemInfo_New;

class UpgradeCon_Base : public Component {
public:
    void Initialize(UICon_Upgrade& parent); // once; takes the window's slots where the panel has none of its own

    virtual void Open() {}
    virtual void Close() {}

    // --- Choosing
    virtual void ClickListItem(const std::shared_ptr<ItemLiveData_New>& /*item*/) {} // in the window's list
    virtual bool ClickEquipItem(uint64_t /*unique*/) { return false; }    // what is to be worked on; 0 for nothing
    virtual bool ClickMaterialItem(uint64_t /*unique*/) { return false; } // true when it is the material now
    virtual void MiniInvenOpen() {}                                       // lets the player pick a material
    virtual void ClickProtectedCheck() {}
    virtual void ClickEffSkip(); // leaves the show of attempts out, or not

    // --- The list
    virtual void SetListItemEquip(List<uint64_t>& uniques) { uniques.Clear(); } // of the first inventory tab
    virtual void SetListItemCash(List<uint64_t>& uniques);                      // of the second: without a rank
    virtual bool ListsMaterials() const { return false; }                       // the second tab holds materials, too
    virtual std::string MaterialNames() const { return ""; }                    // what the second tab would list
    virtual int FirstTab() const { return 0; }             // 1: the first one has nothing for the panel
    virtual void OtherInventoryTab(int /*tab*/) {}         // what was chosen was of the one before
    virtual bool CanProtectItems() const { return false; } // those of the first tab
    virtual void SetListItem(int /*listArr*/, const Ref<ListItem_Upgrade>& /*row*/, bool /*bData*/) {}
    virtual const char* WhyGrey(const ItemLiveData_New& /*item*/) const { return "UI.UpgradeCon.Unfit"; }
    virtual void ShowSelecedListItem() {} // puts the frame on what is chosen

    // --- What it uses of the window, beside the list
    virtual bool IsRepair() const { return false; }       // it has places of its own for the material and the cost
    virtual bool LeadsToOptions() const { return false; } // with the window's button
    virtual bool HasTwoButtons() const { return false; }  // the cost stands beside both

    // --- The attempt
    virtual void ClickFuntion() {}               // the function button: checks and begins
    virtual void ClickFuntionProcess() {}        // asks the server
    virtual void CLickFuntionNetworkPrecess() {} // applies the answer that was staged
    virtual void UpdateUi() {}

    static bool CanPay(int64_t cost);                     // with the coins that the player has now
    void Set_Text_Coin(int64_t cost);                     // red when he can't pay
    virtual void ShowCost() { Set_Text_Coin(NeedMoney); } // anew, with the money that there is now
    // Shows the charms that protect, and how many an attempt with that stone takes. Protection that they don't suffice
    // for is dropped.
    void ShowCharms(int stone, int needed);
    void SwitchProtection(bool isOn);
    void DropProtection() { SwitchProtection(false); }
    int MaterialSpecialIndex() const; // the group of what lies in the material's slot; 0 without one
    int ChosenStone() const;          // the item in that slot; the usual stone where the player has none of it

    // Up to here every item takes the usual stones, and what has no rank goes no further.
    static constexpr int LowSteps = 10;
    static bool IsHigh(const std::shared_ptr<ItemLiveData_New>& item); // beyond them; false without one

    List<uint64_t> List_Equips; // what is to be enhanced
    Ref<UICon_Upgrade> _parent;
    Ref<ListItem_EnchantMaterial> _ListItem_EnchantMaterial, _ListItem_EnchantLucky, _ListItem_RepairMaterial;
    bool bIsProtectedItem = false; // a failure won't cost steps
    int64_t NeedMoney = 0;         // as it is shown

protected:
    using Item = std::shared_ptr<ItemLiveData_New>;
    using ItemRow = _TextData_ItemInfo_New;

    explicit UpgradeCon_Base(Steps steps = Steps::None) : Component(steps) {}

    // --- Items
    static const ItemRow* RowOf(const Item& item);     // null without one
    static int CharmsFor(const Item& item, int stone); // that protect its next step with that stone; 0 without one
    static bool IsOverLimit(const Item& item);         // a high one that takes other stones
    static bool IsEventStone(int item);                // protection doesn't go with it
    // Lists what the player has and wants, in the order of the inventory.
    static void ListOwned(List<uint64_t>& uniques, const std::function<bool(const Item&, const ItemRow&)>& wanted);
    static void UseUp(const Item& stones, int count = 1); // the last one leaves the inventory

    // --- Looks
    static void Restart(const Ref<SceneObject>& effect);
    static void Shine(const Ref<SceneObject>& effect);
    void ShowButton(bool isBusy, bool isReady);              // the window's; only while the panel is the open one
    void SelectRowOf(const Item& first, const Item& second); // the frame goes to the first row that holds either
    void ShowUsualMaterial(bool isOverLimit);                // of the open inventory tab
    void TellMaterialLack();                                 // in the slot, when it holds nothing of the player's
    void AskForProtection(Callback<void(bool)> answer, const std::string& terms);
    std::string TermsOfProtection(const char* key, const std::string& needed) const; // and what the player has
};
