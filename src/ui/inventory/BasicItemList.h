// What is chosen in the window that gathers many things for one action: how many of what, what it costs and weighs, and
// the boxes that choose whole kinds and ranks. Things of the player are in a LiveDataItemList, goods of a store in a
// ShopDataItemList.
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

using RankBoxes = Dictionary<enum_ItemRank_Harvolen, bool>;
using KindBoxes = Dictionary<enum_Item_EquipType, bool>;

// Entries came or went: the boxes stand like this now. Who keeps them copies them.
using dele_ItemChangeEvent = std::function<void(const RankBoxes& Dic_Rank, const KindBoxes& Dic_Type)>;

// What could be chosen.
struct ItemListEntry {
    uint64_t Key = 0; // the unique id of a thing, the row of goods
    int ItemIndex = 0;
    int Count = 0;
    std::shared_ptr<ItemLiveData_New> Item; // none of goods
};

// The parts of the window that a list keeps up to date.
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

    virtual void ClickConfirm(bool bConfirm) = 0; // hands over what is chosen
    virtual void ToNUllBackupList() {}            // the window opens: forgets what was chosen before
    virtual void Renew() {}                       // the bag or the storage has changed

    // --- Whole kinds and ranks
    virtual void SetCheckBox(const KindBoxes& Dic_Type, const RankBoxes& Dic_Grade); // all boxes at once
    // One box, of a rank or of a kind.
    virtual void ClickEquipType(bool IsOn, enum_ItemRank_Harvolen enum_Item_Rank) = 0;
    virtual void ClickEquipType(bool /*IsOn*/, enum_Item_EquipType /*enum_Item_EquipType*/) {}
    // Whether boxes spare what is enhanced, and what a collection wants; those that are ticked choose again at once.
    virtual void ClickExcludeUpgradeItem(bool /*isOn*/) {}
    virtual void ClickExcludeCollectibleItem(bool /*isOn*/) {}

    static bool HasKinds(enum_TradeListOpenType use); // false: all that is admitted counts, without boxes for kinds

    // --- The rows
    virtual void SetListItem(int listArr, const Ref<ListItem>& listItem) = 0;
    virtual void ClickListItem(const Ref<ListItem_Item_S>& listItem_Item_S) = 0;

    Dictionary<uint64_t, int> CurCount; // what is chosen, and how many; never 0
    List<uint64_t> List_Cur_List;       // the same in the order of the rows

protected:
    using Entries = List<ItemListEntry>;

    void Choose(uint64_t key, int count);
    void Drop(uint64_t key);
    virtual Entries Known() const = 0;                   // everything
    virtual Entries Admitted() const { return Known(); } // what its use allows
    Entries Chosen() const;
    virtual void ShowSums() = 0;
    virtual void TellOwner() = 0; // what is chosen now
    void ShowAnew();              // after boxes have changed the choice

    // --- What the boxes choose, in the order of the entries. What is empty or has no row in the item table is left
    // out.
    bool IsTicked(enum_Item_EquipType kind, const KindBoxes& boxes) const;
    Entries ClickEquipType_On(const Entries& origin, enum_Item_EquipType kind) const; // of the ranks that are ticked
    Entries ClickEquipType_Off(const Entries& chosen, enum_Item_EquipType kind) const;
    Entries ClickRank_On(const Entries& origin, enum_ItemRank_Harvolen rank) const; // of the kinds that are ticked
    Entries ClickRank_Off(const Entries& chosen, enum_ItemRank_Harvolen rank) const;
    // All of the ticked kinds and ranks; what was chosen before keeps its count.
    Entries GetItemValue_When_SetCheckbox(const Dictionary<uint64_t, int>& chosen, const Entries& origin,
                                          const KindBoxes& Dic_Type, const RankBoxes& Dic_Grade) const;
    bool CanGo(const ItemListEntry& entry) const; // thrown away or taken apart, as the list is for
    // The boxes that have all they could have in at least one kind or rank. Both stay empty while nothing is chosen.
    void FindCurItemsType(const Entries& origin, const Dictionary<uint64_t, int>& chosen, RankBoxes& Dic_Rank,
                          KindBoxes& Dic_Type) const;

    KindBoxes _Dic_Type;
    RankBoxes _Dic_Grade;
    enum_TradeListOpenType _enum_TradeListOpenType = enum_TradeListOpenType::Null;
    dele_ItemChangeEvent _itemChangeEvent;
};
