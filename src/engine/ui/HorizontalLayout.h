// Places the children in a row, beginning at the left.
#pragma once

#include "engine/ui/LineLayout.h"

class HorizontalLayout : public LineLayout {
public:
    explicit HorizontalLayout(Steps steps = Steps::None) : LineLayout(Axis::Across, steps) {}
};
