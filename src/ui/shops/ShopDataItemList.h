// The goods of a store that the player buys together. The box of a rank chooses all goods of that rank, each with the
// number that the store proposes. A press on goods asks for another number.
#pragma once

#include "engine/Callback.h"
#include "ui/inventory/BasicItemList.h"

class UICon_Confirm_ItemQtx;
class _TextData_ItemInfo_New;
class _TextData_NPCShopInfo_New;
struct ChosenBeside;

class ShopDataItemList : public BasicItemList, public std::enable_shared_from_this<ShopDataItemList> {
public:
    using Counts = Dictionary<int, int>; // how many of which goods; the key is their row in the shop table
    using Dele_Confirm_TradeList_Index = Callback<void(bool bConfirm, const Counts& chosen)>;

    // Dic_ShopIndex: the goods that can be chosen, each with the number that the box of its rank takes.
    ShopDataItemList(const Counts& Dic_ShopIndex, Dele_Confirm_TradeList_Index dele_Confirm_TradeList_Index);

    void AskHowMany(int ShopIndex);
    // The player's answer to that; Value: how many, where 0 removes the goods from the list.
    void Dele_GetSum_Exception_ProductId(bool bConfirm, int ShopIndex, int Value);
    Counts Selection() const;
    void ClickConfirm(bool bConfirm) override;
    void ClickEquipType(bool IsOn, enum_ItemRank_Harvolen enum_Item_Rank) override;
    using BasicItemList::ClickEquipType;

    void SetListItem(int listArr, const Ref<ListItem>& listItem) override;
    void ClickListItem(const Ref<ListItem_Item_S>& listItem_Item_S) override;

private:
    void AskIn(UICon_Confirm_ItemQtx& dialog, int ShopIndex);
    // The sum over all chosen goods but one. except: the goods that are left out, or 0.
    template <typename Value>
    int64_t Sum(int except, Value value) const;
    int64_t SumPrice(int except) const;
    int64_t SumWeight(int except) const;
    ChosenBeside Beside(int ShopIndex) const; // everything but these goods
    Entries Known() const override;
    void ShowSums() override;
    void TellOwner() override {} // the store gets the list only when the player confirms it
    void KeepToMost();

    Counts Dic_OriginShopIndex_MaxValue; // not the most, but what the box of a rank takes; has all goods on offer
    Dele_Confirm_TradeList_Index dele_Confirm;
};
