// The sparks that fly where the interface is pressed. A few are reused in turn, so that quick presses create no new
// ones.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class SpriteAnimController;

class UIClickEffManager : public Component {
public:
    void UIEffect(const Ref<SceneObject>& target);
    void UIEffect_Circle(const Ref<SceneObject>& target);

    // Three sparks of each kind take turns. They are copies of the template, each made when it is first needed.
    List<Ref<SpriteAnimController>> Image_ClickEff, Image_ClickEff_Circle;
    Ref<SceneObject> Template, Template_Circle;

    UIClickEffManager() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    // `rim`: how far the spark reaches beyond the target.
    void Play(const Ref<SceneObject>& target, List<Ref<SpriteAnimController>>& ring, int& next,
              const Ref<SceneObject>& original, float rim);
    int useArr = 0, useArr_Circle = 0; // the place of the spark that comes next, in each list
};
