/*
 * Answers collider queries for a level rectangle by plain arithmetic. HeightAt makes the only test
 * of the borders, and HeightBelow and Meets both rely on it, so a downward probe and a slanted ray
 * agree on where the ground ends.
 */
#include "engine/world/Terrain.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/world/Shown.h"

COMPONENT(Terrain, Collider, FIELDS(Size), ACTIONS())

void Terrain::Enabled() {
    Collider::Enabled();
    Shown<Terrain>::Add(this);
}
void Terrain::Disabled() {
    Collider::Disabled();
    Shown<Terrain>::Remove(this);
}

std::optional<float> Terrain::HeightAt(float worldX, float worldZ) const {
    const Vector3 corner = Object().Position();
    const float x = worldX - corner.X, z = worldZ - corner.Z;
    return x >= 0 && z >= 0 && x <= Size.X && z <= Size.Y ? std::optional(corner.Y) : std::nullopt;
}

std::optional<float> Terrain::HeightBelow(const Ray& down, float length) const {
    std::optional<float> height = HeightAt(down.Origin.X, down.Origin.Z);
    // Without ground the depth is -1, which the next line rejects just like an origin that lies
    // under the ground.
    float depth = height ? down.Origin.Y - *height : -1;
    return depth >= 0 && depth <= length ? height : std::nullopt;
}

bool Terrain::Meets(const Ray& ray, float length, RayHit& hit) const {
    // Leaving here also keeps a zero out of the division below. With the ground at 0, an origin at
    // 10 and a direction of -0.5, the distance is 20.
    if (ray.Direction.Y >= 0) return false; // the ray comes from below or runs level
    const float distance = (Object().Position().Y - ray.Origin.Y) / ray.Direction.Y;
    const Vector3 point = ray.At(distance);
    if (distance < 0 || distance > length || !HeightAt(point.X, point.Z)) return false;
    hit.Distance = distance;
    hit.Point = point;
    hit.Normal = Vector3::Up;
    return true;
}

Collider::Box Terrain::WorldBox() const {
    const Vector3 corner = Object().Position();
    return {corner, corner + Vector3(Size.X, 0, Size.Y)};
}
