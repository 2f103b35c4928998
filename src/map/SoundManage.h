// A music player with its own list of titles; one fades out before the next begins.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class AudioSource;

class SoundManage : public Component {
public:
    void SetBGM(const std::string& bgmTitle, bool bLoop, bool bFadeOut);
    void StopBGM(bool bFade);

    float masterVolume = 1, fadeSec = 1;
    List<std::string> bgmSounds; // the names of their clips

    SoundManage() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void PlayBGM();
    Routine FadeOut(bool bPlay);

    Ref<AudioSource> sourcePlayer;
    RunningRoutine fadeRoutine;
    std::string nowPlaying;
    bool loop = true;
};
