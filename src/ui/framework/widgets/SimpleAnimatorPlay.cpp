/*
 * Plays the animation that the layout names, or else one found on the same object.
 */
#include "ui/framework/widgets/SimpleAnimatorPlay.h"

#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/world/Animation.h"

COMPONENT(SimpleAnimatorPlay, Component, FIELDS(_animation), ACTIONS(Init, Playanimation))
OPTIONAL(SimpleAnimatorPlay, Playanimation) // for layouts to bind

void SimpleAnimatorPlay::Init() {
    if (!_animation) _animation = GetComponent<Animation>();
}
void SimpleAnimatorPlay::Playanimation() {
    // Searches again if Created found none, as the animation may have been added later.
    Init();
    if (_animation) _animation->Play();
}
