// The items of the player that are chosen to be deleted, taken apart or given to the clan's armory: how many of what,
// what they cost and weigh, and the boxes that choose whole kinds and ranks. Its owner hands in all that could be
// chosen, hears of every change, and gets the choice in the end.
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
class _TextData_ItemInfo_New;

using RankBoxes = Dictionary<enum_ItemRank_Harvolen, bool>;
using KindBoxes = Dictionary<enum_Item_EquipType, bool>;

// Entries came or went: the boxes stand like this now. Who keeps them copies them.
using dele_ItemChangeEvent = std::function<void(const RankBoxes& Dic_Rank, const KindBoxes& Dic_Type)>;
using Dele_Confirm_TradeList_LiveData =
    std::function<void(bool bConfirm, const Dictionary<std::shared_ptr<ItemLiveData_New>, int>& chosen)>;
using Dele_Confirm_TradeList_LiveData_Update =
    std::function<void(const Dictionary<std::shared_ptr<ItemLiveData_New>, int>& chosen, enum_TradeListOpenType Type)>;

// What could be chosen.
struct ItemListEntry {
    uint64_t Key = 0; // the unique id
    int ItemIndex = 0;
    int Count = 0;
    std::shared_ptr<ItemLiveData_New> Item;
};

class LiveDataItemList {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;

    LiveDataItemList(const Dictionary<uint64_t, Item>& Dic_livedata,
                     Dele_Confirm_TradeList_LiveData dele_Confirm_TradeList_LiveData,
                     Dele_Confirm_TradeList_LiveData_Update dele_Confirm_TradeList_LiveDataUpdate);
    // The labels and pictures are the window's; the list keeps them up to date.
    void Init(const Ref<Text>& Price, const Ref<Image>& Image_Price, const Ref<Image>& Image_InvenWeight,
              const Ref<Text>& Weight, const Ref<InfinitScroll>& infinitScroll,
              enum_TradeListOpenType enum_TradeListOpenType, dele_ItemChangeEvent dele_ItemChangeEvent);

    // --- Single items (LiveDataItemList.cpp)
    bool IsValid(const Item& itemLiveData_New) const; // its use allows the item
    bool IsOn(uint64_t Unique, int& CurValue) const;
    void ChangeItem(const Item& itemLiveData_New, int Qtx); // 0 takes it off
    void Dele_Return_Unique_Value(bool bConfirm, uint64_t unique, int Value);
    Dictionary<Item, int> MakeDeleValue() const; // what is chosen
    void ClickConfirm(bool bConfirm);            // hands it over
    void ToNUllBackupList();                     // nothing is chosen any more

    // --- Whole kinds and ranks (LiveDataItemList_Boxes.cpp)
    void SetCheckBox(const KindBoxes& Dic_Type, const RankBoxes& Dic_Grade); // all boxes at once
    // One box. The rank Last applies the boxes again as they stand.
    void ClickEquipType(bool IsOn, enum_ItemRank_Harvolen enum_Item_Rank, bool needRestore);
    void ClickEquipType(bool IsOn, enum_Item_EquipType enum_Item_EquipType, bool needRestore);
    void ClickExcludeUpgradeItem(bool isOn) { isExcludeUpgrade = isOn; }
    void ClickExcludeCollectibleItem(bool isOn) { isExcludeCollectible = isOn; }

    // --- The rows, and the lines for money and weight (LiveDataItemList.cpp)
    void SetListItem(int listArr, const Ref<ListItem>& listItem);
    void ClickListItem(const Ref<ListItem_Item_S>& listItem_Item_S);
    int64_t GetCurPrice(uint64_t ExeptionUnique) const; // without that item; 0 of all
    int64_t GetCurWeight(uint64_t ExeptionUnique) const;

    Dictionary<uint64_t, Item> Dic_Origin; // all that it knows, also what the player has lost since
    Dictionary<uint64_t, int> CurCount;    // what is chosen, and how many; never 0
    List<uint64_t> List_Cur_List;          // the same in the order of the rows

private:
    using Entries = List<ItemListEntry>;

    void Choose(uint64_t unique, int count);
    void Drop(uint64_t unique);
    Entries Known() const;    // everything
    Entries Admitted() const; // what its use allows
    Entries Chosen() const;
    int64_t Sum(int _TextData_ItemInfo_New::*value, uint64_t except) const;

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

    void TellOfChange();
    void ShowSums();
    void ShowWeight();
    void ShowAnew(); // after boxes have changed the choice
    bool HandleArmoryTap(const Item& item);
    void AddAll(const Entries& entries, const std::function<bool(const Item& item)>& isLeftOut, bool movesArmory);
    bool IsLeftOutByRank(const Item& item) const;

    KindBoxes _Dic_Type;
    RankBoxes _Dic_Grade;
    bool isExcludeUpgrade = false, isExcludeCollectible = false;
    Ref<Text> _Price, _Weight;
    Ref<Image> _Image_Price, _Image_InvenWeight;
    Ref<InfinitScroll> _infinitScroll;
    enum_TradeListOpenType _enum_TradeListOpenType{7}; // Null
    dele_ItemChangeEvent _itemChangeEvent;
    Dele_Confirm_TradeList_LiveData _dele_Confirm_Trade;
    Dele_Confirm_TradeList_LiveData_Update _dele_Confirm_TradeList_LiveData_Update;
};
