// Shapes that rays hit and that triggers notice. Hidden and disabled ones don't count. They stand where their object
// stands at the moment of asking. The base itself has no shape: rays miss it.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/Math.h"
#include "engine/world/Ray.h"

class Collider : public Component {
public:
    // A trigger lets rays through and notices who comes and goes, once a frame, by the boxes that surround the shapes.
    // Both sides hear of it, the trigger and the other one. Who is hidden inside has left; a trigger that is hidden
    // itself says nothing more.
    bool IsTrigger = false;
    Handlers<Collider&> Entered, Left;

    // The nearest hit no further than `length`.
    virtual bool Meets(const Ray& ray, float length, RayHit& hit) const;
    // Surrounds the shape in the world.
    struct Box {
        Vector3 Min, Max;
    };
    virtual Box WorldBox() const;

    Collider() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;

private:
    friend class Physics;
    static bool Overlap(const Box& a, const Box& b);
    // Where a ray straight down ends; the ground has a quicker way than Meets.
    virtual std::optional<float> HeightBelow(const Ray& down, float length) const;
    virtual bool NoticesTriggers() const { return true; }

    std::vector<Ref<Collider>> inside; // only of triggers
    int layer = -1;                    // the one it is listed under; below 0 it doesn't count
};

class BoxCollider : public Collider {
public:
    Vector3 Center, Size = Vector3::One;
    bool Meets(const Ray& ray, float length, RayHit& hit) const override;
    Box WorldBox() const override;
};

// Stands upright: a cylinder with round ends, never shorter than its two ends.
class CapsuleCollider : public Collider {
public:
    Vector3 Center;
    float Radius = 0.5f, Height = 2;
    bool Meets(const Ray& ray, float length, RayHit& hit) const override;
    Box WorldBox() const override;
};

// An area on the ground plan, of any height: x along world x, y along world z. Only triggers notice it.
class FlatCollider : public Collider {
public:
    Vector2 Offset, Size{1, 1};
    bool Meets(const Ray&, float, RayHit&) const override { return false; }
    Box WorldBox() const override;
};
