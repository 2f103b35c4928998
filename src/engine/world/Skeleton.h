// Flat figures moved by a skeleton: their animations by track and name, with what they tell on their way.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/world/Animated.h"

class Skeleton : public Animated {
public:
    // Names an entry of the animation table and the picture that stands for it.
    std::string Art;
    float TimeScale = 1;
    float Alpha = 1;
    // Played on track 0 as soon as it is shown.
    std::string FirstAnimation;
    bool FirstLoops = true;

    // Plays it at once, in place of all that the track had. Returns its length in seconds.
    float SetAnimation(int track, std::string_view name, bool loop);
    // Plays it behind what the track has, after a delay from that one's end; below 0 it follows at once.
    float AddAnimation(int track, std::string_view name, bool loop, float delay = 0);
    void ClearTrack(int track);
    void ClearTracks();
    float AnimationLength(std::string_view name) const;
    // What a track plays; empty when nothing.
    const std::string& AnimationName(int track = 0) const;
    float AnimationTime(int track = 0) const;

    Handlers<int, const std::string&> Told;      // track and text of an event
    Handlers<int, const std::string&> Completed; // track and animation, at the end of each round

    void Advance(float seconds) override;

protected:
    void Enabled() override;
    void RunEvent(const ClipEvent& event) override;

private:
    struct Entry {
        std::shared_ptr<const ClipInfo> Clip;
        bool Loops;
        float Delay;
        float Time = 0;
    };
    void AdvanceTrack(int track, float seconds);

    std::map<int, std::vector<Entry>> tracks; // the first of each plays
    int telling = 0;
    uint32_t version = 0;
};
