/*
 * Reads the steps of the soul fires and the levels of their refined slots, each table into an
 * object of its own. Both readers keep every row by its id and also list it under its group,
 * unless its step or level is 0. Both turn the chance into a fraction through ReadChance.
 */
#include "tables/growth/TextData_SoulFire.h"

#include "game/texts/Words.h"
#include "tables/growth/Columns.h"

// The table counts chances in billionths: 250,000,000 becomes 0.25. The cast comes before the
// division because dividing whole numbers would turn everything below certainty into 0.
static float ReadChance(Cell cell) {
    return static_cast<float>(cell.Int()) / 1'000'000'000;
}

TextData_SoulFire& TextDataHolder::GetTextData_SoulFire() {
    return Held<TextData_SoulFire>();
}
static const TableResource soulFire("Harvolen_SoulFireInfo", TextDataHolder::GetTextData_SoulFire,
                                    &TextData_SoulFire::ReadTextData);

bool TextData_SoulFire::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Group = 2, Stats = 4, Values, Burns, Chance = 10, Icon, CanBeRefined = 13 };
        auto* fire = NewRow<_TextData_SoulFire>();
        fire->strSoulFireName = Words(fmt::format("TextData.SoulFireInfo.Name.{}", row.Id()));
        row.Read(Group, fire->iGroupIndex, fire->iStep);
        // The two cells run in parallel: part i of the second is the amount for the stat in part i
        // of the first.
        const CellParts stats = row[Stats].Split(), values = row[Values].Split();
        for (int i = 0; i < fire->iStatType.Count(); ++i) {
            fire->iStatType[i] = stats[i].Int();
            fire->iStatValue[i] = values[i].Int();
        }
        row.Read(Burns, fire->iConsumptionAmount, fire->iLimitLevel, fire->iEnchantItem, fire->iEnchantItemCount);
        fire->iEnchantPercent = ReadChance(row[Chance]);
        fire->strSlotIconName = row[Icon].To<std::string>();
        fire->iEnchantOnOff = row[CanBeRefined].Int();
        m_dicTextData_SoulFire.Add(row.Id(), fire);
        // Rows of step 0 can be found only by id. Nothing sorts the list, so the table must have
        // the steps of a group in ascending order; then step 1 is at place 0.
        if (fire->iStep != 0) m_dicSoulFireMapping.Ensure(fire->iGroupIndex).Add(fire);
    });
}

TextData_SoulFireEnchantInfo& TextDataHolder::GetTextData_SoulFireEnchantInfo() {
    return Held<TextData_SoulFireEnchantInfo>();
}
static const TableResource soulFireEnchantInfo("Harvolen_SoulFireEnchantInfo",
                                               TextDataHolder::GetTextData_SoulFireEnchantInfo,
                                               &TextData_SoulFireEnchantInfo::ReadTextData);

bool TextData_SoulFireEnchantInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // The Read below takes 15 columns, 0 to 14, so the chance comes right after them. It is
        // read apart since it has to be scaled; a new column before it must move this number too.
        constexpr int Chance = 15;
        auto* level = NewRow<_TextData_SoulFireEnchantInfo>();
        row.Read(0, level->iSoulFireEnchantIndex, level->strSoulFireEnchantName, level->iGroupIndex,
                 level->iEnchantStep, level->iEnchantAbility1, level->iEnchantValue1, level->iEnchantAbility2,
                 level->iEnchantValue2, level->iEnchantAbility3, level->iEnchantValue3, level->iEnchantUseItem1,
                 level->iEnchantUseItemValue1, level->iEnchantUseItem2, level->iEnchantUseItemValue2,
                 level->iEnchantUseSoulFire);
        level->iEnchantPercent = ReadChance(row[Chance]);
        m_dicTextData_SoulFireEnchantInfo.Add(row.Id(), level);
        // As with the steps, level 0 stays out of the list, and the order of the rows becomes the
        // order of the levels.
        if (level->iEnchantStep != 0) m_dicSoulFireEnchantInfoMapping.Ensure(level->iGroupIndex).Add(level);
    });
}
