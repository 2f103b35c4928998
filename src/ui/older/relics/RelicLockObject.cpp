/*
 * Covers a relic with a lock, or plays its opening once for each character and relic. Cover resets
 * the parts and decides by a stored note; SetOpen then runs the timed steps and switches the
 * object off.
 */
#include "ui/older/relics/RelicLockObject.h"

#include "engine/Preferences.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"

COMPONENT(RelicLockObject, Component, FIELDS(BackImage, LockObject, LightImage, Text_NeedLevel), ACTIONS())

// The note on this device that a character has seen the relic's lock spring open.
static std::string NoteOf(int relic) {
    return fmt::format("RELIC_OPENED_{}_{}", Game()._PlayData->CharUnique, relic);
}

void RelicLockObject::Cover(int relic, int needLevel, bool isLocked) {
    // A relic that needs level 1 or less has no opening to show.
    const bool opens = !isLocked && needLevel > 1 && Preferences().GetInt(NoteOf(relic)) == 0;
    // Noted before the animation, so an interrupted opening isn't repeated.
    if (opens) Preferences().SetInt(NoteOf(relic), 1);
    Object().SetActive(false); // ends the opening of another lock
    Object().SetActive(isLocked || opens);
    // An opening cut short may have left parts hidden or the lock turned.
    ShowPart(BackImage, true);
    ShowPart(LockObject, true);
    LockObject->SetLocalRotation({});
    ShowPart(LightImage, false);
    ShowWithBox(Text_NeedLevel, isLocked);
    Text_NeedLevel->SetText(isLocked ? OpensAtText(needLevel, LockOn::Relics) : "");
    if (opens) Start(SetOpen());
}
void RelicLockObject::Disabled() {
    ShowPart(LightImage, false);
}

// Takes 1.8 seconds: 0.8 of rattling, then 0.5 each for the light to rise and fade.
Routine RelicLockObject::SetOpen() {
    constexpr float Rattling = 0.8f, Phase = 0.5f;
    Tween::ShakeTurn(LockObject, Rattling, {0, 0, 14});
    co_await Seconds(Rattling);
    LightImage->SetColor(Color::White.WithAlpha(0));
    ShowPart(LightImage, true);
    Tween::Fade(LightImage, 1, Phase);
    co_await Seconds(Phase);
    // Lock and background vanish while the light is at its brightest, which hides the change.
    ShowPart(LockObject, false);
    ShowPart(BackImage, false);
    Tween::Fade(LightImage, 0, Phase);
    co_await Seconds(Phase);
    Object().SetActive(false);
}
