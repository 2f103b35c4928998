/*
 * Controls how a model in the field looks: flashes, opacity, dissolving, outline, overlay,
 * particle effects and the neck of a mount. Most changes of look go two ways: to the materials
 * through art, and into a field such as flash, opacity, dissolved or mark, followed by
 * ShowOnFigure. A change to one way usually needs the same in the other. Effects are lists of
 * particle systems chosen by type, and the idle ones also by _IdleType.
 */
#include "world/Model.h"

#include "art/field/Figure.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/template/Optional.h"
#include "engine/world/Animator.h"
#include "engine/world/Lines.h"
#include "engine/world/Material.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/Renderer.h"
#include "world/HorseModel.h"

COMPONENT(Model, Component,
          FIELDS(_Animator, _OtherAnimator, _Renderers, _HorseModel, _Attack1Effect, _Attack2Effect, _Skill1Effect,
                 _Skill2Effect, _MoveEffect, _Idle1Effect, _Idle2Effect, _Idle3Effect, _AliveEffect,
                 _HitHighlightColor_ZeroPlus, _HitHighlightColor_One, _HitHighlightPower_Zero, _HitHighlightPower_One,
                 _HitHighlightChance, MunpaFlag, TargetTexture),
          ACTIONS(ChangeFlagImage))
OPTIONAL(Model, ChangeFlagImage) // for clips

namespace {
// Lists may have empty places, which are passed over here and in StopAll.
void PlayAll(const List<Ref<ParticleSystem>>& effects) {
    for (const Ref<ParticleSystem>& effect : effects)
        if (effect) effect->Play();
}
void StopAll(const List<Ref<ParticleSystem>>& effects) {
    for (const Ref<ParticleSystem>& effect : effects)
        if (effect) effect->Stop();
}

Color RingColor(bool isOurSide) { // around a chosen figure
    return isOurSide ? Color{0.35f, 0.65f, 1, 0.9f} : Color{1, 0.3f, 0.25f, 0.9f};
}
std::shared_ptr<Material> OutlineMaterial(bool isOurSide) {
    if (!GameMain::Instance) return nullptr;
    return isOurSide ? Game()._ClickableMaterialBlue : Game()._ClickableMaterialRed;
}
} // namespace

void Model::Created() {
    figure = GetComponent<Figure>();
    art.CheckInit();
    art.ChooseLayer();
    // Trails that are already assigned are kept; the children are searched only if there are none.
    if (_AraTrails.Empty()) _AraTrails = Object().GetComponentsInChildren<TrailRenderer>(true);
}

void Model::Enabled() {
    // Disabled has given the art back, so it is prepared again each time the model is shown, not
    // just in Created.
    art.CheckInit();
    _prevHitT = 0;
    _hitFlashPassed = true;
    // Otherwise a trail could stretch from where the model was last shown to its new place.
    for (const Ref<TrailRenderer>& trail : _AraTrails)
        if (trail) trail->Clear();
}

void Model::Disabled() {
    art.GiveBack();
}

// Decides once per flash whether it is seen. For strengths 0, 0.5, 1, 0.3, 0 there is one roll, at
// 0.5, and its result holds until the strength is back at 0.
void Model::RollForFlash(float strength) {
    constexpr float Never = 0.0001f, Always = 0.9999f;
    const bool begins = strength > 0 && _prevHitT <= 0;
    _prevHitT = strength;
    if (begins) {
        const float chance = _HitHighlightChance;
        // Chances close to 0 or 1 are settled without a roll; a roll of exactly 0 would otherwise
        // pass even a chance of 0.
        _hitFlashPassed = chance >= Always || (chance > Never && Random::Value() <= chance);
    } else if (strength <= 0) {
        // Lets the reset through even after a failed roll, so that SetColorOpacity can always
        // write the colours of rest.
        _hitFlashPassed = true;
    }
}

