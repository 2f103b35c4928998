#include "engine/draw/PixelRows.h"

#include "engine/ForAllProcessors.h"
#include "engine/draw/PixelSteps.h"

#if defined(__x86_64__)
#include <immintrin.h>
#endif

#define INLINE __attribute__((always_inline)) inline

namespace {
// The parts of four pixels, or of two, as numbers with room for products.
template <typename Number, int count>
using Vector __attribute__((vector_size(sizeof(Number) * count))) = Number;
using Four = Vector<uint16_t, 16>;
using Two = Vector<uint16_t, 8>;

// Wide vectors are handed on by reference, since not every processor can return them.
INLINE void Load(Four& numbers, const void* from) {
    Vector<uint8_t, 16> bytes;
    std::memcpy(&bytes, from, sizeof bytes);
    numbers = __builtin_convertvector(bytes, Four);
}
INLINE void Store(void* to, const Four& numbers) {
    const auto bytes = __builtin_convertvector(numbers, Vector<uint8_t, 16>);
    std::memcpy(to, &bytes, sizeof bytes);
}
INLINE void Store(void* to, const Two& numbers) {
    const auto bytes = __builtin_convertvector(numbers, Vector<uint8_t, 8>);
    std::memcpy(to, &bytes, sizeof bytes);
}
// What shows through each pixel.
INLINE void LoadRest(Four& rest, const Four& pixels) {
    rest = 255 - __builtin_shufflevector(pixels, pixels, 3, 3, 3, 3, 7, 7, 7, 7, 11, 11, 11, 11, 15, 15, 15, 15);
}
// Adds to `sum` the product of parts of 255, rounded.
INLINE void AddPart(Four& sum, const Four& a, const Four& b) {
    const Four product = a * b + 128;
    sum += (product + (product >> 8)) >> 8;
}

// A pixel is worked on in two halves, red with blue and alpha with green: each leaves room for products between its two
// channels.
constexpr uint32_t EverySecond = 0x00FF00FF;
INLINE uint32_t RedAndBlue(uint32_t pixel) {
    return pixel & EverySecond;
}
INLINE uint32_t AlphaAndGreen(uint32_t pixel) {
    return pixel >> 8 & EverySecond;
}
// Of products, which lie 8 bits higher.
INLINE uint32_t Joined(uint32_t redAndBlue, uint32_t alphaAndGreen) {
    return (redAndBlue >> 8 & EverySecond) | (alphaAndGreen & ~EverySecond);
}
INLINE uint32_t PartOf(uint32_t pixel, uint32_t part) { // of 255, rounded as in AddPart
    constexpr uint32_t halves = 0x00800080;
    const uint32_t odd = RedAndBlue(pixel) * part + halves, even = AlphaAndGreen(pixel) * part + halves;
    return Joined(odd + (odd >> 8 & EverySecond), even + (even >> 8 & EverySecond));
}
INLINE uint32_t Between(uint32_t a, uint32_t b, uint32_t part) { // of 256, of the second one
    return Joined(RedAndBlue(a) * (256 - part) + RedAndBlue(b) * part,
                  AlphaAndGreen(a) * (256 - part) + AlphaAndGreen(b) * part);
}

// Of a Fixed place: its pixel, and how far it lies towards the next one, of 128.
INLINE int PixelAt(int64_t place) {
    return static_cast<int>(place >> 32);
}
INLINE int TowardsNext(int64_t place) {
    return static_cast<int>(place >> 25 & 127);
}
} // namespace

FOR_ALL_PROCESSORS void PixelRows::Fill(uint32_t* to, int count, uint32_t color) {
    const uint32_t four[]{color, color, color, color};
    Four over, below, rest;
    Load(over, four);
    LoadRest(rest, over);
    int i = 0;
    for (; i + 4 <= count; i += 4) {
        Four sum = over;
        Load(below, to + i);
        AddPart(sum, below, rest);
        Store(to + i, sum);
    }
    for (; i < count; ++i) to[i] = color + PartOf(to[i], 255 - (color >> 24));
}

