#include "world/Model.h"

#include "art/field/Figure.h"
#include "engine/Random.h"
#include "engine/world/Animator.h"
#include "engine/world/Lines.h"
#include "engine/world/Material.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/Renderer.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "world/CutoutSetting.h"
#include "world/HorseModel.h"
#include "world/field/MaterialPoolManager.h"

COMPONENT(Model, Component,
          FIELDS(_Animator, _OtherAnimator, _Renderers, _HorseModel, _Attack1Effect, _Attack2Effect, _Skill1Effect,
                 _Skill2Effect, _MoveEffect, _Idle1Effect, _Idle2Effect, _Idle3Effect, _AliveEffect,
                 _HitHighlightColor_ZeroPlus, _HitHighlightColor_One, _HitHighlightPower_Zero, _HitHighlightPower_One,
                 _HitHighlightChance),
          ACTIONS())

namespace {
constexpr int OutlineQueue = 2600, PlayerQueue = 1950;

bool IsPooled(const std::shared_ptr<Material>& material) {
    return material && MaterialPoolManager::IsPooled(*material);
}

void PlayAll(const List<Ref<ParticleSystem>>& effects) {
    for (const Ref<ParticleSystem>& effect : effects)
        if (effect) effect->Play();
}
void StopAll(const List<Ref<ParticleSystem>>& effects) {
    for (const Ref<ParticleSystem>& effect : effects)
        if (effect) effect->Stop();
}

void Fill(Renderer& renderer, const std::shared_ptr<Material>& material, int queue) {
    for (std::shared_ptr<Material>& slot : renderer.SharedMaterials) {
        if (material) slot = material;
        if (slot) slot->RenderQueue = queue;
    }
}

Color RingColor(bool isOurSide) { // around a chosen figure
    return isOurSide ? Color{0.35f, 0.65f, 1, 0.9f} : Color{1, 0.3f, 0.25f, 0.9f};
}
std::shared_ptr<Material> OutlineMaterial(bool isOurSide) {
    if (!GameMain::Instance) return nullptr;
    return isOurSide ? Game()._ClickableMaterialBlue : Game()._ClickableMaterialRed;
}
} // namespace

// The layer in which the outlines of models are drawn; none if models keep the layers of their templates.
static std::optional<int> SetOutlineLayer() {
    if (!TextDataHolder::InstanceCheck()) return Layers::Index("Default");
    const std::string* wish = TextDataHolder::GetTextData_Define().m_dicTextData_Define.Find("OutlineOptimize");
    const bool isWanted = !wish || *wish == "1";
    return isWanted ? std::optional(Layers::Index("OutlineObject")) : std::nullopt;
}

void Model::Created() {
    figure = GetComponent<Figure>();
    CheckInit();
    if (_AraTrails.Empty()) _AraTrails = Object().GetComponentsInChildren<TrailRenderer>(true);
    static const std::optional<int> _outlineLayer = SetOutlineLayer();
    if (!_outlineLayer) return;
    for (const Ref<Renderer>& renderer : _Renderers)
        if (renderer) renderer->Object().Layer = *_outlineLayer;
}

void Model::Enabled() {
    CheckInit();
    _prevHitT = 0;
    _hitFlashPassed = true;
    for (const Ref<TrailRenderer>& trail : _AraTrails)
        if (trail) trail->Clear();
}

void Model::Disabled() {
    if (!_materialDirty) return;
    for (int i = 0; i < _Renderers.Count(); ++i) {
        if (!_Renderers[i] || !_originMatsList.Has(i)) continue;
        List<std::shared_ptr<Material>>& now = _Renderers[i]->SharedMaterials;
        const List<std::shared_ptr<Material>>& own = _originMatsList[i];
        for (int slot = 0; slot < now.Count() && slot < own.Count(); ++slot) {
            if (now[slot] == own[slot] || !IsPooled(now[slot])) continue;
            if (GameMain::Instance && Game().MaterialPoolManager_) Game().MaterialPoolManager_->Pool(now[slot]);
            now[slot] = own[slot];
        }
    }
    _materialDirty = false;
}

void Model::CheckInit() {
    if (_initted) return;
    _initted = true;
    for (const Ref<Renderer>& renderer : _Renderers)
        _originMatsList.Add(renderer ? renderer->SharedMaterials : List<std::shared_ptr<Material>>());
}

