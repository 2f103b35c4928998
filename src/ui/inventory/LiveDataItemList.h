// Owned items that are chosen together: to be sold, stored, taken out of the storage, deleted, taken apart or given to
// the clan's armory. The owner of the list passes in all items that could be chosen. He is told when items join the
// choice or leave it, but not when only their number changes, and gets the choice at the end.
#pragma once

#include "engine/Callback.h"
#include "ui/inventory/BasicItemList.h"

class UICon_Confirm_ItemQtx;
struct KeptOfGroup;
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
    // Can the item be chosen for this action? `tells` shows a message if not.
    bool IsValid(const Item& itemLiveData_New, bool tells = false) const;
    bool IsOn(uint64_t Unique) const; // is the item chosen?
    void Add(const Item& item);       // chooses the item; if it is a stack, the player is asked how many
    // A press in the bag: chooses so many, unless a box leaves such items out, which it tells.
    void ChangeItem(const Item& itemLiveData_New, int Qtx);
    // Sets how many of a single item are chosen, wherever the player changes that; 0 takes it off the list. bConfirm:
    // false if he was asked and has cancelled, and then nothing changes.
    void Dele_Return_Unique_Value(bool bConfirm, uint64_t unique, int Value);
    Dictionary<Item, int> MakeDeleValue() const; // the chosen items, and how many of each
    void ClickConfirm(bool bConfirm) override;
    void ToNUllBackupList() override;
    void Renew() override;

    // --- Whole kinds and ranks (LiveDataItemList_Boxes.cpp)
    void ChooseStacks(const List<uint64_t>& uniques); // chooses these stacks, as far as the action allows
    void ClickEquipType(bool IsOn, enum_ItemRank_Harvolen enum_Item_Rank) override;
    void ClickEquipType(bool IsOn, enum_Item_EquipType enum_Item_EquipType) override;
    void ClickExcludeUpgradeItem(bool isOn) override;
    void ClickExcludeCollectibleItem(bool isOn) override;
    bool IsWithoutEnhanced() const override { return isExcludeUpgrade; }
    bool IsWithoutCollectible() const override { return isExcludeCollectible; }

    // --- The rows, and the lines for money and weight (LiveDataItemList.cpp)
    void SetListItem(int listArr, const Ref<ListItem>& listItem) override;
    void ClickListItem(const Ref<ListItem_Item_S>& listItem_Item_S) override;
    // The price of all chosen items except that one; 0 for all of them.
    int64_t GetCurPrice(uint64_t ExeptionUnique) const;
    int64_t GetCurWeight(uint64_t ExeptionUnique) const;

    Dictionary<uint64_t, Item> Dic_Origin; // all items that could be chosen; Renew brings it up to date

private:
    Entries Known() const override;
    Entries Admitted() const override;
    int64_t Sum(int64_t (*value)(const ItemLiveData_New& item, int count), uint64_t except) const;
    void AskHowMany(const Item& item);
    void OpenHowMany(UICon_Confirm_ItemQtx& dialog, uint64_t unique);
    void TellOfChange();
    void TellOwner() override;
    void ShowSums() override;
    void ShowWeight();
    // Two boxes say what is left out: enhanced items, and those that a collection needs. Where a whole kind is chosen,
    // that means all of the latter. Everywhere else it means those that could still be registered, so no bound ones.
    KeptOfGroup KeptByKindBoxes() const;
    KeptOfGroup KeptByRankBoxes() const;
    bool IsLeftOut(const Item& item) const;     // by the rule for ranks
    bool TellIfLeftOut(const Item& item) const; // of equipment only
    void AddAll(const Entries& entries, const KeptOfGroup& kept);
    void DropAll(const Entries& entries);
    void ChooseRanksAgain(); // called when one of these two boxes has changed

    bool isExcludeUpgrade = false, isExcludeCollectible = false;
    Dele_Confirm_TradeList_LiveData _dele_Confirm_Trade;
    Dele_Confirm_TradeList_LiveData_Update _dele_Confirm_TradeList_LiveData_Update;
};
