/*
 * Keeps the current transform, clip and opacity, and turns simple shapes into steps for the frame.
 * Each shape is first tested against the opacity, and most also against the clip, so that what
 * can't be seen costs little. An upright box becomes a plain fill at whole pixels; turned boxes,
 * lines, polygons and ellipses go through DrawOnce with a key made from their measures and colour.
 * All of them read the state at the moment of the call, so Begin, transforms, Clip and Fade have
 * to come before the shapes they should affect.
 */
#include "engine/draw/Painter_Frame.h"

#include <numbers>

#include "engine/draw/LayeredPicture.h"
#include "engine/draw/PixelRows.h"

// Drops states that were saved but never restored, so a missing Restore can't carry a clip or fade
// into the next frame. A scale of zero or less counts as 1, since other methods divide by
// restScale.
void Painter::Begin(float scale) {
    saved.clear();
    restScale = scale > 0 ? scale : 1;
    state = {};
    state.XX = state.YY = restScale;
    state.Uncut = {0, 0, width, height};
}

void Painter::Save() {
    saved.push_back(state);
}
void Painter::Restore() {
    // A Restore without its Save leaves the state as it is.
    if (saved.empty()) return;
    state = saved.back();
    saved.pop_back();
}

// The offset passes through the present transform: after Scale by 2, a Translate by 10 moves the
// origin by 20 pixels.
void Painter::Translate(Vector2 by) {
    state.X0 += state.XX * by.X + state.XY * by.Y;
    state.Y0 += state.YX * by.X + state.YY * by.Y;
}
void Painter::Scale(Vector2 by) {
    state.XX *= by.X;
    state.YX *= by.X;
    state.XY *= by.Y;
    state.YY *= by.Y;
}
// A full turn isn't the same as none: the sine of 360 degrees comes out as a tiny number rather
// than 0, so IsUpright becomes false and boxes are no longer snapped.
void Painter::Rotate(float degrees) {
    if (degrees == 0) return;
    double sine = std::sin(degrees * std::numbers::pi / 180), cosine = std::cos(degrees * std::numbers::pi / 180);
    // Each new column mixes both old ones, so the old values must outlast the assignments.
    State old = state;
    state.XX = old.XX * cosine + old.XY * sine;
    state.YX = old.YX * cosine + old.YY * sine;
    state.XY = old.XY * cosine - old.XX * sine;
    state.YY = old.YY * cosine - old.YX * sine;
}

void Painter::Clip(const Rect& area) {
    // Seen intersects with the present clip, so a clip can only shrink until Restore. In a turned
    // state the upright box around the area is used, which lets its corners show more than was
    // asked for.
    state.Uncut = Seen(IsUpright() ? Snap(area) : Around(area));
}

void Painter::Fade(float opacity) {
    state.Opacity *= Clamp01(opacity);
}

bool Painter::IsVisible(const Rect& area) const {
    if (state.Opacity <= Faintest) return false;
    // For a turned area this tests the box around it, so true may still mean that nothing shows.
    // Boxes that merely touch the clip's edge don't count.
    const PixelBox box = Around(area).Box(), uncut = state.Uncut;
    return box.Left < uncut.Right && box.Right > uncut.Left && box.Top < uncut.Bottom && box.Bottom > uncut.Top;
}
bool Painter::IsVisible(const LayeredPicture& picture, Vector2 at) const {
    if (!picture.pixels) return true; // it isn't drawn yet, so its size is unknown
    const KeptPixels& pixels = *picture.pixels;
    const float unit = 1 / restScale, width = static_cast<float>(pixels.Width) * unit,
                height = static_cast<float>(pixels.Height) * unit;
    // A figure 100 wide and 100 high is tested as 200 by 150.
    const float beside = width / 2, aboveAndBelow = height / 4; // how far the figure may reach in the next moment
    return IsVisible({at.X + static_cast<float>(picture.x + pixels.X) * unit - beside,
                      at.Y + static_cast<float>(picture.y + pixels.Y) * unit - aboveAndBelow, width + 2 * beside,
                      height + 2 * aboveAndBelow});
}

// --- Places in the picture

bool Painter::IsAtRest() const {
    // The tolerance allows for rounding after scaling up and back down; the position doesn't
    // matter here.
    return IsUpright() && std::abs(state.XX - restScale) < 1e-4 * restScale &&
           std::abs(state.YY - restScale) < 1e-4 * restScale;
}

// Rounds the edges instead of the size, so neighbours meet without gap or overlap: at scale 1.5,
// boxes from 0 to 1 and from 1 to 2 become pixels 0 to 2 and 2 to 3. Only right for an upright
// state, as XY and YX are ignored.
Painter::Place Painter::Snap(const Rect& box) const {
    auto pixel = [](double value) { return static_cast<int>(std::floor(std::clamp(value, -1e6, 1e6) + 0.5)); };
    int x = pixel(state.XX * box.X + state.X0), y = pixel(state.YY * box.Y + state.Y0);
    int right = pixel(state.XX * (box.X + box.Width) + state.X0),
        bottom = pixel(state.YY * (box.Y + box.Height) + state.Y0);
    // Thin boxes are lines, which must stay visible.
    if (right == x && box.Width > 0) ++right;
    if (bottom == y && box.Height > 0) ++bottom;
    return {x, y, right - x, bottom - y};
}

