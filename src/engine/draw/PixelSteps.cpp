#include "engine/draw/PixelSteps.h"

#include <bit>

#include <cairo.h>

#include "engine/Cores.h"

namespace {
constexpr int cellWidth = 64, cellHeight = 32;

uint64_t Mix(uint64_t number, uint64_t value) {
    number = (number ^ value) * 0x9E3779B97F4A7C15u;
    return number ^ number >> 32;
}

uint64_t LookOf(const PixelStep& step) {
    const auto pair = [](int a, int b) {
        return static_cast<uint64_t>(static_cast<uint32_t>(a)) << 32 | static_cast<uint32_t>(b);
    };
    uint64_t look = Mix(step.Is + 1, step.Look ^ step.Color);
    look = Mix(look, pair(step.Left, step.Top));
    look = Mix(look, pair(step.Right, step.Bottom));
    if (!step.From) return look;
    look = Mix(look, step.From->Number);
    if (step.Is == PixelStep::Copy) return Mix(look, pair(step.X, step.Y));
    for (double number : {step.FromX, step.FromY, step.StepX, step.StepY}) look = Mix(look, std::bit_cast<uint64_t>(number));
    return look;
}

// --- Colours of two pixels at a time: their eight bytes become eight numbers.
using Bytes = uint8_t __attribute__((vector_size(8)));
using Numbers = uint16_t __attribute__((vector_size(16)));
using Sums = uint32_t __attribute__((vector_size(16)));

inline Numbers Load(const uint32_t* from) {
    Bytes bytes;
    std::memcpy(&bytes, from, sizeof bytes);
    return __builtin_convertvector(bytes, Numbers);
}
inline void Store(uint32_t* to, Numbers numbers) {
    const Bytes bytes = __builtin_convertvector(numbers, Bytes);
    std::memcpy(to, &bytes, sizeof bytes);
}
// Products of parts of 255, rounded.
inline Numbers Times(Numbers a, Numbers b) {
    const Numbers product = a * b + 128;
    return (product + (product >> 8)) >> 8;
}
inline uint32_t Times(uint32_t pixel, uint32_t part) {
    uint32_t odd = (pixel & 0xFF00FF) * part + 0x800080, even = (pixel >> 8 & 0xFF00FF) * part + 0x800080;
    odd = (odd + (odd >> 8 & 0xFF00FF)) >> 8 & 0xFF00FF;
    even = (even + (even >> 8 & 0xFF00FF)) & 0xFF00FF00;
    return odd | even;
}
inline Numbers Alphas(Numbers pixels) {
    return __builtin_shuffle(pixels, Numbers{3, 3, 3, 3, 7, 7, 7, 7});
}

void Lay(uint32_t* to, const uint32_t* over, int count) {
    int i = 0;
    for (; i + 2 <= count; i += 2) {
        const uint32_t alphas = (over[i] >> 24) + (over[i + 1] >> 24);
        if (alphas == 510) {
            std::memcpy(to + i, over + i, 8);
        } else if ((over[i] | over[i + 1]) != 0) {
            const Numbers upper = Load(over + i);
            Store(to + i, upper + Times(Load(to + i), 255 - Alphas(upper)));
        }
    }
    if (i < count) to[i] = over[i] + Times(to[i], 255 - (over[i] >> 24));
}

void FadeRow(uint32_t* row, int count, uint32_t alpha) {
    for (int i = 0; i < count; ++i) row[i] = row[i] ? Times(row[i], alpha) : 0;
}

uint32_t PixelOf(const KeptPixels& from, int x, int y) {
    if (x < 0 || y < 0 || x >= from.Width || y >= from.Height) return 0;
    const uint8_t* row = from.First + static_cast<size_t>(y) * from.PerRow;
    if (from.IsMask) return static_cast<uint32_t>(row[x]) << 24;
    uint32_t pixel;
    std::memcpy(&pixel, row + static_cast<size_t>(x) * 4, 4);
    return pixel;
}

// The colour between four pixels, which may lie outside. `x` and `y` have 16 bits behind the point.
inline uint32_t Between(const KeptPixels& from, int64_t x, int64_t y) {
    const int left = static_cast<int>(x >> 16), top = static_cast<int>(y >> 16);
    const auto right = static_cast<uint16_t>(x >> 9 & 127), down = static_cast<uint16_t>(y >> 9 & 127);
    uint32_t upper[2], lower[2];
    if (!from.IsMask && left >= 0 && top >= 0 && left + 1 < from.Width && top + 1 < from.Height) {
        const uint8_t* at = from.First + static_cast<size_t>(top) * from.PerRow + static_cast<size_t>(left) * 4;
        std::memcpy(upper, at, 8);
        std::memcpy(lower, at + from.PerRow, 8);
    } else {
        upper[0] = PixelOf(from, left, top), upper[1] = PixelOf(from, left + 1, top);
        lower[0] = PixelOf(from, left, top + 1), lower[1] = PixelOf(from, left + 1, top + 1);
    }
    if ((upper[0] | upper[1] | lower[0] | lower[1]) == 0) return 0;
    const Numbers both = Load(upper) * static_cast<uint16_t>(128 - down) + Load(lower) * down;
    const Sums a = __builtin_convertvector(__builtin_shufflevector(both, both, 0, 1, 2, 3), Sums),
               b = __builtin_convertvector(__builtin_shufflevector(both, both, 4, 5, 6, 7), Sums);
    const Sums sum = (a * static_cast<uint32_t>(128 - right) + b * static_cast<uint32_t>(right)) >> 14;
    return sum[0] | sum[1] << 8 | sum[2] << 16 | sum[3] << 24;
}

void DrawPixels(const PixelStep& step, const PixelArea& area) {
    thread_local std::vector<uint32_t> buffer;
    const int count = area.Right - area.Left;
    buffer.resize(static_cast<size_t>(count));
    const KeptPixels& from = *step.From;
    const uint32_t alpha = step.Color >> 24;
    for (int y = area.Top; y < area.Bottom; ++y) {
        uint32_t* to = area.Row(y) + area.Left;
        if (step.Is == PixelStep::Stretch) {
            // With 32 bits behind the point, which no row is long enough to use up.
            const auto fixed = [](double at) { return static_cast<int64_t>(std::floor(at * 4294967296.)); };
            const int64_t right = fixed(step.StepX), v = fixed(step.FromY + step.StepY * y) >> 16;
            int64_t u = fixed(step.FromX + step.StepX * area.Left);
            for (int i = 0; i < count; ++i, u += right) buffer[static_cast<size_t>(i)] = Between(from, u >> 16, v);
            if (from.IsMask)
                for (uint32_t& pixel : buffer) pixel = pixel ? Times(step.Color, pixel >> 24) : 0;
        } else {
            const uint8_t* row = from.First + static_cast<size_t>(y - step.Y) * from.PerRow;
            const int first = area.Left - step.X;
            if (from.IsMask) {
                for (int i = 0; i < count; ++i)
                    buffer[static_cast<size_t>(i)] = row[first + i] ? Times(step.Color, row[first + i]) : 0;
            } else {
                const auto* pixels = reinterpret_cast<const uint32_t*>(row) + first;
                if (alpha == 255) {
                    Lay(to, pixels, count);
                    continue;
                }
                std::copy_n(pixels, count, buffer.data());
            }
        }
        if (!from.IsMask && alpha < 255) FadeRow(buffer.data(), count, alpha);
        Lay(to, buffer.data(), count);
    }
}

void Draw(const PixelStep& step, const PixelArea& area) {
    const int count = area.Right - area.Left;
    switch (step.Is) {
    case PixelStep::Replace:
        for (int y = area.Top; y < area.Bottom; ++y) std::fill_n(area.Row(y) + area.Left, count, step.Color);
        break;
    case PixelStep::Fill: {
        const uint32_t pair[2]{step.Color, step.Color};
        const Numbers color = Load(pair), rest = 255 - Alphas(color);
        for (int y = area.Top; y < area.Bottom; ++y) {
            uint32_t* to = area.Row(y) + area.Left;
            int i = 0;
            for (; i + 2 <= count; i += 2) Store(to + i, color + Times(Load(to + i), rest));
            if (i < count) to[i] = step.Color + Times(to[i], 255 - (step.Color >> 24));
        }
        break;
    }
    case PixelStep::Work: step.Do(area); break;
    default: DrawPixels(step, area);
    }
}
} // namespace

