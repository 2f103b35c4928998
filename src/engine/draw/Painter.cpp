#include "engine/draw/Painter_Frame.h"

#include <numbers>

#include "engine/Cores.h"
#include "engine/FrameTimes.h"
#include "engine/draw/LayeredPicture.h"
#include "engine/draw/NewImage.h"
#include "engine/draw/Picture.h"
#include "engine/draw/PixelRows.h"
#include "engine/draw/SpriteArt.h"

namespace {

constexpr int largestKept = 8192;

// As PixelKey has it.
uint32_t TintOf(const Color& color) {
    auto channel = [](float value) { return static_cast<uint32_t>(std::clamp(value, 0.f, 4.f) * 255 + 0.5f); };
    return channel(color.R) << 20 | channel(color.G) << 10 | channel(color.B);
}

cairo_surface_t* Tinted(cairo_surface_t* from, uint32_t tint) {
    int width = cairo_image_surface_get_width(from), height = cairo_image_surface_get_height(from);
    cairo_surface_t* to = NewImage(width, height);
    const uint32_t red = tint >> 20, green = tint >> 10 & 1023, blue = tint & 1023;
    for (int y = 0; y < height; ++y) {
        auto* in = reinterpret_cast<const uint32_t*>(cairo_image_surface_get_data(from) +
                                                     static_cast<size_t>(y) * cairo_image_surface_get_stride(from));
        auto* out = reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(to) +
                                                static_cast<size_t>(y) * cairo_image_surface_get_stride(to));
        for (int x = 0; x < width; ++x) {
            const uint32_t pixel = in[x], alpha = pixel >> 24; // no colour is brighter than its alpha
            uint32_t r = (pixel >> 16 & 255) * red / 255, g = (pixel >> 8 & 255) * green / 255,
                     b = (pixel & 255) * blue / 255;
            // What would be too bright keeps its hue, and half of what is too much makes it paler.
            if (const uint32_t most = std::max({r, g, b}); most > alpha) {
                const uint32_t white = (most - alpha) / 2;
                const auto fit = [&](uint32_t channel) {
                    return (channel * alpha + white * (alpha - channel * alpha / most)) / most;
                };
                r = fit(r), g = fit(g), b = fit(b);
            }
            out[x] = alpha << 24 | r << 16 | g << 8 | b;
        }
    }
    cairo_surface_mark_dirty(to);
    double offsetX = 0, offsetY = 0;
    cairo_surface_get_device_offset(from, &offsetX, &offsetY);
    cairo_surface_set_device_offset(to, offsetX, offsetY);
    return to;
}

void SetKept(cairo_t* target, const KeptPixels& pixels) {
    cairo_surface_t* const image = pixels.Unfolded();
    cairo_set_source_surface(target, image, 0, 0);
    cairo_surface_destroy(image);
}

// Numbers looks by the values that make them. None is ever one of those of NewLook.
class KeyMaker {
public:
    KeyMaker& Add(float value) {
        key = (key ^ std::bit_cast<uint32_t>(value)) * 0x9E3779B97F4A7C15u;
        key ^= key >> 31;
        return *this;
    }
    KeyMaker& Add(const Color& color) { return Add(color.R).Add(color.G).Add(color.B).Add(color.A); }
    KeyMaker& Add(const std::vector<Vector2>& points) {
        for (Vector2 point : points) Add(point.X).Add(point.Y);
        return *this;
    }
    KeyMaker& Add(uint64_t number) {
        return Add(std::bit_cast<float>(static_cast<uint32_t>(number)))
            .Add(std::bit_cast<float>(static_cast<uint32_t>(number >> 32)));
    }
    uint64_t Key() const { return key | 1ull << 63; }

private:
    uint64_t key = 0xCBF29CE484222325u;
};

} // namespace

void Painter::Begin(float scale) {
    saved.clear();
    restScale = scale > 0 ? scale : 1;
    state = {};
    state.XX = state.YY = restScale;
    state.Right = width;
    state.Bottom = height;
}

