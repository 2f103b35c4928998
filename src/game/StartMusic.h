// The music of the first scene, where the client updates itself. It ends as soon as other music begins.
#pragma once

#include "engine/Ref.h"

class AudioSource;
struct AudioClip;

struct StartMusic {
    static void Begin() { UpdateAndLogin_AudioPlay(true); } // in any scene but the first, this ends it, too
    static void End() { UpdateAndLogin_AudioPlay(false); }
    static void SetAudioVolume(); // takes over the volume that the player has set in the game

    static Ref<AudioSource> UpdateAndLogin_AudioSource; // plays it; null while no such scene has begun
    static float fLoadingVolume;                        // 0 to 1; the films of the first scene use it, too

private:
    static void UpdateAndLogin_AudioPlay(bool bPlay);

    static std::shared_ptr<AudioClip> UpdateClip; // kept here, since the source loses it at the end
};
