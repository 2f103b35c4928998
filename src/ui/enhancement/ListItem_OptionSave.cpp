/*
 * Fills the lines of a panel that list an item's special options. ShowOptions pairs each line with
 * the option at the same place of the item and hands it to SetOption, which writes the stat, its
 * value and the effect of its rank. The lock is a mere picture here: Check_On_Off shows what the
 * caller tells it and remembers nothing.
 */
#include "ui/enhancement/ListItem_OptionSave.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/GameNames.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/items/TextData_ItemCreationInfo.h"
#include "ui/enhancement/OptionTrade.h"

COMPONENT(ListItem_OptionSave, ListItem,
          FIELDS(_Text_Option, _Text_Value, _ChekcCon, _Image_Lock, _Image_UnLock, _OptionChangeEff), ACTIONS())

void ListItem_OptionSave::SetOption(const _TextData_ItemCreationInfo* option) {
    constexpr int AboveMarkOfChange = 2;
    Object().SetActive(true);
    const std::string glow = option ? option->strOptionRank_Effect : "";
    effects.Show(Object(), glow, AboveMarkOfChange);
    // A line can be reused for another option, so the effect of an earlier draw is taken away;
    // whoever wants it for this option has to show it after this call.
    ShowPart(_OptionChangeEff, false);
    // A row whose stat is 0 is treated like a missing one: the line stays visible with the text
    // for no option and an empty value.
    const int stat = option ? option->iOption : 0;
    _Text_Option->SetText(stat != 0 ? GameNames::StatName(stat) : Words("UI.OPTION_TRADE.NONE_OPTION"));
    _Text_Value->SetText(stat != 0 ? StatAmount(option->iValue, GameNames::StatUnit(stat)) : "");
    TextColours::SetTextColor(TextColours::OfOption(glow, TextColours::OptionsIn::Rows), _Text_Value);
}
void ListItem_OptionSave::ShowOptions(const List<Ref<ListItem_OptionSave>>& lines,
                                      const std::shared_ptr<ItemLiveData_New>& item) {
    for (int i = 0; i < lines.Count(); ++i) {
        // There may be more lines than the item has places, hence the check with Has. OptionOf
        // gives null for the key 0, so an empty place hides its line as well.
        const auto* option =
            item && item->_Array_UniqueEffect.Has(i) ? OptionTrade::OptionOf(item->_Array_UniqueEffect[i]) : nullptr;
        ShowPart(lines[i], option != nullptr);
        if (option) lines[i]->SetOption(option);
    }
}
void ListItem_OptionSave::Check_On_Off(bool bOnOff) {
    ShowPart(_Image_Lock, bOnOff);
    ShowPart(_Image_UnLock, !bOnOff);
}
