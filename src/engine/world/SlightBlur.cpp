#include "engine/world/SlightBlur.h"

#include "engine/ForAllProcessors.h"
#include "engine/draw/PixelVectors.h"

#include <bit>

namespace {
constexpr int Channels = 4;
constexpr int AtOnce = 16; // channels
using Bytes = Vector<uint8_t, AtOnce>;
using Sums = Vector<uint16_t, AtOnce>;

FOR_ALL_PROCESSORS void AddRow(uint16_t* sums, const uint8_t* row, int count) {
    int i = 0;
    for (; i + AtOnce <= count; i += AtOnce) {
        Bytes more;
        Sums sum;
        Load(more, row + i);
        Load(sum, sums + i);
        sum += __builtin_convertvector(more, Sums);
        Store(sums + i, sum);
    }
    for (; i < count; ++i) sums[i] = static_cast<uint16_t>(sums[i] + row[i]);
}
// The same, while another row leaves the sums.
FOR_ALL_PROCESSORS void ChangeRow(uint16_t* sums, const uint8_t* in, const uint8_t* out, int count) {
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

// The sums of a few rows of the picture that lie below each other, for the pixels from `left` to `right`. Some of these
// may lie beside the picture, where its edge goes on. A thread has only one of them at a time.
class SummedRows {
public:
    SummedRows(int left, int right, int width) : skipped(std::max(left, 0) * Channels) {
        thread_local std::vector<uint16_t> room;
        const int count = (right - left) * Channels;
        room.assign(static_cast<size_t>(count + AtOnce), 0); // WriteMeans reads more than it needs
        begin = room.data();
        end = begin + count;
        ownBegin = begin + std::max(-left, 0) * Channels;
        ownEnd = end - std::max(right - width, 0) * Channels;
    }
    void Add(const uint8_t* row) { AddRow(ownBegin, row + skipped, OwnCount()); }
    void MoveDown(const uint8_t* in, const uint8_t* out) {
        ChangeRow(ownBegin, in + skipped, out + skipped, OwnCount());
    }
    // Gives the pixels beside the picture the sums of its edge, which change with each row.
    void RepeatEdges() {
        for (uint16_t* pixel = ownBegin; pixel > begin; pixel -= Channels)
            std::copy_n(pixel, Channels, pixel - Channels);
        for (uint16_t* pixel = ownEnd; pixel < end; pixel += Channels) std::copy_n(pixel - Channels, Channels, pixel);
    }
    const uint16_t* Begin() const { return begin; }

private:
    int OwnCount() const { return static_cast<int>(ownEnd - ownBegin); }

    int skipped;                 // channels at the left end of each row, before those that count
    uint16_t *begin, *end;       // a number for each channel
    uint16_t *ownBegin, *ownEnd; // those of them that are in the picture
};
} // namespace

SlightBlur::SlightBlur(const Painter& picture, int reach)
    : pixels(picture.Pixels()), perRow(static_cast<size_t>(picture.BytesPerRow())), width(picture.Width()),
      height(picture.Height()), reach(std::min(reach, Farthest)) {}

// Outside the picture, its edge goes on.
const uint8_t* SlightBlur::RowAt(int y) const {
    return pixels + static_cast<size_t>(std::clamp(y, 0, height - 1)) * perRow;
}

void SlightBlur::operator()(const PixelArea& area) const {
    SummedRows sums(area.Left - reach, area.Right + reach, width);
    for (int y = area.Top - reach; y < area.Top + reach; ++y) sums.Add(RowAt(y));
    for (int y = area.Top; y < area.Bottom; ++y) {
        if (y > area.Top) sums.MoveDown(RowAt(y + reach - 1), RowAt(y - reach - 1));
        sums.RepeatEdges();
        WriteMeans(reinterpret_cast<uint8_t*>(area.Row(y) + area.Left), sums.Begin(),
                   (area.Right - area.Left) * Channels, 2 * reach);
    }
}
