/*
 * Loads the levels of the castle's NPCs and writes the stats of one level as text. The reader
 * files each row under its NPC and then under its level, and GetStatsExplain takes the same two
 * steps to find it.
 */
#include "tables/quests/TextData_NPCEnchantInfo.h"

#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "tables/TableReader.h"

TextData_NPCEnchantInfo& TextDataHolder::GetTextData_NPCEnchantInfo() {
    return Held<TextData_NPCEnchantInfo>();
}
static const TableResource npcEnchantInfo("Harvolen_NPCEnchantInfo", TextDataHolder::GetTextData_NPCEnchantInfo,
                                          &TextData_NPCEnchantInfo::ReadTextData);

bool TextData_NPCEnchantInfo::ReadTextData(std::string_view text) {
    m_dicTextData_NPCEnchantInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Column 0 is the number of the NPC, taken from row.Id(). The nine values from the attack
        // to the price fill columns 2 to 10 in the order of the arguments.
        enum Column { Level = 1, NearAttack };
        auto* level = NewRow<_TextData_NPCEnchantInfo>();
        row.Read(NearAttack, level->iNPC_NearAtt, level->iNPC_NearDef, level->iNPC_RangeAtt, level->iNPC_RangeDef,
                 level->iNPC_MagicAtt, level->iNPC_MagicDef, level->iNPC_HP, level->iNPC_UpType, level->iNPC_UpCost);
        level->iNPC_Index = row.Id();
        m_dicTextData_NPCEnchantInfo.Ensure(level->iNPC_Index).Set(row[Level].Int(), level);
    });
}

std::string TextData_NPCEnchantInfo::GetStatsExplain(int npcID, int Up) const {
    const auto* levels = m_dicTextData_NPCEnchantInfo.Find(npcID);
    // An unknown NPC and a level that the table lacks both end in an empty text, without a log
    // entry.
    const _TextData_NPCEnchantInfo* row = levels ? levels->Get(Up) : nullptr;
    if (!row) return {};
    std::string text;
    // A stat of 0 or less gets no line. Each line ends with a line break, the last one too, and
    // the order of the calls below is the order on screen.
    const auto add = [&text](int gain, const char* key) {
        if (gain >= 1) text += GameMain::GetAutoTranslate(key) + StatInColumn(gain) + "\n";
    };
    add(row->iNPC_NearAtt, "TextData_NPCEnchantInfo.GetStatsExplain.108.23");
    add(row->iNPC_NearDef, "TextData_NPCEnchantInfo.GetStatsExplain.112.23");
    add(row->iNPC_RangeAtt, "TextData_NPCEnchantInfo.GetStatsExplain.116.23");
    add(row->iNPC_RangeDef, "TextData_NPCEnchantInfo.GetStatsExplain.120.23");
    add(row->iNPC_MagicAtt, "TextData_NPCEnchantInfo.GetStatsExplain.124.23");
    add(row->iNPC_MagicDef, "TextData_NPCEnchantInfo.GetStatsExplain.128.23");
    add(row->iNPC_HP, "TextData_NPCEnchantInfo.GetStatsExplain.132.23");
    return text;
}
