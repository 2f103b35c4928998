// The plane on which the ground is painted once, as seen slanted from above. Square pieces of it are painted by other
// cores, and kept as long as they lie near what is in sight.
#pragma once

#include "engine/draw/ComesSoftly.h"
#include "engine/world/GroundView.h"

class PixelOrder;
class TileLook;

class GroundPieces {
public:
    // Tiles are painted at a half or a quarter of the size at which they are seen: less to do, but less to see.
    static inline int Halvings = 0;

    // Pieces are squares of so many pixels. In memory some more follow: the last ones have neighbours, too.
    static constexpr int PieceBits = 8, PieceSize = 1 << PieceBits;
    static constexpr int PixelsOfPiece = PieceSize * (PieceSize + 1) + 32;

    explicit GroundPieces(const GroundView& seen) : ground(seen) {}
    GroundPieces(const GroundPieces&) = delete; // they look at the ground of their painter

    // --- A frame, in this order
    // Begins to paint what has changed. A picture of that height waits for pieces as its painter's patience says.
    void Begin(const Color& behind, std::optional<double> patienceOfPainter, int height);
    bool HaveChanged() { return std::exchange(haveChanged, false); } // since the last question: find them anew
    void ForgetFarOnes();
    bool IsEmpty() const { return pieces.empty(); }
    void SeeOthers() { placedIn = frame; }     // the picture shows other pieces than the last one did
    const uint32_t* Find(int column, int row); // for each piece in sight: its pixels, or those that will be
    void PaintAhead();                         // beside those in sight
    float AwaitSeen();                         // how much is seen of the ground, from 0 to 1
    bool StandIn();                            // one colour for pieces that are late; true when there are any

    // --- The plane
    struct Point { // in pixels
        float U = 0, V = 0;
        bool IsGround = false;
        bool operator==(const Point&) const = default;
    };
    Point PointAt(Vector2 viewportPoint) const { return PointAt(viewportPoint, tileSize); }
    float PixelsPerUnit() const { return static_cast<float>(seenWidth) / ground.TileWidth(); } // changes in steps
    int Count() const { return static_cast<int>(pieces.size() + next.size()); }                // that take memory

private:
    using Pixels = std::shared_ptr<uint32_t[]>;
    using Orders = std::vector<std::shared_ptr<PixelOrder>>;
    struct TileSize {
        int Width = 0, Height = 0;
    };
    struct Piece {
        Pixels Shown;                         // the same as the next ones until those are painted for the first time
        Pixels Next;                          // what is being painted
        std::shared_ptr<PixelOrder> Painting; // null when nothing is
        bool IsBlank() const { return Shown == Next; } // it was never painted
        bool IsOutdated = false;                       // the map has changed there; to be painted anew
        int UsedIn = 0, SeenIn = 0;                    // the last frame that kept it, and that showed it
        // One colour stands in for a piece that is late, and turns into it once it is painted.
        ComesSoftly Softly{};
        uint32_t StandsIn = 0;
    };

    // --- Painting: what a piece shows is looked up before another core paints it (GroundPieces_Painting.cpp)
    struct Unpainted {
        Pixels To;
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
    void Order(Piece& piece, int column, int row, const TileSize& ofTiles);
    Unpainted LookUp(int column, int row, const TileSize& ofTiles) const;
    static void Paint(const Unpainted& piece);
    void TakeUpPainted();
    static void MixIn(const std::vector<Piece*>& coming);

    // --- Waiting
    void Await(double seconds); // for what is awaited
    bool IsElsewhere() const;
    uint32_t ColorBeside(int column, int row) const;

    // --- What is no longer right
    void ForgetWrongOnes(const Color& behind);
    void ForgetChanges();
    void ForgetAll();
    void PaintAnew(); // what is outdated
    void Change();    // pieces are no longer where they were found

    // --- The size of the tiles on them
    void ChooseTileSize(int height);
    void PaintInSize(int width);
    Point PointAt(Vector2 viewportPoint, const TileSize& ofTiles) const;
    GroundView::Area InSight(const TileSize& ofTiles) const; // columns and rows

    static constexpr int AheadEvery = 3;     // frames a piece beside those in sight is painted
    static constexpr size_t MostPieces = 60; // that are kept without being in sight
    static constexpr int MostInAFrame = 16;  // are begun where others stand for them until then

    const GroundView& ground;
    Color background;                       // behind the ground
    std::vector<GroundView::Layer> painted; // the maps that the pieces show
    int frame = 0, placedIn = 0;            // the latter: the last one that had other pieces in sight
    bool haveChanged = false;

    std::unordered_map<uint64_t, Piece> pieces, next; // the latter in another size of the tiles, until all are there
    TileSize tileSize, nextSize;                      // of both
    int seenWidth = 0;                                // of a tile in the middle of the picture

    // With patience, the frame goes on when its time is over. Then either a few pieces are late and one colour stands
    // in for them, or the camera is suddenly elsewhere: nothing of the ground is shown until all of it is there.
    std::optional<double> patience; // seconds that a frame may last
    Orders ordered;                 // that no core has begun yet
    Orders awaited;                 // by this frame, which shows them
    struct {
        Orders Missing;
        ComesSoftly Softly; // the whole ground, after that
    } elsewhere;
    struct {
        Pixels All; // of that colour; shared by all late pieces
        uint32_t Color = 0;
    } standIn;

    struct {
        int Frame = 0, Column = 0, Row = 0;
        const uint32_t* Pixels = nullptr;
    } lastFound[4]; // by odd and even places: who asks mostly does so for the same pieces
};
