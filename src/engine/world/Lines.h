// Lines in the world.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class LineRenderer : public Component {
public:
    List<Vector3> Points;
    bool InWorldSpace = true;
    float StartWidth = 0.1f, EndWidth = 0.1f;
    Color StartColor, EndColor;
    bool IsClosed = false;
    Color Fill{0, 0, 0, 0};         // of what a closed one surrounds
    float Nearer = 0;               // than it is: lies over what stands that far before it
    Vector3 Place(int index) const; // of a point, in the world

    LineRenderer() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};

// Drawn behind something that moves, such as a sword.
class TrailRenderer : public Component {
public:
    float Lifetime = 0.3f; // seconds that a part of it is seen
    bool IsEmitting = true;
    float Width = 0.2f;
    Color Tint;

    void Clear();
    struct Mark {
        Vector3 Point;
        double Since;
    };
    const std::vector<Mark>& Marks() const { return marks; } // the oldest first

protected:
    void Enabled() override;
    void Disabled() override;
    void LateStep() override;

private:
    std::vector<Mark> marks;
};
