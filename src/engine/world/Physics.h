// Rays through the world. A mask names the layers that count; see Layers. A change of an object's layer counts from the
// next frame on.
#pragma once

#include "engine/Containers.h"
#include "engine/world/Ray.h"

class Collider;

class Physics {
public:
    static constexpr uint32_t AllLayers = ~0u;
    static constexpr float Unlimited = std::numeric_limits<float>::infinity();

    static std::optional<RayHit> Nearest(const Ray& ray, float length = Unlimited, uint32_t layers = AllLayers);
    // Everything on the way, nearest first; one hit for each collider.
    static List<RayHit> All(const Ray& ray, float length = Unlimited, uint32_t layers = AllLayers);
    // What lies straight below a point. The quick way to ask for the ground.
    static std::optional<RayHit> Below(const Vector3& point, float length = Unlimited, uint32_t layers = AllLayers);
    // Only the height of what lies below; asked for every walking figure in every frame.
    static std::optional<float> HeightBelow(const Vector3& point, float length, uint32_t layers);

private:
    friend class Collider;
    static void Add(Collider* collider);
    static void Remove(Collider* collider);
    static void Refresh(); // once a frame: takes over the layers that have changed
    static void RunTriggers();
    struct Change; // somebody has come into a trigger, or has left it
    static void NoteChanges(Collider& trigger, const std::vector<Collider*>& touching, std::vector<Change>& changes);
};
