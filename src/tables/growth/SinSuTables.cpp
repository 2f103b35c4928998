/*
 * Reads the items that roll random options, the older collections of guardians, and what comes
 * back for a guardian by its grade. The two tables of rolls share one reader, ReadRolls. For
 * collections, the rows only say which guardians are needed; whether a step is reached is checked
 * against the player's guardians in Game() at each call. The effects of the reached steps are then
 * added up by stat and turned into texts.
 */
#include "tables/growth/SinSuTables.h"

#include "game/GameMain.h"
#include "game/texts/StatFuntion.h"

// --- Nature and jades

TextData_SinSeongInfo& TextDataHolder::GetTextData_SinSeongInfo() {
    return Held<TextData_SinSeongInfo>();
}
static const TableResource sinSeongInfo("Harvolen_SinSeongInfo", TextDataHolder::GetTextData_SinSeongInfo,
                                        &TextData_SinSeongInfo::ReadTextData);

TextData_DoonGapJadeInfo& TextDataHolder::GetTextData_DoonGapJadeInfo() {
    return Held<TextData_DoonGapJadeInfo>();
}
static const TableResource doonGapJadeInfo("Harvolen_DoonGapJadeInfo", TextDataHolder::GetTextData_DoonGapJadeInfo,
                                           &TextData_DoonGapJadeInfo::ReadTextData);

// The two kinds of row have the same columns, read by the Read of their base OptionRoll, but call
// their index differently. So the caller passes a pointer to that member, and the row id is
// written through it.
template <typename Row>
static bool ReadRolls(std::string_view text, Dictionary<int, Row*>& rows, int Row::*index) {
    rows.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [&](const TableRow& row) {
        auto* roll = NewRow<Row>();
        roll->*index = row.Id();
        roll->Read(row);
        rows.Add(row.Id(), roll);
    });
}
bool TextData_SinSeongInfo::ReadTextData(std::string_view text) {
    return ReadRolls(text, m_dicTextData_SinSeongInfo, &_TextData_SinSeongInfo::iSiseong_Index);
}
bool TextData_DoonGapJadeInfo::ReadTextData(std::string_view text) {
    return ReadRolls(text, m_dicTextData_DoongapJadeInfo, &_TextData_DoonGapJadeInfo::iJade_Index);
}

// --- Steps of collections

TextData_SinsuCollect& TextDataHolder::GetTextData_SinsuCollect() {
    return Held<TextData_SinsuCollect>();
}
static const TableResource sinsuCollect("Harvolen_SinSuSujibInfo", TextDataHolder::GetTextData_SinsuCollect,
                                        &TextData_SinsuCollect::ReadTextData);

bool TextData_SinsuCollect::ReadTextData(std::string_view text) {
    *this = {};
    ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        // Columns 3 to 10 have room for eight guardians; the stat and its amount follow in 11 and
        // 12.
        enum Column { Beast1 = 3, Stat = 11 };
        auto* step = NewRow<Row>();
        row.Read(0, step->_i32Index, step->_i32Grade, step->_strCollectionSinsuName);
        // Cells below 1 name no guardian. If they were added, IsReached would ask the player for a
        // guardian 0 as well.
        for (int i = Beast1; i < Stat; ++i)
            if (int guardian = row[i].Int(); guardian >= 1) step->_List_SinsuCollection.Add(guardian);
        row.Read(Stat, step->_i32CollectionEffectIndex, step->_i32EffectStat);
        // The key is the index read from column 0, not row.Id() as in the other tables here.
        m_dicTextData_SinsuCollect.Add(step->_i32Index, step);
    });
    return true;
}
List<_TextData_SinsuCollect*> TextData_SinsuCollect::GetAllCollection_EachGrade(int i32Grade) const {
    List<Row*> steps;
    for (const auto& [index, step] : m_dicTextData_SinsuCollect)
        if (step->_i32Grade == i32Grade) steps.Add(step);
    return steps;
}
bool _TextData_SinsuCollect::IsReached() const {
    // Having a guardian means that its number is a key in the player's data. For a step without
    // guardians all_of gives true, so such a step counts as reached.
    return std::all_of(_List_SinsuCollection.begin(), _List_SinsuCollection.end(),
                       [](int guardian) { return Game().dicSinSu_HoldData.Contains(guardian); });
}
bool TextData_SinsuCollect::CheckHasAnyCollectEffect() const {
    const List<Row*> steps = m_dicTextData_SinsuCollect.Values();
    return std::any_of(steps.begin(), steps.end(), [](const Row* step) { return step->IsReached(); });
}
List<std::string> TextData_SinsuCollect::EffectsOf(const List<Row*>& steps) {
    // Adds up by stat, so that a stat given by several steps makes one text. If two reached steps
    // give 10 and 20 of the same stat, the text says 30; a third step that isn't reached adds
    // nothing.
    Dictionary<int, int> sums;
    for (const Row* step : steps)
        if (step->IsReached()) sums.Ensure(step->_i32CollectionEffectIndex) += step->_i32EffectStat;
    List<std::string> texts;
    for (const auto& [stat, value] : sums) texts.Add(StatGainText(stat, value));
    return texts;
}
// Gathers all steps of the grade, complete or not, and leaves it to EffectsOf to pass over those
// that aren't reached.
List<std::string> TextData_SinsuCollect::Get_All_CollectEffect_EachGrade(int i32Grade) const {
    return EffectsOf(GetAllCollection_EachGrade(i32Grade));
}

// --- New starts

TextData_SinSuPayBackInfo& TextDataHolder::GetTextData_SinSuPayBackInfo() {
    return Held<TextData_SinSuPayBackInfo>();
}
static const TableResource sinSuPayBackInfo("Harvolen_SinSuPayBackInfo", TextDataHolder::GetTextData_SinSuPayBackInfo,
                                            &TextData_SinSuPayBackInfo::ReadTextData);

bool TextData_SinSuPayBackInfo::ReadTextData(std::string_view text) {
    m_dicTextData_SinSuPayBackInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* back = NewRow<_TextData_SinSuPayBackInfo>();
        row.Read(0, back->_i32Index, back->_i32Grade, back->_i32RewardExp, back->_i32GachaIndexOption);
        // The dictionary is by grade, and several rows may have the same grade. The first of them
        // stays and later ones are dropped, so the order of the rows matters.
        if (!m_dicTextData_SinSuPayBackInfo.Contains(back->_i32Grade))
            m_dicTextData_SinSuPayBackInfo.Add(back->_i32Grade, back);
    });
}
