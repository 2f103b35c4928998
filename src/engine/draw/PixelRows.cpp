#include "engine/draw/PixelRows.h"

#include "engine/ForAllProcessors.h"
#include "engine/draw/KeptPixels.h"
#include "engine/draw/PixelRows_Wide.h"

namespace {
// --- Four pixels at a time

[[gnu::always_inline]] inline void LoadChannels(Four& numbers, const void* from) {
    Vector<uint8_t, 16> bytes;
    Load(bytes, from);
    numbers = __builtin_convertvector(bytes, Four);
}
[[gnu::always_inline]] inline void StoreChannels(void* to, const Four& numbers) {
    Store(to, __builtin_convertvector(numbers, Vector<uint8_t, 16>));
}
// How much of what is below shows through each pixel: 255 minus its alpha, for all four channels.
[[gnu::always_inline]] inline void LoadRest(Four& rest, const Four& pixels) {
    rest = 255 - __builtin_shufflevector(pixels, pixels, 3, 3, 3, 3, 7, 7, 7, 7, 11, 11, 11, 11, 15, 15, 15, 15);
}

// --- A single pixel

// It is calculated in two halves: red with blue, and alpha with green. In each half, both channels have 8 free
// bits above them for products.
constexpr uint32_t EverySecond = 0x00FF00FF;
[[gnu::always_inline]] inline uint32_t RedAndBlue(uint32_t pixel) {
    return pixel & EverySecond;
}
[[gnu::always_inline]] inline uint32_t AlphaAndGreen(uint32_t pixel) {
    return pixel >> 8 & EverySecond;
}
// Joins two halves to a pixel, after products have moved their channels 8 bits up.
[[gnu::always_inline]] inline uint32_t Joined(uint32_t redAndBlue, uint32_t alphaAndGreen) {
    return (redAndBlue >> 8 & EverySecond) | (alphaAndGreen & ~EverySecond);
}
// Each channel times part / 255, rounded as AddPart does it.
[[gnu::always_inline]] inline uint32_t PartOf(uint32_t pixel, uint32_t part) {
    constexpr uint32_t halves = 0x00800080;
    const uint32_t odd = RedAndBlue(pixel) * part + halves, even = AlphaAndGreen(pixel) * part + halves;
    return Joined(odd + (odd >> 8 & EverySecond), even + (even >> 8 & EverySecond));
}
// `part` of TurnPlace::Whole comes from b, the rest from a.
[[gnu::always_inline]] inline uint32_t Between(uint32_t a, uint32_t b, uint32_t part) {
    const uint32_t rest = TurnPlace::Whole - part;
    return Joined(RedAndBlue(a) * rest + RedAndBlue(b) * part, AlphaAndGreen(a) * rest + AlphaAndGreen(b) * part);
}

#if defined(__x86_64__)
// Whether the functions of PixelRows_Wide.cpp can run.
[[gnu::always_inline]] inline bool HasWideRegisters() {
    static const bool has = __builtin_cpu_supports("avx2");
    return has;
}
#endif
} // namespace

// --- Laying and colouring

FOR_ALL_PROCESSORS void PixelRows::Fill(uint32_t* to, int count, uint32_t color) {
    const uint32_t four[]{color, color, color, color};
    Four over, below, rest;
    LoadChannels(over, four);
    LoadRest(rest, over);
    int i = 0;
    for (; i + 4 <= count; i += 4) {
        Four sum = over;
        LoadChannels(below, to + i);
        AddPart(sum, below, rest);
        StoreChannels(to + i, sum);
    }
    for (; i < count; ++i) to[i] = color + PartOf(to[i], 255 - (color >> 24));
}

void PixelRows::Lay(uint32_t* to, int count, const uint32_t* over) {
#if defined(__x86_64__)
    if (HasWideRegisters()) return LayWidely(to, count, over);
#endif
    for (int i = 0; i < count; ++i) to[i] = over[i] + PartOf(to[i], 255 - (over[i] >> 24));
}

FOR_ALL_PROCESSORS void PixelRows::Tint(uint32_t* row, int count, uint32_t color) {
    const uint32_t four[]{color, color, color, color};
    Four part;
    LoadChannels(part, four);
    int i = 0;
    for (; i + 4 <= count; i += 4) {
        Four pixels, faded{};
        LoadChannels(pixels, row + i);
        AddPart(faded, pixels, part);
        StoreChannels(row + i, faded);
    }
    if (i == count) return;
    uint32_t rest[4]{};
    std::copy(row + i, row + count, rest);
    Four pixels, faded{};
    LoadChannels(pixels, rest);
    AddPart(faded, pixels, part);
    StoreChannels(rest, faded);
    std::copy_n(rest, count - i, row + i);
}

