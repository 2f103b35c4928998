// A ray from a point in one direction, and what it hits.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class Collider;
class SceneObject;

struct Ray {
    Vector3 Origin, Direction = Vector3::Forward; // Direction has length 1
    Ray() = default;
    Ray(const Vector3& origin, const Vector3& direction) : Origin(origin), Direction(direction.Normalized()) {}
    Vector3 At(float distance) const { return Origin + Direction * distance; }
};

struct RayHit {
    Vector3 Point, Normal;
    float Distance = 0;
    Ref<Collider> Hit;
    Ref<SceneObject> Object; // the object of that collider
};
