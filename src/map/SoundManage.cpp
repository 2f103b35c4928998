/*
 * Plays one title at a time through the AudioSource on its own object. nowPlaying holds what was
 * asked for last, and PlayBGM reads it only when it runs, so a request during a fade decides what
 * follows that fade. At most one fade runs, as both SetBGM and StopBGM stop the old one first.
 */
#include "map/SoundManage.h"

#include "engine/Audio.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "game/GameMain.h"

COMPONENT(SoundManage, Component, FIELDS(bgmSounds, masterVolume, fadeSec, loop, bFadeOut), ACTIONS(SetBGM, StopBGM))
OPTIONAL(SoundManage, SetBGM, StopBGM) // for clips

void SoundManage::Created() {
    sourcePlayer = GetComponent<AudioSource>();
}

void SoundManage::SetBGM(const std::string& bgmTitle) {
    // Asking again for the current title doesn't start it over.
    if (bgmTitle == nowPlaying) return;
    Stop(fadeRoutine);
    nowPlaying = bgmTitle;
    if (bFadeOut && !bgmTitle.empty())
        Start(fadeRoutine, FadeOut());
    else
        PlayBGM();
}
void SoundManage::StopBGM(bool bFade) {
    if (nowPlaying.empty()) return;
    Stop(fadeRoutine);
    nowPlaying.clear(); // at once, so that the same title can be asked for while it fades
    if (bFade)
        Start(fadeRoutine, FadeOut());
    else
        PlayBGM();
}

void SoundManage::PlayBGM() {
    if (nowPlaying.empty()) return sourcePlayer->Stop();
    const auto clip = Split(bgmSounds, ",").Contains(nowPlaying) ? Game().Return_AudioClip(nowPlaying) : nullptr;
    if (!clip) return Log::Error("Not found BGM : {}", nowPlaying);
    sourcePlayer->Clip = clip;
    // A fade has taken the volume down to 0, so it is set anew for each title.
    sourcePlayer->Volume = masterVolume;
    sourcePlayer->Loop = loop;
    sourcePlayer->Play();
}
Routine SoundManage::FadeOut() {
    for (float level = masterVolume; level > 0;) {
        // With a volume of 0.5, a fade of 2 seconds and frames of 0.1 seconds, each frame takes
        // off 0.025, which makes about 20 frames.
        level -= masterVolume * Clock::FrameTime() / fadeSec;
        sourcePlayer->Volume = std::max(level, 0.f);
        co_await NextFrame();
    }
    PlayBGM();
}