std::shared_ptr<Material> Model::GetPooledMaterial(const std::shared_ptr<Material>& material) {
    CheckInit();
    if (IsPooled(material)) return material;
    std::shared_ptr<Material> copy;
    if (GameMain::Instance && Game().MaterialPoolManager_) copy = Game().MaterialPoolManager_->OutPool(material);
    if (!copy) copy = material->Name.find("(Clone)") == std::string::npos ? Material::Copy(*material) : material;
    _materialDirty = true;
    return copy;
}

template <typename F>
void Model::ChangeMaterials(F change) {
    for (const Ref<Renderer>& renderer : _Renderers) {
        if (!renderer) continue;
        for (std::shared_ptr<Material>& slot : renderer->SharedMaterials) {
            if (!slot) continue;
            slot = GetPooledMaterial(slot);
            change(*slot);
        }
    }
}

void Model::RollForFlash(float strength) {
    constexpr float Never = 0.0001f, Always = 0.9999f;
    const bool begins = strength > 0 && _prevHitT <= 0;
    _prevHitT = strength;
    if (begins) {
        const float chance = _HitHighlightChance;
        _hitFlashPassed = chance >= Always || (chance > Never && Random::Value() <= chance);
    } else if (strength <= 0) {
        _hitFlashPassed = true;
    }
}

void Model::SetColorOpacity(float Opacity) {
    const float t = Clamp01(Opacity);
    RollForFlash(t);
    if (!_hitFlashPassed) return;
    Color color = t > 0 ? Color::Lerp(_HitHighlightColor_ZeroPlus, _HitHighlightColor_One, t) : Color::White;
    float power = Lerp(_HitHighlightPower_Zero, _HitHighlightPower_One, t);
    ChangeMaterials([&](Material& material) {
        if (material.Has("_HighlightColor")) material.SetColor("_HighlightColor", color);
        if (material.Has("_HighlightColorPower")) material.SetFloat("_HighlightColorPower", power);
    });
    constexpr float tinge = 0.4f; // a figure that is red all over can't be made out
    flash = Color::Lerp(Color::White, color, t * tinge);
    ShowOnFigure();
}

void Model::SetOpacity(float Opacity) {
    ChangeMaterials([&](Material& material) {
        if (material.Has("_Opacity")) material.SetFloat("_Opacity", Opacity);
    });
    opacity = Opacity;
    ShowOnFigure();
}

void Model::SetDissolveColor(const Color& color) {
    ChangeMaterials([&](Material& material) {
        if (material.Has("_Glow_Color")) material.SetColor("_Glow_Color", color);
    });
}

void Model::SetDissolveAmount(float Amount) {
    ChangeMaterials([&](Material& material) {
        if (material.Has("_Cutout")) material.SetFloat("_Cutout", Amount);
    });
    dissolved = Amount;
    ShowOnFigure();
}

void Model::SetAfterimage() {
    if (!GameMain::Instance) return;
    for (const Ref<Renderer>& renderer : _Renderers)
        if (renderer)
            for (std::shared_ptr<Material>& slot : renderer->SharedMaterials) slot = Game()._AfterimageMaterial;
    flash = {0.6f, 0.8f, 1, 1};
    ShowOnFigure();
}

void Model::SetRenderQueue(int RenderQueue) {
    for (const Ref<Renderer>& renderer : _Renderers)
        if (renderer) Fill(*renderer, nullptr, RenderQueue);
}

void Model::CutOutOnOff(bool On) {
    for (const Ref<Renderer>& renderer : _Renderers) {
        if (!renderer) continue;
        for (const Ref<Component>& part : renderer->Object().Components())
            if (Ref<CutoutSetting> cutout = part.As<CutoutSetting>()) cutout->CutOutOnOff(On);
    }
}

