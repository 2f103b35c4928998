// Plays single clips by name, one at a time, such as the entry of a banner.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/world/Animated.h"

class Animation : public Component, public Animated {
public:
    std::string Clip; // the one that Play() takes
    bool PlayWhenShown = false;
    float Speed = 1;

    bool Play(); // false without a clip
    bool Play(const std::string& name);
    void Rewind(); // to its start; one that plays goes on from there
    void Stop();   // and rewinds
    bool IsPlaying() const { return static_cast<bool>(playing); }
    bool IsPlaying(std::string_view name) const { return playing.Is(name); }
    float Length() const; // of Clip, in seconds
    static float Length(std::string_view name);
    float Time() const { return playing.Phase() * playing.Length(); }
    Handlers<> Ended; // by itself

    void Advance(float seconds) override;

    Animation() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;

private:
    void Tell(const ClipEvent& event, uint64_t) override { RunOperation(Object(), event); }
    bool Plays(uint64_t id) const override { return playing.Id == id; }

    ClipTime playing;
    ClipPose pose;
};