#if defined(__x86_64__)
// Eight pixels at a time.
__attribute__((target("avx2"))) static void LayWidely(uint32_t* to, int count, const uint32_t* over) {
    const __m256i none = _mm256_setzero_si256(), whole = _mm256_set1_epi16(255), half = _mm256_set1_epi16(128),
                  alphas = _mm256_set1_epi32(static_cast<int>(0xFF000000));
    // The alpha of the two lower or the two upper pixels of each half, once for each of their channels.
    const __m256i lowAlphas =
        _mm256_broadcastsi128_si256(_mm_setr_epi8(3, -1, 3, -1, 3, -1, 3, -1, 7, -1, 7, -1, 7, -1, 7, -1));
    const __m256i highAlphas =
        _mm256_broadcastsi128_si256(_mm_setr_epi8(11, -1, 11, -1, 11, -1, 11, -1, 15, -1, 15, -1, 15, -1, 15, -1));
    const auto part = [&](__m256i numbers, __m256i rest) __attribute__((always_inline, target("avx2"))) {
        const __m256i product = _mm256_add_epi16(_mm256_mullo_epi16(numbers, rest), half);
        return _mm256_srli_epi16(_mm256_add_epi16(product, _mm256_srli_epi16(product, 8)), 8);
    };
    const auto mixed = [&](__m256i pixels, __m256i below) __attribute__((always_inline, target("avx2"))) {
        const __m256i low = part(_mm256_unpacklo_epi8(below, none),
                                 _mm256_xor_si256(_mm256_shuffle_epi8(pixels, lowAlphas), whole)),
                      high = part(_mm256_unpackhi_epi8(below, none),
                                  _mm256_xor_si256(_mm256_shuffle_epi8(pixels, highAlphas), whole));
        return _mm256_add_epi8(pixels, _mm256_packus_epi16(low, high));
    };
    for (; count >= 8; count -= 8, to += 8, over += 8) {
        const __m256i pixels = _mm256_loadu_si256(reinterpret_cast<const __m256i*>(over));
        if (_mm256_testz_si256(pixels, pixels)) continue;
        auto* place = reinterpret_cast<__m256i*>(to);
        _mm256_storeu_si256(place,
                            _mm256_testc_si256(pixels, alphas) ? pixels : mixed(pixels, _mm256_loadu_si256(place)));
    }
    if (count <= 0) return;
    const __m256i rest = _mm256_cmpgt_epi32(_mm256_set1_epi32(count), _mm256_setr_epi32(0, 1, 2, 3, 4, 5, 6, 7));
    int* place = reinterpret_cast<int*>(to);
    _mm256_maskstore_epi32(
        place, rest,
        mixed(_mm256_maskload_epi32(reinterpret_cast<const int*>(over), rest), _mm256_maskload_epi32(place, rest)));
}
#endif

void PixelRows::Lay(uint32_t* to, int count, const uint32_t* over) {
#if defined(__x86_64__)
    static const bool isWide = __builtin_cpu_supports("avx2");
    if (isWide) return LayWidely(to, count, over);
#endif
    for (int i = 0; i < count; ++i) to[i] = over[i] + PartOf(to[i], 255 - (over[i] >> 24));
}

FOR_ALL_PROCESSORS void PixelRows::Tint(uint32_t* row, int count, uint32_t color) {
    const uint32_t four[]{color, color, color, color};
    Four part;
    Load(part, four);
    int i = 0;
    for (; i + 4 <= count; i += 4) {
        Four pixels, faded{};
        Load(pixels, row + i);
        AddPart(faded, pixels, part);
        Store(row + i, faded);
    }
    if (i == count) return;
    uint32_t rest[4]{};
    std::copy(row + i, row + count, rest);
    Four pixels, faded{};
    Load(pixels, rest);
    AddPart(faded, pixels, part);
    Store(rest, faded);
    std::copy_n(rest, count - i, row + i);
}

void PixelRows::Colour(uint32_t* to, int count, const uint8_t* mask, uint32_t color) {
    for (int i = 0; i < count; ++i) to[i] = mask[i] == 0 ? 0 : PartOf(color, mask[i]);
}

