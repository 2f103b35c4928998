#include "engine/world/Animator.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/world/AnimationTable.h"

COMPONENT(Animator, Animated, FIELDS(Controller, Speed), ACTIONS(Play, SetTrigger))

bool Animator::State::Is(std::string_view name) const {
    return Clip && Clip->Name == name;
}
const std::string& Animator::State::Name() const {
    static const std::string none;
    return Clip ? Clip->Name : none;
}
float Animator::State::Length() const {
    return Clip ? Clip->Length : 0;
}
float Animator::State::Phase() const {
    if (!Clip || Time <= 0) return 0;
    return Clip->Loops ? static_cast<float>(Time - std::floor(Time)) : static_cast<float>(std::min(Time, 1.0));
}
bool Animator::State::HasEnded() const {
    return Clip && !Clip->Loops && Time >= 1;
}

void Animator::SetController(std::string_view name) {
    Controller = name;
    info = nullptr;
    if (IsActiveAndEnabled()) BeginFirst();
}

void Animator::Enabled() {
    Animated::Enabled();
    BeginFirst();
}
void Animator::Disabled() {
    Animated::Disabled();
    current = next = {};
    ++version;
}

void Animator::CopiedFrom(const Component& original, const CopyMap&) {
    const auto& other = static_cast<const Animator&>(original);
    parameters = other.parameters;
    layers = other.layers;
    replaced = other.replaced;
}

std::shared_ptr<const ClipInfo> Animator::ClipOf(std::string_view state) const {
    const std::string name(state);
    std::shared_ptr<const ClipInfo> clip;
    if (const auto* listed = info ? info->States.Find(name) : nullptr) clip = *listed;
    const std::string* other = replaced.Find(name);
    if (!other) return clip ? clip : AnimationTable::Clip(state);
    // The state keeps its name and plays the other clip.
    auto played = std::make_shared<ClipInfo>(*AnimationTable::Clip(*other));
    played->Name = name;
    if (clip) played->SpeedBy = clip->SpeedBy;
    return played;
}

void Animator::BeginFirst() {
    if (!info || info->Name != Controller) info = AnimationTable::Controller(Controller);
    current = next = {};
    ++version;
    if (info && !info->First.empty()) Begin(info->First, 0, 0);
}

void Animator::Begin(std::string_view state, float from, float fade) {
    State begun{ClipOf(state), std::isfinite(from) ? from : 0};
    ++version;
    fadeTime = 0;
    fadeLength = fade;
    if (fade > 0 && current) {
        next = std::move(begun);
    } else {
        current = std::move(begun);
        next = {};
    }
}

void Animator::Play(const std::string& state) {
    if (!next && current.Is(state) && current.Clip->Loops) return;
    Begin(state, 0, 0);
}
void Animator::Play(std::string_view state, float from) {
    Begin(state, from, 0);
}
void Animator::CrossFade(std::string_view state, float seconds, float from) {
    Begin(state, from, seconds);
}

Animator::Parameter* Animator::Find(std::string_view name) {
    for (Parameter& parameter : parameters)
        if (parameter.Name == name) return &parameter;
    return nullptr;
}
void Animator::Set(std::string_view name, float value, bool isTrigger) {
    if (Parameter* parameter = Find(name)) {
        parameter->Value = value;
        parameter->IsTrigger = isTrigger;
    } else {
        parameters.push_back({std::string(name), value, isTrigger});
    }
}
void Animator::SetTrigger(const std::string& name) {
    Set(name, 1, true);
}
float Animator::GetFloat(std::string_view name) const {
    Parameter* parameter = const_cast<Animator*>(this)->Find(name);
    return parameter ? parameter->Value : 0;
}
int Animator::GetInteger(std::string_view name) const {
    return TruncateToInt<int>(GetFloat(name));
}

int Animator::LayerIndex(std::string_view name) {
    for (size_t i = 0; i < layers.size(); ++i)
        if (layers[i].Name == name) return static_cast<int>(i);
    layers.push_back({std::string(name), 0});
    return LayerCount() - 1;
}
float Animator::LayerWeight(int layer) const {
    return layer >= 0 && layer < LayerCount() ? layers[layer].Weight : 0;
}
void Animator::SetLayerWeight(int layer, float weight) {
    if (layer >= 0 && layer < LayerCount()) layers[layer].Weight = weight;
}

void Animator::ReplaceClip(std::string_view state, std::string_view clip) {
    replaced.Set(std::string(state), std::string(clip));
    for (State* shown : {&current, &next})
        if (shown->Is(state)) shown->Clip = ClipOf(state);
}

// Takes the first way that is open from where it is, or is going to.
bool Animator::TakeWay() {
    if (!info) return false;
    const State& at = next ? next : current;
    for (const ControllerInfo::Way& way : info->Ways) {
        if (way.From.empty() ? at.Is(way.To) : !at.Is(way.From)) continue;
        if (way.When.empty()) {
            if (!at.HasEnded()) continue;
        } else {
            Parameter* parameter = Find(way.When);
            float value = parameter ? parameter->Value : 0;
            if (way.HasValue ? value != way.Is : value == 0) continue;
            if (parameter && parameter->IsTrigger) parameter->Value = 0;
        }
        Begin(way.To, 0, way.Fade);
        return true;
    }
    return false;
}

void Animator::Proceed(State& state, float seconds, bool tells) {
    std::shared_ptr<const ClipInfo> clip = state.Clip;
    if (!clip->SpeedBy.empty()) seconds *= GetFloat(clip->SpeedBy);
    double from = state.Time, to = clip->Length > 0 ? from + seconds / clip->Length : std::max(from, 1.0);
    state.Time = to = std::max(to, 0.0);
    if (!tells || to <= from) return;
    uint32_t before = version;
    bool endsNow = !clip->Loops && from < 1 && to >= 1;
    if (!clip->Events.empty()) {
        // What happened in a round long past is not told: after a long frame only the last round counts.
        double first = clip->Loops ? std::max(std::floor(from), std::floor(to) - 1) : 0;
        double last = clip->Loops ? std::floor(to) : 0;
        for (double round = first; round <= last && version == before; ++round) {
            float start = static_cast<float>((from - round) * clip->Length);
            float end = static_cast<float>((to - round) * clip->Length);
            // An event at the very start belongs to the first step.
            if (from <= round) start = -1;
            RunEvents(*clip, start, std::min(end, clip->Length));
        }
    }
    if (endsNow && version == before) Ended.Fire(clip->Name);
}

void Animator::Advance(float seconds) {
    for (int ways = 0; ways < 8 && TakeWay();) ++ways;
    if (!current) return;
    uint32_t before = version;
    if (next) {
        // Only the state that it is going to tells its events.
        fadeTime += seconds;
        Proceed(current, seconds * Speed, false);
        Proceed(next, seconds * Speed, true);
        if (version == before && fadeTime >= fadeLength) current = std::exchange(next, {});
    } else {
        Proceed(current, seconds * Speed, true);
    }
}
