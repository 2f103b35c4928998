// How a picture shows an amount, as a gauge does: only a part of it is visible, which begins at one side.
#pragma once

#include "engine/Math.h"

enum class PictureFill {
    None, // the whole picture, whatever the amount
    FromLeft,
    FromRight,
    FromBottom,
    FromTop,
    Clockwise, // like the hand of a clock, beginning at the top
    Counterclockwise,
};

// The part of a box that is visible, with y down. One that is filled in a circle is returned whole.
inline Rect FilledPart(const Rect& box, PictureFill fill, float amount) {
    const float width = box.Width * amount, height = box.Height * amount;
    switch (fill) {
    case PictureFill::FromLeft: return {box.X, box.Y, width, box.Height};
    case PictureFill::FromRight: return {box.X + box.Width - width, box.Y, width, box.Height};
    case PictureFill::FromTop: return {box.X, box.Y, box.Width, height};
    case PictureFill::FromBottom: return {box.X, box.Y + box.Height - height, box.Width, height};
    default: return box;
    }
}