namespace {
// The part of a row that stretching reads, mixed from its two rows first.
struct Span {
    int First, Last;
    Span(int count, int64_t from, int64_t step) {
        const int a = PixelAt(from), b = PixelAt(from + step * (count - 1));
        First = std::min(a, b);
        Last = std::max(a, b) + 1;
    }
};

template <typename Number>
Number* Room(size_t count) {
    thread_local std::vector<Number> room;
    if (room.size() < count) room.resize(count * 2);
    return room.data();
}
} // namespace

#if defined(__x86_64__)
// Four pixels at a time, each from two neighbours in a row that was mixed already. Returns how many it has written.
__attribute__((target("avx2"))) static int StretchRowWidely(uint32_t* to, int count, const uint16_t* row, int64_t from,
                                                            int64_t step) {
    // Each channel of the left pixel beside that of the right one.
    const __m256i besides =
        _mm256_broadcastsi128_si256(_mm_setr_epi8(0, 1, 8, 9, 2, 3, 10, 11, 4, 5, 12, 13, 6, 7, 14, 15));
    const __m256i order = _mm256_setr_epi32(0, 4, 1, 5, 0, 4, 1, 5);
    const auto mixTwo = [&](int64_t first, int64_t second) __attribute__((always_inline, target("avx2"))) {
        const auto pair = [&](int64_t at) __attribute__((always_inline, target("avx2"))) {
            return _mm_loadu_si128(reinterpret_cast<const __m128i*>(row + (at >> 32) * 4));
        };
        const auto shares = [&](int64_t at) __attribute__((always_inline, target("avx2"))) {
            const int right = TowardsNext(at);
            return _mm_set1_epi32((128 - right) | right << 16);
        };
        const __m256i pairs = _mm256_shuffle_epi8(_mm256_set_m128i(pair(second), pair(first)), besides);
        return _mm256_srli_epi32(_mm256_madd_epi16(pairs, _mm256_set_m128i(shares(second), shares(first))), 14);
    };
    int i = 0;
    for (; i + 4 <= count; i += 4, from += 4 * step) {
        const __m256i mixed = _mm256_packs_epi32(mixTwo(from, from + step), mixTwo(from + 2 * step, from + 3 * step));
        _mm_storeu_si128(reinterpret_cast<__m128i*>(to + i),
                         _mm256_castsi256_si128(_mm256_permutevar8x32_epi32(_mm256_packus_epi16(mixed, mixed), order)));
    }
    return i;
}
#endif

FOR_ALL_PROCESSORS void PixelRows::Stretch(uint32_t* to, int count, const Pair& rows, int64_t from, int64_t step) {
    const Span span(count, from, step);
    uint16_t* mixed = Room<uint16_t>(static_cast<size_t>(span.Last - span.First + 5) * 4);
    const int begin = std::clamp(0, span.First, span.Last + 1), end = std::clamp(rows.Width, begin, span.Last + 1);
    std::memset(mixed, 0, static_cast<size_t>(begin - span.First) * 8);
    const uint8_t *upper = rows.Upper ? rows.Upper : rows.Lower, *lower = rows.Lower ? rows.Lower : upper;
    const auto shareUpper = static_cast<uint16_t>(rows.Upper ? 128 - rows.Down : 0),
               shareLower = static_cast<uint16_t>(rows.Lower ? rows.Down : 0);
    int x = begin;
    for (; x + 4 <= end; x += 4) {
        Four above, below;
        Load(above, upper + x * 4);
        Load(below, lower + x * 4);
        const Four mix = above * shareUpper + below * shareLower;
        std::memcpy(mixed + (x - span.First) * 4, &mix, sizeof mix);
    }
    for (int i = x * 4; i < end * 4; ++i)
        mixed[i - span.First * 4] = static_cast<uint16_t>(upper[i] * shareUpper + lower[i] * shareLower);
    std::memset(mixed + (end - span.First) * 4, 0, static_cast<size_t>(span.Last + 1 - end) * 8);

    from -= static_cast<int64_t>(span.First) << 32;
    int i = 0;
#if defined(__x86_64__)
    static const bool isWide = __builtin_cpu_supports("avx2");
    if (isWide) i = StretchRowWidely(to, count, mixed, from, step);
    from += i * step;
#endif
    using Sums = Vector<uint32_t, 4>;
    for (; i < count; ++i, from += step) {
        const uint16_t* pair = mixed + (from >> 32) * 4;
        const auto right = static_cast<uint32_t>(TowardsNext(from));
        Vector<uint16_t, 4> a, b;
        std::memcpy(&a, pair, sizeof a);
        std::memcpy(&b, pair + 4, sizeof b);
        const Sums sum =
            (__builtin_convertvector(a, Sums) * (128 - right) + __builtin_convertvector(b, Sums) * right) >> 14;
        const auto bytes = __builtin_convertvector(sum, Vector<uint8_t, 4>);
        std::memcpy(to + i, &bytes, 4);
    }
}

