// The music of the first scene. It ends as soon as another one begins.
#pragma once

#include "engine/Ref.h"

class AudioSource;
struct AudioClip;

struct StartMusic {
    static void UpdateAndLogin_AudioPlay(bool bPlay);
    static void SetAudioVolume(); // takes over the volume that the player has set in the game

    static Ref<AudioSource> UpdateAndLogin_AudioSource;
    static std::shared_ptr<AudioClip> UpdateClip;
    static float fLoadingVolume; // 0 to 1; the films of the first scene use it, too
};
