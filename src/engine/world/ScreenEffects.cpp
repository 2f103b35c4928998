/*
 * Draws effects over what a painter already shows: the light of the place, haze, the loss of
 * colour and a coloured rim. Shade works on a coarse grid of corners, while Haze and Fade change
 * single pixels in a function they hand to DrawPixels, together with a key made from the values
 * that decide the result. BendField stores the lens of the field and SeenAt reads it, so BendField
 * has to be called first whenever the profile or the size changes.
 */
#include "engine/world/ScreenEffects.h"

#include "engine/Clock.h"
#include "engine/draw/ArtPen.h"
#include "engine/draw/KeyMaker.h"
#include "engine/draw/Painter.h"
#include "engine/draw/PixelColours.h"
#include "engine/world/Lens.h"
#include "engine/world/PostProcessing.h"
#include "engine/world/SpreadColours.h"

#include <cairo.h>

// --- The light of the place

namespace {
constexpr int FullLight = SpreadColours::FullLight;
constexpr int LightBlock = 16; // pixels between two corners

// Lights up the corners around a light. All channels approach the light's colour at the same rate, so that there are no
// coloured edges where two lights meet.
void LightUp(SpreadColours& corners, const ScreenEffects::Glow& glow) {
    constexpr float Flatness = 0.72f; // light on the ground is seen at an angle, so it is flattened
    const Color own = Mixed(glow.Tint, Color::White, 0.55f);
    // The first and last corner that the light can reach, kept inside the grid. A light at 100
    // with radius 40 gets corners 3 to 9, so pixels 48 to 144.
    const auto first = [&](float at) { return std::max(static_cast<int>((at - glow.Radius) / LightBlock), 0); };
    const auto last = [&](float at, int most) {
        return std::min(static_cast<int>((at + glow.Radius) / LightBlock) + 1, most - 1);
    };
    for (int row = first(glow.At.Y); row <= last(glow.At.Y, corners.Rows); ++row)
        for (int column = first(glow.At.X); column <= last(glow.At.X, corners.Columns); ++column) {
            const float x = (static_cast<float>(column * LightBlock) - glow.At.X) / glow.Radius,
                        y = (static_cast<float>(row * LightBlock) - glow.At.Y) / (glow.Radius * Flatness);
            // `near` falls from 1 in the middle to 0 at the edge, and the curve makes both ends
            // soft. Half a radius to the side, `near` is 0.75 and the light 0.84 times the tint's
            // alpha.
            const float near = std::max(1 - (x * x + y * y), 0.f), light = near * near * (3 - 2 * near) * glow.Tint.A;
            // Closes a part of the gap to the light's colour and doesn't darken: with light 0.5,
            // level 100 goes to 150 if 200 is wanted.
            const auto lead = [light](int& level, float to) {
                level += static_cast<int>(std::max(to * FullLight - static_cast<float>(level), 0.f) * light);
            };
            SpreadColours::Levels& corner = corners.At(column, row);
            lead(corner.Red, own.R);
            lead(corner.Green, own.G);
            lead(corner.Blue, own.B);
        }
}
} // namespace

void ScreenEffects::Shade(Painter& painter, const Color& sky, const std::vector<Glow>& glows) {
    // With full light in all channels nothing is darkened, and the glows are left out too.
    if (sky.R >= 1 && sky.G >= 1 && sky.B >= 1) return;
    using Levels = SpreadColours::Levels;
    const auto lightOf = [](float color) { return static_cast<int>(color * FullLight); };
    static SpreadColours corners;
    corners.Fit(painter.Width(), painter.Height(), LightBlock);
    std::ranges::fill(corners.All, Levels{lightOf(sky.R), lightOf(sky.G), lightOf(sky.B)});
    for (const Glow& glow : glows) LightUp(corners, glow);
    for (Levels& corner : corners.All)
        corner = {std::min(corner.Red, FullLight), std::min(corner.Green, FullLight), std::min(corner.Blue, FullLight)};
    corners.Draw(painter, SpreadColours::Shades);
}

void ScreenEffects::Haze(Painter& painter, const Color& tint, const std::vector<float>& thickness) {
    // For each row, the part of 256 that the colour gets. Static, since it must last until somebody looks at the
    // picture.
    static std::vector<uint32_t> parts;
    parts.clear();
    KeyMaker look;
    int last = 0;
    for (int y = 0; y < painter.Height(); ++y) {
        // The row also reads the entry after its own, so `thickness` needs one more entry than
        // there are blocks of rows.
        const size_t above = static_cast<size_t>(y / RowsOfHaze);
        const float part =
            Lerp(thickness[above], thickness[above + 1], static_cast<float>(y % RowsOfHaze) / RowsOfHaze);
        parts.push_back(static_cast<uint32_t>(Clamp01(part) * tint.A * 256));
        look.Add(parts.back());
        if (parts.back() > 0) last = y + 1;
    }
    if (last == 0) return;
    const auto channel = [](float value) { return static_cast<uint32_t>(Clamp01(value) * 255 + 0.5f); };
    const uint32_t red = channel(tint.R), green = channel(tint.G), blue = channel(tint.B);
    painter.DrawPixels(look.Add(red << 16 | green << 8 | blue).Key(), false,
                       [=](const PixelArea& area) {
                           for (int y = area.Top; y < area.Bottom; ++y) {
                               // Part 256 replaces the pixel completely. With part 64, a red of
                               // 100 under a haze of 200 becomes 125.
                               const uint32_t part = parts[static_cast<size_t>(y)], rest = 256 - part;
                               if (part == 0) continue;
                               uint32_t* row = area.Row(y);
                               for (int x = area.Left; x < area.Right; ++x)
                                   row[x] = PixelOf((RedOf(row[x]) * rest + red * part) >> 8,
                                                    (GreenOf(row[x]) * rest + green * part) >> 8,
                                                    (BlueOf(row[x]) * rest + blue * part) >> 8);
                           }
                       },
                       {0, 0, painter.Width(), last});
}

