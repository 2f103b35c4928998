// The pixels of a frame as steps that lie over each other. They are carried out together: only where they differ from
// those that the picture shows already, and in bands on all cores. Each pixel is worked out by itself, so it makes no
// difference how the picture is cut.
#pragma once

#include "engine/Standard.h"

typedef struct _cairo_surface cairo_surface_t;

// A number that nothing else has: for looks that no key can tell.
uint64_t NewLook();

// Finished pixels that frames are put together from. They never change.
struct KeptPixels {
    // Takes over an image of colours or a mask. Its device offset tells where it lies from the place it is drawn at.
    // Rows that look the same can share one of the image: `rows` then names that of each.
    explicit KeptPixels(cairo_surface_t* surface, std::vector<int> rows = {});
    struct Span {
        int First, End;
    };
    // The same for colours of which it is known what each row shows.
    KeptPixels(cairo_surface_t* surface, std::vector<Span> seen, std::vector<int> rows = {});
    ~KeptPixels();
    KeptPixels(const KeptPixels&) = delete;
    KeptPixels& operator=(const KeptPixels&) = delete;

    const uint8_t* Row(int y) const {
        return First + static_cast<size_t>(Rows.empty() ? y : Rows[static_cast<size_t>(y)]) * PerRow;
    }
    size_t Bytes() const;
    // An image with all rows, for who turns it. It is the caller's to destroy.
    cairo_surface_t* Unfolded() const;

    cairo_surface_t* const Surface;
    const std::vector<int> Rows;
    const uint8_t* First;
    size_t PerRow; // in bytes
    int Width, Height;
    int X, Y; // where the first one lies, from the place that they are drawn at
    bool IsMask;
    uint64_t Number;        // no other pixels ever have it
    std::vector<Span> Seen; // of each row of colours: what lies beside it is transparent
};
using PixelsRef = std::shared_ptr<const KeptPixels>;

struct PixelBox {
    int Left, Top, Right, Bottom;
};

// A part of a picture, addressed by the coordinates of the whole one.
struct PixelArea {
    int Left, Top, Right, Bottom;
    uint32_t* Corner; // pixel 0, 0 of the whole picture
    size_t PerRow;    // in pixels
    uint32_t* Row(int y) const { return Corner + static_cast<size_t>(y) * PerRow; }
};
// Works out the pixels of an area. It runs on several threads at a time.
using PixelWork = std::function<void(const PixelArea&)>;

struct PixelStep {
    enum Kind : uint8_t {
        Replace, // by the colour
        Fill,    // with the colour
        Copy,
        Stretch,
        Work,
    } Is = Copy;
    bool Covers = false; // nothing below shows through
    int Left = 0, Top = 0, Right = 0, Bottom = 0;
    uint32_t Color = 0xFFFFFFFF; // multiplied by its alpha; it multiplies pixels
    PixelsRef From{};
    int X = 0, Y = 0; // where its upper left pixel stands
    // For stretched ones: the place in the pixels that pixel 0, 0 of the picture shows, and the way to the next.
    double FromX = 0, FromY = 0, StepX = 1, StepY = 1;
    PixelWork Do{};
    uint64_t Look = 0; // of work: the same for the same pixels
};

class PixelSteps {
public:
    void SetSize(int newWidth, int newHeight); // forgets everything
    // A step that replaces the whole picture starts it anew.
    void Add(PixelStep step);
    // One that is known by the time of the next run only, but for about where it will be; it may be none, without a
    // size.
    void AddLater(const PixelBox& about, std::function<PixelStep()> step);
    bool IsEmpty() const { return steps.empty(); }
    double Expected(); // how many seconds the next run will take, as it stands now
    double ExpectedAtMost() const { return static_cast<double>(cells.size()) * secondsPerCell; }
    void Run(uint32_t* pixels, size_t perRow);
    // What the last run drew anew.
    const std::vector<PixelBox>& Changed() const { return changed; }

private:
    struct Cell {
        uint64_t Shown = 0, Wanted = 0; // all steps since the start, as a number
    };
    bool Clip(PixelStep& step) const; // false when nothing of it shows
    void Compare();                   // what is wanted, and what it shows already
    int FindChanged();                // the cells that differ; returns how many
    void DrawChanged(int cellCount, uint32_t* pixels, size_t perRow);
    void DrawBand(const PixelBox& band, uint32_t* pixels, size_t perRow) const;
    void DrawPart(const std::vector<uint32_t>& band, PixelArea part) const;

    int width = 0, height = 0, columns = 0;
    bool startsAnew = false;
    std::vector<PixelStep> steps;
    std::vector<std::pair<size_t, std::function<PixelStep()>>> later; // and their places among the steps
    std::vector<Cell> cells;
    std::vector<std::vector<uint32_t>> bands; // the steps that touch each row of cells
    std::vector<PixelBox> changed;            // one in a band
    double secondsPerCell = 8e-6;             // as it was lately
};
