// What components that play over time have in common. They go on in the animation part of each frame, between the steps
// and the late steps.
#pragma once

#include "engine/world/PlayedClip.h"

struct ClipEvent;

class Animated {
public:
    // Goes on by so many seconds; what lies on the way happens.
    virtual void Advance(float seconds) = 0;

protected:
    virtual ~Animated() = default;
    // A component joins when it is enabled and leaves when it is disabled.
    void JoinFrames();
    void LeaveFrames();

    // Moves a clip on and tells the events on the way. True when a round has ended and it is still what plays.
    bool Proceed(ClipTime& playing, float seconds, bool loops);
    // Whether the clip with this id is still what plays; asked after each event.
    virtual bool Plays(uint64_t /*id*/) const { return true; }
    virtual void Tell(const ClipEvent& /*event*/, uint64_t /*id*/) {}
    // Runs the operation of the event's name of whichever component on the object has one.
    static void RunOperation(const SceneObject& object, const ClipEvent& event);

private:
    friend class AnimationPass;
    int place = -1;
};
