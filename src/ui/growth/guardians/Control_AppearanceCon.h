// The look of a guardian or a transform, and which one is worn.
#pragma once

#include "engine/Component.h"

class SpiritRow;
enum class enum_AppearanceType : int32_t;

class Control_AppearanceCon : public Component {
public:
    void Open();
    void SetSkinIndex(int index);
    void ClickListItem(const Ref<SpiritRow>& row);

    // --- After an awakening
    void AwakenResult(int iIndex);
    void SinsuAwakenSkillUpdate(int iSinsuIndex);
    void TransformAwakenSkillUpdate(int iTransformIndex);
    void AwakenEffectUpdate(enum_AppearanceType Type, int index);

    enum_AppearanceType _enum_AppearanceType{1}; // set by the layout
};
