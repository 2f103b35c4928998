// What components that play over time have in common. They go on in the animation part of each frame, between the steps
// and the late steps.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class SceneObject;
struct ClipInfo;
struct ClipLook;
struct ClipEvent;

// A clip while it is played.
struct ClipTime {
    std::shared_ptr<const ClipInfo> Clip;
    double Rounds = 0; // how often it has run through: 2.5 is half-way through the third time

    ClipTime() = default;
    ClipTime(std::shared_ptr<const ClipInfo> clip, double from = 0);
    explicit operator bool() const { return Clip != nullptr; }
    bool Is(std::string_view name) const;
    const std::string& Name() const; // empty without a clip
    float Length() const;            // in seconds
    float Phase() const;             // 0..1 within the round; of what has ended 1
    bool HasEnded() const;           // loops never do

    uint64_t Id = 0; // another one each time it is played
    bool IsNew = true;
};

// Makes an object, and what the clip names below it, look as the clip says, and gives them back their own looks.
class ClipPose {
public:
    void Show(SceneObject& object, const ClipTime& playing);
    void End();

private:
    struct Posed {
        Ref<SceneObject> Object;
        const std::vector<ClipLook>* Looks; // of the clip that is shown
        // As it was before, or would be now.
        float Alpha = 1;
        Vector3 Scale, Place;
        Quaternion Rotation;
        bool Fades = false, Moves = false;
    };
    void Add(const Ref<SceneObject>& object, const std::vector<ClipLook>& looks);
    static void Show(const Posed& one, const ClipLook& look);

    std::vector<Posed> posed;
    std::shared_ptr<const ClipInfo> shown;
};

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
