/*
 * Turns runs of cells into lists and dictionaries for the growth tables. The readers differ in how
 * they treat gaps: some skip an empty entry and go on, while the one for collections stops there.
 */
#include "tables/growth/Columns.h"

#include "protocol/enums/GrowthLimits.h"

List<int> ReadNonZero(const TableRow& row, int column, int count) {
    List<int> values;
    for (int i = column; i < column + count; ++i)
        if (int value = row[i].Int()) values.Add(value);
    return values;
}

List<std::string> ReadEffectNames(const TableRow& row, int column) {
    List<std::string> names;
    // The end is included: one cell for no star, then one per star. Since "0" is skipped, later
    // names move forward in the list.
    for (int i = column; i <= column + Limits::SpiritStars; ++i) {
        std::string name(row[i].Text());
        if (name != "0") names.Add(std::move(name));
    }
    return names;
}

Dictionary<int, int> ReadStats(const TableRow& row, int column, int pairs) {
    Dictionary<int, int> stats;
    // With column 4 and two pairs, the stats are in 4 and 6, their values in 5 and 7.
    for (int i = column; i < column + pairs * 2; i += 2)
        if (int stat = row[i].Int()) stats.Add(stat, row[i + 1].Int());
    return stats;
}

Dictionary<int, int> ReadCollectionStats(const TableRow& row, int column) {
    constexpr int Most = 3;
    Dictionary<int, int> stats;
    for (int i = column; i < column + 2 * Most; i += 2) {
        int stat = row[i].Int();
        if (stat == 0 || stats.Contains(stat)) break;
        stats.Add(stat, row[i + 1].Int());
    }
    return stats;
}

// Needs a fresh object, since the lists and iMaxLockCount grow with each call.
void OptionRoll::Read(const TableRow& row) {
    enum Column { Cost = 5, Options = 7, Keep0 = 87 };
    enum { Weight, Stat, Values, Grades, ColumnsOfOption }; // of each option
    constexpr int MostOptions = 4;
    for (int count = 1; count <= MostOptions; ++count) {
        int weight = row[count].Int();
        // Zero weights are added too, so that entry count - 1 belongs to count.
        EnchantPerList.Add(weight);
        if (weight <= 0) continue;
        // The first positive weight sets the minimum, the last one the maximum: weights 0, 50, 30,
        // 0 give 2 and 3.
        if (iEnchantCountMin == 0) iEnchantCountMin = count;
        iEnchantCountMax = count;
    }
    row.Read(Cost, iCostType, iCost);
    // Columns 7 to 86 in steps of four make 20 options.
    for (int column = Options; column < Keep0; column += ColumnsOfOption) {
        class_EnchantOption option;
        row.Read(column + Weight, option.iEnchantOptionPer, option.iEnchantOption);
        CellParts values = row[column + Values].Split(), grades = row[column + Grades].Split();
        option.iMin = values[0].Int();
        option.iMax = values[1].Int();
        option.iMinGrade = grades[0].Int();
        option.iMaxGrade = grades[1].Int();
        EnchantOptionList.Add(option);
    }
    for (int kept = 0; kept < MostOptions; ++kept) {
        EnchantLockList.Add(row[Keep0 + kept].Int());
        // Keeping none isn't counted: costs 3, 5, 0, 0 allow one kept option.
        iMaxLockCount += kept > 0 && EnchantLockList[kept] != 0;
    }
}
