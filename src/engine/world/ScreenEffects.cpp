#include "engine/world/ScreenEffects.h"

#include "engine/Clock.h"
#include "engine/Cores.h"
#include "engine/draw/ArtPen.h"
#include "engine/draw/Painter.h"
#include "engine/world/PostProcessing.h"

#include <cairo.h>

namespace {
// Light and blur change so little from pixel to pixel that they are worked out for the corners of blocks.
struct Part {
    int Red, Green, Blue;
};
Part Between(const Part& a, const Part& b, int part, int of) {
    return {a.Red + (b.Red - a.Red) * part / of, a.Green + (b.Green - a.Green) * part / of,
            a.Blue + (b.Blue - a.Blue) * part / of};
}

// `draw` gets each pixel with the values there, which have 16 more bits.
template <typename Draw>
void Spread(const PixelArea& area, const std::vector<Part>& corners, int columns, int block, Draw draw) {
    for (int y = area.Top; y < area.Bottom; ++y) {
        const Part* upper = &corners[static_cast<size_t>(y / block) * static_cast<size_t>(columns)];
        const Part* lower = upper + columns;
        uint32_t* to = area.Row(y);
        int column = area.Left / block;
        Part left = Between(upper[column], lower[column], y % block, block);
        for (int x = area.Left; x < area.Right; x = ++column * block) {
            const Part right = Between(upper[column + 1], lower[column + 1], y % block, block);
            const int moreRed = ((right.Red - left.Red) << 16) / block,
                      moreGreen = ((right.Green - left.Green) << 16) / block,
                      moreBlue = ((right.Blue - left.Blue) << 16) / block;
            const int begun = x - column * block, end = std::min((column + 1) * block, area.Right);
            int red = (left.Red << 16) + moreRed * begun, green = (left.Green << 16) + moreGreen * begun,
                blue = (left.Blue << 16) + moreBlue * begun;
            for (int at = x; at < end; ++at, red += moreRed, green += moreGreen, blue += moreBlue)
                to[at] = draw(to[at], red >> 16, green >> 16, blue >> 16);
            left = right;
        }
    }
}

uint64_t Mix(uint64_t number, int value) {
    number = (number ^ static_cast<uint32_t>(value)) * 0x9E3779B97F4A7C15u;
    return number ^ number >> 32;
}

// In parts that have looks of their own, so that what changes somewhere leaves the rest alone.
template <typename Draw>
void DrawSpread(Painter& painter, const std::vector<Part>& corners, int block, bool covers, Draw draw) {
    constexpr int width = 256, height = 64;
    const int columns = painter.Width() / block + 2;
    for (int top = 0; top < painter.Height(); top += height)
        for (int left = 0; left < painter.Width(); left += width) {
            const PixelBox box{left, top, std::min(left + width, painter.Width()),
                               std::min(top + height, painter.Height())};
            uint64_t look = static_cast<uint64_t>(block);
            for (int row = box.Top / block; row <= (box.Bottom - 1) / block + 1; ++row)
                for (int column = box.Left / block; column <= (box.Right - 1) / block + 1; ++column) {
                    const Part& corner = corners[static_cast<size_t>(row * columns + column)];
                    look = Mix(look, corner.Red << 18 ^ corner.Green << 9 ^ corner.Blue);
                }
            painter.DrawPixels(
                look, covers,
                [&corners, columns, block, draw](const PixelArea& area) {
                    Spread(area, corners, columns, block, draw);
                },
                box);
        }
}

void Fade(Painter& painter, float amount, float grain) {
    const int grey = static_cast<int>(Clamp01(amount) * 256), noise = static_cast<int>(Clamp01(grain) * 20);
    const uint32_t moment = noise == 0 ? 0 : static_cast<uint32_t>(Clock::ExactGameTime() * 30);
    const uint64_t look = Mix(Mix(static_cast<uint64_t>(grey), noise), static_cast<int>(moment));
    painter.DrawPixels(look, false, [=](const PixelArea& area) {
        for (int y = area.Top; y < area.Bottom; ++y) {
            uint32_t* row = area.Row(y);
            for (int x = area.Left; x < area.Right; ++x) {
                const int red = static_cast<int>(row[x] >> 16 & 255), green = static_cast<int>(row[x] >> 8 & 255),
                          blue = static_cast<int>(row[x] & 255);
                int light = (red * 77 + green * 150 + blue * 29) / 256;
                if (noise > 0) {
                    uint32_t chance = (static_cast<uint32_t>(y << 14 | x) ^ moment * 2654435761u) * 0x2C1B3C6Du;
                    chance = (chance ^ chance >> 15) * 0x85EBCA77u;
                    light += static_cast<int>(chance >> 8) % (noise + 1) - noise / 2;
                }
                const auto mix = [&](int color) {
                    return static_cast<uint32_t>(std::clamp(color + (light - color) * grey / 256, 0, 255));
                };
                row[x] = 0xFF000000u | mix(red) << 16 | mix(green) << 8 | mix(blue);
            }
        }
    });
}

void Rim(Painter& painter, const Color& color, float strength) {
    const float width = static_cast<float>(painter.Width()), height = static_cast<float>(painter.Height());
    constexpr uint64_t Key = 0x5245445F52494D31;
    painter.Save();
    painter.Fade(strength);
    painter.DrawKept(
        Key, {0, 0, width, height},
        [=](ArtPen& pen) {
            cairo_t* target = pen.Target();
            cairo_scale(target, width / 2, height / 2);
            cairo_translate(target, 1, 1);
            cairo_pattern_t* round = cairo_pattern_create_radial(0, 0, 0.72, 0, 0, 1.42);
            cairo_pattern_add_color_stop_rgba(round, 0, 1, 1, 1, 0);
            cairo_pattern_add_color_stop_rgba(round, 1, 1, 1, 1, 1);
            cairo_set_source(target, round);
            cairo_paint(target);
            cairo_pattern_destroy(round);
        },
        color);
    painter.Restore();
}
} // namespace

