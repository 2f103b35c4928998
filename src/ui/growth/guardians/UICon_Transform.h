// The transforms.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

class UICon_Transform : public UICon {
public:
    void UpdateTransform_Badge(); // the dots of its tabs

    Ref<Text> _Text_AwakenPoint;
};

class Control_TransformInfo_Combine : public UICon {
public:
    void UpdateList();
    void SetSkinItem();
    void ReClickListItem();
};

// Makes a transform out of several.
class TransformSynthesisCon : public UICon {
public:
    void ResetSynthesisList();
    void SynthesisNetworkResult(std::span<const int> Id);

    bool bCombine = false; // an answer is awaited
};