void Model::AddCopies(List<Ref<Renderer>>& copies, const std::shared_ptr<Material>& material, int queue) {
    if (!copies.Empty()) return;
    copies.Resize(static_cast<size_t>(_Renderers.Count()));
    for (int i = 0; i < _Renderers.Count(); ++i) {
        if (!_Renderers[i]) continue;
        SceneObject& original = _Renderers[i]->Object();
        Ref<SceneObject> object = SceneObject::Copy(&original, original.Parent());
        copies[i] = object->GetComponent<Renderer>();
        if (!copies[i])
            SceneObject::Destroy(object);
        else if (material)
            Fill(*copies[i], material, queue);
    }
}
void Model::RemoveCopies(List<Ref<Renderer>>& copies) {
    for (const Ref<Renderer>& copy : copies)
        if (copy) SceneObject::Destroy(&copy->Object());
    copies.Clear();
}

void Model::ClickObject(bool bClick, bool bOurSide) {
    if (bClick == _IsClick) return;
    if (bClick)
        AddCopies(_TargetRenderers, OutlineMaterial(bOurSide), OutlineQueue);
    else
        RemoveCopies(_TargetRenderers);
    _IsClick = bClick;
    mark = bClick ? RingColor(bOurSide) : Color::Clear;
    ShowOnFigure();
}

void Model::ChangeOutlineColor(bool IsOurSide) {
    if (!_IsClick) return;
    if (std::shared_ptr<Material> material = OutlineMaterial(IsOurSide))
        for (const Ref<Renderer>& copy : _TargetRenderers)
            if (copy) Fill(*copy, material, OutlineQueue);
    mark = RingColor(IsOurSide);
    ShowOnFigure();
}

void Model::SetPlayer(bool IsPlayer) {
    if (IsPlayer == _IsPlayer) return;
    _IsPlayer = IsPlayer;
    if (!IsPlayer) return RemoveCopies(_PlayerRenderers);
    AddCopies(_PlayerRenderers, GameMain::Instance ? Game()._PlayerMaterial : nullptr, PlayerQueue);
    for (const Ref<Renderer>& copy : _PlayerRenderers)
        if (copy) copy->Object().Layer = Layers::Index("Default");
}

void Model::SetRide(bool IsRide) {
    Object().SetLocalPosition(IsRide ? Vector3(0, 0, -0.6f) : Vector3());
}

void Model::SetIdleType(float IdleType) {
    _IdleType = IdleType;
    if (_Animator) _Animator->SetFloat("IdleType", IdleType);
}

void Model::CopyModel(const Ref<Model>& model) {
    if (!model) return;
    if (model->figure && figure && isClothed) figure->Look = model->figure->Look;
    if (!_Animator || !model->_Animator) return;
    const Animator& source = *model->_Animator;
    if (source.Current()) _Animator->PlayFrom(source.Current().Name(), source.Current().Phase());
}

const List<Ref<ParticleSystem>>& Model::EffectsOf(MODEL_EFFECT_TYPE type) const {
    switch (type) {
    case MODEL_EFFECT_TYPE::ATTACK1: return _Attack1Effect;
    case MODEL_EFFECT_TYPE::ATTACK2: return _Attack2Effect;
    case MODEL_EFFECT_TYPE::SKILL1: return _Skill1Effect;
    case MODEL_EFFECT_TYPE::SKILL2: return _Skill2Effect;
    case MODEL_EFFECT_TYPE::MOVE: return _MoveEffect;
    default: break;
    }
    if (_IdleType == SecondIdle) return _Idle2Effect;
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
    for (MODEL_EFFECT_TYPE type : {MODEL_EFFECT_TYPE::ATTACK1, MODEL_EFFECT_TYPE::ATTACK2, MODEL_EFFECT_TYPE::SKILL1,
                                   MODEL_EFFECT_TYPE::SKILL2, MODEL_EFFECT_TYPE::MOVE, MODEL_EFFECT_TYPE::IDLE})
        EffectOff(type);
}

void Model::SetAlive(bool IsAlive) {
    for (const Ref<ParticleSystem>& effect : _AliveEffect) {
        if (!effect) continue;
        if (IsAlive) {
            effect->Object().SetActive(true);
            effect->Play();
        } else {
            effect->Stop();
            effect->Object().SetActive(false);
        }
    }
}

void Model::SetAngle(float Angle) {
    if (_HorseModel) _HorseModel->SetAngle(Angle);
}
void Model::ResetAngle(float EndTime) {
    if (_HorseModel) _HorseModel->ResetAngle(EndTime);
}
void Model::Initialize() {
    if (_HorseModel) _HorseModel->Initialize();
}
