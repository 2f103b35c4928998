// Stretches a mask as often as a rectangle of the interface changes its height, so that it goes on covering it.
#pragma once

#include "engine/Component.h"

class RectTransform;

class SpriteSizeCorrect : public Component {
public:
    Ref<SceneObject> m_Transform_Mask; // null: its own object
    Ref<RectTransform> m_RectTransform_Target;
    float m_fTargetSizeY = 0; // the height that the mask fits now; 0: that which the rectangle has at first

protected:
    void Enabled() override; // (SpriteSizeCorrect.cpp)
    void Step() override;
};
