/*
 * Keeps tile maps and reads them from text. Tilemap::Read, BoundsIn and TileLooks::Read share
 * ReadHead, which consumes the lines above the rows and hands each tile line to a callback, so
 * each caller keeps just what it needs. Tilemap then fills its whole grid, while TileLooks only
 * notes where each row stands in the text and looks letters up on demand. Names become pointers to
 * shared objects, so equal names can be compared by address. Changes to a Tilemap take their
 * version from one counter for all maps.
 */
#include "engine/world/Tilemap.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/world/Shown.h"

COMPONENT(Tilemap, Component, FIELDS(IsSeen), ACTIONS())

template <typename Kind> // Tile or TileLookName
static const Kind* TheOneNamed(std::string_view name) {
    if (name.empty()) return nullptr;
    // Each Kind has its own list, because each instance of the template has its own static.
    // Nothing is erased from it, and the unique_ptr keeps an object in place, so pointers handed
    // out earlier stay valid when names are added.
    static std::map<std::string, std::unique_ptr<Kind>, std::less<>> known;
    auto found = known.find(name);
    if (found == known.end())
        found = known.emplace(std::string(name), std::make_unique<Kind>(Kind{std::string(name)})).first;
    return found->second.get();
}
const Tile* Tile::Named(std::string_view name) {
    return TheOneNamed<Tile>(name);
}
const TileLookName* TileLookName::Named(std::string_view name) {
    return TheOneNamed<TileLookName>(name);
}

// It is counted up before each use, which leaves 0 to maps that were never changed.
static uint64_t latestVersion = 0;

void Tilemap::Enabled() {
    Shown<Tilemap>::Add(this);
}
void Tilemap::Disabled() {
    Shown<Tilemap>::Remove(this);
}

void Tilemap::SetBounds(const Bounds& newBounds) {
    bounds = newBounds;
    // Clamping has to come before the product below, where a negative side would turn into a huge
    // size. A side of 0 gives an empty grid, in which Contains is false for every cell.
    bounds.Width = std::clamp(bounds.Width, 0, MaxSide);
    bounds.Height = std::clamp(bounds.Height, 0, MaxSide);
    tiles.assign(static_cast<size_t>(bounds.Width) * bounds.Height, nullptr);
    looks.clear();
    version = ++latestVersion;
}

size_t Tilemap::IndexOf(int x, int y) const {
    // With bounds that begin at (10, 20) and are 4 wide, the cell (12, 21) has the index 1 * 4 + 2
    // = 6.
    return static_cast<size_t>(y - bounds.Y) * bounds.Width + (x - bounds.X);
}
const Tile* Tilemap::TileAt(int x, int y) const {
    return bounds.Contains(x, y) ? tiles[IndexOf(x, y)] : nullptr;
}
void Tilemap::SetTile(int x, int y, const Tile* tile) {
    if (!bounds.Contains(x, y)) return;
    tiles[IndexOf(x, y)] = tile;
    version = ++latestVersion;
}

const TileLookName* Tilemap::LookAt(int x, int y) const {
    return bounds.Contains(x, y) && !looks.empty() ? looks[IndexOf(x, y)] : nullptr;
}
void Tilemap::SetLook(int x, int y, const TileLookName* look) {
    if (!bounds.Contains(x, y)) return;
    // The first look gives the list its full size, with null for all other cells. After that the
    // sizes are equal and this does nothing.
    looks.resize(tiles.size());
    looks[IndexOf(x, y)] = look;
    version = ++latestVersion;
}

void Tilemap::ShowPart(Part part, bool on) {
    // Setting the same state again keeps the version, so nobody who compares versions sees a
    // change.
    if (shown[part] == on) return;
    shown[part] = on;
    version = ++latestVersion;
}

void Tilemap::CopiedFrom(const Component& original, const CopyMap&) {
    const auto& other = static_cast<const Tilemap&>(original);
    bounds = other.bounds;
    tiles = other.tiles;
    looks = other.looks;
    shown = other.shown;
    // The copy gets a number of its own, since both maps can change separately from now on.
    version = ++latestVersion;
}

