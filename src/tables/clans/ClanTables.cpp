/*
 * Reads the tables for clan levels, attendance rewards, weekly rewards and clan marks, and holds
 * the lookups that need more than a key. Each table has a getter, a static TableResource that
 * names its reader, and a reader that empties the old rows before it files the new ones. The
 * lookups work on these dictionaries alone, so they depend on the tables having been read. The two
 * tables of marks take their numbers from column 0 themselves, while the others use the row's Id.
 */
#include "protocol/enums/Clans.h"
#include "protocol/enums/Interface.h"
#include "tables/TableReader.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "tables/clans/TextData_MunpaMarkColorInfo.h"

// --- Levels and rewards

TextData_MunpaLevelInfo& TextDataHolder::GetTextData_MunpaLevelInfo() {
    return Held<TextData_MunpaLevelInfo>();
}
static const TableResource munpaLevelInfo("Harvolen_MunpaLevelInfo", TextDataHolder::GetTextData_MunpaLevelInfo,
                                          &TextData_MunpaLevelInfo::ReadTextData);

bool TextData_MunpaLevelInfo::ReadTextData(std::string_view text) {
    m_dicTextData_MunpaLevelInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* level = NewRow<_TextData_MunpaLevelInfo>();
        row.Read(0, level->iMunpaLv_Index, level->iMunpaLv_Exp, level->iMunpaLv_Function, level->iMunpaLv_MemberCnt,
                 level->iMunpaLv_ViceMasterCnt, level->iMunpaLv_ElderCnt);
        m_dicTextData_MunpaLevelInfo.Add(row.Id(), level);
    });
}
// Pairs each limit with its rank and the key of the text that explains it. The order is fixed here
// and isn't that of the ranks: members, deputies, elders.
List<_TextData_MunpaLevelInfo::Limit> _TextData_MunpaLevelInfo::LimitsOfRanks() const {
    return {{MunpaMemberClass::Member, iMunpaLv_MemberCnt, "UI.MUNPA.STATS.LEVEL_EXPLAIN_MEMBER_CNT"},
            {MunpaMemberClass::ViceMaster, iMunpaLv_ViceMasterCnt, "UI.MUNPA.STATS.LEVEL_EXPLAIN_VICEMASTER_CNT"},
            {MunpaMemberClass::Elder, iMunpaLv_ElderCnt, "UI.MUNPA.STATS.LEVEL_EXPLAIN_ELDER_CNT"}};
}
// Falls back to level 1 for a level without a row, such as 0 or one above the last, so callers
// always get a row. This needs a table that is already read and has a row 1.
const _TextData_MunpaLevelInfo& TextData_MunpaLevelInfo::At(int level) const {
    const _TextData_MunpaLevelInfo* row = m_dicTextData_MunpaLevelInfo.Get(level);
    return row ? *row : *m_dicTextData_MunpaLevelInfo[1];
}

TextData_MunpaAttendanceInfo& TextDataHolder::GetTextData_MunpaAttendanceInfo() {
    return Held<TextData_MunpaAttendanceInfo>();
}
static const TableResource munpaAttendanceInfo("Harvolen_MunpaAttendanceInfo",
                                               TextDataHolder::GetTextData_MunpaAttendanceInfo,
                                               &TextData_MunpaAttendanceInfo::ReadTextData);

bool TextData_MunpaAttendanceInfo::ReadTextData(std::string_view text) {
    m_dicTextData_MunpaAttendanceInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* reward = NewRow<_TextData_MunpaAttendanceInfo>();
        row.Read(0, reward->iIndex, reward->iAttendCount, reward->iRewardType, reward->iRewardItemIdx,
                 reward->iRewardVal);
        m_dicTextData_MunpaAttendanceInfo.Add(row.Id(), reward);
    });
}
bool _TextData_MunpaAttendanceInfo::IsItem() const {
    return enum_CoinType{iRewardType} == enum_CoinType::Item;
}
// Finds the reward for a number of attending members, or null if even the smallest step isn't
// reached.
const _TextData_MunpaAttendanceInfo* TextData_MunpaAttendanceInfo::For(int members) const {
    const _TextData_MunpaAttendanceInfo* reached = nullptr;
    // There is no early exit, so the last step that fits wins. This relies on the steps being
    // visited by rising iAttendCount: with 5, 10 and 20, twelve members pass the first two and get
    // the row for 10.
    for (const auto& [index, step] : m_dicTextData_MunpaAttendanceInfo)
        if (members >= step->iAttendCount) reached = step;
    return reached;
}

