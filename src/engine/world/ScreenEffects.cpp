#include "engine/world/ScreenEffects.h"

#include "engine/Clock.h"
#include "engine/Cores.h"
#include "engine/draw/ArtPen.h"
#include "engine/draw/Painter.h"
#include "engine/draw/PixelColours.h"
#include "engine/world/Lens.h"
#include "engine/world/PostProcessing.h"

#include <cairo.h>

namespace {
// Light and blur change so little from pixel to pixel that they are worked out for the corners of blocks.
struct Part {
    int Red, Green, Blue;
    bool operator==(const Part&) const = default;
};
Part Between(const Part& a, const Part& b, int part, int of) {
    return {a.Red + (b.Red - a.Red) * part / of, a.Green + (b.Green - a.Green) * part / of,
            a.Blue + (b.Blue - a.Blue) * part / of};
}

// `draw` gets each pixel with the values there, which have 16 more bits. Between corners that are `idle` it would
// change nothing.
template <typename Draw>
void Spread(const PixelArea& area, const std::vector<Part>& corners, int columns, int block, const Part& idle,
            Draw draw) {
    for (int y = area.Top; y < area.Bottom; ++y) {
        const Part* upper = &corners[static_cast<size_t>(y / block) * static_cast<size_t>(columns)];
        const Part* lower = upper + columns;
        uint32_t* to = area.Row(y);
        int column = area.Left / block;
        Part left = Between(upper[column], lower[column], y % block, block);
        for (int x = area.Left; x < area.Right; x = ++column * block) {
            const Part right = Between(upper[column + 1], lower[column + 1], y % block, block);
            if (left == idle && right == idle) continue;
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

// In parts that have looks of their own, so that what changes somewhere leaves the rest alone. Without an idle value it
// covers what was there.
constexpr Part NoPart{-1, -1, -1};
template <typename Draw>
void DrawSpread(Painter& painter, const std::vector<Part>& corners, int block, const std::optional<Part>& idle,
                Draw draw) {
    constexpr int width = 256, height = 64;
    const int columns = painter.Width() / block + 2;
    for (int top = 0; top < painter.Height(); top += height)
        for (int left = 0; left < painter.Width(); left += width) {
            const PixelBox box{left, top, std::min(left + width, painter.Width()),
                               std::min(top + height, painter.Height())};
            uint64_t look = static_cast<uint64_t>(block);
            bool isIdle = true;
            for (int row = box.Top / block; row <= (box.Bottom - 1) / block + 1; ++row)
                for (int column = box.Left / block; column <= (box.Right - 1) / block + 1; ++column) {
                    const Part& corner = corners[static_cast<size_t>(row * columns + column)];
                    look = Mix(look, corner.Red << 18 ^ corner.Green << 9 ^ corner.Blue);
                    isIdle = isIdle && corner == idle;
                }
            if (isIdle) continue;
            painter.DrawPixels(
                look, !idle,
                [&corners, columns, block, idle = idle.value_or(NoPart), draw](const PixelArea& area) {
                    Spread(area, corners, columns, block, idle, draw);
                },
                box);
        }
}

} // namespace

// --- The light of the place

namespace {
constexpr int FullLight = 256; // leaves a colour as it is
constexpr int LightBlock = 16; // pixels between two corners

// Lights up the corners around something that shines. Each light leads all colours to its own at once, so that lights
// that meet have no rims of other colours.
void LightUp(std::vector<Part>& corners, int columns, int rows, const ScreenEffects::Glow& glow) {
    constexpr float Flatness = 0.72f; // the ground is seen aslant, so light on it is, too
    const Color own = Mixed(glow.Tint, Color::White, 0.55f);
    const auto first = [&](float at) { return std::max(static_cast<int>((at - glow.Radius) / LightBlock), 0); };
    const auto last = [&](float at, int most) {
        return std::min(static_cast<int>((at + glow.Radius) / LightBlock) + 1, most - 1);
    };
    for (int row = first(glow.At.Y); row <= last(glow.At.Y, rows); ++row)
        for (int column = first(glow.At.X); column <= last(glow.At.X, columns); ++column) {
            const float x = (static_cast<float>(column * LightBlock) - glow.At.X) / glow.Radius,
                        y = (static_cast<float>(row * LightBlock) - glow.At.Y) / (glow.Radius * Flatness);
            const float near = std::max(1 - (x * x + y * y), 0.f), light = near * near * (3 - 2 * near) * glow.Tint.A;
            const auto lead = [light](int& part, float to) {
                part += static_cast<int>(std::max(to * FullLight - static_cast<float>(part), 0.f) * light);
            };
            Part& corner =
                corners[static_cast<size_t>(row) * static_cast<size_t>(columns) + static_cast<size_t>(column)];
            lead(corner.Red, own.R);
            lead(corner.Green, own.G);
            lead(corner.Blue, own.B);
        }
}
} // namespace

void ScreenEffects::Shade(Painter& painter, const Color& sky, const std::vector<Glow>& glows) {
    if (sky.R >= 1 && sky.G >= 1 && sky.B >= 1) return;
    const int columns = painter.Width() / LightBlock + 2, rows = painter.Height() / LightBlock + 2;
    const auto lightOf = [](float color) { return static_cast<int>(color * FullLight); };
    static std::vector<Part> corners;
    corners.assign(static_cast<size_t>(columns) * static_cast<size_t>(rows),
                   {lightOf(sky.R), lightOf(sky.G), lightOf(sky.B)});
    for (const Glow& glow : glows) LightUp(corners, columns, rows, glow);
    for (Part& corner : corners)
        corner = {std::min(corner.Red, FullLight), std::min(corner.Green, FullLight), std::min(corner.Blue, FullLight)};
    DrawSpread(painter, corners, LightBlock, Part{FullLight, FullLight, FullLight},
               [](uint32_t pixel, int red, int green, int blue) {
                   return PixelOf(RedOf(pixel) * static_cast<uint32_t>(red) >> 8,
                                  GreenOf(pixel) * static_cast<uint32_t>(green) >> 8,
                                  BlueOf(pixel) * static_cast<uint32_t>(blue) >> 8);
               });
}

void ScreenEffects::Haze(Painter& painter, const Color& tint, const std::vector<float>& thickness) {
    static std::vector<uint32_t> parts; // of 256, for each row
    parts.clear();
    uint64_t look = 0x48415A45; // of this effect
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
                                   row[x] = PixelOf((RedOf(row[x]) * rest + red * part) >> 8,
                                                    (GreenOf(row[x]) * rest + green * part) >> 8,
                                                    (BlueOf(row[x]) * rest + blue * part) >> 8);
                           }
                       },
                       {0, 0, painter.Width(), last});
}

