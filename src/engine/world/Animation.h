// Plays one clip at a time, by its name, for example when a banner appears.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/world/Animated.h"

class Animation : public Component, public Animated {
public:
    std::string Clip; // the clip that Play() plays
    bool PlayWhenShown = false;
    float Speed = 1;

    bool Play(); // false if no clip is named
    bool Play(const std::string& name);
    void Rewind(); // goes back to the start; if the clip is playing, it goes on from there
    void Stop();   // also goes back to the start
    bool IsPlaying() const { return static_cast<bool>(playing); }
    bool IsPlaying(std::string_view name) const { return playing.Is(name); }
    float Length() const; // of the clip in `Clip`, in seconds
    static float Length(std::string_view name);
    float Time() const { return playing.Phase() * playing.Length(); }
    Handlers<> Ended; // raised when the clip has come to its end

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
