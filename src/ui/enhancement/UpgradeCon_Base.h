// The base of the panels of the enhancement window. The window shows one panel beside its list of items and tells it
// what the player does there; each panel overrides the functions that it needs.
//
// Lists that the window passes to a panel belong to the window: the panel empties the list and fills it again.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/enums/GrowthLimits.h"
#include "ui/growth/OutcomeLook.h"

class ItemLiveData_New;
class ListItem_EnchantMaterial;
class ListItem_Upgrade;
class UICon_Confirm_UpgradeResult;
class UICon_Upgrade;
class _TextData_ItemInfo_New;

class UpgradeCon_Base : public Component {
public:
    void Initialize(UICon_Upgrade& parent); // called once; the panel uses the window's slots if it has none of its own

    virtual void Open() {}
    virtual void Close() {}

    // --- Choosing
    // An item in the window's list was pressed.
    virtual void ClickListItem(const std::shared_ptr<ItemLiveData_New>& /*item*/) {}
    virtual bool ClickEquipItem(uint64_t /*unique*/) { return false; } // chooses the item to work on; 0 removes it
    // Chooses the material; true if the panel accepts it.
    virtual bool ClickMaterialItem(uint64_t /*unique*/) { return false; }
    virtual void MiniInvenOpen() {} // opens a window in which the player chooses a material
    virtual void ClickEffSkip();    // switches the animation of attempts off or on

    // --- The list
    virtual void SetListItemEquip(List<uint64_t>& uniques) { uniques.Clear(); } // fills the first tab of the list
    virtual void SetListItemCash(List<uint64_t>& uniques); // fills the second tab: items without a rank
    virtual bool ListsMaterials() const { return false; }  // the second tab also contains materials
    // Names the materials that the second tab would list, for when it is empty.
    virtual std::string MaterialNames() const { return ""; }
    virtual bool ListsRanked() const { return true; }   // false: the panel can't use anything from the first tab
    virtual bool ListsUnranked() const { return true; } // the same for the second tab
    bool isEquipTap() const;                            // whether the list shows the first tab
    virtual void OtherInventoryTab(int /*tab*/) {}      // the player has changed the tab, so the chosen items must go
    virtual void SetListItem(int /*listArr*/, const Ref<ListItem_Upgrade>& /*row*/, bool /*bData*/) {}
    virtual const char* WhyGrey(const ItemLiveData_New& /*item*/) const { return "UI.UpgradeCon.Unfit"; }
    virtual void ShowSelecedListItem() {} // frames the row of the chosen item

    // --- Parts of the window that the panel uses. The window shows them before it calls Open, and hides all others.
    struct Parts {
        bool Material = true, Repair = false; // the slot for stones, and the one for what repairs an item
        bool Button = true;                   // starts an attempt; false: the panel has two buttons of its own there
        bool ToOptions = false;               // the button that opens the exchange of options
        bool Skip = false, Stage = false, SpareFailed = false; // check boxes, see UICon_Upgrade
        const char* Change = nullptr; // the key of the text on the button that leads to another panel; null: none
    };
    virtual Parts UsedParts() const { return {}; }
    virtual void ClickChgButton() {} // that button was pressed

    // --- The attempt
    virtual void ClickFuntion() {}        // the player has pressed the button: checks everything and begins
    virtual void ClickFuntionProcess() {} // sends the request to the server
    // Applies the answer when a full screen has come to it, and returns what the player reads there.
    virtual OutcomeWords CLickFuntionNetworkPrecess() { return {}; }
    virtual void UpdateUi() {}

    static bool CanPay(int64_t cost); // whether the player has that many coins now
    void Set_Text_Coin(int64_t cost); // shows the price; red when the player can't pay it
    // Whether the window shows the price: a 0 would say that it is free, although only the material is missing.
    bool HasPrice() const { return NeedMoney > 0; }
    virtual void ShowCost() { Set_Text_Coin(NeedMoney); } // called when the player's money has changed
    // The EnchantGroup or OptionStone group of the stone that the slot shows, owned or not; 0 for an empty slot.
    int MaterialSpecialIndex() const;

    static constexpr int LowSteps = Limits::LowSteps;
    // Whether two of the player's items have the same grade. Also true if he doesn't have the first one.
    static bool GetItemRankCheck(uint64_t first, uint64_t second);
    // Whether the item has reached LowSteps; false for null.
    static bool IsHigh(const std::shared_ptr<ItemLiveData_New>& item);
    // Removes so many stones from the inventory. Not for elements and reforging: there the server tells how many are
    // left.
    static void UseUp(const std::shared_ptr<ItemLiveData_New>& stones, int count = 1);

    List<uint64_t> List_Equips; // the items that are to be enhanced
    Ref<UICon_Upgrade> _parent;
    Ref<ListItem_EnchantMaterial> _ListItem_EnchantMaterial, _ListItem_EnchantLucky, _ListItem_RepairMaterial;
    int64_t NeedMoney = 0; // the price that is shown

protected:
    using Item = std::shared_ptr<ItemLiveData_New>;
    using ItemRow = _TextData_ItemInfo_New;

    explicit UpgradeCon_Base(Steps steps = Steps::None) : Component(steps) {}

    // --- Items
    static const ItemRow* RowOf(const Item& item); // null for no item
    static bool NeedsHighStone(const Item& item);  // whether its step is so high that it needs other stones
    // Adds the player's items for which "wanted" is true, in the order of the inventory.
    static void ListOwned(List<uint64_t>& uniques, const std::function<bool(const Item&, const ItemRow&)>& wanted);

    // --- Looks
    static void Restart(const Ref<SceneObject>& effect);
    static void Shine(const Ref<SceneObject>& effect);
    // The full screen, while it waits for the server's answer to an attempt of this panel; otherwise null.
    Ref<UICon_Confirm_UpgradeResult> StageOfTry() const;
    void CloseStageOfTry() const;
    void ShowButton(bool isBusy, bool isReady); // sets the look of the window's button, if this panel is the open one
    // For SetListItem of panels that frame nothing but the item they work on.
    static void FrameIfChosen(const Ref<ListItem_Upgrade>& row, const Item& chosen);
    void SelectRowOf(const Item& first, const Item& second); // frames the first row that contains one of the two items
    int UsualStone(bool isForHighSteps) const;               // for the items in the open tab of the list; 0: none
    void ShowUsualMaterial(bool isForHighSteps);
    void TellMaterialLack(); // says in the slot that the player has no such material
};
