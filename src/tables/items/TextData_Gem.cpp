/*
 * Fills the tables of gems, gem options, page sets and element stones from text, and answers two
 * questions about them. A TableResource binds a table's name to the getter of its holder and to
 * the method that reads it. Three of these share one TextData_Gem, so its readers clear just the
 * containers they fill themselves and can run in any order. The sets and the stones have holders
 * of their own, which their readers reset as a whole. Later, CheckGemBoxUseCount goes from an item
 * through its draw rates to the room that is left, and TryGetSetInfo reads the cache that was
 * filled along with the sets.
 */
#include "tables/items/TextData_Gem.h"

#include "game/Localization.h"
#include "protocol/Limits.h"
#include "tables/TableReader.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/TextData_GachaRateInfo.h"

TextData_Gem& TextDataHolder::GetTextData_GemInfo() {
    return Held<TextData_Gem>();
}
static const TableResource gemInfo("Harvolen_Gem", TextDataHolder::GetTextData_GemInfo, &TextData_Gem::ReadTextData);
static const TableResource gemMainOptions("Harvolen_GemMainOptionpool", TextDataHolder::GetTextData_GemInfo,
                                          &TextData_Gem::ReadTextData_MainOption);
static const TableResource gemSubOptions("Harvolen_GemSubOptionpool", TextDataHolder::GetTextData_GemInfo,
                                         &TextData_Gem::ReadTextData_SubOption);

bool TextData_Gem::ReadTextData(std::string_view text) {
    // Resetting the whole object here would also throw away the main and sub options, which come
    // from two other tables.
    m_dict_Gem.Clear();
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        // The first Read takes columns 0 and 1, and column 2 is passed over. Icon, rank and main
        // pool are in 3 to 5, the four other pools in 6 to 9.
        enum Column { Icon = 3, SubPool1 = 6 };
        auto* gem = NewRow<_TextData_Gem>();
        row.Read(0, gem->iIndex, gem->iType);
        row.Read(Icon, gem->strIcon, gem->iRank, gem->iMainOption);
        for (int i = 0; i < gem->iSubOptions.Count(); ++i) gem->iSubOptions[i] = row[SubPool1 + i].Int();
        gem->strName = Localization::Translate(fmt::format("TextData.Gem.Name.{}", gem->iIndex));
        m_dict_Gem.Add(gem->iIndex, gem);
    });
}

// Shared by both option tables. An option goes into the dictionary and into its pool as the same
// pointer, so the two containers must be cleared together: pools that survived a reload would list
// old options beside the new ones.
static bool ReadOptions(std::string_view text, TextData_Gem::Options& options, TextData_Gem::Pools& pools) {
    options.Clear();
    pools.Clear();
    return ReadTable(text, RowIds::Any, [&](const TableRow& row) {
        auto* option = NewRow<_TextData_GemOption>();
        row.Read(0, option->iIndex, option->strName, option->iRank, option->iPoolGroupIndex, option->iMainOption,
                 option->iValueMin, option->iValueMax, option->iPercent);
        options.Add(option->iIndex, option);
        pools.Ensure(option->iPoolGroupIndex).Add(option);
    });
}
bool TextData_Gem::ReadTextData_MainOption(std::string_view text) {
    return ReadOptions(text, m_dict_GemMainOption, m_List_MainPoolGroups);
}
bool TextData_Gem::ReadTextData_SubOption(std::string_view text) {
    return ReadOptions(text, m_dict_GemSubOption, m_List_SubPoolGroups);
}

// An empty result means that the item isn't a usable box of gems, while 0 means that it is one but
// the next box no longer fits. Callers must keep the two apart.
std::optional<int> TextData_Gem::CheckGemBoxUseCount(int gemBoxItemIndex) const {
    const auto* box = TextDataHolder::GetTextData_ItemInfo().Find(gemBoxItemIndex);
    if (!box || box->iSpecialIndex == 0 || box->dicItem_Stats.Empty()) return {};
    const auto* rates = TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.Find(box->iSpecialIndex);
    // The first rate alone decides the kind of the box; the others aren't looked at.
    if (!rates || rates->Empty() || rates->First()->Kind() != GachaRateType::GEM) return {};
    // A box has no stats: their first value is how many gems it holds.
    const List<int>& values = box->dicItem_Stats.begin()->Value;
    const int gemsInBox = values.Empty() ? 0 : values[0];
    // This also keeps the division below from dividing by zero.
    if (gemsInBox <= 0) return {};
    // Rounds down, as a box must fit completely: with room for 25 gems and 10 in a box, the answer
    // is 2.
    return (Limits::Gems - Game().dic_gemData.Count()) / gemsInBox;
}

// --- Pages of gems

TextData_GemSet& TextDataHolder::GetTextData_GemSetInfo() {
    return Held<TextData_GemSet>();
}
static const TableResource gemSetInfo("Harvolen_GemSet", TextDataHolder::GetTextData_GemSetInfo,
                                      &TextData_GemSet::ReadTextData);

bool TextData_GemSet::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Stat1 = 4 };
        auto* set = NewRow<_TextData_GemSet>();
        row.Read(0, set->iIndex, set->strSetName, set->iGroupIndex, set->iMinRank);
        int column = Stat1;
        // Read returns the column after the last one it took, which moves the loop on: the three
        // pairs of stat and value come from columns 4-5, 6-7 and 8-9.
        for (auto& option : set->SetOptions) column = row.Read(column, option.iStat, option.iValue);
        m_dict_GemSet.Add(set->iIndex, set);
        // The rank is an index into seven places, so it can't go beyond 6. A later row for the
        // same page and rank replaces the earlier one here.
        pageRankCache[set->iGroupIndex][set->iMinRank] = set;
    });
}
// The rank must match exactly: a set for rank 3 isn't found by asking for rank 4. The page is
// checked before its ranks are touched, and rank 0 is refused although the array has a place for
// it.
const _TextData_GemSet* TextData_GemSet::TryGetSetInfo(int pageIdx, int minRank) const {
    const bool isKnown = pageRankCache.Has(pageIdx) && minRank >= 1 && pageRankCache[pageIdx].Has(minRank);
    return isKnown ? pageRankCache[pageIdx][minRank] : nullptr;
}

// --- Stones of the five elements

TextData_FiveElement& TextDataHolder::GetTextData_FiveElement() {
    return Held<TextData_FiveElement>();
}
static const TableResource fiveElement("Harvolen_FiveElement", TextDataHolder::GetTextData_FiveElement,
                                       &TextData_FiveElement::ReadTextData);

bool TextData_FiveElement::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        auto* stone = NewRow<_TextData_FiveElement>();
        row.Read(0, stone->_iEngravingIndex, stone->_iItemIndex, stone->_iOption, stone->_LstValue, stone->_iPayment);
        // The key is the engraving index, not the item index of the stone; whoever starts from the
        // stone has to search the values.
        m_dicTextData_FiveElement.Add(stone->_iEngravingIndex, stone);
    });
}