static struct {
    Lens::Bend Is;
    Vector2 Half;
} fieldBend;

void ScreenEffects::BendField(const VolumeProfile* profile, Vector2 size) {
    const bool hasLens = profile && !profile->DepthOfField.IsActive; // this blur is drawn without any lens
    fieldBend = {hasLens ? Lens::Bend::Of(*profile) : Lens::Bend(), size / 2};
}
Vector2 ScreenEffects::SeenAt(Vector2 place) {
    if (fieldBend.Is.IsNone()) return place;
    return fieldBend.Half + fieldBend.Is.To(place - fieldBend.Half, fieldBend.Half);
}

// --- The grey of death and the red rim of danger

namespace {
// A random number that is different for each pixel and moment.
uint32_t GrainAt(int x, int y, uint32_t moment) {
    // y begins at bit 14, so each pixel has its own number as long as x is below 16384.
    uint32_t chance = (static_cast<uint32_t>(y << 14 | x) ^ moment * 2654435761u) * 0x2C1B3C6Du;
    chance = (chance ^ chance >> 15) * 0x85EBCA77u;
    return chance >> 8;
}
void Fade(Painter& painter, float amount, float grain) {
    const int grey = static_cast<int>(Clamp01(amount) * 256), noise = static_cast<int>(Clamp01(grain) * 20);
    // Makes new grain 30 times in each second of game time. Without grain it stays 0, so the key
    // doesn't change with time.
    const uint32_t moment = noise == 0 ? 0 : static_cast<uint32_t>(Clock::ExactGameTime() * 30);
    const uint64_t look =
        KeyMaker().Add(static_cast<uint32_t>(grey)).Add(static_cast<uint32_t>(noise)).Add(moment).Key();
    painter.DrawPixels(look, false, [=](const PixelArea& area) {
        for (int y = area.Top; y < area.Bottom; ++y) {
            uint32_t* row = area.Row(y);
            for (int x = area.Left; x < area.Right; ++x) {
                const int red = static_cast<int>(RedOf(row[x])), green = static_cast<int>(GreenOf(row[x])),
                          blue = static_cast<int>(BlueOf(row[x]));
                int light = (red * 77 + green * 150 + blue * 29) / 256; // the brightness of the colour
                // With noise 20 this adds -10 to 10.
                if (noise > 0) light += static_cast<int>(GrainAt(x, y, moment)) % (noise + 1) - noise / 2;
                // Goes grey / 256 of the way to the brightness: at 128, a colour of 200 with light
                // 100 becomes 150. Grain can push it out of range, hence the clamp.
                const auto mix = [&](int color) {
                    return static_cast<uint32_t>(std::clamp(color + (light - color) * grey / 256, 0, 255));
                };
                row[x] = PixelOf(mix(red), mix(green), mix(blue));
            }
        }
    });
}

void Rim(Painter& painter, const Color& color, float strength) {
    const float width = static_cast<float>(painter.Width()), height = static_cast<float>(painter.Height());
    constexpr uint64_t Key = 0x5245445F52494D31; // any number that no other art has
    painter.Save();
    painter.Fade(strength);
    painter.DrawKept(
        Key, {0, 0, width, height},
        [=](ArtPen& pen) {
            cairo_t* target = pen.Target();
            // Makes the picture reach from -1 to 1 in both directions, so the round pattern
            // becomes an ellipse on a wide screen. The corners are 1.41 from the middle, just
            // within the outer circle of 1.42.
            cairo_scale(target, width / 2, height / 2);
            cairo_translate(target, 1, 1);
            cairo_pattern_t* round = cairo_pattern_create_radial(0, 0, 0.72, 0, 0, 1.42);
            // White, with only its alpha growing outwards. Colour and strength are given outside
            // the drawing, so one key does for all of them.
            cairo_pattern_add_color_stop_rgba(round, 0, 1, 1, 1, 0);
            cairo_pattern_add_color_stop_rgba(round, 1, 1, 1, 1, 1);
            pen.FillAll(round);
        },
        color);
    painter.Restore();
}
} // namespace

void ScreenEffects::ShowDeathAndDanger(Painter& painter, const VolumeProfile& profile) {
    // The names go by the order of the fields in VolumeProfile, so a new field there needs one
    // here too.
    const auto& [isGrey, amount] = profile.GrayScale;
    if (isGrey && amount > 0) Fade(painter, amount, profile.FilmGrain.IsActive ? profile.FilmGrain.Intensity : 0);
    // Usually the rim is black. Then it isn't drawn, as it would hardly be seen.
    const auto& [hasRim, color, smoothness] = profile.Vignette;
    // Full strength is reached at a smoothness of 0.8.
    if (hasRim && color.R + color.G + color.B > 0) Rim(painter, color.WithAlpha(1), Clamp01(smoothness * 1.25f));
}
