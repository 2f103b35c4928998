/*
 * Plays one animator's states by name, each from its beginning: the first when the component
 * starts, the others on a press.
 */
#include "tools/stage/SpineSceneController.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "engine/world/Animator.h"

COMPONENT(SpineSceneController, Component, FIELDS(_Animator, _Image_Fade),
          ACTIONS(ClickLoopAnim, ClickEndAnim, CloseTool))

void SpineSceneController::Started() {
    Play("Intro", false);
}
void SpineSceneController::ClickLoopAnim() {
    Play("Loop", false);
}
void SpineSceneController::ClickEndAnim() {
    Play("End", true);
}
void SpineSceneController::CloseTool() {
    SceneObject::Destroy(&Object());
}

// Sets the cover on every play, so choosing the loop after the end also takes the cover away
// again.
void SpineSceneController::Play(const char* state, bool isCovered) {
    ShowPart(_Image_Fade, isCovered);
    _Animator->PlayFrom(state, 0);
}
