// Moves emblems to another item.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

class Control_Emblem_Succession : public Component {
public:
    void SuccessionResult(const SP_EMBLEM_SUCCESSION& answer);
};
