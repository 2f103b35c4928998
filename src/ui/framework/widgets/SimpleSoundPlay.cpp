#include "ui/framework/widgets/SimpleSoundPlay.h"

#include "engine/template/Optional.h"
#include "game/GameMain.h"

COMPONENT(SimpleSoundPlay, Component, FIELDS(soundname, PlayOnWake, PlayOnDisable, Delay),
          ACTIONS(PlaySound, Play, PlaySound_String))
OPTIONAL(SimpleSoundPlay, PlaySound, Play, PlaySound_String) // for layouts and animations

void SimpleSoundPlay::PlaySound() {
    if (GameMain::Instance) Game().SoundEffect_Deley(soundname, Delay);
}
void SimpleSoundPlay::Play(bool on) {
    if (on) PlaySound();
}
void SimpleSoundPlay::PlaySound_String(const std::string& TempSoundName) {
    if (GameMain::Instance) Game().SoundEffect(TempSoundName);
}
void SimpleSoundPlay::Enabled() {
    if (PlayOnWake) PlaySound();
}
void SimpleSoundPlay::Disabled() {
    if (PlayOnDisable) PlaySound();
}
