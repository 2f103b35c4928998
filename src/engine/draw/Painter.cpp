#include "engine/draw/Painter.h"

#include <numbers>

#include <cairo.h>

#include "engine/draw/Picture.h"
#include "engine/draw/PixelCache.h"

namespace {

constexpr int largestKept = 8192;

uint32_t Rgb(const Color& color) {
    auto channel = [](float value) { return static_cast<uint32_t>(Clamp01(value) * 255 + 0.5f); };
    return channel(color.R) << 16 | channel(color.G) << 8 | channel(color.B);
}

cairo_surface_t* Tinted(cairo_surface_t* from, uint32_t rgb) {
    int width = cairo_image_surface_get_width(from), height = cairo_image_surface_get_height(from);
    cairo_surface_t* to = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height);
    const uint32_t red = rgb >> 16 & 255, green = rgb >> 8 & 255, blue = rgb & 255;
    for (int y = 0; y < height; ++y) {
        auto* in = reinterpret_cast<const uint32_t*>(cairo_image_surface_get_data(from) +
                                                     static_cast<size_t>(y) * cairo_image_surface_get_stride(from));
        auto* out = reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(to) +
                                                static_cast<size_t>(y) * cairo_image_surface_get_stride(to));
        for (int x = 0; x < width; ++x) {
            uint32_t pixel = in[x];
            out[x] = (pixel & 0xFF000000) | ((pixel >> 16 & 255) * red / 255) << 16 |
                     ((pixel >> 8 & 255) * green / 255) << 8 | (pixel & 255) * blue / 255;
        }
    }
    cairo_surface_mark_dirty(to);
    double offsetX = 0, offsetY = 0;
    cairo_surface_get_device_offset(from, &offsetX, &offsetY);
    cairo_surface_set_device_offset(to, offsetX, offsetY);
    return to;
}

// Numbers the looks of panels by their values.
class KeyMaker {
public:
    KeyMaker& Add(float value) {
        key = (key ^ std::bit_cast<uint32_t>(value)) * 0x9E3779B97F4A7C15u;
        key ^= key >> 31;
        return *this;
    }
    KeyMaker& Add(const Color& color) { return Add(color.R).Add(color.G).Add(color.B).Add(color.A); }
    uint64_t Key() const { return key | 1ull << 63; }

private:
    uint64_t key = 0xCBF29CE484222325u;
};

} // namespace

Painter::Painter(int width, int height) {
    Open(width, height);
}
Painter::~Painter() {
    Close();
}

void Painter::Open(int newWidth, int newHeight) {
    width = std::clamp(newWidth, 1, 16384);
    height = std::clamp(newHeight, 1, 16384);
    surface = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height);
    cr = cairo_create(surface);
    Begin();
}

void Painter::Close() {
    cairo_destroy(cr);
    cairo_surface_destroy(surface);
}

void Painter::Resize(int newWidth, int newHeight) {
    if (newWidth == width && newHeight == height) return;
    Close();
    saved.clear();
    state = {};
    Open(newWidth, newHeight);
}

void Painter::Begin(float scale) {
    while (!saved.empty()) Restore();
    if (state.Clipped) cairo_restore(cr);
    restScale = scale > 0 ? scale : 1;
    drawnAnew = 0;
    state = {};
    state.XX = state.YY = restScale;
    state.Right = static_cast<float>(width);
    state.Bottom = static_cast<float>(height);
}

void Painter::Clear(const Color& color) {
    cairo_save(cr);
    cairo_set_operator(cr, CAIRO_OPERATOR_SOURCE);
    cairo_set_source_rgba(cr, color.R, color.G, color.B, color.A);
    cairo_paint(cr);
    cairo_restore(cr);
}

void Painter::Save() {
    saved.push_back(state);
    state.Clipped = false;
}

void Painter::Restore() {
    if (saved.empty()) return;
    if (state.Clipped) cairo_restore(cr);
    state = saved.back();
    saved.pop_back();
}

void Painter::Translate(Vector2 by) {
    state.X0 += state.XX * by.X + state.XY * by.Y;
    state.Y0 += state.YX * by.X + state.YY * by.Y;
}

void Painter::Scale(Vector2 by) {
    state.XX *= by.X, state.YX *= by.X;
    state.XY *= by.Y, state.YY *= by.Y;
}

void Painter::Rotate(float degrees) {
    if (degrees == 0) return;
    double sine = std::sin(degrees * std::numbers::pi / 180), cosine = std::cos(degrees * std::numbers::pi / 180);
    State old = state;
    state.XX = old.XX * cosine + old.XY * sine, state.YX = old.YX * cosine + old.YY * sine;
    state.XY = old.XY * cosine - old.XX * sine, state.YY = old.YY * cosine - old.YX * sine;
}

