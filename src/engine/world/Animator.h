// Plays the states of a controller. Code can start a state at once or fade to it, and parameters can lead from one
// state to the next. The times are exact even without any art, and what is drawn depends on the state.
//
// During a fade, Next is the state to which it leads. After the fade, that is Current. A state that isn't a loop stays
// at its end. When the object is hidden and shown again, it begins with the first state.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/world/Animated.h"

struct ControllerInfo;

class Animator : public Component, public Animated {
public:
    // The name of a controller in the animation table.
    std::string Controller;
    void SetController(std::string_view name); // also starts the first state of that controller
    float Speed = 1;

    // Plays a state at once. If it is a loop that is already playing, it simply goes on.
    void Play(const std::string& state);
    // Begins a state anew, at a part of its length: 0 is its start, 1 its end.
    void PlayFrom(std::string_view state, float from);
    void CrossFade(std::string_view state, float seconds, float from = 0);
    // Lets the state play another clip of the animation table. SetController takes back all such changes.
    void ReplaceClip(const std::string& state, const std::string& clip);

    const ClipTime& Current() const { return current; }
    const ClipTime& Next() const { return next; } // empty unless one state is fading to the next
    bool IsInOrGoingTo(std::string_view state) const { return current.Is(state) || next.Is(state); }
    // Raised when a state has ended that isn't a loop.
    Handlers<const std::string&> Ended;

    // --- Parameters. One that was never set is 0 or false.
    void SetFloat(std::string_view name, float value) { Set(name, value); }
    void SetInteger(std::string_view name, int value) { Set(name, static_cast<float>(value)); }
    void SetBool(std::string_view name, bool value) { Set(name, value ? 1.f : 0.f); }
    void SetTrigger(const std::string& name); // stays set until a transition uses it
    float GetFloat(std::string_view name) const;
    int GetInteger(std::string_view name) const;

    void Advance(float seconds) override;

    Animator() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    struct Parameter {
        std::string Name;
        float Value;
        bool IsTrigger;
    };
    void Set(std::string_view name, float value, bool isTrigger = false);
    std::shared_ptr<const ClipInfo> ClipOf(std::string_view state) const;
    void Begin(std::string_view state, float from, float fade);
    void BeginFirst();
    void Tell(const ClipEvent& event, uint64_t) override { RunOperation(Object(), event); }
    bool Plays(uint64_t id) const override { return current.Id == id || next.Id == id; }
    float SpeedOf(const ClipTime& state) const;
    bool TakeWay();

    std::shared_ptr<const ControllerInfo> info;
    ClipTime current, next;
    ClipPose pose;
    float fadeLength = 0, fadeTime = 0;
    std::vector<Parameter> parameters;
    Dictionary<std::string, std::string> replaced; // the names of clips, by state
};
