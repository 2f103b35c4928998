// The named tiles of a map. A name is its tile's meaning: "Block" is a wall, "Fishing" a place to fish.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

// Tiles of one name are one and the same; they stay for the whole run.
struct Tile {
    std::string Name;
    static const Tile* Named(std::string_view name); // null for the empty name
};

class Tilemap : public Component {
public:
    struct Bounds {
        int X = 0, Y = 0, Width = 0, Height = 0;
        bool operator==(const Bounds&) const = default;
        bool Contains(int x, int y) const { return x >= X && y >= Y && x - X < Width && y - Y < Height; }
    };
    const Bounds& CellBounds() const { return bounds; }
    // All tiles within the bounds, row by row from the lowest y, x fastest; null where there is none.
    const std::vector<const Tile*>& Tiles() const { return tiles; }
    const Tile* TileAt(int x, int y) const; // null outside, too

    // Empties the map and gives it these bounds.
    void SetBounds(const Bounds& newBounds);
    void SetTile(int x, int y, const Tile* tile); // outside the bounds nothing happens

    // Reads a map as text. First its bounds, then a line for each kind of tile with the letter that stands for it, then
    // the rows from the highest y down, as the map is seen. "." is no tile; a missing end of a row is none, too.
    //
    //     bounds 0 0 4 2
    //     tile # Block, Stone Pine
    //     tile f Fishing
    //     tile = , Stone
    //     rows
    //     ##ff
    //     #=..
    //
    // Behind a comma stands how the tile looks: see TileLooks. False, with the reason in the log and the map left as it
    // was, when the text is no map.
    bool Read(std::string_view text);

    static constexpr int MaxSide = 4096;

    // Its names are looks, such as "Stone" or "Grass Pine", and the field is drawn by them. Other maps aren't seen.
    bool IsSeen = false;
    // Of such a map, its ground is drawn with its details, which are blades, flowers and pebbles, and what stands on
    // it.
    enum Part { Ground, Details, Things };
    void ShowPart(Part part, bool on);
    bool Shows(Part part) const { return shown[part]; }
    // Another one after each change of what is drawn. No two maps have the same.
    uint64_t Version() const { return version; }

    Tilemap() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    Bounds bounds;
    std::vector<const Tile*> tiles;
    std::array<bool, 3> shown{true, true, true};
    uint64_t version = 0;
};

// How the text of a map says that its tiles look. A large map has many that nobody comes to see, so it is only read
// where somebody asks.
class TileLooks {
public:
    void Read(std::string map);         // as Tilemap reads it
    const Tile* At(int x, int y) const; // null where it says nothing

private:
    std::string text;
    Tilemap::Bounds bounds;
    std::array<const Tile*, 256> looks{}; // by the letter
    struct Row {
        size_t From = 0, Length = 0;
    };
    std::vector<Row> rows; // in the text, from the lowest one on
};