void Painter::Fade(float opacity) {
    state.Opacity *= Clamp01(opacity);
}

namespace {

struct Corners {
    double Left, Top, Right, Bottom;
};

template <typename State>
Corners Around(const State& s, const Rect& box) {
    double x = s.XX * box.X + s.XY * box.Y + s.X0, y = s.YX * box.X + s.YY * box.Y + s.Y0;
    double ax = s.XX * box.Width, ay = s.YX * box.Width, dx = s.XY * box.Height, dy = s.YY * box.Height;
    return {x + std::min(ax, 0.) + std::min(dx, 0.), y + std::min(ay, 0.) + std::min(dy, 0.),
            x + std::max(ax, 0.) + std::max(dx, 0.), y + std::max(ay, 0.) + std::max(dy, 0.)};
}

} // namespace

bool Painter::IsVisible(const Rect& area) const {
    if (state.Opacity <= 0.002f) return false;
    Corners at = Around(state, area);
    return at.Left < state.Right && at.Right > state.Left && at.Top < state.Bottom && at.Bottom > state.Top;
}

Painter::PixelBox Painter::Snap(const Rect& box) const {
    auto pixel = [](double value) { return static_cast<int>(std::floor(std::clamp(value, -1e6, 1e6) + 0.5)); };
    int x = pixel(state.XX * box.X + state.X0), y = pixel(state.YY * box.Y + state.Y0);
    int right = pixel(state.XX * (box.X + box.Width) + state.X0),
        bottom = pixel(state.YY * (box.Y + box.Height) + state.Y0);
    // Thin boxes are lines and stay visible.
    if (right == x && box.Width > 0) ++right;
    if (bottom == y && box.Height > 0) ++bottom;
    return {x, y, right - x, bottom - y};
}

void Painter::EnterUnits() {
    cairo_save(cr);
    cairo_matrix_t matrix;
    cairo_matrix_init(&matrix, state.XX, state.YX, state.XY, state.YY, state.X0, state.Y0);
    // A picture squeezed to nothing would break the context for good.
    if (std::abs(state.XX * state.YY - state.XY * state.YX) < 1e-9) cairo_matrix_init_scale(&matrix, 1e-4, 1e-4);
    cairo_set_matrix(cr, &matrix);
}

void Painter::Clip(const Rect& area) {
    if (!state.Clipped) {
        cairo_save(cr);
        state.Clipped = true;
    }
    Corners at;
    if (IsUpright()) {
        PixelBox box = Snap(area);
        cairo_rectangle(cr, box.X, box.Y, std::max(box.Width, 0), std::max(box.Height, 0));
        at = {double(box.X), double(box.Y), double(box.X + box.Width), double(box.Y + box.Height)};
    } else {
        cairo_matrix_t matrix;
        cairo_matrix_init(&matrix, state.XX, state.YX, state.XY, state.YY, state.X0, state.Y0);
        double x[] = {area.X, area.X + area.Width, area.X + area.Width, area.X};
        double y[] = {area.Y, area.Y, area.Y + area.Height, area.Y + area.Height};
        for (int i = 0; i < 4; ++i) {
            cairo_matrix_transform_point(&matrix, &x[i], &y[i]);
            cairo_line_to(cr, x[i], y[i]);
        }
        cairo_close_path(cr);
        at = Around(state, area);
    }
    cairo_clip(cr);
    state.Left = std::max(state.Left, static_cast<float>(at.Left));
    state.Top = std::max(state.Top, static_cast<float>(at.Top));
    state.Right = std::min(state.Right, static_cast<float>(at.Right));
    state.Bottom = std::min(state.Bottom, static_cast<float>(at.Bottom));
}

bool Painter::IsAtRest() const {
    return IsUpright() && std::abs(state.XX - restScale) < 1e-4 * restScale &&
           std::abs(state.YY - restScale) < 1e-4 * restScale;
}

float Painter::KeptScale() const {
    if (IsAtRest()) return restScale;
    // Few steps, so that something that grows or turns doesn't get new pixels in every frame.
    double wanted = std::max(std::hypot(state.XX, state.YX), std::hypot(state.XY, state.YY)) / restScale;
    float step = 0.25f;
    while (step < wanted * 0.99 && step < 4)
        step *= step == 0.5f || step == 1 || step == 2 || step == 0.25f ? 1.5f : 4 / 3.f;
    return step * restScale;
}

void Painter::Copy(cairo_surface_t* from, double x, double y, float alpha) {
    cairo_set_source_surface(cr, from, x, y);
    if (alpha >= 0.998f)
        cairo_paint(cr);
    else
        cairo_paint_with_alpha(cr, alpha);
}

Painter::PixelBox Painter::KeptBox(const Rect& area) const {
    if (IsAtRest()) return Snap(area);
    float scale = KeptScale();
    return {0, 0, static_cast<int>(std::ceil(std::min(area.Width * scale, 1e5f))),
            static_cast<int>(std::ceil(std::min(area.Height * scale, 1e5f)))};
}

