#include "engine/draw/DrawnPixels.h"

#include <cairo.h>

#include "engine/Cores.h"
#include "engine/draw/ArtPen.h"
#include "engine/draw/NewImage.h"

namespace {
// An image that is filled from top to bottom. Windows are mostly wide, even areas, so a row that equals the one above
// it is stored only once. Rows in which nothing was drawn take no memory of their own. From its top, the image has
//     the stored rows, each for one or several rows of the picture (see storedOf)
//     the rows that are drawn on next; those that must be stored then move up
//     empty rows
class RowsFromAbove {
public:
    explicit RowsFromAbove(cairo_surface_t* image)
        : image(image), width(cairo_image_surface_get_width(image)),
          perRow(static_cast<size_t>(cairo_image_surface_get_stride(image)) / sizeof(uint32_t)),
          pixels(reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(image))) {}

    // Adds the next rows. `draw` gets their first pixel, and finds them empty, as all rows behind the stored ones are.
    template <typename Draw>
    void Add(int count, Draw draw) {
        const int end = storedRows + count; // one past the last row that is drawn on
        draw(At(storedRows));
        Store(count);
        // Rows that nothing more is drawn on needn't be cleared. That would only take memory for them.
        const bool isComplete = Rows() == cairo_image_surface_get_height(image);
        for (int row = storedRows; row < end && !isComplete; ++row) {
            Cores::GiveWay();
            std::fill_n(At(row), perRow, 0);
        }
    }
    // Adds the rows of an image on which everything is drawn already.
    void AddDrawn() { Store(cairo_image_surface_get_height(image)); }
    // Returns the image without the transparent area around the art. Most art leaves room there, and the time to copy
    // an image depends on its size.
    PixelsRef Finish() {
        const Part drawn = DrawnPart();
        const int first = StoredOf(drawn.Top), count = StoredOf(drawn.Bottom - 1) + 1 - first; // its stored rows
        const bool isEachRowStored = storedRows == Rows();
        // Cutting the rest off would save little.
        const bool isMostlyDrawn = drawn.Width() * count >= width * storedRows * 3 / 4;
        if (isEachRowStored && isMostlyDrawn) {
            cairo_surface_mark_dirty(image);
            return std::make_shared<KeptPixels>(image);
        }
        cairo_surface_t* const copy = Copy(first, count, drawn);
        double offsetX = 0, offsetY = 0;
        cairo_surface_get_device_offset(image, &offsetX, &offsetY);
        cairo_surface_set_device_offset(copy, offsetX - drawn.Left, offsetY - drawn.Top);
        cairo_surface_destroy(image);
        std::vector<int> storedOfCopy; // not needed if it shows each stored row once
        if (count < drawn.Bottom - drawn.Top)
            for (int row = drawn.Top; row < drawn.Bottom; ++row) storedOfCopy.push_back(StoredOf(row) - first);
        return std::make_shared<KeptPixels>(copy, std::move(storedOfCopy));
    }

private:
    // Columns and rows of the picture. Right and Bottom are one past the last ones.
    struct Part {
        int Left, Right, Top, Bottom;
        int Width() const { return Right - Left; }
    };
    // Takes over rows that lie behind the stored ones.
    void Store(int count) {
        const int from = storedRows;
        for (int i = 0; i < count; ++i) {
            Cores::GiveWay();
            const uint32_t* const row = At(from + i);
            if (storedRows == 0 || !std::equal(row, row + width, At(storedRows - 1))) {
                if (from + i > storedRows) std::copy_n(row, width, At(storedRows));
                ++storedRows;
            }
            storedOf.push_back(storedRows - 1);
        }
    }
    // The part around everything that isn't transparent. A single pixel if nothing was drawn.
    Part DrawnPart() const {
        Part drawn{.Left = width, .Right = 0, .Top = 0, .Bottom = 0};
        KeptPixels::Span seen{};
        for (int row = 0; row < Rows(); ++row) {
            Cores::GiveWay();
            const bool isLikeTheLast = row > 0 && StoredOf(row) == StoredOf(row - 1);
            if (!isLikeTheLast) seen = KeptPixels::SeenIn(At(StoredOf(row)), width);
            if (seen.First == seen.End) continue;
            if (drawn.Bottom == 0) drawn.Top = row;
            drawn.Bottom = row + 1;
            drawn.Left = std::min(drawn.Left, seen.First);
            drawn.Right = std::max(drawn.Right, seen.End);
        }
        return drawn.Bottom == 0 ? Part{0, 1, 0, 1} : drawn;
    }
    // Copies the columns of `part` from some of the stored rows.
    cairo_surface_t* Copy(int first, int count, const Part& part) const {
        cairo_surface_t* const copy = NewImage(part.Width(), count);
        uint8_t* to = cairo_image_surface_get_data(copy);
        for (int i = first; i < first + count; ++i, to += cairo_image_surface_get_stride(copy)) {
            Cores::GiveWay();
            std::memcpy(to, At(i) + part.Left, static_cast<size_t>(part.Width()) * 4);
        }
        cairo_surface_mark_dirty(copy);
        return copy;
    }
    int Rows() const { return static_cast<int>(storedOf.size()); } // of the picture, as far as it is filled
    int StoredOf(int row) const { return storedOf[static_cast<size_t>(row)]; }
    // The pixels of a stored row. Behind the last one lie those that come next.
    uint32_t* At(int stored) const { return pixels + static_cast<size_t>(stored) * perRow; }

