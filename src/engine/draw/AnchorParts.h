// Where a TextAnchor is in a box: 0, 0 is the upper left corner, 1, 1 the lower right one, and 0.5, 0.5 the middle.
#pragma once

#include "engine/draw/TextLayout.h"

inline Vector2 PartsOf(TextAnchor anchor) {
    const int place = static_cast<int>(anchor); // anchors are numbered from the upper left, three in each row
    return {static_cast<float>(place % 3) / 2, static_cast<float>(place / 3) / 2};
}
inline TextAnchor AnchorAt(Vector2 parts) {
    return static_cast<TextAnchor>(std::lround(parts.Y * 2) * 3 + std::lround(parts.X * 2));
}
