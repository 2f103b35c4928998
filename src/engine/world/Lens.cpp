#include "engine/world/Lens.h"

#include "engine/Clock.h"
#include "engine/ForAllProcessors.h"
#include "engine/draw/NewImage.h"
#include "engine/draw/Painter.h"
#include "engine/draw/PixelColours.h"
#include "engine/world/Lens_Wide.h"
#include "engine/world/PostProcessing.h"

Lens::Bend Lens::Bend::Of(const VolumeProfile& profile) {
    const VolumeEffect* bent = profile.FindActive("LensDistortion");
    if (!bent) return {};
    Bend bend{.Bulge = std::clamp(bent->Get("intensity"), -1.f, 1.f),
              .Size = std::clamp(bent->Get("scale", 1), 0.01f, 5.f)};
    constexpr float Unseen = 0.001f; // moves nothing by a pixel, as at the end of each blow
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
// Of two pixels beside each other, and how much each counts for a place between them.
using Channels = uint16_t __attribute__((vector_size(16)));
using ChannelsInBytes = uint8_t __attribute__((vector_size(8)));
const std::array<Channels, 256> sharesOfPair = [] {
    std::array<Channels, 256> shares{};
    for (size_t right = 0; right < shares.size(); ++right)
        for (size_t i = 0; i < 8; ++i) shares[right][i] = static_cast<uint16_t>(i < 4 ? 256 - right : right);
    return shares;
}();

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

// The field as it is seen through a lens.
class SeenThrough {
public:
    // `last` keeps the picture for the next frame, and shows through when it has one.
    SeenThrough(const Painter& field, const Lens& lens, uint32_t* last = nullptr, bool hasLast = false)
        : pixels(reinterpret_cast<const uint32_t*>(field.Pixels())), last(last), hasLast(hasLast),
          perRow(static_cast<size_t>(field.BytesPerRow()) / 4), width(field.Width()), height(field.Height()),
          middleX(static_cast<float>(width) / 2), middleY(static_cast<float>(height) / 2),
          perCorner(1 / std::sqrt(middleX * middleX + middleY * middleY)), lens(lens) {}

    void operator()(const PixelArea& area) const {
        if (lens.IsStraight())
            DrawWaves(area);
        else if (lens.Waves.empty() && !lens.Blurs())
            DrawBent(area);
        else
            DrawBlurred(area); // with all that there is
    }

private:
    // In parts of the way to the middle.
    static constexpr float WidestFringe = 0.014f;
    static constexpr float NoBlur = 0.001f, WideBlur = 0.006f; // up to the first nobody sees any

    // What a pixel shows, from the middle of the picture, and how far from there: 1 in the corners. Waves light it up.
    struct Seen {
        Vector2 From;
        float Far, Light;
    };
    Seen SeenAt(int x, int y) const {
        Vector2 from = BentAt(x, y);
        float light = 0;
        for (const ScreenEffects::Wave& wave : lens.Waves) from = Pushed(from, wave, light);
        return {from, FarOf(from), light};
    }
    Vector2 BentAt(int x, int y) const {
        const Vector2 from{static_cast<float>(x) - middleX, static_cast<float>(y) - middleY};
        return lens.Bent.IsNone() ? from : lens.Bent.From(from, {middleX, middleY});
    }
    float FarOf(Vector2 from) const { return std::sqrt(from.X * from.X + from.Y * from.Y) * perCorner; }

    // Also bent, with waves and fringes, if there are any.
    void DrawBlurred(const PixelArea& area) const {
        for (int y = area.Top; y < area.Bottom; ++y)
            for (int x = area.Left; x < area.Right;) {
                const int end = EndOfClear(x, y, area.Right);
                if (end > x) {
                    DrawBent({x, y, end, y + 1, area.Corner, area.PerRow});
                    x = end;
                } else {
                    area.Row(y)[x] = BlurredAt(area, x, y);
                    ++x;
                }
            }
    }
    // Up to there nothing is blurred in this row, as both ends tell; x itself where that isn't asked.
    int EndOfClear(int x, int y, int right) const {
        constexpr int Few = 64;
        if (x % Few != 0 || !lens.Waves.empty() || !lens.Bent.IsNone()) return x;
        const int end = std::min(x + Few, right);
        const auto isClear = [&](int at) { return BlurAt(FarOf(BentAt(at, y))) <= NoBlur; };
        return isClear(x) && isClear(end) ? end : x;
    }
    uint32_t BlurredAt(const PixelArea& area, int x, int y) const {
        const Seen seen = SeenAt(x, y);
        const float blur = BlurAt(seen.Far);
        // What is smeared wide looks the same beside and below it.
        if (blur > WideBlur && !last && lens.Waves.empty()) {
            if (y % 2 == 1 && y > area.Top) return area.Row(y - 1)[x];
            if (x % 2 == 1 && x > area.Left) return area.Row(y)[x - 1];
        }
        uint32_t color = blur > NoBlur         ? Smeared(seen.From, blur)
                         : !lens.Bent.IsNone() ? Between(seen.From)
                                               : At(seen.From, 1);
        if (lens.Fringe > 0) {
            const float part = lens.Fringe * seen.Far * WidestFringe;
            color = Fringed(At(seen.From, 1 - part), color, At(seen.From, 1 + part));
        }
        return 0xFF000000u | Lit(Shaken(color, x, y), seen.Light);
    }
    static uint32_t Fringed(uint32_t red, uint32_t green, uint32_t blue) {
        return PixelOf(RedOf(red), GreenOf(green), BlueOf(blue));
    }

    // A lens bends so evenly that what a few pixels show lies on a line.
    struct End {
        Vector2 From;
        float Fringe; // red comes from so much nearer to the middle, and blue from farther away
    };
    End EndAt(int x, int y) const {
        const Vector2 from = BentAt(x, y);
        return {from, lens.Fringe * FarOf(from) * WidestFringe};
    }
    // `side` of the fringe: -1 red, 1 blue, 0 what lies between them.
    LensLine LineBetween(const End& begin, const End& end, float side, float corner) const {
        const auto fixed = [corner](float place, float middle) {
            constexpr float One = 1 << 16;
            return static_cast<int>(std::clamp((middle + place + corner) * One, -2e9f, 2e9f));
        };
        const Vector2 from = begin.From * (1 + side * begin.Fringe), to = end.From * (1 + side * end.Fringe);
        const int x = fixed(from.X, middleX), y = fixed(from.Y, middleY);
        return {x, y, (fixed(to.X, middleX) - x) / LineLength, (fixed(to.Y, middleY) - y) / LineLength};
    }
    uint32_t Nearest(const LensLine& line, int i) const {
        const int x = std::clamp((line.X + line.StepX * i) >> 16, 0, width - 1),
                  y = std::clamp((line.Y + line.StepY * i) >> 16, 0, height - 1);
        return pixels[static_cast<size_t>(y) * perRow + static_cast<size_t>(x)];
    }
    void DrawBent(const PixelArea& area) const {
        if (lens.Bent.IsNone() && lens.Fringe <= 0) return DrawWaves(area); // there are none
        for (int y = area.Top; y < area.Bottom; ++y) {
            End from = EndAt(area.Left, y);
            for (int x = area.Left; x < area.Right; x += LineLength) {
                const End to = EndAt(x + LineLength, y);
                const int count = std::min(LineLength, area.Right - x);
                uint32_t* const row = area.Row(y) + x;
                DrawLine(row, count, from, to);
                for (int i = 0; i < count; ++i) row[i] = Shaken(row[i], x + i, y) | 0xFF000000u;
                from = to;
            }
        }
    }
    void DrawLine(uint32_t* row, int count, const End& from, const End& to) const {
        constexpr float Middle = 0.5f; // of a pixel
        if (lens.Bent.IsNone()) {
            const LensLine line = LineBetween(from, to, 0, Middle);
            for (int i = 0; i < count; ++i) row[i] = Nearest(line, i);
        } else {
            Mix(row, count, LineBetween(from, to, 0, 0));
        }
        if (lens.Fringe <= 0) return;
        const LensLine red = LineBetween(from, to, -1, Middle), blue = LineBetween(from, to, 1, Middle);
        for (int i = 0; i < count; ++i) row[i] = Fringed(Nearest(red, i), row[i], Nearest(blue, i));
    }

    void Mix(uint32_t* to, int count, const LensLine& line) const {
        int i = 0;
#if defined(__x86_64__)
        static const bool isWide = __builtin_cpu_supports("avx2");
        if (isWide) i = MixWidely(to, count, line, pixels, static_cast<int>(perRow), width, height);
#endif
        for (; i < count; ++i) to[i] = Mixed((line.X + line.StepX * i) >> 8, (line.Y + line.StepY * i) >> 8);
    }

    // What was seen there last shows through.
    uint32_t Shaken(uint32_t color, int x, int y) const {
        if (!last) return color;
        const size_t at = static_cast<size_t>(y) * perRow + static_cast<size_t>(x);
        const uint32_t old = std::exchange(last[at], pixels[at]);
        return hasLast ? HalfOf(color) + HalfOf(old) : color;
    }

    // Beside the waves the picture is as it was, or shaken.
    void DrawWaves(const PixelArea& area) const {
        thread_local std::vector<uint32_t> before; // what was seen in a row
        before.resize(static_cast<size_t>(width));
        for (int y = area.Top; y < area.Bottom; ++y) {
            uint32_t* row = area.Row(y);
            const size_t place = static_cast<size_t>(y) * perRow;
            std::copy(pixels + place + area.Left, pixels + place + area.Right, row + area.Left);
            if (last) {
                std::copy(last + place + area.Left, last + place + area.Right, before.begin() + area.Left);
                std::copy(row + area.Left, row + area.Right, last + place + area.Left);
                if (hasLast) MixHalf(row + area.Left, before.data() + area.Left, area.Right - area.Left);
            }
            for (const ScreenEffects::Wave& wave : lens.Waves)
                EachPartOfRow(wave, static_cast<float>(y), [&](float from, float to) {
                    BendRow(row, y, std::max(static_cast<int>(from), area.Left),
                            std::min(static_cast<int>(to) + 1, area.Right), before.data());
                });
        }
    }
    // A wave is a ring: what lies within it is as it was, too.
    template <typename Call>
    static void EachPartOfRow(const ScreenEffects::Wave& wave, float y, Call call) {
        const float reach = wave.Reach + wave.Width, within = std::max(wave.Reach - wave.Width, 0.f),
                    up = (y - wave.At.Y) / wave.Flatness;
        if (std::abs(up) >= reach) return;
        const float half = std::sqrt(reach * reach - up * up) + 1,
                    gap = std::sqrt(std::max(within * within - up * up, 0.f)) - 1;
        if (gap <= 0) return call(wave.At.X - half, wave.At.X + half);
        call(wave.At.X - half, wave.At.X - gap);
        call(wave.At.X + gap, wave.At.X + half);
    }
    void BendRow(uint32_t* row, int y, int left, int right, const uint32_t* before) const {
        for (int x = left; x < right; ++x) {
            const Vector2 own{static_cast<float>(x) - middleX, static_cast<float>(y) - middleY};
            Vector2 at = own;
            float light = 0;
            for (const ScreenEffects::Wave& wave : lens.Waves) at = Pushed(at, wave, light);
            if (at.X == own.X && at.Y == own.Y) continue;
            uint32_t color = last ? At(at, 1) : Between(at);
            if (hasLast) MixHalf(&color, before + x, 1);
            row[x] = 0xFF000000u | Lit(color, light);
        }
    }

    // All places count from the middle of the picture.
    uint32_t At(Vector2 from, float part) const {
        const int x = std::clamp(static_cast<int>(middleX + from.X * part + 0.5f), 0, width - 1),
                  y = std::clamp(static_cast<int>(middleY + from.Y * part + 0.5f), 0, height - 1);
        return pixels[static_cast<size_t>(y) * perRow + static_cast<size_t>(x)];
    }
    // Mixed from the four pixels around.
    uint32_t Between(Vector2 from) const {
        return Mixed(static_cast<int>((middleX + from.X) * 256), static_cast<int>((middleY + from.Y) * 256));
    }
    __attribute__((always_inline)) uint32_t Mixed(int x, int y) const { // in parts of 256
        x = std::clamp(x, 0, (width - 1) * 256 - 1);
        y = std::clamp(y, 0, (height - 1) * 256 - 1);
        const uint32_t* const upper = pixels + static_cast<size_t>(y >> 8) * perRow + (x >> 8);
        const auto pair = [](const uint32_t* from) __attribute__((always_inline)) {
            ChannelsInBytes two;
            std::memcpy(&two, from, sizeof two);
            return __builtin_convertvector(two, Channels);
        };
        const auto down = static_cast<uint16_t>(y & 255);
        const Channels both = (pair(upper) * static_cast<uint16_t>(256 - down) + pair(upper + perRow) * down) >> 8,
                       shared = both * sharesOfPair[static_cast<size_t>(x & 255)],
                       mixed = (shared + __builtin_shufflevector(shared, shared, 4, 5, 6, 7, 0, 1, 2, 3)) >> 8;
        const auto bytes = __builtin_convertvector(mixed, ChannelsInBytes);
        uint32_t color;
        std::memcpy(&color, &bytes, sizeof color);
        return color;
    }
    // Its outer side catches the light, the inner one lies in the shade.
    Vector2 Pushed(Vector2 from, const ScreenEffects::Wave& wave, float& light) const {
        const Vector2 way{from.X + middleX - wave.At.X, (from.Y + middleY - wave.At.Y) / wave.Flatness};
        const float most = wave.Reach + wave.Width, squared = way.X * way.X + way.Y * way.Y;
        if (squared >= most * most || squared < 1) return from;
        const float far = std::sqrt(squared), beside = (far - wave.Reach) / wave.Width;
        if (std::abs(beside) >= 1) return from;
        const float crest = (1 - beside * beside) * (1 - beside * beside),
                    push = std::min(wave.Push * crest, far) / far;
        light += beside * crest;
        return {from.X - way.X * push, from.Y - way.Y * push * wave.Flatness};
    }
    static uint32_t Lit(uint32_t color, float light) {
        if (light == 0) return color;
        const int part = static_cast<int>(std::clamp(light * 1.3f, -1.f, 1.f) * 256);
        const auto lit = [part](uint32_t value) {
            const int from = static_cast<int>(value);
            return static_cast<uint32_t>(from + (part > 0 ? 255 - from : from) * part / 256);
        };
        return PixelOf(lit(RedOf(color)), lit(GreenOf(color)), lit(BlueOf(color)));
    }
    // The part of the way to the middle that a pixel is smeared over.
    float BlurAt(float far) const {
        if (!lens.Blurs()) return 0;
        return std::min(lens.Blur * Clamp01((far - 1 + lens.Rim) / lens.Rim) * 0.08f, 0.5f);
    }
    uint32_t Smeared(Vector2 from, float smear) const {
#if defined(__x86_64__)
        static const bool isWide = __builtin_cpu_supports("avx2");
        if (isWide)
            return SmearWidely(pixels, static_cast<int>(perRow), width, height, {middleX, middleY}, from, smear);
#endif
        constexpr int steps = 8;
        uint32_t red = 0, green = 0, blue = 0;
        for (int i = 0; i < steps; ++i) {
            const uint32_t color = At(from, 1 - smear * static_cast<float>(i) / steps);
            red += RedOf(color);
            green += GreenOf(color);
            blue += BlueOf(color);
        }
        return PixelOf(red / steps, green / steps, blue / steps);
    }

    const uint32_t* pixels;
    uint32_t* last;
    bool hasLast;
    size_t perRow;
    int width, height;
    float middleX, middleY;
    float perCorner; // one by the way from the middle to a corner
    Lens lens;
};

// The last picture of a shake. Each core that shows some of it keeps the new one there.
struct Shake {
    static constexpr double LongestFrame = 0.1;
    double At = -1; // the last one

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

} // namespace

void Lens::Draw(Painter& painter, const Painter& field) const {
    static Lens drawn;
    static const Painter* seen = nullptr;
    static uint64_t version = 0, look = 0;
    if (!IsShaking) {
        if (seen != &field || version != field.Version() || drawn != *this) look = NewLook();
        seen = &field;
        version = field.Version();
        drawn = *this;
        return painter.DrawPixels(look, true, SeenThrough(field, *this));
    }
    seen = nullptr;
    const double now = Clock::ExactGameTime();
    const bool hasLast = shake.Fits(field) && now - shake.At < Shake::LongestFrame;
    shake.At = now;
    if (!shake.Fits(field)) shake.MakeRoom(field);
    painter.DrawPixels(NewLook(), true, SeenThrough(field, *this, shake.Pixels(), hasLast));
}

bool Lens::PrepareShake(const Painter& field) {
    if (shake.HasRoom()) return false;
    shake.MakeRoom(field);
    shake.Clear(); // the system gives the memory by and by, to who first writes there
    return true;
}
