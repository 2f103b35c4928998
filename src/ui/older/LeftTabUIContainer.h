// The panel at the left of the older main screen.
#pragma once

#include "engine/Component.h"

class LeftTabUIContainer : public Component {
public:
    void SetHide(); // closes it when it is open
};
