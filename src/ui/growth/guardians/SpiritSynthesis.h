// Makes a guardian or a transform out of several.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

class SynthesisFailReward;

class SpiritSynthesis : public UICon {
public:
    void OpenSound() override {}
    virtual void AddPageData(int index); // one copy of it becomes material
    virtual void PageReset_Combine();    // gives all material back, without listing anew

    Ref<SynthesisFailReward> Control_SynthesisBouns;
    bool bCombine = false; // an answer is awaited
};

class SuhoSynthesisCon : public SpiritSynthesis {
public:
    void ResetSynthesisList();
    void SynthesisNetworkResult(std::span<const int> Id);
};

class TransformSynthesisCon : public SpiritSynthesis {
public:
    void ResetSynthesisList();
    void SynthesisNetworkResult(std::span<const int> Id);
};
