// The base class of shapes that rays can hit and triggers notice. Hidden and disabled ones don't count. Their place is
// always that of their object. Rays never hit the base class itself, as it has no shape.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/Math.h"
#include "engine/world/Ray.h"

class Collider : public Component {
public:
    // Rays pass through a trigger. It notices which other colliders enter and leave it, once in each frame, and only
    // compares the boxes around the shapes. Both the trigger and the other collider get the event. A collider that is
    // hidden while it is inside counts as having left. A hidden trigger sends no more events.
    bool IsTrigger = false;
    Handlers<Collider&> Entered, Left;

    // Fills `hit` with the nearest hit that is no further away than `length`. False if there is none.
    virtual bool Meets(const Ray& ray, float length, RayHit& hit) const;
    // The box around the shape, in the world.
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
    // The height at which a ray straight down hits the shape. The ground overrides it with a quicker way.
    virtual std::optional<float> HeightBelow(const Ray& down, float length) const;
    virtual bool NoticesTriggers() const { return true; }

    std::vector<Ref<Collider>> inside; // the colliders that are inside; only for triggers
    int layer = -1;                    // the layer in whose list it is; -1 if it is in none
};

// An upright cylinder with round ends. If Height is too small for both ends, it is a ball.
class CapsuleCollider : public Collider {
public:
    Vector3 Center;
    float Radius = 0.5f, Height = 2;
    bool Meets(const Ray& ray, float length, RayHit& hit) const override;
    Box WorldBox() const override;
};

// An area on the ground, as if it were infinitely high, for triggers. Rays don't hit it.
class FlatCollider : public Collider {
public:
    Vector2 Size{1, 1}; // along the world's x and z; its middle is at the object
    Box WorldBox() const override;
};
