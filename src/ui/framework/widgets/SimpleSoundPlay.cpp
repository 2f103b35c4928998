/*
 * Plays a named sound effect when a layout or an animation calls for it, or when the component is
 * enabled or disabled.
 */
#include "ui/framework/widgets/SimpleSoundPlay.h"

#include "engine/Log.h"
#include "engine/template/Optional.h"
#include "game/GameMain.h"

COMPONENT(SimpleSoundPlay, Component, FIELDS(soundname, PlayOnWake, PlayOnDisable, Delay),
          ACTIONS(PlaySound, Play, PlaySound_String, TestDebug))
OPTIONAL(SimpleSoundPlay, PlaySound, Play, PlaySound_String, TestDebug) // for layouts and animations

void SimpleSoundPlay::PlaySound() {
    // Without GameMain the sound is dropped, not kept for later. Delay applies here, but not in
    // PlaySound_String.
    if (GameMain::Instance) Game().SoundEffect_Deley(soundname, Delay);
}
void SimpleSoundPlay::Play(bool on) {
    // Bound to a switch, this sounds only when it is turned on.
    if (on) PlaySound();
}
void SimpleSoundPlay::PlaySound_String(const std::string& TempSoundName) {
    if (GameMain::Instance) Game().SoundEffect(TempSoundName);
}
void SimpleSoundPlay::TestDebug() {
    Log::Info("{}", soundname);
}
void SimpleSoundPlay::Enabled() {
    // Plays at each enabling, not just the first.
    if (PlayOnWake) PlaySound();
}
void SimpleSoundPlay::Disabled() {
    if (PlayOnDisable) PlaySound();
}
