#include "ui/framework/widgets/SimpleSoundPlay.h"

#include "engine/Log.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/world/Skeleton.h"
#include "game/GameMain.h"

COMPONENT(SimpleSoundPlay, Component, FIELDS(soundname, PlayOnWake, PlayOnDisable, Delay),
          ACTIONS(PlaySound, Play, PlaySound_String))
OPTIONAL(SimpleSoundPlay, PlaySound_String) // for layouts to bind
COMPONENT(Spine_AudioManager, Component, FIELDS(skeletonAnimation, SpineEvent, SoundClipFileName), ACTIONS())

void SimpleSoundPlay::PlaySound() {
    if (!soundname.empty()) Game().SoundEffect(soundname, Delay, true);
}
void SimpleSoundPlay::Play(bool on) {
    if (on) PlaySound();
}
void SimpleSoundPlay::PlaySound_String(const std::string& TempSoundName) {
    Game().SoundEffect(TempSoundName, false, false);
}
void SimpleSoundPlay::Enabled() {
    if (PlayOnWake && GameMain::Instance) Game().SoundEffect(soundname, Delay, true);
}
void SimpleSoundPlay::Disabled() {
    if (PlayOnDisable && GameMain::Instance) Game().SoundEffect(soundname, Delay, true);
}

void Spine_AudioManager::Started() {
    skeletonAnimation->Told.Add(this, &Spine_AudioManager::AnimationStateOnEvent);
}
void Spine_AudioManager::AnimationStateOnEvent(int, const std::string& event) {
    if (event == SpineEvent) Game().SoundEffect(SoundClipFileName, false, false);
}
