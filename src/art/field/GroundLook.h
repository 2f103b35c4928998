// The look of a tile by the words in its name, such as "Stone", "Grass Pine" or "Water".
#pragma once

#include "art/field/LandArt.h"
#include "engine/Art.h"

struct GroundLook : TileLook {
    GroundKind Ground = GroundKind::Grass;
    std::optional<PropKind> Prop; // what stands on the tile
    std::optional<PropKind> Upon; // what stands on the block, if Prop is one: "Grass Cliff Pine"
    static const GroundLook& Of(const TileLookName* name);

    void DrawGround(Painter& painter, int variant, Vector2 center, Vector2 size, bool hasDetails) const override;
    void DrawEdges(Painter& painter, const std::array<const TileLook*, 8>& around, int variant, Vector2 center,
                   Vector2 size) const override;
    bool HasThing() const override { return Prop.has_value(); }
    TileStep Way() const override { return Prop ? WayOf(*Prop) : TileStep(); }
    bool IsBlock() const override { return Prop && FillsTile(*Prop); }
    bool IsJoint() const override;
    float Forward() const override { return Prop == PropKind::Tower ? 1.1f : 0; }
    void DrawThing(Painter& painter, const ThingOnTile& thing) const override;
    // Draws what stands on the block. blockScale: the scale of the block, from which its height follows.
    void DrawUpon(Painter& painter, int variant, Vector2 foot, float blockScale, float scale,
                  const Color& tint = Color::White) const;
    uint8_t MovementAt(int x, int y, float time) const override;
    void DrawStir(Painter& painter, int variant, uint8_t movement, Vector2 center, float scale) const override;
    CoveredArea Cover() const override;
    std::optional<Color> Shine(int variant) const override;
};
