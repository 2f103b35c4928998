// Writes a row of a table, for tests that make their own.
#pragma once

#include "engine/Standard.h"

struct ColumnText { // what stands in a column
    ColumnText(int column, std::string text) : Column(column), Text(std::move(text)) {}
    ColumnText(int column, int number) : ColumnText(column, std::to_string(number)) {}

    int Column;
    std::string Text;
};
// A row with so many columns. The cells that aren't given are 0.
inline std::string RowOf(int columns, const std::vector<ColumnText>& cells) {
    std::vector<std::string> row(static_cast<size_t>(columns), "0");
    for (const ColumnText& cell : cells) row.at(static_cast<size_t>(cell.Column)) = cell.Text;
    return fmt::format("{}\n", fmt::join(row, "\t"));
}
