#include "game/MyCharacterEffect.h"

#include "engine/ui/Text.h"
#include "engine/world/Animation.h"

COMPONENT(MyCharacterEffect, Component, FIELDS(normalEffGrp, specialEffGrp, LevelUpEff, LevelUpText), ACTIONS())

void MyCharacterEffect::LevelUp(int level) {
    bool special = level != 0 && level % 100 == 0;
    specialEffGrp->SetActive(special);
    normalEffGrp->SetActive(!special);
    if (Ref<Animation> animation = LevelUpEff->GetComponent<Animation>()) animation->Play();
    LevelUpText->SetText(std::to_string(level));
}
