// Turns what animations call on their way into effects. It stands beside the animator.
#pragma once

#include "engine/Component.h"

class Character;
class Model;

class AnimationEventListener : public Component {
public:
    void CallEffect(const std::string& effectName);               // where the character stands
    void CallEffectAlignedToModel(const std::string& effectName); // where its model is, and turned like that

    Ref<Character> owner; // found above it
    Ref<Model> model;

    AnimationEventListener() : Component(Steps::None) {}

private:
    void Show(const std::string& name, const SceneObject& at);
    void FindOwner();
};
