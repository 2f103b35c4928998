/*
 * Fills a row of the record book, remembers which table row its option has, and hands presses to
 * the book's option panel while a choice is open.
 */
#include "ui/items/ListItem_RecordOption.h"

#include "ui/books/UICon_Book_Record.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_RecordOption, OptionRow, FIELDS(selectEff), ACTIONS(ClickListItem))

bool ListItem_RecordOption::ShowsEffects() const {
    return UIManager::instance->CheckUIActive(enum_UICon::UICon_Book_Record);
}
void ListItem_RecordOption::Setting(int iStat, int iValue, const std::string& effName, uint32_t optionIndex) {
    // A row without an option keeps its former iOptionIndex, as ShowOption returns false.
    if (ShowOption(iStat, iValue, effName)) iOptionIndex = optionIndex;
}
void ListItem_RecordOption::ClickListItem() {
    const auto book = UIManager::instance->Find<UICon_Book_Record>(enum_UICon::UICon_Book_Record);
    if (book && book->_RecordOptionCon && RecordOptionCon::IsChoiceOpen()) book->_RecordOptionCon->Choose(this);
}
