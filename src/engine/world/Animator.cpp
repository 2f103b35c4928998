/*
 * Runs the states of a controller, with `current` as the state shown and `next` as the one being
 * faded in, empty when there is no fade. Each new state goes through Begin, whether it comes from
 * a call, from a transition or from enabling. In each frame, Advance first takes the transitions
 * that the parameters allow, then moves the clips on, shows the pose and at last reports an end.
 * Without a controller in the table, nothing begins by itself, but Play still works with single
 * clips.
 */
#include "engine/world/Animator.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/world/AnimationTable.h"

COMPONENT(Animator, Component, FIELDS(Controller, Speed), ACTIONS(Play, SetTrigger))

void Animator::SetController(std::string_view name) {
    Controller = name;
    // Makes BeginFirst look the controller up again, even if the name is the same. A component
    // that isn't active does so when it is enabled.
    info = nullptr;
    replaced.Clear();
    if (IsActiveAndEnabled()) BeginFirst();
}

void Animator::Enabled() {
    JoinFrames();
    BeginFirst();
}
void Animator::Disabled() {
    LeaveFrames();
    current = next = {};
    pose.End();
}

void Animator::CopiedFrom(const Component& original, const CopyMap&) {
    const auto& other = static_cast<const Animator&>(original);
    parameters = other.parameters;
    replaced = other.replaced;
}

std::shared_ptr<const ClipInfo> Animator::ClipOf(std::string_view state) const {
    const std::string name(state);
    const auto* listed = info ? info->States.Find(name) : nullptr;
    const std::shared_ptr<const ClipInfo> clip = listed ? *listed : AnimationTable::Clip(state);
    const std::string* other = replaced.Find(name);
    if (!other) return clip;
    // Whoever asks for the state still finds it by its own name.
    auto played = std::make_shared<ClipInfo>(*AnimationTable::Clip(*other));
    played->Name = name;
    // The speed parameter belongs to the state and is kept, while length, loop and events come
    // from the other clip.
    played->SpeedBy = clip->SpeedBy;
    return played;
}

void Animator::ReplaceClip(const std::string& state, const std::string& clip) {
    replaced.Set(state, clip);
    for (ClipTime* shown : {&current, &next}) {
        if (!shown->Is(state)) continue;
        // The progress is counted in rounds and stays as it is: halfway through a clip of 0.8
        // seconds becomes halfway through one of 2 seconds, at 1 second.
        shown->Clip = ClipOf(state);
        shown->Loops = shown->Clip->Loops;
    }
}

void Animator::BeginFirst() {
    if (!info || info->Name != Controller) info = AnimationTable::Controller(Controller);
    current = next = {};
    if (info && !info->First.empty()) Begin(info->First, 0, 0);
}

void Animator::Begin(std::string_view state, float from, float fade) {
    ClipTime begun(ClipOf(state), from);
    fadeTime = 0;
    fadeLength = fade;
    // A fade needs something to fade from; otherwise the state begins at once. During a fade, a
    // new one replaces `next` and starts its time again, while `current` remains the old state.
    if (fade > 0 && current) {
        next = std::move(begun);
    } else {
        current = std::move(begun);
        next = {};
    }
}

void Animator::Play(const std::string& state) {
    // A loop that is already playing goes on, so this can be called in each frame. A clip that
    // doesn't loop starts again.
    if (!next && current.Is(state) && current.Clip->Loops) return;
    Begin(state, 0, 0);
}
void Animator::PlayFrom(std::string_view state, float from) {
    Begin(state, from, 0);
}
void Animator::CrossFade(std::string_view state, float seconds, float from) {
    Begin(state, from, seconds);
}

void Animator::Set(std::string_view name, float value, bool isTrigger) {
    const auto known = std::ranges::find(parameters, name, &Parameter::Name);
    if (known == parameters.end()) {
        parameters.push_back({std::string(name), value, isTrigger});
    } else {
        known->Value = value;
        known->IsTrigger = isTrigger;
    }
}
void Animator::SetTrigger(const std::string& name) {
    Set(name, 1, true);
}
float Animator::GetFloat(std::string_view name) const {
    const auto known = std::ranges::find(parameters, name, &Parameter::Name);
    return known == parameters.end() ? 0 : known->Value;
}
int Animator::GetInteger(std::string_view name) const {
    return TruncateToInt<int>(GetFloat(name));
}

// Takes the first transition that is possible from the present state or, during a fade, from the next one.
bool Animator::TakeWay() {
    if (!info) return false;
    const ClipTime& at = next ? next : current;
    const auto isPossible = [&](const ControllerInfo::Way& way) {
        // A transition without From starts anywhere except in its own goal.
        const bool beginsHere = way.From.empty() ? !at.Is(way.To) : at.Is(way.From);
        if (!beginsHere) return false;
        if (way.When.empty()) return at.HasEnded();
        // A parameter that was never set counts as 0, so it also fulfils a transition with "is":
        // 0.
        const float value = GetFloat(way.When);
        return way.Is ? value == *way.Is : value != 0;
    };
    // If several are possible, the one listed first in the file wins.
    const auto way = std::ranges::find_if(info->Ways, isPossible);
    if (way == info->Ways.end()) return false;
    for (Parameter& parameter : parameters) // a trigger leads to one transition only
        if (parameter.IsTrigger && parameter.Name == way->When) parameter.Value = 0;
    Begin(way->To, 0, way->Fade);
    return true;
}

float Animator::SpeedOf(const ClipTime& state) const {
    // With Speed 1.5 and a parameter of 2, the state runs at 3. Until the parameter is set, the
    // state stands still.
    return state.Clip->SpeedBy.empty() ? Speed : Speed * GetFloat(state.Clip->SpeedBy);
}

void Animator::Advance(float seconds) {
    constexpr int MostWays = 8; // transitions in one frame; limited, as they can lead around in a circle
    for (int ways = 0; ways < MostWays; ++ways) {
        const bool hasGone = TakeWay();
        if (!hasGone) break;
    }
    if (!current) return;
    if (next) {
        // During a fade, the old state goes on, but its events aren't run any more.
        if (current.Clip->Length > 0) current.Rounds += seconds * SpeedOf(current) / current.Clip->Length;
        fadeTime += seconds;
        // With a fade of 0.1 and frames of 0.04 seconds, this is true in the third frame, at 0.12.
        // The new state keeps the progress that it made during the fade.
        if (fadeTime >= fadeLength) {
            current = std::move(next);
            next = {};
        }
    }
    ClipTime& playing = next ? next : current;
    // Held because an event may start another state, which replaces the clip in `playing`, and its
    // name is still needed below.
    std::shared_ptr<const ClipInfo> clip = playing.Clip;
    const bool hasEnded = Proceed(playing, seconds * SpeedOf(playing)) && !clip->Loops;
    // Chosen anew, as an event may have changed which of the two is set.
    pose.Show(Object(), next ? next : current);
    if (hasEnded) Ended.Fire(clip->Name);
}