void PixelRows::Colour(uint32_t* to, int count, const uint8_t* mask, uint32_t color) {
    for (int i = 0; i < count; ++i) to[i] = mask[i] == 0 ? 0 : PartOf(color, mask[i]);
}

// --- Stretching

namespace {
// The pixels that stretching reads of a row. Some can lie beside the row, where everything is transparent.
struct Span {
    int First, End; // End is one past the last
    Span(int count, int64_t from, int64_t step) {
        const int a = RowPlace::PixelOf(from), b = RowPlace::PixelOf(from + step * (count - 1));
        First = std::min(a, b);
        End = std::max(a, b) + 2; // the last place lies between its pixel and the next one
    }
};

uint16_t* RoomFor(size_t channels) {
    thread_local std::vector<uint16_t> room;
    if (room.size() < channels) room.resize(channels * 2);
    return room.data();
}
} // namespace

// Mixes the two rows to one, from the first pixel of the span to its last. The channels aren't divided yet, so they are
// RowPlace::Whole times as large. The result is only valid until the next call on this thread, which writes to the same
// place.
FOR_ALL_PROCESSORS static const uint16_t* MixRows(const PixelRows::Pair& rows, const Span& span, int channels) {
    // The span has three parts: pixels in front of the rows, those from `begin` to `end`, and pixels behind the rows.
    // Each part can be empty.
    const int width = rows.Upper || rows.Lower ? rows.Width : 0;
    const int begin = std::clamp(0, span.First, span.End), end = std::clamp(width, begin, span.End);
    const int inFront = begin - span.First, behind = span.End - end;
    uint16_t* mixed = RoomFor(static_cast<size_t>((span.End - span.First) * channels));
    uint16_t* to = std::fill_n(mixed, inFront * channels, 0);

    const uint8_t *upper = rows.Upper ? rows.Upper : rows.Lower, *lower = rows.Lower ? rows.Lower : upper;
    const auto shareUpper = static_cast<uint16_t>(rows.Upper ? RowPlace::Whole - rows.Down : 0),
               shareLower = static_cast<uint16_t>(rows.Lower ? rows.Down : 0);
    constexpr int atOnce = 16;
    int i = begin * channels;
    for (; i + atOnce <= end * channels; i += atOnce, to += atOnce) {
        Four above, below;
        LoadChannels(above, upper + i);
        LoadChannels(below, lower + i);
        Store(to, above * shareUpper + below * shareLower);
    }
    for (; i < end * channels; ++i, ++to) *to = static_cast<uint16_t>(upper[i] * shareUpper + lower[i] * shareLower);
    std::fill_n(to, behind * channels, 0);
    return mixed;
}
// One channel at a place between two pixels of a mixed row.
[[gnu::always_inline]] inline static uint8_t ChannelBetween(uint16_t left, uint16_t right, int towardsRight) {
    constexpr int whole = RowPlace::Whole;
    const int mixed = left * (whole - towardsRight) + right * towardsRight;
    return static_cast<uint8_t>(static_cast<uint32_t>(mixed) / (whole * whole));
}

void PixelRows::Stretch(uint32_t* to, int count, const Pair& rows, int64_t from, int64_t step) {
    constexpr int channels = 4;
    const Span span(count, from, step);
    const uint16_t* row = MixRows(rows, span, channels);
    from -= static_cast<int64_t>(span.First) << RowPlace::Point;
    int i = 0;
#if defined(__x86_64__)
    if (HasWideRegisters()) i = StretchRowWidely(to, count, row, from, step);
    from += i * step;
#endif
    for (; i < count; ++i, from += step) {
        const uint16_t *left = row + RowPlace::PixelOf(from) * channels, *right = left + channels;
        uint8_t pixel[channels];
        for (int c = 0; c < channels; ++c) pixel[c] = ChannelBetween(left[c], right[c], RowPlace::TowardsNext(from));
        std::memcpy(to + i, pixel, sizeof pixel);
    }
}

void PixelRows::StretchMask(uint8_t* to, int count, const Pair& rows, int64_t from, int64_t step) {
    const Span span(count, from, step);
    const uint16_t* row = MixRows(rows, span, 1);
    for (int i = 0; i < count; ++i, from += step) {
        const uint16_t* left = row + (RowPlace::PixelOf(from) - span.First);
        to[i] = ChannelBetween(left[0], left[1], RowPlace::TowardsNext(from));
    }
}

