#include "engine/world/Lens.h"

#include "engine/Clock.h"
#include "engine/ForAllProcessors.h"
#include "engine/draw/NewImage.h"
#include "engine/world/Lens_Source.h"
#include "engine/world/Lens_Waves.h"
#include "engine/world/PostProcessing.h"

Lens::Bend Lens::Bend::Of(const VolumeProfile& profile) {
    const VolumeEffect* bent = profile.FindActive("LensDistortion");
    if (!bent) return {};
    Bend bend{.Bulge = std::clamp(bent->Get("intensity"), -1.f, 1.f),
              .Size = std::clamp(bent->Get("scale", 1), 0.01f, 5.f)};
    // A weaker bend moves nothing by a whole pixel; this occurs at the end of each blow.
    constexpr float Unseen = 0.001f;
    if (std::abs(bend.Bulge) < Unseen) bend.Bulge = 0;
    if (bend.Bulge == 0) return bend;
    bend.Part = {Clamp01(bent->Get("xMultiplier", 1)), Clamp01(bent->Get("yMultiplier", 1))};
    bend.Middle = {bent->Get("centerX", 0.5f), bent->Get("centerY", 0.5f)};
    return bend;
}

Lens Lens::Of(const VolumeProfile& profile) {
    Lens lens;
    if (const VolumeEffect* blur = profile.FindActive("SideBlur")) {
        lens.Blur = blur->Get("amount");
        lens.Rim = Clamp01(blur->Get("radius"));
    }
    if (const VolumeEffect* fringe = profile.FindActive("ChromaticAberration"))
        lens.Fringe = Clamp01(fringe->Get("intensity"));
    lens.Bent = Bend::Of(profile);
    lens.IsShaking = profile.FindActive("MotionBlur") != nullptr;
    return lens;
}

namespace {
// Mixes a row of pixels with another one, half and half.
FOR_ALL_PROCESSORS void MixHalf(uint32_t* row, const uint32_t* with, int count) {
    using Eight = uint32_t __attribute__((vector_size(32)));
    int i = 0;
    for (; i + 8 <= count; i += 8) {
        Eight a, b;
        std::memcpy(&a, row + i, sizeof a);
        std::memcpy(&b, with + i, sizeof b);
        a = (((a & WithoutLowestBits) >> 1) + ((b & WithoutLowestBits) >> 1)) | 0xFF000000u;
        std::memcpy(row + i, &a, sizeof a);
    }
    for (; i < count; ++i) row[i] = (HalfOf(row[i]) + HalfOf(with[i])) | 0xFF000000u;
}

// --- The field as it is seen through a lens

class SeenThrough {
public:
    // `last` stores the picture for the next frame. With `hasLast` it already holds one, which shows through.
    SeenThrough(const Painter& field, const Lens& lens, uint32_t* last = nullptr, bool hasLast = false)
        : field(field), last(last), hasLast(hasLast), perCorner(1 / this->field.Middle.Length()), lens(lens) {}

    // There are three ways to draw. This takes the fastest one that can show the lens's effects.
    void operator()(const PixelArea& area) const {
        if (lens.IsStraight())
            DrawRows(area);
        else if (lens.Waves.empty() && !lens.Blurs())
            DrawLines(area);
        else
            DrawPixels(area);
    }

private:
    LensWaves::Pushed PushedByWaves(Vector2 from) const {
        LensWaves::Pushed place{from};
        for (const ScreenEffects::Wave& wave : lens.Waves) LensWaves::Push(place, wave, field.Middle);
        return place;
    }
    Vector2 BentAt(int x, int y) const {
        const Vector2 from = Vector2(static_cast<float>(x), static_cast<float>(y)) - field.Middle;
        return lens.Bent.IsNone() ? from : lens.Bent.From(from, field.Middle);
    }
    // The distance from the middle: 1 in the corners.
    float FarOf(Vector2 from) const { return from.Length() * perCorner; }
    // How far the place of red is moved towards the middle, and that of blue away from it, as a part of the distance.
    float FringeAt(float far) const {
        constexpr float Widest = 0.014f;
        return lens.Fringe * far * Widest;
    }
    static uint32_t Fringed(uint32_t red, uint32_t green, uint32_t blue) {
        return PixelOf(RedOf(red), GreenOf(green), BlueOf(blue));
    }
    // Mixes the colour with that of the last picture at this place.
    uint32_t Shaken(uint32_t color, int x, int y) const {
        if (!last) return color;
        const size_t at = static_cast<size_t>(y) * field.PerRow + static_cast<size_t>(x);
        const uint32_t old = std::exchange(last[at], field.Pixels[at]);
        return hasLast ? HalfOf(color) + HalfOf(old) : color;
    }

