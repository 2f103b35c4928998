/*
 * Reads the extra effects into a dictionary of dictionaries, first by special index and then by
 * enhancement. Beside it, the lowest enhancement of each index is kept, which GetBaseTextData uses
 * when the wanted one has no row. Faulty rows are logged and don't stop the reading.
 */
#include "tables/items/TextData_EnchantAddInfo.h"

#include "engine/Log.h"
#include "game/texts/StatFuntion.h"
#include "tables/TableReader.h"

TextData_EnchantAddInfo& TextDataHolder::Get_TextData_EnchantAddInfo() {
    return Held<TextData_EnchantAddInfo>();
}
static const TableResource textData_EnchantAddInfo("Harvolen_EnchantAddInfo",
                                                   TextDataHolder::Get_TextData_EnchantAddInfo,
                                                   &TextData_EnchantAddInfo::ReadTextData);

bool TextData_EnchantAddInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Stat1 = 2, End = 18 };
        auto* bonus = NewRow<_TextData_EnchantAddInfo>();
        row.Read(0, bonus->_i32Index, bonus->_i32EnchantValue);
        // Eight pairs, in columns 2/3 up to 16/17. A pair counts just if both stat and value are
        // set. If a stat comes twice in a row, the first value stays and the second is logged.
        for (int column = Stat1; column < End; column += 2) {
            int stat = row[column].Int(), value = row[column + 1].Int();
            if (stat == 0 || value == 0) continue;
            if (bonus->Dic_Enchant_Effect.Contains(stat))
                Log::Error("_TextData_EnchantAddInfo ReadTextdataError SameEffect_Index  / Index : {} / {} / {}",
                           bonus->_i32Index, bonus->_i32EnchantValue, stat);
            else
                bonus->Dic_Enchant_Effect.Add(stat, value);
        }
        auto& levels = m_dicTextData_EnchantAddInfo.Ensure(bonus->_i32Index);
        if (levels.Contains(bonus->_i32EnchantValue)) {
            Log::Error("_TextData_EnchantAddInfo ReadTextdataError SameIndex, SameReinforement / Index : {} / {}",
                       bonus->_i32Index, bonus->_i32EnchantValue);
            // This leaves the handling of one row, not the whole read. The earlier row with the
            // same index and enhancement stays.
            return;
        }
        levels.Add(bonus->_i32EnchantValue, bonus);
        // For the first row of an index its own enhancement is the fallback, so the minimum starts
        // there. Rows for 7, 5 and 10 give 7, then 5, and stay at 5.
        int first = m_dic_TextData_EnchantAddInfo_FirstLevel.Get(bonus->_i32Index, bonus->_i32EnchantValue);
        m_dic_TextData_EnchantAddInfo_FirstLevel.Set(bonus->_i32Index, std::min(first, bonus->_i32EnchantValue));
    });
}

const _TextData_EnchantAddInfo* TextData_EnchantAddInfo::GetBaseTextData(int i32Index, int i32Reinforement) const {
    const auto* levels = m_dicTextData_EnchantAddInfo.Find(i32Index);
    if (!levels || levels->Empty()) return nullptr;
    const bool isThere = levels->Contains(i32Reinforement);
    // The fallback is the lowest row, not the nearest: with rows for 5, 7 and 10, asking for 8
    // gives the one for 5. It is there for every index with a row, as both dictionaries are filled
    // together.
    return levels->Get(isThere ? i32Reinforement : m_dic_TextData_EnchantAddInfo_FirstLevel[i32Index]);
}

Dictionary<int, List<Item_GetStr_Diff>> TextData_EnchantAddInfo::GetDic_EachReinforce_Effect(int i32Index) const {
    Dictionary<int, List<Item_GetStr_Diff>> result;
    std::set<int> shown;
    const auto* levels = m_dicTextData_EnchantAddInfo.Find(i32Index);
    if (!levels) return result;
    for (const auto& [level, row] : *levels)
        for (const auto& [stat, value] : row->Dic_Enchant_Effect)
            if (shown.insert(stat).second) result.Ensure(level).Add(Item_GetStr_Diff(stat, value, 0));
    return result;
}
