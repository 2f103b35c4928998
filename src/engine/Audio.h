// Sound. Every clip takes its length by the game clock, even without a sound device. The device only makes it heard.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/Math.h"

struct AudioClip;

// Plays one clip at a time. Changes of its fields take effect at once, but set Loop before Play.
class AudioSource : public Component {
public:
    AudioSource() : Component(Steps::None) {}

    std::shared_ptr<AudioClip> Clip;
    float Volume = 1; // 0 to 1
    bool Loop = false;
    bool PlayWhenShown = false;
    float Range = 0; // distance in units of the world at which it fades to silence; 0: equally loud everywhere
    // The volume that reaches the listener, who is the object that the main camera follows, or else the camera.
    float Loudness() const;

    // Plays the clip from its start, also when it is playing already. A hidden source and one without a clip stay
    // silent.
    void Play();
    void Stop();
    // False once the clip is over or Clip was set to another one. While all sound is paused, the answer doesn't change.
    bool IsPlaying() const;
    float Position() const; // seconds into the clip

protected:
    void Enabled() override;
    void Disabled() override { Stop(); }

private:
    friend class AudioDevice;
    // One call of Play. It is over when `playing` is another one, or none.
    struct Playing {
        std::shared_ptr<AudioClip> Clip;
        double StartedAt; // seconds of game time, without the time for which all sound was paused
    };
    std::shared_ptr<const Playing> playing;
};

class Audio {
public:
    // Plays a clip once, without a source. The sound has no place in the world, so a distant one needs a lower volume.
    // While all sound is paused it is left out.
    static void PlayOnce(const std::shared_ptr<AudioClip>& clip, float volume = 1);
    // Pauses all sound, or lets it go on from where it was.
    static void SetPaused(bool paused);
    static bool IsPaused();
    // Called for every clip that starts, with its volume.
    static Handlers<const AudioClip&, float> Played;

    // Opens the sound device, so that sound is heard. False when there is none; the client then stays silent.
    static bool OpenDevice();
    static void CloseDevice();
    static int CountHeard();     // clips that the device is playing
    static size_t MemoryTaken(); // bytes of all decoded sounds
};
