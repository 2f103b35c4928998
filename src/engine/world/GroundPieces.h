// The plane on which the ground is painted, seen from above at an angle. It consists of square pieces, which other
// cores paint. They are kept as long as they are near the visible part.
#pragma once

#include "engine/draw/ComesSoftly.h"
#include "engine/world/GroundView.h"

class PixelOrder;
class TileLook;

class GroundPieces {
public:
    // How often the size of painted tiles is halved: 0, 1 or 2 times. That takes less work but shows fewer details.
    static inline int Halvings = 0;

    // A piece is a square with sides of PieceSize pixels. In memory there are some more pixels behind it, since mixing
    // its last pixels also reads their neighbours.
    static constexpr int PieceBits = 8, PieceSize = 1 << PieceBits;
    static constexpr int PixelsOfPiece = PieceSize * (PieceSize + 1) + 32;

    explicit GroundPieces(const GroundView& seen) : ground(seen) {}
    GroundPieces(const GroundPieces&) = delete; // not copied, since the pieces refer to the ground of their painter

    // --- For each frame: Begin, then Use for the visible pieces if others have come into view, and at last AwaitSeen
    // Begins to paint the pieces that have changed. `patienceOfPainter` says how long the frame may wait for pieces
    // (see Painter), and `height` is that of the picture.
    void Begin(const Color& behind, std::optional<double> patienceOfPainter, int height);
    bool IsEmpty() const { return pieces.empty(); }
    // Counts the piece as visible, and begins to paint it if it's new. Returns its pixels, which may still be empty.
    const uint32_t* Use(int column, int row);
    void PaintAhead(); // begins to paint some pieces beside the visible ones
    // Waits for the visible pieces, and returns the ground's opacity, 0 to 1. Pieces that are late get a single colour.
    float AwaitSeen();
    // A new number whenever pieces have got other pixels, which Use then returns.
    uint64_t Version() const { return version; }

    // --- The plane
    struct Point { // in pixels
        float U = 0, V = 0;
        bool IsGround = false;
        bool operator==(const Point&) const = default;
    };
    Point PointAt(Vector2 viewportPoint) const { return PointAt(viewportPoint, tileSize); }
    float PixelsPerUnit() const { return static_cast<float>(seenWidth) / ground.TileWidth(); } // changes only in steps
    int Count() const { return static_cast<int>(pieces.size() + inNewSize.size()); } // number of pieces in memory

private:
    // The place of a piece on the plane, with rows that grow downwards.
    struct Place {
        int Column = 0, Row = 0;
        bool operator==(const Place&) const = default;
    };
    struct Places {
        int Left, Upper, Right, Lower;
        bool Has(const Place& place) const {
            return place.Column >= Left && place.Column <= Right && place.Row >= Upper && place.Row <= Lower;
        }
    };
    struct HashPlace {
        size_t operator()(const Place& place) const {
            return static_cast<uint64_t>(static_cast<uint32_t>(place.Column)) << 32 | static_cast<uint32_t>(place.Row);
        }
    };
    using Pixels = std::shared_ptr<uint32_t[]>;
    using Orders = std::vector<std::shared_ptr<PixelOrder>>;
    struct TileSize {
        int Width = 0, Height = 0;
    };
    struct Piece {
        // Begins to paint it. Until that is done, it shows its old pixels; a new piece is blank.
        void Begin(Pixels pixels, std::shared_ptr<PixelOrder> order) {
            Coming = std::move(pixels);
            Painting = std::move(order);
            IsOutdated = false;
            if (!Shown) Shown = Coming;
        }
        // A blank piece is late: it shows a single colour, which fades into the piece once that is painted.
        void ShowColor(const Pixels& inColor, uint32_t color) {
            Shown = inColor;
            ShowsColor = true;
            FadesFrom = color;
            Softly = {};
            Softly.MarkLate();
        }
        // It is painted, and shows that from now on.
        void TakeUp() {
            Shown = std::move(Coming);
            ShowsColor = false;
            Painting = nullptr;
            Softly = {};
        }
        bool IsBlank() const { return Shown == Coming; } // whether it shows nothing yet
        bool IsMissing() const;                          // blank, and still being painted

