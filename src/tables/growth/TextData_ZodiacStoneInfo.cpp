/*
 * Reads three tables: the stones, the levels of the slots, and the bonuses for all slots together.
 * The stone queries join the table with the player's state in Game(), where registered stones
 * decide which protections count and held stones decide which are listed. The slot queries work on
 * the table alone and turn the caller's slot number into the table's type. Most lookups walk a
 * whole dictionary, and all of them need their table to be read before.
 */
#include "tables/growth/TextData_ZodiacStoneInfo.h"

#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/growth/Columns.h"

// --- Stones

TextData_ZodiacStoneInfo& TextDataHolder::GetTextData_ZodiacStoneInfo() {
    return Held<TextData_ZodiacStoneInfo>();
}
static const TableResource zodiacStoneInfo("Harvolen_ZodiacStoneinfo", TextDataHolder::GetTextData_ZodiacStoneInfo,
                                           &TextData_ZodiacStoneInfo::ReadTextData);

// Clearing the one dictionary is a full reset here, as the class has no other data.
bool TextData_ZodiacStoneInfo::ReadTextData(std::string_view text) {
    m_dicTextData_ZodiacStoneInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Icon = 3, Stats = 6, Values, Announced };
        auto* stone = NewRow<Row>();
        row.Read(0, stone->iIndex, stone->iType);
        stone->strZodiacName = Words(fmt::format("TextData.ZodiacStoneInfo.ZodiacName.{}", row.Id()));
        row.Read(Icon, stone->strIconName, stone->strStoneImageName, stone->iGrade);
        // One cell holds all the stats and the next cell all the values. They belong together by
        // position, so both must list them in the same order.
        ReadParts(row[Stats], stone->iSetStatus);
        ReadParts(row[Values], stone->iSetStatus_Value);
        row.Read(Announced, stone->iBroadCast, stone->iZodiacPiece);
        m_dicTextData_ZodiacStoneInfo.Add(row.Id(), stone);
    });
}

// An index that isn't in the table gives false, the same as a grade that is too low.
bool TextData_ZodiacStoneInfo::IsRedrawRank(int index) const {
    const Row* stone = m_dicTextData_ZodiacStoneInfo.Get(index);
    return stone && stone->iGrade >= Limits::LeastRedrawnGrade;
}

Dictionary<int, ZodiacEffectData> TextData_ZodiacStoneInfo::GetZodiacGahoEffWithRank(int rank) const {
    Dictionary<int, ZodiacEffectData> effects;
    for (const auto& [index, stone] : m_dicTextData_ZodiacStoneInfo) {
        // Both conditions must hold: a stone of the right grade that isn't registered gives
        // nothing, and neither does a registered one of another grade.
        if (stone->iGrade != rank || !Game().List_Zodiac_RegistData.Contains(index)) continue;
        ZodiacEffectData effect{index, stone->iType, stone->iGrade, {}, {}};
        // Every place is copied, even one whose stat is 0. So both lists keep the same length, and
        // entry i of one belongs to entry i of the other.
        for (int i = 0; i < stone->iSetStatus.Count(); ++i) {
            effect.List_EffIndex.Add(stone->iSetStatus[i]);
            effect.List_EffValue.Add(stone->iSetStatus_Value[i]);
        }
        effects.Add(index, std::move(effect));
    }
    return effects;
}
List<_TextData_ZodiacStoneInfo*> TextData_ZodiacStoneInfo::GetZodiacIndexWithRank(int rank) const {
    List<Row*> stones;
    // The walk goes over what the player holds and looks up each index in the table. An index
    // without a row is passed over, so the list has no null pointers.
    for (const auto& [index, held] : Game().Dic_Zodiac_HoldData)
        if (Row* stone = m_dicTextData_ZodiacStoneInfo.Get(index); stone && stone->iGrade == rank) stones.Add(stone);
    // Stones of the same type keep the order in which the walk met them. Types 5, 2, 5 become 2,
    // 5, 5, with the two fives in their former order.
    std::stable_sort(stones.begin(), stones.end(), [](const Row* a, const Row* b) { return a->iType < b->iType; });
    return stones;
}
List<_TextData_ZodiacStoneInfo*> TextData_ZodiacStoneInfo::GetZodiacIndexWithRank_NoneCollect(int rank) const {
    List<Row*> stones;
    // Unlike the list of held stones, this one isn't sorted and keeps the dictionary's order.
    for (const auto& [index, stone] : m_dicTextData_ZodiacStoneInfo)
        if (stone->iGrade == rank) stones.Add(stone);
    return stones;
}
// The first stone of the grade answers for all of them, so the rows of one grade must agree on
// iZodiacPiece. A grade without stones gives 0.
int TextData_ZodiacStoneInfo::GetZodiacStonePiece(int rank) const {
    for (const auto& [index, stone] : m_dicTextData_ZodiacStoneInfo)
        if (stone->iGrade == rank) return stone->iZodiacPiece;
    return 0;
}

// --- Slots