template <typename Draw>
void Painter::DrawKeptPixels(uint64_t id, const Rect& box, const Color& tint, Draw draw) {
    float alpha = state.Opacity * tint.A;
    if (box.Width <= 0 || box.Height <= 0 || alpha <= 0.002f || !IsVisible(box)) return;
    bool atRest = IsAtRest();
    float scale = KeptScale();
    PixelBox at = KeptBox(box);
    int keptWidth = std::min(at.Width, largestKept), keptHeight = std::min(at.Height, largestKept);

    PixelCache& cache = PixelCache::Get();
    PixelKey key{id, keptWidth, keptHeight, scale, Rgb(tint)};
    cairo_surface_t* kept = cache.Find(key);
    if (!kept) {
        PixelKey plain = key;
        plain.Tint = 0xFFFFFF;
        cairo_surface_t* base = cache.Find(plain);
        if (!base) {
            ++drawnAnew;
            base = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, keptWidth, keptHeight);
            cairo_t* target = cairo_create(base);
            cairo_scale(target, keptWidth / box.Width, keptHeight / box.Height);
            draw(target);
            cairo_destroy(target);
            cairo_surface_flush(base);
            base = cache.Add(plain, base);
        }
        kept = key == plain ? base : cache.Add(key, Tinted(base, key.Tint));
    }

    if (atRest && keptWidth == at.Width && keptHeight == at.Height) {
        Copy(kept, at.X, at.Y, alpha);
        return;
    }
    EnterUnits();
    cairo_translate(cr, box.X, box.Y);
    cairo_scale(cr, box.Width / keptWidth, box.Height / keptHeight);
    cairo_set_source_surface(cr, kept, 0, 0);
    cairo_pattern_set_filter(cairo_get_source(cr), CAIRO_FILTER_BILINEAR);
    cairo_paint_with_alpha(cr, alpha);
    cairo_restore(cr);
}

void Painter::FillBox(const Rect& box, const Color& color) {
    float alpha = color.A * state.Opacity;
    if (alpha <= 0.002f || box.Width <= 0 || box.Height <= 0 || !IsVisible(box)) return;
    cairo_set_source_rgba(cr, color.R, color.G, color.B, alpha);
    if (IsUpright()) {
        PixelBox at = Snap(box);
        cairo_rectangle(cr, at.X, at.Y, at.Width, at.Height);
        cairo_fill(cr);
        return;
    }
    EnterUnits();
    cairo_rectangle(cr, box.X, box.Y, box.Width, box.Height);
    cairo_fill(cr);
    cairo_restore(cr);
}

void Painter::DrawPanel(const Rect& box, const PanelStyle& style) {
    uint64_t key =
        KeyMaker().Add(style.Top).Add(style.Bottom).Add(style.Border).Add(style.BorderWidth).Add(style.Radius).Key();
    DrawKeptPixels(key, box, Color::White, [&](cairo_t* target) {
        ArtPen pen(target);
        float border = style.Border.A > 0 ? style.BorderWidth : 0, half = border / 2;
        pen.Box(half, half, box.Width - border, box.Height - border, std::max(style.Radius - half, 0.f));
        if (border > 0) pen.Keep();
        if (style.Top == style.Bottom)
            pen.Fill(style.Top);
        else
            pen.FillDown(style.Top, style.Bottom);
        if (border > 0) pen.Stroke(style.Border, border);
    });
}

void Painter::DrawLine(Vector2 from, Vector2 to, const Color& color, float lineWidth) {
    if (color.A * state.Opacity <= 0.002f) return;
    EnterUnits();
    ArtPen(cr).Move(from.X, from.Y).Line(to.X, to.Y).Stroke(color.WithAlpha(color.A * state.Opacity), lineWidth);
    cairo_restore(cr);
}

void Painter::DrawLines(const std::vector<Vector2>& points, const Color& color, float lineWidth, bool closed) {
    if (points.size() < 2 || color.A * state.Opacity <= 0.002f) return;
    EnterUnits();
    for (Vector2 point : points) cairo_line_to(cr, point.X, point.Y);
    if (closed) cairo_close_path(cr);
    ArtPen(cr).Stroke(color.WithAlpha(color.A * state.Opacity), lineWidth);
    cairo_restore(cr);
}

void Painter::FillPolygon(const std::vector<Vector2>& points, const Color& color) {
    if (points.size() < 3 || color.A * state.Opacity <= 0.002f) return;
    EnterUnits();
    for (Vector2 point : points) cairo_line_to(cr, point.X, point.Y);
    ArtPen(cr).Fill(color.WithAlpha(color.A * state.Opacity));
    cairo_restore(cr);
}