// --- Blur, and what shines

namespace {
// Colours that are mean values of the picture around the corners of blocks, twice as wide as these. `take` says what a
// pixel counts for.
class Means {
public:
    explicit Means(int block) : Block(block) {}
    const int Block;

    // Works out those around which the picture has changed since the last call.
    template <typename Take>
    const std::vector<Part>& Of(const Painter& field, Take take) {
        const uint64_t now = field.Version();
        const uint8_t* pixels = field.Pixels();
        const size_t count = static_cast<size_t>(Columns(field) * Rows(field));
        const bool isNew = blurred != &field || corners.size() != count;
        blurred = &field;
        if (!isNew && now == version) return corners;
        const std::vector<PixelBox> changed = isNew || now != version + 1 ? Strips(field) : field.Changed();
        version = now;
        corners.resize(count);
        // Neighbours share a row of corners, so every second box is blurred at a time.
        for (size_t first : {0, 1})
            Cores::EachAtOnce(static_cast<int>((changed.size() + 1 - first) / 2),
                              [&](int i) { Blur(field, pixels, changed[static_cast<size_t>(i) * 2 + first], take); });
        return corners;
    }
    void Forget() { blurred = nullptr; }

private:
    int Columns(const Painter& field) const { return field.Width() / Block + 2; }
    int Rows(const Painter& field) const { return field.Height() / Block + 2; }

    // The whole picture, in boxes that can be blurred one beside the other.
    static std::vector<PixelBox> Strips(const Painter& field) {
        constexpr int height = 64;
        std::vector<PixelBox> all;
        for (int top = 0; top < field.Height(); top += height)
            all.push_back({0, top, field.Width(), std::min(top + height, field.Height())});
        return all;
    }

    // Works out the corners in and around a box, each from the blocks that meet there.
    template <typename Take>
    void Blur(const Painter& field, const uint8_t* pixels, const PixelBox& box, Take take) {
        const int width = field.Width(), height = field.Height(), columns = Columns(field), rows = Rows(field);
        const size_t stride = static_cast<size_t>(field.BytesPerRow());
        for (int row = box.Top / Block; row < std::min(box.Bottom / Block + 2, rows); ++row) {
            const int y = std::min(row, height / Block) * Block;
            for (int column = box.Left / Block; column < std::min(box.Right / Block + 2, columns); ++column) {
                const int x = std::min(column, width / Block) * Block;
                const PixelBox around{std::max(x - Block, 0), std::max(y - Block, 0), std::min(x + Block, width),
                                      std::min(y + Block, height)};
                corners[static_cast<size_t>(row * columns + column)] = MeanOf(pixels, stride, around, take);
            }
        }
    }

