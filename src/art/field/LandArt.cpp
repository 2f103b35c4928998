// Draws everything that stands on the ground, and keeps the drawings; how each thing looks is told by the lists of
// LandArt_Parts.h. Items on the ground and the ring around a chosen figure are drawn here, too.
#include "art/field/LandArt.h"

#include "art/Lot.h"
#include "art/field/ArtKeys.h"
#include "art/field/LandArt_Parts.h"
#include "engine/draw/ArtPen.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteArt.h"

#include <cairo.h>
#include <numbers>

using PropLooks = std::array<const PropLook*, static_cast<size_t>(PropKind::Count)>; // by their kinds
// Built once, on the first call, as an index from kind to row. It keeps pointers into the lists,
// so it must not be called before those are constructed. A kind that has no row would leave a null
// pointer, which LookOfProp and PropNamed dereference.
static const PropLooks& AllProps() {
    static const PropLooks all = [] {
        PropLooks byKind{};
        for (const std::vector<PropLook>* looks : {&treeLooks, &buildingLooks, &wallLooks, &thingLooks, &blockLooks})
            for (const PropLook& look : *looks) byKind[static_cast<size_t>(look.Kind)] = &look;
        return byKind;
    }();
    return all;
}
static const PropLook& LookOfProp(PropKind kind) {
    return *AllProps()[static_cast<size_t>(kind)];
}

// Compares the whole name, with case, and gives nothing if no row has it.
std::optional<PropKind> PropNamed(std::string_view name) {
    for (const PropLook* look : AllProps())
        if (look->Name == name) return look->Kind;
    return std::nullopt;
}
// A block is told by the missing Draw function in its row. Cavern stands in the list of blocks as
// well, but has a function and so counts as a single thing.
bool FillsTile(PropKind kind) {
    return !LookOfProp(kind).Draw;
}
TileStep WayOf(PropKind kind) {
    return LookOfProp(kind).Way;
}
Stirring StirringOf(PropKind kind) {
    return LookOfProp(kind).Stirs;
}
CoveredArea CoverOf(PropKind kind) {
    return LookOfProp(kind).Cover;
}

namespace {
// All that decides how a thing looks that stands on its tile. Each combination has a drawing of its own, which is kept.
struct PropPicture {
    PropKind Kind;
    int Variant;      // from 0 to 7
    Vector2 Next;     // for a wall: the step to its next tile, in whole pixels; else 0, 0
    uint8_t FreeEnds; // of a wall
    LandMovement Movement;
    bool HasSnow, IsOnBlock;
    std::optional<PropLight> Light;

    // Whatever changes the drawing must go into this key, or one picture would be shown for
    // another. For the light, it is enough whether there is one.
    uint64_t Key() const {
        return ArtKey(ArtFamily::Prop, Kind, Variant, Next.X, Next.Y, FreeEnds, Movement, HasSnow, IsOnBlock,
                      Light.has_value());
    }
    // The area around the foot, which lies at 0, 0. With Aside 20, Up 50, Down 10, Enlarged 1 and
    // scale 2, it is {-40, -100, 80, 120}.
    Rect AreaAt(float scale) const {
        const PropSize& size = LookOfProp(Kind).Size;
        const float aside = size.Aside * size.Enlarged * scale, up = size.Up * size.Enlarged * scale,
                    down = size.Down * size.Enlarged * scale;
        return {-aside, -up, aside * 2, up + down};
    }
    void Draw(ArtPen& pen, float scale) const {
        const PropLook& look = LookOfProp(Kind);
        const float size = look.Size.Enlarged;
        const bool isMirrored = look.Way == WayAcross;
        // A wall is fitted to the step to its next tile. For a mirrored one, the X of its own step
        // is negated here, because the pen is mirrored further down.
        if (Next.X != 0)
            LeadTo(pen, {isMirrored ? -look.Tile.X : look.Tile.X, look.Tile.Y}, Next, scale * size);
        else
            pen.Scale(scale * size, scale * size);
        // The seed depends on variant and kind alone, so the same picture comes out whenever it is
        // drawn again: variant 3 of House (6) gives 99.
        Lot lot(static_cast<uint32_t>(Variant) * 31 + static_cast<uint32_t>(Kind));
        // The pen is already enlarged by size. Dividing by it keeps this shadow equally large for
        // all things.
        if (IsOnBlock)
            pen.SoftShadow(0, 0, 30 / size, 12 / size, 0.5f);
        else if (const Vector2 shadow = look.Size.Shadow; shadow != Vector2())
            pen.SoftShadow(4, 2, shadow.X, shadow.Y, 0.5f);
        // Only after the shadow, which would otherwise fall to the other side.
        if (isMirrored) pen.Scale(-1, 1);
        if (Light && Light->Radius > 0) pen.Glow(0, -Light->Up, Light->Radius, Light->Glow);
        look.Draw(pen, {Variant, lot, FreeEnds, Movement});
        // Must come last, since it works on the finished pixels. These know nothing of the pen's
        // scale, so the depth is given in pixels.
        if (HasSnow && look.BearsSnow) AddSnow(pen, 9 * scale * size);
    }
};
} // namespace

