/*
 * Lets the player compare the item's old options with all drawn arrangements and choose one set.
 * Open resets the window and starts ArrayStart, which reveals the old set and then the drawn ones
 * in turn. Choices count only after the last one has appeared; SaveArr then marks a set, and
 * ClickConfirmation passes its place to the page, which asks the server. Places are those of
 * OptionTrade, with OldLines for the old set.
 */
#include "ui/enhancement/OptionTrade_ArrayCon.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemCreationInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SpecialItemCreationInfo.h"
#include "ui/enhancement/UpgradeCon_OptionTrade.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Trade.h"

COMPONENT(Set_ListItem_Trade, Component, FIELDS(Text_Title, listItem_Trades, Effect, SelectEffect), ACTIONS())
COMPONENT(OptionTrade_ArrayCon, UICon, FIELDS(_Obj_Panel, My_ListItem_Trade, list_ArrayTrade, Button_Click),
          ACTIONS(SaveArr, ClickConfirmation))

namespace {
// An option's key has a different meaning for items with a table of their own, where the value
// also depends on the item's enhancement; these lines get no rank effect. For other items the key
// leads straight to the row. If nothing is found, stat stays 0 and the line is shown as empty.
void ShowLine(const Ref<ListItem_Trade>& line, const ItemLiveData_New& item, int key) {
    int stat = 0, value = 0;
    std::string effect;
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item.index);
    if (row && row->CheckUniqueIndexUseSpecialTextData()) {
        const auto special = TextDataHolder::GetTextData_SpecialItemCreationInfo().GetItem_StatDiff_New(
            item.index, item.reinforcement, key);
        stat = special ? special->_StatKey : 0;
        value = special ? special->BasicValue : 0;
    } else if (const auto* option = OptionTrade::OptionOf(key)) {
        stat = option->iOption;
        value = option->iValue;
        effect = option->strOptionRank_Effect;
    }
    if (stat != 0)
        line->Setting(stat, value, effect);
    else
        line->SetNone();
    ShowPart(line->_Obj_LockCon, false);
}
} // namespace

// Any place other than OldLines is used as an index without a check, so it must lie within
// list_ArrayTrade.
const Ref<Set_ListItem_Trade>& OptionTrade_ArrayCon::SetOf(int place) const {
    return place == OptionTrade::OldLines ? My_ListItem_Trade : list_ArrayTrade[place];
}
List<Ref<Set_ListItem_Trade>> OptionTrade_ArrayCon::AllSets() const {
    List<Ref<Set_ListItem_Trade>> all{My_ListItem_Trade};
    all.AddRange(list_ArrayTrade);
    return all;
}

void OptionTrade_ArrayCon::Open(const Ref<UpgradeCon_OptionTrade>& optionTrade) {
    UICon::Open();
    upgradeCon_OptionTrade = optionTrade;
    // Clears the window before anything can be shown, so that neither sets nor a choice remain
    // from the last time.
    ListClear();
    constexpr int inARow = 5;
    constexpr float withOneRow = 764, withTwoRows = 1036;
    // Five sets fit into one row, so the panel has a height of 764 for up to five and of 1036 from
    // six on.
    const bool isLong = optionTrade && optionTrade->Trade.Drawn.Count() > inARow;
    _Obj_Panel->Rectangle()->SetHeight(isLong ? withTwoRows : withOneRow);
    const auto& item = optionTrade ? optionTrade->_itemIcon_Equip->LiveData : nullptr;
    // The item may have left the inventory since the draw; then there is nothing to choose for and
    // the window closes at once.
    if (item && Game().inventoryItems_New.Contains(item->unique))
        Start(ArrayStart());
    else
        Close();
}
void OptionTrade_ArrayCon::Close() {
    // Otherwise ArrayStart would go on filling sets and could allow a choice in a closed window.
    StopAllRoutines();
    UICon::Close();
}
void OptionTrade_ArrayCon::ListClear() {
    // The routine must end before the reset, or it would show sets again and set areAllThere.
    StopAllRoutines();
    chosen.reset();
    areAllThere = false;
    My_ListItem_Trade->Text_Title->SetText(Words("UI.OPTION_TRADE.SET.OLD"));
    for (int i = 0; i < list_ArrayTrade.Count(); ++i) {
        // Players count from 1, places from 0: the set at place 0 gets the number 1.
        list_ArrayTrade[i]->Text_Title->SetText(ReplaceAll(Words("UI.OPTION_TRADE.SET"), "#", ToText(i + 1)));
        ShowPart(list_ArrayTrade[i], false);
    }
    for (const Ref<Set_ListItem_Trade>& set : AllSets()) {
        ShowPart(set->Effect, false);
        for (const Ref<ListItem_Trade>& line : set->listItem_Trades) ShowPart(line, false);
    }
    ShowChoice();
}

