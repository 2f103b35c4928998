// Flat figures of the interface that are moved by a skeleton: their animations by track and name, with what they tell
// on their way. A picture stands for the art.
#pragma once

#include "engine/Handlers.h"
#include "engine/ui/Graphic.h"
#include "engine/world/Animated.h"

class Picture;

class Skeleton : public Graphic, public Animated {
public:
    // Names an entry of the animation table and the picture that stands for it.
    std::string Art;
    float TimeScale = 1;
    // Played on track 0 when it is shown and nothing else plays.
    std::string FirstAnimation;
    bool FirstLoops = true;

    bool HasAnimation(std::string_view name) const;
    // Plays an animation at once, in place of all that the track had. Returns its length. A name that it doesn't have
    // only empties the track.
    float SetAnimation(int track, std::string_view name, bool loop);
    // Plays it behind what the track has: at the end of that one's round, and a delay later.
    float AddAnimation(int track, std::string_view name, bool loop, float delay = 0);
    void Show(std::shared_ptr<const Picture> picture); // in place of that of the art; none shows that again
    void ClearTrack(int track);
    void ClearTracks();
    // What a track plays; empty when nothing.
    const std::string& AnimationName(int track = 0) const;
    float AnimationTime(int track = 0) const; // seconds into its round

    Handlers<int, const std::string&> Told;      // track and text of an event
    Handlers<int, const std::string&> Completed; // track and animation, at the end of each round

    void Advance(float seconds) override;
    void Draw(Painter& painter, Vector2 size) override;

    Skeleton() : Graphic(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
    bool Plays(uint64_t id) const override;
    void Tell(const ClipEvent& event, uint64_t id) override;

private:
    struct Entry {
        ClipTime Playing;
        bool Loops;
        float Delay;  // after the end of the round before
        double Until; // that round of the entry before it
    };
    struct Track {
        int Number;
        std::vector<Entry> Entries; // the first one plays
    };
    const Entry* Current(int track) const;
    Track& Get(int track);
    void AdvanceTrack(int track, float seconds);
    float Sway() const;
    float Lean() const;

    std::shared_ptr<const Picture> own;
    std::vector<Track> tracks;
    ClipPose pose; // of track 0, or of another one while that plays nothing
    float drawnSway = 0, drawnLean = 0;
};
