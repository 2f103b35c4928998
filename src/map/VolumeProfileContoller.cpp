#include "map/VolumeProfileContoller.h"

#include "engine/ClassInfo.h"
#include "engine/world/PostProcessing.h"

COMPONENT(VolumeProfileContoller, Component, FIELDS(_Volume), ACTIONS())
COMPONENT(VolumeProfileContoller_Bloom, Component, FIELDS(_Volume), ACTIONS())

namespace {
VolumeEffect* EffectOf(const Ref<PostProcessing>& volume, const char* name) {
    return volume && volume->Profile ? volume->Profile->Find(name) : nullptr;
}
void Write(VolumeEffect& effect, const char* name, ClampValue& value, float least, float most) {
    value._Value = std::clamp(value._Value, least, most);
    VolumeEffect::Value& written = effect.Values.Ensure(name);
    written.Number = value._Value;
    written.Holds = value._bState;
}
} // namespace

void VolumeProfileContoller::LateStep() {
    VolumeEffect* effect = EffectOf(_Volume, "LensDistortion");
    if (!effect) return;
    constexpr float far = std::numeric_limits<float>::max();
    Write(*effect, "intensity", _LensDistortion._Intensity, -1, 1);
    Write(*effect, "xMultiplier", _LensDistortion.xMultiplier, 0, 1);
    Write(*effect, "yMultiplier", _LensDistortion.yMultiplier, 0, 1);
    Write(*effect, "scale", _LensDistortion.scale, 0.01f, 5);
    Write(*effect, "centerX", _LensDistortion.centerX, -far, far);
    Write(*effect, "centerY", _LensDistortion.centerY, -far, far);
}

void VolumeProfileContoller_Bloom::LateStep() {
    VolumeEffect* effect = EffectOf(_Volume, "Bloom");
    if (!effect) return;
    constexpr float most = std::numeric_limits<float>::max();
    Write(*effect, "intensity", _Bloomdata._Intensity, 0, most);
    Write(*effect, "threshold", _Bloomdata._thredhold, 0, most);
}