Textdata_Mupa_WeeklyReward& TextDataHolder::GetTextdata_MupaWeeklyReward() {
    return Held<Textdata_Mupa_WeeklyReward>();
}
static const TableResource textdata_MupaWeeklyReward("Harvolen_Bangpa_WeeklyReward",
                                                     TextDataHolder::GetTextdata_MupaWeeklyReward,
                                                     &Textdata_Mupa_WeeklyReward::ReadTextData);

bool Textdata_Mupa_WeeklyReward::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* reward = NewRow<_Textdata_Mupa_WeeklyReward>();
        row.Read(0, reward->_i32Index, reward->_i32_NeedContribution, reward->_i32_Reward_Item_Index,
                 reward->_i32_Reward_Item_Count);
        // A repeated number keeps its first row.
        if (!m_dicTextData_MunpaWiklyReward.Contains(row.Id())) m_dicTextData_MunpaWiklyReward.Add(row.Id(), reward);
        // Tracks the highest contribution that any reward asks for, whatever the order of the
        // rows. It starts again from its default because the whole object was reset above;
        // clearing only the dictionary would let an old, higher value survive a second reading.
        _i32_Last__i32_NeedContribution = std::max(_i32_Last__i32_NeedContribution, reward->_i32_NeedContribution);
    });
}

// --- Marks

TextData_MunpaMarkColorInfo& TextDataHolder::GetTextData_MunpaMarkColorInfo() {
    return Held<TextData_MunpaMarkColorInfo>();
}
static const TableResource munpaMarkColorInfo("Harvolen_MunpaMarkColorInfo",
                                              TextDataHolder::GetTextData_MunpaMarkColorInfo,
                                              &TextData_MunpaMarkColorInfo::ReadTextData);

bool TextData_MunpaMarkColorInfo::ReadTextData(std::string_view text) {
    m_dicTextData_MunpaMarkColorInfo.Clear();
    // Doesn't ask for an end at a negative number, unlike the tables above. The key is therefore
    // read from column 0 as an ordinary cell.
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Colour = 2 };
        auto* colour = NewRow<_TextData_MunpaMarkColorInfo>();
        colour->iIndex = row[0].Int();
        // The table holds the code without its "#": "FF8800" becomes "#FF8800". It is read as
        // text, since a number would lose leading zeros.
        colour->strHexaColorcode = "#" + row[Colour].To<std::string>();
        m_dicTextData_MunpaMarkColorInfo.Add(colour->iIndex, colour);
    });
}

TextData_MunpaMarkPreset& TextDataHolder::GetTextData_MunpaMarkPreset() {
    return Held<TextData_MunpaMarkPreset>();
}
static const TableResource munpaMarkPreset("Harvolen_MunpaMarkInfo", TextDataHolder::GetTextData_MunpaMarkPreset,
                                           &TextData_MunpaMarkPreset::ReadTextData);

bool TextData_MunpaMarkPreset::ReadTextData(std::string_view text) {
    m_dicTextData_MunpaMarkPresetInfo.Clear();
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Symbol = 2 };
        auto* mark = NewRow<_TextData_MunpaMarkPreset>();
        mark->iIndex = row[0].Int();
        // Takes columns 2 to 5: each image is followed by its own colour code, first for the inner
        // part and then for the outline. Column 1 is skipped.
        row.Read(Symbol, mark->strInnerImage, mark->iInnerColorCode, mark->strOutlineImage, mark->iOutlineColorCode);
        m_dicTextData_MunpaMarkPresetInfo.Add(mark->iIndex, mark);
    });
}
