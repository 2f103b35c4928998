// Makes one zodiac stone out of several.
#pragma once

#include "engine/Component.h"

#include <span>

class ZodiacSynthesisCon : public Component {
public:
    void Synthesis(); // tries again
    void SynthesisNetworkResult(std::span<const int> made);
};
