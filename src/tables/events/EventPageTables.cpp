/*
 * Fills the tables behind single pages of the event window from their texts. Each reader empties
 * what it held and then adds one object for each row it keeps. Some readers also build a second
 * index while they go: summoned NPCs by minute of the day, and lap rewards by lap. The board
 * game's lookups depend on that index and on the last lap noted during reading.
 */
#include "tables/events/EventPageTables.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "tables/TableReader.h"

TextData_AccumulatePayment& TextDataHolder::GetTextData_AccumulatePayment() {
    return Held<TextData_AccumulatePayment>();
}
static const TableResource accumulatePayment("Harvolen_AccumulateChargingEventInfo",
                                             TextDataHolder::GetTextData_AccumulatePayment,
                                             &TextData_AccumulatePayment::ReadTextData);

bool TextData_AccumulatePayment::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Kind1 = 4 };
        constexpr int MostRewards = 4;
        auto* step = NewRow<_TextData_AccumulatePayment>();
        row.Read(0, step->_i32_Index, step->_str_IconSprite, step->_i32_Step, step->_i32_AccumulatePayment);
        // Read returns the column after the last one it took, so the loop needs no arithmetic: the
        // rewards start at columns 4, 7, 10 and 13. Empty rewards are added too, which keeps the
        // list at four.
        for (int i = 0, column = Kind1; i < MostRewards; ++i) {
            _TextData_AccumulatePayment::StrData reward;
            column = row.Read(column, reward.i32Type, reward.i32Index, reward.i32Cnt);
            step->_List_strData.Add(reward);
        }
        // The first row with an ID stays; a later one is logged and left out.
        if (dic_AccumulatePayment.Contains(row.Id()))
            Log::Info("dic_AccumulatePayment 오류{}", row.Id());
        else
            dic_AccumulatePayment.Add(row.Id(), step);
    });
}

TextData_DrawEventInfo& TextDataHolder::GetTextData_DrawEventInfo() {
    return Held<TextData_DrawEventInfo>();
}
static const TableResource drawEventInfo("Harvolen_DrawEventInfo", TextDataHolder::GetTextData_DrawEventInfo,
                                         &TextData_DrawEventInfo::ReadTextData);

// The first two lines are headings, whatever they hold.
static std::string_view WithoutHeadings(std::string_view text) {
    // Blank lines are dropped without being counted. For "\nA\r\nB\n5" the empty line goes first,
    // A and B count as the two headings, and "5" is left. A text with fewer than two filled lines
    // ends up empty.
    for (int headings = 0; headings < 2 && !text.empty();) {
        // Without a further line break find gives npos, and min turns that into the end of the
        // text.
        const size_t end = std::min(text.find('\n'), text.size());
        // A line that holds only a carriage return counts as blank.
        if (text.substr(0, end).find_first_not_of('\r') != text.npos) ++headings;
        // The line break goes with its line; min keeps the cut within the text when the last line
        // has none.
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
        // Each row overwrites this, so it ends as the floor of the last row, not as the highest
        // floor. It matches the top floor only if the table is sorted by floor.
        iLastFloor = lot->iDrawEvent_Level;
    });
}

TextData_NpcSummonEventInfo& TextDataHolder::GetTextData_NpcSummonEventInfo() {
    return Held<TextData_NpcSummonEventInfo>();
}
static const TableResource npcSummonEventInfo("Harvolen_SummonEventInfo",
                                              TextDataHolder::GetTextData_NpcSummonEventInfo,
                                              &TextData_NpcSummonEventInfo::ReadTextData);

bool TextData_NpcSummonEventInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Npc is column 2. Column 3 isn't read: the name comes from the localization instead.
        enum Column { Time = 1, Npc, Portrait = 4 };
        auto* npc = NewRow<Row>();
        npc->iIndex = row.Id();
        // The cell holds the hour first and the minute second.
        const CellParts time = row[Time].Split();
        npc->iHour = time[0].Int();
        npc->iMinute = time[1].Int();
        npc->iNpcIndex = row[Npc].Int();
        npc->NpcName = Localization::NameOfRow(fmt::format("SummonEventInfo.NPCName.{}", row.Id()),
                                               fmt::format("NPCInfo.Name.{}", npc->iNpcIndex));
        row.Read(Portrait, npc->NpcPortrait, npc->iDropList, npc->iWarpInfo);
        NpcSummonDict.Add(row.Id(), npc);
        // The key is minutes since midnight: 21:30 gives 21 * 60 + 30 = 1290. NPCs that come at
        // the same minute share one list, in the order of the table.
        TimeSummonDict.Ensure(npc->iHour * 60 + npc->iMinute).Add(npc);
    });
}

TextData_YutnoriEventInfo& TextDataHolder::GetTextData_YutnoriEventInfo() {
    return Held<TextData_YutnoriEventInfo>();
}
static const TableResource yutnoriEventInfo("Harvolen_YutnoriEventInfo", TextDataHolder::GetTextData_YutnoriEventInfo,
                                            &TextData_YutnoriEventInfo::ReadTextData);

bool TextData_YutnoriEventInfo::ReadTextData(std::string_view text) {
    constexpr int OfLap = 1;
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* reward = NewRow<Row>();
        row.Read(0, reward->iIndex, reward->iEvent_Key, reward->iAchieve_Step, reward->iDetail_Step,
                 reward->iReward_Step, reward->iReward_Type, reward->iReward_itemIndex, reward->iReward_Value,
                 reward->iPurpose_Target, reward->iPurpose_Value, reward->iPurpose_Day, reward->iPurpose_Grade,
                 reward->iPurpose_Type, reward->iRandom_Probability, reward->iReward_Count, reward->iRepeat_Reward);
        // Rewards of stations go only into the dictionary of all rows; for them iReward_Step isn't
        // used as a lap.
        if (reward->iAchieve_Step == OfLap) {
            // The place in this list is the choice that RewardOf takes, so the order of the rows
            // in the table matters.
            m_dicTextData_CompletedReward.Ensure(reward->iReward_Step).Add(reward);
            // This is the lap of the last such row, so the laps must stand in rising order for it
            // to be the highest.
            _iLastClearCount = reward->iReward_Step;
        }
        m_dicTextData_YutnoriEventInfo.Add(row.Id(), reward);
    });
}
int TextData_YutnoriEventInfo::GetCheckLastClearCount(int iClearCount) const {
    // With laps 1 to 3 in the table, 2 stays 2 and 5 becomes 3. Any other unlisted lap, such as 0,
    // also becomes the last one, and a table without lap rewards gives 0.
    return m_dicTextData_CompletedReward.Contains(iClearCount) ? iClearCount : _iLastClearCount;
}
const _TextData_YutnoriEventInfo* TextData_YutnoriEventInfo::RewardOf(int lap, int choice) const {
    // The lap must be listed itself. For later laps, pass the number through
    // GetCheckLastClearCount first, or the result is null.
    const List<Row*>* rewards = m_dicTextData_CompletedReward.Find(lap);
    return rewards && rewards->Has(choice) ? (*rewards)[choice] : nullptr;
}
