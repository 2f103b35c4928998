#include "world/AnimationEventListener.h"

#include "engine/template/Optional.h"
#include "map/EffectEndEvent.h"
#include "world/Character.h"
#include "world/Model.h"

COMPONENT(AnimationEventListener, Component, FIELDS(), ACTIONS(CallEffect, CallEffectAlignedToModel))
OPTIONAL(AnimationEventListener, CallEffect, CallEffectAlignedToModel) // called by name, from clips in content packs

// Models are pooled and change their owner, so the owner is looked up each time.
void AnimationEventListener::CallEffect(const std::string& effectName) {
    if (const auto owner = Object().GetComponentInParent<Character>()) Show(owner, effectName, owner->Object());
}

void AnimationEventListener::CallEffectAlignedToModel(const std::string& effectName) {
    const auto owner = Object().GetComponentInParent<Character>();
    const auto model = Object().GetComponentInParent<Model>();
    if (owner && model) Show(owner, effectName, model->Object());
}

void AnimationEventListener::Show(const Ref<Character>& owner, const std::string& name, const SceneObject& at) {
    Game().OutPoolEffect(owner, name, at.Position(), at.Rotation().EulerAngles(), Vector3::One, true);
}
