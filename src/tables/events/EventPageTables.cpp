#include "tables/events/EventPageTables.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "tables/TableReader.h"

TextData_AccumulatePayment& TextDataHolder::GetTextData_AccumulatePayment() {
    return Held<TextData_AccumulatePayment>();
}
static const TableResource payments("Harvolen_AccumulateChargingEventInfo",
                                    TextDataHolder::GetTextData_AccumulatePayment,
                                    &TextData_AccumulatePayment::ReadTextData);

bool TextData_AccumulatePayment::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        constexpr int Rewards = 4;
        auto* step = NewRow<_TextData_AccumulatePayment>();
        row.Read(0, step->_i32_Index, step->_str_IconSprite, step->_i32_Step, step->_i32_AccumulatePayment);
        for (int i = 0; i < Rewards; ++i) {
            _TextData_AccumulatePayment::StrData reward;
            row.Read(4 + i * 3, reward.i32Type, reward.i32Index, reward.i32Cnt);
            step->_List_strData.Add(reward);
        }
        if (dic_AccumulatePayment.Contains(row.Id()))
            Log::Info("dic_AccumulatePayment 오류{}", row.Id());
        else
            dic_AccumulatePayment.Add(row.Id(), step);
    });
}

TextData_DrawEventInfo& TextDataHolder::GetTextData_DrawEventInfo() {
    return Held<TextData_DrawEventInfo>();
}
static const TableResource draws("Harvolen_DrawEventInfo", TextDataHolder::GetTextData_DrawEventInfo,
                                 &TextData_DrawEventInfo::ReadTextData);

// The first two lines are headings, whatever they hold.
static std::string_view WithoutHeadings(std::string_view text) {
    for (int headings = 0; headings < 2 && !text.empty();) {
        const size_t end = std::min(text.find('\n'), text.size());
        if (text.substr(0, end).find_first_not_of('\r') != text.npos) ++headings;
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return text;
}
bool TextData_DrawEventInfo::ReadTextData(std::string_view text) {
    m_dicTextData_DrawEventInfo.Clear();
    return ReadTable(WithoutHeadings(text), RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* lot = NewRow<_TextData_DrawEventInfo>();
        row.Read(0, lot->iDrawEvent_Index, lot->iDrawEvent_Level, lot->iDrawEvent_Tab, lot->iDrawEvent_ItemIndex,
                 lot->iDrawEvent_RewardType, lot->iDrawEvent_ItemQuantity, lot->iDrawEvent_PrizeProbability,
                 lot->iDrawEvent_Prize);
        m_dicTextData_DrawEventInfo.Add(row.Id(), lot);
        iLastFloor = lot->iDrawEvent_Level;
    });
}

TextData_NpcSummonEventInfo& TextDataHolder::GetTextData_NpcSummonEventInfo() {
    return Held<TextData_NpcSummonEventInfo>();
}
static const TableResource summons("Harvolen_SummonEventInfo", TextDataHolder::GetTextData_NpcSummonEventInfo,
                                   &TextData_NpcSummonEventInfo::ReadTextData);

bool TextData_NpcSummonEventInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* npc = NewRow<Row>();
        npc->iIndex = row.Id();
        const CellParts time = row[1].Split();
        npc->iHour = time[0].Int();
        npc->iMinute = time[1].Int();
        npc->iNpcIndex = row[2].Int();
        npc->NpcName = GameMain::GetTranslationFile(fmt::format("TextData.SummonEventInfo.NPCName.{}", row.Id()));
        row.Read(4, npc->NpcPortrait, npc->iDropList, npc->iWarpInfo);
        NpcSummonDict.Add(row.Id(), npc);
        TimeSummonDict.Ensure(npc->iHour * 60 + npc->iMinute).Add(npc);
    });
}
