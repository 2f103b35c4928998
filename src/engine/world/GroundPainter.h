// Paints the ground as a camera sees it, in true perspective. Tiles are drawn once, as seen slanted from above, into a
// plane of square pieces that are kept; a frame then only looks up its pixels there, and only where it has none yet.
#pragma once

#include "engine/draw/ComesSoftly.h"
#include "engine/draw/PixelSteps.h"
#include "engine/world/Camera.h"
#include "engine/world/Tilemap.h"

class Painter;
class PixelOrder;
class TileLook;

class GroundPainter {
public:
    // Tiles are painted at a half or a quarter of the size at which they are seen: less to do, but less to see.
    static inline int Halvings = 0;

    // Which variant of its ground a tile shows; neighbours have different ones, whatever the direction.
    static uint32_t Scatter(int x, int y);

    // Where the seen tile maps lie; taken anew in every frame.
    void Begin(const Camera& camera, int width, int height);
    void Draw(Painter& painter);

    // The tile of a cell, or none when every map leaves it out. Cells count from the world's origin.
    struct Spot {
        bool IsThere;
        const Tile* Look;
        const Tilemap* Map = nullptr; // none where the ground is no map's
        bool Shows(Tilemap::Part part) const { return IsThere && (!Map || Map->Shows(part)); }
    };
    Spot At(int x, int y) const;
    Vector3 CellCenter(int x, int y) const;
    // The cells that may be in sight.
    struct Area {
        int Left = 0, Bottom = 0, Right = -1, Top = -1;
        bool operator==(const Area&) const = default;
    };
    const Area& InSight() const { return inSight; }
    // Where a point of the viewport shows the ground; none above the horizon.
    std::optional<Vector3> GroundAt(Vector2 viewportPoint) const;
    float PixelsPerUnit() const { return static_cast<float>(seenWidth) / (cell.X * Diagonal); } // changes in steps
    float Focus() const { return focus; }                                        // distance of the ground in the middle
    int Pieces() const { return static_cast<int>(pieces.size() + next.size()); } // that take memory

    // It is painted in square pieces of so many pixels. In memory some more follow: the last ones have neighbours, too.
    static constexpr int PieceBits = 8, PieceSize = 1 << PieceBits;
    static constexpr int PixelsOfPiece = PieceSize * (PieceSize + 1) + 32;
    // The picture shows it in blocks. Within one the ground is as good as level.
    static constexpr int BlockHeight = 16;

private:
    // --- The view and what lies in it, taken anew in every frame
    struct Layer {
        const Tilemap* Map;
        uint64_t Version;
        int Left, Bottom; // cell of the world that its cell 0, 0 lies on
        Area Cells;       // that it covers
        bool operator==(const Layer&) const = default;
    };
    void TakeUpMaps(const Camera& camera);
    std::optional<Vector3> LookAtMiddle();
    void FindInSight(const std::optional<Vector3>& middle);

    static constexpr float Diagonal = 1.41421f; // of a tile, by its side: so wide it is seen
    std::optional<Camera::View> view;
    std::vector<Layer> layers;
    Color background;
    Vector2 cell{1.5f, 1.5f};
    float level = 0; // height of the ground around the middle
    float focus = 1;
    bool isFlat = true, hasGround = false;
    Area inSight;
    int frame = 0;