void ScreenEffects::Shade(Painter& painter, const Color& sky, const std::vector<Glow>& glows) {
    if (sky.R >= 1 && sky.G >= 1 && sky.B >= 1) return;
    constexpr int block = 16;
    constexpr float whole = 256;
    const int columns = painter.Width() / block + 2, rows = painter.Height() / block + 2;
    static std::vector<Part> corners;
    corners.assign(static_cast<size_t>(columns) * static_cast<size_t>(rows),
                   {static_cast<int>(sky.R * whole), static_cast<int>(sky.G * whole), static_cast<int>(sky.B * whole)});
    for (const Glow& glow : glows) {
        // Each light leads all colours to its own at once, so that lights that meet have no rims of other colours.
        const Color own = Mixed(glow.Tint, Color::White, 0.55f);
        const auto first = [&](float at) { return std::max(static_cast<int>((at - glow.Radius) / block), 0); };
        const auto last = [&](float at, int most) {
            return std::min(static_cast<int>((at + glow.Radius) / block) + 1, most - 1);
        };
        for (int row = first(glow.At.Y); row <= last(glow.At.Y, rows); ++row)
            for (int column = first(glow.At.X); column <= last(glow.At.X, columns); ++column) {
                // The ground is seen aslant, so light on it is, too.
                const float x = (static_cast<float>(column * block) - glow.At.X) / glow.Radius,
                            y = (static_cast<float>(row * block) - glow.At.Y) / (glow.Radius * 0.72f);
                const float near = std::max(1 - (x * x + y * y), 0.f),
                            light = near * near * (3 - 2 * near) * glow.Tint.A;
                const auto lead = [light](int& part, float to) {
                    part += static_cast<int>(std::max(to - static_cast<float>(part), 0.f) * light);
                };
                Part& corner =
                    corners[static_cast<size_t>(row) * static_cast<size_t>(columns) + static_cast<size_t>(column)];
                lead(corner.Red, own.R * whole);
                lead(corner.Green, own.G * whole);
                lead(corner.Blue, own.B * whole);
            }
    }
    for (Part& corner : corners)
        corner = {std::min(corner.Red, 256), std::min(corner.Green, 256), std::min(corner.Blue, 256)};
    DrawSpread(painter, corners, block, false, [](uint32_t pixel, int red, int green, int blue) {
        return 0xFF000000u | (pixel >> 16 & 255) * static_cast<uint32_t>(red) >> 8 << 16 |
               (pixel >> 8 & 255) * static_cast<uint32_t>(green) >> 8 << 8 |
               (pixel & 255) * static_cast<uint32_t>(blue) >> 8;
    });
}

