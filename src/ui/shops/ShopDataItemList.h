// The goods of a store that are chosen together. A box takes of each good of its rank as many as the owner says; a
// press on one asks for another number.
#pragma once

#include "engine/Callback.h"
#include "ui/inventory/BasicItemList.h"

class UICon_Confirm_ItemQtx;
class _TextData_ItemInfo_New;
class _TextData_NPCShopInfo_New;

class ShopDataItemList : public BasicItemList, public std::enable_shared_from_this<ShopDataItemList> {
public:
    using Counts = Dictionary<int, int>; // by their row in the shop
    using Dele_Confirm_TradeList_Index = Callback<void(bool bConfirm, const Counts& chosen)>;
    static constexpr int Most = 30; // kinds of goods that a request holds

    ShopDataItemList(const Counts& Dic_ShopIndex, Dele_Confirm_TradeList_Index dele_Confirm_TradeList_Index);

    void AskHowMany(int ShopIndex);
    void Dele_GetSum_Exception_ProductId(bool bConfirm, int ShopIndex, int Value); // 0 takes them off
    Counts Selection() const;
    void ClickConfirm(bool bConfirm) override;
    void ClickEquipType(bool IsOn, enum_ItemRank_Harvolen enum_Item_Rank) override;
    using BasicItemList::ClickEquipType;

    void SetListItem(int listArr, const Ref<ListItem>& listItem) override;
    void ClickListItem(const Ref<ListItem_Item_S>& listItem_Item_S) override;

private:
    void AskIn(UICon_Confirm_ItemQtx& dialog, int ShopIndex);
    // Of all that is chosen but these goods.
    template <typename Value>
    int64_t Sum(int except, Value value) const;
    int64_t SumPrice(int except) const;
    int64_t SumWeight(int except) const;
    Entries Known() const override;
    Entries Admitted() const override;
    void ShowSums() override;
    void TellOwner() override {} // it hears of them when the player confirms
    void KeepToMost();

    Counts Dic_OriginShopIndex_MaxValue;
    Dele_Confirm_TradeList_Index dele_Confirm;
};
