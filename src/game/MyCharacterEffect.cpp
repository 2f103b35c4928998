/*
 * Shows that a character has reached a level. ShowLevelUp starts the glow and the sound and hands
 * the level to the character's MyCharacterEffect, if there is one, which shows the rings and the
 * number until its own timer calls End.
 */
#include "game/MyCharacterEffect.h"

#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "map/EffectEndEvent.h"
#include "world/FieldSounds.h"
#include "world/PC.h"

COMPONENT(MyCharacterEffect, Component, FIELDS(normalEffGrp, specialEffGrp, LevelUpEff, LevelUpText), ACTIONS(End))

static bool IsGreatLevel(int level) {
    return level != 0 && level % 100 == 0;
}

bool ShowLevelUp(const Ref<PC>& risen, int level) {
    const Ref<EffectEndEvent> glow = Game().GiveEffect(risen, "EFF_LVUP", risen->Object().Position());
    const auto rings = risen->Object().GetComponentInChildren<MyCharacterEffect>(true);
    if (rings) rings->LevelUp(level);
    // The rings have been started even without a glow; only the sound depends on it.
    if (!glow) return false;
    PlaySoundOf(*risen, "EFF_Sound_Levelup");
    return true;
}

void MyCharacterEffect::Created() {
    constexpr float Scale = 0.0125f, OverFeet = 2.1f; // as name plates have them
    LevelUpEff->SetLocalScale({Scale, Scale, Scale});
    LevelUpEff->SetLocalPosition({0, OverFeet, 0});
}

void MyCharacterEffect::LevelUp(int level) {
    constexpr float length = 2.8f;
    // This also cancels the pending End. Otherwise, at a second level after 2 seconds, the first
    // timer would cut the new show off after 0.8 seconds.
    End(); // an effect that still runs starts again
    specialEffGrp->SetActive(IsGreatLevel(level));
    normalEffGrp->SetActive(!IsGreatLevel(level));
    LevelUpText->SetText(std::to_string(level));
    LevelUpEff->SetActive(true);
    if (const auto animation = LevelUpEff->GetComponent<Animation>()) animation->Play();
    After("End", length);
}

void MyCharacterEffect::End() {
    CancelDelayed("End");
    for (const Ref<SceneObject>& part : {normalEffGrp, specialEffGrp, LevelUpEff}) part->SetActive(false);
}
