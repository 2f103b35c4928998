// Goods of a shop that are chosen to be bought together. Its owner hands in how many of each can be had at the most,
// hears of every change, and gets the choice in the end. Goods are named by their row in the shop.
#pragma once

#include "ui/inventory/ItemList.h"

class _TextData_NPCShopInfo_New;

class ShopDataItemList : public BasicItemList, public std::enable_shared_from_this<ShopDataItemList> {
public:
    ShopDataItemList(const Dictionary<int, int>& Dic_ShopIndex,
                     Dele_Confirm_TradeList_Index dele_Confirm_TradeList_Index,
                     Dele_Confirm_TradeList_Index dele_Confirm_TradeList_Index_Update);

    void SetListItem(enum_TradeListOpenType enum_TradeListOpenType, int listArr, const Ref<ListItem>& listItem,
                     bool bData) override;
    void ClickListItem(enum_TradeListOpenType _enum_TradeListOpenType,
                       const Ref<ListItem_Item_S>& listItem_Item_S) override; // asks how many
    void ClickConfirm(bool bConfirm) override;

    // How many are chosen; 0 takes them off.
    void Dele_GetSum_Exception_ProductId(bool bConfirm, int ShopIndex, int Value);
    int64_t Dele_GetSumWeight_Exception_ProductId(int ProductId) const; // of the others
    int64_t Dele_GetSumPrice_Exception_ProductId(int ProductId) const;

    // --- Boxes. Goods are chosen by rank only, and none are spared.
    void SetCheckBox(const KindBoxes& Dic_Type, const RankBoxes& Dic_Grade) override;
    void ClickEquipType(bool IsOn, enum_ItemRank_Harvolen enum_Item_Rank, bool needRestore) override;
    void ClickEquipType(bool, enum_Item_EquipType, bool) override {}
    void ClickExcludeUpgradeItem(bool) override {}
    void ClickExcludeCollectibleItem(bool) override {}

    Dictionary<int, int> Dic_OriginShopIndex_MaxValue;
    Dictionary<int, int> Dic_CurShopIndex_Value; // what is chosen, and how many; never 0
    List<int> List_CurShopIndex;                 // the same in the order of the rows

private:
    void Choose(int row, int count);
    void Drop(int row);
    Entries Offered() const;
    Entries Chosen() const;
    Dictionary<uint64_t, int> Counts() const;
    void TellOfChange();
    void ShowAnew(); // after boxes have changed the choice
    void SetPrice();
    void SetWeight();

    Dele_Confirm_TradeList_Index confirmed, changed;
};