void Model::SetColorOpacity(float Opacity) {
    const float t = Clamp01(Opacity);
    RollForFlash(t);
    // A flash that lost its roll leaves materials and figure untouched.
    if (!_hitFlashPassed) return;
    // At 0 the colour is plain white, not _HitHighlightColor_ZeroPlus, which is where the blend
    // starts just above 0.
    Color color = t > 0 ? Color::Lerp(_HitHighlightColor_ZeroPlus, _HitHighlightColor_One, t) : Color::White;
    float power = Lerp(_HitHighlightPower_Zero, _HitHighlightPower_One, t);
    art.ChangeMaterials([&](Material& material) {
        if (material.Has("_HighlightColor")) material.SetColor("_HighlightColor", color);
        if (material.Has("_HighlightColorPower")) material.SetFloat("_HighlightColorPower", power);
    });
    constexpr float tinge = 0.4f; // a figure that is red all over can't be made out
    // At t = 0.5 the figure goes 0.2 of the way from white to the colour.
    flash = Color::Lerp(Color::White, color, t * tinge);
    ShowOnFigure();
}

void Model::SetOpacity(float Opacity) {
    art.ChangeMaterials([&](Material& material) {
        if (material.Has("_Opacity")) material.SetFloat("_Opacity", Opacity);
    });
    opacity = Opacity;
    ShowOnFigure();
}

// Unlike the amount, the colour goes to the materials alone; nothing is kept for the figure.
void Model::SetDissolveColor(const Color& color) {
    art.ChangeMaterials([&](Material& material) {
        if (material.Has("_Glow_Color")) material.SetColor("_Glow_Color", color);
    });
}

void Model::SetDissolveAmount(float Amount) {
    art.ChangeMaterials([&](Material& material) {
        if (material.Has("_Cutout")) material.SetFloat("_Cutout", Amount);
    });
    dissolved = Amount;
    ShowOnFigure();
}

void Model::SetAfterimage() {
    if (!GameMain::Instance) return;
    art.ShowOnly(Game()._AfterimageMaterial);
    // Shares the field with the hit flash, so a later SetColorOpacity that gets past its roll
    // replaces this tint.
    flash = {0.6f, 0.8f, 1, 1};
    ShowOnFigure();
}

void Model::SetRenderQueue(int RenderQueue) {
    art.SetRenderQueue(RenderQueue);
}
void Model::CutOutOnOff(bool On) {
    art.CutOutOnOff(On);
}

void Model::ClickObject(bool bClick, bool bOurSide) {
    // Choosing a model that is already chosen changes nothing, not even its colour; for another
    // side, ChangeOutlineColor is called directly.
    if (bClick == _IsClick) return;
    // Has to be set before ChangeOutlineColor, which does nothing for a model that isn't chosen.
    _IsClick = bClick;
    if (bClick) return ChangeOutlineColor(bOurSide);
    art.RemoveOutline();
    mark = Color::Clear;
    ShowOnFigure();
}
void Model::ChangeOutlineColor(bool IsOurSide) {
    if (!_IsClick) return;
    // Outline and ring take the same side, so that materials and figure agree.
    art.ShowOutline(OutlineMaterial(IsOurSide));
    mark = RingColor(IsOurSide);
    ShowOnFigure();
}

void Model::SetPlayer(bool IsPlayer) {
    // Repeated calls with the same value neither add the overlay again nor remove it twice.
    if (IsPlayer == _IsPlayer) return;
    _IsPlayer = IsPlayer;
    if (IsPlayer)
        art.ShowOverlay(GameMain::Instance ? Game()._PlayerMaterial : nullptr);
    else
        art.RemoveOverlay();
}

// Looks only at the first renderer found under MunpaFlag and returns its first material with
// exactly this shader name, or null.
std::shared_ptr<Material> Model::FindMaterialByShader(const std::string& shaderName) {
    const Ref<Renderer> cloth = MunpaFlag ? MunpaFlag->GetComponentInChildren<Renderer>(true) : nullptr;
    if (!cloth) return nullptr;
    Log::Error("{} {} 메테리얼 인스턴싱 발생", Object().Name(), shaderName); // Materials makes copies of its own
    for (const std::shared_ptr<Material>& material : cloth->Materials())
        if (material && material->Shader == shaderName) return material;
    return nullptr;
}
void Model::ChangeFlagImage() {
    const std::shared_ptr<Material> cloth = FindMaterialByShader("Shader Graphs/git_gildmark");
    if (!cloth) return;
    // The two textures are set independently: if one property is missing, that is logged and the
    // other is still set.
    if (cloth->Has("_IN_MainTex"))
        cloth->SetTexture("_IN_MainTex", TargetTexture);
    else
        Log::Error("In_MainTex 프로퍼티 못찾음!!");
    if (cloth->Has("_OUT_MainTex"))
        cloth->SetTexture("_OUT_MainTex", TargetTexture);
    else
        Log::Error("OUT_MainTex 프로퍼티 못찾음!!");
}