void ScreenEffects::Haze(Painter& painter, const Color& tint, const std::vector<float>& thickness) {
    static std::vector<uint32_t> parts; // of 256, for each row
    parts.clear();
    uint64_t look = 0x48415A45;
    int last = 0;
    for (int y = 0; y < painter.Height(); ++y) {
        const size_t above = static_cast<size_t>(y / RowsOfHaze);
        const float part =
            Lerp(thickness[above], thickness[above + 1], static_cast<float>(y % RowsOfHaze) / RowsOfHaze);
        parts.push_back(static_cast<uint32_t>(Clamp01(part) * tint.A * 256));
        look = Mix(look, static_cast<int>(parts.back()));
        if (parts.back() > 0) last = y + 1;
    }
    if (last == 0) return;
    const auto channel = [](float value) { return static_cast<uint32_t>(Clamp01(value) * 255 + 0.5f); };
    const uint32_t red = channel(tint.R), green = channel(tint.G), blue = channel(tint.B);
    painter.DrawPixels(Mix(look, static_cast<int>(red << 16 | green << 8 | blue)), false,
                       [=](const PixelArea& area) {
                           for (int y = area.Top; y < area.Bottom; ++y) {
                               const uint32_t part = parts[static_cast<size_t>(y)], rest = 256 - part;
                               if (part == 0) continue;
                               uint32_t* row = area.Row(y);
                               for (int x = area.Left; x < area.Right; ++x)
                                   row[x] = 0xFF000000u | ((row[x] >> 16 & 255) * rest + red * part) >> 8 << 16 |
                                            ((row[x] >> 8 & 255) * rest + green * part) >> 8 << 8 |
                                            ((row[x] & 255) * rest + blue * part) >> 8;
                           }
                       },
                       {0, 0, painter.Width(), last});
}

namespace {
const VolumeEffect* Active(VolumeProfile& profile, const char* name) {
    const VolumeEffect* effect = profile.Find(name);
    return effect && effect->IsActive ? effect : nullptr;
}

// How a picture is bent. All places count from its middle, in pixels.
struct Bend {
    float Bulge = 0; // of the middle; below 0 of the corners
    Vector2 Part{1, 1}, Middle{0.5f, 0.5f};
    float Size = 1; // of what is seen
    bool operator==(const Bend&) const = default;

    static Bend Of(VolumeProfile& profile) {
        const VolumeEffect* bent = Active(profile, "LensDistortion");
        if (!bent) return {};
        Bend bend{.Bulge = std::clamp(bent->Get("intensity"), -1.f, 1.f),
                  .Size = std::clamp(bent->Get("scale", 1), 0.01f, 5.f)};
        if (bend.Bulge == 0) return bend;
        bend.Part = {Clamp01(bent->Get("xMultiplier", 1)), Clamp01(bent->Get("yMultiplier", 1))};
        bend.Middle = {bent->Get("centerX", 0.5f), bent->Get("centerY", 0.5f)};
        return bend;
    }
    bool IsNone() const { return Bulge == 0 && Size == 1; }

    // What is seen at a place. The corners stay where they are, so that nothing from beside the picture is wanted.
    Vector2 From(Vector2 place, Vector2 half) const {
        const Vector2 middle{(Middle.X * 2 - 1) * half.X, (1 - Middle.Y * 2) * half.Y};
        const Vector2 way = place - middle;
        const float strength = Bulge * 0.6f, whole = 1 / (half.X * half.X + half.Y * half.Y),
                    size = 1 / ((1 + std::max(strength, 0.f)) * Size);
        const float far = (way.X * way.X * Part.X + way.Y * way.Y * Part.Y) * whole; // 1 in the corners
        return middle + way * ((1 + strength * far) * size);
    }
    // Where something is seen.
    Vector2 To(Vector2 from, Vector2 half) const {
        constexpr int steps = 6;
        Vector2 place = from;
        for (int i = 0; i < steps; ++i) place = place + (from - From(place, half)) * Size;
        return place;
    }
};
struct {
    Bend Is;
    Vector2 Half;
} fieldBend;

// What the picture goes through while the camera acts, something bends it or a wave runs over it.
struct Lens {
    float Blur = 0, Rim = 0; // at the corners, and how far it reaches inwards: 1 up to the middle, which stays clear
    float Fringe = 0;        // how far red and blue part there
    Bend Bent;
    bool IsShaking = false; // what was seen before shows through
    std::vector<ScreenEffects::Wave> Waves{};
    bool operator==(const Lens&) const = default;