    template <typename Take>
    Part MeanOf(const uint8_t* pixels, size_t stride, const PixelBox& box, Take take) const {
        const int apart = std::max(Block / 4, 1); // of the pixels that are looked at
        Part sum{};
        int count = 0;
        for (int y = box.Top; y < box.Bottom; y += apart) {
            const auto* from = reinterpret_cast<const uint32_t*>(pixels + static_cast<size_t>(y) * stride);
            for (int x = box.Left; x < box.Right; x += apart, ++count) {
                sum.Red += take(static_cast<int>(RedOf(from[x])));
                sum.Green += take(static_cast<int>(GreenOf(from[x])));
                sum.Blue += take(static_cast<int>(BlueOf(from[x])));
            }
        }
        return count == 0 ? Part{} : Part{sum.Red / count, sum.Green / count, sum.Blue / count};
    }

    std::vector<Part> corners; // of the field's picture of this version
    const Painter* blurred = nullptr;
    uint64_t version = 0;
};

// The field where it is hardly blurred any more. All its corners would take megabytes, and new memory holds up a frame
// for longer than all else, so each core works out those of its area.
class NearlyClear {
public:
    NearlyClear(const Painter& field, int block)
        : pixels(reinterpret_cast<const uint32_t*>(field.Pixels())),
          perRow(static_cast<size_t>(field.BytesPerRow()) / 4), width(field.Width()), height(field.Height()),
          block(block) {}

    void operator()(const PixelArea& area) const {
        thread_local std::vector<Sum> above, below;
        thread_local std::vector<Part> corners;
        const int left = area.Left / block, top = area.Top / block, columns = (area.Right - 1) / block + 2 - left,
                  rows = (area.Bottom - 1) / block + 2 - top;
        corners.clear();
        Add(above, left - 1, columns + 1, top - 1);
        for (int row = top; row < top + rows; ++row) {
            Add(below, left - 1, columns + 1, row);
            for (size_t i = 0; i < static_cast<size_t>(columns); ++i)
                corners.push_back(MeanOf({above[i], above[i + 1], below[i], below[i + 1]}));
            above.swap(below);
        }
        const int x = left * block, y = top * block;
        Spread({area.Left - x, area.Top - y, area.Right - x, area.Bottom - y, area.Row(y) + x, area.PerRow}, corners,
               columns, block, NoPart, [](uint32_t, int red, int green, int blue) {
                   return PixelOf(static_cast<uint32_t>(red), static_cast<uint32_t>(green),
                                  static_cast<uint32_t>(blue));
               });
    }

private:
    // All pixels of a block; red and blue share a number.
    struct Sum {
        uint32_t RedBlue = 0, Green = 0;
    };
    void Add(std::vector<Sum>& sums, int first, int count, int row) const {
        sums.assign(static_cast<size_t>(count), {});
        for (int down = 0; down < block; ++down) {
            const uint32_t* const from = pixels + static_cast<size_t>(Within(row * block + down, height)) * perRow;
            int x = first * block;
            for (Sum& sum : sums)
                for (const int end = x + block; x < end; ++x) {
                    const uint32_t pixel = from[Within(x, width)];
                    sum.RedBlue += pixel & 0xFF00FF;
                    sum.Green += pixel >> 8 & 255;
                }
        }
    }
    static int Within(int place, int size) { return std::clamp(place, 0, size - 1); }
    Part MeanOf(const std::array<Sum, 4>& around) const {
        Sum all;
        for (const Sum& one : around) all = {all.RedBlue + one.RedBlue, all.Green + one.Green};
        const auto mean = [&](uint32_t sum) { return static_cast<int>(sum) / (4 * block * block); };
        return {mean(all.RedBlue >> 16), mean(all.Green), mean(all.RedBlue & 0xFFFF)};
    }

