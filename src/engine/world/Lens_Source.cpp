#include "engine/world/Lens_Source.h"

#include "engine/ForAllProcessors.h"
#include "engine/draw/PixelVectors.h"

// Finds, reads and mixes what the effects below need, for four pixels at a time, since every processor has vectors of
// that size.
struct LensSource::Reader {
    const LensSource From; // a copy, which can stay in registers

    using Numbers = Vector<int32_t, 4>;

    // --- Places, in parts of a pixel
    static constexpr int PartBits = 8;
    static constexpr uint16_t Whole = 1 << PartBits; // parts from one pixel to the next
    struct Places {
        Numbers X, Y;
    };
    [[gnu::always_inline]] static Places Find(const Line& line, int first, int apart = 1) {
        using Parts = Vector<float, 4>;
        const Parts steps = Parts{0, 1, 2, 3} * static_cast<float>(apart) + static_cast<float>(first),
                    x = line.First.X + line.Step.X * steps, y = line.First.Y + line.Step.Y * steps;
        constexpr float whole = Whole;
        return {__builtin_convertvector(x * whole, Numbers), __builtin_convertvector(y * whole, Numbers)};
    }
    // size: how many pixels there are to read in that direction
    [[gnu::always_inline]] static Numbers Within(Numbers places, int size) {
        const Numbers first{}, last = first + (size * Whole - 1);
        places = places > first ? places : first;
        return places < last ? places : last;
    }
    [[gnu::always_inline]] Places FindNearest(const Line& line, int first, int apart = 1) const {
        const Places places = Find(line, first, apart);
        constexpr int half = Whole / 2;
        return {Within(places.X + half, From.Width), Within(places.Y + half, From.Height)};
    }
    // For LensSource::Mix, which also reads the next pixels to the right and below.
    [[gnu::always_inline]] Places FindPairs(const Line& line, int first) const {
        const Places places = Find(line, first);
        return {Within(places.X, From.Width - 1), Within(places.Y, From.Height - 1)};
    }
    // The indices of the pixels at the places. Processors are slow to take numbers out of a vector, so these are
    // stored, and a later loop reads the pixels.
    [[gnu::always_inline]] Numbers IndicesOf(const Places& places) const {
        return (places.Y >> PartBits) * From.perRow + (places.X >> PartBits);
    }
    [[gnu::always_inline]] FourPixels Read(const uint32_t* at) const {
        const uint32_t* const from = From.pixels;
        return FourPixels{from[at[0]], from[at[1]], from[at[2]], from[at[3]]};
    }

    // --- Pixels beside each other
    [[gnu::always_inline]] static FourPixels FourAt(const uint32_t* from) {
        FourPixels four;
        Load(four, from);
        return four;
    }
    // Replaces red and blue of four pixels.
    [[gnu::always_inline]] static void Recolor(uint32_t* to, const FourPixels& reds, const FourPixels& blues) {
        Store(to, (reds & 0xFF0000) | (FourAt(to) & 0xFF00FF00) | (blues & 0xFF));
    }
    [[gnu::always_inline]] static uint64_t PairAt(const uint32_t* from) {
        uint64_t pair; // the left pixel is in the lower half
        std::memcpy(&pair, from, sizeof pair);
        return pair;
    }
    // Mixes colours with those of the next pixels, which count more the nearer the places are to them.
    [[gnu::always_inline]] static SplitPixels Mix(const SplitPixels& colors, const SplitPixels& next,
                                                  const Numbers& places) {
        const Numbers part = places & (Whole - 1);
        // one for each of the two channels in a half
        const auto more = SplitPixels::Half(part | part << 16), less = Whole - more;
        return {(colors.RedAndBlue * less + next.RedAndBlue * more) >> 8,
                (colors.AlphaAndGreen * less + next.AlphaAndGreen * more) >> 8};
    }
    // Mixes pixels with their right neighbours.
    [[gnu::always_inline]] static SplitPixels MixPairs(const uint32_t* from, const uint32_t* at,
                                                       const Numbers& places) {
        using Pairs = Vector<uint64_t, 2>;
        constexpr uint64_t lower = 0xFFFFFFFF;
        const Pairs even{PairAt(from + at[0]), PairAt(from + at[2])}, odd{PairAt(from + at[1]), PairAt(from + at[3])};
        const auto left = FourPixels((even & lower) | odd << 32), right = FourPixels(even >> 32 | (odd & ~lower));
        return Mix(Split(left), Split(right), places);
    }

    // --- Lines that are nearly rows of the picture. Eight pixels show eight neighbours there
    [[gnu::always_inline]] bool IsNearlyRow(const Line& line, int count) const {
        constexpr float little = 1 / 32.f;
        const Vector2 last = line.First + line.Step * static_cast<float>(count);
        return std::abs(line.Step.X - 1) < little && std::abs(line.Step.Y) < little && line.First.X >= 0 &&
               last.X < static_cast<float>(From.Width - 8) && std::min(line.First.Y, last.Y) >= 0 &&
               std::max(line.First.Y, last.Y) < static_cast<float>(From.Height - 1);
    }
    [[gnu::always_inline]] const uint32_t* RowAt(const Line& line, int first) const {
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
        places[i / 4] = reader.FindPairs(line, i);
        Store(at + i, reader.IndicesOf(places[i / 4]));
    }
    for (int i = 0; i < count; i += 4) {
        const auto& [x, y] = places[i / 4];
        const SplitPixels upper = reader.MixPairs(reader.From.pixels, at + i, x),
                          lower = reader.MixPairs(reader.From.pixels + reader.From.perRow, at + i, x);
        Store(to + i, Join(reader.Mix(upper, lower, y)));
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
            Store(at + step * 4, reader.IndicesOf({x, y}));
            x += stepX;
            y += stepY;
        }
        SplitPixels sum{};
        for (int step = 0; step < steps; ++step) {
            const auto [redAndBlue, alphaAndGreen] = Split(reader.Read(at + step * 4));
            sum.RedAndBlue += redAndBlue;
            sum.AlphaAndGreen += alphaAndGreen;
        }
        const FourPixels means = Join({sum.RedAndBlue >> bits, sum.AlphaAndGreen >> bits});
        if (isLong) {
            Store(to + i, __builtin_shufflevector(means, means, 0, 0, 1, 1));
            Store(to + i + 4, __builtin_shufflevector(means, means, 2, 2, 3, 3));
        } else {
            Store(to + i, means);
        }
    }
}

FOR_ALL_PROCESSORS void LensSource::Fringe(uint32_t* to, int count, const Line& red, const Line& blue) const {
    const Reader reader{*this};
    if (reader.IsNearlyRow(red, count) && reader.IsNearlyRow(blue, count)) {
        for (int i = 0; i < count; i += 8) {
            const uint32_t *const reds = reader.RowAt(red, i), *const blues = reader.RowAt(blue, i);
            reader.Recolor(to + i, reader.FourAt(reds), reader.FourAt(blues));
            reader.Recolor(to + i + 4, reader.FourAt(reds + 4), reader.FourAt(blues + 4));
        }
        return;
    }
    uint32_t redAt[Longest], blueAt[Longest];
    for (int i = 0; i < count; i += 4) {
        Store(redAt + i, reader.IndicesOf(reader.FindNearest(red, i)));
        Store(blueAt + i, reader.IndicesOf(reader.FindNearest(blue, i)));
    }
    for (int i = 0; i < count; i += 4) reader.Recolor(to + i, reader.Read(redAt + i), reader.Read(blueAt + i));
}
