/*
 * Reads a tab-separated file into rows of text when a table is constructed, and turns cells into
 * numbers only when a caller asks for them. Lookups by column go through PlaceOf, which makes a
 * place in the row out of a name or number. Failures throw a std::runtime_error that names the
 * file and, where a single row is at fault, its line.
 */
#include "server/Table.h"

#include "engine/Files.h"
#include "engine/TextTools.h"

#include <charconv>

namespace Server {

Table::Table(const std::string& path) : path(path) {
    std::optional<std::string> text = Files::Read(path);
    if (!text) throw std::runtime_error(path + " can't be read");
    int line = 0;
    for (const std::string& content : SplitLines(*text)) {
        // Blank lines and remarks count, too, so that Refuse names the line as an editor shows it.
        line++;
        if (content.empty()) continue;
        List<std::string> cells = Split(content, "\t");
        if (Contains(cells[0], ";")) {
            if (columns.Count() <= 1) { // so far there was no heading, only a remark
                columns = cells;
                columns[0] = Trim(ReplaceAll(columns[0], ";", ""));
            }
            continue;
        }
        Row row;
        // Rows need their table for its headings and path. The rows of a copied table would still
        // point to the old one, hence the deleted copy constructor.
        row.table = this;
        row.line = line;
        row.cells = std::move(cells);
        rows.Add(std::move(row));
    }
}

int Table::PlaceOf(Column column) const {
    if (column.Name.empty()) return column.Place;
    const auto isNamed = [&](const std::string& heading) {
        // "Level" finds "Level", "Level (max)" and "Level, max", but not "LevelUp". The leftmost
        // match wins.
        if (!heading.starts_with(column.Name)) return false;
        const std::string_view rest = std::string_view(heading).substr(column.Name.size());
        return rest.empty() || rest.starts_with(" (") || rest.starts_with(", ");
    };
    const auto found = std::find_if(columns.begin(), columns.end(), isNamed);
    if (found == columns.end()) throw std::runtime_error(fmt::format("{} has no column \"{}\"", path, column.Name));
    return static_cast<int>(found - columns.begin());
}

// Compares texts, because other rows may have something else than numbers in these columns.
const Table::Row* Table::Find(std::initializer_list<std::pair<Column, int>> numbers) const {
    std::vector<std::pair<int, std::string>> wanted;
    // 7 becomes "7", so a cell with "07" doesn't match. Columns are resolved before the rows are
    // searched, so an unknown name throws even when the table has no rows.
    for (const auto& [column, number] : numbers) wanted.emplace_back(PlaceOf(column), std::to_string(number));
    for (const Row& row : rows)
        if (std::ranges::all_of(wanted, [&](const auto& one) {
                return row.cells.Has(one.first) && row.cells[one.first] == one.second;
            }))
            return &row;
    return nullptr;
}

void Table::Row::Refuse(const std::string& why) const {
    throw std::runtime_error(fmt::format("{}:{}: {}", table->path, line, why));
}

const std::string& Table::Row::Text(Column column) const {
    const int place = table->PlaceOf(column);
    if (!cells.Has(place)) Refuse(fmt::format("column {} is missing", place));
    return cells[place];
}

List<int> Table::Row::Ints(Column column) const {
    List<int> numbers;
    for (const std::string& part : Split(Text(column), "/")) numbers.Add(static_cast<int>(NumberIn(part)));
    return numbers;
}

List<std::pair<int, int>> Table::Row::Pairs(Column firsts, Column seconds) const {
    const List<int> first = Ints(firsts), second = Ints(seconds);
    List<std::pair<int, int>> pairs;
    // "1/2/3" with "5/6" gives (1, 5) and (2, 6); the 3 has no partner and is left out.
    for (int i = 0; i < std::min(first.Count(), second.Count()); i++) pairs.Add({first[i], second[i]});
    return pairs;
}

int64_t Table::Row::Number(Column column) const {
    return NumberIn(Text(column));
}
int64_t Table::Row::NumberIn(const std::string& text) const {
    int64_t number = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // An empty cell or a number too large for 64 bits sets the error; "12a" sets none, but leaves
    // the end before the "a".
    if (error != std::errc() || end != text.data() + text.size()) Refuse(fmt::format("\"{}\" is no number", text));
    return number;
}

} // namespace Server
