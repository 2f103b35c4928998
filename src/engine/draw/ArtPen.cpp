/*
 * Builds paths in a cairo context and paints them. The shape methods add to the context's current
 * path and return the pen, so that calls can be chained. Fills and outlines leave the path in
 * place at first; Finish then drops it, unless Keep was called, and lets the thread help a waiting
 * frame. Gradients are measured by the extent of the path and go through FillWith, which frees the
 * pattern and divides large areas into strips.
 */
#include "engine/draw/ArtPen.h"

#include <numbers>

#include <cairo.h>

#include "engine/Cores.h"

namespace {

constexpr double degree = std::numbers::pi / 180;

void Source(cairo_t* cr, const Color& color) {
    cairo_set_source_rgba(cr, color.R, color.G, color.B, color.A);
}

void Stop(cairo_pattern_t* pattern, double at, const Color& color) {
    cairo_pattern_add_color_stop_rgba(pattern, at, color.R, color.G, color.B, color.A);
}

} // namespace

uint32_t RgbOf(const Color& color) {
    // Adding 0.5 rounds to the nearest number, so a colour made by Hex gives its number again.
    // Parts outside 0 to 1, which Mixed can produce, are cut off first.
    const auto part = [](float value) { return static_cast<uint32_t>(Clamp01(value) * 255 + 0.5f); };
    return part(color.R) << 16 | part(color.G) << 8 | part(color.B);
}
Color Lighter(const Color& color, float by) {
    // White gets the opacity of the colour, so that mixing leaves the opacity as it is.
    return Mixed(color, Hex(0xFFFFFF, color.A), by);
}
Color Darker(const Color& color, float by) {
    return Mixed(color, Hex(0x000000, color.A), by);
}
Color Mixed(const Color& a, const Color& b, float t) {
    return {a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t};
}

ArtPen& ArtPen::Move(float x, float y) {
    cairo_move_to(cr, x, y);
    return *this;
}
ArtPen& ArtPen::Line(float x, float y) {
    cairo_line_to(cr, x, y);
    return *this;
}
ArtPen& ArtPen::Curve(float x1, float y1, float x2, float y2, float x, float y) {
    cairo_curve_to(cr, x1, y1, x2, y2, x, y);
    return *this;
}
ArtPen& ArtPen::Close() {
    cairo_close_path(cr);
    return *this;
}
ArtPen& ArtPen::Circle(float x, float y, float radius) {
    return Ellipse(x, y, radius, radius);
}
ArtPen& ArtPen::Ellipse(float x, float y, float across, float down) {
    // Scaling by 0 would put the cairo context into an error state, in which it draws nothing
    // more.
    if (across <= 0 || down <= 0) return *this;
    // The ellipse is a unit circle in a stretched coordinate system. Cairo transforms points when
    // they are added and doesn't restore the path, so the shape stays, while a later outline is
    // equally wide all around.
    cairo_save(cr);
    cairo_translate(cr, x, y);
    cairo_scale(cr, across, down);
    cairo_new_sub_path(cr);
    cairo_arc(cr, 0, 0, 1, 0, 2 * std::numbers::pi);
    cairo_close_path(cr);
    cairo_restore(cr);
    return *this;
}
ArtPen& ArtPen::Arc(float x, float y, float radius, float from, float to) {
    // Without a new part, cairo would draw a line from the last point to the start of the arc.
    cairo_new_sub_path(cr);
    cairo_arc(cr, x, y, radius, from * degree, to * degree);
    return *this;
}
ArtPen& ArtPen::Pie(float x, float y, float radius, float from, float to) {
    cairo_move_to(cr, x, y);
    // Since the middle is the current point, the arc is joined to it by a line. Closing adds the
    // other straight side.
    cairo_arc(cr, x, y, radius, from * degree, to * degree);
    cairo_close_path(cr);
    return *this;
}
ArtPen& ArtPen::Box(float x, float y, float width, float height, float radius) {
    // Corners can't take more than half of the shorter side: a box of 10 by 4 with a radius of 5
    // gets 2, and so has round ends.
    radius = std::min({radius, width / 2, height / 2});
    if (radius <= 0) {
        cairo_rectangle(cr, x, y, width, height);
        return *this;
    }
    cairo_new_sub_path(cr);
    // Clockwise from the upper right corner. Cairo connects each arc to the one before with a
    // straight line, which makes the sides.
    cairo_arc(cr, x + width - radius, y + radius, radius, -90 * degree, 0);
    cairo_arc(cr, x + width - radius, y + height - radius, radius, 0, 90 * degree);
    cairo_arc(cr, x + radius, y + height - radius, radius, 90 * degree, 180 * degree);
    cairo_arc(cr, x + radius, y + radius, radius, 180 * degree, 270 * degree);
    cairo_close_path(cr);
    return *this;
}
ArtPen& ArtPen::Poly(std::initializer_list<float> points) {
    Open(points);
    cairo_close_path(cr);
    return *this;
}
ArtPen& ArtPen::Open(std::initializer_list<float> points) {
    cairo_new_sub_path(cr);
    // The first point begins the part, as cairo treats a line without a current point as a move. A
    // single number left over at the end is ignored.
    for (const float* at = points.begin(); at + 1 < points.end(); at += 2) cairo_line_to(cr, at[0], at[1]);
    return *this;
}
ArtPen& ArtPen::Star(float x, float y, float outer, float inner, int rays, float turn) {
    cairo_new_sub_path(cr);
    for (int i = 0; i < rays * 2; ++i) {
        // Outer and inner points alternate. With 5 rays they are 36 degrees apart: from a turn of
        // -90, the first ray points up and the first notch is at -54.
        double angle = (turn + 180.0 * i / rays) * degree, radius = i % 2 ? inner : outer;
        cairo_line_to(cr, x + std::cos(angle) * radius, y + std::sin(angle) * radius);
    }
    cairo_close_path(cr);
    return *this;
}

