#include "game/MyCharacterEffect.h"

COMPONENT(MyCharacterEffect, Component, FIELDS(normalEffGrp, specialEffGrp), ACTIONS(End))

void MyCharacterEffect::LevelUp(int level) {
    constexpr float length = 2.8f;
    End(); // an effect that still runs starts again
    bool special = level != 0 && level % 100 == 0;
    specialEffGrp->SetActive(special);
    normalEffGrp->SetActive(!special);
    After("End", length);
}

void MyCharacterEffect::End() {
    CancelDelayed("End");
    for (const Ref<SceneObject>& part : {normalEffGrp, specialEffGrp}) part->SetActive(false);
}
