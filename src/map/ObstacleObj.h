// Something high of a map that becomes transparent while it hides the player.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Figure;
class SpriteRenderer;

class ObstacleObj : public Component {
public:
    void FadeOut();
    void FadeIn();
    void Set_To_Base(); // at once

    Ref<SceneObject> gameObjectRemove; // hidden while it is transparent

protected:
    void Started() override;
    void Disabled() override { Set_To_Base(); }

private:
    void Fade(float to, float shadow);
    Routine Approach();
    void Paint();

    List<Ref<SpriteRenderer>> sprites; // the first is its own, if it has one
    Ref<SpriteRenderer> spriteRenderer;
    Ref<Figure> figure;
    Color curColor;
    float shadowAlpha = 1, fTargetAlpha = 1;
    RunningRoutine fading;
};
