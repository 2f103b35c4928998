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

    private:
        friend class Table;
        [[noreturn]] void Refuse(const std::string& why) const;
        const Table* table = nullptr;
        int line = 0;
        List<std::string> cells;
    };
    const List<Row>& Rows() const { return rows; }

    Table(const Table&) = delete;

private:
    int ColumnOf(std::string_view name) const;

    std::string path;
    List<std::string> columns;
    List<Row> rows;
};

} // namespace Server