    static Lens Of(VolumeProfile& profile) {
        Lens lens;
        if (const VolumeEffect* blur = Active(profile, "SideBlur")) {
            lens.Blur = blur->Get("amount");
            lens.Rim = Clamp01(blur->Get("radius"));
        }
        if (const VolumeEffect* fringe = Active(profile, "ChromaticAberration"))
            lens.Fringe = Clamp01(fringe->Get("intensity"));
        lens.Bent = Bend::Of(profile);
        lens.IsShaking = Active(profile, "MotionBlur") != nullptr;
        return lens;
    }
    bool HasOnlyWaves() const { return (Blur <= 0 || Rim <= 0) && Fringe <= 0 && !IsShaking && Bent.IsNone(); }
    bool IsClear() const { return HasOnlyWaves() && Waves.empty(); }
};

// Of two pixels beside each other, and how much each counts for a place between them.
using Channels = uint16_t __attribute__((vector_size(16)));
using ChannelsInBytes = uint8_t __attribute__((vector_size(8)));
const std::array<Channels, 256> sharesOfPair = [] {
    std::array<Channels, 256> shares{};
    for (size_t right = 0; right < shares.size(); ++right)
        for (size_t i = 0; i < 8; ++i) shares[right][i] = static_cast<uint16_t>(i < 4 ? 256 - right : right);
    return shares;
}();

// The field as it is seen through a lens.
class SeenThrough {
public:
    // `last` keeps the picture for the next frame, and shows through when it has one.
    SeenThrough(const Painter& field, const Lens& lens, uint32_t* last = nullptr, bool hasLast = false)
        : pixels(reinterpret_cast<const uint32_t*>(field.Pixels())), last(last), hasLast(hasLast),
          perRow(static_cast<size_t>(field.BytesPerRow()) / 4), width(field.Width()), height(field.Height()),
          middleX(static_cast<float>(width) / 2), middleY(static_cast<float>(height) / 2), lens(lens) {}

