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
        line++;
        if (content.empty()) continue;
        List<std::string> cells = Split(content, "\t");
        if (Contains(cells[0], ";")) {
            if (columns.Empty()) {
                columns = cells;
                columns[0] = Trim(ReplaceAll(columns[0], ";", ""));
            }
            continue;
        }
        Row row;
        row.table = this;
        row.line = line;
        row.cells = std::move(cells);
        rows.Add(std::move(row));
    }
}

int Table::ColumnOf(std::string_view name) const {
    int column = columns.IndexOf(std::string(name));
    if (column < 0) throw std::runtime_error(fmt::format("{} has no column \"{}\"", path, name));
    return column;
}

void Table::Row::Refuse(const std::string& why) const {
    throw std::runtime_error(fmt::format("{}:{}: {}", table->path, line, why));
}

const std::string& Table::Row::Text(int column) const {
    if (!cells.Has(column)) Refuse(fmt::format("column {} is missing", column));
    return cells[column];
}

int64_t Table::Row::Number(int column) const {
    const std::string& text = Text(column);
    int64_t number = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size()) Refuse(fmt::format("\"{}\" is no number", text));
    return number;
}

} // namespace Server
