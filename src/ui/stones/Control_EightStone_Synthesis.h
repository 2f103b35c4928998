// Makes one eight stone out of several.
#pragma once

#include "engine/Component.h"

#include <span>

class Control_EightStone_Synthesis : public Component {
public:
    void ResetSynthesisList();
    void SynthesisNetworkResult(std::span<const int> made);

    bool bCombine = false; // an answer is awaited
};
