// Tab-separated tables, the client's own as well as those of the server's world. The first row that begins with a
// semicolon names the columns; further ones are off. A table that can't be read throws, and the server doesn't start.
#pragma once

#include "engine/Containers.h"

namespace Server {

class Table {
public:
    explicit Table(const std::string& path);

    class Row {
    public:
        // By name in the server's tables, by place in the client's, whose reader goes by places, too.
        const std::string& Text(std::string_view column) const { return Text(table->ColumnOf(column)); }
        const std::string& Text(int column) const;
        int Count() const { return cells.Count(); }
        bool Has(int column) const { return cells.Has(column); } // rows of the client's tables may end early
        int64_t Number(std::string_view column) const { return Number(table->ColumnOf(column)); }
        int64_t Number(int column) const;
        int Int(std::string_view column) const { return static_cast<int>(Number(column)); }
        int Int(int column) const { return static_cast<int>(Number(column)); }
        List<int> Ints(int column) const;                               // of a cell with several: 1/21/41
        List<std::pair<int, int>> Pairs(int firsts, int seconds) const; // of two such cells, as items and their counts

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
    const Row* Find(std::initializer_list<std::pair<int, int>> numbers) const;

    Table(const Table&) = delete;

private:
    int ColumnOf(std::string_view name) const;

    std::string path;
    List<std::string> columns;
    List<Row> rows;
};

} // namespace Server