ArtPen& ArtPen::Keep() {
    keep = true;
    return *this;
}
void ArtPen::Finish() {
    if (!keep) cairo_new_path(cr);
    // Keep holds for one drawing call only, so it must be called again before the next one.
    keep = false;
    Cores::GiveWay(); // helps a frame that is waiting
}

void ArtPen::Fill(const Color& color) {
    Source(cr, color);
    cairo_fill_preserve(cr);
    Finish();
}

namespace {

struct Extent {
    // Measured in the current coordinate system, without regard to line width or clipping.
    explicit Extent(cairo_t* cr) { cairo_path_extents(cr, &Left, &Top, &Right, &Bottom); }
    double Left, Top, Right, Bottom;
};

// The pixels that filling the path can change. The matrix must be that of pixels.
struct FilledBox {
    explicit FilledBox(cairo_t* cr) {
        const Extent path(cr);
        double left = 0, top = 0, right = 0, bottom = 0;
        cairo_clip_extents(cr, &left, &top, &right, &bottom);
        Left = std::floor(std::max(left, path.Left));
        Right = std::ceil(std::min(right, path.Right));
        Top = std::floor(std::max(top, path.Top));
        Bottom = std::ceil(std::min(bottom, path.Bottom));
    }
    double Left, Right, Top, Bottom;
};

// A large area takes milliseconds, as each pixel's colour is calculated. So it is filled in strips of that many pixels,
// between which this thread can help a frame that is waiting. That can't be seen, since they end where pixels do.
void FillInStrips(cairo_t* cr, const FilledBox& box, double pixels) {
    // Clipping to a strip uses up the current path, so each strip appends this copy again. The
    // last one stays in the context, as restoring doesn't affect paths, and so Keep works here
    // too.
    cairo_path_t* const path = cairo_copy_path(cr);
    // Whole rows, at least one: with 16384 pixels and a width of 400, a strip has 40 rows.
    const double width = box.Right - box.Left, height = std::max(std::floor(pixels / width), 1.);
    for (double top = box.Top; top < box.Bottom; top += height) {
        cairo_save(cr);
        cairo_new_path(cr);
        cairo_rectangle(cr, box.Left, top, width, std::min(height, box.Bottom - top));
        cairo_clip(cr);
        cairo_append_path(cr, path);
        cairo_fill_preserve(cr);
        cairo_restore(cr);
        Cores::GiveWay();
    }
    cairo_path_destroy(path);
}
void FillWith(cairo_t* cr, cairo_pattern_t* pattern) {
    constexpr double AtOnce = 1 << 14; // pixels
    // Must come before the matrix is changed: cairo ties a pattern to the coordinate system in
    // which it is set. The context then holds its own reference, so the caller's can be dropped.
    cairo_set_source(cr, pattern);
    cairo_pattern_destroy(pattern);
    cairo_matrix_t matrix;
    cairo_get_matrix(cr, &matrix);
    cairo_identity_matrix(cr);
    const FilledBox box(cr);
    // Up to 32768 pixels are filled in one go. An area of 400 by 300 is above that and takes 8
    // strips.
    if ((box.Right - box.Left) * (box.Bottom - box.Top) <= 2 * AtOnce)
        cairo_fill_preserve(cr);
    else
        FillInStrips(cr, box, AtOnce);
    cairo_set_matrix(cr, &matrix);
}

} // namespace