    cairo_surface_t* image;
    int width;
    int storedRows = 0; // number of stored rows, which are the first ones of the image
    size_t perRow;      // in pixels
    uint32_t* pixels;
    std::vector<int> storedOf; // for each row of the picture, the index of the stored row that it shows
};

// Some rows of a picture, beginning with `Top`, and where their pixels are.
struct Band {
    uint8_t* Pixels;
    int Width, Stride, Top, Height;

    void Draw(const std::function<void(cairo_t*)>& draw) const {
        cairo_surface_t* const part =
            cairo_image_surface_create_for_data(Pixels, CAIRO_FORMAT_ARGB32, Width, Height, Stride);
        cairo_t* const target = cairo_create(part);
        cairo_translate(target, 0, -Top);
        draw(target);
        cairo_destroy(target);
        cairo_surface_flush(part);
        cairo_surface_destroy(part);
    }
};

bool IsEmpty(cairo_surface_t* image) { // also true for an image that was too large to be made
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
    // A lower quality, which is faster and looks the same.
    cairo_set_antialias(target, CAIRO_ANTIALIAS_FAST);
    cairo_set_tolerance(target, 0.25);
    ArtPen pen(target);
    draw(pen);
    cairo_destroy(target);
    cairo_surface_flush(surface);
    return SeenPixels(surface);
}

PixelsRef DrawnPixels(int width, int height, const std::function<void(cairo_t*)>& draw) {
    // Numbers of pixels. Larger steps would need much memory. Smaller parts would take longer to hand out than to draw.
    constexpr int AtATime = 1 << 21, InOnePart = 1 << 17;
    cairo_surface_t* const image = NewImage(width, height);
    if (IsEmpty(image)) return std::make_shared<KeptPixels>(image);
    RowsFromAbove rows(image);
    const int most = std::max(AtATime / width, 1), inPart = std::max(InOnePart / width, 1),
              stride = cairo_image_surface_get_stride(image);
    for (int top = 0; top < height; top += most) {
        const int count = std::min(most, height - top);
        rows.Add(count, [&](uint32_t* first) {
            Cores::Each((count + inPart - 1) / inPart, [&](int i) {
                const int from = i * inPart;
                uint8_t* const pixels =
                    reinterpret_cast<uint8_t*>(first) + static_cast<size_t>(from) * static_cast<size_t>(stride);
                Band{pixels, width, stride, top + from, std::min(inPart, count - from)}.Draw(draw);
            });
        });
    }
    return rows.Finish();
}

PixelsRef SeenPixels(cairo_surface_t* image) {
    if (IsEmpty(image)) return std::make_shared<KeptPixels>(image);
    RowsFromAbove rows(image);
    rows.AddDrawn();
    return rows.Finish();
}
