// A music player with titles and a volume of its own, for templates of scenes. One title fades out before the next
// begins. The music of the field is that of GameMain.
#pragma once

#include "engine/Component.h"

class AudioSource;

class SoundManage : public Component {
public:
    void SetBGM(const std::string& bgmTitle);
    void StopBGM(bool bFade);

    std::string bgmSounds;  // its titles, which are names of clips, such as "BGM_Forge,BGM_Camp"
    float masterVolume = 1; // 0 to 1
    float fadeSec = 1;      // how long a title fades out
    bool loop = true;       // of titles that begin from now on
    bool bFadeOut = true;   // false: the next title begins at once

    SoundManage() : Component(Steps::None) {}

protected:
    void Created() override; // (SoundManage.cpp)

private:
    void PlayBGM(); // nowPlaying, or nothing if that is empty
    Routine FadeOut();

    Ref<AudioSource> sourcePlayer;
    RunningRoutine fadeRoutine;
    std::string nowPlaying; // the title that was asked for last; empty for silence
};
