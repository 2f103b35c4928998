// Makes one gem out of several.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

class Control_Gem_Synthesis : public Component {
public:
    void SynthesisNetworkResult(const SP_GEM_COMBINE& answer);
};
