// The way to a sacred object of a siege.
#pragma once

#include "engine/Component.h"

class Castle_FindPath : public Component {
public:
    void CancelFindPath();
    // --- To one of the objects, by its place
    void CancelFindPath_Target(int iType);
    void ArrayFindPath_Target(int iType);
    void SinmulDetahEffect_On(int iType); // somebody has taken its power
    void SinmulDeathEffect_Off(int iType);
    void SinmulDeathEffect_Clear(bool bAll);
};
