/*
 * Starts and stops the music of the first scene and sets its volume. Begin and End both lead to
 * UpdateAndLogin_AudioPlay, which does nothing without a source.
 */
#include "game/StartMusic.h"

#include "engine/App.h"
#include "engine/Audio.h"
#include "game/SceneOrders.h"
#include "game/rules/GameSounds.h"

Ref<AudioSource> StartMusic::UpdateAndLogin_AudioSource;
std::shared_ptr<AudioClip> StartMusic::UpdateClip;
float StartMusic::fLoadingVolume = 1;

void StartMusic::UpdateAndLogin_AudioPlay(bool bPlay) {
    if (!UpdateAndLogin_AudioSource) return;
    AudioSource& source = *UpdateAndLogin_AudioSource;
    const bool isFirstScene = Scenes::Active() == SceneName::Update;
    if (!bPlay || !isFirstScene) {
        source.Stop();
        source.Clip = nullptr;
        return;
    }
    // Stopping clears the source's clip, so the one kept from an earlier start is put back here.
    if (source.Clip) UpdateClip = source.Clip;
    source.Clip = UpdateClip;
    if (source.Clip) source.Play();
    SetAudioVolume();
}

void StartMusic::SetAudioVolume() {
    constexpr float Unasked = 0.5f; // used if nobody has played on this device yet
    // Kept without the factor BehindEffects, and updated even if there is no source.
    fLoadingVolume = GameSounds::KeptMusicVolume().value_or(Unasked);
    if (UpdateAndLogin_AudioSource) UpdateAndLogin_AudioSource->Volume = fLoadingVolume * GameSounds::BehindEffects;
}
