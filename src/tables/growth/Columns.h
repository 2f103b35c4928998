// Columns that tables of growth systems have in common.
#pragma once

#include "engine/TextTools.h"
#include "tables/TableReader.h"
#include "tables/growth/class_SinSuEff.h"
#include "tables/items/TextData_EnchantAddInfo.h"

// Fills an array from a cell with "/" between the values. The rest stays 0; too many throw.
template <int N>
void ReadParts(Cell cell, Array<int, N>& values) {
    int i = 0;
    for (Cell part : cell.Split()) values[i++] = part.Int();
}

// The cells that hold something else than 0.
List<int> ReadNonZero(const TableRow& row, int column, int count);

// Names of the effects of each awakening of a divine beast or a transform; "0" is none.
List<std::string> ReadEffectNames(const TableRow& row);

// Pairs of stat and value, of which those without a stat don't count. A stat that comes twice throws.
Dictionary<int, int> ReadStats(const TableRow& row, int column, int pairs);

// What a collection gives: up to three pairs, ended by one without a stat or with a stat that was there.
Dictionary<int, int> ReadCollectionStats(const TableRow& row, int column);

// What an item can roll onto a divine beast or a transform.
struct OptionRoll {
    List<int> EnchantPerList; // weights of 1, 2, 3 and 4 options
    int iEnchantCountMin = 0, iEnchantCountMax = 0;
    int iCostType = 0, iCost = 0;
    List<class_EnchantOption> EnchantOptionList; // always 20; one without an option is empty
    List<int> EnchantLockList;                   // items that a roll takes with 0, 1, 2 and 3 options kept
    int iMaxLockCount = 0;                       // options that can be kept

    void Read(const TableRow& row);
};
