// Tries out an animated scene that has a beginning, a part that repeats, and an end. There is a button for each of the
// last two.
#pragma once

#include "engine/Component.h"

class Animator;

class SpineSceneController : public Component {
public:
    void ClickLoopAnim();
    void ClickEndAnim(); // plays the end while the screen is covered
    void CloseTool();

    Ref<Animator> _Animator; // has the states "Intro", "Loop" and "End"
    Ref<SceneObject> _Image_Fade;

    SpineSceneController() : Component(Steps::None) {}

protected:
    void Started() override;

private:
    void Play(const char* state, bool isCovered);
};
