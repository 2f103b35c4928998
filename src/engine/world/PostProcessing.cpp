#include "engine/world/PostProcessing.h"

#include "engine/ClassInfo.h"
#include "engine/world/Shown.h"

COMPONENT(PostProcessing, Component, FIELDS(Profile, IsOverAll), ACTIONS())

float VolumeEffect::Get(const std::string& value, float usual) const {
    const Value* found = Values.Find(value);
    return found && found->Holds ? found->Number : usual;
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
const VolumeEffect* VolumeProfile::FindActive(const std::string& name) const {
    const VolumeEffect* effect = Effects.Find(name);
    return effect && effect->IsActive ? effect : nullptr;
}
std::shared_ptr<VolumeProfile> VolumeProfile::CreateFull(std::string name) {
    auto profile = std::make_shared<VolumeProfile>();
    profile->Name = std::move(name);
    for (const char* effect : {"MotionBlur", "DepthOfField", "GrayScale", "SideBlur", "FilmGrain", "Vignette",
                               "ChromaticAberration", "LensDistortion", "Bloom"})
        profile->Effects.Add(effect, {});
    for (const char* effect : {"Vignette", "LensDistortion", "Bloom"}) profile->Find(effect)->IsActive = true;
    return profile;
}

PostProcessing::PostProcessing() : Component(Steps::None), Profile(VolumeProfile::CreateFull()) {}

void PostProcessing::Enabled() {
    Shown<PostProcessing>::Add(this);
}
void PostProcessing::Disabled() {
    Shown<PostProcessing>::Remove(this);
}
VolumeProfile* PostProcessing::OverAll() {
    for (const PostProcessing* each : Shown<PostProcessing>::All())
        if (each->IsOverAll) return each->Profile.get();
    return nullptr;
}
