// Plays a sound when its object is shown or hidden, or when a layout or an animation says so.
#pragma once

#include "engine/Component.h"

class Skeleton;

class SimpleSoundPlay : public Component {
public:
    void PlaySound();
    void Play(bool on); // for animations
    void PlaySound_String(const std::string& TempSoundName);

    std::string soundname;
    bool PlayOnWake = true, PlayOnDisable = false;
    float Delay = 0;

    SimpleSoundPlay() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};

// Plays a sound at an event of a figure's animation.
class Spine_AudioManager : public Component {
public:
    Ref<Skeleton> skeletonAnimation;
    std::string SpineEvent, SoundClipFileName;

protected:
    void Started() override;

private:
    void AnimationStateOnEvent(int track, const std::string& event);
};
