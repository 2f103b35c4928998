// Plays a film by the name of its file. It keeps the time of the film; there are no pictures.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/world/Animated.h"

class VideoPlayer : public Component, public Animated {
public:
    std::string File;
    bool Loops = false;
    float Speed = 1;

    // Looks the film up. Prepared follows in a later frame, also when the file is missing or no film: its length is 0.
    void Prepare();
    bool IsPrepared() const { return isPrepared; }
    double Length() const { return length; } // in seconds; 0 until it is prepared

    void Play(); // prepares it when need be
    void Stop();
    bool IsPlaying() const { return isPlaying; }
    double Time() const { return time; }

    Handlers<> Prepared;
    Handlers<> LoopPointReached; // at the end of each round, also of the only one

    void Advance(float seconds) override;

    VideoPlayer() : Component(Steps::None) {}

    // The length of a film file in seconds; 0 when it is missing or unreadable.
    static double LengthOf(const std::string& path);

protected:
    void Enabled() override { JoinFrames(); }
    void Disabled() override;

private:
    bool isPreparing = false, isPrepared = false, isPlaying = false;
    double length = 0, time = 0;
};
