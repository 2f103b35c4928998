// The steps that make up a frame, each of which draws some pixels over those of the earlier steps. All are carried out
// together, and only where the result differs from what the picture already shows. The picture is cut into bands for
// all cores. That can't be seen, since each pixel is calculated on its own.
#pragma once

#include "engine/draw/KeptPixels.h"
#include "engine/draw/PixelColours.h"

struct PixelBox {
    int Left, Top, Right, Bottom; // the last two are one past the last column and row
    bool operator==(const PixelBox&) const = default;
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
        Copy,    // lays other pixels over them
        Stretch, // the same in another size
        Work,    // calculates the pixels
    } Is = Copy;
    bool Covers = false;          // nothing of the earlier steps shows through
    PixelBox Box{};               // the pixels that it draws on; while it is empty, the step does nothing
    uint32_t Color = OpaqueWhite; // multiplied by its alpha; Copy and Stretch multiply their pixels by it

    PixelsRef From{}; // the pixels of Copy and Stretch
    // --- Copy: where the first pixel of `From` is in the picture
    int X = 0, Y = 0;
    // --- Stretch: the place in `From` that the picture's pixel 0, 0 shows, and the step to the next pixel
    double FromX = 0, FromY = 0, StepX = 1, StepY = 1;
    // --- Work
    PixelWork Do{};
    uint64_t Look = 0; // equal for equal results
};

class PixelSteps {
public:
    void SetSize(int newWidth, int newHeight); // forgets everything else
    void Begin(uint32_t color);                // begins a picture in one colour, and drops all earlier steps
    void Add(PixelStep step);                  // one that replaces the whole picture begins it anew
    // Adds a step that is only known when Run is called. `about` is the area that it can cover. The step may turn out
    // to be empty.
    void AddLater(const PixelBox& about, std::function<PixelStep()> step);
    bool IsEmpty() const { return steps.empty(); }
    // What was added so far is behind the rest, and the next picture can repeat it. RepeatBehind puts it in place of
    // all present steps; false if there is none.
    void EndBehind() { behind.Count = steps.size(); }
    bool RepeatBehind();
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
    std::vector<PixelStep> steps;
    struct {
        size_t Count = 0;            // so many of this picture's first steps are behind the rest
        std::vector<PixelStep> Last; // those of the last picture
    } behind;
    std::vector<std::pair<size_t, std::function<PixelStep()>>> later; // with their indices in `steps`
    std::vector<Cell> cells;
    std::vector<std::vector<uint32_t>> bands; // for each row of cells, the indices of the steps that touch it
    std::vector<PixelBox> changed;
    double secondsPerCell = 8e-6; // average of the last frames
};
