/*
 * Reads four tables of the clan war: bosses, buffs, grades and rewards. They all work alike: a
 * TableResource ties the resource's name to an accessor and a ReadTextData, which clears its
 * dictionary, fills a new object from each row and passes it to AddFirst. The row's id is the key
 * throughout.
 */
#include "tables/clans/WorldBangPaTables.h"

#include "tables/growth/Columns.h"

// Adds a row. If its key exists already, the first row stays and the new one is logged.
template <typename Row>
static void AddFirst(Dictionary<int, Row*>& rows, int key, Row* row, std::string_view complaint) {
    // The key is written right after the complaint, so the caller's text has to end with its
    // label, as in "Index : 7".
    if (rows.Contains(key))
        Log::Error("{}{}", complaint, key);
    else
        rows.Add(key, row);
}

TextData_WorldBangPaBossInfo& TextDataHolder::GetTextData_WorldBangBossInfo() {
    return Held<TextData_WorldBangPaBossInfo>();
}
// Gets the accessor itself rather than its result, so this line doesn't fetch the table object.
static const TableResource worldBangBossInfo("Harvolen_WorldBangpaBossInfo",
                                             TextDataHolder::GetTextData_WorldBangBossInfo,
                                             &TextData_WorldBangPaBossInfo::ReadTextData);

bool TextData_WorldBangPaBossInfo::ReadTextData(std::string_view text) {
    // Clearing matters because AddFirst never replaces a row: without it, a second reading would
    // keep the old bosses and log the new ones as duplicates.
    m_Dic_WorldBangPaBossInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Text = 7 };
        auto* boss = NewRow<_TextData_WorldBangPaBossInfo>();
        row.Read(0, boss->_i32Index, boss->_i32MapIndex, boss->_strBossName, boss->_i32BossIndex,
                 boss->_i32DropGroupID);
        // The first five fields take columns 0 to 4. Columns 5 and 6 are skipped, so the text
        // comes from column 7 and its type from column 8.
        row.Read(Text, boss->_strAppearText, boss->_i32Type_AppearText);
        AddFirst(m_Dic_WorldBangPaBossInfo, row.Id(), boss, "m_Dic_WorldBangPaBossInfo Add Fail  Index : ");
    });
}

TextData_WorldBangPaBuffInfo& TextDataHolder::GetTextData_WorldBangPaBuffInfo() {
    return Held<TextData_WorldBangPaBuffInfo>();
}
static const TableResource worldBangPaBuffInfo("Harvolen_WorldBangpaBuffinfo",
                                               TextDataHolder::GetTextData_WorldBangPaBuffInfo,
                                               &TextData_WorldBangPaBuffInfo::ReadTextData);

bool TextData_WorldBangPaBuffInfo::ReadTextData(std::string_view text) {
    m_dic_WorldBangPaBuffInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* buff = NewRow<_TextData_WorldBangPaBuffInfo>();
        // After the index, rank and icon come four groups of text, type and value: columns 3 to 5,
        // 6 to 8, 9 to 11 and 12 to 14. The arguments must stay in this order, although the class
        // declares its fields in another.
        row.Read(0, buff->_i32Index, buff->_i32Rank, buff->_strIconSprite_Name, buff->_strBuffExplain1,
                 buff->_i32BuffType1, buff->_i32BuffVal1, buff->_strBuffExplain2, buff->_i32BuffType2,
                 buff->_i32BuffVal2, buff->_strBuffExplain3, buff->_i32BuffType3, buff->_i32BuffVal3,
                 buff->_strBuffExplain4, buff->_i32BuffType4, buff->_i32BuffVal4);
        AddFirst(m_dic_WorldBangPaBuffInfo, row.Id(), buff, "m_dic_WorldBangPaBuffInfo Error  Index : ");
    });
}

TextData_WorldBangPaMarkInfo& TextDataHolder::GetTextData_WorldBangPaMarkInfo() {
    return Held<TextData_WorldBangPaMarkInfo>();
}
// The resource speaks of grades where the class speaks of marks; both mean this table.
static const TableResource worldBangPaMarkInfo("Harvolen_WorldBangpaGradeInfo",
                                               TextDataHolder::GetTextData_WorldBangPaMarkInfo,
                                               &TextData_WorldBangPaMarkInfo::ReadTextData);

bool TextData_WorldBangPaMarkInfo::ReadTextData(std::string_view text) {
    m_dic_WorldBangPaMarkInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* grade = NewRow<_TextData_WorldBangPaMarkInfo>();
        // Just the first two columns are used.
        row.Read(0, grade->_i32Index, grade->_strGradeName);
        AddFirst(m_dic_WorldBangPaMarkInfo, row.Id(), grade, "Dic_WorldBangPaMarkInfo Error  Index : ");
    });
}

TextData_WorldBangPaRewardInfo& TextDataHolder::GetTextData_WorldBangPaRewardInfo() {
    return Held<TextData_WorldBangPaRewardInfo>();
}
static const TableResource worldBangPaRewardInfo("Harvolen_WorldBangpaRewardInfo",
                                                 TextDataHolder::GetTextData_WorldBangPaRewardInfo,
                                                 &TextData_WorldBangPaRewardInfo::ReadTextData);

bool TextData_WorldBangPaRewardInfo::ReadTextData(std::string_view text) {
    m_dic_WorldBangPaRewardInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Items = 3, Counts };
        auto* reward = NewRow<_TextData_WorldBangPaRewardInfo>();
        // The pictures and names are lists, so one cell can hold several of them.
        row.Read(0, reward->_i32Type, reward->_strItemImage, reward->_strItemName);
        // Column 3 holds the items and column 4 their counts. They belong together by position:
        // the third count is for the third item. Each array has room for four.
        ReadParts(row[Items], reward->_i32ItmeID);
        ReadParts(row[Counts], reward->_i32ItemCnt);
        // The id is also the kind of winner, so there is one reward row for each kind, and a
        // second one would be logged and left out.
        AddFirst(m_dic_WorldBangPaRewardInfo, row.Id(), reward, "m_dic_WorldBangPaRewardInfo Error  type : ");
    });
}
