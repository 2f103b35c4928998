// Where a TextAnchor stands in a box, in parts of its size: 0, 0 is the upper left corner and 1, 1 the lower right one.
#pragma once

#include "engine/draw/TextLayout.h"

inline Vector2 PartsOf(TextAnchor anchor) {
    const int place = static_cast<int>(anchor); // three in each row, from the uppermost on
    return {static_cast<float>(place % 3) / 2, static_cast<float>(place / 3) / 2};
}
inline TextAnchor AnchorAt(Vector2 parts) {
    return static_cast<TextAnchor>(std::lround(parts.Y * 2) * 3 + std::lround(parts.X * 2));
}