    // --- Row by row: only for waves and shakes. The rest of the picture is simply copied
    void DrawRows(const PixelArea& area) const {
        thread_local std::vector<uint32_t> before; // the last picture's row
        before.resize(static_cast<size_t>(field.Width));
        for (int y = area.Top; y < area.Bottom; ++y) {
            uint32_t* row = area.Row(y);
            const size_t place = static_cast<size_t>(y) * field.PerRow;
            std::copy(field.Pixels + place + area.Left, field.Pixels + place + area.Right, row + area.Left);
            if (last) {
                std::copy(last + place + area.Left, last + place + area.Right, before.begin() + area.Left);
                std::copy(row + area.Left, row + area.Right, last + place + area.Left);
                if (hasLast) MixHalf(row + area.Left, before.data() + area.Left, area.Right - area.Left);
            }
            for (const ScreenEffects::Wave& wave : lens.Waves)
                LensWaves::EachPartOfRow(wave, static_cast<float>(y), [&](float from, float to) {
                    PushRow(row, y, std::max(static_cast<int>(from), area.Left),
                            std::min(static_cast<int>(to) + 1, area.Right), before.data());
                });
        }
    }
    void PushRow(uint32_t* row, int y, int left, int right, const uint32_t* before) const {
        for (int x = left; x < right; ++x) {
            const Vector2 own = Vector2(static_cast<float>(x), static_cast<float>(y)) - field.Middle;
            const LensWaves::Pushed place = PushedByWaves(own);
            if (place.From == own) continue;
            // the last picture, which shows through, blurs the nearest pixel enough
            uint32_t color = last ? field.Nearest(place.From) : field.Mixed(place.From);
            if (hasLast) MixHalf(&color, before + x, 1);
            row[x] = 0xFF000000u | LensWaves::Lit(color, place.Light);
        }
    }

    // --- Line by line: also for bends and fringes. The places that a few neighbouring pixels show are nearly on a
    // straight line.
    void DrawLines(const PixelArea& area) const {
        for (int y = area.Top; y < area.Bottom; ++y) {
            Vector2 from = BentAt(area.Left, y);
            for (int x = area.Left; x < area.Right; x += LineLength) {
                const Vector2 to = BentAt(x + LineLength, y);
                const int count = std::min(LineLength, area.Right - x);
                uint32_t* const row = area.Row(y) + x;
                DrawLine(row, count, from, to);
                if (last)
                    for (int i = 0; i < count; ++i) row[i] = Shaken(row[i], x + i, y);
                for (int i = 0; i < count; ++i) row[i] |= 0xFF000000u;
                from = to;
            }
        }
    }
    void DrawLine(uint32_t* row, int count, Vector2 from, Vector2 to) const {
        if (lens.Bent.IsNone()) {
            const LensLine line = field.LineToNearest(from, to);
            for (int i = 0; i < count; ++i) row[i] = field.Nearest(line, i);
        } else {
            field.Mix(row, count, field.LineToMix(from, to));
        }
        if (lens.Fringe <= 0) return;
        const float begin = FringeAt(FarOf(from)), end = FringeAt(FarOf(to));
        const LensLine red = field.LineToNearest(from * (1 - begin), to * (1 - end)),
                       blue = field.LineToNearest(from * (1 + begin), to * (1 + end));
        for (int i = 0; i < count; ++i) row[i] = Fringed(field.Nearest(red, i), row[i], field.Nearest(blue, i));
    }

    // --- Pixel by pixel: for all effects, also blur
    static constexpr float NoBlur = 0.001f, WideBlur = 0.006f; // a blur below NoBlur can't be seen