    // --- Pieces of the plane, as they are painted and kept
    static constexpr int AheadEvery = 3;     // frames a piece beside those in sight is painted
    static constexpr size_t MostPieces = 60; // that are kept without being in sight
    static constexpr int MostInAFrame = 16;  // are begun where others stand for them until then
    struct Piece {
        std::shared_ptr<uint32_t[]> Pixels;
        int UsedIn = 0, SeenIn = 0; // frames: the last that kept it, and that showed it
        // Until it is painted, or painted anew: then the last pixels stand for the next ones.
        std::shared_ptr<PixelOrder> Painting;
        std::shared_ptr<uint32_t[]> Next;
        bool IsBlank() const { return Pixels == Next; } // nothing can be shown there before its first painting is
        bool IsOutdated = false;
        ComesSoftly Softly{};  // where it was late
        uint32_t StandsIn = 0; // the colour that is seen until then
    };
    // What a piece shows is looked up before another core paints it.
    struct Unpainted {
        std::shared_ptr<uint32_t[]> Pixels;
        Color Background;
        Vector2 TileSize;
        struct Ground {
            const TileLook* Look;
            int X, Y;
            Vector2 Center;
            bool HasDetails;
            std::array<const TileLook*, 8> Around;
        };
        std::vector<Ground> Tiles;
    };
    struct TileSize {
        int Width = 0, Height = 0;
    };
    const uint32_t* Find(int column, int row); // its pixels; a new one is ordered
    void Order(Piece& piece, int column, int row, const TileSize& ofTiles);
    Unpainted LookUp(int column, int row, const TileSize& ofTiles) const;
    static void Paint(const Unpainted& piece);
    void TakeUpPainted();
    static void MixIn(const std::vector<Piece*>& coming);
    float AwaitSeen();
    void Await(double seconds);
    bool IsElsewhere() const;
    bool StandIn();
    uint32_t ColorBeside(int column, int row) const;
    void PaintAhead();
    void PaintAnew();                                  // where the map has changed
    void LookAgain();                                  // which pieces are in sight
    void Forget();                                     // what was painted
    void ForgetChanges(const std::vector<Layer>& now); // only where maps have come, gone or changed
    void ChooseTileSize(int height);
    void PaintInSize(int width);
    Area PiecesInSight(const TileSize& ofTiles) const;

    std::unordered_map<uint64_t, Piece> pieces, next; // the latter in another size of the tiles
    std::vector<Layer> painted;                       // in sight when they were
    int seenWidth = 0;                                // of a tile in the middle of the picture
    TileSize tileSize, nextSize;                      // as they are painted, and as they will be
    int placedIn = 0;                                 // the last frame that had other pieces in sight
    std::optional<double> patience; // of the painter: with one, what has changed is painted while the frames go on
    std::vector<std::shared_ptr<PixelOrder>> ordered, awaited; // that no core has begun yet; in sight
    std::vector<std::shared_ptr<PixelOrder>> missing;          // of those in sight; meanwhile none is shown
    std::shared_ptr<uint32_t[]> plain;                         // stands in for what isn't painted in time
    uint32_t plainColor = 0;
    ComesSoftly softly; // all of them, after that
    struct {
        int Frame = 0, Column = 0, Row = 0;
        const uint32_t* Pixels = nullptr;
    } lastFound[4]; // by odd and even places: neighbouring blocks mostly lie in the same pieces

    // --- Blocks of the picture, which show them
    // A corner of a block, on the plane.
    struct Corner {
        float U = 0, V = 0;
        bool IsGround = false;
        bool operator==(const Corner&) const = default;
    };
    struct Block {
        int Left = 0, Top = 0;    // the first piece that it touches
        int Across = 0, Down = 0; // and how many; none where no ground is drawn
        const uint32_t* Pieces[4] = {};
    };
    int ChooseBlockWidth(int width) const;
    Corner CornerAt(Vector2 viewportPoint, const TileSize& ofTiles) const;
    bool PlaceCorners(int width, int height);
    Block BlockAt(const Corner* upper, const Corner* lower);
    void DrawBlock(const PixelArea& area) const;

    std::optional<Camera::View> drawnView; // that they were placed for
    float drawnLevel = 0;
    int blockWidth = 0;
    int columns = 0, rows = 0;
    std::vector<Corner> corners, placed; // the latter while they are placed anew
    std::vector<Block> blocks;
    uint64_t look = 0;    // another number whenever they lie elsewhere
    bool isWhole = false; // ground everywhere
};