// The value is read even where the pair has no stat: if it is no number, the row's cells are out of place, and it is
// left out. Other tables allow an empty cell there (ReadStats).
static void ReadAbilities(const TableRow& row, int column, Dictionary<int, int>& abilities) {
    constexpr int Pairs = 4;
    // Four pairs take eight columns: 8 to 15 for a slot level, which ends just before its material
    // in 16, and 5 to 12 for a set.
    for (int i = column; i < column + 2 * Pairs; i += 2) {
        int stat = row[i].Int(), value = row[i + 1].Int();
        if (stat != 0) abilities.Add(stat, value);
    }
}

TextData_ZodiacStoneSlotInfo& TextDataHolder::GetTextData_ZodiacStoneSlotInfo() {
    return Held<TextData_ZodiacStoneSlotInfo>();
}
static const TableResource zodiacStoneSlotInfo("Harvolen_ZodiacStoneSlotInfo",
                                               TextDataHolder::GetTextData_ZodiacStoneSlotInfo,
                                               &TextData_ZodiacStoneSlotInfo::ReadTextData);

// Both dictionaries must be emptied together. The mapping's lists grow with each row, so a second
// read without the reset would list the levels twice and double HighestLevel.
bool TextData_ZodiacStoneSlotInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Stat1 = 8, Material = 16 };
        auto* level = NewRow<Row>();
        row.Read(0, level->iIndex, level->iType, level->strZodiacName, level->iSlotLevel, level->iSlotRank,
                 level->iEnchantStep, level->strEnchantEffect, level->iSuccessPercent);
        ReadAbilities(row, Stat1, level->Dic_iAbility);
        row.Read(Material, level->iMaterialType, level->iMaterialValue);
        m_dicTextData_ZodiacStoneSlotInfo.Add(row.Id(), level);
        // The row with step 0 is the slot before any enhancement and stays out of the mapping.
        // HighestLevel depends on this, because it takes the length of the list as the level.
        if (level->iEnchantStep != 0) m_dicTextData_ZodiacStoneSlotInfoMapping.Ensure(level->iType).Add(level);
    });
}
// Slot 0 of the player is type 1 in the table. The slot queries below all convert through this, so
// callers must not add 1 themselves.
static constexpr int TypeOfSlot(int slot) {
    return slot + 1;
}
// The level is compared with iSlotLevel, not with the step that players see. If no row fits, the
// result is null, which callers must check.
const _TextData_ZodiacStoneSlotInfo* TextData_ZodiacStoneSlotInfo::GetZodiacSlotInfo(int slot, int level) const {
    for (const auto& [index, row] : m_dicTextData_ZodiacStoneSlotInfo)
        if (row->iType == TypeOfSlot(slot) && row->iSlotLevel == level) return row;
    return nullptr;
}
// This walks the full table instead of the mapping, so the row with step 0 is included.
List<_TextData_ZodiacStoneSlotInfo*> TextData_ZodiacStoneSlotInfo::GetZodiacSlotAllInfo(int slot) const {
    List<Row*> levels;
    for (const auto& [id, row] : m_dicTextData_ZodiacStoneSlotInfo)
        if (row->iType == TypeOfSlot(slot)) levels.Add(row);
    return levels;
}
// It counts rows and doesn't compare levels: steps 1 to 10 give 10. This is right as long as the
// steps of a slot have no gaps and no duplicates.
int TextData_ZodiacStoneSlotInfo::HighestLevel(int slot) const {
    const auto* levels = m_dicTextData_ZodiacStoneSlotInfoMapping.Find(TypeOfSlot(slot));
    return levels ? levels->Count() : 0;
}

TextData_ZodiacStoneSlotSetInfo& TextDataHolder::GetTextData_ZodiacStoneSlotSetInfo() {
    return Held<TextData_ZodiacStoneSlotSetInfo>();
}
static const TableResource zodiacStoneSlotSetInfo("Harvolen_ZodiacStoneSlotSetInfo",
                                                  TextDataHolder::GetTextData_ZodiacStoneSlotSetInfo,
                                                  &TextData_ZodiacStoneSlotSetInfo::ReadTextData);

bool TextData_ZodiacStoneSlotSetInfo::ReadTextData(std::string_view text) {
    m_dicTextData_ZodiacStoneSlotSetInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Stat1 = 5 };
        auto* set = NewRow<Row>();
        row.Read(0, set->iIndex, set->strSetName, set->iMinLevel, set->iRank, set->iEnchantStep);
        ReadAbilities(row, Stat1, set->Dic_iAbility);
        m_dicTextData_ZodiacStoneSlotSetInfo.Add(row.Id(), set);
    });
}
// Picks the row with the highest iMinLevel that the given level reaches, whatever the order of the
// rows. With rows for 1, 5 and 10, level 7 gives the row for 5, and level 0 gives null. Of two
// rows with the same iMinLevel the first one met stays.
const _TextData_ZodiacStoneSlotSetInfo* TextData_ZodiacStoneSlotSetInfo::GetSlotSETData(int level) const {
    const Row* best = nullptr;
    for (const auto& [index, set] : m_dicTextData_ZodiacStoneSlotSetInfo)
        if (set->iMinLevel <= level && (!best || set->iMinLevel > best->iMinLevel)) best = set;
    return best;
}
