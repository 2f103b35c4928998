// The choice in UICon_Confirm_TradeList, the window that gathers many items for one action: which items, how many of
// each, what they cost and weigh, and the boxes that choose whole kinds and ranks. LiveDataItemList is for items that
// the player owns, ShopDataItemList for goods of a store.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "protocol/enums/Items.h"

class Image;
class InfinitScroll;
class ItemLiveData_New;
class ListItem;
class ListItem_Item_S;
class Text;
struct BulkUse;

using RankBoxes = Dictionary<enum_ItemRank_Harvolen, bool>;
using KindBoxes = Dictionary<enum_Item_EquipType, bool>;

// Called when single entries were chosen or dropped: which boxes are ticked now.
using dele_ItemChangeEvent = std::function<void(const RankBoxes& Dic_Rank, const KindBoxes& Dic_Type)>;

// Something that can be chosen.
struct ItemListEntry {
    uint64_t Key = 0; // the unique id of an owned item, or the row number of goods
    int ItemIndex = 0;
    int Count = 0;
    std::shared_ptr<ItemLiveData_New> Item; // null for goods of a store
};

// The parts of the window that a list writes to.
struct ItemListParts {
    Ref<Text> _Price, _Weight;
    Ref<Image> _Image_Price, _Image_InvenWeight;
    Ref<InfinitScroll> _infinitScroll;
};

class BasicItemList : protected ItemListParts {
public:
    virtual ~BasicItemList() = default;

    void Init(const ItemListParts& parts, enum_TradeListOpenType enum_TradeListOpenType,
              dele_ItemChangeEvent dele_ItemChangeEvent);

    // Passes the choice to the owner, or tells him that the player has cancelled.
    virtual void ClickConfirm(bool bConfirm) = 0;
    virtual void ToNUllBackupList() {} // called when the window opens: forgets what was chosen before
    virtual void Renew() {}            // called when the bag or the storage has changed

    // --- Whole kinds and ranks
    const RankBoxes& TickedRanks() const { return _Dic_Grade; }
    const KindBoxes& TickedKinds() const { return _Dic_Type; }
    virtual void SetCheckBox(const KindBoxes& Dic_Type, const RankBoxes& Dic_Grade); // sets all boxes at once
    // Called when one box changes: that of a rank, or that of a kind.
    virtual void ClickEquipType(bool IsOn, enum_ItemRank_Harvolen enum_Item_Rank) = 0;
    virtual void ClickEquipType(bool /*IsOn*/, enum_Item_EquipType /*enum_Item_EquipType*/) {}
    // Whether boxes leave out enhanced items, and items that a collection needs. After a change, the ticked ranks
    // choose their items again.
    virtual void ClickExcludeUpgradeItem(bool /*isOn*/) {}
    virtual void ClickExcludeCollectibleItem(bool /*isOn*/) {}
    virtual bool IsWithoutEnhanced() const { return false; }
    virtual bool IsWithoutCollectible() const { return false; }

    // What the other boxes of the window stand for, besides BoxRanks (game/items/Wearable.h), in their order.
    static constexpr std::array BoxKinds{enum_Item_EquipType::Equip, enum_Item_EquipType::Consumable,
                                         enum_Item_EquipType::ETC};

    // --- The rows
    virtual void SetListItem(int listArr, const Ref<ListItem>& listItem) = 0;
    virtual void ClickListItem(const Ref<ListItem_Item_S>& listItem_Item_S) = 0;

    Dictionary<uint64_t, int> CurCount; // how many of each item are chosen, by ItemListEntry::Key; never 0
    List<uint64_t> List_Cur_List;       // the keys of the chosen items, in the order of the rows

protected:
    using Entries = List<ItemListEntry>;

    const BulkUse& How() const; // how this action treats the items
    // These two only write the choice; they show and tell nothing.
    void Choose(uint64_t key, int count);
    void Drop(uint64_t key);
    virtual Entries Known() const = 0;                   // everything that was offered
    virtual Entries Admitted() const { return Known(); } // what can be chosen for this action
    Entries Chosen() const;
    virtual void ShowSums() = 0;
    virtual void TellOwner() = 0; // passes on what is chosen now
    void ShowAnew();              // called when boxes have changed the choice

    // --- What the boxes choose, in the order of the entries. Entries without an item, or without a row in the
    // item table, are left out
    bool IsTicked(enum_Item_EquipType kind, const KindBoxes& boxes) const;
    // This kind, in the ranks that are ticked.
    Entries ClickEquipType_On(const Entries& origin, enum_Item_EquipType kind) const;
    Entries ClickEquipType_Off(const Entries& chosen, enum_Item_EquipType kind) const;
    // This rank, in the kinds that are ticked.
    Entries ClickRank_On(const Entries& origin, enum_ItemRank_Harvolen rank) const;
    Entries ClickRank_Off(const Entries& chosen, enum_ItemRank_Harvolen rank) const;
    // All entries of the ticked kinds and ranks. Entries that were chosen before keep their count.
    Entries GetItemValue_When_SetCheckbox(const Dictionary<uint64_t, int>& chosen, const Entries& origin,
                                          const KindBoxes& Dic_Type, const RankBoxes& Dic_Grade) const;
    // Called when a single item was chosen or dropped. Where items are destroyed, it ticks the boxes of which
    // everything possible is chosen in at least one kind or rank, and no others. In other lists it ticks none.
    void FindCurItemsType();

    KindBoxes _Dic_Type;
    RankBoxes _Dic_Grade;
    enum_TradeListOpenType _enum_TradeListOpenType = enum_TradeListOpenType::Null;
    dele_ItemChangeEvent _itemChangeEvent;
};
