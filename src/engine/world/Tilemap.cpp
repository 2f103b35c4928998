#include "engine/world/Tilemap.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/world/Shown.h"

COMPONENT(Tilemap, Component, FIELDS(IsSeen), ACTIONS())

const Tile* Tile::Named(std::string_view name) {
    if (name.empty()) return nullptr;
    static std::map<std::string, std::unique_ptr<Tile>, std::less<>> known;
    auto found = known.find(name);
    if (found == known.end())
        found = known.emplace(std::string(name), std::make_unique<Tile>(Tile{std::string(name)})).first;
    return found->second.get();
}

namespace {
uint64_t version = 1;
}

uint64_t Tilemap::Version() {
    return version;
}
void Tilemap::Enabled() {
    Shown<Tilemap>::Add(this);
    ++version;
}
void Tilemap::Disabled() {
    Shown<Tilemap>::Remove(this);
    ++version;
}

void Tilemap::SetBounds(const Bounds& newBounds) {
    bounds = newBounds;
    bounds.Width = std::clamp(bounds.Width, 0, MaxSide);
    bounds.Height = std::clamp(bounds.Height, 0, MaxSide);
    tiles.assign(static_cast<size_t>(bounds.Width) * bounds.Height, nullptr);
    ++version;
}

const Tile* Tilemap::TileAt(int x, int y) const {
    return bounds.Contains(x, y) ? tiles[static_cast<size_t>(y - bounds.Y) * bounds.Width + (x - bounds.X)] : nullptr;
}
void Tilemap::SetTile(int x, int y, const Tile* tile) {
    if (!bounds.Contains(x, y)) return;
    tiles[static_cast<size_t>(y - bounds.Y) * bounds.Width + (x - bounds.X)] = tile;
    ++version;
}

void Tilemap::CopiedFrom(const Component& original, const CopyMap&) {
    const auto& other = static_cast<const Tilemap&>(original);
    bounds = other.bounds;
    tiles = other.tiles;
}

namespace {
std::string_view TakeLine(std::string_view& text) {
    size_t end = std::min(text.find('\n'), text.size());
    std::string_view line = text.substr(0, end);
    text.remove_prefix(std::min(end + 1, text.size()));
    if (!line.empty() && line.back() == '\r') line.remove_suffix(1);
    return line;
}
std::string_view TakeWord(std::string_view& line) {
    line.remove_prefix(std::min(line.find_first_not_of(' '), line.size()));
    std::string_view word = line.substr(0, line.find(' '));
    line.remove_prefix(word.size());
    return word;
}
} // namespace

bool Tilemap::Read(std::string_view text, Part part) {
    auto fail = [](std::string_view why) {
        Log::Error("A tile map can't be read: {}", why);
        return false;
    };
    Bounds read;
    std::array<const Tile*, 256> meaning{};
    std::array<bool, 256> isKnown{};
    isKnown['.'] = true;
    for (;;) {
        if (text.empty()) return fail("it has no rows");
        std::string_view line = TakeLine(text);
        std::string_view word = TakeWord(line);
        if (word == "rows") break;
        if (word == "bounds") {
            for (int* value : {&read.X, &read.Y, &read.Width, &read.Height}) {
                std::optional<int> number = ParseNumber<int>(TakeWord(line));
                if (!number) return fail("its bounds need four numbers");
                *value = *number;
            }
            if (read.Width < 0 || read.Height < 0 || read.Width > MaxSide || read.Height > MaxSide)
                return fail("it is too large");
        } else if (word == "tile") {
            std::string_view letter = TakeWord(line);
            if (letter.size() != 1) return fail("a tile is told by one letter");
            const size_t comma = std::min(line.find(','), line.size());
            line = part == Part::Names ? line.substr(0, comma) : line.substr(std::min(comma + 1, line.size()));
            meaning[static_cast<uint8_t>(letter[0])] = Tile::Named(Trim(line));
            isKnown[static_cast<uint8_t>(letter[0])] = true;
        } else if (!word.empty() && word[0] != '/') {
            return fail(word);
        }
    }
    std::vector<const Tile*> made(static_cast<size_t>(read.Width) * read.Height, nullptr);
    for (int row = read.Height - 1; row >= 0 && !text.empty(); --row) {
        std::string_view line = TakeLine(text);
        const Tile** to = made.data() + static_cast<size_t>(row) * read.Width;
        for (size_t x = 0; x < line.size() && x < static_cast<size_t>(read.Width); ++x) {
            uint8_t letter = static_cast<uint8_t>(line[x]);
            if (!isKnown[letter]) return fail("a row has a letter without a meaning");
            to[x] = meaning[letter];
        }
    }
    bounds = read;
    tiles = std::move(made);
    ++version;
    return true;
}