    const uint32_t* pixels;
    size_t perRow;
    int width, height, block;
};

// The longer the lens, the softer: 50 is the blur behind dialogs. Tells the blocks that are worked out, in pixels.
int BlurOf(float focalLength) {
    if (focalLength < 15) return 2;
    if (focalLength < 35) return 4;
    return focalLength < 70 ? 8 : 16;
}
void DrawNearlyClear(Painter& painter, const Painter& field, int block) {
    struct Seen {
        const Painter* Field = nullptr;
        uint64_t Version = 0;
        int Block = 0;
        bool operator==(const Seen&) const = default;
    };
    static Seen last;
    static uint64_t look = 0;
    const Seen now{&field, field.Version(), block};
    if (last != now) look = NewLook();
    last = now;
    painter.DrawPixels(look, true, NearlyClear(field, block));
}
void DrawBlurred(Painter& painter, const Painter& field, float focalLength) {
    const int block = BlurOf(focalLength);
    static Means usual(8), coarse(16);
    if (block < usual.Block) return DrawNearlyClear(painter, field, block);
    Means& means = block == usual.Block ? usual : coarse;
    DrawSpread(painter, means.Of(field, [](int light) { return light; }), means.Block, std::nullopt,
               [](uint32_t, int red, int green, int blue) {
                   return PixelOf(static_cast<uint32_t>(red), static_cast<uint32_t>(green),
                                  static_cast<uint32_t>(blue));
               });
}

// What is brighter than a threshold shines around itself.
struct Shine {
    float Intensity = 0, Threshold = 0;

    static Shine Of(VolumeProfile& profile) {
        constexpr float Faintest = 1.f / 255; // less brightens no colour
        const VolumeEffect* bloom = profile.FindActive("Bloom");
        if (!bloom || bloom->Get("intensity") < Faintest) return {};
        return {bloom->Get("intensity"), std::max(bloom->Get("threshold", 0.9f), 0.f)};
    }
};
// Mixes each part with the two before and behind it, in one direction.
void Soften(const std::vector<Part>& from, std::vector<Part>& to, int columns, int rows, std::pair<int, int> way) {
    constexpr int weights[] = {1, 4, 6, 4, 1}, all = 16;
    const auto [right, down] = way;
    for (int row = 0; row < rows; ++row)
        for (int column = 0; column < columns; ++column) {
            Part sum{};
            for (int i = -2; i <= 2; ++i) {
                const int y = std::clamp(row + i * down, 0, rows - 1),
                          x = std::clamp(column + i * right, 0, columns - 1), weight = weights[i + 2];
                const Part& part = from[static_cast<size_t>(y * columns + x)];
                sum.Red += part.Red * weight;
                sum.Green += part.Green * weight;
                sum.Blue += part.Blue * weight;
            }
            to[static_cast<size_t>(row * columns + column)] = {sum.Red / all, sum.Green / all, sum.Blue / all};
        }
}
void DrawShine(Painter& painter, const Painter& picture, const Shine& shine) {
    constexpr int block = 16;
    static Means means(block);
    static int last = -1;
    const int threshold = static_cast<int>(std::min(shine.Threshold, 1.f) * 255);
    if (last != threshold) {
        last = threshold;
        means.Forget();
    }
    // In sixteenths, so that little light doesn't come in steps.
    const std::vector<Part>& bright =
        means.Of(picture, [threshold](int light) { return std::max(light - threshold, 0) * 16; });
    const int columns = picture.Width() / block + 2, rows = picture.Height() / block + 2;
    static std::vector<Part> light, wide;
    light = bright;
    wide.resize(light.size());
    for (int i = 0; i < 2; ++i) {
        Soften(light, wide, columns, rows, {1, 0});
        Soften(wide, light, columns, rows, {0, 1});
    }
    for (Part& part : light) {
        const auto shown = [&](int value) {
            return std::min(static_cast<int>(static_cast<float>(value) * shine.Intensity / 16), 255);
        };
        part = {shown(part.Red), shown(part.Green), shown(part.Blue)};
    }
    DrawSpread(painter, light, block, Part{}, [](uint32_t pixel, int red, int green, int blue) {
        // Light is added, but white isn't reached: what shines keeps its drawing.
        const auto add = [](uint32_t color, int more) {
            return color + ((255 - color) * static_cast<uint32_t>(more) >> 8);
        };
        return PixelOf(add(RedOf(pixel), red), add(GreenOf(pixel), green), add(BlueOf(pixel), blue));
    });
}
} // namespace

// --- What takes its colours from around each pixel

bool ScreenEffects::ReadsAround(VolumeProfile& profile) {
    return profile.FindActive("DepthOfField") || HasLens(profile);
}
void ScreenEffects::DrawAround(Painter& painter, const Painter& field, VolumeProfile& profile,
                               std::vector<Wave> waves) {
    if (const VolumeEffect* blur = profile.FindActive("DepthOfField"))
        DrawBlurred(painter, field, blur->Get("focalLength", 50));
    else
        DrawThroughLens(painter, field, profile, std::move(waves));
}

