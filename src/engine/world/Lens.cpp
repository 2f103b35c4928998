#include "engine/world/Lens.h"

#include "engine/Clock.h"
#include "engine/ForAllProcessors.h"
#include "engine/draw/LookFrom.h"
#include "engine/draw/NewImage.h"
#include "engine/draw/PixelVectors.h"
#include "engine/world/Lens_Source.h"
#include "engine/world/Lens_Waves.h"
#include "engine/world/PostProcessing.h"

Lens::Bend Lens::Bend::Of(const VolumeProfile& profile) {
    const auto& bent = profile.LensDistortion;
    if (!bent.IsActive) return {};
    Bend bend{.Bulge = std::clamp(bent.Intensity, -1.f, 1.f), .Size = std::clamp(bent.Scale, 0.01f, 5.f)};
    // A weaker bend moves nothing by a whole pixel; this occurs at the end of each blow.
    constexpr float Unseen = 0.001f;
    if (std::abs(bend.Bulge) < Unseen) bend.Bulge = 0;
    if (bend.Bulge == 0) return bend;
    bend.Part = {Clamp01(bent.XMultiplier), Clamp01(bent.YMultiplier)};
    bend.Middle = {bent.CenterX, bent.CenterY};
    return bend;
}

Lens Lens::Of(const VolumeProfile& profile) {
    Lens lens;
    if (profile.SideBlur.IsActive) {
        lens.Blur = profile.SideBlur.Amount;
        lens.Rim = Clamp01(profile.SideBlur.Radius);
    }
    if (profile.ChromaticAberration.IsActive) lens.Fringe = Clamp01(profile.ChromaticAberration.Intensity);
    lens.Bent = Bend::Of(profile);
    lens.IsShaking = profile.MotionBlur.IsActive;
    return lens;
}

namespace {
// Mixes a row of pixels with another one, half and half.
FOR_ALL_PROCESSORS void MixHalf(uint32_t* row, const uint32_t* with, int count) {
    int i = 0;
    for (; i + 8 <= count; i += 8) {
        Vector<uint32_t, 8> a, b;
        Load(a, row + i);
        Load(b, with + i);
        a = (((a & WithoutLowestBits) >> 1) + ((b & WithoutLowestBits) >> 1)) | 0xFF000000u;
        Store(row + i, a);
    }
    for (; i < count; ++i) row[i] = (HalfOf(row[i]) + HalfOf(with[i])) | 0xFF000000u;
}

// --- The field as it is seen through a lens

class SeenThrough {
public:
    // `last` stores the picture for the next frame. With `hasLast` it already holds one, which shows through.
    SeenThrough(const Painter& field, const Lens& lens, uint32_t* last = nullptr, bool hasLast = false)
        : field(field), last(last), hasLast(hasLast), perCorner(1 / this->field.Middle.Length()), lens(lens) {}

    void operator()(const PixelArea& area) const {
        for (int y = area.Top; y < area.Bottom; ++y) {
            if (lens.IsStraight() && lens.Waves.empty())
                CopyRow(area, y);
            else
                DrawRow(area, y);
        }
    }

private:
    // What a pixel shows.
    struct Place {
        Vector2 From;     // in pixels from the middle of the picture
        float Blur = 0;   // how far it is blurred, as a part of the way to the middle
        float Fringe = 0; // how far red is moved towards the middle, and blue away from it, as a part of that way
        float Light = 0;  // how much lighter a wave makes it

        float BlurInPixels() const { return std::max(std::abs(From.X), std::abs(From.Y)) * Blur; }
    };
    Place PlaceAt(int x, int y, bool isInWave) const {
        Vector2 from = Vector2(static_cast<float>(x), static_cast<float>(y)) - field.Middle;
        if (!lens.Bent.IsNone()) from = lens.Bent.From(from, field.Middle);
        LensWaves::Pushed pushed{from};
        if (isInWave)
            for (const ScreenEffects::Wave& wave : lens.Waves) LensWaves::Push(pushed, wave, field.Middle);
        Place place{.From = pushed.From, .Light = pushed.Light};
        if (!lens.Blurs() && lens.Fringe <= 0) return place;
        const float far = place.From.Length() * perCorner;
        constexpr float widest = 0.014f, strongest = 0.08f;
        place.Fringe = lens.Fringe * far * widest;
        if (lens.Blurs())
            place.Blur = std::min(lens.Blur * std::clamp((far - 1 + lens.Rim) / lens.Rim, 0.f, 1.f) * strongest, 0.5f);
        return place;
    }

