// The base of what plays over time. It goes on in the animation part of each frame, between the steps and the late
// steps.
#pragma once

#include "engine/Component.h"

struct ClipInfo;
struct ClipEvent;

class Animated : public Component {
public:
    // Goes on by so many seconds; what lies on the way happens.
    virtual void Advance(float seconds) = 0;

protected:
    Animated() : Component(Steps::None) {}
    void Enabled() override;
    void Disabled() override;
    // Raises the events of a clip after `from` up to `to`, both in seconds of the clip. Events run the operation of
    // their name of whichever component on the object has one.
    void RunEvents(const ClipInfo& clip, float from, float to);
    virtual void RunEvent(const ClipEvent& event);

private:
    friend class AnimationPass;
    int place = -1;
};
