/*
 * Makes pictures from decoded pixels, from an art function or from a function that draws parts,
 * and draws the first two kinds at a wanted size. Art is called anew with that size, while pixels
 * are stretched, in nine pieces if the picture has rims. Draw never calls the function given to
 * FromParts, which is only stored here.
 */
#include "engine/draw/Picture.h"

#include <atomic>
#include <mutex>

#include <cairo.h>

#include "engine/draw/ArtPen.h"
#include "engine/draw/PictureFile.h"

namespace {

// Numbers begin at 1 and may be taken by several threads at once, since the increment is atomic.
uint64_t NextId() {
    static std::atomic<uint64_t> last = 0;
    return ++last;
}

void DrawPart(cairo_t* cr, cairo_surface_t* pixels, const Rect& from, const Rect& to) {
    // Rims can leave no middle, and then a piece has no width or height. Dividing by that, or
    // scaling by zero, would put the context into an error state that outlasts this call.
    if (from.Width <= 0 || from.Height <= 0 || to.Width <= 0 || to.Height <= 0) return;
    // Reading through a view of the part keeps the colours beside it out when it is stretched.
    cairo_surface_t* part = cairo_surface_create_for_rectangle(pixels, from.X, from.Y, from.Width, from.Height);
    cairo_save(cr);
    cairo_rectangle(cr, to.X, to.Y, to.Width, to.Height);
    cairo_clip(cr);
    cairo_translate(cr, to.X, to.Y);
    cairo_scale(cr, to.Width / from.Width, to.Height / from.Height);
    cairo_set_source_surface(cr, part, 0, 0);
    // This belongs to the source that was just set, so it must follow it. Without it, the edges of
    // a stretched piece would blend with transparency.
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
    cairo_surface_t* pixels = PictureFile::ReadPng(data);
    if (!pixels) return nullptr;
    std::shared_ptr<Picture> picture(new Picture);
    picture->pixels = pixels;
    picture->size = {static_cast<float>(cairo_image_surface_get_width(pixels)),
                     static_cast<float>(cairo_image_surface_get_height(pixels))};
    // Keeps two opposite rims within the picture, and the first one has precedence: with 10 pixels
    // of room, 8 and 5 become 8 and 2.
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
    // One lock serves all pictures. Art has returned before it, so art that draws another picture
    // doesn't wait for itself.
    std::lock_guard guard(lock);
    if (rims == PictureRims()) return DrawPart(cr, pixels, {0, 0, size.X, size.Y}, {0, 0, to.X, to.Y});
    // If the rectangle is smaller than the borders, all of them shrink by the same factor.
    float shrinkX = std::min(1.f, to.X / std::max(rims.Left + rims.Right, 1.f));
    float shrinkY = std::min(1.f, to.Y / std::max(rims.Top + rims.Bottom, 1.f));
    // For example, rims of 20 and 20 in a width of 30 give 0.75, so both become 15 wide and the
    // middle vanishes.
    float shrink = std::min(shrinkX, shrinkY);
    const float fromX[] = {0, rims.Left, size.X - rims.Right, size.X};
    const float fromY[] = {0, rims.Top, size.Y - rims.Bottom, size.Y};
    // Neighbouring pieces share these rounded edges, so neither gaps nor overlaps appear between
    // them.
    const float toX[] = {0, std::round(rims.Left * shrink), std::round(to.X - rims.Right * shrink), to.X};
    const float toY[] = {0, std::round(rims.Top * shrink), std::round(to.Y - rims.Bottom * shrink), to.Y};
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column)
            DrawPart(cr, pixels,
                     {fromX[column], fromY[row], fromX[column + 1] - fromX[column], fromY[row + 1] - fromY[row]},
                     {toX[column], toY[row], toX[column + 1] - toX[column], toY[row + 1] - toY[row]});
}
