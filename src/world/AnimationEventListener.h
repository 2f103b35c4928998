// Shows the effects that animations call for while they play. It is on the same object as the animator.
#pragma once

#include "engine/Component.h"

class Character;

class AnimationEventListener : public Component {
public:
    void CallEffect(const std::string& effectName);               // at the character's place
    void CallEffectAlignedToModel(const std::string& effectName); // at its model, and turned like the model

    AnimationEventListener() : Component(Steps::None) {}

private:
    void Show(const Ref<Character>& owner, const std::string& name, const SceneObject& at);
};