    void operator()(const PixelArea& area) const {
        if (lens.HasOnlyWaves()) return DrawWaves(area);
        if (lens.Waves.empty() && (lens.Blur <= 0 || lens.Rim <= 0)) return DrawBent(area);
        const float whole = 1 / std::sqrt(middleX * middleX + middleY * middleY);
        const bool isBent = !lens.Bent.IsNone(), mayRepeat = !last && lens.Waves.empty();
        const auto isClear = [&](int x, int y) {
            const Vector2 from{static_cast<float>(x) - middleX, static_cast<float>(y) - middleY};
            return BlurAt(std::sqrt(from.X * from.X + from.Y * from.Y) * whole) <= 0.001f;
        };
        for (int y = area.Top; y < area.Bottom; ++y) {
            uint32_t* row = area.Row(y);
            for (int x = area.Left; x < area.Right; ++x) {
                constexpr int few = 64;
                const int end = std::min(x + few, area.Right);
                if (lens.Waves.empty() && !isBent && x % few == 0 && isClear(x, y) && isClear(end, y)) {
                    DrawBent({x, y, end, y + 1, area.Corner, area.PerRow});
                    x = end - 1;
                    continue;
                }
                Vector2 from{static_cast<float>(x) - middleX, static_cast<float>(y) - middleY};
                if (isBent) from = lens.Bent.From(from, {middleX, middleY});
                float light = 0;
                for (const ScreenEffects::Wave& wave : lens.Waves) from = Pushed(from, wave, light);
                const float far = std::sqrt(from.X * from.X + from.Y * from.Y) * whole; // 1 in the corners
                const float blur = BlurAt(far);
                // What is smeared wide looks the same beside and below it.
                if (blur > 0.006f && mayRepeat) {
                    const bool isBelow = y % 2 == 1 && y > area.Top;
                    if (isBelow || (x % 2 == 1 && x > area.Left)) {
                        row[x] = isBelow ? area.Row(y - 1)[x] : row[x - 1];
                        continue;
                    }
                }
                uint32_t color = blur > 0.001f ? Smeared(from, blur) : isBent ? Between(from) : At(from, 1);
                if (lens.Fringe > 0) {
                    const float part = lens.Fringe * far * 0.014f;
                    color = (At(from, 1 - part) & 0xFF0000u) | (color & 0x00FF00u) | (At(from, 1 + part) & 0x0000FFu);
                }
                row[x] = 0xFF000000u | Lit(Shaken(color, x, y), light);
            }
        }
    }

private:
    // A lens bends so evenly that what a few pixels show lies on a line.
    void DrawBent(const PixelArea& area) const {
        constexpr int few = 16;
        constexpr float one = 1 << 16;
        struct Line { // of the places that pixels show, with 16 bits behind the point
            int X, Y, StepX, StepY;
        };
        const float whole = 1 / std::sqrt(middleX * middleX + middleY * middleY);
        const auto placeOf = [&](int x, int y, Vector2& from, float& fringe) {
            from = {static_cast<float>(x) - middleX, static_cast<float>(y) - middleY};
            if (!lens.Bent.IsNone()) from = lens.Bent.From(from, {middleX, middleY});
            fringe = lens.Fringe * std::sqrt(from.X * from.X + from.Y * from.Y) * whole * 0.014f;
        };
        const auto lineOf = [&](Vector2 from, float part, Vector2 to, float partTo, float corner) {
            const auto fixed = [&](float place, float middle) {
                return static_cast<int>(std::clamp((middle + place + corner) * one, -2e9f, 2e9f));
            };
            const Vector2 begin = from * part, end = to * partTo;
            const int x = fixed(begin.X, middleX), y = fixed(begin.Y, middleY);
            return Line{x, y, (fixed(end.X, middleX) - x) / few, (fixed(end.Y, middleY) - y) / few};
        };
        const auto nearest = [&](const Line& line, int i) {
            const int x = std::clamp((line.X + line.StepX * i) >> 16, 0, width - 1),
                      y = std::clamp((line.Y + line.StepY * i) >> 16, 0, height - 1);
            return pixels[static_cast<size_t>(y) * perRow + static_cast<size_t>(x)];
        };
        const bool isBent = !lens.Bent.IsNone(), hasFringe = lens.Fringe > 0;
        if (!isBent && !hasFringe) {
            for (int y = area.Top; y < area.Bottom; ++y)
                for (int x = area.Left; x < area.Right; ++x)
                    area.Row(y)[x] =
                        Shaken(pixels[static_cast<size_t>(y) * perRow + static_cast<size_t>(x)], x, y) | 0xFF000000u;
            return;
        }
        for (int y = area.Top; y < area.Bottom; ++y) {
            uint32_t* const row = area.Row(y);
            Vector2 from, to;
            float fringe = 0, fringeTo = 0;
            placeOf(area.Left, y, from, fringe);
            for (int x = area.Left; x < area.Right; x += few, from = to, fringe = fringeTo) {
                placeOf(x + few, y, to, fringeTo);
                const int count = std::min(few, area.Right - x);
                const Line line = lineOf(from, 1, to, 1, isBent ? 0 : 0.5f);
                if (isBent)
                    for (int i = 0; i < count; ++i)
                        row[x + i] = Mixed((line.X + line.StepX * i) >> 8, (line.Y + line.StepY * i) >> 8);
                else
                    for (int i = 0; i < count; ++i) row[x + i] = nearest(line, i);
                if (hasFringe) {
                    const Line red = lineOf(from, 1 - fringe, to, 1 - fringeTo, 0.5f),
                               blue = lineOf(from, 1 + fringe, to, 1 + fringeTo, 0.5f);
                    for (int i = 0; i < count; ++i)
                        row[x + i] =
                            (nearest(red, i) & 0xFF0000u) | (row[x + i] & 0x00FF00u) | (nearest(blue, i) & 0x0000FFu);
                }
                for (int i = 0; i < count; ++i) row[x + i] = Shaken(row[x + i], x + i, y) | 0xFF000000u;
            }
        }
    }

    // What was seen there last shows through.
    uint32_t Shaken(uint32_t color, int x, int y) const {
        if (!last) return color;
        const size_t at = static_cast<size_t>(y) * perRow + static_cast<size_t>(x);
        const uint32_t old = std::exchange(last[at], pixels[at]);
        return hasLast ? ((color & 0xFEFEFEu) >> 1) + ((old & 0xFEFEFEu) >> 1) : color;
    }

