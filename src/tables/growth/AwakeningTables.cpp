/*
 * Reads two tables, one of awakening stats and one of looks, and answers questions about them from
 * lookups built while reading. The stat rows are indexed by row and by group; a sum takes a type
 * and an index, gets the list of groups from the guardian or transform table, and adds up the rows
 * of the first groups. Those two tables must therefore be read before stats are asked for.
 */
#include "tables/growth/Columns.h"
#include "tables/growth/TextData_AwakeTrans.h"
#include "tables/growth/TextData_AwakeningInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"

TextData_AwakeningInfo& TextDataHolder::GetTextData_AwakeningInfo() {
    return Held<TextData_AwakeningInfo>();
}
static const TableResource awakeningInfo("Harvolen_AwakeningInfo", TextDataHolder::GetTextData_AwakeningInfo,
                                         &TextData_AwakeningInfo::ReadTextData);

bool TextData_AwakeningInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* stat = NewRow<Row>();
        row.Read(0, stat->iIndex, stat->iGroup_Index, stat->iAbility_Index, stat->iAbility_Value, stat->iCost,
                 stat->iProbability, stat->iMeditationPoint);
        m_dicTextData_AwakeningInfo.Add(row.Id(), stat);
        // Both lookups point to the same row object. A group comes into being together with its
        // first row, so its list is never empty, which GetMeditationPoint relies on.
        m_dicTextData_AwakeningGroupInfo.Ensure(stat->iGroup_Index).Add(stat);
    });
}

// The result is a copy of the list. An index that the table doesn't have, or another type, gives
// an empty list, and the sum then stays empty too.
List<int> TextData_AwakeningInfo::GroupsOf(int type, int index) {
    if (type == ToInt(enum_AwakenType::Sinsu))
        if (const auto* guardian = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.Get(index))
            return guardian->List_AwakeningIndex;
    if (type == ToInt(enum_AwakenType::Transform))
        if (const auto* form = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Get(index))
            return form->List_AwakeningIndex;
    return {};
}
Dictionary<int, int> TextData_AwakeningInfo::GetAwakenStat(int iType, int iIndex, int iStep) const {
    const List<int> groups = GroupsOf(iType, iIndex);
    Dictionary<int, int> sums;
    // Step counts groups from the front: with groups 11, 12, 13 and iStep 2, the rows of 11 and 12
    // count. A higher iStep stops at the last group, and a group without rows adds nothing.
    for (int step = 0; step < std::min(iStep, groups.Count()); ++step)
        if (const List<Row*>* rows = m_dicTextData_AwakeningGroupInfo.Find(groups[step]))
            for (const Row* stat : *rows) sums.Ensure(stat->iAbility_Index) += stat->iAbility_Value;
    return sums;
}

int TextData_AwakeningInfo::GetMeditationPoint(int iGroupIndex) const {
    const List<Row*>* rows = m_dicTextData_AwakeningGroupInfo.Find(iGroupIndex);
    // The points are taken from the group's first row; later rows of the group aren't asked.
    return rows ? (*rows)[0]->iMeditationPoint : 0;
}

// --- Looks

TextData_AwakeTrans& TextDataHolder::GetTextData_AwakeTrans() {
    return Held<TextData_AwakeTrans>();
}
static const TableResource awakeTrans("Harvolen_AwakeTrans", TextDataHolder::GetTextData_AwakeTrans,
                                      &TextData_AwakeTrans::ReadTextData);

bool TextData_AwakeTrans::ReadTextData(std::string_view text) {
    *this = {};
    ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        auto* look = NewRow<_TextData_AwakeTrans>();
        row.Read(0, look->_i32AwakeTransIndex, look->_i32HighGroup, look->_i32LowGroup, look->_i32TransReleaseNodArr,
                 look->_i32PCIndex_Man, look->_i32PCIndex_WoMan, look->_str_EffectName_Awake,
                 look->_str_EffectName_Awakeing_NotEnd, look->_str_EffectName_Awakeing_End);
        m_dicTextData_AwakeTrans.Add(look->_i32AwakeTransIndex, look);
        // A row with 0 stays in the main lookup but marks no change of animation.
        if (look->_i32TransReleaseNodArr == 0) return;
        Dictionary<int, int>& changes = m_dic_AwakeAnimChange.Ensure(look->_i32HighGroup);
        // The first row of a pair of groups wins. After rows 1, 2, 3 and 1, 2, 5 the value for 1
        // and 2 is 3, so the check below says yes to 3 and no to 5.
        if (!changes.Contains(look->_i32LowGroup)) changes.Add(look->_i32LowGroup, look->_i32TransReleaseNodArr);
    });
    return true;
}

bool TextData_AwakeTrans::Check_ThisAwakeNodeIs_AnimChange(int i32HighTab, int i32LowTab, int i32NodeGroupArr) const {
    const Dictionary<int, int>* changes = m_dic_AwakeAnimChange.Find(i32HighTab);
    const int* step = changes ? changes->Find(i32LowTab) : nullptr;
    return step && *step == i32NodeGroupArr;
}
