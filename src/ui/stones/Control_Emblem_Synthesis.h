// Makes one emblem out of several.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

class Control_Emblem_Synthesis : public Component {
public:
    void SynthesisNetworkResult(const SP_EMBLEM_COMBINE& answer);
};