void PixelRows::StretchMask(uint8_t* to, int count, const Pair& rows, int64_t from, int64_t step) {
    const Span span(count, from, step);
    uint16_t* mixed = Room<uint16_t>(static_cast<size_t>(span.Last - span.First + 1));
    for (int x = span.First; x <= span.Last; ++x) {
        const bool isInside = x >= 0 && x < rows.Width;
        mixed[x - span.First] = static_cast<uint16_t>((isInside && rows.Upper ? rows.Upper[x] * (128 - rows.Down) : 0) +
                                                      (isInside && rows.Lower ? rows.Lower[x] * rows.Down : 0));
    }
    for (int i = 0; i < count; ++i, from += step) {
        const uint16_t* pair = mixed + (from >> 32) - span.First;
        const int right = TowardsNext(from);
        to[i] = static_cast<uint8_t>((pair[0] * (128 - right) + pair[1] * right) >> 14);
    }
}

namespace {
constexpr int tileEnd = 256; // pixels
// Of a place in a tile: its pixel, and how many sixteenths it lies towards the next one, which the last one lacks.
INLINE int TilePixelAt(int32_t place) {
    return place >> 16;
}
INLINE int SixteenthsAt(int32_t place) {
    return TilePixelAt(place) < tileEnd - 1 ? place >> 12 & 15 : 0;
}
// Of the left and of the right pixel, for each sixteenth to the right.
const std::array<Two, 16> tileShares = [] {
    std::array<Two, 16> shares;
    for (size_t right = 0; right < 16; ++right)
        for (int i = 0; i < 8; ++i) shares[right][i] = static_cast<uint16_t>(i < 4 ? 16 - right : right);
    return shares;
}();
} // namespace

FOR_ALL_PROCESSORS static void StretchTilePlainly(uint32_t* to, int count, const uint32_t* upper, const uint32_t* lower,
                                                  int down, int32_t from, int32_t step) {
    constexpr int most = 64; // pixels that are mixed at a time
    uint16_t mixed[(most + 4) * 4];
    const auto shareUpper = static_cast<uint16_t>(16 - down), shareLower = static_cast<uint16_t>(down);
    while (count > 0) {
        const int first = TilePixelAt(from);
        const auto endOf = [&](int pixels) { return TilePixelAt(from + step * (pixels - 1)) + 2; }; // with a neighbour
        int here = count;
        while (here > 1 && endOf(here) - first > most) here /= 2;
        const int end = std::min(endOf(here), tileEnd + 1);
        for (int x = first; x < end; x += 4) {
            Four above, below;
            Load(above, upper + x);
            Load(below, lower + x);
            const Four mix = above * shareUpper + below * shareLower;
            std::memcpy(mixed + (x - first) * 4, &mix, sizeof mix);
        }
        const auto at = [&](int32_t place) __attribute__((always_inline)) {
            Two pair;
            std::memcpy(&pair, mixed + (TilePixelAt(place) - first) * 4, sizeof pair);
            return pair * tileShares[static_cast<size_t>(SixteenthsAt(place))];
        };
        int i = 0;
        for (; i + 2 <= here; i += 2, from += 2 * step) {
            const Two a = at(from), b = at(from + step);
            Store(to + i, (__builtin_shufflevector(a, b, 0, 1, 2, 3, 8, 9, 10, 11) +
                           __builtin_shufflevector(a, b, 4, 5, 6, 7, 12, 13, 14, 15)) >>
                              8);
        }
        if (i < here) {
            const Two a = at(from);
            uint32_t pair[2];
            Store(pair, (a + __builtin_shufflevector(a, a, 4, 5, 6, 7, 0, 1, 2, 3)) >> 8);
            to[i] = pair[0];
            from += step;
        }
        to += here;
        count -= here;
    }
}

