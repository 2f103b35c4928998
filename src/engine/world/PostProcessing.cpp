#include "engine/world/PostProcessing.h"

#include "engine/ClassInfo.h"

COMPONENT(PostProcessing, Component, FIELDS(Profile, Weight), ACTIONS())

float VolumeEffect::Get(const std::string& value) const {
    const Value* found = Values.Find(value);
    return found ? found->Number : 0;
}
void VolumeEffect::Set(const std::string& value, float number) {
    Values.Ensure(value).Number = number;
}
Color VolumeEffect::GetColor(const std::string& value) const {
    const Value* found = Values.Find(value);
    return found ? found->Tint : Color();
}
void VolumeEffect::SetColor(const std::string& value, const Color& tint) {
    Values.Ensure(value).Tint = tint;
}

VolumeEffect* VolumeProfile::Find(const std::string& effect) {
    return Effects.Find(effect);
}
std::shared_ptr<VolumeProfile> VolumeProfile::CreateFull(std::string name) {
    auto profile = std::make_shared<VolumeProfile>();
    profile->Name = std::move(name);
    for (const char* effect : {"MotionBlur", "DepthOfField", "GrayScale", "SideBlur", "FilmGrain", "Vignette",
                               "ChromaticAberration", "LensDistortion", "Bloom"})
        profile->Effects.Add(effect, {});
    return profile;
}

PostProcessing::PostProcessing() : Component(Steps::None), Profile(VolumeProfile::CreateFull()) {}
