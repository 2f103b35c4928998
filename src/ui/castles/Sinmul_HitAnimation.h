// The flash of a sacred object that is hit.
#pragma once

#include "engine/Component.h"

class Sinmul_HitAnimation : public Component {
public:
    void HitAnimation();
};
