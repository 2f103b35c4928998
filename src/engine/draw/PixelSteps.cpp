#include "engine/draw/PixelSteps.h"

#include <bit>

#include "engine/Clock.h"
#include "engine/Cores.h"
#include "engine/draw/PixelRows.h"

namespace {
constexpr int cellWidth = 64, cellHeight = PixelSteps::CellHeight;

// A number that stands for all that `number` stands for, followed by `value`.
uint64_t Mix(uint64_t number, uint64_t value) {
    number = (number ^ value) * 0x9E3779B97F4A7C15u;
    return number ^ number >> 32;
}

// Stands for what the step draws: steps with the same number draw the same pixels.
uint64_t LookOf(const PixelStep& step) {
    const auto pair = [](int a, int b) {
        return static_cast<uint64_t>(static_cast<uint32_t>(a)) << 32 | static_cast<uint32_t>(b);
    };
    uint64_t look = Mix(step.Is + 1, step.Look ^ step.Color);
    look = Mix(look, pair(step.Box.Left, step.Box.Top));
    look = Mix(look, pair(step.Box.Right, step.Box.Bottom));
    if (!step.From) return look;
    look = Mix(look, step.From->Number);
    if (step.Is == PixelStep::Copy) return Mix(look, pair(step.X, step.Y));
    for (double number : {step.FromX, step.FromY, step.StepX, step.StepY})
        look = Mix(look, std::bit_cast<uint64_t>(number));
    return look;
}

// Room for calculating a row before it is laid over the picture. Each thread has its own.
struct OwnRow {
    std::vector<uint32_t> Pixels;
    std::vector<uint8_t> Mask;
};

// A mask only says how opaque each pixel is, so its row first becomes pixels in the colour of the step.
void LayMask(uint32_t* to, int count, const uint8_t* mask, uint32_t color, uint32_t* own) {
    PixelRows::Colour(own, count, mask, color);
    PixelRows::Lay(to, count, own);
}
// Kept pixels never change, so a copy of the row is tinted. Most pictures are shown as they are and need none.
void LayKept(uint32_t* to, int count, const uint32_t* kept, uint32_t color, uint32_t* own) {
    if (color == OpaqueWhite) return PixelRows::Lay(to, count, kept);
    std::copy_n(kept, count, own);
    PixelRows::LayTinted(to, count, own, color);
}

void CopyMask(const PixelStep& step, const PixelArea& area, OwnRow& own) {
    for (int y = area.Top; y < area.Bottom; ++y)
        LayMask(area.Row(y) + area.Left, area.Right - area.Left, step.From->Row(y - step.Y) + area.Left - step.X,
                step.Color, own.Pixels.data());
}
void CopyColours(const PixelStep& step, const PixelArea& area, OwnRow& own) {
    const KeptPixels& from = *step.From;
    for (int y = area.Top; y < area.Bottom; ++y) {
        // The transparent pixels at both ends of a row are left out.
        const KeptPixels::Span& seen = from.Seen[static_cast<size_t>(y - step.Y)];
        const int left = std::max(area.Left, step.X + seen.First),
                  count = std::min(area.Right, step.X + seen.End) - left;
        if (count <= 0) continue;
        const uint8_t* const first = from.Row(y - step.Y) + static_cast<ptrdiff_t>(left - step.X) * 4;
        // Since the last frame the processor has forgotten most pictures, and would wait for each row of them. So it is
        // told some rows ahead what to fetch. Only the beginning of long rows: the rest it fetches by itself.
        constexpr int rowsAhead = 4, mostFetched = 64, pixelsAtOnce = 16;
        for (int i = 0; i < std::min(count, mostFetched); i += pixelsAtOnce)
            __builtin_prefetch(first + rowsAhead * from.PerRow + i * 4);
        LayKept(area.Row(y) + left, count, reinterpret_cast<const uint32_t*>(first), step.Color, own.Pixels.data());
    }
}

void Stretch(const PixelStep& step, const PixelArea& area, OwnRow& own) {
    const KeptPixels& from = *step.From;
    const int count = area.Right - area.Left;
    const auto rowOf = [&](int y) { return y < 0 || y >= from.Height ? nullptr : from.Row(y); };
    const int64_t across = RowPlace::Of(step.FromX + step.StepX * area.Left), stepX = RowPlace::Of(step.StepX);
    for (int y = area.Top; y < area.Bottom; ++y) {
        // What the row shows lies between two rows of the kept pixels, and is mixed from both.
        const double down = step.FromY + step.StepY * y, upper = std::floor(down);
        const int row = static_cast<int>(upper);
        const PixelRows::Pair rows{rowOf(row), rowOf(row + 1), from.Width,
                                   static_cast<int>((down - upper) * RowPlace::Whole)};
        if (!rows.Upper && !rows.Lower) continue;
        uint32_t* const to = area.Row(y) + area.Left;
        if (from.IsMask) {
            PixelRows::StretchMask(own.Mask.data(), count, rows, across, stepX);
            LayMask(to, count, own.Mask.data(), step.Color, own.Pixels.data());
        } else {
            PixelRows::Stretch(own.Pixels.data(), count, rows, across, stepX);
            PixelRows::LayTinted(to, count, own.Pixels.data(), step.Color);
        }
    }
}

// Lays the pixels of `step.From` over the picture.
void LayPixels(const PixelStep& step, const PixelArea& area) {
    thread_local OwnRow own;
    own.Pixels.resize(std::max(own.Pixels.size(), static_cast<size_t>(area.Right - area.Left)));
    own.Mask.resize(own.Pixels.size());
    if (step.Is == PixelStep::Stretch)
        Stretch(step, area, own);
    else if (step.From->IsMask)
        CopyMask(step, area, own);
    else
        CopyColours(step, area, own);
}

void Draw(const PixelStep& step, const PixelArea& area) {
    const int count = area.Right - area.Left;
    switch (step.Is) {
    case PixelStep::Replace:
        for (int y = area.Top; y < area.Bottom; ++y) std::fill_n(area.Row(y) + area.Left, count, step.Color);
        break;
    case PixelStep::Fill:
        for (int y = area.Top; y < area.Bottom; ++y) PixelRows::Fill(area.Row(y) + area.Left, count, step.Color);
        break;
    case PixelStep::Work: step.Do(area); break;
    case PixelStep::Copy:
    case PixelStep::Stretch: LayPixels(step, area); break;
    }
}
} // namespace

