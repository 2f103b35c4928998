#include "ui/clans/Control_Boon.h"

#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "ui/clans/MunpaInfoCon.h"
#include "ui/clans/UICon_Munpa.h"

COMPONENT(Control_Boon, UICon, FIELDS(Text_Level, Text_Explain), ACTIONS(StatsByLevelUpDown, Close))

void Control_Boon::Open() {
    UICon::Open();
    Level = UICon_Munpa::Window().MunpaInfoCon->MyMunpaData.lv;
    SetStatsByLevelExplain();
}
void Control_Boon::StatsByLevelUpDown(int updown) {
    if (TextDataHolder::GetTextData_MunpaLevelInfo().m_dicTextData_MunpaLevelInfo.Contains(Level + updown))
        Level += updown;
    SetStatsByLevelExplain();
}

void Control_Boon::SetStatsByLevelExplain() {
    // The bits of iMunpaLv_Function in the order of the texts that tell of them; the last has two texts.
    static constexpr int FunctionBits[]{0, 1, 2, 4, 3, 5, 6, 7, 8, 9, 10, 10};
    Text_Level->SetText(fmt::format("{} {}", GameMain::GetTranslationFile("UI.Bangpa.Grade"), Level));
    const auto* level = TextDataHolder::GetTextData_MunpaLevelInfo().m_dicTextData_MunpaLevelInfo.Get(Level);
    if (!level) return;
    std::string functions;
    for (int i = 0; i < std::ssize(FunctionBits); ++i) {
        if (!(level->iMunpaLv_Function & 1 << FunctionBits[i])) continue;
        if (!functions.empty()) functions += ", ";
        functions += GameMain::GetTranslationFile(fmt::format("UI.MUNPA.STATS.LEVEL_EXPLAIN_{:02}", i + 1));
    }
    const auto limit = [](const char* key, int count) {
        return ReplaceAll(GameMain::GetTranslationFile(key), "<COUNT>", ToText(count));
    };
    Text_Explain[0]->SetText(functions);
    Text_Explain[1]->SetText(limit("UI.MUNPA.STATS.LEVEL_EXPLAIN_MEMBER_CNT", level->iMunpaLv_MemberCnt));
    Text_Explain[3]->SetText(limit("UI.MUNPA.STATS.LEVEL_EXPLAIN_VICEMASTER_CNT", level->iMunpaLv_ViceMasterCnt));
    Text_Explain[4]->SetText(limit("UI.MUNPA.STATS.LEVEL_EXPLAIN_ELDER_CNT", level->iMunpaLv_ElderCnt));
}
