// Plays the sound SoundClipFileName when the animation of a two-dimensional figure comes to the event SpineEvent.
#pragma once

#include "engine/Component.h"

class Skeleton;

class Spine_AudioManager : public Component {
public:
    Ref<Skeleton> skeletonAnimation; // if the layout names none, the one on the same object
    std::string SpineEvent, SoundClipFileName;

    Spine_AudioManager() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void AnimationStateOnEvent(int track, const std::string& event);
};
