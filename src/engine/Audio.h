// Sound. Everything plays its length by the game clock, with a device or without one; a device makes it heard.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/Math.h"

struct AudioClip;

// Plays one clip at a time. Its fields may change at any time and hold at once.
class AudioSource : public Component {
public:
    AudioSource() : Component(Steps::None) {}

    std::shared_ptr<AudioClip> Clip;
    float Volume = 1; // 0 to 1
    bool Loop = false;
    bool Mute = false;
    bool PlayWhenShown = false;
    float Range = 0; // units around it in which it can be heard, softer towards the end; 0: everywhere alike
    // What reaches the listener: who the main camera follows, or else itself.
    float Loudness() const;

    // From the start, also when it is playing already. A hidden source and one without a clip stay silent.
    void Play();
    void Stop();
    // False once the clip is over or another one is set. A pause of all sound changes nothing in that.
    bool IsPlaying() const;
    float Position() const; // seconds into the clip

protected:
    void Enabled() override;
    void Disabled() override { Stop(); }

private:
    friend class AudioDevice;
    std::shared_ptr<AudioClip> playing;
    double startedAt = 0; // by the clock of all sound
    int playCount = 0;
};

class Audio {
public:
    // Plays a clip once, on nobody's source. It comes from no place: the volume says how near it is.
    static void PlayOnce(const std::shared_ptr<AudioClip>& clip, float volume = 1);
    // Holds all sound where it is.
    static void SetPaused(bool paused);
    // Told of every clip that starts, with its volume.
    static Handlers<const AudioClip&, float> Played;

    // From now on sound is heard; false when there is no device, and the client stays silent.
    static bool OpenDevice();
    static void CloseDevice();
    static int CountHeard();     // clips that the device is playing
    static size_t MemoryTaken(); // by all that it has ready, in bytes
};
