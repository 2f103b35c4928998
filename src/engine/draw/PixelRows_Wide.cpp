#include "engine/draw/PixelRows_Wide.h"

#if defined(__x86_64__)
#include <immintrin.h>

// A register consists of two halves with 128 bits each, and most operations do the same in both. A half holds four
// pixels, or two pixels with 16 bits for each channel, which leaves room for products.
#define WIDE __attribute__((target("avx2")))
#define WIDE_STEP __attribute__((target("avx2"), always_inline)) static inline

// --- Laying: a pixel lets so much of the one below show through as its alpha leaves. By hand, since most pixels are
// empty or opaque, which is tested for eight at once

// For a shuffle: copies the alpha of one pixel to its four channels, and that of the next pixel to the next four. This
// happens in both halves.
WIDE_STEP __m256i AlphasFrom(int pixel) {
    constexpr char none = -1; // clears the upper byte of each channel
    const char a = static_cast<char>(pixel * 4 + 3), b = static_cast<char>(a + 4);
    return _mm256_broadcastsi128_si256(
        _mm_setr_epi8(a, none, a, none, a, none, a, none, b, none, b, none, b, none, b, none));
}
// What is seen of the pixels below: their channels times (255 - alpha) / 255, rounded. Each channel has 16 bits.
WIDE_STEP __m256i ShowingThrough(__m256i below, __m256i alphas) {
    Four seen{};
    AddPart(seen, Four(below), Four(alphas) ^ 255);
    return __m256i(seen);
}
WIDE_STEP __m256i LaidOver(__m256i below, __m256i pixels) {
    const __m256i none = _mm256_setzero_si256(),
                  firstTwo =
                      ShowingThrough(_mm256_unpacklo_epi8(below, none), _mm256_shuffle_epi8(pixels, AlphasFrom(0))),
                  lastTwo =
                      ShowingThrough(_mm256_unpackhi_epi8(below, none), _mm256_shuffle_epi8(pixels, AlphasFrom(2)));
    return _mm256_add_epi8(pixels, _mm256_packus_epi16(firstTwo, lastTwo));
}

WIDE void LayWidely(uint32_t* to, int count, const uint32_t* over) {
    const __m256i wholeAlphas = _mm256_set1_epi32(static_cast<int>(0xFF000000));
    for (; count >= 8; count -= 8, to += 8, over += 8) {
        const __m256i pixels = _mm256_loadu_si256(reinterpret_cast<const __m256i*>(over));
        const bool areEmpty = _mm256_testz_si256(pixels, pixels), hideAll = _mm256_testc_si256(pixels, wholeAlphas);
        if (areEmpty) continue;
        auto* place = reinterpret_cast<__m256i*>(to);
        _mm256_storeu_si256(place, hideAll ? pixels : LaidOver(_mm256_loadu_si256(place), pixels));
    }
    if (count <= 0) return;
    const __m256i isThere = _mm256_cmpgt_epi32(_mm256_set1_epi32(count), _mm256_setr_epi32(0, 1, 2, 3, 4, 5, 6, 7));
    int* place = reinterpret_cast<int*>(to);
    const __m256i pixels = _mm256_maskload_epi32(reinterpret_cast<const int*>(over), isThere);
    _mm256_maskstore_epi32(place, isThere, LaidOver(_mm256_maskload_epi32(place, isThere), pixels));
}

// --- Stretching a row: each pixel is mixed from two neighbours. By hand, since products of neighbours are added

// The two pixels around a place: the four channels of the left one, then those of the right one.
WIDE_STEP __m128i PairAt(const uint16_t* row, int64_t place) {
    return _mm_loadu_si128(reinterpret_cast<const __m128i*>(row + RowPlace::PixelOf(place) * 4));
}
// The shares of the left and the right pixel, repeated for each channel.
WIDE_STEP __m128i SharesAt(int64_t place) {
    const int right = RowPlace::TowardsNext(place), left = RowPlace::Whole - right;
    return _mm_set1_epi32(left | right << 16);
}
// The mixed pixels at two places, one in each half, with 32 bits for each channel.
WIDE_STEP __m256i MixedAt(const uint16_t* row, int64_t first, int64_t second) {
    // For a shuffle: puts each channel of the left pixel (bytes 0 to 7) beside the same one of the right pixel (8 to
    // 15).
    const __m256i besides =
        _mm256_broadcastsi128_si256(_mm_setr_epi8(0, 1, 8, 9, 2, 3, 10, 11, 4, 5, 12, 13, 6, 7, 14, 15));
    const __m256i pairs = _mm256_shuffle_epi8(_mm256_set_m128i(PairAt(row, second), PairAt(row, first)), besides);
    constexpr int mixedTwice = 2 * RowPlace::PartBits; // first the two rows were mixed, and now the pixels
    return _mm256_srli_epi32(_mm256_madd_epi16(pairs, _mm256_set_m128i(SharesAt(second), SharesAt(first))), mixedTwice);
}

