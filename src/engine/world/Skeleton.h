// A figure in the interface that a skeleton animates. It plays animations on several tracks and raises their events.
// Instead of the real art, it shows a picture.
#pragma once

#include "engine/Handlers.h"
#include "engine/ui/Graphic.h"
#include "engine/world/Animated.h"

class Picture;

class Skeleton : public Graphic, public Animated {
public:
    // The name of a skeleton in the animation table, and of the picture that is shown.
    std::string Art;
    float TimeScale = 1;
    // Played as a loop on track 0 when the object is shown, unless something plays already.
    std::string FirstAnimation;

    bool HasAnimation(std::string_view name) const;
    // Plays an animation at once, instead of everything on that track. Returns its length in seconds. If there is no
    // such animation, the track is only emptied. `loop` counts, whatever the animation table says about loops.
    float SetAnimation(int track, std::string_view name, bool loop);
    // Plays an animation after those that the track already has: when the last one has reached its end, and `delay`
    // seconds have passed. A delay below 0 counts as 0.
    float AddAnimation(int track, std::string_view name, bool loop, float delay = 0);
    void Show(std::shared_ptr<const Picture> picture); // shows another picture; null shows that of `Art` again
    void ClearTrack(int track);
    void ClearTracks();
    // The animation that a track plays. Empty if there is none.
    const std::string& AnimationName(int track = 0) const;

    Handlers<int, const std::string&> Told; // an event of an animation: the track and the event's text
    // An animation has reached its end, for a loop each time: the track and the animation's name.
    Handlers<int, const std::string&> Completed;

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
        float Delay;  // seconds after the end of the entry before
        double Until; // the round after which the entry before it ends
    };
    struct Track {
        int Number;
        std::vector<Entry> Entries; // the first one is playing
    };
    const Entry* Current(int track) const;
    const Track* TrackPlaying(uint64_t id) const; // the one that plays the clip with this id; null if none does
    Track& Ensure(int track);                     // adds it if it is missing
    void AdvanceTrack(int track, float seconds);
    float Sway() const;
    float Lean() const;

    std::shared_ptr<const Picture> own;
    std::vector<Track> tracks;
    ClipPose pose; // from track 0 or, if that plays nothing, from another one
    float drawnSway = 0, drawnLean = 0;
};
