#include "engine/world/Lens_Source.h"

#include "engine/ForAllProcessors.h"

#define INLINE __attribute__((always_inline))

// Reads for four pixels at a time, since every processor has vectors of that size.
struct LensSource::Reader {
    const LensSource From; // a copy, which can stay in registers

    template <typename Number, int count>
    using Vector __attribute__((vector_size(sizeof(Number) * count))) = Number;
    using Numbers = Vector<int32_t, 4>;
    using Colors = Vector<uint32_t, 4>;

    INLINE static Colors Load(const uint32_t* from) {
        Colors colors;
        std::memcpy(&colors, from, sizeof colors);
        return colors;
    }
    INLINE static void Store(uint32_t* to, const auto& four) { std::memcpy(to, &four, sizeof four); }

    // --- Places, in parts of a pixel
    static constexpr int PartBits = 8;
    static constexpr uint16_t Whole = 1 << PartBits; // parts from one pixel to the next
    struct Places {
        Numbers X, Y;
    };
    INLINE static Places Find(const Line& line, int first, int apart = 1) {
        using Parts = Vector<float, 4>;
        const Parts steps = Parts{0, 1, 2, 3} * static_cast<float>(apart) + static_cast<float>(first),
                    x = line.First.X + line.Step.X * steps, y = line.First.Y + line.Step.Y * steps;
        constexpr float whole = Whole;
        return {__builtin_convertvector(x * whole, Numbers), __builtin_convertvector(y * whole, Numbers)};
    }
    INLINE static Numbers Within(Numbers places, int size) {
        const Numbers first{}, last = first + (size * Whole - 1);
        places = places > first ? places : first;
        return places < last ? places : last;
    }
    INLINE Places FindNearest(const Line& line, int first, int apart = 1) const {
        const Places places = Find(line, first, apart);
        constexpr int half = Whole / 2;
        return {Within(places.X + half, From.Width), Within(places.Y + half, From.Height)};
    }
    // The indices of the pixels at the places. Processors are slow to take numbers out of a vector, so these are
    // stored, and a later loop reads the pixels.
    INLINE Numbers IndicesOf(const Places& places) const {
        return (places.Y >> PartBits) * From.perRow + (places.X >> PartBits);
    }
    INLINE Colors Read(const uint32_t* at) const {
        const uint32_t* const from = From.pixels;
        return Colors{from[at[0]], from[at[1]], from[at[2]], from[at[3]]};
    }

    // --- Colours in two halves, with 8 free bits above each channel for sums and products
    using Half = Vector<uint16_t, 8>;
    struct Halves {
        Half RedAndBlue, AlphaAndGreen;
    };
    INLINE static Halves Split(const Colors& colors) { return {Half(colors) & 255, Half(colors) >> 8}; }
    INLINE static Colors Join(const Halves& halves) { return Colors(halves.RedAndBlue | halves.AlphaAndGreen << 8); }
    // Mixes colours with those of the next pixels, which count more the nearer the places are to them.
    INLINE static Halves Mix(const Halves& colors, const Halves& next, const Numbers& places) {
        const Numbers part = places & (Whole - 1);
        const auto more = Half(part | part << 16), less = Whole - more; // one for each of the two channels in a half
        return {(colors.RedAndBlue * less + next.RedAndBlue * more) >> 8,
                (colors.AlphaAndGreen * less + next.AlphaAndGreen * more) >> 8};
    }
    // Mixes pixels with their right neighbours.
    INLINE static Halves MixPairs(const uint32_t* from, const uint32_t* at, const Numbers& places) {
        const auto pair = [&](int i) INLINE {
            uint64_t two; // the left one is in the lower half
            std::memcpy(&two, from + at[i], sizeof two);
            return two;
        };
        using Pairs = Vector<uint64_t, 2>;
        constexpr uint64_t lower = 0xFFFFFFFF;
        const Pairs even{pair(0), pair(2)}, odd{pair(1), pair(3)};
        const auto left = Colors((even & lower) | odd << 32), right = Colors(even >> 32 | (odd & ~lower));
        return Mix(Split(left), Split(right), places);
    }

