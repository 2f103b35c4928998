// Shows what an item list holds, with the boxes that choose whole kinds and ranks. It draws and passes presses on; what
// they mean is up to the list.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/inventory/ItemList.h"

class UiCon_Confirm_TradeList_New : public UICon {
public:
    void OpenSound() override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    void SetCheckBox(); // hands the list all boxes as they stand
    virtual void OnChangeItemList(const RankBoxes& Dic_Rank, const KindBoxes& Dic_Type);

    // --- The place of a box among its like
    static enum_ItemRank_Harvolen ArrToEnum_Rank(int Arr);
    static int Enum_ToArr_Rank(enum_ItemRank_Harvolen Rank); // -1 without a box
    static enum_Item_EquipType ArrToEnum_EquipType(int Arr);
    static int Enum_ToArr_EquipType(enum_Item_EquipType Kind);

    Ref<InfinitScroll> _infinitScroll;
    List<Ref<SceneObject>> RankCheck, TypeCheck; // shown: the box is ticked
    std::shared_ptr<IItemList> itemList;
    enum_TradeListOpenType _enum_TradeListOpenType{7}; // Null
};
