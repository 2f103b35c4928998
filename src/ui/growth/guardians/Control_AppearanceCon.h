// The look of a divine beast or a transform, and which one is worn.
#pragma once

#include "engine/Component.h"

class Control_AppearanceCon : public Component {
public:
    void SetSkinIndex(int index);
    void AwakenResult(int iIndex);
};
