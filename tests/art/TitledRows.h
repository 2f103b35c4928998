// Rows of the tables of the content, for tests of what they name.
#pragma once

#include "engine/TextTools.h"

#include <filesystem>
#include <fstream>

// A row of a table of the content, whose cells go by the titles in its first line.
struct TitledRow {
    std::shared_ptr<const std::vector<std::string>> Titles;
    std::vector<std::string> Cells;

    // Empty where the row ends before it.
    std::string operator[](std::string_view title) const {
        const auto column = std::ranges::find(*Titles, title);
        if (column == Titles->end()) throw std::invalid_argument(fmt::format("A table has no column {}", title));
        const auto place = static_cast<size_t>(column - Titles->begin());
        return place < Cells.size() ? Cells[place] : "";
    }
};
inline std::vector<TitledRow> RowsIn(const std::filesystem::path& file) {
    std::vector<TitledRow> rows;
    std::shared_ptr<const std::vector<std::string>> titles;
    std::ifstream in(file);
    for (std::string line; std::getline(in, line);) {
        const auto split = Split(line, "\t");
        std::vector<std::string> cells(split.begin(), split.end());
        if (!titles)
            titles = std::make_shared<const std::vector<std::string>>(std::move(cells));
        else if (cells[0].find(';') == std::string::npos) // else it is a note
            rows.push_back({titles, std::move(cells)});
    }
    return rows;
}
inline std::vector<TitledRow> RowsOf(const char* table) {
    return RowsIn(fmt::format("content/tables/Harvolen_{}.txt", table));
}
