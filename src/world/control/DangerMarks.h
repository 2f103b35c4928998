// What the player sees of a blow that is about to hit the ground: a red square, which gets redder from its middle until
// the blow comes; in it a green one where nobody is hit, which stays free of red, and an arrow over what protects that
// place, such as a torch.
#pragma once

#include "engine/Ref.h"
#include "map/SquareOfTiles.h"

class LineRenderer;

class DangerMarks {
public:
    void Show(const SquareOfTiles& struck, const SquareOfTiles& light); // light: the green one
    void PointTo(const Vector3& place);
    void Step(float part); // each frame; part: how much of the time until the blow has passed, 0 to 1
    void Remove();

private:
    void MoveArrow();

    SquareOfTiles hit;
    // Corners of what stays free of red, in tiles from the middle of the square that is hit.
    Vector2 calmFrom, calmTo;
    Ref<LineRenderer> edge, filling, safe, arrow; // null if they aren't needed
    Vector3 arrowAt;
};
