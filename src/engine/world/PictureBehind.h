// The second picture that some effects need, such as a blur: what they change is drawn there first. It has the same
// size as the first one. It is kept, since getting so much memory can hold up a frame, and in a fight there is such an
// effect with every other blow.
#pragma once

#include "engine/Standard.h"

class Painter;

class PictureBehind {
public:
    PictureBehind();
    ~PictureBehind();
    // Gets the memory ahead of time. False if it is there already.
    bool Prepare(const Painter& painter);
    // For each frame. Returns where to draw what the effects change: in the second picture if there are effects, else
    // with the painter itself. Either picture may show an older frame, so clear whatever you draw in.
    Painter& Begin(Painter& painter, bool hasEffects);

private:
    void SwapWith(Painter& painter);

    std::unique_ptr<Painter> behind;
    bool isUsed = false; // whether the last frame had effects
};
