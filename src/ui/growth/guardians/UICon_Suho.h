// The divine beasts, which the player knows as guardians.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

class UICon_Suho : public UICon {
public:
    void UpdateSuho_Badge(); // the dots of its tabs

    Ref<Text> _Text_AwakenPoint;
};

class Control_SuhoInfo_Combine : public UICon {
public:
    void UpdateList();
    void SetSkinItem();
};

// Makes a divine beast out of several.
class SuhoSynthesisCon : public UICon {
public:
    void ResetSynthesisList();
    void SynthesisNetworkResult(std::span<const int> Id);

    bool bCombine = false; // an answer is awaited
};
