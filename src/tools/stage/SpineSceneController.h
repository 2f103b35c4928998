// A scene with a beginning, a part that repeats and an end, and a button for each of the last two: how such scenes are
// tried out before they come into the game.
#pragma once

#include "engine/Component.h"

class Animator;

class SpineSceneController : public Component {
public:
    void ClickLoopAnim();
    void ClickEndAnim(); // below a cover
    void CloseTool();

    Ref<Animator> _Animator; // with the states "Intro", "Loop" and "End"
    Ref<SceneObject> _Image_Fade;

    SpineSceneController() : Component(Steps::None) {}

protected:
    void Started() override;

private:
    void Play(const char* state, bool isCovered);
};
