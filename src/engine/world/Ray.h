// A line from a point in one direction, and what it meets.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class Collider;
class SceneObject;

struct Ray {
    Vector3 Origin, Direction = Vector3::Forward; // of length 1
    Ray() = default;
    Ray(const Vector3& origin, const Vector3& direction) : Origin(origin), Direction(direction.Normalized()) {}
    Vector3 At(float distance) const { return Origin + Direction * distance; }
};

struct RayHit {
    Vector3 Point, Normal;
    float Distance = 0;
    Ref<Collider> Hit;
    Ref<SceneObject> Object; // the collider's own
};