void Painter::Save() {
    saved.push_back(state);
}

void Painter::Restore() {
    if (saved.empty()) return;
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

Painter::Place Painter::Around(const State& state, const Rect& box) {
    const double x = state.XX * box.X + state.XY * box.Y + state.X0, y = state.YX * box.X + state.YY * box.Y + state.Y0;
    const double ax = state.XX * box.Width, ay = state.YX * box.Width, dx = state.XY * box.Height,
                 dy = state.YY * box.Height;
    const auto pixel = [](double value) { return static_cast<int>(std::clamp(value, -1e6, 1e6)); };
    const int left = pixel(std::floor(x + std::min(ax, 0.) + std::min(dx, 0.))),
              top = pixel(std::floor(y + std::min(ay, 0.) + std::min(dy, 0.)));
    return {left, top, pixel(std::ceil(x + std::max(ax, 0.) + std::max(dx, 0.))) - left,
            pixel(std::ceil(y + std::max(ay, 0.) + std::max(dy, 0.))) - top};
}

bool Painter::IsVisible(const Rect& area) const {
    if (state.Opacity <= Faintest) return false;
    const Place at = Around(area);
    return at.X < state.Right && at.X + at.Width > state.Left && at.Y < state.Bottom && at.Y + at.Height > state.Top;
}

bool Painter::IsVisible(const LayeredPicture& picture, Vector2 at) const {
    if (!picture.pixels) return true; // nobody knows yet
    const KeptPixels& pixels = *picture.pixels;
    const float unit = 1 / restScale, width = static_cast<float>(pixels.Width) * unit,
                height = static_cast<float>(pixels.Height) * unit;
    return IsVisible({at.X + static_cast<float>(picture.x + pixels.X) * unit - width / 2,
                      at.Y + static_cast<float>(picture.y + pixels.Y) * unit - height / 4, width * 2, height * 1.5f});
}

Painter::Place Painter::Snap(const Rect& box) const {
    auto pixel = [](double value) { return static_cast<int>(std::floor(std::clamp(value, -1e6, 1e6) + 0.5)); };
    int x = pixel(state.XX * box.X + state.X0), y = pixel(state.YY * box.Y + state.Y0);
    int right = pixel(state.XX * (box.X + box.Width) + state.X0),
        bottom = pixel(state.YY * (box.Y + box.Height) + state.Y0);
    // Thin boxes are lines and stay visible.
    if (right == x && box.Width > 0) ++right;
    if (bottom == y && box.Height > 0) ++bottom;
    return {x, y, right - x, bottom - y};
}

void Painter::Clip(const Rect& area) {
    const Place box = IsUpright() ? Snap(area) : Around(area);
    state.Left = std::max(state.Left, box.X);
    state.Top = std::max(state.Top, box.Y);
    state.Right = std::min(state.Right, box.X + box.Width);
    state.Bottom = std::min(state.Bottom, box.Y + box.Height);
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

const PixelsRef& Painter::Wanted::Await() const {
    if (Pixels) return Pixels;
    const std::vector<std::shared_ptr<PixelOrder>> order{Coming->Order};
    PixelOrder::Begin(order);
    PixelOrder::Await(order, PixelOrder::Forever);
    return Coming->Order->Pixels();
}

void Painter::AddCopy(const Wanted& wanted, int x, int y, const Color& color) {
    if (wanted.Pixels)
        return frame->Steps.Add(Copied(state, wanted.Pixels, x, y, color.WithAlpha(color.A * wanted.Strength)));
    const PixelKey& key = wanted.Coming->Key;
    frame->Steps.AddLater(Seen({x, y, key.Width, key.Height}), [coming = wanted.Coming, at = state, x, y, color] {
        return coming->Step([&](const PixelsRef& pixels, float strength, Vector2 pixel) {
            const Color shown = color.WithAlpha(color.A * strength);
            if (pixel == Vector2(1, 1)) return Copied(at, pixels, x, y, shown);
            State here = at;
            here.XX = here.YY = 1, here.X0 = x, here.Y0 = y;
            return Stretched(here, pixels, {0, 0, pixel.X, pixel.Y}, shown);
        });
    });
}

PixelBox Painter::Seen(const Place& place) const {
    return {std::max(place.X, state.Left), std::max(place.Y, state.Top), std::min(place.X + place.Width, state.Right),
            std::min(place.Y + place.Height, state.Bottom)};
}
PixelStep Painter::Copied(const State& state, const PixelsRef& pixels, int x, int y, const Color& color) {
    x += pixels->X, y += pixels->Y;
    return {.Is = PixelStep::Copy,
            .Left = std::max(x, state.Left),
            .Top = std::max(y, state.Top),
            .Right = std::min(x + pixels->Width, state.Right),
            .Bottom = std::min(y + pixels->Height, state.Bottom),
            .Color = Premultiplied(color.A >= 1 - Faintest ? color.WithAlpha(1) : color),
            .From = pixels,
            .X = x,
            .Y = y};
}

void Painter::AddStretched(const Wanted& wanted, const Rect& pixel, const Color& color) {
    if (wanted.Pixels && wanted.Pixels->IsMask && !IsUpright()) return AddTurnedMask(*wanted.Pixels, pixel, color);
    if (wanted.Pixels)
        return frame->Steps.Add(Stretched(state, wanted.Pixels, pixel, color.WithAlpha(color.A * wanted.Strength)));
    const PixelKey& key = wanted.Coming->Key;
    const Place about = Snap(
        {pixel.X, pixel.Y, pixel.Width * static_cast<float>(key.Width), pixel.Height * static_cast<float>(key.Height)});
    frame->Steps.AddLater(Seen(about), [coming = wanted.Coming, at = state, pixel, color] {
        return coming->Step([&](const PixelsRef& pixels, float strength, Vector2 scale) {
            return Stretched(at, pixels, {pixel.X, pixel.Y, pixel.Width * scale.X, pixel.Height * scale.Y},
                             color.WithAlpha(color.A * strength));
        });
    });
}

// What a picture takes up whose pixel 0, 0 stands there, and half a pixel around it.
static Rect BoxOf(const KeptPixels& pixels, const Rect& pixel) {
    return {pixel.X + (static_cast<float>(pixels.X) - 0.5f) * pixel.Width,
            pixel.Y + (static_cast<float>(pixels.Y) - 0.5f) * pixel.Height,
            static_cast<float>(pixels.Width + 1) * pixel.Width, static_cast<float>(pixels.Height + 1) * pixel.Height};
}

void Painter::AddTurnedMask(const KeptPixels& pixels, const Rect& pixel, const Color& color) {
    DrawOnce(
        Around(BoxOf(pixels, pixel)), KeyMaker().Add(pixels.Number).Add(color).Key(), 1,
        [&](cairo_t* target) {
            cairo_translate(target, pixel.X, pixel.Y);
            cairo_scale(target, pixel.Width, pixel.Height);
            cairo_set_source_rgba(target, color.R, color.G, color.B, color.A);
            cairo_mask_surface(target, pixels.Surface, 0, 0);
        },
        false);
}

// Some turn all the time, so the cores look up their pixels anew in each frame.
PixelStep Painter::Turned(const State& state, const PixelsRef& pixels, const Rect& pixel, const Color& color) {
    const double xx = state.XX * pixel.Width, yx = state.YX * pixel.Width, xy = state.XY * pixel.Height,
                 yy = state.YY * pixel.Height, area = xx * yy - xy * yx;
    if (std::abs(area) < 1e-8) return {};
    // The place in the pixels that pixel 0, 0 of the picture shows, and the ways to the next ones.
    const double x = 0.5 - state.X0 - state.XX * pixel.X - state.XY * pixel.Y,
                 y = 0.5 - state.Y0 - state.YX * pixel.X - state.YY * pixel.Y;
    const PixelRows::Way way{(yy * x - xy * y) / area - 0.5 - pixels->X,
                             (xx * y - yx * x) / area - 0.5 - pixels->Y,
                             {yy / area, -yx / area},
                             {-xy / area, xx / area}};
    const Place box = Around(state, BoxOf(*pixels, pixel));
    const uint32_t tint = Premultiplied(color);
    KeyMaker look;
    look.Add(pixels->Number).Add(std::bit_cast<float>(tint));
    for (const double number : {way.X, way.Y, way.Right.first, way.Right.second, way.Down.first, way.Down.second})
        look.Add(std::bit_cast<uint64_t>(number));
    return {.Is = PixelStep::Work,
            .Left = std::max(box.X, state.Left),
            .Top = std::max(box.Y, state.Top),
            .Right = std::min(box.X + box.Width, state.Right),
            .Bottom = std::min(box.Y + box.Height, state.Bottom),
            .Do =
                [pixels, way, tint](const PixelArea& to) {
                    for (int row = to.Top; row < to.Bottom; ++row)
                        PixelRows::Turn(to.Row(row) + to.Left, to.Right - to.Left, *pixels, way.From(to.Left, row),
                                        tint);
                },
            .Look = look.Key()};
}

PixelStep Painter::Stretched(const State& state, const PixelsRef& pixels, const Rect& pixel, const Color& color) {
    if (state.XY != 0 || state.YX != 0) return Turned(state, pixels, pixel, color);
    const Place box = Around(state, BoxOf(*pixels, pixel));
    const double acrossX = state.XX * pixel.Width, acrossY = state.YY * pixel.Height;
    if (std::abs(acrossX) < 1e-4 || std::abs(acrossY) < 1e-4) return {};
    return {.Is = PixelStep::Stretch,
            .Left = std::max(box.X, state.Left),
            .Top = std::max(box.Y, state.Top),
            .Right = std::min(box.X + box.Width, state.Right),
            .Bottom = std::min(box.Y + box.Height, state.Bottom),
            .Color = Premultiplied(color),
            .From = pixels,
            .FromX = (0.5 - state.X0 - state.XX * pixel.X) / acrossX - 0.5 - pixels->X,
            .FromY = (0.5 - state.Y0 - state.YY * pixel.Y) / acrossY - 0.5 - pixels->Y,
            .StepX = 1 / acrossX,
            .StepY = 1 / acrossY};
}

template <typename Draw>
void Painter::DrawOnce(const Place& around, uint64_t look, float opacity, Draw draw, bool isAnywhere) {
    const int left = std::max(around.X - 1, state.Left), top = std::max(around.Y - 1, state.Top);
    const int right = std::min(around.X + around.Width + 1, state.Right),
              bottom = std::min(around.Y + around.Height + 1, state.Bottom);
    if (left >= right || top >= bottom) return;
    KeyMaker key;
    key.Add(look);
    for (double number : {state.XX, state.YX, state.XY, state.YY, state.X0, state.Y0})
        key.Add(std::bit_cast<uint64_t>(number));
    for (int number : {left, top, right, bottom}) key.Add(std::bit_cast<float>(number));
    PixelsRef& pixels = frame->Once[key.Key()];
    if (auto before = frame->OnceBefore.find(key.Key()); !pixels && before != frame->OnceBefore.end())
        pixels = before->second;
    if (!pixels) {
        cairo_matrix_t matrix;
        cairo_matrix_init(&matrix, state.XX, state.YX, state.XY, state.YY, state.X0 - left, state.Y0 - top);
        // A picture squeezed to nothing would break the context.
        if (std::abs(state.XX * state.YY - state.XY * state.YX) < 1e-9) cairo_matrix_init_scale(&matrix, 1e-4, 1e-4);
        const auto drawn = [matrix, width = right - left, height = bottom - top, draw]() -> PixelsRef {
            cairo_surface_t* surface = NewImage(width, height);
            cairo_t* target = cairo_create(surface);
            cairo_set_matrix(target, &matrix);
            draw(target);
            cairo_destroy(target);
            return std::make_shared<KeptPixels>(surface);
        };
        constexpr int Small = 64 * 64; // is drawn before another core is awake
        if (patience && isAnywhere && (right - left) * (bottom - top) > Small) {
            // Where only one other core draws, it may be busy for long: who waits then draws large ones, too.
            const int size = Cores::Count() > 2 ? (right - left) * (bottom - top) : 0;
            const auto order = std::make_shared<PixelOrder>(static_cast<size_t>(size), drawn, true);
            frame->Unbegun.push_back(order);
            frame->Shapes.emplace_back(key.Key(), order);
            return frame->Steps.AddLater({left, top, right, bottom}, [order, at = state, left, top, opacity] {
                return order->IsDone() ? Copied(at, order->Pixels(), left, top, Color::White.WithAlpha(opacity))
                                       : PixelStep();
            });
        }
        const FramePart part("shape");
        pixels = drawn();
    }
    AddCopy({pixels}, left, top, Color::White.WithAlpha(opacity));
}

Painter::Place Painter::KeptBox(const Rect& area) const {
    if (IsAtRest()) return Snap(area);
    float scale = KeptScale();
    return {0, 0, static_cast<int>(std::ceil(std::min(area.Width * scale, 1e5f))),
            static_cast<int>(std::ceil(std::min(area.Height * scale, 1e5f)))};
}

// `make` makes what makes them, which then owns all that it needs.
template <typename Make>
Painter::Wanted Painter::FindPixels(const PixelKey& key, Make make) {
    if (PixelsRef kept = PixelCache::Get().Find(key))
        return {kept, nullptr, patience && !Coming::All.empty() ? Coming::StrengthOf(key) : 1};
    const auto draw = [key, make] {
        return [key, draw = PixelOrder::Draw(make())] {
            PixelCache& cache = PixelCache::Get();
            PixelKey plain = key;
            plain.Tint = PixelKey::NoTint;
            if (key == plain) return cache.FindOrDraw(key, draw);
            return cache.FindOrDraw(key, [&] {
                const PixelsRef base = cache.FindOrDraw(plain, draw);
                return std::make_shared<const KeptPixels>(Tinted(base->Surface, key.Tint), base->Seen, base->Rows);
            });
        };
    };
    if (!patience) {
        const FramePart part("art");
        return {draw()()};
    }
    const bool isThing = key.Is() == PixelKey::OfThing;
    const std::shared_ptr<Coming> coming = Coming::Of(key);
    constexpr size_t Many = 64;
    if (!coming->Order) {
        const size_t size = static_cast<size_t>(key.Width) * static_cast<size_t>(key.Height);
        coming->Order = std::make_shared<PixelOrder>(size, draw(), isThing);
    }
    frame->Unbegun.push_back(coming->Order); // again, in case it was dropped
    if (frame->Unbegun.size() == Many) frame->Begin();
    if (coming->IsAwaited()) (isThing ? frame->Things : frame->Ordered).push_back(coming->Order);
    return {nullptr, coming};
}

template <typename Own>
Painter::Wanted Painter::FindKept(uint64_t id, const Rect& box, const Color& tint, Own own) {
    const Place at = KeptBox(box);
    const int width = std::min(at.Width, largestKept), height = std::min(at.Height, largestKept);
    return FindPixels({id, width, height, KeptScale(), TintOf(tint)}, [&] {
        return [width, height, across = box.Width, down = box.Height, draw = own()] {
            return DrawnPixels(width, height, [&](cairo_t* target) {
                cairo_scale(target, static_cast<float>(width) / across, static_cast<float>(height) / down);
                draw(target);
            });
        };
    });
}

void Painter::DrawParts(const Picture& picture, const Rect& box, const Color& tint) {
    constexpr int side = 512, rim = 2; // what is stretched reads a little beyond its part
    const float alpha = state.Opacity * tint.A;
    if (box.Width <= 0 || box.Height <= 0 || alpha <= Faintest || !IsVisible(box)) return;
    const Place whole = KeptBox(box);
    const bool isAtRest = IsAtRest(), isUpright = IsUpright();
    const Vector2 pixel(box.Width / static_cast<float>(whole.Width), box.Height / static_cast<float>(whole.Height));
    // Where a pixel of the whole begins on the screen. Neighbours agree on it.
    const auto placeOf = [&](int x, int y) {
        if (isAtRest) return std::pair(whole.X + x, whole.Y + y);
        const Place at = Snap({box.X + static_cast<float>(x) * pixel.X, box.Y + static_cast<float>(y) * pixel.Y, 0, 0});
        return std::pair(at.X, at.Y);
    };
    for (int top = 0; top < whole.Height; top += side)
        for (int left = 0; left < whole.Width; left += side) {
            const int width = std::min(side, whole.Width - left), height = std::min(side, whole.Height - top);
            const Vector2 corner(box.X + static_cast<float>(left) * pixel.X, box.Y + static_cast<float>(top) * pixel.Y);
            if (!IsVisible(
                    {corner.X, corner.Y, static_cast<float>(width) * pixel.X, static_cast<float>(height) * pixel.Y}))
                continue;
            const uint64_t id = KeyMaker().Add(picture.id).Add(uint64_t(top) << 32 | uint64_t(left)).Key();
            const PixelKey key{PixelKey::IdOf(PixelKey::OfPart, id), whole.Width, whole.Height, KeptScale(),
                               TintOf(tint)};
            const Wanted kept = FindPixels(key, [&] {
                return [picture = picture.shared_from_this(), whole, left, top, width, height] {
                    Painter part(width + 2 * rim, height + 2 * rim);
                    part.Clear(Color::Clear);
                    part.Translate({static_cast<float>(rim - left), static_cast<float>(rim - top)});
                    picture->parts(part, {static_cast<float>(whole.Width), static_cast<float>(whole.Height)});
                    part.Finish();
                    cairo_surface_t* surface = cairo_surface_reference(part.frame->Surface);
                    cairo_surface_set_device_offset(surface, rim, rim);
                    return SeenPixels(surface);
                };
            });
            const State before = state;
            if (isUpright) {
                const auto [fromX, fromY] = placeOf(left, top);
                const auto [toX, toY] = placeOf(left + width, top + height);
                state.Left = std::max(state.Left, fromX), state.Top = std::max(state.Top, fromY);
                state.Right = std::min(state.Right, toX), state.Bottom = std::min(state.Bottom, toY);
            }
            if (isAtRest)
                AddCopy(kept, whole.X + left, whole.Y + top, Color::White.WithAlpha(alpha));
            else
                AddStretched(kept, {corner.X, corner.Y, pixel.X, pixel.Y}, Color::White.WithAlpha(alpha));
            state = before;
        }
}

template <typename Own>
void Painter::DrawKeptPixels(uint64_t id, const Rect& box, const Color& tint, Own own) {
    const float alpha = state.Opacity * tint.A;
    if (box.Width <= 0 || box.Height <= 0 || alpha <= Faintest || !IsVisible(box)) return;
    const Wanted kept = FindKept(id, box, tint, own);
    const Place at = KeptBox(box);
    if (IsAtRest() && at.Width <= largestKept && at.Height <= largestKept)
        AddCopy(kept, at.X, at.Y, Color::White.WithAlpha(alpha));
    else
        AddStretched(kept,
                     {box.X, box.Y, box.Width / static_cast<float>(std::min(at.Width, largestKept)),
                      box.Height / static_cast<float>(std::min(at.Height, largestKept))},
                     Color::White.WithAlpha(alpha));
}

void Painter::FillBox(const Rect& box, const Color& color) {
    float alpha = color.A * state.Opacity;
    if (alpha <= Faintest || box.Width <= 0 || box.Height <= 0 || !IsVisible(box)) return;
    if (!IsUpright()) {
        DrawOnce(Around(box), KeyMaker().Add(box.X).Add(box.Y).Add(box.Width).Add(box.Height).Add(color).Key(),
                 state.Opacity,
                 [=](cairo_t* target) { ArtPen(target).Box(box.X, box.Y, box.Width, box.Height).Fill(color); });
        return;
    }
    const Place at = Snap(box);
    frame->Steps.Add({.Is = PixelStep::Fill,
                      .Left = std::max(at.X, state.Left),
                      .Top = std::max(at.Y, state.Top),
                      .Right = std::min(at.X + at.Width, state.Right),
                      .Bottom = std::min(at.Y + at.Height, state.Bottom),
                      .Color = Premultiplied(color.WithAlpha(alpha))});
}

namespace {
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
    const float alpha = color.A * state.Opacity;
    if (points.size() < 2 || alpha <= Faintest) return;
    const uint64_t look = KeyMaker().Add(points).Add(color).Add(alpha).Add(lineWidth).Add(closed ? 1.f : 0.f).Key();
    DrawOnce(Around(AroundPoints(points, lineWidth)), look, 1, [=](cairo_t* target) {
        for (Vector2 point : points) cairo_line_to(target, point.X, point.Y);
        if (closed) cairo_close_path(target);
        ArtPen(target).Stroke(color.WithAlpha(alpha), lineWidth);
    });
}

void Painter::FillPolygon(const std::vector<Vector2>& points, const Color& color) {
    const float alpha = color.A * state.Opacity;
    if (points.size() < 3 || alpha <= Faintest) return;
    DrawOnce(Around(AroundPoints(points, 0)), KeyMaker().Add(points).Add(color).Add(alpha).Key(), 1,
             [=](cairo_t* target) {
                 for (Vector2 point : points) cairo_line_to(target, point.X, point.Y);
                 ArtPen(target).Fill(color.WithAlpha(alpha));
             });
}

void Painter::FillEllipse(const Rect& box, const Color& color) {
    const float alpha = color.A * state.Opacity;
    if (alpha <= Faintest || !IsVisible(box)) return;
    DrawOnce(Around(box), KeyMaker().Add(box.X).Add(box.Y).Add(box.Width).Add(box.Height).Add(color).Add(alpha).Key(),
             1, [=](cairo_t* target) {
                 ArtPen(target)
                     .Ellipse(box.X + box.Width / 2, box.Y + box.Height / 2, box.Width / 2, box.Height / 2)
                     .Fill(color.WithAlpha(alpha));
             });
}

void Painter::DrawPicture(const Picture& picture, const Rect& box, const PictureStyle& style) {
    const auto own = [&] {
        return [picture = picture.shared_from_this(), size = Vector2(box.Width, box.Height)](cairo_t* target) {
            const FramePart part("picture", [&] {
                return fmt::format("{} {:.0f} x {:.0f}", SpriteArt::NameOf(*picture), size.X, size.Y);
            });
            picture->Draw(target, size);
        };
    };
    float amount = Clamp01(style.Amount);
    if (picture.parts) return DrawParts(picture, box, style.Tint);
    if (style.Fill == PictureFill::Whole || amount >= 1) return DrawKeptPixels(picture.id, box, style.Tint, own);
    if (amount <= 0 || box.Width <= 0 || box.Height <= 0 || !IsVisible(box)) return;

    if (style.Fill == PictureFill::Clockwise || style.Fill == PictureFill::Counterclockwise) {
        const PixelsRef kept = FindKept(picture.id, box, style.Tint, own).Await();
        const Place size = KeptBox(box);
        const bool clockwise = style.Fill == PictureFill::Clockwise;
        const uint64_t look =
            KeyMaker().Add(kept->Number).Add(box.X).Add(box.Y).Add(amount).Add(clockwise ? 1.f : 0.f).Key();
        DrawOnce(
            Around(box), look, state.Opacity * style.Tint.A,
            [&](cairo_t* target) {
                const float turn = amount * 360, reach = box.Width + box.Height;
                ArtPen(target).Pie(box.X + box.Width / 2, box.Y + box.Height / 2, reach, clockwise ? -90 : -90 - turn,
                                   clockwise ? -90 + turn : -90);
                cairo_clip(target);
                if (IsAtRest()) { // whole pixels, as Snap has them
                    cairo_matrix_t matrix;
                    cairo_get_matrix(target, &matrix);
                    cairo_matrix_init_translate(&matrix, size.X - state.X0 + matrix.x0, size.Y - state.Y0 + matrix.y0);
                    cairo_set_matrix(target, &matrix);
                } else {
                    cairo_translate(target, box.X, box.Y);
                    cairo_scale(target, box.Width / static_cast<float>(size.Width),
                                box.Height / static_cast<float>(size.Height));
                }
                SetKept(target, *kept);
                cairo_pattern_set_filter(cairo_get_source(target), CAIRO_FILTER_BILINEAR);
                cairo_paint(target);
            },
            false);
        return;
    }
    Save();
    switch (style.Fill) {
    case PictureFill::FromLeft: Clip({box.X, box.Y, box.Width * amount, box.Height}); break;
    case PictureFill::FromRight: Clip({box.X + box.Width * (1 - amount), box.Y, box.Width * amount, box.Height}); break;
    case PictureFill::FromTop: Clip({box.X, box.Y, box.Width, box.Height * amount}); break;
    default: Clip({box.X, box.Y + box.Height * (1 - amount), box.Width, box.Height * amount});
    }
    DrawKeptPixels(picture.id, box, style.Tint, own);
    Restore();
}

void Painter::DrawKept(uint64_t key, const Rect& area, const ArtRecipe& draw, const Color& tint) {
    DrawKeptPixels(PixelKey::IdOf(PixelKey::OfThing, key), area, tint, [&] {
        return [corner = Vector2(area.X, area.Y), draw = draw.Copy()](cairo_t* target) {
            cairo_translate(target, -corner.X, -corner.Y);
            ArtPen pen(target);
            draw(pen);
        };
    });
}

void Painter::DrawLayered(const LayeredPicture& picture, Vector2 at, const Color& tint) {
    const Color color = tint.WithAlpha(tint.A * state.Opacity);
    if (!picture.pixels || color.A <= Faintest) return;
    if (IsAtRest()) {
        const Place place = Snap({at.X, at.Y, 0, 0});
        return AddCopy({picture.pixels}, place.X + picture.x, place.Y + picture.y, color);
    }
    const float unit = 1 / restScale;
    AddStretched({picture.pixels},
                 {at.X + static_cast<float>(picture.x) * unit, at.Y + static_cast<float>(picture.y) * unit, unit, unit},
                 color);
}

void Painter::DrawArt(const Rect& area, const std::function<void(ArtPen&)>& draw) {
    if (state.Opacity <= Faintest || !IsVisible(area)) return;
    DrawOnce(
        Around(area), NewLook(), state.Opacity,
        [&](cairo_t* target) {
            ArtPen pen(target);
            draw(pen);
        },
        false);
}

void Painter::DrawPixels(uint64_t look, bool covers, PixelWork work, const PixelBox& box) {
    frame->Steps.Add({.Is = PixelStep::Work,
                      .Covers = covers,
                      .Left = box.Left,
                      .Top = box.Top,
                      .Right = box.Right,
                      .Bottom = box.Bottom,
                      .Do = std::move(work),
                      .Look = look});
}
