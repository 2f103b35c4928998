// Lines in the world.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class LineRenderer : public Component {
public:
    List<Vector3> Points;
    bool InWorldSpace = true; // else the points are relative to the object, and move with it
    float Width = 0.1f;       // in units of the world
    Color Tint;
    bool IsClosed = false;  // the last point is joined to the first
    Color Fill{0, 0, 0, 0}; // the area inside a closed line
    float Nearer = 0;       // is drawn as if it were so much nearer, so that it covers what is just in front of it
    Vector3 Place(const Vector3& point) const; // where one of these points lies in the world

    LineRenderer() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};

// A trail behind something that moves, such as a sword.
class TrailRenderer : public Component {
public:
    float Lifetime = 0.3f; // seconds for which each part of it is visible
    float Width = 0.2f;    // in units of the world
    Color Tint;

    void Clear();
    struct Mark {
        Vector3 Point;
        double Since; // game time
    };
    const std::vector<Mark>& Marks() const { return marks; } // the oldest first

protected:
    void Enabled() override;
    void Disabled() override;
    void LateStep() override;

private:
    std::vector<Mark> marks;
};