    void DrawPixels(const PixelArea& area) const {
        for (int y = area.Top; y < area.Bottom; ++y)
            for (int x = area.Left; x < area.Right;) {
                const int end = EndOfClear(x, y, area.Right);
                if (end == x) {
                    area.Row(y)[x] = PixelAt(area, x, y);
                    ++x;
                    continue;
                }
                const PixelArea clear{x, y, end, y + 1, area.Corner, area.PerRow};
                if (lens.Fringe > 0)
                    DrawLines(clear);
                else
                    DrawRows(clear);
                x = end;
            }
    }
    // Returns the end of the next part of the row that isn't blurred, or x if there is none. If both ends are clear,
    // all between them is.
    int EndOfClear(int x, int y, int right) const {
        constexpr int Few = 64;
        if (x % Few != 0 || !lens.Waves.empty() || !lens.Bent.IsNone()) return x;
        const int end = std::min(x + Few, right);
        const auto isClear = [&](int at) { return BlurAt(FarOf(BentAt(at, y))) <= NoBlur; };
        return isClear(x) && isClear(end) ? end : x;
    }
    // How far a pixel is blurred, as a part of the way to the middle.
    float BlurAt(float far) const {
        if (!lens.Blurs()) return 0;
        return std::min(lens.Blur * Clamp01((far - 1 + lens.Rim) / lens.Rim) * 0.08f, 0.5f);
    }
    uint32_t PixelAt(const PixelArea& area, int x, int y) const {
        const auto [from, light] = PushedByWaves(BentAt(x, y));
        const float far = FarOf(from), blur = BlurAt(far);
        // Strongly blurred pixels look like their neighbours, so only one of four is calculated.
        if (blur > WideBlur && !last && lens.Waves.empty()) {
            if (y % 2 == 1 && y > area.Top) return area.Row(y - 1)[x];
            if (x % 2 == 1 && x > area.Left) return area.Row(y)[x - 1];
        }
        uint32_t color;
        if (blur > NoBlur)
            color = field.Smeared(from, blur);
        else
            color = lens.Bent.IsNone() ? field.Nearest(from) : field.Mixed(from);
        if (lens.Fringe > 0) {
            const float fringe = FringeAt(far);
            color = Fringed(field.Nearest(from, 1 - fringe), color, field.Nearest(from, 1 + fringe));
        }
        return 0xFF000000u | LensWaves::Lit(Shaken(color, x, y), light);
    }

    LensSource field;
    uint32_t* last;
    bool hasLast;
    float perCorner; // 1 divided by the distance from the middle to a corner
    Lens lens;
};

// The last picture of a shake. Each core replaces the part that it draws.
struct Shake {
    static constexpr double LongestFrame = 0.1;
    double At = -1; // game time at which the last one was drawn, in seconds

    bool HasRoom() const { return picture != nullptr; }
    bool Fits(const Painter& field) const { return size == SizeOf(field); }
    void MakeRoom(const Painter& field) {
        size = SizeOf(field);
        picture.reset(NewFrameImage(field.Width(), field.Height()));
    }
    uint32_t* Pixels() const { return reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(picture.get())); }
    void Clear() { std::fill_n(Pixels(), size, 0); }

private:
    static size_t SizeOf(const Painter& field) {
        return static_cast<size_t>(field.BytesPerRow()) / 4 * static_cast<size_t>(field.Height());
    }
    std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> picture{nullptr, cairo_surface_destroy};
    size_t size = 0; // in pixels
};
Shake shake;

// Lets the last picture show through, so each picture looks different.
void DrawShaking(Painter& painter, const Painter& field, const Lens& lens) {
    const double now = Clock::ExactGameTime();
    const bool hasLast = shake.Fits(field) && now - shake.At < Shake::LongestFrame;
    shake.At = now;
    if (!shake.Fits(field)) shake.MakeRoom(field);
    painter.DrawPixels(NewLook(), true, SeenThrough(field, lens, shake.Pixels(), hasLast));
}

} // namespace

void Lens::Draw(Painter& painter, const Painter& field) const {
    if (IsShaking) return DrawShaking(painter, field, *this);
    struct Seen {
        const Painter* Field = nullptr;
        uint64_t Version = 0;
        Lens Through{};
        bool operator==(const Seen&) const = default;
    };
    static LookFrom<Seen> look;
    painter.DrawPixels(look.Of({&field, field.Version(), *this}), true, SeenThrough(field, *this));
}

bool Lens::PrepareShake(const Painter& field) {
    if (shake.HasRoom()) return false;
    shake.MakeRoom(field);
    shake.Clear(); // written to now, as the system only gives the memory then
    return true;
}
