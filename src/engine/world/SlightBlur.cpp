#include "engine/world/SlightBlur.h"

#include "engine/ForAllProcessors.h"
#include "engine/draw/PixelVectors.h"

#include <bit>

namespace {
constexpr int Channels = 4;
constexpr int AtOnce = 16; // channels
using Bytes = Vector<uint8_t, AtOnce>;
using Sums = Vector<uint16_t, AtOnce>;

// The sums of some rows of pixels move down by one row: `in` is added to them, `out` leaves them.
FOR_ALL_PROCESSORS void MoveDown(uint16_t* sums, const uint8_t* in, const uint8_t* out, int count) {
    int i = 0;
    for (; i + AtOnce <= count; i += AtOnce) {
        Bytes more, less;
        Sums sum;
        Load(more, in + i);
        Load(less, out + i);
        Load(sum, sums + i);
        sum += __builtin_convertvector(more, Sums) - __builtin_convertvector(less, Sums);
        Store(sums + i, sum);
    }
    for (; i < count; ++i) sums[i] = static_cast<uint16_t>(sums[i] + in[i] - out[i]);
}

// Writes the mean of `across` neighbouring pixels for each place. `sums` has AtOnce numbers more than that needs.
FOR_ALL_PROCESSORS void WriteMeans(uint8_t* to, const uint16_t* sums, int count, int across) {
    const int bits = 2 * std::countr_zero(static_cast<unsigned>(across)); // the square has across * across pixels
    for (int i = 0; i < count; i += AtOnce) {
        Sums all{};
        for (int next = 0; next < across; ++next) {
            Sums sum;
            Load(sum, sums + i + next * Channels);
            all += sum;
        }
        const Bytes means = __builtin_convertvector(all >> bits, Bytes);
        std::memcpy(to + i, &means, static_cast<size_t>(std::min(count - i, AtOnce)));
    }
}
} // namespace

SlightBlur::SlightBlur(const Painter& picture, int reach)
    : pixels(picture.Pixels()), perRow(static_cast<size_t>(picture.BytesPerRow())), width(picture.Width()),
      height(picture.Height()), reach(std::min(reach, Farthest)) {}

// Outside the picture, its edge goes on.
const uint8_t* SlightBlur::RowAt(int y) const {
    return pixels + static_cast<size_t>(std::clamp(y, 0, height - 1)) * perRow;
}

void SlightBlur::operator()(const PixelArea& area) const {
    thread_local std::vector<uint16_t> sums; // of the rows around the present one
    thread_local std::vector<uint8_t> nothing;
    const int from = area.Left - reach, to = area.Right + reach;     // the pixels that count, in each row
    const int left = std::max(from, 0), right = std::min(to, width); // those of them that are in the picture
    // The same in channels. Before and behind the sums of the picture's own pixels, those of its edge are repeated.
    const int before = (left - from) * Channels, inside = (right - left) * Channels, all = (to - from) * Channels;
    sums.assign(static_cast<size_t>(all + AtOnce), 0);
    nothing.assign(static_cast<size_t>(inside), 0);
    uint16_t* const first = sums.data() + before;
    const auto row = [&](int y) { return RowAt(y) + left * Channels; };
    for (int y = area.Top - reach; y < area.Top + reach; ++y) MoveDown(first, row(y), nothing.data(), inside);
    for (int y = area.Top; y < area.Bottom; ++y) {
        if (y > area.Top) MoveDown(first, row(y + reach - 1), row(y - reach - 1), inside);
        for (int i = before - 1; i >= 0; --i) sums[static_cast<size_t>(i)] = sums[static_cast<size_t>(i + Channels)];
        for (int i = before + inside; i < all; ++i)
            sums[static_cast<size_t>(i)] = sums[static_cast<size_t>(i - Channels)];
        WriteMeans(reinterpret_cast<uint8_t*>(area.Row(y) + area.Left), sums.data(),
                   (area.Right - area.Left) * Channels, 2 * reach);
    }
}