    // --- Lines that are nearly rows of the picture. Eight pixels show eight neighbours there
    INLINE bool IsNearlyRow(const Line& line, int count) const {
        constexpr float little = 1 / 32.f;
        const Vector2 last = line.First + line.Step * static_cast<float>(count);
        return std::abs(line.Step.X - 1) < little && std::abs(line.Step.Y) < little && line.First.X >= 0 &&
               last.X < static_cast<float>(From.Width - 8) && std::min(line.First.Y, last.Y) >= 0 &&
               std::max(line.First.Y, last.Y) < static_cast<float>(From.Height - 1);
    }
    INLINE const uint32_t* RowAt(const Line& line, int first) const {
        const Vector2 middle = line.First + line.Step * static_cast<float>(first + 4);
        const int x = static_cast<int>(middle.X + 0.5f) - 4, y = static_cast<int>(middle.Y + 0.5f);
        return From.pixels + From.IndexOf(x, y);
    }
};

FOR_ALL_PROCESSORS void LensSource::Mix(uint32_t* to, int count, const Line& line) const {
    const Reader reader{*this};
    Reader::Places places[Longest / 4];
    uint32_t at[Longest];
    for (int i = 0; i < count; i += 4) {
        const auto [x, y] = reader.Find(line, i);
        places[i / 4] = {reader.Within(x, reader.From.Width - 1), reader.Within(y, reader.From.Height - 1)};
        reader.Store(at + i, reader.IndicesOf(places[i / 4]));
    }
    for (int i = 0; i < count; i += 4) {
        const auto& [x, y] = places[i / 4];
        const Reader::Halves upper = reader.MixPairs(reader.From.pixels, at + i, x),
                             lower = reader.MixPairs(reader.From.pixels + reader.From.perRow, at + i, x);
        reader.Store(to + i, reader.Join(reader.Mix(upper, lower, y)));
    }
}

FOR_ALL_PROCESSORS void LensSource::Smear(uint32_t* to, int count, const Line& from, const Line& until,
                                          bool isLong) const {
    const Reader reader{*this};
    const int apart = isLong ? 2 : 1, bits = isLong ? 3 : 2, steps = 1 << bits;
    for (int i = 0; i < count; i += 4 * apart) {
        auto [x, y] = reader.FindNearest(from, i, apart);
        const auto [lastX, lastY] = reader.FindNearest(until, i, apart);
        const Reader::Numbers stepX = (lastX - x) >> bits, stepY = (lastY - y) >> bits;
        uint32_t at[8 * 4];
        for (int step = 0; step < steps; ++step) {
            reader.Store(at + step * 4, reader.IndicesOf({x, y}));
            x += stepX;
            y += stepY;
        }
        Reader::Halves sum{};
        for (int step = 0; step < steps; ++step) {
            const auto [redAndBlue, alphaAndGreen] = reader.Split(reader.Read(at + step * 4));
            sum.RedAndBlue += redAndBlue;
            sum.AlphaAndGreen += alphaAndGreen;
        }
        const Reader::Colors means = reader.Join({sum.RedAndBlue >> bits, sum.AlphaAndGreen >> bits});
        if (isLong) {
            reader.Store(to + i, __builtin_shufflevector(means, means, 0, 0, 1, 1));
            reader.Store(to + i + 4, __builtin_shufflevector(means, means, 2, 2, 3, 3));
        } else {
            reader.Store(to + i, means);
        }
    }
}

FOR_ALL_PROCESSORS void LensSource::Fringe(uint32_t* to, int count, const Line& red, const Line& blue) const {
    const Reader reader{*this};
    const auto fringe = [to](int i, const Reader::Colors& reds, const Reader::Colors& blues) INLINE {
        Reader::Store(to + i, (reds & 0xFF0000) | (Reader::Load(to + i) & 0xFF00FF00) | (blues & 0xFF));
    };
    if (reader.IsNearlyRow(red, count) && reader.IsNearlyRow(blue, count)) {
        for (int i = 0; i < count; i += 8) {
            const uint32_t *const reds = reader.RowAt(red, i), *const blues = reader.RowAt(blue, i);
            fringe(i, reader.Load(reds), reader.Load(blues));
            fringe(i + 4, reader.Load(reds + 4), reader.Load(blues + 4));
        }
        return;
    }
    uint32_t redAt[Longest], blueAt[Longest];
    for (int i = 0; i < count; i += 4) {
        reader.Store(redAt + i, reader.IndicesOf(reader.FindNearest(red, i)));
        reader.Store(blueAt + i, reader.IndicesOf(reader.FindNearest(blue, i)));
    }
    for (int i = 0; i < count; i += 4) fringe(i, reader.Read(redAt + i), reader.Read(blueAt + i));
}
