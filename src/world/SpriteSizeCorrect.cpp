/*
 * Compares the rectangle's height with the last known one and scales the mask upright by their
 * ratio.
 */
#include "world/SpriteSizeCorrect.h"

#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"

COMPONENT(SpriteSizeCorrect, Component, FIELDS(m_Transform_Mask, m_RectTransform_Target, m_fTargetSizeY), ACTIONS())

void SpriteSizeCorrect::Enabled() {
    if (!m_Transform_Mask) m_Transform_Mask = &Object();
    Step();
}
void SpriteSizeCorrect::Step() {
    const float height = m_RectTransform_Target ? m_RectTransform_Target->Height() : 0;
    if (height <= 0 || height == m_fTargetSizeY) return; // a mask without a height could never grow again
    const float before = std::exchange(m_fTargetSizeY, height);
    // With no earlier height the new one is only remembered. Later, a growth from 200 to 300 turns
    // a scale of 2 into 3.
    if (before <= 0) return;
    const Vector3& scale = m_Transform_Mask->LocalScale();
    m_Transform_Mask->SetLocalScale({scale.X, scale.Y * height / before, scale.Z});
}
