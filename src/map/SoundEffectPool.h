// Plays the sound effects of the field, each at its place: up to poolSize at once, and further ones are left out, as
// are those that would begin while all sound is paused: they would all be heard together when it goes on. While an
// enhancement or a draw fills the screen, only sounds whose names belong to it are heard, such as "Sound_Gacha_Final"
// (BelongsTo).
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class AudioSource;
struct AudioClip;

class SoundEffectPool : public Component {
public:
    static Ref<SoundEffectPool> instance;

    void PlaySoundClip(const std::shared_ptr<AudioClip>& clip, const Vector3& point, float volume);
    void ReturnSoundEffectPool(const Ref<AudioSource>& player);

    // What fills the whole screen now.
    enum class Performance { None, Enchant, Gacha };
    static Performance Performing();

    int poolSize = 12;

protected:
    void Created() override;
    void Step() override;

private:
    static void AdjustSoundForUI(AudioSource& audio, const AudioClip& clip, float defaultVolume);
    List<Ref<AudioSource>> soundPool, busy;
};
