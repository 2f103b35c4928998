/*
 * Shows what a clan level brings and lets the player page through the levels. Open starts at the
 * clan's own level and StatsByLevelUpDown moves Level by a step; both end in
 * SetStatsByLevelExplain, which redraws the texts from the row of that level. Paging changes only
 * what is shown, not the clan.
 */
#include "ui/clans/Control_Boon.h"

#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Clans.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"

COMPONENT(Control_Boon, UICon, FIELDS(Text_Level, Text_Explain), ACTIONS(StatsByLevelUpDown, Close))

void Control_Boon::Open() {
    UICon::Open();
    Level = Game().munpa_Level;
    SetStatsByLevelExplain();
}
void Control_Boon::StatsByLevelUpDown(int updown) {
    // A step to a level without a row is ignored, so paging stops at both ends of the table.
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
    enum { OpenFunctions, Members, MembersHeading, FirstRank }; // the indices of Text_Explain
    Text_Level->SetText(Words("UI.Bangpa.Grade") + " " + ClanGradeText(Level));
    const auto* level = TextDataHolder::GetTextData_MunpaLevelInfo().m_dicTextData_MunpaLevelInfo.Get(Level);
    if (!level) return;
    List<std::string> functions;
    for (const auto& [function, text] : Functions)
        if (level->Opens(function)) functions.Add(Words(text));
    Text_Explain[OpenFunctions]->SetText(ListText(functions));
    int nextRank = FirstRank;
    for (const auto& [rank, most, term] : level->LimitsOfRanks()) {
        // Members have a fixed place, while the other ranks fill the places from FirstRank on in
        // the order in which LimitsOfRanks gives them. Were that order ViceMaster, Member, Elder,
        // they would land at 3, 1 and 4. Place 2, the heading, is left alone.
        const int place = rank == MunpaMemberClass::Member ? int{Members} : nextRank++;
        Text_Explain[place]->SetText(ReplaceAll(Words(term), "<COUNT>", PeopleText(most)));
    }
}
