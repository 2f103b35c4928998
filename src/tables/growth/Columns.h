// Columns that tables of growth systems have in common.
#pragma once

#include "engine/TextTools.h"
#include "tables/TableReader.h"
#include "tables/growth/class_SinSuEff.h"

// Fills an array from a cell whose values are separated by "/". Missing values stay 0; more values than the array holds
// throw an exception.
template <int N>
void ReadParts(Cell cell, Array<int, N>& values) {
    int i = 0;
    for (Cell part : cell.Split()) values[i++] = part.Int();
}

// The cells that hold something else than 0.
List<int> ReadNonZero(const TableRow& row, int column, int count);

// Names of the effects that a guardian or a transform shows: first without a star, then with each of them. Cells with
// "0" are left out.
List<std::string> ReadEffectNames(const TableRow& row, int column);

// Reads pairs of a stat and its value. Pairs without a stat are left out; a stat that comes twice throws an exception.
Dictionary<int, int> ReadStats(const TableRow& row, int column, int pairs);

// Reads the stats of a collection, up to three pairs. They stand there without gaps, so the first pair without a stat
// ends them, and so does one whose stat was there before.
Dictionary<int, int> ReadCollectionStats(const TableRow& row, int column);

// One option that a draw can bring, with its chance, its range of values and the grades that have it.
struct class_EnchantOption {
    int iEnchantOptionPer = 0, iEnchantOption = 0, iMin = 0, iMax = 0, iMinGrade = 0, iMaxGrade = 0;
};

// The random options that an item can give a guardian or a transform, and what they cost.
struct OptionRoll {
    List<int> EnchantPerList; // how likely 1, 2, 3 or 4 options are, as weights
    int iEnchantCountMin = 0, iEnchantCountMax = 0;
    int iCostType = 0, iCost = 0;
    List<class_EnchantOption> EnchantOptionList; // always 20 entries; some may be empty
    List<int> EnchantLockList; // how many items it takes when 0, 1, 2 or 3 of the old options are kept
    int iMaxLockCount = 0;     // how many of the old options can be kept

    void Read(const TableRow& row);
};
