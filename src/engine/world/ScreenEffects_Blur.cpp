// Effects that read the pixels around each pixel: blur and bloom.
#include "engine/world/ScreenEffects.h"

#include "engine/Cores.h"
#include "engine/draw/LookFrom.h"
#include "engine/draw/Painter.h"
#include "engine/draw/PixelColours.h"
#include "engine/world/Lens.h"
#include "engine/world/PostProcessing.h"
#include "engine/world/SlightBlur.h"
#include "engine/world/SpreadColours.h"

namespace {
using Levels = SpreadColours::Levels;

// What counts of a channel: all of it, or only what is brighter than a threshold.
struct AllLight {
    int operator()(int light) const { return light; }
    bool operator==(const AllLight&) const = default;
};
struct BrightLight {
    static constexpr int Finer = 16; // a finer scale, so that weak light doesn't have visible steps
    int Threshold = 0;
    int operator()(int light) const { return std::max(light - Threshold, 0) * Finer; }
    bool operator==(const BrightLight&) const = default;
};

constexpr int CoarseBlock = 16; // pixels; the largest blocks for which Means are taken

// Average colours of the picture. There is one for each corner of a grid of blocks, taken from the four blocks around
// it.
template <typename Take>
class Means {
public:
    explicit Means(int block) : Block(block) {}
    const int Block;

    // Calculates the colours again where the picture has changed since the last call, or everywhere if something else
    // counts now.
    const SpreadColours& Of(const Painter& field, Take counts = {}) {
        const uint64_t now = field.Version();
        const uint8_t* pixels = field.Pixels();
        const bool isResized = corners.Fit(field.Width(), field.Height(), Block),
                   isNew = isResized || blurred != &field || counts != take;
        blurred = &field;
        take = counts;
        if (!isNew && now == version) return corners;
        const std::vector<PixelBox> changed = isNew || now != version + 1 ? Strips(field) : field.Changed();
        version = now;
        // Neighbouring boxes share two rows of corners. So every second box is done first, and then the others. These
        // share none as long as a box is two blocks high.
        static_assert(PixelSteps::CellHeight >= 2 * CoarseBlock);
        for (size_t first : {0, 1})
            Cores::EachForFrame(static_cast<int>((changed.size() + 1 - first) / 2),
                                [&](int i) { Blur(field, pixels, changed[static_cast<size_t>(i) * 2 + first]); });
        return corners;
    }

private:
    // The whole picture, split into boxes.
    static std::vector<PixelBox> Strips(const Painter& field) {
        constexpr int height = 64;
        std::vector<PixelBox> all;
        for (int top = 0; top < field.Height(); top += height)
            all.push_back({0, top, field.Width(), std::min(top + height, field.Height())});
        return all;
    }

    // Calculates the corners in a box and at its edges.
    void Blur(const Painter& field, const uint8_t* pixels, const PixelBox& box) {
        const int width = field.Width(), height = field.Height();
        const size_t stride = static_cast<size_t>(field.BytesPerRow());
        for (int row = box.Top / Block; row < std::min(box.Bottom / Block + 2, corners.Rows); ++row) {
            const int y = std::min(row, height / Block) * Block;
            for (int column = box.Left / Block; column < std::min(box.Right / Block + 2, corners.Columns); ++column) {
                const int x = std::min(column, width / Block) * Block;
                const PixelBox around{std::max(x - Block, 0), std::max(y - Block, 0), std::min(x + Block, width),
                                      std::min(y + Block, height)};
                corners.At(column, row) = MeanOf(pixels, stride, around);
            }
        }
    }

    Levels MeanOf(const uint8_t* pixels, size_t stride, const PixelBox& box) const {
        const int apart = std::max(Block / 4, 1); // distance between the pixels that are read
        const Take what = take;                   // a copy, which the loop can keep in registers
        Levels sum{};
        int count = 0;
        for (int y = box.Top; y < box.Bottom; y += apart) {
            const auto* from = reinterpret_cast<const uint32_t*>(pixels + static_cast<size_t>(y) * stride);
            for (int x = box.Left; x < box.Right; x += apart, ++count) {
                sum.Red += what(static_cast<int>(RedOf(from[x])));
                sum.Green += what(static_cast<int>(GreenOf(from[x])));
                sum.Blue += what(static_cast<int>(BlueOf(from[x])));
            }
        }
        return count == 0 ? Levels{} : Levels{sum.Red / count, sum.Green / count, sum.Blue / count};
    }

