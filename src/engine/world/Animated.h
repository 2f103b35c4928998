// The base class of components that play something over time. They are advanced once in each frame, after the steps and
// before the late steps.
#pragma once

#include "engine/world/PlayedClip.h"

struct ClipEvent;

class Animated {
public:
    // Plays on for so many seconds, and runs the events in that time.
    virtual void Advance(float seconds) = 0;

protected:
    virtual ~Animated() = default;
    // Call them when the component is enabled and disabled.
    void JoinFrames();
    void LeaveFrames();

    // Moves a clip on and runs the events that it passes. True when the clip has reached its end, and no event has
    // started another clip.
    bool Proceed(ClipTime& playing, float seconds);
    // Whether the clip with this id is still playing. Asked after each event, as that may have stopped it.
    virtual bool Plays(uint64_t /*id*/) const { return true; }
    virtual void Tell(const ClipEvent& /*event*/, uint64_t /*id*/) {}
    // Runs the operation, or sets the field, that the event names, on the first component of the object that has it.
    static void RunOperation(const SceneObject& object, const ClipEvent& event);

private:
    friend class AnimationPass;
    int place = -1;
};
