// The items of the player that are chosen to be deleted, taken apart or given to the clan's armory. Its owner hands in
// all that could be chosen, hears of every change, and gets the choice in the end.
#pragma once

#include "ui/inventory/ItemList.h"

class LiveDataItemList : public BasicItemList {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;

    LiveDataItemList(const Dictionary<uint64_t, Item>& Dic_livedata,
                     Dele_Confirm_TradeList_LiveData dele_Confirm_TradeList_LiveData,
                     Dele_Confirm_TradeList_LiveData_Update dele_Confirm_TradeList_LiveDataUpdate);

    // --- Single items (LiveDataItemList.cpp)
    bool IsValid(const Item& itemLiveData_New) const; // its use allows the item
    bool IsOn(uint64_t Unique, int& CurValue) const;
    void ChangeItem(const Item& itemLiveData_New, int Qtx); // 0 takes it off
    void Dele_Return_Unique_Value(bool bConfirm, uint64_t unique, int Value);
    Dictionary<Item, int> MakeDeleValue() const; // what is chosen
    void ClickConfirm(bool bConfirm) override;
    void ToNUllBackupList2() override;

    // --- Whole kinds and ranks (LiveDataItemList_Boxes.cpp)
    void SetCheckBox(const KindBoxes& Dic_Type, const RankBoxes& Dic_Grade) override;
    void ClickEquipType(bool IsOn, enum_ItemRank_Harvolen enum_Item_Rank, bool needRestore) override;
    void ClickEquipType(bool IsOn, enum_Item_EquipType enum_Item_EquipType, bool needRestore) override;
    void ClickExcludeUpgradeItem(bool isOn) override { isExcludeUpgrade = isOn; }
    void ClickExcludeCollectibleItem(bool isOn) override { isExcludeCollectible = isOn; }

    // --- The rows, and the lines for money and weight (LiveDataItemList.cpp)
    void SetListItem(enum_TradeListOpenType enum_TradeListOpenType, int listArr, const Ref<ListItem>& listItem,
                     bool bData) override;
    void ClickListItem(enum_TradeListOpenType enum_TradeListOpenType,
                       const Ref<ListItem_Item_S>& listItem_Item_S) override;
    int64_t GetCurPrice(uint64_t ExeptionUnique) const; // without that item; 0 of all
    int64_t GetCurWeight(uint64_t ExeptionUnique) const;

    Dictionary<uint64_t, Item> Dic_Origin; // all that it knows, also what the player has lost since
    Dictionary<uint64_t, int> CurCount;    // what is chosen, and how many; never 0
    List<uint64_t> List_Cur_List;          // the same in the order of the rows

private:
    void Choose(uint64_t unique, int count);
    void Drop(uint64_t unique);
    Entries Known() const;    // everything
    Entries Admitted() const; // what its use allows
    Entries Chosen() const;
    int64_t Sum(int _TextData_ItemInfo_New::*value, uint64_t except) const;

    void TellOfChange();
    void ShowSums();
    void ShowWeight();
    void ShowAnew(); // after boxes have changed the choice
    bool HandleArmoryTap(const Item& item);
    void AddAll(const Entries& entries, const std::function<bool(const Item& item)>& isLeftOut, bool movesArmory);
    bool IsLeftOutByRank(const Item& item) const;

    Dele_Confirm_TradeList_LiveData _dele_Confirm_Trade;
    Dele_Confirm_TradeList_LiveData_Update _dele_Confirm_TradeList_LiveData_Update;
    bool isExcludeUpgrade = false, isExcludeCollectible = false;
};
