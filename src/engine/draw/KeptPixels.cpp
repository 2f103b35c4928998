/*
 * Takes over a cairo image, reads its geometry once, and notes for each row of colours which
 * columns aren't transparent. Whole.Lay later uses these spans to skip empty pixels. Rows can be
 * folded, so that several of them point to one stored row.
 */
#include "engine/draw/KeptPixels.h"

#include <atomic>

#include <cairo.h>

#include "engine/Cores.h"
#include "engine/draw/NewImage.h"

uint64_t NewLook() {
    // Atomic, since pixels can be made on several cores at once. The first number is 1, so 0 stays
    // free for a LayeredPicture that shows nothing.
    static std::atomic<uint64_t> last = 0;
    return ++last;
}

KeptPixels::KeptPixels(cairo_surface_t* surface, std::vector<Span> seen, std::vector<int> rows)
    : Surface(surface), Rows(std::move(rows)), Number(NewLook()), Seen(std::move(seen)) {
    // Cairo must finish pending drawing before the bytes are read directly.
    cairo_surface_flush(surface);
    First = cairo_image_surface_get_data(surface);
    PerRow = static_cast<size_t>(cairo_image_surface_get_stride(surface));
    Width = cairo_image_surface_get_width(surface);
    // A folded surface is only as high as its stored rows, so the real height is the number of
    // indices.
    Height = Rows.empty() ? cairo_image_surface_get_height(surface) : static_cast<int>(Rows.size());
    IsMask = cairo_image_surface_get_format(surface) == CAIRO_FORMAT_A8;
    double x = 0, y = 0;
    cairo_surface_get_device_offset(surface, &x, &y);
    // The device offset is the negated place: an offset of -3 gives X = 3. Unfolded negates it
    // again.
    X = static_cast<int>(-x);
    Y = static_cast<int>(-y);
}
KeptPixels::KeptPixels(cairo_surface_t* surface, std::vector<int> rows)
    : KeptPixels(surface, std::vector<Span>(), std::move(rows)) {
    for (int row = 0; row < Height && !IsMask; ++row) {
        Cores::GiveWay();
        // Equal pointers mean that both rows share one stored row, so its span needn't be searched
        // again.
        if (row > 0 && Row(row) == Row(row - 1)) {
            Seen.push_back(Seen.back());
            continue;
        }
        Seen.push_back(SeenIn(reinterpret_cast<const uint32_t*>(Row(row)), Width));
    }
}
KeptPixels::Span KeptPixels::SeenIn(const uint32_t* row, int width) {
    // Only the ends are trimmed, gaps inside stay: 0 0 5 0 7 0 gives {2, 5}. An empty row gives
    // {width, width}.
    Span seen{0, width};
    while (seen.First < seen.End && row[seen.First] == 0) ++seen.First;
    while (seen.End > seen.First && row[seen.End - 1] == 0) --seen.End;
    return seen;
}
KeptPixels::~KeptPixels() {
    cairo_surface_destroy(Surface);
}
// Counts the stored rows, not Height, so folded pixels count less.
size_t KeptPixels::Bytes() const {
    return PerRow * static_cast<size_t>(cairo_image_surface_get_height(Surface));
}
cairo_surface_t* KeptPixels::Unfolded() const {
    if (Rows.empty()) { // a new image, since several cores may read these pixels at the same time
        // This image borrows the pixels without a copy, so it must not outlive this object, and
        // nobody may draw on it.
        cairo_surface_t* const same =
            cairo_image_surface_create_for_data(const_cast<uint8_t*>(First), cairo_image_surface_get_format(Surface),
                                                Width, Height, static_cast<int>(PerRow));
        cairo_surface_set_device_offset(same, -X, -Y);
        return same;
    }
    cairo_surface_t* const whole = NewImage(Width, Height);
    uint8_t* to = cairo_image_surface_get_data(whole);
    // Copies row by row, as the two strides can differ. Four bytes per pixel only fit colours, not
    // masks.
    for (int y = 0; y < Height; ++y, to += cairo_image_surface_get_stride(whole))
        std::memcpy(to, Row(y), static_cast<size_t>(Width) * 4);
    // Cairo has to be told that its pixels were written directly.
    cairo_surface_mark_dirty(whole);
    cairo_surface_set_device_offset(whole, -X, -Y);
    return whole;
}
