// The way to a sacred object of a siege.
#pragma once

#include "engine/Component.h"

class Castle_FindPath : public Component {
public:
    void CancelFindPath();
    void SinmulDeathEffect_Clear(bool bAll);
};
