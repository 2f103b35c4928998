/*
 * Shows gains in a scrolling grid. Show turns the reward arrays into entries and passes a function
 * to Inform that opens and fills the window. Open stores the currencies and the things in two
 * lists, fits the frame and starts the scroll list, whose cells are filled by SetListItem. One run
 * of places covers both lists, with the currencies in front.
 */
#include "ui/inventory/UICon_Confirm_Result.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/RewardIcons.h"

COMPONENT(UICon_Confirm_Result, DialogWindow, FIELDS(_infinitScroll, Text_Title, Text_Note, Frame, Shelf),
          ACTIONS(Close))

using Kind = enum_UICon;
using Entry = UICon_Confirm_Result::ItemIndex_Value;

// --- How it is opened

void UIManager::UIOpen_UICon_Confirm_Result(const RewardThings& things, std::string Title,
                                            const Dictionary<enum_CostType, uint32_t>& Dic_CostType_Value) {
    UICon_Confirm_Result::Show(things, UsualText(Title, "UIManager.UIOpen_UICon_Confirm_Result.1497.90"),
                               Dic_CostType_Value);
}
void UICon_Confirm_Result::Show(const RewardThings& things, const std::string& title, const Costs& costs,
                                const std::string& note) {
    List<Entry> items;
    // The loop runs over places in the arrays, in the order in which they are shown. Index, number
    // and binding must be read at the same i to belong to one thing.
    for (const int i : InShownOrder(things))
        items.Add({things._iIndexArr[i], things.UpOrCount(i), things._bItemBoundType[i] != 0});
    // Everything is captured by value, so the function doesn't depend on the arguments of Show
    // still being there when it runs.
    Inform<UICon_Confirm_Result>(Kind::UICon_Confirm_Result, [=](UICon_Confirm_Result& window) {
        UIManager::instance->OpenUI = Kind::UICon_Confirm_Result;
        window.Open(items, title, costs, note);
    });
}

// --- The window

void UICon_Confirm_Result::Open(const List<Entry>& items, const std::string& Title, const Costs& Dic_CostType_Value,
                                const std::string& note) {
    Open();
    Object().SetAsLastSibling();
    Lst_Item = items;
    List_CostType.Clear();
    // Cells ask for their content by place, which a dictionary can't answer, so the pairs are
    // copied into a list.
    for (const auto& [currency, amount] : Dic_CostType_Value) List_CostType.Add({currency, amount});
    Text_Title->SetText(UsualText(Title, "UICon_Confirm_Result.Open.41.68"));
    Text_Note->SetText(note);
    // FitTo learns from this label whether there is a note, so it must be shown or hidden before
    // that call.
    ShowPart(Text_Note, !note.empty());
    const int things = List_CostType.Count() + Lst_Item.Count();
    FitTo(things);
    _infinitScroll->ScrollListSet(things);
}
// Makes the list as high as its items need, up to two lines, and fits the frame around it.
void UICon_Confirm_Result::FitTo(int things) {
    constexpr int MostLines = 2;
    const int mostAcross = _infinitScroll->ColumnCnt;
    constexpr float Cell = 138, HeadAndFoot = 248, NoteLine = 42;
    constexpr Vector2 ShelfRims{30, 14};
    constexpr float FrameRims = 80;
    const bool hasNote = IsShown(Text_Note);
    const float leastWide = hasNote ? 680 : 520;
    const int across = std::clamp(things, 1, mostAcross);
    // Rounds up to whole lines. With 5 columns, 7 things give (7 + 4) / 5 = 2 lines; 12 things
    // would need 3, but stay at 2, and the rest is reached by scrolling. An empty list still gets
    // the room of one cell.
    const int lines = std::clamp((things + mostAcross - 1) / mostAcross, 1, MostLines);
    const Vector2 shelf = ShelfRims + Vector2{Cell * static_cast<float>(across), Cell * static_cast<float>(lines)};
    Shelf->SetMeasuredSize(shelf);
    // With 5 across and 2 lines the shelf is 720 by 290, and the frame becomes 800 by 538, or 580
    // high with a note. A single thing gives a shelf of 168, so the least width applies.
    Frame->SetMeasuredSize(
        {std::max(shelf.X + FrameRims, leastWide), shelf.Y + HeadAndFoot + (hasNote ? NoteLine : 0)});
}

void UICon_Confirm_Result::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const Ref<ListItem_Item_S> cell = listItem.As<ListItem_Item_S>();
    if (!cell) return;
    cell->SetUICon(Kind::UICon_Confirm_Result);
    // With 2 currencies, cell 3 shows thing 1. For the cells of currencies the result is negative,
    // which is why the branches below test the currencies first.
    const int place = listArr - List_CostType.Count();
    ShowPart(cell, List_CostType.Has(listArr) || Lst_Item.Has(place));
    ItemIcon_New& icon = *cell->itemIcon;
    if (List_CostType.Has(listArr)) {
        const auto& [currency, amount] = List_CostType[listArr];
        icon.SetDirectly_Goods(currency, amount);
    } else if (Lst_Item.Has(place)) {
        const Entry& thing = Lst_Item[place];
        ShowRewardItem(icon, thing._index, thing._bBoundType, thing._iQtx);
    } else {
        // A cell beyond both lists is hidden, and its icon is emptied so that it doesn't keep what
        // it showed before.
        icon.SetItemIcon(nullptr);
    }
}

void UICon_Confirm_Result::ClickListItem(const Ref<SceneObject>& listItem) {
    const auto cell = listItem ? listItem->GetComponent<ListItem_Item_S>() : nullptr;
    if (cell && cell->itemIcon->itemInfo)
        UIManager::instance->UIOpen_DetailItem(cell->itemIcon->index, cell->itemIcon->boundType, 0,
                                               enum_UICon_Item_DetailOpenType::Confirm_Result);
}
