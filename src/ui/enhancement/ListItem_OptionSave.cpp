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

void ListItem_OptionSave::SetOption(int iIndex, int iValue, const std::string& effName) {
    Object().SetActive(true);
    effects.Show(Object(), effName, 2); // also above what marks a change
    ShowPart(_OptionChangeEff, false);
    const std::string option = ReplaceAll(GameNames::GetItem_Option_Translate(iIndex), "+", "");
    const size_t number = option.find('#'); // stands apart, as in the lines of the item
    _Text_Option->SetText(option.empty() ? Words("UI.OPTION_TRADE.NONE_OPTION") : Trim(option.substr(0, number)));
    _Text_Value->SetText(number == option.npos ? "" : StatAmount(iValue, option.substr(number + 1)));
    TextColours::SetTextColor(enum_TextColor::Yellow, _Text_Value);
}
void ListItem_OptionSave::ShowOptions(const List<Ref<ListItem_OptionSave>>& lines,
                                      const std::shared_ptr<ItemLiveData_New>& item) {
    for (int i = 0; i < lines.Count(); ++i) {
        const auto* option =
            item && item->_Array_UniqueEffect.Has(i) ? OptionTrade::OptionOf(item->_Array_UniqueEffect[i]) : nullptr;
        ShowPart(lines[i], option != nullptr);
        if (option) lines[i]->SetOption(option->iOption, option->iValue, option->strOptionRank_Effect);
    }
}
void ListItem_OptionSave::Check_On_Off(bool bOnOff) {
    ShowPart(_Image_Lock, bOnOff);
    ShowPart(_Image_UnLock, !bOnOff);
}
