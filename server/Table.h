// Tables with tabs between their cells: those of the client, and those of the server's own in server/world. The first
// row that begins with a semicolon and has several cells names the columns; other such rows are remarks. A table that
// can't be read throws, and the server doesn't start.
#pragma once

#include "engine/Containers.h"

namespace Server {

class Table {
public:
    explicit Table(const std::string& path);

    // Which column is meant: its name, without what the heading adds in brackets or after a comma, or its number from 0
    // on, where several columns have the same name.
    struct Column {
        Column(int place) : Place(place) {}
        Column(const char* name) : Name(name) {}
        int Place = 0;
        std::string_view Name;
    };

    class Row {
    public:
        const std::string& Text(Column column) const;
        int Count() const { return cells.Count(); }
        // its number; for columns that repeat, that of the first
        int Place(Column column) const { return table->PlaceOf(column); }
        // rows of the client's tables may end early
        bool Has(Column column) const { return cells.Has(table->PlaceOf(column)); }
        int64_t Number(Column column) const;
        int Int(Column column) const { return static_cast<int>(Number(column)); }
        List<int> Ints(Column column) const;                                  // of a cell with several: 1/21/41
        List<std::pair<int, int>> Pairs(Column firsts, Column seconds) const; // of two such cells: items and counts
        [[noreturn]] void Refuse(const std::string& why) const; // throws, and says in which row it is wrong

    private:
        friend class Table;
        int64_t NumberIn(const std::string& text) const;
        const Table* table = nullptr;
        int line = 0;
        List<std::string> cells;
    };
    const List<Row>& Rows() const { return rows; }
    // The first row that has these numbers in these columns; null when there is none.
    const Row* Find(std::initializer_list<std::pair<Column, int>> numbers) const;

    Table(const Table&) = delete;

private:
    int PlaceOf(Column column) const;

    std::string path;
    List<std::string> columns;
    List<Row> rows;
};

// The entry of `kinds` with this number. Throws when a table names one that doesn't exist.
inline auto& Known(auto& kinds, int index, const char* what) {
    auto found = kinds.find(index);
    if (found == kinds.end())
        throw std::runtime_error(fmt::format("A table names {} {}, which nobody knows", what, index));
    return found->second;
}

} // namespace Server