void Painter::FillEllipse(const Rect& box, const Color& color) {
    if (color.A * state.Opacity <= 0.002f || !IsVisible(box)) return;
    EnterUnits();
    ArtPen(cr)
        .Ellipse(box.X + box.Width / 2, box.Y + box.Height / 2, box.Width / 2, box.Height / 2)
        .Fill(color.WithAlpha(color.A * state.Opacity));
    cairo_restore(cr);
}

void Painter::DrawPicture(const Picture& picture, const Rect& box, const PictureStyle& style) {
    auto draw = [&](cairo_t* target) { picture.Draw(target, {box.Width, box.Height}); };
    float amount = Clamp01(style.Amount);
    if (style.Fill == PictureFill::Whole || amount >= 1) return DrawKeptPixels(picture.id, box, style.Tint, draw);
    if (amount <= 0 || !IsVisible(box)) return;

    Save();
    switch (style.Fill) {
    case PictureFill::FromLeft: Clip({box.X, box.Y, box.Width * amount, box.Height}); break;
    case PictureFill::FromRight: Clip({box.X + box.Width * (1 - amount), box.Y, box.Width * amount, box.Height}); break;
    case PictureFill::FromTop: Clip({box.X, box.Y, box.Width, box.Height * amount}); break;
    case PictureFill::FromBottom:
        Clip({box.X, box.Y + box.Height * (1 - amount), box.Width, box.Height * amount});
        break;
    default: {
        EnterUnits();
        float turn = amount * 360, reach = box.Width + box.Height;
        bool clockwise = style.Fill == PictureFill::Clockwise;
        ArtPen(cr).Pie(box.X + box.Width / 2, box.Y + box.Height / 2, reach, clockwise ? -90 : -90 - turn,
                       clockwise ? -90 + turn : -90);
        cairo_identity_matrix(cr);
        cairo_clip(cr);
        state.Clipped = true; // ends with the context that EnterUnits saved
    }
    }
    DrawKeptPixels(picture.id, box, style.Tint, draw);
    Restore();
}

void Painter::DrawKept(uint64_t key, const Rect& area, const std::function<void(ArtPen&)>& draw, const Color& tint) {
    DrawKeptPixels(key | 1ull << 62, area, tint, [&](cairo_t* target) {
        cairo_translate(target, -area.X, -area.Y);
        ArtPen pen(target);
        draw(pen);
    });
}

bool Painter::IsKept(uint64_t key, const Rect& area) const {
    PixelBox at = KeptBox(area);
    return PixelCache::Get().Find({key | 1ull << 62, std::min(at.Width, largestKept), std::min(at.Height, largestKept),
                                   KeptScale(), 0xFFFFFF}) != nullptr;
}

void Painter::DrawArt(const std::function<void(ArtPen&)>& draw) {
    if (state.Opacity <= 0.002f) return;
    EnterUnits();
    bool faded = state.Opacity < 0.998f;
    if (faded) cairo_push_group(cr);
    ArtPen pen(cr);
    draw(pen);
    if (faded) {
        cairo_pop_group_to_source(cr);
        cairo_paint_with_alpha(cr, state.Opacity);
    }
    cairo_restore(cr);
}

const uint8_t* Painter::Pixels() const {
    cairo_surface_flush(surface);
    return cairo_image_surface_get_data(surface);
}
int Painter::BytesPerRow() const {
    return cairo_image_surface_get_stride(surface);
}

Color Painter::PixelAt(int x, int y) const {
    if (x < 0 || y < 0 || x >= width || y >= height) return Color::Clear;
    uint32_t pixel;
    std::memcpy(&pixel, Pixels() + static_cast<size_t>(y) * BytesPerRow() + static_cast<size_t>(x) * 4, 4);
    float alpha = static_cast<float>(pixel >> 24) / 255.f;
    if (alpha <= 0) return Color::Clear;
    auto channel = [&](int shift) { return std::min(1.f, static_cast<float>(pixel >> shift & 255) / 255.f / alpha); };
    return {channel(16), channel(8), channel(0), alpha};
}

bool Painter::SavePicture(const std::string& path) const {
    return cairo_surface_write_to_png(surface, path.c_str()) == CAIRO_STATUS_SUCCESS;
}
std::string Painter::Png() const {
    std::string bytes;
    cairo_surface_write_to_png_stream(
        surface,
        [](void* to, const unsigned char* from, unsigned length) {
            static_cast<std::string*>(to)->append(reinterpret_cast<const char*>(from), length);
            return CAIRO_STATUS_SUCCESS;
        },
        &bytes);
    return bytes;
}

void Painter::SetCacheSize(size_t bytes) {
    PixelCache::Get().SetSize(bytes);
}
size_t Painter::CacheUse() {
    return PixelCache::Get().Use();
}