    // Beside the waves the picture is as it was.
    void DrawWaves(const PixelArea& area) const {
        for (int y = area.Top; y < area.Bottom; ++y) {
            uint32_t* row = area.Row(y);
            const uint32_t* from = pixels + static_cast<size_t>(y) * perRow;
            std::copy(from + area.Left, from + area.Right, row + area.Left);
            int left = area.Right, right = area.Left;
            for (const ScreenEffects::Wave& wave : lens.Waves) {
                const float reach = wave.Reach + wave.Width, up = (static_cast<float>(y) - wave.At.Y) / wave.Flatness;
                if (std::abs(up) >= reach) continue;
                const float half = std::sqrt(reach * reach - up * up);
                left = std::min(left, static_cast<int>(std::max(wave.At.X - half, 0.f)));
                right = std::max(right, static_cast<int>(std::min(wave.At.X + half, static_cast<float>(width))) + 1);
            }
            for (int x = std::max(left, area.Left); x < std::min(right, area.Right); ++x) {
                const Vector2 own{static_cast<float>(x) - middleX, static_cast<float>(y) - middleY};
                Vector2 at = own;
                float light = 0;
                for (const ScreenEffects::Wave& wave : lens.Waves) at = Pushed(at, wave, light);
                if (at.X != own.X || at.Y != own.Y) row[x] = 0xFF000000u | Lit(Between(at), light);
            }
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
        x = std::clamp(x, 0, (width - 1) * 256 - 1), y = std::clamp(y, 0, (height - 1) * 256 - 1);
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
            const int from = static_cast<int>(value & 255);
            return static_cast<uint32_t>(from + (part > 0 ? 255 - from : from) * part / 256);
        };
        return lit(color >> 16) << 16 | lit(color >> 8) << 8 | lit(color);
    }
    // The part of the way to the middle that a pixel is smeared over.
    float BlurAt(float far) const {
        if (lens.Blur <= 0 || lens.Rim <= 0) return 0;
        return std::min(lens.Blur * Clamp01((far - 1 + lens.Rim) / lens.Rim) * 0.08f, 0.5f);
    }
    uint32_t Smeared(Vector2 from, float smear) const {
        constexpr int steps = 8;
        uint32_t red = 0, green = 0, blue = 0;
        for (int i = 0; i < steps; ++i) {
            const uint32_t color = At(from, 1 - smear * static_cast<float>(i) / steps);
            red += color >> 16 & 255;
            green += color >> 8 & 255;
            blue += color & 255;
        }
        return red / steps << 16 | green / steps << 8 | blue / steps;
    }

    const uint32_t* pixels;
    uint32_t* last;
    bool hasLast;
    size_t perRow;
    int width, height;
    float middleX, middleY;
    Lens lens;
};

// The last picture of a shake. Each core that shows some of it keeps the new one there.
struct Shake {
    static constexpr double LongestFrame = 0.1;
    std::unique_ptr<uint32_t[]> Picture;
    size_t Size = 0;
    double At = -1;
};
Shake shake;

void DrawThrough(const Lens& lens, Painter& painter, const Painter& field) {
    static Lens drawn;
    static const Painter* seen = nullptr;
    static uint64_t version = 0, look = 0;
    const uint64_t now = field.Version();
    if (!lens.IsShaking) {
        if (seen != &field || version != now || drawn != lens) look = NewLook();
        seen = &field;
        version = now;
        drawn = lens;
        return painter.DrawPixels(look, true, SeenThrough(field, lens));
    }
    const size_t size = static_cast<size_t>(field.BytesPerRow()) / 4 * static_cast<size_t>(field.Height());
    const double before = std::exchange(shake.At, Clock::ExactGameTime());
    const bool hasBefore = shake.Size == size && shake.At - before < Shake::LongestFrame;
    if (std::exchange(shake.Size, size) != size) shake.Picture = std::make_unique_for_overwrite<uint32_t[]>(size);
    seen = nullptr;
    painter.DrawPixels(NewLook(), true, SeenThrough(field, lens, shake.Picture.get(), hasBefore));
}

// Colours that are mean values of the picture around the corners of blocks, twice as wide as these. `take` says what a
// pixel counts for.
class Means {
public:
    explicit Means(int block) : block(block) {}

