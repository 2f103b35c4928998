#include "world/SpriteSizeCorrect.h"

#include "engine/ui/RectTransform.h"

COMPONENT(SpriteSizeCorrect, Component, FIELDS(m_Transform_Mask, m_RectTransform_Target, m_fTargetSizeY), ACTIONS())

void SpriteSizeCorrect::Enabled() {
    if (!m_Transform_Mask) m_Transform_Mask = &Object();
    if (m_RectTransform_Target) Step();
}

void SpriteSizeCorrect::Step() {
    float height = m_RectTransform_Target->Height();
    if (height == m_fTargetSizeY || height <= 0) return;
    // The first height is the one that the mask was made for.
    if (m_fTargetSizeY > 0) {
        Vector3 scale = m_Transform_Mask->LocalScale();
        m_Transform_Mask->SetLocalScale({scale.X, scale.Y * height / m_fTargetSizeY, scale.Z});
    }
    m_fTargetSizeY = height;
}