uint64_t NewLook() {
    static uint64_t last = 0;
    return ++last;
}

KeptPixels::KeptPixels(cairo_surface_t* surface) : Surface(surface), Number(NewLook()) {
    cairo_surface_flush(surface);
    First = cairo_image_surface_get_data(surface);
    PerRow = static_cast<size_t>(cairo_image_surface_get_stride(surface));
    Width = cairo_image_surface_get_width(surface);
    Height = cairo_image_surface_get_height(surface);
    IsMask = cairo_image_surface_get_format(surface) == CAIRO_FORMAT_A8;
    double x = 0, y = 0;
    cairo_surface_get_device_offset(surface, &x, &y);
    X = static_cast<int>(-x);
    Y = static_cast<int>(-y);
}
KeptPixels::~KeptPixels() {
    cairo_surface_destroy(Surface);
}

void PixelSteps::SetSize(int newWidth, int newHeight) {
    width = newWidth;
    height = newHeight;
    steps.clear();
    startsAnew = false;
    columns = (width + cellWidth - 1) / cellWidth;
    bands.assign(static_cast<size_t>((height + cellHeight - 1) / cellHeight), {});
    cells.assign(static_cast<size_t>(columns) * bands.size(), {});
}

void PixelSteps::Add(PixelStep step) {
    step.Left = std::max(step.Left, 0);
    step.Top = std::max(step.Top, 0);
    step.Right = std::min(step.Right, width);
    step.Bottom = std::min(step.Bottom, height);
    if (step.Left >= step.Right || step.Top >= step.Bottom) return;
    if (step.Is == PixelStep::Fill && step.Color >> 24 == 255) step.Is = PixelStep::Replace;
    if (step.Is == PixelStep::Replace) {
        step.Covers = true;
        if (step.Left == 0 && step.Top == 0 && step.Right == width && step.Bottom == height) {
            steps.clear();
            startsAnew = true;
        }
    }
    steps.push_back(std::move(step));
}

