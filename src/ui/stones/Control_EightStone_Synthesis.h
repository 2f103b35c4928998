// Makes one eight stone out of several.
#pragma once

#include "engine/Component.h"

#include <span>

class ListItem_EightStone;

class Control_EightStone_Synthesis : public Component {
public:
    void Open();
    void Close();
    void AddPageData(const Ref<ListItem_EightStone>& row); // lays one of its stones
    void PageReset_Combine();                              // gives back what was laid
    void ResetSynthesisList();
    void SynthesisNetworkResult(std::span<const int> made);

    bool bCombine = false; // an answer is awaited
};
