#include "engine/draw/DrawnPixels.h"

#include <cairo.h>

#include "engine/Cores.h"
#include "engine/draw/ArtPen.h"
#include "engine/draw/NewImage.h"

namespace {
// An image that is filled from top to bottom. Windows are mostly wide, even areas, so a row that equals the one above
// it is stored only once. Rows in which nothing was drawn take no memory of their own.
class RowsFromAbove {
public:
    explicit RowsFromAbove(cairo_surface_t* image)
        : image(image), width(cairo_image_surface_get_width(image)),
          perRow(static_cast<size_t>(cairo_image_surface_get_stride(image)) / sizeof(uint32_t)),
          pixels(reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(image))) {}

    // Adds the next rows. `draw` gets their first pixel, and finds them empty, as all rows behind the stored ones are.
    template <typename Draw>
    void Add(int count, Draw draw) {
        const int end = storedRows + count;
        draw(At(storedRows));
        Store(count);
        // Rows that nothing more is drawn on needn't be cleared. That would only take memory for them.
        const bool isComplete = static_cast<int>(storedOf.size()) == cairo_image_surface_get_height(image);
        if (!isComplete) std::fill(At(storedRows), At(end), 0);
    }
    // Adds the rows of an image on which everything is drawn already.
    void AddDrawn() { Store(cairo_image_surface_get_height(image)); }
    // Returns the image without the transparent area around the art. Most art leaves room there, and the time to copy
    // an image depends on its size.
    PixelsRef Finish() {
        const Part drawn = DrawnPart();
        const bool isEachRowKept = storedRows == static_cast<int>(storedOf.size());
        // Cutting the rest off would save little.
        const bool isMostlyDrawn = drawn.Width() * drawn.StoredRows() >= width * storedRows * 3 / 4;
        if (isEachRowKept && isMostlyDrawn) {
            cairo_surface_mark_dirty(image);
            return std::make_shared<KeptPixels>(image);
        }
        cairo_surface_t* const copy = Copy(drawn);
        double offsetX = 0, offsetY = 0;
        cairo_surface_get_device_offset(image, &offsetX, &offsetY);
        cairo_surface_set_device_offset(copy, offsetX - drawn.Left, offsetY - drawn.Top);
        cairo_surface_destroy(image);
        const bool isEachShownOnce = drawn.StoredRows() == drawn.Bottom - drawn.Top;
        if (isEachShownOnce) return std::make_shared<KeptPixels>(copy);
        std::vector<int> storedOfCopy(storedOf.begin() + drawn.Top, storedOf.begin() + drawn.Bottom);
        for (int& stored : storedOfCopy) stored -= drawn.FirstStored;
        return std::make_shared<KeptPixels>(copy, std::move(storedOfCopy));
    }

private:
    // A part of the picture, and the stored rows that it shows. Right, Bottom and EndStored are one past the last ones.
    struct Part {
        int Left, Right, FirstStored, EndStored, Top = 0, Bottom = 0;
        int Width() const { return Right - Left; }
        int StoredRows() const { return EndStored - FirstStored; }
    };
    // Takes over rows that lie behind the stored ones.
    void Store(int count) {
        const int from = storedRows;
        for (int i = 0; i < count; ++i) {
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
        Part drawn{.Left = width, .Right = 0, .FirstStored = storedRows, .EndStored = 0};
        for (int i = 0; i < storedRows; ++i) {
            const uint32_t* const row = At(i);
            int from = 0, to = width;
            while (from < width && row[from] == 0) ++from;
            if (from == width) continue;
            while (row[to - 1] == 0) --to;
            drawn.Left = std::min(drawn.Left, from);
            drawn.Right = std::max(drawn.Right, to);
            drawn.FirstStored = std::min(drawn.FirstStored, i);
            drawn.EndStored = i + 1;
        }
        if (drawn.EndStored == 0) drawn = {.Left = 0, .Right = 1, .FirstStored = 0, .EndStored = 1};
        drawn.Top = FirstRowOf(drawn.FirstStored);
        drawn.Bottom = FirstRowOf(drawn.EndStored);
        return drawn;
    }
    int FirstRowOf(int stored) const { // the first row of the picture that shows the stored one, or a later one
        return static_cast<int>(std::ranges::lower_bound(storedOf, stored) - storedOf.begin());
    }
    cairo_surface_t* Copy(const Part& part) const {
        cairo_surface_t* const copy = NewImage(part.Width(), part.StoredRows());
        uint8_t* to = cairo_image_surface_get_data(copy);
        for (int i = part.FirstStored; i < part.EndStored; ++i, to += cairo_image_surface_get_stride(copy))
            std::memcpy(to, At(i) + part.Left, static_cast<size_t>(part.Width()) * 4);
        cairo_surface_mark_dirty(copy);
        return copy;
    }
    uint32_t* At(int row) const { return pixels + static_cast<size_t>(row) * perRow; }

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
