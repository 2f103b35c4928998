#include "engine/draw/TextRim.h"

#include "engine/ForAllProcessors.h"
#include "engine/draw/PixelVectors.h"

namespace {
constexpr int AtOnce = 16; // bytes
using Bytes = Vector<uint8_t, AtOnce>;
constexpr int Opaque = 255;

// Where `letters` isn't empty, `to` becomes at least as opaque as that and `more` together. Both rows must be readable
// up to the next multiple of AtOnce.
FOR_ALL_PROCESSORS void LayWidened(uint8_t* to, int count, const uint8_t* letters, int more) {
    const auto change = static_cast<uint8_t>(std::abs(more));
    for (int i = 0; i < count; i += AtOnce) {
        Bytes from, below;
        Load(from, letters + i);
        Load(below, to + i);
        Bytes wide = more > 0 ? from + change : from - change;
        if (more > 0)
            wide |= reinterpret_cast<Bytes>(wide < from); // more than opaque
        else
            wide &= reinterpret_cast<Bytes>(from > change); // less than nothing
        wide &= reinterpret_cast<Bytes>(from != 0);
        below = below > wide ? below : wide;
        Store(to + i, below);
    }
}
} // namespace

// A pixel that is covered by a part has the letter's edge inside it. So a pixel at some distance is covered by that
// part and by as much more as the edge moves beyond that distance.
void WidenMask(cairo_surface_t* mask, double pixels) {
    cairo_surface_flush(mask);
    const int width = cairo_image_surface_get_width(mask), height = cairo_image_surface_get_height(mask);
    const auto perRow = static_cast<size_t>(cairo_image_surface_get_stride(mask));
    uint8_t* const all = cairo_image_surface_get_data(mask);
    const int reach = static_cast<int>(std::ceil(pixels));
    if (!all || reach <= 0) return;

    // The letters with empty pixels on both sides, so that reading beside them does no harm.
    const size_t room = static_cast<size_t>(width + 2 * reach + AtOnce);
    std::vector<uint8_t> letters(room * static_cast<size_t>(height)), row(room);
    for (int y = 0; y < height; ++y)
        std::copy_n(all + perRow * static_cast<size_t>(y), width, &letters[room * static_cast<size_t>(y)] + reach);
    for (int y = 0; y < height; ++y) {
        std::ranges::fill(row, uint8_t{0});
        for (int from = std::max(0, y - reach); from <= std::min(height - 1, y + reach); ++from)
            for (int x = -reach; x <= reach; ++x) {
                const double more = Opaque * (pixels - std::hypot(x, from - y));
                if (more > -Opaque)
                    LayWidened(row.data(), width, &letters[room * static_cast<size_t>(from)] + reach + x,
                               static_cast<int>(std::lround(std::min<double>(more, Opaque))));
            }
        std::copy_n(row.data(), width, all + perRow * static_cast<size_t>(y));
    }
    cairo_surface_mark_dirty(mask);
}
