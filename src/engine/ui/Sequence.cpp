#include "engine/ui/Sequence.h"

#include "engine/ui/TweenState.h"

Sequence::Sequence(const Ref<Referable>& owner) : Tween(Tween::Wait(0, owner)) {}

Sequence& Sequence::Put(float at, std::shared_ptr<TweenState> tween, std::function<void()> call) {
    double end = at;
    if (tween) {
        tween->IsPart = true;
        end += tween->Delay + tween->TotalLength();
    }
    state->Length = std::max(state->Length, static_cast<float>(end));
    TweenState::Item item{at, std::move(tween), std::move(call)};
    auto place = std::upper_bound(state->Items.begin(), state->Items.end(), item,
                                  [](const auto& a, const auto& b) { return a.At < b.At; });
    state->Items.insert(place, std::move(item));
    return *this;
}

Sequence& Sequence::Add(const Tween& tween) {
    lastAt = state->Length;
    return Put(lastAt, tween.State(), nullptr);
}
Sequence& Sequence::Join(const Tween& tween) {
    return Put(lastAt, tween.State(), nullptr);
}
Sequence& Sequence::Insert(float at, const Tween& tween) {
    return Put(at, tween.State(), nullptr);
}
Sequence& Sequence::Wait(float seconds) {
    state->Length += seconds;
    return *this;
}
Sequence& Sequence::Call(std::function<void()> call) {
    return Put(state->Length, nullptr, std::move(call));
}
