// The things of the player that are chosen together: to be sold, stored, taken out of the storage, deleted, taken apart
// or given to the clan's armory. Its owner hands in all that could be chosen, hears of every change, and gets the
// choice in the end.
#pragma once

#include "engine/Callback.h"
#include "ui/inventory/BasicItemList.h"

class Interface_UICon_Confirm_Qtx;
class UICon_Confirm_ItemQtx;
class _TextData_ItemInfo_New;

using Dele_Confirm_TradeList_LiveData =
    Callback<void(bool bConfirm, const Dictionary<std::shared_ptr<ItemLiveData_New>, int>& chosen)>;
using Dele_Confirm_TradeList_LiveData_Update =
    Callback<void(const Dictionary<std::shared_ptr<ItemLiveData_New>, int>& chosen, enum_TradeListOpenType Type)>;

class LiveDataItemList : public BasicItemList, public std::enable_shared_from_this<LiveDataItemList> {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;

    LiveDataItemList(const Dictionary<uint64_t, Item>& Dic_livedata,
                     Dele_Confirm_TradeList_LiveData dele_Confirm_TradeList_LiveData,
                     Dele_Confirm_TradeList_LiveData_Update dele_Confirm_TradeList_LiveDataUpdate);

    // --- Single items (LiveDataItemList.cpp)
    bool IsValid(const Item& itemLiveData_New, bool tells = false) const;     // its use allows the item
    bool IsOn(uint64_t Unique) const;                                         // it is chosen
    void Add(const Item& item);                                               // chooses it; asks how many of a stack
    void ChangeItem(const Item& itemLiveData_New, int Qtx);                   // 0 takes it off
    void Dele_Return_Unique_Value(bool bConfirm, uint64_t unique, int Value); // so many are chosen now; 0 takes it off
    Dictionary<Item, int> MakeDeleValue() const;                              // what is chosen
    void ClickConfirm(bool bConfirm) override;
    void ToNUllBackupList() override;
    void Renew() override;

    // --- Whole kinds and ranks (LiveDataItemList_Boxes.cpp)
    void ChooseStacks(const List<uint64_t>& uniques); // these, as far as its use allows them
    void ClickEquipType(bool IsOn, enum_ItemRank_Harvolen enum_Item_Rank) override;
    void ClickEquipType(bool IsOn, enum_Item_EquipType enum_Item_EquipType) override;
    void ClickExcludeUpgradeItem(bool isOn) override;
    void ClickExcludeCollectibleItem(bool isOn) override;
    bool Spares(const Item& equipment) const; // as these two say; tells the player why

    // --- The rows, and the lines for money and weight (LiveDataItemList.cpp)
    void SetListItem(int listArr, const Ref<ListItem>& listItem) override;
    void ClickListItem(const Ref<ListItem_Item_S>& listItem_Item_S) override;
    int64_t GetCurPrice(uint64_t ExeptionUnique) const; // without that item; 0 of all
    int64_t GetCurWeight(uint64_t ExeptionUnique) const;

    Dictionary<uint64_t, Item> Dic_Origin; // all that it knows

private:
    Entries Known() const override;
    Entries Admitted() const override;
    const Dictionary<uint64_t, Item>& Store() const; // where the things are now
    int64_t Sum(int _TextData_ItemInfo_New::*value, uint64_t except) const;
    void AskHowMany(const Item& item);
    void OpenHowMany(UICon_Confirm_ItemQtx& dialog, uint64_t unique);
    std::shared_ptr<Interface_UICon_Confirm_Qtx>
    HowMany(uint64_t unique, Callback<void(bool bConfirm, uint64_t unique, int Value)> answer) const;

    void TellOfChange();
    void TellOwner() override;
    void ShowSums() override;
    void ShowWeight();
    void AddAll(const Entries& entries, const std::function<bool(const Item& item)>& isLeftOut);
    void DropAll(const Entries& entries);
    void AddOfRanks(const Entries& entries);
    void ChooseRanksAgain(); // what is spared has changed
    bool IsLeftOutByRank(const Item& item) const;

    bool isExcludeUpgrade = false, isExcludeCollectible = false;
    Dele_Confirm_TradeList_LiveData _dele_Confirm_Trade;
    Dele_Confirm_TradeList_LiveData_Update _dele_Confirm_TradeList_LiveData_Update;
};
