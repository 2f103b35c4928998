// The time that is left on a map, and the way out of it.
#pragma once

#include "engine/Component.h"

class BSUI_TimeOut : public Component {
public:
    void MapCheck(); // shows itself on maps with a time limit
};