    SpreadColours corners; // the result for this version of the field's picture
    const Painter* blurred = nullptr;
    uint64_t version = 0;
    Take take{};
};

void DrawNearlyClear(Painter& painter, const Painter& field, int reach) {
    struct Seen {
        const Painter* Field = nullptr;
        uint64_t Version = 0;
        int Reach = 0;
        bool operator==(const Seen&) const = default;
    };
    static LookFrom<Seen> look;
    painter.DrawPixels(look.Of({&field, field.Version(), reach}), true, SlightBlur(field, reach));
}
// A longer focal length gives a stronger blur; the blur behind dialogs has 50.
void DrawBlurred(Painter& painter, const Painter& field, float focalLength) {
    if (focalLength < 15) return DrawNearlyClear(painter, field, 2);
    if (focalLength < 35) return DrawNearlyClear(painter, field, 4);
    static Means<AllLight> usual(8), coarse(CoarseBlock);
    Means<AllLight>& means = focalLength < 70 ? usual : coarse;
    means.Of(field).Draw(painter, SpreadColours::Replaces);
}

// The bloom: whatever is brighter than a threshold lights up its surroundings.
struct Shine {
    float Intensity = 0, Threshold = 0;

    static Shine Of(const VolumeProfile& profile) {
        constexpr float Faintest = 1.f / 255; // a weaker bloom changes no colour
        const auto& bloom = profile.Bloom;
        if (!bloom.IsActive || bloom.Intensity < Faintest) return {};
        return {bloom.Intensity, std::max(bloom.Threshold, 0.f)};
    }
};
// Mixes each corner with the two before it and the two after it, in one direction.
void Soften(const SpreadColours& from, SpreadColours& to, std::pair<int, int> way) {
    constexpr int weights[] = {1, 4, 6, 4, 1}, all = 16;
    const auto [right, down] = way;
    for (int row = 0; row < from.Rows; ++row)
        for (int column = 0; column < from.Columns; ++column) {
            Levels sum{};
            for (int i = -2; i <= 2; ++i) {
                const Levels& corner = from.At(std::clamp(column + i * right, 0, from.Columns - 1),
                                               std::clamp(row + i * down, 0, from.Rows - 1));
                const int weight = weights[i + 2];
                sum.Red += corner.Red * weight;
                sum.Green += corner.Green * weight;
                sum.Blue += corner.Blue * weight;
            }
            to.At(column, row) = {sum.Red / all, sum.Green / all, sum.Blue / all};
        }
}
void DrawShine(Painter& painter, const Painter& picture, const Shine& shine) {
    static Means<BrightLight> means(CoarseBlock);
    static SpreadColours light, wide;
    light = means.Of(picture, {.Threshold = static_cast<int>(std::min(shine.Threshold, 1.f) * 255)});
    wide.Fit(picture.Width(), picture.Height(), CoarseBlock);
    for (int i = 0; i < 2; ++i) {
        Soften(light, wide, {1, 0});
        Soften(wide, light, {0, 1});
    }
    for (Levels& corner : light.All) {
        const auto shown = [&](int value) {
            return std::min(static_cast<int>(static_cast<float>(value) * shine.Intensity / BrightLight::Finer), 255);
        };
        corner = {shown(corner.Red), shown(corner.Green), shown(corner.Blue)};
    }
    light.Draw(painter, SpreadColours::Lightens);
}
} // namespace

bool ScreenEffects::Distorts(const VolumeProfile& profile) {
    return profile.DepthOfField.IsActive || HasLens(profile);
}
void ScreenEffects::DrawDistorted(Painter& painter, const Painter& field, const VolumeProfile& profile,
                                  std::vector<Wave> waves) {
    if (profile.DepthOfField.IsActive)
        DrawBlurred(painter, field, profile.DepthOfField.FocalLength);
    else
        DrawThroughLens(painter, field, profile, std::move(waves));
}

bool ScreenEffects::HasLens(const VolumeProfile& profile) {
    return Shine::Of(profile).Intensity > 0 || !Lens::Of(profile).IsClear();
}
void ScreenEffects::DrawThroughLens(Painter& painter, const Painter& picture, const VolumeProfile& profile,
                                    std::vector<Wave> waves) {
    Lens lens = Lens::Of(profile);
    lens.Waves = std::move(waves);
    lens.Draw(painter, picture);
    if (const Shine shine = Shine::Of(profile); shine.Intensity > 0) DrawShine(painter, picture, shine);
}
