// A map of tiles. It says what they mean, such as "Block" for a wall or "Fishing" for a place to fish, or how they
// look.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

// What a tile means. All tiles with the same name are the same object, which is never deleted.
struct Tile {
    std::string Name;
    static const Tile* Named(std::string_view name); // null for an empty name
};
// The same for the look of a tile, such as "Stone" or "Grass Pine".
struct TileLookName {
    std::string Name;
    static const TileLookName* Named(std::string_view name);
};

class Tilemap : public Component {
public:
    struct Bounds {
        int X = 0, Y = 0, Width = 0, Height = 0;
        bool operator==(const Bounds&) const = default;
        bool Contains(int x, int y) const { return x >= X && y >= Y && x - X < Width && y - Y < Height; }
    };
    const Bounds& CellBounds() const { return bounds; }
    // All tiles within the bounds, row by row, beginning with the lowest x and y. Null where there is no tile.
    const std::vector<const Tile*>& Tiles() const { return tiles; }
    const Tile* TileAt(int x, int y) const; // also null outside of the bounds

    // Removes all tiles and looks, and sets new bounds.
    void SetBounds(const Bounds& newBounds);
    void SetTile(int x, int y, const Tile* tile); // does nothing outside of the bounds

    // Reads a map from a text. The text begins with the bounds: x, y, width and height. Then there is a line for each
    // kind of tile, with the letter that stands for it, and then the rows, beginning with the highest y. A "." is a
    // cell without a tile, and so is a missing end of a row. Above the rows, lines that begin with "/" are remarks.
    //
    //     bounds 0 0 4 2
    //     tile # Block, Stone Pine
    //     tile f Fishing
    //     tile = , Stone
    //     rows
    //     ##ff
    //     #=..
    //
    // After the comma comes the look of the tile, see TileLooks. If the text isn't a map, the reason is logged, the map
    // stays as it was, and the result is false.
    bool Read(std::string_view text);
    // The bounds alone; empty if the text isn't a map.
    static std::optional<Bounds> BoundsIn(std::string_view text);

    static constexpr int MaxSide = 4096;

    // True for a map of looks, from which the field is drawn. Other maps are invisible.
    bool IsSeen = false;
    const TileLookName* LookAt(int x, int y) const; // null outside of the bounds, and where none was set
    void SetLook(int x, int y, const TileLookName* look);
    // The parts of such a map that can be shown separately: the ground, its details (such as grass, flowers and
    // pebbles), and the things on it.
    enum Part { Ground, Details, Things };
    void ShowPart(Part part, bool on);
    bool Shows(Part part) const { return shown[part]; }
    // A new number after each change of what is drawn. Two maps never have the same one.
    uint64_t Version() const { return version; }

    Tilemap() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    size_t IndexOf(int x, int y) const; // in the list of tiles, for a cell within the bounds

    Bounds bounds;
    std::vector<const Tile*> tiles;
    std::vector<const TileLookName*> looks; // empty until one is set
    std::array<bool, 3> shown{true, true, true};
    uint64_t version = 0;
};

// The looks of tiles in a map's text. Most tiles of a large map are never seen, so this only reads a look when somebody
// asks for it.
class TileLooks {
public:
    void Read(std::string map);                 // the same text that Tilemap reads
    const TileLookName* At(int x, int y) const; // null if the text gives no look for the tile

private:
    std::string text;
    Tilemap::Bounds bounds;
    std::array<const TileLookName*, 256> looks{}; // by the letter of the tile
    struct Row {
        size_t From = 0, Length = 0;
    };
    std::vector<Row> rows; // their places in the text, beginning with the lowest row
};
