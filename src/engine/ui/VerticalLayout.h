// Places the children in a column, beginning at the top.
#pragma once

#include "engine/ui/LineLayout.h"

class VerticalLayout : public LineLayout {
public:
    explicit VerticalLayout(Steps steps = Steps::None) : LineLayout(Axis::Down, steps) {}
};
