// What is chosen in the window that gathers many items for one action: how many of what, what they cost and weigh, and
// the boxes that choose whole kinds and ranks.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "game/enums/Items.h"

class Image;
class InfinitScroll;
class ItemLiveData_New;
class ListItem;
class ListItem_Item_S;
class Text;
class _TextData_ItemInfo_New;

using RankBoxes = Dictionary<enum_ItemRank_Harvolen, bool>;
using KindBoxes = Dictionary<enum_Item_EquipType, bool>;

// Entries came or went: the boxes stand like this now. Who keeps them copies them.
using dele_ItemChangeEvent = std::function<void(const RankBoxes& Dic_Rank, const KindBoxes& Dic_Type)>;
using Dele_Confirm_TradeList_LiveData =
    std::function<void(bool bConfirm, const Dictionary<std::shared_ptr<ItemLiveData_New>, int>& chosen)>;
using Dele_Confirm_TradeList_LiveData_Update =
    std::function<void(const Dictionary<std::shared_ptr<ItemLiveData_New>, int>& chosen, enum_TradeListOpenType Type)>;

class IItemList {
public:
    virtual ~IItemList() = default;

    // The labels and pictures are the window's; the list keeps them up to date.
    virtual void Init(const Ref<Text>& Price, const Ref<Image>& Image_Price, const Ref<Image>& Image_InvenWeight,
                      const Ref<Text>& Weight, const Ref<InfinitScroll>& infinitScroll,
                      enum_TradeListOpenType enum_TradeListOpenType, dele_ItemChangeEvent dele_ItemChangeEvent) = 0;
    virtual void SetListItem(enum_TradeListOpenType enum_TradeListOpenType, int listArr, const Ref<ListItem>& listItem,
                             bool bData) = 0;
    virtual void ClickListItem(enum_TradeListOpenType enum_TradeListOpenType,
                               const Ref<ListItem_Item_S>& listItem_Item_S) = 0;
    virtual void SetCheckBox(const KindBoxes& Dic_Type, const RankBoxes& Dic_Grade) = 0; // all boxes at once
    // One box. The rank Last applies the boxes again as they stand.
    virtual void ClickEquipType(bool IsOn, enum_ItemRank_Harvolen enum_Item_Rank, bool needRestore) = 0;
    virtual void ClickEquipType(bool IsOn, enum_Item_EquipType enum_Item_EquipType, bool needRestore) = 0;
    virtual void ClickExcludeUpgradeItem(bool isOn) = 0;
    virtual void ClickExcludeCollectibleItem(bool isOn) = 0;
    virtual void ClickConfirm(bool bConfirm) = 0; // hands over what is chosen
    virtual void ToNUllBackupList() = 0;          // the window opens
};

// What could be chosen.
struct ItemListEntry {
    uint64_t Key = 0; // the unique id
    int ItemIndex = 0;
    int Count = 0;
    std::shared_ptr<ItemLiveData_New> Item;
};

class BasicItemList : public IItemList {
public:
    void Init(const Ref<Text>& Price, const Ref<Image>& Image_Price, const Ref<Image>& Image_InvenWeight,
              const Ref<Text>& Weight, const Ref<InfinitScroll>& infinitScroll,
              enum_TradeListOpenType enum_TradeListOpenType, dele_ItemChangeEvent dele_ItemChangeEvent) override;
    void ToNUllBackupList() override { ToNUllBackupList2(); }
    virtual void ToNUllBackupList2() {}

    KindBoxes _Dic_Type;
    RankBoxes _Dic_Grade;

protected:
    using Entries = List<ItemListEntry>;

    // --- What the boxes choose, in the order of the entries. What is empty or has no row in the item table is left
    // out.
    Entries ClickEquipType_On(const Entries& origin, enum_Item_EquipType kind) const; // of the ranks that are ticked
    Entries ClickEquipType_Off(const Entries& chosen, enum_Item_EquipType kind) const;
    Entries ClickRank_On(const Entries& origin, enum_ItemRank_Harvolen rank) const; // of the kinds that are ticked
    Entries ClickRank_Off(const Entries& chosen, enum_ItemRank_Harvolen rank) const;
    // All of the ticked kinds and ranks; what was chosen before keeps its count.
    Entries GetItemValue_When_SetCheckbox(const Dictionary<uint64_t, int>& chosen, const Entries& origin,
                                          const KindBoxes& Dic_Type, const RankBoxes& Dic_Grade) const;
    // The boxes that have all they could have in at least one kind or rank. Both stay empty while nothing is chosen.
    void FindCurItemsType(const Entries& origin, const Dictionary<uint64_t, int>& chosen, RankBoxes& Dic_Rank,
                          KindBoxes& Dic_Type) const;

    Ref<Text> _Price, _Weight;
    Ref<Image> _Image_Price, _Image_InvenWeight;
    Ref<InfinitScroll> _infinitScroll;
    enum_TradeListOpenType _enum_TradeListOpenType{7}; // Null
    dele_ItemChangeEvent _itemChangeEvent;
};