    // Works out those around which the picture has changed since the last call.
    template <typename Take>
    const std::vector<Part>& Of(const Painter& field, Take take) {
        const int width = field.Width(), height = field.Height();
        const int columns = width / block + 2, rows = height / block + 2;
        const uint64_t now = field.Version();
        const uint8_t* pixels = field.Pixels();
        const int apart = std::max(block / 4, 1); // of the pixels that are looked at
        const auto mean = [&](int column, int row) {
            Part sum{};
            int count = 0;
            for (int y = std::max(row * block - block, 0); y < std::min(row * block + block, height); y += apart) {
                const auto* from =
                    reinterpret_cast<const uint32_t*>(pixels + static_cast<size_t>(y) * field.BytesPerRow());
                for (int x = std::max(column * block - block, 0); x < std::min(column * block + block, width);
                     x += apart, ++count) {
                    sum.Red += take(static_cast<int>(from[x] >> 16 & 255));
                    sum.Green += take(static_cast<int>(from[x] >> 8 & 255));
                    sum.Blue += take(static_cast<int>(from[x] & 255));
                }
            }
            return count == 0 ? Part{} : Part{sum.Red / count, sum.Green / count, sum.Blue / count};
        };
        const auto blur = [&](const PixelBox& box) {
            for (int row = box.Top / block; row < std::min(box.Bottom / block + 2, rows); ++row)
                for (int column = box.Left / block; column < std::min(box.Right / block + 2, columns); ++column)
                    corners[static_cast<size_t>(row * columns + column)] =
                        mean(std::min(column, width / block), std::min(row, height / block));
        };
        const bool isNew =
            std::exchange(blurred, &field) != &field || corners.size() != static_cast<size_t>(columns * rows);
        if (!isNew && now == version) return corners;
        std::vector<PixelBox> changed = field.Changed();
        if (isNew || now != version + 1) {
            changed.clear();
            for (int top = 0; top < height; top += 64) changed.push_back({0, top, width, std::min(top + 64, height)});
        }
        version = now;
        corners.resize(static_cast<size_t>(columns * rows));
        // Neighbours share a row of corners, so every second box is blurred at a time.
        for (size_t first : {0, 1})
            Cores::EachAtOnce(static_cast<int>((changed.size() + 1 - first) / 2),
                              [&](int i) { blur(changed[static_cast<size_t>(i) * 2 + first]); });
        return corners;
    }
    void Forget() { blurred = nullptr; }

private:
    const int block;
    std::vector<Part> corners; // of the field's picture of this version
    const Painter* blurred = nullptr;
    uint64_t version = 0;
};

// The longer the lens, the softer: 50 is the blur behind dialogs.
void DrawBlurred(Painter& painter, const Painter& field, float focalLength) {
    static Means finest(2), fine(4), usual(8), coarse(16);
    Means& means = focalLength < 15 ? finest : focalLength < 35 ? fine : focalLength < 70 ? usual : coarse;
    const int block = focalLength < 15 ? 2 : focalLength < 35 ? 4 : focalLength < 70 ? 8 : 16;
    DrawSpread(painter, means.Of(field, [](int light) { return light; }), block, true,
               [](uint32_t, int red, int green, int blue) {
                   return 0xFF000000u | static_cast<uint32_t>(red << 16 | green << 8 | blue);
               });
}

// What is brighter than a threshold shines around itself.
struct Shine {
    float Intensity = 0, Threshold = 0;

    static Shine Of(VolumeProfile& profile) {
        const VolumeEffect* bloom = Active(profile, "Bloom");
        return bloom ? Shine{std::max(bloom->Get("intensity"), 0.f), std::max(bloom->Get("threshold", 0.9f), 0.f)}
                     : Shine{};
    }
};
void DrawShine(Painter& painter, const Painter& picture, const Shine& shine) {
    constexpr int block = 16;
    static Means means(block);
    static int last = -1;
    const int threshold = static_cast<int>(std::min(shine.Threshold, 1.f) * 255);
    if (std::exchange(last, threshold) != threshold) means.Forget();
    // In sixteenths, so that little light doesn't come in steps.
    const std::vector<Part>& bright =
        means.Of(picture, [threshold](int light) { return std::max(light - threshold, 0) * 16; });
    const int columns = picture.Width() / block + 2, rows = picture.Height() / block + 2;
    static std::vector<Part> light, wide;
    light = bright;
    wide.resize(light.size());
    const auto spread = [&](const std::vector<Part>& from, std::vector<Part>& to, int right, int down) {
        constexpr int weights[] = {1, 4, 6, 4, 1};
        for (int row = 0; row < rows; ++row)
            for (int column = 0; column < columns; ++column) {
                Part sum{};
                for (int i = -2; i <= 2; ++i) {
                    const int y = std::clamp(row + i * down, 0, rows - 1),
                              x = std::clamp(column + i * right, 0, columns - 1);
                    const Part& part = from[static_cast<size_t>(y * columns + x)];
                    sum.Red += part.Red * weights[i + 2];
                    sum.Green += part.Green * weights[i + 2];
                    sum.Blue += part.Blue * weights[i + 2];
                }
                to[static_cast<size_t>(row * columns + column)] = {sum.Red / 16, sum.Green / 16, sum.Blue / 16};
            }
    };
    for (int i = 0; i < 2; ++i) {
        spread(light, wide, 1, 0);
        spread(wide, light, 0, 1);
    }
    for (Part& part : light) {
        const auto shown = [&](int value) {
            return std::min(static_cast<int>(static_cast<float>(value) * shine.Intensity / 16), 255);
        };
        part = {shown(part.Red), shown(part.Green), shown(part.Blue)};
    }
    DrawSpread(painter, light, block, false, [](uint32_t pixel, int red, int green, int blue) {
        // Light is added, but white isn't reached: what shines keeps its drawing.
        const auto add = [](uint32_t color, int more) {
            return color + ((255 - color) * static_cast<uint32_t>(more) >> 8);
        };
        return 0xFF000000u | add(pixel >> 16 & 255, red) << 16 | add(pixel >> 8 & 255, green) << 8 |
               add(pixel & 255, blue);
    });
}
} // namespace

