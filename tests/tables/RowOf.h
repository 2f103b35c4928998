// Rows of tables, for tests that need only some of their columns.
#pragma once

#include "engine/Standard.h"

struct TableCell {
    int Column;
    std::string Text;
    TableCell(int column, std::string text) : Column(column), Text(std::move(text)) {}
    TableCell(int column, int number) : TableCell(column, std::to_string(number)) {}
};
// A row with so many columns. The cells that aren't given are 0.
inline std::string RowOf(size_t columns, std::initializer_list<TableCell> cells) {
    std::vector<std::string> row(columns, "0");
    for (const TableCell& cell : cells) row.at(static_cast<size_t>(cell.Column)) = cell.Text;
    return fmt::format("{}\n", fmt::join(row, "\t"));
}
