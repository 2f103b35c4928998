#include "tables/shops/TextData_CashStorePopUp.h"

#include "engine/Preferences.h"
#include "game/GameMain.h"
#include "game/records/Quests.h"
#include "tables/TableReader.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"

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
    std::stable_sort(m_list_popup.begin(), m_list_popup.end(),
                     [](const auto* a, const auto* b) { return a->iPageIndex < b->iPageIndex; });
    return true;
}

static DateTime LocalNow() {
    return GameMain::GetDateTime_ByLocal(Game().GetTImestampNowRealTime());
}

void TextData_CashStorePopUp::CheckAndOpen() {
    UIManager& windows = *UIManager::instance;
    if (Game().IsWorldServer() || !TextDataHolder::GetTextData_Define().Has("CashStorePopup")) return;
    if (windows.dic_UICon.Contains(enum_UICon::Tutorial) && !Game()._bTutorialClear && Game().mainQuest) {
        const _TextData_QuestInfo_New* quest =
            TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Get(Game().mainQuest->iQuestIndex);
        if (quest && quest->iQuest_Tutorial == 1) return;
    }
    if (windows.EnumUIOpenCheck(enum_UICon::UICon_NPCTalk_Container) || LocalNow() <= NextPopupTime()) return;
    windows.UIOpen(enum_UICon::UICon_Confirm_CashStorePopup);
}

void TextData_CashStorePopUp::SaveHidePopup() {
    DateTime now = LocalNow();
    SetNextPopupTime(now.Date().AddHours(now.Hour() >= 5 ? 24 + 5 : 5));
}

DateTime TextData_CashStorePopUp::NextPopupTime() const {
    return ParseDate(Preferences().GetText("NextPopupTime")).value_or(DateTime());
}
void TextData_CashStorePopUp::SetNextPopupTime(DateTime time) {
    Preferences().SetText("NextPopupTime", ToText(time));
    Preferences().Save();
}
