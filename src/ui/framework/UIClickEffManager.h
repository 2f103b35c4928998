// The sparks of a press on something of the interface: a few that are used in turn, so that quick presses make nothing
// new.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class SpriteAnimController;

class UIClickEffManager : public Component {
public:
    void UIEffect(const Ref<SceneObject>& target);
    void UIEffect_Circle(const Ref<SceneObject>& target);

    // Of each kind three take turns. They are copies of its template, made when their turn first comes.
    List<Ref<SpriteAnimController>> Image_ClickEff, Image_ClickEff_Circle;
    Ref<SceneObject> Template, Template_Circle;

    UIClickEffManager() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    // The rim is how far it reaches beyond the target.
    void Play(const Ref<SceneObject>& target, List<Ref<SpriteAnimController>>& ring, int& next,
              const Ref<SceneObject>& original, float rim);
    int useArr = 0, useArr_Circle = 0; // whose turn is next
};
