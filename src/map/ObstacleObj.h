// A high part of a map's template that becomes transparent while it hides the player, with all pictures below it. Its
// object also has a collider that is a trigger, and covers the ground from which the part hides him. Figures and things
// on tiles don't need this: the field draws them transparent by itself.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class SpriteRenderer;

class ObstacleObj : public Component {
public:
    static constexpr std::string_view Tag = "ObstacleObj"; // of its object

    void FadeOut();
    void FadeIn();
    void Set_To_Base(); // at once as if it hid nobody

    Ref<SceneObject> gameObjectRemove; // hidden while it is transparent; may be null

    ObstacleObj() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override { Set_To_Base(); }

private:
    void Fade(float opacity, float shadow);
    Routine Approach();
    void Paint();

    List<Ref<SpriteRenderer>> sprites;
    Color curColor; // of its pictures, with their present opacity
    float fTargetAlpha = 1, shadowAlpha = 1;
    RunningRoutine fading;
};