// Reveals the sets one after another. The old set takes 0.08 seconds and each drawn one 0.04 +
// 0.08, so ten drawn sets are complete after about 1.28 seconds.
Routine OptionTrade_ArrayCon::ArrayStart() {
    // Seconds between two sets and for each effect; short, as the player waits for all sets.
    constexpr float before = 0.04f, shine = 0.08f;
    // Holding the pointer itself keeps the item alive during the waits, even if the icon gets
    // another one.
    const auto item = upgradeCon_OptionTrade->_itemIcon_Equip->LiveData;
    // Shows the places of all sets at once: otherwise the visible ones would move aside for each new one.
    for (const auto& [place, drawn] : upgradeCon_OptionTrade->Trade.Drawn)
        if (list_ArrayTrade.Has(place)) ShowPart(list_ArrayTrade[place], true);
    ShowPart(My_ListItem_Trade->Effect, true);
    co_await Seconds(shine);
    for (int line = 0; line < OptionTrade::Lines; ++line)
        ShowLine(My_ListItem_Trade->listItem_Trades[line], *item, item->_Array_UniqueEffect[line]);
    ShowPart(My_ListItem_Trade->Effect, false);
    // Goes through a copy, because Drawn can be changed or cleared during a wait, which would
    // break a loop over the original.
    for (const auto& [place, drawn] : Dictionary(upgradeCon_OptionTrade->Trade.Drawn)) {
        // Places for which the window has no set are left out.
        if (!list_ArrayTrade.Has(place)) continue;
        co_await Seconds(before);
        const Ref<Set_ListItem_Trade> set = list_ArrayTrade[place];
        ShowPart(set->Effect, true);
        for (int line = 0; line < OptionTrade::Lines; ++line)
            ShowLine(set->listItem_Trades[line], *item, drawn.Keys[line]);
        co_await Seconds(shine);
        ShowPart(set->Effect, false);
    }
    areAllThere = true;
}

// --- Choosing a set

void OptionTrade_ArrayCon::SaveArr(int place) {
    // Ignores clicks on sets that are still being revealed, so the player can't decide before
    // seeing them all.
    if (!areAllThere) return;
    chosen = place;
    ShowChoice();
}
void OptionTrade_ArrayCon::ShowChoice() {
    // Without a choice this is null, which matches no set, so all marks disappear. ListClear
    // relies on that.
    const Ref<Set_ListItem_Trade> marked = chosen ? SetOf(*chosen) : nullptr;
    for (const Ref<Set_ListItem_Trade>& set : AllSets()) ShowPart(set->SelectEffect, set == marked);
    SetUsable(Button_Click, chosen.has_value());
}
void OptionTrade_ArrayCon::ClickConfirmation() {
    // This window closes when the server agrees.
    if (chosen && upgradeCon_OptionTrade) upgradeCon_OptionTrade->ConfirmmationRequest_Array(*chosen);
}

void OptionTrade_ArrayCon::Temp_UIOff() {
    Start(UIOff());
}
// Lights up the chosen set for a moment as a farewell, or the old one if nothing was chosen.
Routine OptionTrade_ArrayCon::UIOff() {
    ShowPart(SetOf(chosen.value_or(OptionTrade::OldLines))->Effect, true);
    co_await Seconds(0.3f);
    // Close stops all routines of the window, this one included, so nothing may come after it.
    Close();
}
