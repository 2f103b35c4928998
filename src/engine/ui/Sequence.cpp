#include "engine/ui/Sequence.h"

#include "engine/ui/TweenState.h"

Sequence::Sequence(const Ref<Referable>& owner) : Tween(Tween::Wait(0, owner)) {}

Sequence& Sequence::Put(std::shared_ptr<TweenState> tween, std::function<void()> call) {
    const double at = state->Length;
    if (tween) {
        tween->IsPart = true;
        state->Length += static_cast<float>(tween->Delay + tween->TotalLength());
    }
    state->Items.push_back({at, std::move(tween), std::move(call)});
    return *this;
}

Sequence& Sequence::Add(const Tween& tween) {
    return Put(tween.State(), nullptr);
}
Sequence& Sequence::Wait(float seconds) {
    state->Length += seconds;
    return *this;
}
Sequence& Sequence::Call(std::function<void()> call) {
    return Put(nullptr, std::move(call));
}
