#include "engine/ui/Sequence.h"

#include "engine/ui/TweenState.h"

Sequence::Sequence(const Ref<Referable>& owner) : Tween(Tween::Wait(0, owner)) {}

// Each tween begins after everything that was added before it.
Sequence& Sequence::Add(const Tween& tween) {
    const std::shared_ptr<TweenState>& added = tween.State();
    if (!added) return *this;
    state->Items.push_back({.At = state->Length, .Tween = added});
    added->IsPart = true;
    if (added->IsEndless()) added->Times = 1; // what comes after it has to begin some time
    state->Length += static_cast<float>(added->Delay + added->TotalLength());
    return *this;
}
Sequence& Sequence::Wait(float seconds) {
    state->Length += seconds;
    return *this;
}
Sequence& Sequence::Call(std::function<void()> call) {
    state->Items.push_back({.At = state->Length, .Call = std::move(call)});
    return *this;
}
