#include "world/Model.h"

#include "engine/NotBuilt.h"
#include "engine/world/Animator.h"
#include "engine/world/Material.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/Renderer.h"
#include "world/HorseModel.h"

COMPONENT(Model, Component,
          FIELDS(_Animator, _OtherAnimator, _Renderers, _HorseModel, _Attack1Effect, _Attack2Effect, _Skill1Effect,
                 _Skill2Effect, _MoveEffect, _Idle1Effect, _Idle2Effect, _Idle3Effect, _AliveEffect,
                 _HitHighlightColor_ZeroPlus, _HitHighlightColor_One, _HitHighlightPower_Zero, _HitHighlightPower_One,
                 _HitHighlightChance, MunpaFlag, TargetTexture),
          ACTIONS())

int Model::_outlineLayer = -1;

[[gnu::weak]] void Model::SetColorOpacity(float) {
    NotBuilt("Model::SetColorOpacity");
}

[[gnu::weak]] void Model::SetOpacity(float) {
    NotBuilt("Model::SetOpacity");
}

[[gnu::weak]] void Model::SetDissolveColor(const Color&) {
    NotBuilt("Model::SetDissolveColor");
}

[[gnu::weak]] void Model::SetDissolveAmount(float) {
    NotBuilt("Model::SetDissolveAmount");
}

[[gnu::weak]] void Model::SetAfterimage() {
    NotBuilt("Model::SetAfterimage");
}

[[gnu::weak]] void Model::SetRenderQueue(int) {
    NotBuilt("Model::SetRenderQueue");
}

[[gnu::weak]] void Model::CutOutOnOff(bool) {
    NotBuilt("Model::CutOutOnOff");
}

[[gnu::weak]] void Model::ClickObject(bool, bool) {
    NotBuilt("Model::ClickObject");
}

[[gnu::weak]] void Model::ChangeOutlineColor(bool) {
    NotBuilt("Model::ChangeOutlineColor");
}

[[gnu::weak]] void Model::SetPlayer(bool) {
    NotBuilt("Model::SetPlayer");
}

[[gnu::weak]] void Model::ChangeFlagImage() {
    NotBuilt("Model::ChangeFlagImage");
}

[[gnu::weak]] void Model::SetRide(bool) {
    NotBuilt("Model::SetRide");
}

[[gnu::weak]] void Model::SetIdleType(float) {
    NotBuilt("Model::SetIdleType");
}

[[gnu::weak]] void Model::CopyModel(const Ref<Model>&) {
    NotBuilt("Model::CopyModel");
}

[[gnu::weak]] void Model::EffectOn(MODEL_EFFECT_TYPE) {
    NotBuilt("Model::EffectOn");
}

[[gnu::weak]] void Model::EffectOff(MODEL_EFFECT_TYPE) {
    NotBuilt("Model::EffectOff");
}

[[gnu::weak]] void Model::EffectAllOff() {
    NotBuilt("Model::EffectAllOff");
}

[[gnu::weak]] void Model::SetAlive(bool) {
    NotBuilt("Model::SetAlive");
}

[[gnu::weak]] void Model::SetAngle(float) {
    NotBuilt("Model::SetAngle");
}

[[gnu::weak]] void Model::ResetAngle(float) {
    NotBuilt("Model::ResetAngle");
}

[[gnu::weak]] void Model::Initialize() {
    NotBuilt("Model::Initialize");
}

[[gnu::weak]] std::string Model::GetDebugName() {
    NotBuilt("Model::GetDebugName");
    return {};
}

[[gnu::weak]] void Model::Created() {
    NotBuilt("Model::Created");
}

[[gnu::weak]] void Model::Enabled() {
    NotBuilt("Model::Enabled");
}

[[gnu::weak]] void Model::Disabled() {
    NotBuilt("Model::Disabled");
}

[[gnu::weak]] void Model::CheckInit() {
    NotBuilt("Model::CheckInit");
}

[[gnu::weak]] void Model::SetOutlineLayer() {
    NotBuilt("Model::SetOutlineLayer");
}

[[gnu::weak]] std::shared_ptr<Material> Model::GetPooledMaterial(const std::shared_ptr<Material>&) {
    NotBuilt("Model::GetPooledMaterial");
    return {};
}

[[gnu::weak]] std::shared_ptr<Material> Model::FindMaterialByShader(const std::string&) {
    NotBuilt("Model::FindMaterialByShader");
    return {};
}