        Pixels Shown;
        Pixels Coming;                        // the pixels that are being painted
        std::shared_ptr<PixelOrder> Painting; // null if the piece isn't being painted
        ComesSoftly Softly{};                 // how far a late piece has faded in
        bool ShowsColor = false;              // Shown is in a single colour, and other late pieces show it, too
        uint32_t FadesFrom = 0;               // the colour from which it fades
        bool IsOutdated = false;              // the map has changed there, so the piece must be painted again
        // Numbers of the last frames in which it was wanted, and in which Use was called for it. That isn't done while
        // the camera stands still: see IsInSight.
        int WantedIn = 0, UsedIn = 0;
    };

    bool IsInSight(const Piece& piece) const { return piece.UsedIn >= lastFrameOfUse; }

    // --- The cells of the map on the plane. The plane shows the map turned by 45 degrees: x - y grows to the right,
    // and x + y away from the viewer.
    struct Diagonal {
        int Right, Away;
        static Diagonal Of(int x, int y) { return {x - y, x + y}; }
        bool IsCell() const { return (Away + Right) % 2 == 0; } // every second one is only a corner between cells
        int X() const { return (Away + Right) / 2; }
        int Y() const { return (Away - Right) / 2; }
    };
    struct Span {
        int First, Last;
        bool Meets(const Span& other) const { return First <= other.Last && other.First <= Last; }
    };
    // What a piece reads: the cells that it shows, and as many more at each side as its edges need of their neighbours.
    struct Cells {
        Span Right, Away;
        static constexpr int Beside = 2;
        bool Meet(const GroundView::Area& area) const;
    };
    static Cells CellsOf(const Place& place, const TileSize& ofTiles);

    // --- Painting. First LookUp collects what a piece shows, then another core paints it (GroundPieces_Painting.cpp).
    struct Unpainted {
        std::weak_ptr<uint32_t[]> To; // gone if the piece was forgotten before anybody has painted it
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
    void Order(Piece& piece, const Place& place, const TileSize& ofTiles);
    Unpainted LookUp(const Place& place, const TileSize& ofTiles) const;
    static void Paint(const Unpainted& piece);
    void TakeUpPainted();
    static void MixIn(const std::vector<Piece*>& late);

    // --- Waiting
    Orders MissingInSight() const;
    static void Await(const Orders& orders, double seconds);
    bool IsElsewhere(size_t missing) const;
    void ColorLatePieces();
    uint32_t ColorBeside(const Place& late) const;

    // --- Pieces that are no longer right (GroundPieces_Changes.cpp)
    void ForgetWrongOnes(const Color& behind);
    void ForgetChanges();
    void ForgetFarOnes();
    void ForgetAll();
    void PaintAnew();   // paints the outdated pieces again
    void HaveChanged(); // call it when visible pieces were removed or have other pixels

    // --- The size of the tiles that are painted on the pieces (GroundPieces_Size.cpp)
    void ChooseTileSize(int height);
    void PaintInSize(int width);
    Point PointAt(Vector2 viewportPoint, const TileSize& ofTiles) const;
    Places InSight(const TileSize& ofTiles) const;

    // Number of frames from one call to the next that paints pieces beside the visible ones.
    static constexpr int AheadEvery = 3;
    static constexpr size_t MostPieces = 60; // with more than that, those far away are forgotten
    // Number of pieces that are begun in a frame if old ones can be shown meanwhile.
    static constexpr int MostInAFrame = 16;

    const GroundView& ground;
    Color background;                       // the colour behind the ground
    std::vector<GroundView::Layer> painted; // the tile maps that the pieces show
    int frame = 0;
    int lastFrameOfUse = 0; // when Use was last called
    uint64_t version = 1;

    // While the size of the tiles changes, the pieces in the new size wait until all of them are painted.
    std::unordered_map<Place, Piece, HashPlace> pieces, inNewSize;
    TileSize tileSize, newSize; // of the tiles in `pieces` and in `inNewSize`
    int seenWidth = 0;          // width of a tile in the middle of the picture, in pixels

    std::optional<double> patience; // how many seconds a frame may last; with it, no frame waits for all pieces
    Orders ordered;                 // orders that no core was given yet
    // The whole ground, when the camera has jumped to another place: it isn't shown until all that is in sight is
    // painted.
    ComesSoftly elsewhere;
    // When only a few pieces are late, they are shown in a single colour.
    struct SingleColor {
        Pixels All; // in that colour; all late pieces share them
        uint32_t Color = 0;
    } lateColor;

    // The last results of Use, as the next call mostly wants the same piece. There is one for each combination of odd
    // and even column and row.
    struct Used {
        int Frame = 0, Column = 0, Row = 0;
        const uint32_t* Pixels = nullptr;
    } recent[4];
};
