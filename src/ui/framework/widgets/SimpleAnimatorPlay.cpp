#include "ui/framework/widgets/SimpleAnimatorPlay.h"

#include "engine/SceneObject.h"
#include "engine/world/Animation.h"

COMPONENT(SimpleAnimatorPlay, Component, FIELDS(_animation), ACTIONS(Init))

void SimpleAnimatorPlay::Init() {
    if (!_animation) _animation = GetComponent<Animation>();
}
void SimpleAnimatorPlay::Playanimation() {
    Init();
    Playanimation(_animation);
}
void SimpleAnimatorPlay::Playanimation(const Ref<Animation>& animation) {
    if (animation) animation->Play();
}
