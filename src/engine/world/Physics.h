// Finds out what rays in the world hit. A mask says which layers count (see Layers). If an object's layer changes, this
// counts from the next frame on.
#pragma once

#include "engine/Containers.h"
#include "engine/world/Ray.h"

class Collider;

class Physics {
public:
    static constexpr uint32_t AllLayers = ~0u;
    static constexpr float Unlimited = std::numeric_limits<float>::infinity();

    static std::optional<RayHit> Nearest(const Ray& ray, float length = Unlimited, uint32_t layers = AllLayers);
    // Everything that the ray hits, the nearest first. Each collider is only hit once.
    static List<RayHit> All(const Ray& ray, float length = Unlimited, uint32_t layers = AllLayers);
    // What is straight below a point. It is the quickest way to find the ground.
    static std::optional<RayHit> Below(const Vector3& point, float length = Unlimited, uint32_t layers = AllLayers);
    // Only the height of what is below. It is called for each walking figure in each frame.
    static std::optional<float> HeightBelow(const Vector3& point, float length, uint32_t layers);

private:
    friend class Collider;
    static void Add(Collider* collider);
    static void Remove(Collider* collider);
    static void Refresh(); // once in each frame: notices changed layers
    static void RunTriggers();
    struct Change; // a collider has entered or left a trigger
    static void NoteChanges(Collider& trigger, const std::vector<Collider*>& touching, std::vector<Change>& changes);
};
