/*
 * Shows a banner with the given level, plays its animation from the start and hides it after the
 * animation's length.
 */
#include "ui/framework/widgets/LevelUpUIEffect.h"

#include "engine/SceneObject.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/texts/CountTexts.h"

COMPONENT(LevelUpUIEffect, Component, FIELDS(_Animation, _LevelText), ACTIONS(EffectStart))

void LevelUpUIEffect::EffectStart(int Level) {
    // A hiding still pending from the last banner would cut this one short.
    Stop(_DelayCoroutine);
    Object().SetActive(true);
    const Ref<RectTransform> place = Object().Rectangle();
    // Noted at the first call only, before Settle can move the banner; later ones start from here,
    // so shifts don't add up.
    if (!home) home = place->AnchoredPosition();
    place->SetAnchoredPosition(*home);
    FreeRoom::Settle(Object());
    _LevelText->SetText(LevelOfPlayerText(Level, PlayerLevel::Named));
    _Animation->Rewind();
    _Animation->Play();
    Start(_DelayCoroutine, HideLater(_Animation->Length()));
}

Routine LevelUpUIEffect::HideLater(float seconds) {
    co_await Seconds(seconds);
    Object().SetActive(false);
}