void PixelSteps::SetSize(int newWidth, int newHeight) {
    width = newWidth;
    height = newHeight;
    steps.clear();
    later.clear();
    behind = {};
    columns = (width + cellWidth - 1) / cellWidth;
    bands.assign(static_cast<size_t>((height + cellHeight - 1) / cellHeight), {});
    cells.assign(static_cast<size_t>(columns) * bands.size(), {});
}

void PixelSteps::Begin(uint32_t color) {
    // What was behind the dropped steps can't be repeated any more. Something older mustn't appear in its place.
    if (behind.Count > 0) behind.Last.clear();
    behind.Count = 0;
    steps.clear();
    later.clear();
    steps.push_back({.Is = PixelStep::Replace, .Covers = true, .Box = Whole(), .Color = color});
}

void PixelSteps::AddLater(const PixelBox& about, std::function<PixelStep()> step) {
    later.emplace_back(steps.size(), std::move(step));
    steps.push_back({.Box = about.Common(Whole()), .Look = NewLook()});
}

void PixelSteps::Add(PixelStep step) {
    step.Box = step.Box.Common(Whole());
    if (step.Box.IsEmpty()) return;
    if (step.Is == PixelStep::Fill && step.Color >> 24 == 255) step.Is = PixelStep::Replace;
    if (step.Is == PixelStep::Replace) {
        if (step.Box.Holds(Whole())) return Begin(step.Color);
        step.Covers = true;
    }
    steps.push_back(std::move(step));
}

void PixelSteps::Compare() {
    // A picture that nobody has begun is drawn over what is already shown.
    const bool beginsAnew =
        !steps.empty() && steps.front().Is == PixelStep::Replace && steps.front().Box.Holds(Whole());
    for (Cell& cell : cells) cell.Wanted = beginsAnew ? 0 : cell.Shown;
    for (std::vector<uint32_t>& band : bands) band.clear();
    for (uint32_t i = 0; i < steps.size(); ++i) {
        const PixelStep& step = steps[i];
        if (step.Box.IsEmpty()) continue;
        const uint64_t look = LookOf(step);
        for (int row = step.Box.Top / cellHeight; row <= (step.Box.Bottom - 1) / cellHeight; ++row) {
            bands[static_cast<size_t>(row)].push_back(i);
            Cell* cell = &cells[static_cast<size_t>(row * columns)];
            for (int column = step.Box.Left / cellWidth; column <= (step.Box.Right - 1) / cellWidth; ++column)
                cell[column].Wanted = Mix(cell[column].Wanted, look);
        }
    }
}

