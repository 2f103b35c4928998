// Reads data tables. A table is a text with a row in each line, and with tabs between the cells. Each table registers
// its text, and has a function that reads one row, as below. If a cell is missing or can't be converted, the row is
// logged and left out.
//
//     TextData_ChangeServer& TextDataHolder::GetTextData_ChangeServer() { return Held<TextData_ChangeServer>(); }
//     static const TableResource changeServer("Harvolen_ChangeServer", TextDataHolder::GetTextData_ChangeServer,
//                                         &TextData_ChangeServer::ReadTextData);
//
//     bool TextData_ChangeServer::ReadTextData(std::string_view text) {
//         m_dicTextData_ChangeServer.Clear();
//         return ReadTable(text, RowIds::EndAtNegative, [&](const TableRow& row) {
//             auto* server = NewRow<_TextData_ChangeServer>();
//             row.Read(0, server->iIndex, server->str_ServerName, server->iServerIndex);
//             m_dicTextData_ChangeServer.Add(server->iIndex, server);
//         });
//     }
#pragma once

#include "engine/Containers.h"
#include "engine/Numbers.h"
#include "tables/TextDataHolder.h"

#include <deque>

class CellParts;
class TableRow;

// What the reader does with the number in a row's first cell.
enum class RowIds {
    EndAtNegative, // a negative number ends the table
    EndBelowOne,
    SkipNegative, // a row with a negative number is left out
    Any,          // the number isn't read, and the first cell may hold anything
};

namespace Detail {
using RowReader = bool (*)(void* each, const TableRow& row);
bool ReadTable(std::string_view text, RowIds ids, bool skipsBadRows, RowReader reader, void* each);
} // namespace Detail

template <typename T>
inline constexpr bool IsList = false;
template <typename T>
inline constexpr bool IsList<List<T>> = true;

// One cell of a row, or a part of a cell. It refers to the table's text and doesn't copy it.
class Cell {
public:
    Cell(std::string_view text) : text(text) {}

    std::string_view Text() const { return text; } // the text of the cell, without translating it
    int Int() const { return To<int>(); }
    // The cell as a number, an enumeration's value, a text in the player's language, or a list whose values are
    // separated by "/".
    template <typename T>
    T To() const;
    std::string Translated() const; // the text of the term in this cell; see Localization::Translate
    // The parts between the separators, without copying them. An empty cell has one empty part.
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
    Cell operator[](int index) const; // throws when there are fewer parts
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

// The row that is being read. It's valid only within the function that was given to ReadTable.
class TableRow {
public:
    int Id() const { return id; } // the number in the first cell; 0 with RowIds::Any
    // The row's place in the text, counted from 0, with comments but without empty lines.
    int Place() const { return place; }
    // The row's number among those that the reader was given, counted from 0. Some tables begin with rows of another
    // kind.
    int Number() const { return number; }
    std::string_view Text() const { return {starts.front(), starts.back() - 1}; }
    int Count() const { return static_cast<int>(starts.size()) - 1; }

    Cell operator[](int column) const {
        if (column < 0 || column >= Count()) ThrowIndexError(column, Count());
        return std::string_view(starts[column], starts[column + 1] - 1);
    }
    // Reads neighbouring cells into these fields, beginning with the given column, and returns the column after them. A
    // bool can't be read this way, since tables differ in which numbers mean true: write row[7].Int() != 0 instead.
    template <typename... Fields>
    int Read(int column, Fields&... fields) const {
        ((fields = (*this)[column++].template To<Fields>()), ...);
        return column;
    }

private:
    friend bool Detail::ReadTable(std::string_view, RowIds, bool, Detail::RowReader, void*);
    // Takes the next line from the text, without empty ones. False at the end of the text.
    bool Next(std::string_view& text);

    std::vector<const char*> starts; // where each cell starts; the last entry is where a further cell would start
    int id = 0;
    int place = -1, number = -1;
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

// Calls `each` for every row, except for empty lines and comments, whose first cell contains a semicolon. If `each`
// throws, the row is logged, and reading goes on. False when the table has ended early: by the number in a first cell,
// or because `each` has returned false.
template <typename Each>
bool ReadTable(std::string_view text, RowIds ids, Each each) {
    return Detail::ReadTable(text, ids, true, Detail::CallEach<Each>, &each);
}
// Like ReadTable, for tables that are useless if a row is missing: the first bad row ends the reading and throws.
template <typename Each>
bool ReadWholeTable(std::string_view text, RowIds ids, Each each) {
    return Detail::ReadTable(text, ids, false, Detail::CallEach<Each>, &each);
}

// Makes a row that is kept as long as the client runs. Windows and characters keep pointers to rows, even when the
// tables are read again.
template <typename Row>
Row* NewRow() {
    static auto& rows = *new std::deque<Row>;
    return &rows.emplace_back();
}

// Registers the function that reads the text of this name into a table. If a text has several such functions in one
// source file, they run in the order in which they stand there.
class TableResource {
public:
    template <typename Table>
    TableResource(const char* name, Table& (*getter)(), bool (Table::*reader)(std::string_view))
        : TableResource(name, [=](std::string_view text) { (getter().*reader)(text); }) {}
    TableResource(const char* name, std::function<void(std::string_view)> reader);
    TableResource(const TableResource&) = delete;

    // Reads a text into its tables; false when no table uses a text of this name. Errors are logged.
    static bool Read(std::string_view name, std::string_view text);
    static std::set<std::string_view> Names(); // the names of all texts that tables use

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
