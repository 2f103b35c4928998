// How a picture shows an amount, as gauges do: only that part of it is seen.
#pragma once

enum class PictureFill {
    None, // all of it, whatever the amount
    FromLeft,
    FromRight,
    FromBottom,
    FromTop,
    Clockwise, // from the top on
    Counterclockwise,
};
