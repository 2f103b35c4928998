#include "game/MyCharacterEffect.h"

#include "engine/ui/Text.h"
#include "engine/world/Animation.h"

COMPONENT(MyCharacterEffect, Component, FIELDS(normalEffGrp, specialEffGrp, LevelUpEff, LevelUpText), ACTIONS(End))

void MyCharacterEffect::LevelUp(int level) {
    constexpr float length = 2.8f;
    End(); // the last one begins anew
    bool special = level != 0 && level % 100 == 0;
    specialEffGrp->SetActive(special);
    normalEffGrp->SetActive(!special);
    LevelUpEff->SetActive(true);
    if (Ref<Animation> animation = LevelUpEff->GetComponent<Animation>()) animation->Play();
    LevelUpText->SetText(std::to_string(level));
    After("End", length);
}

void MyCharacterEffect::End() {
    CancelDelayed("End");
    for (const Ref<SceneObject>& part : {normalEffGrp, specialEffGrp, LevelUpEff}) part->SetActive(false);
}
