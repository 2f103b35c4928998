// Tab-separated tables, the client's own as well as those of the server's world. The first row of several cells that
// begins with a semicolon names the columns; others are off. A table that can't be read throws, and the server doesn't
// start.
#pragma once

#include "engine/Containers.h"

namespace Server {

class Table {
public:
    explicit Table(const std::string& path);

    // Its name, without what the heading explains in brackets or behind a comma; or its place, where columns repeat
    // themselves.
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
        int Place(Column column) const { return table->PlaceOf(column); }           // where several of a kind begin
        bool Has(Column column) const { return cells.Has(table->PlaceOf(column)); } // the client's rows may end early
        int64_t Number(Column column) const;
        int Int(Column column) const { return static_cast<int>(Number(column)); }
        List<int> Ints(Column column) const;                                  // of a cell with several: 1/21/41
        List<std::pair<int, int>> Pairs(Column firsts, Column seconds) const; // of two such cells: items and counts

    private:
        friend class Table;
        int64_t NumberIn(const std::string& text) const;
        [[noreturn]] void Refuse(const std::string& why) const;
        const Table* table = nullptr;
        int line = 0;
        List<std::string> cells;
    };
    const List<Row>& Rows() const { return rows; }
    // The first row with these numbers, each in its column; null without one.
    const Row* Find(std::initializer_list<std::pair<Column, int>> numbers) const;

    Table(const Table&) = delete;

private:
    int PlaceOf(Column column) const;

    std::string path;
    List<std::string> columns;
    List<Row> rows;
};

// What a table names must exist.
inline auto& Known(auto& kinds, int index, const char* what) {
    auto found = kinds.find(index);
    if (found == kinds.end())
        throw std::runtime_error(fmt::format("A table names {} {}, which nobody knows", what, index));
    return found->second;
}

} // namespace Server
