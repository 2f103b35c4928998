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
    static constexpr struct {
        int Bit; // the number of the bit in iMunpaLv_Function
        const char* Text;
    } Functions[]{{0, "UI.MUNPA.STATS.LEVEL_EXPLAIN_01"},  {1, "UI.MUNPA.STATS.LEVEL_EXPLAIN_02"},
                  {2, "UI.MUNPA.STATS.LEVEL_EXPLAIN_03"},  {4, "UI.MUNPA.STATS.LEVEL_EXPLAIN_04"},
                  {3, "UI.MUNPA.STATS.LEVEL_EXPLAIN_05"},  {5, "UI.MUNPA.STATS.LEVEL_EXPLAIN_06"},
                  {6, "UI.MUNPA.STATS.LEVEL_EXPLAIN_07"},  {7, "UI.MUNPA.STATS.LEVEL_EXPLAIN_08"},
                  {8, "UI.MUNPA.STATS.LEVEL_EXPLAIN_09"},  {9, "UI.MUNPA.STATS.LEVEL_EXPLAIN_10"},
                  {10, "UI.MUNPA.STATS.LEVEL_EXPLAIN_11"}, {10, "UI.MUNPA.STATS.LEVEL_EXPLAIN_12"}};
    enum { OpenFunctions, Members, MembersHeading, ViceMasters, Elders }; // the indices of Text_Explain
    Text_Level->SetText(fmt::format("{} {}", GameMain::GetTranslationFile("UI.Bangpa.Grade"), Level));
    const auto* level = TextDataHolder::GetTextData_MunpaLevelInfo().m_dicTextData_MunpaLevelInfo.Get(Level);
    if (!level) return;
    std::string functions;
    for (const auto& [bit, text] : Functions) {
        if (!(level->iMunpaLv_Function & 1 << bit)) continue;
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
