// Reads data tables: rows of text, one a line, with tabs between the cells. A table only says what it makes of one row.
// A cell that is missing or doesn't convert throws; that row is logged and left out.
//
//     TextData_ChangeServer& TextDataHolder::GetTextData_ChangeServer() { return Held<TextData_ChangeServer>(); }
//     static const TableResource changeServer("Harvolen_ChangeServer", TextDataHolder::GetTextData_ChangeServer,
//                                         &TextData_ChangeServer::ReadTextData);
//
//     bool TextData_ChangeServer::ReadTextData(std::string_view text) {
//         m_dicTextData_ChangeServer.Clear();
//         return ReadTable(text, RowIds::EndAtNegative, [&](const TableRow& row) {
//             enum Column { Number = 2 }; // as the table's heading has it
//             auto* server = NewRow<_TextData_ChangeServer>();
//             row.Read(0, server->iIndex, server->str_ServerName);
//             row.Read(Number, server->iServerIndex);
//             m_dicTextData_ChangeServer.Add(server->iIndex, server);
//         });
//     }
//
// A new column goes behind the others, with its name in the heading: by that the server finds it.
#pragma once

#include "engine/Containers.h"
#include "engine/Numbers.h"
#include "tables/TextDataHolder.h"

#include <deque>

class CellParts;
class TableRow;

// What the number in the first cell decides.
enum class RowIds {
    EndAtNegative, // a negative one ends the table
    EndBelowOne,
    SkipNegative, // leaves the row out
    Any,          // the first cell is the table's own business, and may be no number
};

namespace Detail {
using RowReader = bool (*)(void* each, const TableRow& row);
bool ReadTable(std::string_view text, RowIds ids, bool skipsBadRows, RowReader reader, void* each);
} // namespace Detail

template <typename T>
inline constexpr bool IsList = false;
template <typename T>
inline constexpr bool IsList<List<T>> = true;

// One cell, or a part of one: a view into the table's text.
class Cell {
public:
    Cell(std::string_view text) : text(text) {}

    std::string_view Text() const { return text; } // as it is written
    int Int() const { return To<int>(); }
    // Its value as a number, an enumeration's number, a text in the player's language, or a list with "/" between the
    // values.
    template <typename T>
    T To() const;
    // Its parts, which need no memory. An empty cell has one part, the empty one.
    CellParts Split(char separator = '/') const;

private:
    [[noreturn]] void ThrowNotNumber() const;
    std::string Words() const;
    std::string_view text;
};

class CellParts {
public:
    CellParts(std::string_view text, char separator) : text(text), separator(separator) {}

    int Count() const { return static_cast<int>(std::count(text.begin(), text.end(), separator)) + 1; }
    Cell operator[](int index) const; // throws past the end
    template <typename T>
    List<T> To() const {
        List<T> values;
        for (Cell part : *this) values.Add(part.To<T>());
        return values;
    }

    class Walk {
    public:
        Walk(std::string_view rest, char separator, bool isDone) : rest(rest), separator(separator), isDone(isDone) {}
        Cell operator*() const { return rest.substr(0, rest.find(separator)); }
        Walk& operator++() {
            size_t end = rest.find(separator);
            isDone = end == rest.npos;
            if (!isDone) rest.remove_prefix(end + 1);
            return *this;
        }
        bool operator!=(const Walk& other) const { return isDone != other.isDone; }

    private:
        std::string_view rest;
        char separator;
        bool isDone;
    };
    Walk begin() const { return {text, separator, false}; }
    Walk end() const { return {{}, separator, true}; }

private:
    std::string_view text;
    char separator;
};

// The row being read; only good inside the table's lambda.
class TableRow {
public:
    int Id() const { return id; }       // the number in the first cell; 0 with RowIds::Any
    int Place() const { return place; } // from 0; empty lines don't count, comments do
    std::string_view Text() const { return {starts.front(), starts.back() - 1}; }
    int Count() const { return static_cast<int>(starts.size()) - 1; }

    Cell operator[](int column) const {
        if (column < 0 || column >= Count()) ThrowIndexError(column, Count());
        return std::string_view(starts[column], starts[column + 1] - 1);
    }
    // Reads the cells from a column on, one for each field, by the field's type. Whether a flag is on for 1 alone or
    // for every number but 0 is the table's to say: row[7].Int() != 0.
    template <typename... Fields>
    void Read(int column, Fields&... fields) const {
        ((fields = (*this)[column++].template To<Fields>()), ...);
    }

private:
    friend bool Detail::ReadTable(std::string_view, RowIds, bool, Detail::RowReader, void*);
    // Takes the next line that isn't empty off the text; false at its end.
    bool Next(std::string_view& text);

    std::vector<const char*> starts; // of each cell, and one past the tab that would end the last
    int id = 0;
    int place = -1;
};

namespace Detail {
template <typename Each>
bool CallEach(void* each, const TableRow& row) {
    if constexpr (std::is_same_v<std::invoke_result_t<Each&, const TableRow&>, bool>)
        return (*static_cast<Each*>(each))(row);
    (*static_cast<Each*>(each))(row);
    return true;
}
} // namespace Detail

// Hands every row to `each`, apart from empty lines and comments, whose first cell holds a semicolon. A row that throws
// is logged, and what it did before stays done. False when the table ended early: by an id, or because `each` returned
// false.
template <typename Each>
bool ReadTable(std::string_view text, RowIds ids, Each each) {
    return Detail::ReadTable(text, ids, true, Detail::CallEach<Each>, &each);
}
// The same for tables that are useless with a hole in them: the first bad row ends the table and throws.
template <typename Each>
bool ReadWholeTable(std::string_view text, RowIds ids, Each each) {
    return Detail::ReadTable(text, ids, false, Detail::CallEach<Each>, &each);
}

// Makes a row, which is kept as long as the client runs: windows and characters hold on to rows, also when the tables
// are read again.
template <typename Row>
Row* NewRow() {
    static auto& rows = *new std::deque<Row>;
    return &rows.emplace_back();
}

// Says which text fills which table. Several readers of one text run in the order in which their file names them.
class TableResource {
public:
    template <typename Table>
    TableResource(const char* name, Table& (*getter)(), bool (Table::*reader)(std::string_view))
        : TableResource(name, [=](std::string_view text) { (getter().*reader)(text); }) {}
    TableResource(const char* name, std::function<void(std::string_view)> reader);
    TableResource(const TableResource&) = delete;

    // Fills the table of that name; false when there is none. A table that fails is logged.
    static bool Read(std::string_view name, std::string_view text);
    static std::set<std::string_view> Names(); // of all that tables ask for

private:
    const char* name;
    std::function<void(std::string_view)> reader;
};

template <typename T>
T Cell::To() const {
    static_assert(!std::is_same_v<T, bool>, "Say which numbers mean true");
    if constexpr (IsList<T>) {
        return Split().template To<typename T::value_type>();
    } else if constexpr (std::is_enum_v<T>) {
        return static_cast<T>(To<std::underlying_type_t<T>>());
    } else if constexpr (std::is_arithmetic_v<T>) {
        std::optional<T> number = ParseNumber<T>(text);
        if (!number) ThrowNotNumber();
        return *number;
    } else if constexpr (std::is_same_v<T, std::string>) {
        return Words();
    } else {
        return T(text);
    }
}
inline CellParts Cell::Split(char separator) const {
    return {text, separator};
}
