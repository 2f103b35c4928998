/*
 * Reads the pictures that advertise goods, and decides whether they may open. The only state
 * besides the table is one time in the preferences: SaveHidePopup moves it forward, and IsDue
 * compares the local clock with it.
 */
#include "tables/shops/TextData_CashStorePopUp.h"

#include "engine/Preferences.h"
#include "game/GameMain.h"
#include "protocol/Limits.h"
#include "tables/TableReader.h"

TextData_CashStorePopUp& TextDataHolder::GetTextData_CashStorePopUp() {
    return Held<TextData_CashStorePopUp>();
}
static const TableResource cashStorePopUp("Harvolen_CashStorePopUp", TextDataHolder::GetTextData_CashStorePopUp,
                                          &TextData_CashStorePopUp::ReadTextData);

bool TextData_CashStorePopUp::ReadTextData(std::string_view text) {
    *this = {};
    ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        auto* page = NewRow<_TextData_CashStorePopUp>();
        row.Read(0, page->iIndex, page->iPageIndex, page->ImageName, page->iCashIndex);
        m_dict_popup.Add(page->iIndex, page);
        m_list_popup.Add(page);
    });
    // Must be stable, so that pictures with the same page number keep the order of the table.
    std::stable_sort(m_list_popup.begin(), m_list_popup.end(),
                     [](const auto* a, const auto* b) { return a->iPageIndex < b->iPageIndex; });
    return true;
}

bool TextData_CashStorePopUp::IsDue() const {
    return Game().LocalNow() > NextPopupTime();
}

void TextData_CashStorePopUp::SaveHidePopup() {
    const DateTime now = Game().LocalNow(), dayBegins = now.Date().AddHours(Limits::DayBegins);
    // A day begins at the hour Limits::DayBegins, not at midnight. If that were 5, hiding at 03:00
    // would last until 05:00 today, and hiding at 05:00 until 05:00 tomorrow.
    SetNextPopupTime(now < dayBegins ? dayBegins : dayBegins.AddDays(1));
}

DateTime TextData_CashStorePopUp::NextPopupTime() const {
    // A missing or unreadable text gives the default time, which is also what InitHidePopup
    // stores.
    return ParseDate(Preferences().GetText("NextPopupTime")).value_or(DateTime());
}
void TextData_CashStorePopUp::SetNextPopupTime(DateTime time) {
    Preferences().SetText("NextPopupTime", ToText(time));
}