void Model::SetRide(bool IsRide) {
    constexpr float Saddle = -0.6f; // behind the middle of the mount
    // Sets the whole local position, so any other offset is lost, both on mounting and on
    // dismounting.
    Object().SetLocalPosition({0, 0, IsRide ? Saddle : 0});
}

void Model::SetIdleType(float IdleType) {
    // Kept even without an animator, because EffectsOf chooses the idle effects by it.
    _IdleType = IdleType;
    if (_Animator) _Animator->SetFloat("IdleType", IdleType);
}

void Model::CopyModel(const Ref<Model>& model) {
    if (!model) return;
    // The look is copied before the animators are checked, so it is taken over even if one of the
    // models has none.
    if (model->figure && figure && isClothed) figure->Look = model->figure->Look;
    if (!_Animator || !model->_Animator) return;
    const Animator& source = *model->_Animator;
    // Starts the same clip at the same phase, so both models are in the same pose. If the source
    // plays nothing, this animator is left as it is.
    if (source.Current()) _Animator->PlayFrom(source.Current().Name(), source.Current().Phase());
}

const List<Ref<ParticleSystem>>& Model::EffectsOf(MODEL_EFFECT_TYPE type) const {
    switch (type) {
    case MODEL_EFFECT_TYPE::ATTACK1: return _Attack1Effect;
    case MODEL_EFFECT_TYPE::ATTACK2: return _Attack2Effect;
    case MODEL_EFFECT_TYPE::SKILL1: return _Skill1Effect;
    case MODEL_EFFECT_TYPE::SKILL2: return _Skill2Effect;
    case MODEL_EFFECT_TYPE::MOVE: return _MoveEffect;
    // IDLE, and any value not listed, goes on to the choice by _IdleType below.
    default: break;
    }
    if (_IdleType == SecondIdle) return _Idle2Effect;
    // Compared exactly: any value other than SecondIdle and ThirdIdle, also one between them,
    // gives the first list.
    return _IdleType == ThirdIdle ? _Idle3Effect : _Idle1Effect;
}
void Model::EffectOn(MODEL_EFFECT_TYPE type) {
    PlayAll(EffectsOf(type));
}
void Model::EffectOff(MODEL_EFFECT_TYPE type) {
    if (type != MODEL_EFFECT_TYPE::IDLE) return StopAll(EffectsOf(type));
    // It may stand in another way by now than when they began.
    for (const auto* effects : {&_Idle1Effect, &_Idle2Effect, &_Idle3Effect}) StopAll(*effects);
}

void Model::EffectAllOff() {
    // _AliveEffect is not among these; it is switched by SetAlive alone.
    for (MODEL_EFFECT_TYPE type : {MODEL_EFFECT_TYPE::ATTACK1, MODEL_EFFECT_TYPE::ATTACK2, MODEL_EFFECT_TYPE::SKILL1,
                                   MODEL_EFFECT_TYPE::SKILL2, MODEL_EFFECT_TYPE::MOVE, MODEL_EFFECT_TYPE::IDLE})
        EffectOff(type);
}

void Model::SetAlive(bool IsAlive) {
    for (const Ref<ParticleSystem>& effect : _AliveEffect) {
        if (!effect) continue;
        if (IsAlive) {
            // The object is active before its effect plays, and is switched off only after the
            // effect has been stopped.
            effect->Object().SetActive(true);
            effect->Play();
        } else {
            effect->Stop();
            effect->Object().SetActive(false);
        }
    }
}

void Model::SetAngle(float Angle) {
    // Models without a _HorseModel ignore this and the two calls below, so callers needn't ask
    // whether it is a mount.
    if (_HorseModel) _HorseModel->SetAngle(Angle);
}
void Model::ResetAngle(float EndTime) {
    if (_HorseModel) _HorseModel->ResetAngle(EndTime);
}
void Model::Initialize() {
    if (_HorseModel) _HorseModel->Initialize();
}
