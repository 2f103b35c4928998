/*
 * Loads the tables of events, their rewards and the season passes from text into dictionaries of
 * row objects. Each static TableResource joins a text's name, the accessor of the object and its
 * reader. Readers empty the old contents before they add rows, and where a window looks rows up by
 * something other than the ID, they fill a second dictionary or use that value as the key. Two of
 * the tables start with rows of times instead of rewards, and their readers tell these apart by
 * the row's number.
 */
#include "tables/events/EventTables.h"

#include "game/texts/Words.h"
#include "protocol/PassSeason.h"
#include "tables/TableReader.h"

// --- Events

TextData_EventInfo& TextDataHolder::GetTextData_EventInfo() {
    return Held<TextData_EventInfo>();
}
static const TableResource eventInfo("Harvolen_EventInfo", TextDataHolder::GetTextData_EventInfo,
                                     &TextData_EventInfo::ReadTextData);

bool TextData_EventInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Column 2 is skipped, because the name comes from the game's texts by the row's ID. Type
        // and the two times are columns 3 to 5, and the second pair of times is 9 and 10.
        enum Column { Type = 3, Start2 = 9 };
        auto* event = NewRow<_TextData_EventInfo>();
        row.Read(0, event->iIndex, event->iBoosting_Server);
        event->str_EventName = Words(fmt::format("TextData.EventInfo.Name.{}", row.Id()));
        row.Read(Type, event->iType, event->uiStart_Time, event->uiEnd_Time);
        row.Read(Start2, event->uiStart_Time2, event->uiEnd_Time2);
        m_dicTextData_EventInfo.Add(row.Id(), event);
        // Only the first event of a type enters this index, so the order of the rows decides which
        // one a lookup by type finds. Later ones can still be found by their ID.
        if (!m_dicTextData_EventInfoByType.Contains(event->iType))
            m_dicTextData_EventInfoByType.Add(event->iType, event);
    });
}

TextData_EventNewSeven& TextDataHolder::GetTextData_EventNewSeven() {
    return Held<TextData_EventNewSeven>();
}
static const TableResource eventNewSeven("Harvolen_NewSeven", TextDataHolder::GetTextData_EventNewSeven,
                                         &TextData_EventNewSeven::ReadTextData);

bool TextData_EventNewSeven::ReadTextData(std::string_view text) {
    *this = {};
    // The opening rows hold times where other rows have an ID, so the IDs can't steer the reading
    // here; the callback checks the day itself.
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Heading { Start, End }; // the first two rows hold the times when the event begins and ends
        enum Column { Coins = 1 };
        // Rows count from 0: row 0 sets the start, row 1 the end, and row 2 is the first that can
        // be a day.
        if (row.Number() <= End) {
            // The choice yields a reference to one of the two members, so Read writes straight
            // into it.
            row.Read(0, row.Number() == Start ? uTimestemp_Start : uTimestemp_End);
            return true;
        }
        auto* day = NewRow<_TextData_EventNewSeven>();
        row.Read(0, day->iEventIndex);
        // The day is read alone so that a negative one is turned away before the other columns are
        // read and before anything is added.
        if (day->iEventIndex < 0) return false;
        row.Read(Coins, day->iEventCoin, day->iEventSilver, day->iEventGold, day->list_RewardItemIDX,
                 day->iEventReward_Var);
        // The key is the day from the table, not the row's number, which is two ahead of the count
        // of days.
        m_dicTextData_EventInfo.Add(day->iEventIndex, day);
        return true;
    });
}

TextData_AttendInfo& TextDataHolder::GetTextData_AttendInfo() {
    return Held<TextData_AttendInfo>();
}
static const TableResource attendInfo("Harvolen_AttendInfo", TextDataHolder::GetTextData_AttendInfo,
                                      &TextData_AttendInfo::ReadTextData);

