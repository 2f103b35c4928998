#include "ui/items/ListItem_RecordOption.h"

#include "engine/ui/ShowPart.h"
#include "ui/books/UICon_Book_Record.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_RecordOption, OptionRow, FIELDS(selectEff), ACTIONS(ClickListItem))

bool ListItem_RecordOption::ShowsEffects() const {
    return UIManager::instance->CheckUIActive(enum_UICon::UICon_Book_Record);
}
void ListItem_RecordOption::Setting(int iStat, int iValue, const std::string& effName, uint32_t optionIndex) {
    if (ShowOption(iStat, iValue, effName)) iOptionIndex = optionIndex;
}
void ListItem_RecordOption::ClickListItem() {
    auto book = UIManager::instance->Find<UICon_Book_Record>(enum_UICon::UICon_Book_Record);
    const bool isChoiceOpen = book && book->_RecordOptionCon && book->_RecordOptionCon->IsChoiceOpen();
    if (!isChoiceOpen) return;
    RecordOptionCon& options = *book->_RecordOptionCon;
    options._Selected_RecordOptionList = this;
    SetLit(options._Btn_OptionSelect, true);
    for (const Ref<ListItem_RecordOption>& row : options.Listitem_Normal) ShowPart(row->selectEff, row.Get() == this);
    if (book->_RecordPieceInfo) book->_RecordPieceInfo->SetButtonState(true);
}
