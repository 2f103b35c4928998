// Shows what is chosen in a BasicItemList, with the boxes that choose whole kinds and ranks. It has no texts and no
// sums of its own: those of UICon_Confirm_TradeList stand around this. Alone it is for layouts that want a slimmer
// window.
#pragma once

#include "ui/framework/DialogWindow.h"
#include "ui/inventory/BasicItemList.h"

class UiCon_Confirm_TradeList_New : public DialogWindow {
public:
    // From now on the window shows that list. sums: where it writes what the choice weighs and costs, if anywhere.
    void Attach(const std::shared_ptr<BasicItemList>& list, enum_TradeListOpenType FromWhere, ItemListParts sums = {});
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;

    // --- The boxes. itemList knows which are ticked; this draws their ticks
    void OnChangeItemList(const RankBoxes& Dic_Rank, const KindBoxes& Dic_Type);
    void SetCheckBox(const KindBoxes& Dic_Type, const RankBoxes& Dic_Grade); // ticks these and no others
    // What the box stands for that has this place in RankCheck or TypeCheck.
    static enum_ItemRank_Harvolen ArrToEnum_Rank(int Arr);
    static enum_Item_EquipType ArrToEnum_EquipType(int Arr);

    // --- Presses on a box. All that is chosen then follows the boxes
    void ClickGrade(enum_ItemRank_Harvolen Rank);
    void ClickRank(enum_ItemRank_Harvolen Grade) { ClickGrade(Grade); }
    void ClickKind(enum_Item_EquipType Kind);

    std::shared_ptr<BasicItemList> itemList; // null before the first Attach
    Ref<InfinitScroll> _infinitScroll;
    List<Ref<SceneObject>> RankCheck, TypeCheck; // the ticks of the boxes
};