Painter::Place Painter::Around(const State& state, const Rect& box) {
    const double x = state.XX * box.X + state.XY * box.Y + state.X0, y = state.YX * box.X + state.YY * box.Y + state.Y0;
    // The steps along the box's upper edge and along its left edge, in pixels.
    const double acrossX = state.XX * box.Width, acrossY = state.YX * box.Width, downX = state.XY * box.Height,
                 downY = state.YY * box.Height;
    // Without the limit, converting a huge value to int would be undefined.
    const auto pixel = [](double value) { return static_cast<int>(std::clamp(value, -1e6, 1e6)); };
    // Only steps that lead left or up move these edges, and only the opposite ones move right and
    // bottom. Rounding goes outwards: from 0.5 to 1.5 gives 0 to 2.
    const int left = pixel(std::floor(x + std::min(acrossX, 0.) + std::min(downX, 0.))),
              top = pixel(std::floor(y + std::min(acrossY, 0.) + std::min(downY, 0.))),
              right = pixel(std::ceil(x + std::max(acrossX, 0.) + std::max(downX, 0.))),
              bottom = pixel(std::ceil(y + std::max(acrossY, 0.) + std::max(downY, 0.)));
    return {left, top, right - left, bottom - top};
}

// --- Shapes. Each has a number in its keys, since others can have the same measures

namespace ShapeKey {
enum : uint32_t { TurnedBox, Lines, Polygon, Ellipse };
}

void Painter::FillBox(const Rect& box, const Color& color) {
    float alpha = color.A * state.Opacity;
    if (alpha <= Faintest || box.Width <= 0 || box.Height <= 0 || !IsVisible(box)) return;
    if (!IsUpright()) {
        DrawOnce(Around(box), KeyMaker().Add(ShapeKey::TurnedBox).Add(box).Add(color).Key(), state.Opacity,
                 [=](cairo_t* target) { ArtPen(target).Box(box.X, box.Y, box.Width, box.Height).Fill(color); });
        return;
    }
    // The opacity goes into the alpha before premultiplying, so the colour channels fade with it.
    frame->Steps.Add({.Is = PixelStep::Fill, .Box = Seen(Snap(box)), .Color = Premultiplied(color.WithAlpha(alpha))});
}

namespace {
// Needs at least one point; the callers check for two or three.
Rect AroundPoints(const std::vector<Vector2>& points, float rim) {
    Vector2 low = points.front(), high = low;
    for (Vector2 point : points) {
        low = {std::min(low.X, point.X), std::min(low.Y, point.Y)};
        high = {std::max(high.X, point.X), std::max(high.Y, point.Y)};
    }
    return {low.X - rim, low.Y - rim, high.X - low.X + 2 * rim, high.Y - low.Y + 2 * rim};
}
} // namespace

void Painter::DrawLine(Vector2 from, Vector2 to, const Color& color, float lineWidth) {
    DrawLines({from, to}, color, lineWidth);
}

void Painter::DrawLines(const std::vector<Vector2>& points, const Color& color, float lineWidth, bool closed) {
    if (points.size() < 2 || color.A * state.Opacity <= Faintest) return;
    const uint64_t look =
        KeyMaker().Add(ShapeKey::Lines).Add(points).Add(color).Add(lineWidth).Add(closed ? 1.f : 0.f).Key();
    // The rim is a whole line width, though a stroke reaches only half of it to each side of its
    // path. The function owns copies of the points, as it may run later on another core.
    DrawOnce(Around(AroundPoints(points, lineWidth)), look, state.Opacity, [=](cairo_t* target) {
        // With no current point, cairo_line_to acts as a move, so the first point needs no special
        // case.
        for (Vector2 point : points) cairo_line_to(target, point.X, point.Y);
        if (closed) cairo_close_path(target);
        ArtPen(target).Stroke(color, lineWidth);
    });
}

void Painter::FillPolygon(const std::vector<Vector2>& points, const Color& color) {
    if (points.size() < 3 || color.A * state.Opacity <= Faintest) return;
    DrawOnce(Around(AroundPoints(points, 0)), KeyMaker().Add(ShapeKey::Polygon).Add(points).Add(color).Key(),
             state.Opacity, [=](cairo_t* target) {
                 for (Vector2 point : points) cairo_line_to(target, point.X, point.Y);
                 ArtPen(target).Fill(color);
             });
}

void Painter::FillEllipse(const Rect& box, const Color& color) {
    if (color.A * state.Opacity <= Faintest || !IsVisible(box)) return;
    DrawOnce(Around(box), KeyMaker().Add(ShapeKey::Ellipse).Add(box).Add(color).Key(), state.Opacity,
             [=](cairo_t* target) {
                 ArtPen(target)
                     .Ellipse(box.X + box.Width / 2, box.Y + box.Height / 2, box.Width / 2, box.Height / 2)
                     .Fill(color);
             });
}

// --- Art that looks different each time

void Painter::DrawArt(const Rect& area, const std::function<void(ArtPen&)>& draw) {
    if (state.Opacity <= Faintest || !IsVisible(area)) return;
    // The look is new in each call, so no earlier pixels can match. Capturing `draw` by reference
    // works only because ThisOne has it called before DrawOnce returns.
    DrawOnce(
        Around(area), NewLook(), state.Opacity,
        [&](cairo_t* target) {
            ArtPen pen(target);
            draw(pen);
        },
        On::ThisOne);
}

void Painter::DrawPixels(uint64_t look, bool covers, PixelWork work, const PixelBox& box) {
    // The box is in pixels of the picture: transform, clip and opacity aren't applied to it.
    frame->Steps.Add({.Is = PixelStep::Work, .Covers = covers, .Box = box, .Do = std::move(work), .Look = look});
}