#if defined(__x86_64__)
// Eight pixels at a time: they lie among sixteen of each row, of which registers hand them out.
__attribute__((target("avx2"))) static void StretchTileWidely(uint32_t* to, int count, const uint32_t* upper,
                                                              const uint32_t* lower, int down, int32_t from,
                                                              int32_t step) {
    const bool isNear = step <= 1 << 16; // eight pixels then lie among eight of a row, and their neighbours one further
    const __m256i seven = _mm256_set1_epi32(7), fifteen = _mm256_set1_epi32(15), sixteen = _mm256_set1_epi32(16),
                  last = _mm256_set1_epi32(tileEnd - 2),
                  shareUpper = _mm256_set1_epi16(static_cast<int16_t>(16 - down)),
                  shareLower = _mm256_set1_epi16(static_cast<int16_t>(down)), next = _mm256_set1_epi32(step * 8);
    __m256i place =
        _mm256_add_epi32(_mm256_set1_epi32(from),
                         _mm256_mullo_epi32(_mm256_set1_epi32(step), _mm256_setr_epi32(0, 1, 2, 3, 4, 5, 6, 7)));
    for (; count > 0; count -= 8, to += 8, from += step * 8, place = _mm256_add_epi32(place, next)) {
        const int first = TilePixelAt(from);
        const __m256i x = _mm256_srai_epi32(place, 16), left = _mm256_sub_epi32(x, _mm256_set1_epi32(first)),
                      isFar = _mm256_cmpgt_epi32(left, seven);
        const __m256i part =
            _mm256_andnot_si256(_mm256_cmpgt_epi32(x, last), _mm256_and_si256(_mm256_srli_epi32(place, 12), fifteen));
        __m256i shares = _mm256_or_si256(_mm256_sub_epi32(sixteen, part), _mm256_slli_epi32(part, 8));
        shares = _mm256_or_si256(shares, _mm256_slli_epi32(shares, 16));
        const auto pick = [&](const uint32_t* from) __attribute__((always_inline, target("avx2"))) {
            return _mm256_permutevar8x32_epi32(_mm256_loadu_si256(reinterpret_cast<const __m256i*>(from)), left);
        };
        __m256i upperLeft = pick(upper + first), upperRight = pick(upper + first + 1), lowerLeft = pick(lower + first),
                lowerRight = pick(lower + first + 1);
        if (!isNear) {
            upperLeft = _mm256_blendv_epi8(upperLeft, pick(upper + first + 8), isFar);
            upperRight = _mm256_blendv_epi8(upperRight, pick(upper + first + 9), isFar);
            lowerLeft = _mm256_blendv_epi8(lowerLeft, pick(lower + first + 8), isFar);
            lowerRight = _mm256_blendv_epi8(lowerRight, pick(lower + first + 9), isFar);
        }
        const auto mixed = [&](__m256i above, __m256i below, __m256i shares)
            __attribute__((always_inline, target("avx2"))) {
            return _mm256_add_epi16(_mm256_mullo_epi16(_mm256_maddubs_epi16(above, shares), shareUpper),
                                    _mm256_mullo_epi16(_mm256_maddubs_epi16(below, shares), shareLower));
        };
        // Those of the first two and of the last two pixels of each half, each twice.
        const __m256i sharesLow = _mm256_shuffle_epi32(shares, 0x50), sharesHigh = _mm256_shuffle_epi32(shares, 0xFA);
        const __m256i mixedLow = mixed(_mm256_unpacklo_epi8(upperLeft, upperRight),
                                       _mm256_unpacklo_epi8(lowerLeft, lowerRight), sharesLow),
                      mixedHigh = mixed(_mm256_unpackhi_epi8(upperLeft, upperRight),
                                        _mm256_unpackhi_epi8(lowerLeft, lowerRight), sharesHigh);
        const __m256i pixels = _mm256_packus_epi16(_mm256_srli_epi16(mixedLow, 8), _mm256_srli_epi16(mixedHigh, 8));
        if (count >= 8) {
            _mm256_storeu_si256(reinterpret_cast<__m256i*>(to), pixels);
        } else {
            uint32_t rest[8];
            std::memcpy(rest, &pixels, sizeof rest);
            std::memcpy(to, rest, static_cast<size_t>(count) * 4);
        }
    }
}
#endif

