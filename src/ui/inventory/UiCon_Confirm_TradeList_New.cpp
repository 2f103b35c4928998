#include "ui/inventory/UiCon_Confirm_TradeList_New.h"

#include "game/GameMain.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/ShowPart.h"
#include "ui/items/ListItem_Item_S.h"

COMPONENT(UiCon_Confirm_TradeList_New, UICon, FIELDS(_infinitScroll, RankCheck, TypeCheck), ACTIONS(SetCheckBox))

using Rank = enum_ItemRank_Harvolen;
using Type = enum_Item_EquipType;

void UiCon_Confirm_TradeList_New::OpenSound() {
    if (GameMain::Instance) Play_Sound("Sound_UI_Open");
}

void UiCon_Confirm_TradeList_New::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int) {
    if (const auto cell = listItem.As<ListItem_Item_S>()) cell->SetUICon(_enum_UICon);
    if (itemList) itemList->SetListItem(_enum_TradeListOpenType, listArr, listItem, bData);
}
void UiCon_Confirm_TradeList_New::ClickListItem(const Ref<SceneObject>& listItem) {
    if (itemList && listItem)
        itemList->ClickListItem(_enum_TradeListOpenType, listItem->GetComponent<ListItem_Item_S>());
}

// --- Boxes

void UiCon_Confirm_TradeList_New::SetCheckBox() {
    RankBoxes ranks;
    KindBoxes kinds;
    for (int i = 0; i < RankCheck.Count(); ++i)
        if (!ranks.Contains(ArrToEnum_Rank(i))) ranks.Add(ArrToEnum_Rank(i), IsShown(RankCheck[i]));
    for (int i = 0; i < TypeCheck.Count(); ++i)
        if (!kinds.Contains(ArrToEnum_EquipType(i))) kinds.Add(ArrToEnum_EquipType(i), IsShown(TypeCheck[i]));
    if (itemList) itemList->SetCheckBox(kinds, ranks);
}

void UiCon_Confirm_TradeList_New::OnChangeItemList(const RankBoxes& Dic_Rank, const KindBoxes& Dic_Type) {
    for (const auto& [rank, on] : Dic_Rank)
        if (const int place = Enum_ToArr_Rank(rank); RankCheck.Has(place)) ShowPart(RankCheck[place], on);
    for (const auto& [kind, on] : Dic_Type)
        if (const int place = Enum_ToArr_EquipType(kind); TypeCheck.Has(place)) ShowPart(TypeCheck[place], on);
}

Rank UiCon_Confirm_TradeList_New::ArrToEnum_Rank(int Arr) {
    return Arr == 1 ? Rank::Common : Arr == 2 ? Rank::Uncommon : Rank::Normal;
}
int UiCon_Confirm_TradeList_New::Enum_ToArr_Rank(Rank Rank) {
    return Rank >= Rank::Normal && Rank <= Rank::Uncommon ? ToInt(Rank) - ToInt(Rank::Normal) : -1;
}
Type UiCon_Confirm_TradeList_New::ArrToEnum_EquipType(int Arr) {
    return Arr == 0 ? Type::Equip : Arr == 1 ? Type::Consumable : Type::ETC;
}
int UiCon_Confirm_TradeList_New::Enum_ToArr_EquipType(Type Kind) {
    return Kind == Type::Equip ? 0 : Kind == Type::Consumable ? 1 : 2;
}