bool TextData_AttendInfo::ReadTextData(std::string_view text) {
    *this = {};
    // RowIds::Any is needed because the first cell of the first row is a time, not an ID.
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        const bool isPeriod = row.Number() == 0;
        if (isPeriod) {
            // The first row describes the whole event: its beginning, its end and whether it
            // repeats. It must not become a day.
            row.Read(0, uTimestemp_Start, uTimestemp_End, iRepeat);
            return;
        }
        auto* day = NewRow<_TextData_AttendInfo>();
        row.Read(0, day->iAttend_Index, day->iAttend_Type, day->iAttend_Day, day->iAttend_RewardType,
                 day->list_RewardItemIDX, day->iAttend_Var);
        // Single days and days in a row share this dictionary, so their indices must differ;
        // iAttend_Type tells them apart.
        m_dicTextData_AttendInfo.Add(day->iAttend_Index, day);
    });
}

TextData_AuctionEventInfo& TextDataHolder::GetTextData_AuctionEventInfo() {
    return Held<TextData_AuctionEventInfo>();
}
static const TableResource auctionEventInfo("Harvolen_AuctionEventInfo", TextDataHolder::GetTextData_AuctionEventInfo,
                                            &TextData_AuctionEventInfo::ReadTextData);

bool TextData_AuctionEventInfo::ReadTextData(std::string_view text) {
    m_dicTextData_AuctionEventInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Column 0 is the ID. The row object has no field for it, so it survives only as the key
        // in the dictionary.
        enum Column { Item = 1 };
        auto* auction = NewRow<_TextData_AuctionEventInfo>();
        row.Read(Item, auction->iItem_Index, auction->iItem_Count, auction->iTicket_Count, auction->iMinimum);
        m_dicTextData_AuctionEventInfo.Add(row.Id(), auction);
    });
}

TextData_RouletteEventInfo& TextDataHolder::GetTextData_RouletteEventInfo() {
    return Held<TextData_RouletteEventInfo>();
}
static const TableResource rouletteEventInfo("Harvolen_RouletteEventInfo",
                                             TextDataHolder::GetTextData_RouletteEventInfo,
                                             &TextData_RouletteEventInfo::ReadTextData);

bool TextData_RouletteEventInfo::ReadTextData(std::string_view text) {
    m_dicTextData_RouletteEventInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* grade = NewRow<_TextData_RouletteEventInfo>();
        // The index is stored in the row as well as used as the key, so code that holds only the
        // row still knows its grade.
        row.Read(0, grade->iIndex, grade->iRank, grade->iProbability, grade->iOdds);
        m_dicTextData_RouletteEventInfo.Add(row.Id(), grade);
    });
}

TextData_ContributionEventInfo& TextDataHolder::GetTextData_ContributionEventInfo() {
    return Held<TextData_ContributionEventInfo>();
}
static const TableResource contributionEventInfo("Harvolen_ContributionEventInfo",
                                                 TextDataHolder::GetTextData_ContributionEventInfo,
                                                 &TextData_ContributionEventInfo::ReadTextData);

bool TextData_ContributionEventInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* goal = NewRow<Row>();
        row.Read(0, goal->iContribution_Index, goal->iContribution_Type, goal->iContribution_RankStart,
                 goal->iContribution_RankEnd, goal->iContribution_Score, goal->iContribution_Reward1,
                 goal->iContribution_Value1);
        m_dicTextData_ContributionEventInfo.Add(row.Id(), goal);
        // Both dictionaries point to the same row. Goals of one type are collected in the order of
        // the table; nothing here sorts them by score.
        m_dicTextData_ContributionEventInfoMapping.Ensure(goal->iContribution_Type).Add(goal);
    });
}

// --- Season passes

TextData_SeasonPass& TextDataHolder::GetTextData_SeasonPassInfo() {
    return Held<TextData_SeasonPass>();
}
static const TableResource seasonPassInfo("Harvolen_PassPeriodInfo", TextDataHolder::GetTextData_SeasonPassInfo,
                                          &TextData_SeasonPass::ReadTextData);