void DrawProp(Painter& painter, PropKind kind, int variant, Vector2 foot, float scale, const Color& tint,
              const PropPlace& place) {
    const TileNeighbours& beside = place.Beside;
    painter.Save();
    painter.Translate(foot);
    // Blocks have no Draw function to call, so they must leave here.
    if (FillsTile(kind)) {
        DrawBlock(painter, kind, variant, scale, tint, place.Ground, beside);
        return painter.Restore();
    }
    // Rounded to whole pixels, so that few different drawings have to be kept.
    const Vector2 next{std::round(beside.AlongWall.X), std::round(beside.AlongWall.Y)};
    // What doesn't matter for a kind is set to zero, so that it doesn't lead to further drawings
    // that look the same. The variant wraps around: 13 becomes 5.
    const PropPicture picture{.Kind = kind,
                              .Variant = variant & 7,
                              .Next = WayOf(kind) != TileStep() ? next : Vector2(),
                              .FreeEnds = LookOfProp(kind).HasEnds ? beside.FreeEnds : uint8_t{0},
                              .Movement = place.Movement,
                              .HasSnow = place.Ground == GroundKind::Snow,
                              .IsOnBlock = place.IsOnBlock,
                              .Light = LightOf(kind, variant)};
    painter.DrawKept(
        picture.Key(), picture.AreaAt(scale), [=](ArtPen& pen) { picture.Draw(pen, scale); }, tint);
    painter.Restore();
}

// Goes down each column and paints the upper part of every solid stretch, so that snow also lies
// on ledges below a gap. Needs an image surface with four bytes per pixel.
void AddSnow(ArtPen& pen, float depth) {
    cairo_surface_t* surface = cairo_get_target(pen.Target());
    // Cairo must finish its drawing before the pixels are touched, and be told afterwards that
    // they have changed.
    cairo_surface_flush(surface);
    const int width = cairo_image_surface_get_width(surface), height = cairo_image_surface_get_height(surface);
    // A row in memory can be longer than the picture is wide.
    const size_t perRow = static_cast<size_t>(cairo_image_surface_get_stride(surface)) / 4;
    auto* pixels = reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(surface));
    for (int x = 0; x < width; ++x) {
        // Measured in depths, so that the waves of the lower edge grow with the thing.
        const float along = static_cast<float>(x) / std::max(depth, 1.f);
        const int thick =
            static_cast<int>(depth * (1 + 0.35f * std::sin(along * 2.1f) + 0.2f * std::sin(along * 4.7f)));
        const int line = static_cast<int>(depth * 0.2f); // the lowest pixels of the snow are darker
        // Starts high, so that what is cut by the upper border of the picture doesn't count as
        // lying under the sky.
        int below = height; // how many pixels lie between this one and the open sky above it
        for (int y = 0; y < height; ++y) {
            uint32_t& pixel = pixels[static_cast<size_t>(y) * perRow + static_cast<size_t>(x)];
            below = pixel >> 24 < 250 ? 0 : below + 1;
            // The topmost pixels keep their color, as an outline. With depth 9, line is 1; where
            // thick is 10, pixels 2 to 8 become light and 9 to 10 dark.
            if (below > line && below <= thick) pixel = below < thick - line ? 0xFFF4F8FCu : 0xFFC4D4E4u;
        }
    }
    cairo_surface_mark_dirty(surface);
}

void DrawGroundItem(Painter& painter, std::string_view sprite, const Color& light, Vector2 place, float phase,
                    float scale) {
    // The icon floats up and down once per whole phase, between 0 and 6 pixels at scale 1. The
    // glow stays in place, so it needs no drawing for each phase.
    float lift = (std::sin(phase * 2 * std::numbers::pi_v<float>) + 1) * 3 * scale, size = 36 * scale;
    const auto draw = [=](ArtPen& pen) {
        pen.Scale(scale, scale);
        pen.Save();
        // Flattens the circles to lie on the ground; the beam comes after Restore and stays
        // upright.
        pen.Scale(1, 0.5f);
        pen.Glow(0, 0, 30, light.WithAlpha(0.95f));
        pen.Circle(0, 0, 19).Stroke(Lighter(light, 0.5f).WithAlpha(0.8f), 2);
        pen.Restore();
        pen.Poly({-13, 0, 13, 0, 7, -62, -7, -62})
            .FillDown(light.WithAlpha(0), light.WithAlpha(0.16f), light.WithAlpha(0.5f));
    };
    painter.Save();
    painter.Translate(place);
    painter.DrawKept(ArtKey(ArtFamily::ItemsGlow, RgbOf(light)), {-32 * scale, -66 * scale, 64 * scale, 84 * scale},
                     draw);
    painter.DrawPicture(*SpriteArt::Find(sprite), {-size / 2, -size - lift, size, size});
    painter.Restore();
}

void DrawMark(Painter& painter, Vector2 feet, const Color& color, float radius, float phase) {
    // Subtracting the floor makes negative phases work, too: -0.25 gives step 9. The remainder
    // catches a fraction that is rounded up to 1.
    int step = static_cast<int>((phase - std::floor(phase)) * 12) % 12;
    const auto draw = [=](ArtPen& pen) {
        pen.Scale(1, 0.5f);
        pen.Glow(0, 0, radius * 1.2f, color.WithAlpha(0.5f));
        pen.Circle(0, 0, radius).Stroke(color, 3);
        for (int i = 0; i < 4; ++i) {
            // Twelve steps of 7.5 make 90, the distance between two arcs, so the ring seems to
            // turn on without a jump after the last step.
            float from = static_cast<float>(i) * 90 + static_cast<float>(step) * 7.5f;
            pen.Arc(0, 0, radius * 0.8f, from, from + 50).Stroke(Lighter(color, 0.5f), 3);
        }
    };
    painter.Save();
    painter.Translate(feet);
    painter.DrawKept(ArtKey(ArtFamily::Mark, step, RgbOf(color)),
                     {-radius * 1.25f, -radius * 0.65f, radius * 2.5f, radius * 1.3f}, draw);
    painter.Restore();
}
