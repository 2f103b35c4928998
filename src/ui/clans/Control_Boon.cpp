#include "ui/clans/Control_Boon.h"

#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"

COMPONENT(Control_Boon, UICon, FIELDS(Text_Level, Text_Explain), ACTIONS(StatsByLevelUpDown, Close))

void Control_Boon::Open() {
    UICon::Open();
    Level = Game().munpa_Level;
    SetStatsByLevelExplain();
}
void Control_Boon::StatsByLevelUpDown(int updown) {
    if (TextDataHolder::GetTextData_MunpaLevelInfo().m_dicTextData_MunpaLevelInfo.Contains(Level + updown))
        Level += updown;
    SetStatsByLevelExplain();
}

void Control_Boon::SetStatsByLevelExplain() {
    using Row = _TextData_MunpaLevelInfo;
    static constexpr std::pair<Row::Function, const char*> Functions[]{
        {Row::Attendance, "UI.MUNPA.STATS.LEVEL_EXPLAIN_01"},
        {Row::Donations, "UI.MUNPA.STATS.LEVEL_EXPLAIN_02"},
        {Row::Buffs, "UI.MUNPA.STATS.LEVEL_EXPLAIN_03"},
        {Row::Missions, "UI.MUNPA.STATS.LEVEL_EXPLAIN_04"},
        {Row::Shop, "UI.MUNPA.STATS.LEVEL_EXPLAIN_05"},
        {Row::Flag, "UI.MUNPA.STATS.LEVEL_EXPLAIN_06"},
        {Row::Raids, "UI.MUNPA.STATS.LEVEL_EXPLAIN_07"},
        {Row::GiftsToStations, "UI.MUNPA.STATS.LEVEL_EXPLAIN_08"},
        {Row::Dungeons, "UI.MUNPA.STATS.LEVEL_EXPLAIN_09"},
        {Row::OwnPicture, "UI.MUNPA.STATS.LEVEL_EXPLAIN_10"},
        {Row::NameAndMark, "UI.MUNPA.STATS.LEVEL_EXPLAIN_11"}, // the name
        {Row::NameAndMark, "UI.MUNPA.STATS.LEVEL_EXPLAIN_12"}, // the mark
    };
    enum { OpenFunctions, Members, MembersHeading, ViceMasters, Elders }; // the indices of Text_Explain
    Text_Level->SetText(fmt::format("{} {}", GameMain::GetTranslationFile("UI.Bangpa.Grade"), Level));
    const auto* level = TextDataHolder::GetTextData_MunpaLevelInfo().m_dicTextData_MunpaLevelInfo.Get(Level);
    if (!level) return;
    std::string functions;
    for (const auto& [function, text] : Functions) {
        if (!level->Opens(function)) continue;
        if (!functions.empty()) functions += ", ";
        functions += GameMain::GetTranslationFile(text);
    }
    const auto limit = [](const char* key, int count) {
        return ReplaceAll(GameMain::GetTranslationFile(key), "<COUNT>", ToText(count));
    };
    Text_Explain[OpenFunctions]->SetText(functions);
    Text_Explain[Members]->SetText(limit("UI.MUNPA.STATS.LEVEL_EXPLAIN_MEMBER_CNT", level->iMunpaLv_MemberCnt));
    Text_Explain[ViceMasters]->SetText(
        limit("UI.MUNPA.STATS.LEVEL_EXPLAIN_VICEMASTER_CNT", level->iMunpaLv_ViceMasterCnt));
    Text_Explain[Elders]->SetText(limit("UI.MUNPA.STATS.LEVEL_EXPLAIN_ELDER_CNT", level->iMunpaLv_ElderCnt));
}