PassSeason _TextData_SeasonPass::Season() const {
    // Copies the values as they are, so an end of 0 still means a pass without an end, and whoever
    // uses the season must handle that.
    return {.Number = _i32PassIdx, .Start = _ui32StartTimeStamp, .End = _ui32EndTimeStamp};
}
bool TextData_SeasonPass::ReadTextData(std::string_view text) {
    dic_SeasonPass.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Start is column 3. The two times take columns 3 and 4, and the goods of the cash shop 5
        // to 7, one for each grade.
        enum Column { Title = 2, Start };
        auto* pass = NewRow<_TextData_SeasonPass>();
        row.Read(0, pass->_i32PassIdx, pass->_i32PassCategory);
        pass->_strTitleKey = row[Title].Translated();
        row.Read(Start, pass->_ui32StartTimeStamp, pass->_ui32EndTimeStamp, pass->_iCashShopId[0],
                 pass->_iCashShopId[1], pass->_iCashShopId[2]);
        // The key is the category, by which the other tables name the pass, and not the row's ID.
        // So the dictionary has room for one season of each pass.
        dic_SeasonPass.Add(pass->_i32PassCategory, pass);
    });
}

TextData_SeasonPass_Mission& TextDataHolder::GetTextData_SeasonPass_MissionInfo() {
    return Held<TextData_SeasonPass_Mission>();
}
static const TableResource seasonPass_MissionInfo("Harvolen_PassMissionInfo",
                                                  TextDataHolder::GetTextData_SeasonPass_MissionInfo,
                                                  &TextData_SeasonPass_Mission::ReadTextData);

bool TextData_SeasonPass_Mission::ReadTextData(std::string_view text) {
    dic_SeasonPassMissionInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Columns 3 and 4 are skipped: the title comes from the game's texts by the row's ID. Five
        // numbers follow from column 5 on.
        enum Column { Type = 5 };
        auto* mission = NewRow<_TextData_SeasonPass_Mission>();
        row.Read(0, mission->_i32Index, mission->_i32PassCategory, mission->_i32MissionCategory);
        mission->_strMissionTitle = Words(fmt::format("TextData.PassMissionInfo.MissionObject.{}", row.Id()));
        row.Read(Type, mission->_i32MissionType, mission->_i32TargetType, mission->_i32TargetMaxVal,
                 mission->_i32GainEXP, mission->_i32PassIdx);
        // Missions of all passes share this dictionary, so whoever wants those of one pass must
        // compare _i32PassCategory.
        dic_SeasonPassMissionInfo.Add(row.Id(), mission);
    });
}

TextData_SeasonPass_Reward& TextDataHolder::GetTextData_SeasonPass_RewardInfo() {
    return Held<TextData_SeasonPass_Reward>();
}
static const TableResource seasonPass_RewardInfo("Harvolen_PassRewardInfo",
                                                 TextDataHolder::GetTextData_SeasonPass_RewardInfo,
                                                 &TextData_SeasonPass_Reward::ReadTextData);

bool TextData_SeasonPass_Reward::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Item1 = 4 };
        auto* level = NewRow<Row>();
        row.Read(0, level->_i32Index, level->_i32PassCategory, level->_i32LV, level->_i32NeedEXP);
        int column = Item1;
        // Each grade takes an item and its count, and Read returns where the next pair starts:
        // columns 4, 6 and 8. The size of the array sets the number of pairs, so a further grade
        // would need two more columns in the table.
        for (int grade = 0; grade < level->_i32Rewards.Count(); ++grade)
            column = row.Read(column, level->_i32Rewards[grade], level->_i32RewardsCnt[grade]);
        dic_SeasonPassReward.Add(row.Id(), level);
        // The same row is also filed by pass and level, for GetPassCategoryDic.
        AddKey(level->_i32PassCategory, level->_i32LV, level);
    });
}
void TextData_SeasonPass_Reward::AddKey(int iFirstKey, int iSecondKey, Row* row) {
    // Ensure makes the inner dictionary when the pass is new. The assignment replaces an earlier
    // row with the same pass and level, while dic_SeasonPassReward keeps both if their IDs differ.
    dic_SeasonPassRewardInfo.Ensure(iFirstKey).Ensure(iSecondKey) = row;
}
Dictionary<int, _TextData_SeasonPass_Reward*> TextData_SeasonPass_Reward::GetPassCategoryDic(int iCategory) const {
    // The dictionary is returned by value, but its entries point to the table's own rows, so a
    // change to a row shows everywhere.
    return dic_SeasonPassRewardInfo.Get(iCategory);
}
