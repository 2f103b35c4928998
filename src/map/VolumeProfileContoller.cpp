/*
 * Copies the values of two picture effects into the profile of their volume every frame, in
 * LateStep. Each value passes through Write, which keeps it in range and decides between it and
 * the usual one. Anything else written to these settings of the profile is therefore overwritten a
 * frame later.
 */
#include "map/VolumeProfileContoller.h"

#include "engine/ClassInfo.h"
#include "engine/world/PostProcessing.h"

COMPONENT(VolumeProfileContoller, Component, FIELDS(_Volume), ACTIONS())
COMPONENT(VolumeProfileContoller_Bloom, Component, FIELDS(_Volume), ACTIONS())

namespace {
// A profile as it is when nobody has set anything; it supplies the usual values.
const VolumeProfile usualEffects{};

void Write(float& to, ClampValue& value, float least, float most, float usual) {
    // The range is applied to the stored value itself, even while it is switched off: a scale of 7
    // becomes 5 and stays 5.
    value._Value = std::clamp(value._Value, least, most);
    to = value._bState ? value._Value : usual;
}
} // namespace

void VolumeProfileContoller::LateStep() {
    if (!_Volume) return;
    auto& effect = _Volume->Profile->LensDistortion;
    const auto& usual = usualEffects.LensDistortion;
    // The centre has no real limit, only that of a float.
    constexpr float far = std::numeric_limits<float>::max();
    Write(effect.Intensity, _LensDistortion._Intensity, -1, 1, usual.Intensity);
    Write(effect.XMultiplier, _LensDistortion.xMultiplier, 0, 1, usual.XMultiplier);
    Write(effect.YMultiplier, _LensDistortion.yMultiplier, 0, 1, usual.YMultiplier);
    Write(effect.Scale, _LensDistortion.scale, 0.01f, 5, usual.Scale);
    Write(effect.CenterX, _LensDistortion.centerX, -far, far, usual.CenterX);
    Write(effect.CenterY, _LensDistortion.centerY, -far, far, usual.CenterY);
}

void VolumeProfileContoller_Bloom::LateStep() {
    if (!_Volume) return;
    auto& effect = _Volume->Profile->Bloom;
    const auto& usual = usualEffects.Bloom;
    constexpr float most = std::numeric_limits<float>::max();
    Write(effect.Intensity, _Bloomdata._Intensity, 0, most, usual.Intensity);
    Write(effect.Threshold, _Bloomdata._thredhold, 0, most, usual.Threshold);
}
