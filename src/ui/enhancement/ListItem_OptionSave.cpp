#include "ui/enhancement/ListItem_OptionSave.h"

#include "engine/TextTools.h"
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
    effects.Show(Object(), option ? option->strOptionRank_Effect : "", AboveMarkOfChange);
    ShowPart(_OptionChangeEff, false);
    const std::string text = ReplaceAll(GameNames::GetItem_Option_Translate(option ? option->iOption : 0), "+", "");
    const size_t number = text.find('#'); // the number stands in a label of its own
    _Text_Option->SetText(text.empty() ? Words("UI.OPTION_TRADE.NONE_OPTION") : Trim(text.substr(0, number)));
    _Text_Value->SetText(option && number != text.npos ? StatAmount(option->iValue, text.substr(number + 1)) : "");
    TextColours::SetTextColor(enum_TextColor::Yellow, _Text_Value);
}
void ListItem_OptionSave::ShowOptions(const List<Ref<ListItem_OptionSave>>& lines,
                                      const std::shared_ptr<ItemLiveData_New>& item) {
    for (int i = 0; i < lines.Count(); ++i) {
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
