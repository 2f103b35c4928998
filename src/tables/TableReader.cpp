/*
 * Splits a table's text into rows and cells, and keeps the registry that leads from a text's name
 * to its readers. TableResource::Read calls the registered readers, which hand their text to
 * ReadTable; that takes line after line with TableRow::Next and gives each row to the table's
 * function. One TableRow is reused for all rows.
 */
#include "tables/TableReader.h"

#include "engine/Guard.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "game/Localization.h"

void Cell::ThrowNotNumber() const {
    throw std::invalid_argument(fmt::format("\"{}\" is no number", text));
}

std::string Cell::Words() const {
    return Localization::Say(text);
}
std::string Cell::Translated() const {
    return Localization::Translate(text);
}

// Parts are found by walking from the start. A negative index matches none, so it throws as well:
// "a/b" with index 2 ends with at = 2.
Cell CellParts::operator[](int index) const {
    int at = 0;
    for (Cell part : *this)
        if (at++ == index) return part;
    ThrowIndexError(index, at);
}

bool TableRow::Next(std::string_view& text) {
    const char* at = text.data();
    const char* const end = at + text.size();
    while (at != end && (*at == '\n' || *at == '\r')) at++;
    if (at == end) return false;
    place++;
    starts.clear();
    starts.push_back(at);
    for (; at != end; at++) {
        if (static_cast<unsigned char>(*at) > '\r') continue; // true for most characters, so this is checked first
        if (*at == '\t')
            starts.push_back(at + 1);
        else if (*at == '\n' || *at == '\r')
            break;
    }
    // Cells end one character before the next start, so the line's end is treated like one more
    // tab. "a\tb\n" gives the starts 0, 2 and 4, thus the cells [0, 1) and [2, 3).
    starts.push_back(at + 1);
    // The rest still begins with the line break, which the next call skips.
    text = {at, end};
    return true;
}

bool Detail::ReadTable(std::string_view text, RowIds ids, bool skipsBadRows, RowReader reader, void* each) {
    const int leastId = ids == RowIds::EndBelowOne ? 1 : 0;
    TableRow row;
    while (row.Next(text)) {
        const bool isComment = Contains(row[0].Text(), ";");
        if (isComment) continue;
        try {
            if (ids != RowIds::Any) row.id = row[0].Int();
            const bool isBelow = ids != RowIds::Any && row.id < leastId;
            if (isBelow && ids == RowIds::SkipNegative) continue;
            // The ending row isn't counted: after the ids 1, 2 and 0 with EndBelowOne, number
            // stays 1.
            if (isBelow) return false;
            ++row.number; // also for a row that then can't be read
            if (!reader(each, row)) return false;
        } catch (const std::exception& error) {
            if (!skipsBadRows) throw std::runtime_error(fmt::format("{} : {}", error.what(), row.Text()));
            Log::Error(" : {}", row.Text()); // the row is left out; people search logs for lines that begin like this
        }
    }
    return true;
}

static std::vector<const TableResource*>& Resources() {
    // Made on first use, because the registering objects are statics of several source files,
    // whose order of construction isn't fixed.
    static std::vector<const TableResource*> resources;
    return resources;
}

TableResource::TableResource(const char* name, std::function<void(std::string_view)> reader)
    : name(name), reader(std::move(reader)) {
    Resources().push_back(this);
}

bool TableResource::Read(std::string_view name, std::string_view text) {
    bool isKnown = false;
    for (const TableResource* resource : Resources()) {
        // The loop goes on after a match, since several tables may read the same text.
        if (name != resource->name) continue;
        isKnown = true;
        Guarded(resource->name, [&] { resource->reader(text); });
    }
    return isKnown;
}

std::set<std::string_view> TableResource::Names() {
    std::set<std::string_view> names;
    for (const TableResource* resource : Resources()) names.insert(resource->name);
    return names;
}
