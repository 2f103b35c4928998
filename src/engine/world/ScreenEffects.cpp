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
        [&](ArtPen& pen) {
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
        const auto first = [&](float at) { return std::max(static_cast<int>((at - glow.Radius) / block), 0); };
        const auto last = [&](float at, int most) {
            return std::min(static_cast<int>((at + glow.Radius) / block) + 1, most - 1);
        };
        for (int row = first(glow.At.Y); row <= last(glow.At.Y, rows); ++row)
            for (int column = first(glow.At.X); column <= last(glow.At.X, columns); ++column) {
                // The ground is seen aslant, so light on it is, too.
                const float x = (static_cast<float>(column * block) - glow.At.X) / glow.Radius,
                            y = (static_cast<float>(row * block) - glow.At.Y) / (glow.Radius * 0.72f);
                const float near = std::max(1 - (x * x + y * y), 0.f), light = near * near * whole;
                Part& corner =
                    corners[static_cast<size_t>(row) * static_cast<size_t>(columns) + static_cast<size_t>(column)];
                corner.Red += static_cast<int>(light * glow.Tint.R * glow.Tint.A);
                corner.Green += static_cast<int>(light * glow.Tint.G * glow.Tint.A);
                corner.Blue += static_cast<int>(light * glow.Tint.B * glow.Tint.A);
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

// What the picture goes through while the camera acts. The middle stays clear.
struct Lens {
    float Blur = 0, Rim = 0; // at the corners, and how far it reaches inwards: 1 up to the middle
    float Fringe = 0;        // how far red and blue part there
    bool IsShaking = false;  // what was seen before shows through
    bool operator==(const Lens&) const = default;

    static Lens Of(VolumeProfile& profile) {
        Lens lens;
        if (const VolumeEffect* blur = Active(profile, "SideBlur")) {
            lens.Blur = blur->Get("amount");
            lens.Rim = Clamp01(blur->Get("radius"));
        }
        if (const VolumeEffect* fringe = Active(profile, "ChromaticAberration"))
            lens.Fringe = Clamp01(fringe->Get("intensity"));
        lens.IsShaking = Active(profile, "MotionBlur") != nullptr;
        return lens;
    }
    bool IsClear() const { return (Blur <= 0 || Rim <= 0) && Fringe <= 0 && !IsShaking; }
};

// The field as it is seen through a lens.
class SeenThrough {
public:
    SeenThrough(const Painter& field, const Lens& lens, const uint32_t* before)
        : pixels(reinterpret_cast<const uint32_t*>(field.Pixels())), before(before),
          perRow(static_cast<size_t>(field.BytesPerRow()) / 4), width(field.Width()), height(field.Height()),
          middleX(static_cast<float>(width) / 2), middleY(static_cast<float>(height) / 2), lens(lens) {}

    void operator()(const PixelArea& area) const {
        const float whole = 1 / std::sqrt(middleX * middleX + middleY * middleY);
        for (int y = area.Top; y < area.Bottom; ++y) {
            uint32_t* row = area.Row(y);
            const float down = static_cast<float>(y) - middleY;
            for (int x = area.Left; x < area.Right; ++x) {
                const float across = static_cast<float>(x) - middleX;
                const float far = std::sqrt(across * across + down * down) * whole; // 1 in the corners
                uint32_t color = At(across, down, 1);
                if (const float blur = BlurAt(far); blur > 0.001f) color = Smeared(across, down, blur);
                if (lens.Fringe > 0) {
                    const float part = lens.Fringe * far * 0.014f;
                    color = (At(across, down, 1 - part) & 0xFF0000u) | (color & 0x00FF00u) |
                            (At(across, down, 1 + part) & 0x0000FFu);
                }
                if (before) {
                    const uint32_t old = before[static_cast<size_t>(y) * perRow + static_cast<size_t>(x)];
                    color = ((color & 0xFEFEFEu) >> 1) + ((old & 0xFEFEFEu) >> 1);
                }
                row[x] = 0xFF000000u | color;
            }
        }
    }

private:
    uint32_t At(float across, float down, float part) const {
        const int x = std::clamp(static_cast<int>(middleX + across * part + 0.5f), 0, width - 1),
                  y = std::clamp(static_cast<int>(middleY + down * part + 0.5f), 0, height - 1);
        return pixels[static_cast<size_t>(y) * perRow + static_cast<size_t>(x)];
    }
    // The part of the way to the middle that a pixel is smeared over.
    float BlurAt(float far) const {
        if (lens.Blur <= 0 || lens.Rim <= 0) return 0;
        return std::min(lens.Blur * Clamp01((far - 1 + lens.Rim) / lens.Rim) * 0.08f, 0.5f);
    }
    uint32_t Smeared(float across, float down, float smear) const {
        constexpr int steps = 8;
        uint32_t red = 0, green = 0, blue = 0;
        for (int i = 0; i < steps; ++i) {
            const uint32_t color = At(across, down, 1 - smear * static_cast<float>(i) / steps);
            red += color >> 16 & 255;
            green += color >> 8 & 255;
            blue += color & 255;
        }
        return red / steps << 16 | green / steps << 8 | blue / steps;
    }

    const uint32_t *pixels, *before;
    size_t perRow;
    int width, height;
    float middleX, middleY;
    Lens lens;
};

void DrawThrough(const Lens& lens, Painter& painter, const Painter& field) {
    // The last two pictures of a shake: one is shown while the other one is kept for the next frame.
    static std::vector<uint32_t> shaken[2];
    static double shakenAt = -1;
    static Lens drawn;
    static uint64_t version = 0, look = 0;
    const uint64_t now = field.Version();
    if (!lens.IsShaking) {
        if (std::exchange(version, now) != now || drawn != lens) look = NewLook();
        drawn = lens;
        return painter.DrawPixels(look, true, SeenThrough(field, lens, nullptr));
    }
    constexpr double longestFrame = 0.1;
    std::swap(shaken[0], shaken[1]);
    const size_t size = static_cast<size_t>(field.BytesPerRow()) / 4 * static_cast<size_t>(field.Height());
    const double before = std::exchange(shakenAt, Clock::ExactGameTime());
    const bool hasBefore = shaken[1].size() == size && shakenAt - before < longestFrame;
    const auto* pixels = reinterpret_cast<const uint32_t*>(field.Pixels());
    shaken[0].assign(pixels, pixels + size);
    version = 0;
    painter.DrawPixels(NewLook(), true, SeenThrough(field, lens, hasBefore ? shaken[1].data() : nullptr));
}

void DrawBlurred(Painter& painter, const Painter& field) {
    constexpr int block = 8;
    static std::vector<Part> corners; // the mean colours around them, of the field's picture of this version
    static const Painter* blurred = nullptr;
    static uint64_t version = 0;
    const int width = field.Width(), height = field.Height(), columns = width / block + 2, rows = height / block + 2;
    const uint64_t now = field.Version();
    const uint8_t* pixels = field.Pixels();
    const auto mean = [&](int column, int row) {
        Part sum{};
        int count = 0;
        // Around the corner of the blocks, twice as wide as they are.
        for (int y = std::max(row * block - block, 0); y < std::min(row * block + block, height); y += 2) {
            const auto* from = reinterpret_cast<const uint32_t*>(pixels + static_cast<size_t>(y) * field.BytesPerRow());
            for (int x = std::max(column * block - block, 0); x < std::min(column * block + block, width);
                 x += 2, ++count) {
                sum.Red += static_cast<int>(from[x] >> 16 & 255);
                sum.Green += static_cast<int>(from[x] >> 8 & 255);
                sum.Blue += static_cast<int>(from[x] & 255);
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
    if (isNew || now != version) {
        std::vector<PixelBox> changed = field.Changed();
        if (isNew || now != version + 1) {
            changed.clear();
            for (int top = 0; top < height; top += 64) changed.push_back({0, top, width, std::min(top + 64, height)});
        }
        version = now;
        corners.resize(static_cast<size_t>(columns * rows));
        // Neighbours share a row of corners, so every second box is blurred at a time.
        for (size_t first : {0, 1})
            Cores::Each(static_cast<int>((changed.size() + 1 - first) / 2),
                        [&](int i) { blur(changed[static_cast<size_t>(i) * 2 + first]); });
    }
    DrawSpread(painter, corners, block, true, [](uint32_t, int red, int green, int blue) {
        return 0xFF000000u | static_cast<uint32_t>(red << 16 | green << 8 | blue);
    });
}
} // namespace

bool ScreenEffects::ReadsAround(VolumeProfile& profile) {
    return Active(profile, "DepthOfField") || !Lens::Of(profile).IsClear();
}
void ScreenEffects::DrawAround(Painter& painter, const Painter& field, VolumeProfile& profile) {
    if (Active(profile, "DepthOfField"))
        DrawBlurred(painter, field);
    else
        DrawThrough(Lens::Of(profile), painter, field);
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