// Where the tile runs the other way, as seen from behind: rare, so each pixel is mixed on its own.
static void StretchTileBackwards(uint32_t* to, int count, const uint32_t* upper, const uint32_t* lower, int down,
                                 int32_t from, int32_t step) {
    for (int i = 0; i < count; ++i, from += step) {
        const int x = std::clamp(TilePixelAt(from), 0, tileEnd - 1), right = SixteenthsAt(from);
        const auto mixed = [&](int place, int shift) {
            const uint32_t above = upper[place] >> shift & 255, below = down ? lower[place] >> shift & 255 : 0;
            return above * static_cast<uint32_t>(16 - down) + below * static_cast<uint32_t>(down);
        };
        uint32_t pixel = 0;
        for (int shift = 0; shift < 32; shift += 8) {
            const uint32_t sum = mixed(x, shift) * static_cast<uint32_t>(16 - right) +
                                 (right ? mixed(x + 1, shift) * static_cast<uint32_t>(right) : 0);
            pixel |= (sum >> 8) << shift;
        }
        to[i] = pixel;
    }
}

void PixelRows::StretchTile(uint32_t* to, int count, const uint32_t* upper, const uint32_t* lower, int down,
                            int32_t from, int32_t step) {
    if (step < 0) return StretchTileBackwards(to, count, upper, lower, down, from, step);
#if defined(__x86_64__)
    static const bool isWide = __builtin_cpu_supports("avx2");
    if (isWide && step <= 2 << 16) return StretchTileWidely(to, count, upper, lower, down, from, step);
#endif
    StretchTilePlainly(to, count, upper, lower, down, from, step);
}

#undef FOR_ALL_PROCESSORS
#undef INLINE

// Which pixels of a row show a place beyond -1 and before `end`.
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

void PixelRows::Turn(uint32_t* to, int count, const KeptPixels& from, const Way& way, uint32_t color) {
    int first = 0, last = count;
    Narrow(way.X, way.Right.first, from.Width, first, last);
    Narrow(way.Y, way.Right.second, from.Height, first, last);
    if (first >= last) return;
    thread_local std::vector<uint32_t> buffer;
    buffer.resize(std::max(buffer.size(), static_cast<size_t>(last - first)));
    constexpr int Point = 16; // bits behind it
    const auto fixed = [](double number) { return static_cast<int64_t>(std::floor(number * (1 << Point))); };
    const int64_t right = fixed(way.Right.first), down = fixed(way.Right.second);
    int64_t x = fixed(way.X + way.Right.first * first), y = fixed(way.Y + way.Right.second * first);
    const auto at = [&](int column, int row) -> uint32_t {
        const bool isThere = column >= 0 && column < from.Width && row >= 0 && row < from.Height;
        return isThere ? reinterpret_cast<const uint32_t*>(from.Row(row))[column] : 0;
    };
    for (int i = 0; i < last - first; ++i, x += right, y += down) {
        const int column = static_cast<int>(x >> Point), row = static_cast<int>(y >> Point);
        const auto partX = static_cast<uint32_t>(x >> (Point - 8) & 255),
                   partY = static_cast<uint32_t>(y >> (Point - 8) & 255);
        const uint32_t upper = Between(at(column, row), at(column + 1, row), partX),
                       lower = Between(at(column, row + 1), at(column + 1, row + 1), partX);
        buffer[static_cast<size_t>(i)] = Between(upper, lower, partY);
    }
    if (color != 0xFFFFFFFF) Tint(buffer.data(), last - first, color);
    Lay(to + first, last - first, buffer.data());
}
