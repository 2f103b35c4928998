/*
 * Draws a BasicItemList in a window and passes the player's presses on to it. Attach must come
 * first, as it joins the two: the list gets this window's scroll area, and calls back when its
 * ticked boxes change. A press on a box copies the list's ticks, flips one and hands the full set
 * back through SetCheckBox, which also redraws the ticks.
 */
#include "ui/inventory/UiCon_Confirm_TradeList_New.h"

#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/Wearable.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/items/ListItem_Item_S.h"

COMPONENT(UiCon_Confirm_TradeList_New, DialogWindow, FIELDS(_infinitScroll, RankCheck, TypeCheck),
          ACTIONS(ClickGrade, ClickRank, ClickKind))
OPTIONAL(UiCon_Confirm_TradeList_New, ClickGrade, ClickRank, ClickKind) // UICon_Confirm_TradeList has its own

void UiCon_Confirm_TradeList_New::Attach(const std::shared_ptr<BasicItemList>& list, enum_TradeListOpenType FromWhere,
                                         ItemListParts sums) {
    itemList = list;
    // The window's own scroll area replaces whatever the caller put there; the other parts stay
    // the caller's.
    sums._infinitScroll = _infinitScroll;
    // The list is shared and may outlive the window, so the callback holds a Ref and tests it
    // before use.
    const Ref<UiCon_Confirm_TradeList_New> self = this;
    itemList->Init(sums, FromWhere, [self](const RankBoxes& ranks, const KindBoxes& kinds) {
        if (self) self->OnChangeItemList(ranks, kinds);
    });
}

void UiCon_Confirm_TradeList_New::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    if (const auto cell = listItem.As<ListItem_Item_S>()) cell->SetUICon(_enum_UICon);
    if (itemList) itemList->SetListItem(listArr, listItem);
}
void UiCon_Confirm_TradeList_New::ClickListItem(const Ref<SceneObject>& listItem) {
    if (itemList && listItem) itemList->ClickListItem(listItem->GetComponent<ListItem_Item_S>());
}

// --- Boxes

void UiCon_Confirm_TradeList_New::OnChangeItemList(const RankBoxes& Dic_Rank, const KindBoxes& Dic_Type) {
    // Each place goes through ArrToEnum_Rank, so RankCheck must not be longer than BoxRanks. The
    // same holds for TypeCheck and BoxKinds.
    for (int i = 0; i < RankCheck.Count(); ++i) ShowPart(RankCheck[i], Dic_Rank.Get(ArrToEnum_Rank(i)));
    for (int i = 0; i < TypeCheck.Count(); ++i) ShowPart(TypeCheck[i], Dic_Type.Get(ArrToEnum_EquipType(i)));
}
void UiCon_Confirm_TradeList_New::SetCheckBox(const KindBoxes& Dic_Type, const RankBoxes& Dic_Grade) {
    // Needs an attached list; the press handlers test for that before they come here. Note that
    // the two calls take ranks and kinds in opposite order.
    itemList->SetCheckBox(Dic_Type, Dic_Grade);
    OnChangeItemList(Dic_Grade, Dic_Type);
}

enum_ItemRank_Harvolen UiCon_Confirm_TradeList_New::ArrToEnum_Rank(int Arr) {
    return BoxRanks.at(static_cast<size_t>(Arr));
}
enum_Item_EquipType UiCon_Confirm_TradeList_New::ArrToEnum_EquipType(int Arr) {
    return BasicItemList::BoxKinds.at(static_cast<size_t>(Arr));
}

void UiCon_Confirm_TradeList_New::ClickGrade(enum_ItemRank_Harvolen Rank) {
    if (!itemList) return;
    RankBoxes ranks = itemList->TickedRanks();
    ranks.Set(Rank, !ranks.Get(Rank));
    // The kinds are passed as a copy, so the list can change its own boxes without changing the
    // argument it is reading.
    SetCheckBox(KindBoxes(itemList->TickedKinds()), ranks);
}
void UiCon_Confirm_TradeList_New::ClickKind(enum_Item_EquipType Kind) {
    if (!itemList) return;
    KindBoxes kinds = itemList->TickedKinds();
    kinds.Set(Kind, !kinds.Get(Kind));
    SetCheckBox(kinds, RankBoxes(itemList->TickedRanks()));
}
