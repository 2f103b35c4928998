// The steps that make up a frame, each of which draws some pixels over those of the earlier steps. All are carried out
// together, and only where the result differs from what the picture already shows. The picture is cut into bands for
// all cores. That can't be seen, since each pixel is calculated on its own.
#pragma once

#include "engine/Standard.h"

typedef struct _cairo_surface cairo_surface_t;

// A new number each time. It stands for a look that can't be described by a key.
uint64_t NewLook();

// The number of a look that follows from some values: a new one whenever they differ from those of the last call.
template <typename Values>
class LookFrom {
public:
    uint64_t Of(Values now) {
        if (look != 0 && last == now) return look;
        last = std::move(now);
        return look = NewLook();
    }

private:
    Values last{};
    uint64_t look = 0;
};

// Finished pixels, from which frames are put together. They never change.
struct KeptPixels {
    // Takes over an image of colours or a mask. Its device offset says where it is, relative to the point at which it
    // is drawn. Equal rows can be stored once: `rows` then has, for each row, the index of the stored one.
    explicit KeptPixels(cairo_surface_t* surface, std::vector<int> rows = {});
    struct Span {
        int First, End;
    };
    // The same for colours, when the caller already knows which part of each row isn't transparent.
    KeptPixels(cairo_surface_t* surface, std::vector<Span> seen, std::vector<int> rows = {});
    ~KeptPixels();
    KeptPixels(const KeptPixels&) = delete;
    KeptPixels& operator=(const KeptPixels&) = delete;

    const uint8_t* Row(int y) const {
        return First + static_cast<size_t>(Rows.empty() ? y : Rows[static_cast<size_t>(y)]) * PerRow;
    }
    size_t Bytes() const;
    // An image with all its rows, for drawing it turned. The caller must destroy it.
    cairo_surface_t* Unfolded() const;

    cairo_surface_t* const Surface;
    const std::vector<int> Rows;
    const uint8_t* First;
    size_t PerRow; // in bytes
    int Width, Height;
    int X, Y; // where the first pixel is, relative to the point at which they are drawn
    bool IsMask;
    uint64_t Number;        // different for all pixels that were ever made
    std::vector<Span> Seen; // for each row of colours, the part that isn't transparent
};
using PixelsRef = std::shared_ptr<const KeptPixels>;

struct PixelBox {
    int Left, Top, Right, Bottom; // the last two are one past the last column and row
    bool IsEmpty() const { return Left >= Right || Top >= Bottom; }
    bool Holds(const PixelBox& other) const {
        return Left <= other.Left && Top <= other.Top && Right >= other.Right && Bottom >= other.Bottom;
    }
    // The part that both cover. It is empty if there is none.
    PixelBox Common(const PixelBox& other) const {
        return {std::max(Left, other.Left), std::max(Top, other.Top), std::min(Right, other.Right),
                std::min(Bottom, other.Bottom)};
    }
};
constexpr PixelBox WholePicture{0, 0, 1 << 20, 1 << 20}; // larger than any; what lies outside of a picture is cut off

constexpr uint32_t OpaqueWhite = 0xFFFFFFFF; // pixels that are multiplied by it stay as they are

// A part of a picture. Its coordinates are those of the whole picture.
struct PixelArea {
    int Left, Top, Right, Bottom;
    uint32_t* Corner; // pixel 0, 0 of the whole picture
    size_t PerRow;    // in pixels
    uint32_t* Row(int y) const { return Corner + static_cast<size_t>(y) * PerRow; }
};
// Calculates the pixels of an area. It is called on several threads at the same time.
using PixelWork = std::function<void(const PixelArea&)>;

struct PixelStep {
    enum Kind : uint8_t {
        Replace, // sets the pixels to the colour
        Fill,    // lays the colour over the pixels
        Copy,
        Stretch,
        Work,
    } Is = Copy;
    bool Covers = false;          // nothing of the earlier steps shows through
    PixelBox Box{};               // the pixels that it draws on
    uint32_t Color = OpaqueWhite; // multiplied by its alpha; pixels of `From` are multiplied by it
    PixelsRef From{};
    int X = 0, Y = 0; // place of its upper left pixel
    // For Stretch: the place in `From` that the picture's pixel 0, 0 shows, and the step to the next pixel.
    double FromX = 0, FromY = 0, StepX = 1, StepY = 1;
    PixelWork Do{};
    uint64_t Look = 0; // for Work: equal for equal results
};

class PixelSteps {
public:
    void SetSize(int newWidth, int newHeight); // forgets everything else
    // If the step replaces the whole picture, all earlier steps are dropped.
    void Add(PixelStep step);
    // Adds a step that is only known when Run is called. `about` is the area that it can cover. The step may turn out
    // to be empty.
    void AddLater(const PixelBox& about, std::function<PixelStep()> step);
    bool IsEmpty() const { return steps.empty(); }
    // Marks what was added so far, so that the next picture can begin with it. Repeat replaces all present steps by
    // those that the last picture has marked; false if there are none.
    void Mark() { marked = steps.size(); }
    bool Repeat();
    double Expected(); // seconds that Run would take with the present steps
    double ExpectedAtMost() const { return static_cast<double>(cells.size()) * secondsPerCell; }
    void Run(uint32_t* pixels, size_t perRow);
    // The areas that the last Run has drawn anew: at most one for each row of cells, from the top.
    static constexpr int CellHeight = 32; // pixels
    const std::vector<PixelBox>& Changed() const { return changed; }

private:
    struct Cell {
        uint64_t Shown = 0, Wanted = 0; // a number that stands for all steps that the cell shows, or should show
    };
    PixelBox Whole() const { return {0, 0, width, height}; }
    void Compare();    // finds out what each cell should show
    int FindChanged(); // collects the cells that have to be drawn, and returns their number
    void DrawChanged(int cellCount, uint32_t* pixels, size_t perRow);
    void DrawBand(const PixelBox& band, uint32_t* pixels, size_t perRow) const;
    void DrawPart(const std::vector<uint32_t>& band, const PixelBox& part, uint32_t* pixels, size_t perRow) const;

    int width = 0, height = 0, columns = 0;
    bool startsAnew = false;
    std::vector<PixelStep> steps, before;                             // before: the marked steps of the last picture
    size_t marked = 0;                                                // number of steps
    std::vector<std::pair<size_t, std::function<PixelStep()>>> later; // with their indices in `steps`
    std::vector<Cell> cells;
    std::vector<std::vector<uint32_t>> bands; // for each row of cells, the indices of the steps that touch it
    std::vector<PixelBox> changed;
    double secondsPerCell = 8e-6; // average of the last frames
};
