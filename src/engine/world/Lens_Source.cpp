#include "engine/world/Lens_Source.h"

#include "engine/ForAllProcessors.h"

#define INLINE __attribute__((always_inline))

// Reads for four neighbouring pixels at a time.
struct LensSource::Reader {
    const LensSource From; // a copy, which can stay in registers

    template <typename Number, int count = 4>
    using Vector __attribute__((vector_size(sizeof(Number) * count))) = Number;
    using Numbers = Vector<int32_t>;

    // --- Places, in parts of 256 of a pixel
    struct Places {
        Numbers X, Y;
    };
    INLINE static Places Find(const Line& line, int first, int apart = 1) {
        using Parts = Vector<float>;
        const Parts steps = Parts{0, 1, 2, 3} * static_cast<float>(apart) + static_cast<float>(first),
                    x = line.First.X + line.Step.X * steps, y = line.First.Y + line.Step.Y * steps;
        return {__builtin_convertvector(x * 256, Numbers), __builtin_convertvector(y * 256, Numbers)};
    }
    INLINE static Numbers Within(Numbers places, int size) {
        const Numbers none{}, last = none + (size * 256 - 1);
        places = places > none ? places : none;
        return places < last ? places : last;
    }
    INLINE Places FindNearest(const Line& line, int first, int apart = 1) const {
        const Places places = Find(line, first, apart);
        return {Within(places.X + 128, From.Width), Within(places.Y + 128, From.Height)};
    }
    INLINE void FindPixels(uint32_t* at, const Places& places) const {
        const Numbers indices = (places.Y >> 8) * From.perRow + (places.X >> 8);
        std::memcpy(at, &indices, sizeof indices);
    }
    INLINE void FindNearestPixels(uint32_t* at, int count, const Line& line) const {
        for (int i = 0; i < count; i += 4) FindPixels(at + i, FindNearest(line, i));
    }

    // --- Colours, four at a time
    using Colors = Vector<uint32_t, 4>;
    INLINE Colors Read(const uint32_t* at) const {
        const uint32_t* const from = From.pixels;
        return Colors{from[at[0]], from[at[1]], from[at[2]], from[at[3]]};
    }
    using Half = Vector<uint16_t, 8>;
    struct Halves {
        Half RedAndBlue, AlphaAndGreen;
    };
    INLINE static Halves Split(Colors colors) { return {Half(colors) & 255, Half(colors) >> 8}; }
    INLINE static void Write(uint32_t* to, const Halves& halves) {
        const Half colors = halves.RedAndBlue | halves.AlphaAndGreen << 8;
        std::memcpy(to, &colors, sizeof colors);
    }
    INLINE static Halves Mix(const Halves& colors, const Halves& next, Numbers places) {
        const Numbers part = places & 255;
        const auto more = Half(part | part << 16), less = 256 - more;
        return {(colors.RedAndBlue * less + next.RedAndBlue * more) >> 8,
                (colors.AlphaAndGreen * less + next.AlphaAndGreen * more) >> 8};
    }
    INLINE static Halves MixPairs(const uint32_t* from, const uint32_t* at, Numbers places) {
        const auto pair = [&](int i) INLINE {
            uint64_t two; // the left one is in the lower half
            std::memcpy(&two, from + at[i], sizeof two);
            return two;
        };
        using Pairs = Vector<uint64_t, 2>;
        constexpr uint64_t lower = 0xFFFFFFFF;
        const Pairs even{pair(0), pair(2)}, odd{pair(1), pair(3)};
        return Mix(Split(Colors((even & lower) | odd << 32)), Split(Colors(even >> 32 | (odd & ~lower))), places);
    }

    // --- Lines that are nearly rows of the picture: eight pixels look like eight neighbours there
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
    INLINE static void MixFringe(uint32_t* to, Colors reds, Colors blues) {
        Colors colors;
        std::memcpy(&colors, to, sizeof colors);
        colors = (reds & 0xFF0000) | (colors & 0xFF00FF00) | (blues & 0xFF);
        std::memcpy(to, &colors, sizeof colors);
    }
};

FOR_ALL_PROCESSORS void LensSource::Mix(uint32_t* to, int count, const Line& line) const {
    const Reader reader{*this};
    Reader::Places places[Longest / 4];
    uint32_t at[Longest];
    for (int i = 0; i < count; i += 4) {
        const Reader::Places p = reader.Find(line, i);
        places[i / 4] = {reader.Within(p.X, reader.From.Width - 1), reader.Within(p.Y, reader.From.Height - 1)};
        reader.FindPixels(at + i, places[i / 4]);
    }
    for (int i = 0; i < count; i += 4)
        reader.Write(to + i, reader.Mix(reader.MixPairs(reader.From.pixels, at + i, places[i / 4].X), reader.MixPairs(reader.From.pixels + reader.From.perRow, at + i, places[i / 4].X), places[i / 4].Y));
}

FOR_ALL_PROCESSORS void LensSource::Smear(uint32_t* to, int count, const Line& from, const Line& until, bool isLong) const {
    const Reader reader{*this};
    const int apart = isLong ? 2 : 1, bits = isLong ? 3 : 2, steps = 1 << bits;
    for (int i = 0; i < count; i += 4 * apart) {
        Reader::Places places = reader.FindNearest(from, i, apart), step = reader.FindNearest(until, i, apart);
        step = {(step.X - places.X) >> bits, (step.Y - places.Y) >> bits};
        uint32_t at[4 * 8];
        for (int taken = 0; taken < steps; ++taken) {
            reader.FindPixels(at + taken * 4, places);
            places = {places.X + step.X, places.Y + step.Y};
        }
            Reader::Halves sum{};
            for (int taken = 0; taken < steps; ++taken) {
                const Reader::Halves more = reader.Split(reader.Read(at + taken * 4));
                sum = {sum.RedAndBlue + more.RedAndBlue, sum.AlphaAndGreen + more.AlphaAndGreen};
            }
            sum = {sum.RedAndBlue >> bits, sum.AlphaAndGreen >> bits};
            uint32_t* const four = to + i;
            reader.Write(four, sum);
            if (isLong) {
                Reader::Colors colors;
                std::memcpy(&colors, four, sizeof colors);
                const Reader::Colors first = __builtin_shufflevector(colors, colors, 0, 0, 1, 1), second = __builtin_shufflevector(colors, colors, 2, 2, 3, 3);
                std::memcpy(four, &first, sizeof first);
                std::memcpy(four + 4, &second, sizeof second);
            }
        
    }
}

FOR_ALL_PROCESSORS void LensSource::Fringe(uint32_t* to, int count, const Line& red, const Line& blue) const {
    const Reader reader{*this};
    if (reader.IsNearlyRow(red, count) && reader.IsNearlyRow(blue, count)) {
        for (int i = 0; i < count; i += 8) {
            const uint32_t *r = reader.RowAt(red, i), *b = reader.RowAt(blue, i);
            for (int half = 0; half < 8; half += 4) {
                Reader::Colors reds, blues;
                std::memcpy(&reds, r + half, sizeof reds);
                std::memcpy(&blues, b + half, sizeof blues);
                reader.MixFringe(to + i + half, reds, blues);
            }
        }
        return;
    }
    uint32_t redAt[Longest], blueAt[Longest];
    reader.FindNearestPixels(redAt, count, red);
    reader.FindNearestPixels(blueAt, count, blue);
    for (int i = 0; i < count; i += 4) reader.MixFringe(to + i, reader.Read(redAt + i), reader.Read(blueAt + i));
}
