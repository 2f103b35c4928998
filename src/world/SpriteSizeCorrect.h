// Keeps a mask as high as a rectangle of the interface.
#pragma once

#include "engine/Component.h"

class RectTransform;

class SpriteSizeCorrect : public Component {
public:
    Ref<SceneObject> m_Transform_Mask; // its own object when left out
    Ref<RectTransform> m_RectTransform_Target;
    float m_fTargetSizeY = 0; // the height that the mask fits now

protected:
    // --- (SpriteSizeCorrect.cpp)
    void Enabled() override;
    void Step() override;
};