void ArtPen::FillDown(const Color& top, const Color& bottom) {
    FillDown(top, Mixed(top, bottom, 0.5f), bottom);
}
void ArtPen::FillDown(const Color& top, const Color& middle, const Color& bottom) {
    Extent extent(cr);
    cairo_pattern_t* pattern = cairo_pattern_create_linear(0, extent.Top, 0, extent.Bottom);
    Stop(pattern, 0, top);
    Stop(pattern, 0.5, middle);
    Stop(pattern, 1, bottom);
    FillWith(cr, pattern);
    Finish();
}
void ArtPen::FillAcross(const Color& left, const Color& right) {
    Extent extent(cr);
    cairo_pattern_t* pattern = cairo_pattern_create_linear(extent.Left, 0, extent.Right, 0);
    Stop(pattern, 0, left);
    Stop(pattern, 1, right);
    FillWith(cr, pattern);
    Finish();
}
void ArtPen::FillSlant(const Color& upperLeft, const Color& lowerRight) {
    Extent extent(cr);
    cairo_pattern_t* pattern = cairo_pattern_create_linear(extent.Left, extent.Top, extent.Right, extent.Bottom);
    Stop(pattern, 0, upperLeft);
    Stop(pattern, 1, lowerRight);
    FillWith(cr, pattern);
    Finish();
}
void ArtPen::FillRound(const Color& inner, const Color& outer, float atX, float atY) {
    Extent extent(cr);
    double width = extent.Right - extent.Left, height = extent.Bottom - extent.Top;
    double x = extent.Left + width * atX, y = extent.Top + height * atY;
    // Reaches from the spot to the farther side, measured by the longer dimension. For 100 by 60
    // with the spot at 0.3, 0.5 that is 100 * (0.5 + 0.2) = 70. Corners beyond it get the outer
    // colour.
    double reach = std::max(width, height) * (0.5 + std::max(std::abs(atX - 0.5), std::abs(atY - 0.5)));
    // An empty path has no size, so the radius is kept above 0.
    cairo_pattern_t* pattern = cairo_pattern_create_radial(x, y, 0, x, y, std::max(reach, 0.01));
    Stop(pattern, 0, inner);
    Stop(pattern, 1, outer);
    FillWith(cr, pattern);
    Finish();
}

void ArtPen::FillAll(cairo_pattern_t* pattern) {
    // An earlier Keep must not apply here, or the huge rectangle would remain as the path.
    keep = false;
    double left = 0, top = 0, right = 0, bottom = 0;
    cairo_clip_extents(cr, &left, &top, &right, &bottom);
    const double width = right - left, height = bottom - top;
    cairo_new_path(cr);
    cairo_rectangle(cr, left - width, top - height, 3 * width, 3 * height); // so that no edge is in sight
    // FilledBox cuts the rectangle down to the clip area, so its size costs no extra strips.
    FillWith(cr, pattern);
    Finish();
}

void ArtPen::Stroke(const Color& color, float width) {
    Source(cr, color);
    cairo_set_line_width(cr, width);
    cairo_set_line_join(cr, CAIRO_LINE_JOIN_ROUND);
    cairo_set_line_cap(cr, CAIRO_LINE_CAP_ROUND);
    cairo_stroke_preserve(cr);
    Finish();
}

void ArtPen::Clip() {
    // Cairo intersects the path with the present clip area, which can thus only shrink, and ends
    // the path itself. Save must come first for Restore to bring the old area back.
    cairo_clip(cr);
    keep = false;
}

void ArtPen::Glow(float x, float y, float radius, const Color& color) {
    keep = false;
    cairo_pattern_t* pattern = cairo_pattern_create_radial(x, y, 0, x, y, radius);
    Stop(pattern, 0, color);
    Stop(pattern, 0.5, color.WithAlpha(color.A * 0.4f));
    Stop(pattern, 1, color.WithAlpha(0));
    cairo_new_path(cr);
    cairo_arc(cr, x, y, radius, 0, 2 * std::numbers::pi);
    FillWith(cr, pattern);
    Finish();
}

void ArtPen::SoftShadow(float x, float y, float across, float down, float darkness) {
    Save();
    Translate(x, y);
    // Squeezes a round glow into an ellipse: with 40 across and 10 down, heights shrink to a
    // quarter.
    Scale(1, down / across);
    Glow(0, 0, across, Color{0, 0, 0, darkness});
    Restore();
}

// Covers the matrix, the clip area and cairo's other drawing settings, but neither the path nor
// `keep`. Each call needs its Restore.
void ArtPen::Save() {
    cairo_save(cr);
}
void ArtPen::Restore() {
    cairo_restore(cr);
}
void ArtPen::Translate(float x, float y) {
    cairo_translate(cr, x, y);
}
void ArtPen::Scale(float x, float y) {
    // With a scale of 0, nothing could be drawn any more.
    auto usable = [](float by) { return std::abs(by) < 1e-4f ? 1e-4f : by; };
    cairo_scale(cr, usable(x), usable(y));
}
void ArtPen::Rotate(float degrees) {
    // Positive angles turn clockwise, as y points down. Only points added afterwards are turned,
    // not the path so far.
    cairo_rotate(cr, degrees * degree);
}