WIDE int StretchRowWidely(uint32_t* to, int count, const uint16_t* row, int64_t from, int64_t step) {
    // The lower half has pixels 0 and 2 at places 0 and 1, the upper half has 1 and 3 at places 4 and 5. This puts them
    // in order.
    const __m256i inTurn = _mm256_setr_epi32(0, 4, 1, 5, 0, 4, 1, 5);
    int i = 0;
    for (; i + 4 <= count; i += 4, from += 4 * step) {
        const __m256i mixed =
            _mm256_packs_epi32(MixedAt(row, from, from + step), MixedAt(row, from + 2 * step, from + 3 * step));
        const __m256i pixels = _mm256_permutevar8x32_epi32(_mm256_packus_epi16(mixed, mixed), inTurn);
        _mm_storeu_si128(reinterpret_cast<__m128i*>(to + i), _mm256_castsi256_si128(pixels));
    }
    return i;
}

// --- Stretching a tile: each pixel is mixed from the four around its place. By hand, since pixels are picked by their
// places, and products of neighbours are added

namespace {
// Eight pixels from a row of the tile, and the right neighbour of each.
struct TilePairs {
    __m256i Left, Right;
};
using Eight = Vector<int32_t, 8>; // places
// Where these pixels are, counted from the first one.
struct TilePicks {
    Eight Places;
    bool AreNear; // all of them are among the first 8 pixels, else among the first 16
};
} // namespace

WIDE_STEP __m256i PickPixels(const uint32_t* row, const TilePicks& picks) {
    const auto* eights = reinterpret_cast<const __m256i*>(row);
    const __m256i near = _mm256_permutevar8x32_epi32(_mm256_loadu_si256(eights), __m256i(picks.Places));
    if (picks.AreNear) return near;
    const __m256i far = _mm256_permutevar8x32_epi32(_mm256_loadu_si256(eights + 1), __m256i(picks.Places));
    return _mm256_blendv_epi8(near, far, __m256i(picks.Places > 7));
}
WIDE_STEP TilePairs PickPairs(const uint32_t* row, const TilePicks& picks) {
    return {PickPixels(row, picks), PickPixels(row + 1, picks)};
}
// The shares of the left and the right pixel at each place, in one byte each. The two bytes are repeated. They are
// those of TilePlace::TowardsNext.
WIDE_STEP __m256i SharesInTile(Eight places) {
    const Eight hasNext = (places >> TilePlace::Point) < TilePlace::LastPixel; // all bits of a number, or none
    const Eight right = hasNext & (places >> (TilePlace::Point - TilePlace::PartBits)) & (TilePlace::Whole - 1);
    const Eight left = TilePlace::Whole - right, both = left | (right << 8);
    return __m256i(both | (both << 16));
}
// Mixes the upper and the lower row. In both, the channels of left and right pixels alternate.
WIDE_STEP __m256i MixedInTile(__m256i upper, __m256i lower, __m256i shares, int down) {
    const auto shareOfUpper = static_cast<uint16_t>(TilePlace::Whole - down),
               shareOfLower = static_cast<uint16_t>(down);
    const Four above = Four(_mm256_maddubs_epi16(upper, shares)), below = Four(_mm256_maddubs_epi16(lower, shares));
    const Four sum = above * shareOfUpper + below * shareOfLower;
    return __m256i(sum >> 2 * TilePlace::PartBits); // parts across times parts down
}

WIDE void StretchTileWidely(uint32_t* to, int count, const uint32_t* upper, const uint32_t* lower, int down,
                            int32_t from, int32_t step) {
    constexpr int firstTwoTwice = _MM_SHUFFLE(1, 1, 0, 0), lastTwoTwice = _MM_SHUFFLE(3, 3, 2, 2); // in each half
    // With steps of one pixel at the most, eight pixels lie close together.
    const bool areNear = step <= 1 << TilePlace::Point;
    const Eight pixelsAtOnce{0, 1, 2, 3, 4, 5, 6, 7}, steps = step * pixelsAtOnce;
    for (; count > 0; count -= 8, to += 8, from += step * 8) {
        const int first = TilePlace::PixelOf(from);
        const Eight places = from + steps;
        const __m256i shares = SharesInTile(places);
        const TilePicks picks{(places >> TilePlace::Point) - first, areNear};
        const TilePairs above = PickPairs(upper + first, picks), below = PickPairs(lower + first, picks);
        const __m256i firstTwo = MixedInTile(_mm256_unpacklo_epi8(above.Left, above.Right),
                                             _mm256_unpacklo_epi8(below.Left, below.Right),
                                             _mm256_shuffle_epi32(shares, firstTwoTwice), down),
                      lastTwo = MixedInTile(_mm256_unpackhi_epi8(above.Left, above.Right),
                                            _mm256_unpackhi_epi8(below.Left, below.Right),
                                            _mm256_shuffle_epi32(shares, lastTwoTwice), down);
        const __m256i pixels = _mm256_packus_epi16(firstTwo, lastTwo);
        if (count >= 8) {
            _mm256_storeu_si256(reinterpret_cast<__m256i*>(to), pixels);
        } else {
            uint32_t rest[8];
            std::memcpy(rest, &pixels, sizeof rest);
            std::memcpy(to, rest, static_cast<size_t>(count) * 4);
        }
    }
}

#undef WIDE_STEP
#undef WIDE
#endif