double PixelSteps::Expected() {
    Compare();
    const auto count = std::ranges::count_if(cells, [](const Cell& cell) { return cell.Shown != cell.Wanted; });
    return static_cast<double>(count) * secondsPerCell;
}

int PixelSteps::FindChanged() {
    changed.clear();
    int count = 0;
    for (int top = 0; top < height; top += cellHeight) {
        const Cell* cell = &cells[static_cast<size_t>(top / cellHeight * columns)];
        int first = columns, last = 0;
        for (int column = 0; column < columns; ++column) {
            if (cell[column].Shown == cell[column].Wanted) continue;
            first = std::min(first, column);
            last = column + 1;
            ++count;
        }
        if (first < last)
            changed.push_back(
                {first * cellWidth, top, std::min(last * cellWidth, width), std::min(top + cellHeight, height)});
    }
    return count;
}
void PixelSteps::DrawChanged(int cellCount, uint32_t* pixels, size_t perRow) {
    const auto draw = [&](int band) {
        Cores::GiveWay();
        DrawBand(changed[static_cast<size_t>(band)], pixels, perRow);
    };
    // So few are drawn quickly by this thread alone, while another thread might be interrupted and hold up the frame.
    constexpr int fewCells = 64;
    if (cellCount <= fewCells) {
        for (int i = 0; i < static_cast<int>(changed.size()); ++i) draw(i);
    } else {
        const double began = Clock::ExactRealTime();
        Cores::EachForFrame(static_cast<int>(changed.size()), draw);
        // Threads that are busy with later frames help less, so the time for a cell changes.
        const double lately = (Clock::ExactRealTime() - began) / cellCount;
        secondsPerCell += (lately - secondsPerCell) * (lately > secondsPerCell ? 0.3 : 0.1);
    }
}
void PixelSteps::Run(uint32_t* pixels, size_t perRow) {
    for (auto& [place, step] : later) {
        steps[place] = step();
        steps[place].Box = steps[place].Box.Common(Whole());
    }
    later.clear();
    Compare();
    DrawChanged(FindChanged(), pixels, perRow);
    for (Cell& cell : cells) cell.Shown = cell.Wanted;
    steps.resize(behind.Count);
    behind.Last.swap(steps);
    behind.Count = 0;
    steps.clear();
}
bool PixelSteps::RepeatBehind() {
    if (behind.Last.empty()) return false;
    later.clear();
    steps.swap(behind.Last);
    behind.Last.clear();
    return true;
}

void PixelSteps::DrawBand(const PixelBox& band, uint32_t* pixels, size_t perRow) const {
    const size_t row = static_cast<size_t>(band.Top / cellHeight);
    const Cell* cell = &cells[row * static_cast<size_t>(columns)];
    const int end = (band.Right + cellWidth - 1) / cellWidth;
    for (int column = band.Left / cellWidth; column < end; ++column) {
        if (cell[column].Shown == cell[column].Wanted) continue;
        const int first = column;
        while (column < end && cell[column].Shown != cell[column].Wanted) ++column;
        DrawPart(bands[row], {first * cellWidth, band.Top, std::min(column * cellWidth, width), band.Bottom}, pixels,
                 perRow);
    }
}

void PixelSteps::DrawPart(const std::vector<uint32_t>& band, const PixelBox& part, uint32_t* pixels,
                          size_t perRow) const {
    // Begins with the last step that hides all earlier ones.
    size_t first = band.size();
    while (first > 0) {
        --first;
        const PixelStep& step = steps[band[first]];
        if (step.Covers && step.Box.Holds(part)) break;
    }
    for (; first < band.size(); ++first) {
        const PixelStep& step = steps[band[first]];
        const PixelBox box = step.Box.Common(part);
        if (!box.IsEmpty()) Draw(step, {box.Left, box.Top, box.Right, box.Bottom, pixels, perRow});
    }
}