// Mixes a pixel from the four around its place. Their shares add up to 256.
static uint32_t TilePixelAt(int32_t place, const uint32_t* upper, const uint32_t* lower, int down) {
    const int x = std::clamp(TilePlace::PixelOf(place), 0, TilePlace::LastPixel);
    const int right = TilePlace::TowardsNext(place), left = TilePlace::Whole - right, up = TilePlace::Whole - down;
    uint32_t redAndBlue = 0, alphaAndGreen = 0;
    const auto add = [&](uint32_t pixel, int parts) {
        redAndBlue += RedAndBlue(pixel) * static_cast<uint32_t>(parts);
        alphaAndGreen += AlphaAndGreen(pixel) * static_cast<uint32_t>(parts);
    };
    add(upper[x], left * up);
    add(upper[x + 1], right * up);
    add(lower[x], left * down);
    add(lower[x + 1], right * down);
    return Joined(redAndBlue, alphaAndGreen);
}

void PixelRows::StretchTile(uint32_t* to, int count, const uint32_t* upper, const uint32_t* lower, int down,
                            int32_t from, int32_t step) {
#if defined(__x86_64__)
    const bool isToTheRight = step >= 0, isShort = step <= 2 << TilePlace::Point;
    if (HasWideRegisters() && isToTheRight && isShort)
        return StretchTileWidely(to, count, upper, lower, down, from, step);
#endif
    for (int i = 0; i < count; ++i, from += step) to[i] = TilePixelAt(from, upper, lower, down);
}

// --- Turning

// Limits `first` and `last` to the pixels of a row whose place is between -1 and `end`.
static void Narrow(double at, double step, int end, int& first, int& last) {
    if (std::abs(step) < 1e-9) {
        if (at <= -1 || at >= end) last = first;
        return;
    }
    double from = (-1 - at) / step, to = (end - at) / step;
    if (from > to) std::swap(from, to);
    first = static_cast<int>(std::clamp(std::ceil(from), double(first), double(last)));
    last = static_cast<int>(std::clamp(std::floor(to) + 1, double(first), double(last)));
}

namespace {
// The four pixels around a place between them.
struct Neighbours {
    struct Two {
        uint32_t Left, Right;
    };
    Two Upper, Lower;

    bool AreEmpty() const { return (Upper.Left | Upper.Right | Lower.Left | Lower.Right) == 0; }
    [[gnu::always_inline]] uint32_t Mixed(uint32_t towardsRight, uint32_t towardsLower) const {
        return Between(Between(Upper.Left, Upper.Right, towardsRight), Between(Lower.Left, Lower.Right, towardsRight),
                       towardsLower);
    }
};
// The pixel in that column and row, and those to its right and below. Around the picture everything is transparent.
[[gnu::always_inline]] inline Neighbours NeighboursAt(const KeptPixels& from, int column, int row) {
    const bool areAllThere = column >= 0 && column < from.Width - 1 && row >= 0 && row < from.Height - 1;
    if (areAllThere) {
        Neighbours all;
        std::memcpy(&all.Upper, from.Row(row) + static_cast<size_t>(column) * sizeof(uint32_t), sizeof all.Upper);
        std::memcpy(&all.Lower, from.Row(row + 1) + static_cast<size_t>(column) * sizeof(uint32_t), sizeof all.Lower);
        return all;
    }
    const auto at = [&](int x, int y) -> uint32_t {
        const bool isThere = x >= 0 && x < from.Width && y >= 0 && y < from.Height;
        return isThere ? reinterpret_cast<const uint32_t*>(from.Row(y))[x] : 0;
    };
    return {{at(column, row), at(column + 1, row)}, {at(column, row + 1), at(column + 1, row + 1)}};
}
} // namespace

void PixelRows::Turn(uint32_t* to, int count, const KeptPixels& from, const Way& way, uint32_t color) {
    int first = 0, last = count;
    Narrow(way.X, way.Right.first, from.Width, first, last);
    Narrow(way.Y, way.Right.second, from.Height, first, last);
    const int64_t right = TurnPlace::Of(way.Right.first), down = TurnPlace::Of(way.Right.second);
    int64_t x = TurnPlace::Of(way.X + way.Right.first * first), y = TurnPlace::Of(way.Y + way.Right.second * first);
    // Most of what turns is empty inside, such as a ring. So nothing is calculated for empty places, and nothing laid
    // over the picture where a whole part of the row is empty.
    constexpr int InPart = 64;
    std::array<uint32_t, InPart> part;
    for (; first < last; first += InPart) {
        const int inPart = std::min(InPart, last - first);
        bool isEmpty = true;
        for (int i = 0; i < inPart; ++i, x += right, y += down) {
            const Neighbours around = NeighboursAt(from, TurnPlace::PixelOf(x), TurnPlace::PixelOf(y));
            uint32_t& pixel = part[static_cast<size_t>(i)];
            pixel = 0;
            if (around.AreEmpty()) continue;
            isEmpty = false;
            pixel = around.Mixed(TurnPlace::TowardsNext(x), TurnPlace::TowardsNext(y));
        }
        if (isEmpty) continue;
        LayTinted(to + first, inPart, part.data(), color);
    }
}