bool ScreenEffects::HasLens(VolumeProfile& profile) {
    return Shine::Of(profile).Intensity > 0 || !Lens::Of(profile).IsClear();
}
void ScreenEffects::DrawThroughLens(Painter& painter, const Painter& picture, VolumeProfile& profile,
                                    std::vector<Wave> waves) {
    Lens lens = Lens::Of(profile);
    lens.Waves = std::move(waves);
    DrawThrough(lens, painter, picture);
    if (const Shine shine = Shine::Of(profile); shine.Intensity > 0) DrawShine(painter, picture, shine);
}
bool ScreenEffects::ReadsAround(VolumeProfile& profile) {
    return Active(profile, "DepthOfField") || HasLens(profile);
}
void ScreenEffects::DrawAround(Painter& painter, const Painter& field, VolumeProfile& profile,
                               std::vector<Wave> waves) {
    if (const VolumeEffect* blur = Active(profile, "DepthOfField"))
        DrawBlurred(painter, field, blur->Get("focalLength", 50));
    else
        DrawThroughLens(painter, field, profile, std::move(waves));
}

void ScreenEffects::BendField(VolumeProfile* profile, Vector2 size) {
    constexpr double Long = 10;
    if (shake.Picture && Clock::ExactGameTime() > shake.At + Long) shake = {}; // it takes much memory
    fieldBend = {profile ? Bend::Of(*profile) : Bend(), size / 2};
}
Vector2 ScreenEffects::SeenAt(Vector2 place) {
    if (fieldBend.Is.IsNone()) return place;
    return fieldBend.Half + fieldBend.Is.To(place - fieldBend.Half, fieldBend.Half);
}

PictureBehind::PictureBehind() = default;
PictureBehind::~PictureBehind() = default;
void PictureBehind::Prepare(const Painter& painter) {
    if (behind) return;
    behind = std::make_unique<Painter>(painter.Width(), painter.Height());
    behind->Clear(Color::Black);
    behind->Pixels();
}
Painter& PictureBehind::For(Painter& painter, bool isNeeded) {
    if (isNeeded) Prepare(painter);
    if (!behind) return painter;
    if (isNeeded) behind->Resize(painter.Width(), painter.Height());
    // What was seen so far becomes the picture behind, and that one is seen again afterwards: most of it stays as it
    // is.
    if (std::exchange(isUsed, isNeeded) != isNeeded && behind->Width() == painter.Width() &&
        behind->Height() == painter.Height()) {
        behind->SwapPictures(painter);
        painter.Begin();
        painter.Clear(Color::Black);
    }
    behind->SetPatience(painter.Patience());
    return isNeeded ? *behind : painter;
}

void ScreenEffects::Apply(Painter& painter, VolumeProfile& profile) {
    const VolumeEffect* grey = Active(profile, "GrayScale");
    const VolumeEffect* grain = Active(profile, "FilmGrain");
    if (const float amount = grey ? grey->Get("amount") : 0; amount > 0)
        Fade(painter, amount, grain ? grain->Get("intensity") : 0);
    // At rest the rim is black and not worth its time.
    const VolumeEffect* rim = profile.Find("Vignette");
    if (const Color color = rim ? rim->GetColor("color") : Color::Black; color.R + color.G + color.B > 0)
        Rim(painter, color.WithAlpha(1), Clamp01(rim->Get("smoothness") * 1.25f));
}
