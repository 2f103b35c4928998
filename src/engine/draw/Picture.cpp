#include "engine/draw/Picture.h"

#include <atomic>
#include <mutex>

#include <cairo.h>

#include "engine/draw/ArtPen.h"

namespace {

uint64_t NextId() {
    static std::atomic<uint64_t> last = 0;
    return ++last;
}

// Checks the size in the header before the pixels are read, so that a small file can't ask for gigabytes of memory.
bool HasSoundHeader(std::string_view data) {
    static constexpr std::string_view start("\x89PNG\r\n\x1a\n\0\0\0\rIHDR", 16);
    constexpr size_t WidthAt = start.size(), HeightAt = WidthAt + 4, WholeHeader = 33;
    if (data.size() < WholeHeader || !data.starts_with(start)) return false;
    auto number = [&](size_t at) {
        uint32_t value = 0;
        for (size_t i = 0; i < 4; ++i) value = value << 8 | static_cast<uint8_t>(data[at + i]);
        return value;
    };
    uint32_t width = number(WidthAt), height = number(HeightAt);
    return width > 0 && height > 0 && width <= Picture::LongestSide && height <= Picture::LongestSide;
}

cairo_status_t ReadSome(void* from, unsigned char* to, unsigned int length) {
    auto& rest = *static_cast<std::string_view*>(from);
    if (rest.size() < length) return CAIRO_STATUS_READ_ERROR;
    std::memcpy(to, rest.data(), length);
    rest.remove_prefix(length);
    return CAIRO_STATUS_SUCCESS;
}

void DrawPart(cairo_t* cr, cairo_surface_t* pixels, const Rect& from, const Rect& to) {
    if (from.Width <= 0 || from.Height <= 0 || to.Width <= 0 || to.Height <= 0) return;
    // Reading through a view of the part keeps the colours beside it out when it is stretched.
    cairo_surface_t* part = cairo_surface_create_for_rectangle(pixels, from.X, from.Y, from.Width, from.Height);
    cairo_save(cr);
    cairo_rectangle(cr, to.X, to.Y, to.Width, to.Height);
    cairo_clip(cr);
    cairo_translate(cr, to.X, to.Y);
    cairo_scale(cr, to.Width / from.Width, to.Height / from.Height);
    cairo_set_source_surface(cr, part, 0, 0);
    cairo_pattern_set_extend(cairo_get_source(cr), CAIRO_EXTEND_PAD);
    cairo_paint(cr);
    cairo_restore(cr);
    cairo_surface_destroy(part);
}

} // namespace

Picture::Picture() : id(NextId()) {}
Picture::~Picture() {
    if (pixels) cairo_surface_destroy(pixels);
}

std::shared_ptr<const Picture> Picture::FromPng(std::string_view data, PictureRims rims) {
    if (!HasSoundHeader(data)) return nullptr;
    cairo_surface_t* pixels = cairo_image_surface_create_from_png_stream(ReadSome, &data);
    if (cairo_surface_status(pixels) != CAIRO_STATUS_SUCCESS) {
        cairo_surface_destroy(pixels);
        return nullptr;
    }
    std::shared_ptr<Picture> picture(new Picture);
    picture->pixels = pixels;
    picture->size = {static_cast<float>(cairo_image_surface_get_width(pixels)),
                     static_cast<float>(cairo_image_surface_get_height(pixels))};
    auto fit = [](float& first, float& second, float room) {
        first = std::clamp(first, 0.f, room);
        second = std::clamp(second, 0.f, room - first);
    };
    fit(rims.Left, rims.Right, picture->size.X);
    fit(rims.Top, rims.Bottom, picture->size.Y);
    picture->rims = rims;
    return picture;
}

std::shared_ptr<const Picture> Picture::FromArt(Vector2 size, Art art) {
    std::shared_ptr<Picture> picture(new Picture);
    picture->size = size;
    picture->art = std::move(art);
    return picture;
}

std::shared_ptr<const Picture> Picture::FromParts(Vector2 size, Parts parts) {
    std::shared_ptr<Picture> picture(new Picture);
    picture->size = size;
    picture->parts = std::move(parts);
    return picture;
}

void Picture::Draw(cairo_t* cr, Vector2 to) const {
    if (art) {
        ArtPen pen(cr);
        art(pen, to);
        return;
    }
    // Several cores may draw the picture, but Cairo can only read an image for one of them at a time.
    static std::mutex lock;
    std::lock_guard guard(lock);
    if (rims == PictureRims()) return DrawPart(cr, pixels, {0, 0, size.X, size.Y}, {0, 0, to.X, to.Y});
    // If the rectangle is smaller than the borders, all of them shrink by the same factor.
    float shrinkX = std::min(1.f, to.X / std::max(rims.Left + rims.Right, 1.f));
    float shrinkY = std::min(1.f, to.Y / std::max(rims.Top + rims.Bottom, 1.f));
    float shrink = std::min(shrinkX, shrinkY);
    const float fromX[] = {0, rims.Left, size.X - rims.Right, size.X};
    const float fromY[] = {0, rims.Top, size.Y - rims.Bottom, size.Y};
    const float toX[] = {0, std::round(rims.Left * shrink), std::round(to.X - rims.Right * shrink), to.X};
    const float toY[] = {0, std::round(rims.Top * shrink), std::round(to.Y - rims.Bottom * shrink), to.Y};
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column)
            DrawPart(cr, pixels,
                     {fromX[column], fromY[row], fromX[column + 1] - fromX[column], fromY[row + 1] - fromY[row]},
                     {toX[column], toY[row], toX[column + 1] - toX[column], toY[row + 1] - toY[row]});
}
