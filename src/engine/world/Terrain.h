// The ground: a level rectangle. It lies on x and z from its object's place on; turning and scaling the object don't
// change it.
#pragma once

#include "engine/world/Collider.h"

class Terrain : public Collider {
public:
    Vector2 Size{768, 768}; // in world units along x and z

    // Height of the ground in the world; none beside the terrain.
    std::optional<float> HeightAt(float worldX, float worldZ) const;

    bool Meets(const Ray& ray, float length, RayHit& hit) const override;
    Box WorldBox() const override;

protected:
    void Enabled() override;
    void Disabled() override;

private:
    std::optional<float> HeightBelow(const Ray& down, float length) const override;
    bool NoticesTriggers() const override { return false; }
};
