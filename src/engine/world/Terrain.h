// Flat ground in the form of a rectangle. It begins at the place of its object and extends along x and z. Turning and
// scaling the object change nothing.
#pragma once

#include "engine/world/Collider.h"

class Terrain : public Collider {
public:
    Vector2 Size{768, 768}; // in world units along x and z

    // Height of the ground at a point of the world. Nothing outside of the terrain.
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
