#include "map/SoundManage.h"

#include "engine/Audio.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"

COMPONENT(SoundManage, Component, FIELDS(masterVolume, fadeSec, bgmSounds), ACTIONS())

void SoundManage::Created() {
    sourcePlayer = GetComponent<AudioSource>();
}

void SoundManage::SetBGM(const std::string& bgmTitle, bool bLoop, bool bFadeOut) {
    if (bgmTitle == nowPlaying) return;
    Stop(fadeRoutine);
    nowPlaying = bgmTitle;
    loop = bLoop;
    if (bFadeOut && !bgmTitle.empty())
        Start(fadeRoutine, FadeOut(true));
    else
        PlayBGM();
}

void SoundManage::PlayBGM() {
    const auto clip = bgmSounds.Contains(nowPlaying) ? Game().Return_AudioClip(nowPlaying) : nullptr;
    if (!clip) return Log::Error("Not found BGM : {}", nowPlaying);
    sourcePlayer->Clip = clip;
    sourcePlayer->Volume = masterVolume;
    sourcePlayer->Loop = loop;
    sourcePlayer->Play();
}

Routine SoundManage::FadeOut(bool bPlay) {
    for (float level = masterVolume; level > 0;) {
        level -= masterVolume * Clock::FrameTime() / fadeSec;
        sourcePlayer->Volume = std::max(level, 0.f);
        co_await NextFrame();
    }
    if (bPlay) {
        PlayBGM();
        co_return;
    }
    sourcePlayer->Stop();
    nowPlaying.clear();
}

void SoundManage::StopBGM(bool bFade) {
    if (nowPlaying.empty()) return;
    Stop(fadeRoutine);
    if (bFade) {
        Start(fadeRoutine, FadeOut(false));
        return;
    }
    sourcePlayer->Stop();
    nowPlaying.clear();
}
