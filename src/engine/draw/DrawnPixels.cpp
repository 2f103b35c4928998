#include "engine/draw/DrawnPixels.h"

#include <cairo.h>

#include "engine/Cores.h"
#include "engine/draw/ArtPen.h"
#include "engine/draw/NewImage.h"

namespace {
// An image that is filled from above to below. Windows are mostly wide, even areas: a row that looks like the one above
// it is kept only once. What nothing was drawn into takes no memory.
class RowsFromAbove {
public:
    explicit RowsFromAbove(cairo_surface_t* image)
        : image(image), width(cairo_image_surface_get_width(image)),
          perRow(static_cast<size_t>(cairo_image_surface_get_stride(image)) / 4),
          pixels(reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(image))) {}

    // Here the next ones are drawn.
    uint32_t* Next() {
        std::fill(At(kept), At(used), 0);
        return At(kept);
    }
    void Take(int count) {
        const int from = kept;
        used = from + count;
        for (int i = 0; i < count; ++i) {
            const uint32_t* const row = At(from + i);
            if (kept == 0 || !std::equal(row, row + width, At(kept - 1))) {
                if (from + i > kept) std::copy_n(row, width, At(kept));
                ++kept;
            }
            rows.push_back(kept - 1);
        }
    }
    // Without what is wholly transparent around it. Most art leaves room there, and copying costs by the pixel.
    PixelsRef Finish() {
        const int height = static_cast<int>(rows.size());
        int left = width, right = 0, first = kept, end = 0;
        for (int i = 0; i < kept; ++i) {
            const uint32_t* const row = At(i);
            int from = 0, to = width;
            while (from < width && row[from] == 0) ++from;
            if (from == width) continue;
            while (row[to - 1] == 0) --to;
            left = std::min(left, from), right = std::max(right, to);
            first = std::min(first, i), end = i + 1;
        }
        if (right <= left) left = first = 0, right = end = 1;
        if (kept == height && (right - left) * (end - first) >= width * height * 3 / 4) {
            cairo_surface_mark_dirty(image);
            return std::make_shared<KeptPixels>(image);
        }
        const int top = FirstThatShows(first), bottom = FirstThatShows(end);
        cairo_surface_t* const part = NewImage(right - left, end - first);
        uint8_t* to = cairo_image_surface_get_data(part);
        for (int i = first; i < end; ++i, to += cairo_image_surface_get_stride(part))
            std::memcpy(to, At(i) + left, static_cast<size_t>(right - left) * 4);
        cairo_surface_mark_dirty(part);
        double offsetX = 0, offsetY = 0;
        cairo_surface_get_device_offset(image, &offsetX, &offsetY);
        cairo_surface_set_device_offset(part, offsetX - left, offsetY - top);
        cairo_surface_destroy(image);
        if (end - first == bottom - top) return std::make_shared<KeptPixels>(part);
        std::vector<int> shown(rows.begin() + top, rows.begin() + bottom);
        for (int& row : shown) row -= first;
        return std::make_shared<KeptPixels>(part, std::move(shown));
    }

private:
    uint32_t* At(int row) { return pixels + static_cast<size_t>(row) * perRow; }
    int FirstThatShows(int row) const {
        return static_cast<int>(std::lower_bound(rows.begin(), rows.end(), row) - rows.begin());
    }

    cairo_surface_t* image;
    int width, kept = 0, used = 0;
    size_t perRow;
    uint32_t* pixels;
    std::vector<int> rows; // which of those that are kept each one shows
};

bool IsEmpty(cairo_surface_t* image) { // also one that is too large for any memory
    return cairo_image_surface_get_width(image) <= 0 || cairo_image_surface_get_height(image) <= 0;
}

} // namespace

PixelsRef DrawnPixels(const Rect& area, const std::function<void(ArtPen&)>& draw) {
    const int left = static_cast<int>(std::floor(area.X)), top = static_cast<int>(std::floor(area.Y));
    const int width = static_cast<int>(std::ceil(area.X + area.Width)) - left,
              height = static_cast<int>(std::ceil(area.Y + area.Height)) - top;
    cairo_surface_t* surface = NewImage(std::max(width, 1), std::max(height, 1));
    cairo_surface_set_device_offset(surface, -left, -top);
    cairo_t* target = cairo_create(surface);
    // Nobody sees the difference, and much is drawn so at a time.
    cairo_set_antialias(target, CAIRO_ANTIALIAS_FAST);
    cairo_set_tolerance(target, 0.25);
    ArtPen pen(target);
    draw(pen);
    cairo_destroy(target);
    cairo_surface_flush(surface);
    return SeenPixels(surface);
}

PixelsRef DrawnPixels(int width, int height, const std::function<void(cairo_t*)>& draw) {
    // More at a time would take much memory, and smaller parts would be handed on for longer than they take.
    constexpr int AtATime = 1 << 21, InOnePart = 1 << 17;
    cairo_surface_t* const image = NewImage(width, height);
    if (IsEmpty(image)) return std::make_shared<KeptPixels>(image);
    RowsFromAbove rows(image);
    const int most = std::max(AtATime / width, 1);
    for (int top = 0; top < height; top += most) {
        const int count = std::min(most, height - top), inPart = std::max(InOnePart / width, 1);
        const int stride = cairo_image_surface_get_stride(image);
        auto* const first = reinterpret_cast<uint8_t*>(rows.Next());
        Cores::Each((count + inPart - 1) / inPart, [&](int i) {
            const int from = i * inPart, partHeight = std::min(inPart, count - from);
            cairo_surface_t* const part =
                cairo_image_surface_create_for_data(first + static_cast<size_t>(from) * static_cast<size_t>(stride),
                                                    CAIRO_FORMAT_ARGB32, width, partHeight, stride);
            cairo_t* const target = cairo_create(part);
            cairo_translate(target, 0, -(top + from));
            draw(target);
            cairo_destroy(target);
            cairo_surface_flush(part);
            cairo_surface_destroy(part);
        });
        rows.Take(count);
    }
    return rows.Finish();
}

PixelsRef SeenPixels(cairo_surface_t* image) {
    if (IsEmpty(image)) return std::make_shared<KeptPixels>(image);
    RowsFromAbove rows(image);
    rows.Take(cairo_image_surface_get_height(image));
    return rows.Finish();
}