bool PixelSteps::Run(uint32_t* pixels, size_t perRow) {
    if (steps.empty()) return false;
    for (Cell& cell : cells) cell.Wanted = startsAnew ? 0 : cell.Shown;
    for (std::vector<uint32_t>& band : bands) band.clear();
    for (uint32_t i = 0; i < steps.size(); ++i) {
        const PixelStep& step = steps[i];
        const uint64_t look = LookOf(step);
        for (int row = step.Top / cellHeight; row <= (step.Bottom - 1) / cellHeight; ++row) {
            bands[static_cast<size_t>(row)].push_back(i);
            Cell* cell = &cells[static_cast<size_t>(row * columns)];
            for (int column = step.Left / cellWidth; column <= (step.Right - 1) / cellWidth; ++column)
                cell[column].Wanted = Mix(cell[column].Wanted, look);
        }
    }

    changed.clear();
    int count = 0;
    for (int band = 0; band < static_cast<int>(bands.size()); ++band) {
        const Cell* cell = &cells[static_cast<size_t>(band * columns)];
        const auto differ = std::count_if(cell, cell + columns, [](const Cell& each) { return each.Shown != each.Wanted; });
        if (differ > 0) changed.push_back(band);
        count += static_cast<int>(differ);
    }
    const auto draw = [&](int which) { DrawBand(changed[static_cast<size_t>(which)], pixels, perRow); };
    constexpr int fewCells = 24; // are drawn before another core is awake
    if (count <= fewCells)
        for (int i = 0; i < static_cast<int>(changed.size()); ++i) draw(i);
    else
        Cores::Each(static_cast<int>(changed.size()), draw);
    for (Cell& cell : cells) cell.Shown = cell.Wanted;
    steps.clear();
    startsAnew = false;
    return count > 0;
}

void PixelSteps::DrawBand(int band, uint32_t* pixels, size_t perRow) const {
    const Cell* cell = &cells[static_cast<size_t>(band * columns)];
    for (int column = 0; column < columns; ++column) {
        if (cell[column].Shown == cell[column].Wanted) continue;
        const int first = column;
        while (column < columns && cell[column].Shown != cell[column].Wanted) ++column;
        DrawPart(bands[static_cast<size_t>(band)],
                 {first * cellWidth, band * cellHeight, std::min(column * cellWidth, width),
                  std::min((band + 1) * cellHeight, height), pixels, perRow});
    }
}

void PixelSteps::DrawPart(const std::vector<uint32_t>& band, PixelArea part) const {
    size_t first = band.size();
    while (first > 0) {
        const PixelStep& step = steps[band[--first]];
        if (step.Covers && step.Left <= part.Left && step.Top <= part.Top && step.Right >= part.Right &&
            step.Bottom >= part.Bottom)
            break;
    }
    for (; first < band.size(); ++first) {
        const PixelStep& step = steps[band[first]];
        const PixelArea area{std::max(step.Left, part.Left),     std::max(step.Top, part.Top),
                             std::min(step.Right, part.Right),   std::min(step.Bottom, part.Bottom),
                             part.Corner, part.PerRow};
        if (area.Left < area.Right && area.Top < area.Bottom) Draw(step, area);
    }
}
