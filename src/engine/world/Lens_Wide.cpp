#include "engine/world/Lens_Wide.h"

#if defined(__x86_64__)
#include <immintrin.h>

// A register consists of two halves with 128 bits each, and most operations do the same in both. A half holds two
// pixels with 16 bits for each channel, or four numbers with 32 bits.
// These are for a shuffle in each half.
static constexpr int SwapPixels = 0x4E;     // exchanges its two pixels
static constexpr int SwapNeighbours = 0xB1; // exchanges the first number with the second, and the third with the fourth

__attribute__((target("avx2"))) int MixWidely(uint32_t* to, int count, const LensLine& line, const uint32_t* pixels,
                                              int perRow, int width, int height) {
    const __m256i none = _mm256_setzero_si256(), low = _mm256_set1_epi32(255),
                  mostX = _mm256_set1_epi32((width - 1) * 256 - 1), mostY = _mm256_set1_epi32((height - 1) * 256 - 1);
    // For each place: the upper left one of the four pixels around it, and how near the place is to the right and the
    // lower ones.
    alignas(32) int32_t corners[LineLength], parts[LineLength];
    for (int i = 0; i < LineLength; i += 8) {
        const __m256i steps = _mm256_add_epi32(_mm256_setr_epi32(0, 1, 2, 3, 4, 5, 6, 7), _mm256_set1_epi32(i));
        const auto placeOf = [&](int from, int step, const __m256i& most)
            __attribute__((always_inline, target("avx2"))) {
            const __m256i at =
                _mm256_add_epi32(_mm256_set1_epi32(from), _mm256_mullo_epi32(_mm256_set1_epi32(step), steps));
            return _mm256_min_epi32(_mm256_max_epi32(_mm256_srai_epi32(at, 8), none), most);
        };
        const __m256i x = placeOf(line.X, line.StepX, mostX), y = placeOf(line.Y, line.StepY, mostY);
        _mm256_store_si256(reinterpret_cast<__m256i*>(corners + i),
                           _mm256_add_epi32(_mm256_mullo_epi32(_mm256_srli_epi32(y, 8), _mm256_set1_epi32(perRow)),
                                            _mm256_srli_epi32(x, 8)));
        _mm256_store_si256(reinterpret_cast<__m256i*>(parts + i),
                           _mm256_or_si256(_mm256_and_si256(x, low), _mm256_slli_epi32(_mm256_and_si256(y, low), 16)));
    }
    // The right pixel counts `part` of 256, and the left one the rest. 256 - part is the same as ~part + 257.
    // isLeft and more select the left pixel, the first four channels of a half. ofRight and ofLower are for a shuffle
    // that copies one of the two parts, which stand in bytes 0 and 1 or 2 and 3, to all channels.
    const __m256i isLeft = _mm256_unpacklo_epi64(_mm256_set1_epi64x(-1), none),
                  more = _mm256_unpacklo_epi64(_mm256_set1_epi16(257), none), whole = _mm256_set1_epi16(256),
                  ofRight = _mm256_set1_epi16(0x0100), ofLower = _mm256_set1_epi16(0x0302);
    const auto mixTwo = [&](int i) __attribute__((always_inline, target("avx2"))) {
        const auto pairs = [&](int below) __attribute__((always_inline, target("avx2"))) {
            const auto pair = [&](int corner) __attribute__((always_inline, target("avx2"))) {
                return _mm_cvtepu8_epi16(_mm_loadl_epi64(reinterpret_cast<const __m128i*>(pixels + corner + below)));
            };
            return _mm256_set_m128i(pair(corners[i + 1]), pair(corners[i]));
        };
        const __m256i part = _mm256_set_m128i(_mm_set1_epi32(parts[i + 1]), _mm_set1_epi32(parts[i])),
                      down = _mm256_shuffle_epi8(part, ofLower),
                      share = _mm256_add_epi16(_mm256_xor_si256(_mm256_shuffle_epi8(part, ofRight), isLeft), more);
        const __m256i both = _mm256_srli_epi16(
                          _mm256_add_epi16(_mm256_mullo_epi16(pairs(0), _mm256_sub_epi16(whole, down)),
                                           _mm256_mullo_epi16(pairs(perRow), down)),
                          8),
                      shared = _mm256_mullo_epi16(both, share);
        return _mm256_srli_epi16(_mm256_add_epi16(shared, _mm256_shuffle_epi32(shared, SwapPixels)), 8);
    };
    // Each half now contains its pixel twice. This takes one of both, in the order of the picture.
    const __m256i order = _mm256_setr_epi32(0, 4, 2, 6, 0, 4, 2, 6);
    int i = 0;
    for (; i + 4 <= count; i += 4)
        _mm_storeu_si128(
            reinterpret_cast<__m128i*>(to + i),
            _mm256_castsi256_si128(_mm256_permutevar8x32_epi32(_mm256_packus_epi16(mixTwo(i), mixTwo(i + 2)), order)));
    return i;
}

__attribute__((target("avx2"))) uint32_t SmearWidely(const uint32_t* pixels, int perRow, int width, int height,
                                                     Vector2 middle, Vector2 from, float smear) {
    const __m256 parts = _mm256_sub_ps(
        _mm256_set1_ps(1),
        _mm256_div_ps(_mm256_mul_ps(_mm256_set1_ps(smear), _mm256_setr_ps(0, 1, 2, 3, 4, 5, 6, 7)), _mm256_set1_ps(8)));
    const auto placeOf = [&](float middle, float way, int size) __attribute__((always_inline, target("avx2"))) {
        const __m256i at = _mm256_cvttps_epi32(_mm256_add_ps(
            _mm256_add_ps(_mm256_set1_ps(middle), _mm256_mul_ps(_mm256_set1_ps(way), parts)), _mm256_set1_ps(0.5f)));
        return _mm256_min_epi32(_mm256_max_epi32(at, _mm256_setzero_si256()), _mm256_set1_epi32(size - 1));
    };
    const __m256i place =
        _mm256_add_epi32(_mm256_mullo_epi32(placeOf(middle.Y, from.Y, height), _mm256_set1_epi32(perRow)),
                         placeOf(middle.X, from.X, width));
    const __m256i colors = _mm256_i32gather_epi32(reinterpret_cast<const int*>(pixels), place, 4),
                  channels = _mm256_set1_epi32(0xFF00FF);
    const auto sum = [](__m256i numbers) __attribute__((always_inline, target("avx2"))) {
        __m128i half = _mm_add_epi32(_mm256_castsi256_si128(numbers), _mm256_extracti128_si256(numbers, 1));
        half = _mm_add_epi32(half, _mm_shuffle_epi32(half, SwapPixels));
        half = _mm_add_epi32(half, _mm_shuffle_epi32(half, SwapNeighbours));
        return static_cast<uint32_t>(_mm_cvtsi128_si32(half));
    };
    // Adds two channels at a time, with 16 bits between them, which is enough for the sum of eight.
    const uint32_t odd = sum(_mm256_and_si256(colors, channels)),
                   even = sum(_mm256_and_si256(_mm256_srli_epi32(colors, 8), channels));
    const auto mean = [](uint32_t sumOfEight) { return sumOfEight / 8; };
    return mean(odd >> 16) << 16 | mean(even & 0xFFFF) << 8 | mean(odd & 0xFFFF);
}
#endif