namespace {
std::string_view TakeLine(std::string_view& text) {
    size_t end = std::min(text.find('\n'), text.size());
    std::string_view line = text.substr(0, end);
    // In a last line without a line break, end is already the size of the text, and end + 1 would
    // remove more than there is.
    text.remove_prefix(std::min(end + 1, text.size()));
    if (!line.empty() && line.back() == '\r') line.remove_suffix(1);
    return line;
}
std::string_view TakeWord(std::string_view& line) {
    // A line of nothing but spaces is removed whole, and the word is empty.
    line.remove_prefix(std::min(line.find_first_not_of(' '), line.size()));
    std::string_view word = line.substr(0, line.find(' '));
    line.remove_prefix(word.size());
    return word;
}

// Reads the lines above the rows, and removes them from the text. Returns an empty text, or what is wrong.
template <typename Told> // called with the letter of a tile, its name and its look
std::string_view ReadHead(std::string_view& text, Tilemap::Bounds& bounds, const Told& told) {
    for (;;) {
        if (text.empty()) return "it has no rows";
        std::string_view line = TakeLine(text);
        const std::string_view word = TakeWord(line);
        // TakeLine has already removed this line, so the text now begins with the row of the
        // highest y. It may also be empty here, which is no error.
        if (word == "rows") return {};
        if (word == "bounds") {
            for (int* value : {&bounds.X, &bounds.Y, &bounds.Width, &bounds.Height}) {
                std::optional<int> number = ParseNumber<int>(TakeWord(line));
                if (!number) return "its bounds need four numbers";
                *value = *number;
            }
            // This must be checked here, because the callers reserve memory by these sizes right
            // after. Without a line of bounds they stay 0.
            if (bounds.Width < 0 || bounds.Height < 0 || bounds.Width > Tilemap::MaxSide ||
                bounds.Height > Tilemap::MaxSide)
                return "it is too large";
        } else if (word == "tile") {
            const std::string_view letter = TakeWord(line);
            if (letter.size() != 1) return "a tile is told by one letter";
            // Without a comma the whole rest of the line is the tile's name, and the look gets an
            // empty one, for which Named returns null.
            const size_t comma = std::min(line.find(','), line.size());
            told(static_cast<uint8_t>(letter[0]), Tile::Named(Trim(line.substr(0, comma))),
                 TileLookName::Named(Trim(line.substr(std::min(comma + 1, line.size())))));
        } else if (!word.empty() && word[0] != '/') {
            return "a line begins with an unknown word";
        }
    }
}
} // namespace

bool Tilemap::Read(std::string_view text) {
    auto fail = [](std::string_view why) {
        Log::Error("A tile map can't be read: {}", why);
        return false;
    };
    Bounds read;
    std::array<const Tile*, 256> meaning{};
    std::array<bool, 256> isKnown{};
    // The dot is known from the start but keeps its null meaning, so it leaves a cell without a
    // tile.
    isKnown['.'] = true;
    const std::string_view why = ReadHead(text, read, [&](uint8_t letter, const Tile* name, const TileLookName*) {
        meaning[letter] = name;
        isKnown[letter] = true;
    });
    if (!why.empty()) return fail(why);
    // The rows are read into a separate list, so that a bad letter further down leaves the map as
    // it was.
    std::vector<const Tile*> made(static_cast<size_t>(read.Width) * read.Height, nullptr);
    // The text begins with the highest y and the list with the lowest, so the last row is filled
    // first. In a map of 4 by 2, the first line goes to the indexes 4 to 7.
    for (int row = read.Height - 1; row >= 0 && !text.empty(); --row) {
        // What goes beyond the width is cut off before its letters are checked.
        const std::string_view line = TakeLine(text).substr(0, static_cast<size_t>(read.Width));
        const Tile** const to = made.data() + static_cast<size_t>(row) * read.Width;
        for (size_t column = 0; column < line.size(); ++column) {
            const auto letter = static_cast<uint8_t>(line[column]);
            if (!isKnown[letter]) return fail("a row has a letter without a meaning");
            to[column] = meaning[letter];
        }
    }
    bounds = read;
    tiles = std::move(made);
    looks.clear();
    version = ++latestVersion;
    return true;
}

std::optional<Tilemap::Bounds> Tilemap::BoundsIn(std::string_view text) {
    Bounds read;
    const std::string_view why = ReadHead(text, read, [](uint8_t, const Tile*, const TileLookName*) {});
    return why.empty() ? std::optional(read) : std::nullopt;
}

void TileLooks::Read(std::string map) {
    text = std::move(map);
    bounds = {};
    looks = {};
    rows.clear();
    std::string_view left = text;
    // After a failure the bounds may already be set, but rows is still empty, and At returns null
    // because of that.
    if (!ReadHead(left, bounds, [&](uint8_t letter, const Tile*, const TileLookName* look) {
             looks[letter] = look;
         }).empty())
        return;
    rows.resize(static_cast<size_t>(bounds.Height));
    for (size_t row = rows.size(); row-- > 0 && !left.empty();) {
        // What is left is the tail of the text, so the difference of the sizes is the place where
        // this row begins. It must be taken before TakeLine moves on.
        rows[row].From = text.size() - left.size();
        rows[row].Length = TakeLine(left).size();
    }
}
const TileLookName* TileLooks::At(int x, int y) const {
    if (!bounds.Contains(x, y) || rows.empty()) return nullptr;
    const Row& row = rows[static_cast<size_t>(y - bounds.Y)];
    const auto column = static_cast<size_t>(x - bounds.X);
    // Cells beyond the end of a short line have no look. Rows that the text lacks have the length
    // 0 and end up here too.
    return column < row.Length ? looks[static_cast<uint8_t>(text[row.From + column])] : nullptr;
}
