// What the player sees of a blow that is about to hit the ground: a red square, which gets redder from its middle until
// the blow comes; in it a green one where nobody is hit, which stays free of red, and an arrow over what protects that
// place, such as a torch.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "protocol/StruckGround.h"

class LineRenderer;

class DangerMarks {
public:
    void Show(const StruckGround& struck, const Int3& around, const Int3& light); // light: the middle of the green one
    void PointTo(const Vector3& place);
    void Step(float part); // each frame; part: how much of the time until the blow has passed, 0 to 1
    void Remove();

private:
    void MoveArrow();

    Int3 middle; // of the ground that is hit
    // Corners of that ground, and of what stays free of red in it: at first only the middle. In tiles from there.
    List<Vector2> whole, calm{Vector2()};
    Ref<LineRenderer> edge, filling, safe, arrow; // null if they aren't needed
    Vector3 arrowAt;
};