bool ScreenEffects::HasLens(VolumeProfile& profile) {
    return Shine::Of(profile).Intensity > 0 || !Lens::Of(profile).IsClear();
}
void ScreenEffects::DrawThroughLens(Painter& painter, const Painter& picture, VolumeProfile& profile,
                                    std::vector<Wave> waves) {
    Lens lens = Lens::Of(profile);
    lens.Waves = std::move(waves);
    lens.Draw(painter, picture);
    if (const Shine shine = Shine::Of(profile); shine.Intensity > 0) DrawShine(painter, picture, shine);
}

static struct {
    Lens::Bend Is;
    Vector2 Half;
} fieldBend;

void ScreenEffects::BendField(VolumeProfile* profile, Vector2 size) {
    fieldBend = {profile ? Lens::Bend::Of(*profile) : Lens::Bend(), size / 2};
}
Vector2 ScreenEffects::SeenAt(Vector2 place) {
    if (fieldBend.Is.IsNone()) return place;
    return fieldBend.Half + fieldBend.Is.To(place - fieldBend.Half, fieldBend.Half);
}

// --- The grey of death and the red rim of danger

namespace {
// Any number, another one for each pixel and moment.
uint32_t GrainAt(int x, int y, uint32_t moment) {
    uint32_t chance = (static_cast<uint32_t>(y << 14 | x) ^ moment * 2654435761u) * 0x2C1B3C6Du;
    chance = (chance ^ chance >> 15) * 0x85EBCA77u;
    return chance >> 8;
}
void Fade(Painter& painter, float amount, float grain) {
    const int grey = static_cast<int>(Clamp01(amount) * 256), noise = static_cast<int>(Clamp01(grain) * 20);
    const uint32_t moment = noise == 0 ? 0 : static_cast<uint32_t>(Clock::ExactGameTime() * 30);
    const uint64_t look = Mix(Mix(static_cast<uint64_t>(grey), noise), static_cast<int>(moment));
    painter.DrawPixels(look, false, [=](const PixelArea& area) {
        for (int y = area.Top; y < area.Bottom; ++y) {
            uint32_t* row = area.Row(y);
            for (int x = area.Left; x < area.Right; ++x) {
                const int red = static_cast<int>(RedOf(row[x])), green = static_cast<int>(GreenOf(row[x])),
                          blue = static_cast<int>(BlueOf(row[x]));
                int light = (red * 77 + green * 150 + blue * 29) / 256; // as bright as it looks
                if (noise > 0) light += static_cast<int>(GrainAt(x, y, moment)) % (noise + 1) - noise / 2;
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

void ScreenEffects::Apply(Painter& painter, VolumeProfile& profile) {
    const VolumeEffect* grey = profile.FindActive("GrayScale");
    const VolumeEffect* grain = profile.FindActive("FilmGrain");
    if (const float amount = grey ? grey->Get("amount") : 0; amount > 0)
        Fade(painter, amount, grain ? grain->Get("intensity") : 0);
    // At rest the rim is black and not worth its time.
    const VolumeEffect* rim = profile.Find("Vignette");
    if (const Color color = rim ? rim->GetColor("color") : Color::Black; color.R + color.G + color.B > 0)
        Rim(painter, color.WithAlpha(1), Clamp01(rim->Get("smoothness") * 1.25f));
}

// --- The picture behind

PictureBehind::PictureBehind() = default;
PictureBehind::~PictureBehind() = default;
bool PictureBehind::Prepare(const Painter& painter) {
    if (behind) return false;
    behind = std::make_unique<Painter>(painter.Width(), painter.Height());
    behind->Clear(Color::Black);
    behind->Pixels();
    return true;
}
Painter& PictureBehind::For(Painter& painter, bool isNeeded) {
    if (isNeeded) Prepare(painter);
    if (!behind) return painter;
    if (isNeeded) behind->Resize(painter.Width(), painter.Height());
    // What was seen so far becomes the picture behind, and that one is seen again afterwards: most of it stays as it
    // is.
    const bool isSwitched = isUsed != isNeeded;
    isUsed = isNeeded;
    if (isSwitched && behind->Width() == painter.Width() && behind->Height() == painter.Height()) {
        behind->SwapPictures(painter);
        painter.Begin();
        painter.Clear(Color::Black);
    }
    // The other one follows, and shows nothing of its last picture.
    const auto shorter = [&](double patience) { return std::max(patience - painter.TimeOfWhole(), patience / 2); };
    behind->SetPatience(painter.Patience() ? std::optional(shorter(*painter.Patience())) : std::nullopt);
    return isNeeded ? *behind : painter;
}
