#include "game/MyCharacterEffect.h"

#include "game/GameMain.h"
#include "map/EffectEndEvent.h"
#include "world/FieldSounds.h"
#include "world/PC.h"

COMPONENT(MyCharacterEffect, Component, FIELDS(normalEffGrp, specialEffGrp), ACTIONS(End))

static bool IsGreatLevel(int level) {
    return level != 0 && level % 100 == 0;
}

bool ShowLevelUp(const Ref<PC>& risen, int level) {
    const Ref<EffectEndEvent> glow = Game().GiveEffect(risen, "EFF_LVUP", risen->Object().Position());
    const auto rings = risen->Object().GetComponentInChildren<MyCharacterEffect>(true);
    if (rings) rings->LevelUp(level);
    if (!glow) return false;
    PlaySoundOf(*risen, "EFF_Sound_Levelup");
    return true;
}

void MyCharacterEffect::LevelUp(int level) {
    constexpr float length = 2.8f;
    End(); // an effect that still runs starts again
    specialEffGrp->SetActive(IsGreatLevel(level));
    normalEffGrp->SetActive(!IsGreatLevel(level));
    After("End", length);
}

void MyCharacterEffect::End() {
    CancelDelayed("End");
    for (const Ref<SceneObject>& part : {normalEffGrp, specialEffGrp}) part->SetActive(false);
}