    // --- Parts of a row, so short that the places that their pixels show are nearly on a straight line
    static constexpr int PartLength = LensSource::Longest, LengthInWave = 8;
    struct Part {
        int X, Y, Length;
        const Place &Begin, &End; // End: that of the pixel after the last one
        bool IsInWave = false;

        // Half a pixel is too little to be seen.
        bool IsBlurred() const { return std::max(Begin.BlurInPixels(), End.BlurInPixels()) >= 0.5f; }
        // Strongly blurred pixels look like their neighbours, so only one of four is calculated.
        bool IsVeryBlurred() const { return std::min(Begin.BlurInPixels(), End.BlurInPixels()) >= 2; }
    };
    void DrawRow(const PixelArea& area, int y) const {
        Place begin = PlaceAt(area.Left, y, false);
        for (int x = area.Left; x < area.Right; x += PartLength) {
            const Place end = PlaceAt(x + PartLength, y, false);
            const Part part{x, y, PartLength, begin, end};
            // During a shake, the row above is already mixed with the last picture, and each row is kept for the next
            // one.
            const bool canCopyAbove = y % 2 == 1 && y > area.Top && !last;
            if (IsTouchedByWave(part))
                DrawInWave(area, x, y);
            else if (canCopyAbove && part.IsVeryBlurred())
                std::copy_n(area.Row(y - 1) + x, std::min(PartLength, area.Right - x), area.Row(y) + x);
            else
                DrawPart(area, part);
            begin = end;
        }
    }
    bool IsTouchedByWave(const Part& part) const {
        return std::ranges::any_of(lens.Waves, [&](const ScreenEffects::Wave& wave) {
            return LensWaves::Touches(wave, part.Begin.From + field.Middle, part.End.From + field.Middle);
        });
    }
    void DrawInWave(const PixelArea& area, int left, int y) const {
        const int right = std::min(left + PartLength, area.Right);
        Place begin = PlaceAt(left, y, true);
        for (int x = left; x < right; x += LengthInWave) {
            const Place end = PlaceAt(x + LengthInWave, y, true);
            DrawPart(area, {x, y, LengthInWave, begin, end, true});
            const float more = (end.Light - begin.Light) / LengthInWave;
            uint32_t* const row = area.Row(y) + x;
            for (int i = 0; i < std::min(LengthInWave, right - x); ++i)
                row[i] = LensWaves::Lit(row[i], begin.Light + more * static_cast<float>(i));
            begin = end;
        }
    }
    void DrawPart(const PixelArea& area, const Part& part) const {
        const Place &begin = part.Begin, &end = part.End;
        // The places that are farther from the middle by a part of the way.
        const auto moved = [&](float atBegin, float atEnd) {
            return field.Between(begin.From * (1 + atBegin), end.From * (1 + atEnd), part.Length);
        };
        const int count = std::min(part.Length, area.Right - part.X);
        uint32_t* const row = area.Row(part.Y) + part.X;
        uint32_t apart[PartLength]; // at the edge of the picture, where the row may have no room for eight
        uint32_t* const colors = count % 8 == 0 ? row : apart;
        if (part.IsBlurred())
            field.Smear(colors, count, moved(0, 0), moved(-begin.Blur, -end.Blur), part.IsVeryBlurred());
        else if (lens.Bent.IsNone() && !part.IsInWave)
            field.Copy(colors, count, part.X, part.Y);
        else
            field.Mix(colors, count, moved(0, 0));
        if (lens.Fringe > 0)
            field.Fringe(colors, count, moved(-begin.Fringe, -end.Fringe), moved(begin.Fringe, end.Fringe));
        if (colors == apart) std::copy_n(apart, count, row);
        MixWithLast(row, count, part.X, part.Y);
    }

    void CopyRow(const PixelArea& area, int y) const {
        const int count = area.Right - area.Left;
        field.Copy(area.Row(y) + area.Left, count, area.Left, y);
        MixWithLast(area.Row(y) + area.Left, count, area.Left, y);
    }
    // Mixes the colours with those of the last picture.
    void MixWithLast(uint32_t* row, int count, int x, int y) const {
        if (!last) return;
        uint32_t* const old = last + field.IndexOf(x, y);
        if (hasLast) MixHalf(row, old, count);
        field.Copy(old, count, x, y);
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
