// What the player sees of a blow that is about to hit the ground: a red square that fills until the blow comes, in it a
// bright one where nobody is hit, and an arrow over what protects that place, such as a torch.
#pragma once

#include "engine/Ref.h"
#include "map/SquareOfTiles.h"

class LineRenderer;

class DangerMarks {
public:
    void Show(const SquareOfTiles& struck, const SquareOfTiles& light); // light: the bright one
    void PointTo(const Vector3& place);
    void Step(float part); // each frame; part: how much of the time until the blow has passed, 0 to 1
    void Remove();

private:
    void MoveArrow();

    SquareOfTiles hit;
    Ref<LineRenderer> edge, filling, safe, arrow; // null if they aren't needed
    Vector3 arrowAt;
};
