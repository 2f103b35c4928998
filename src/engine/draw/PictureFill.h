// How a picture shows an amount, as a gauge does: only a part of it is visible, which begins at one side.
#pragma once

enum class PictureFill {
    None, // the whole picture, whatever the amount
    FromLeft,
    FromRight,
    FromBottom,
    FromTop,
    Clockwise, // like the hand of a clock, beginning at the top
    Counterclockwise,
};
