#include "engine/ui/Sequence.h"

#include "engine/Guard.h"
#include "engine/ui/TweenState.h"

namespace {
struct SequenceState : TweenState {
    // An entry, which is either a tween or a call. Each begins after those before it.
    struct Item {
        double At = 0; // when it begins, since the start of the repetition
        std::shared_ptr<TweenState> Tween;
        std::function<void()> Call;
    };
    std::vector<Item> Items;

    void ForEach(const std::function<void(TweenState&)>& call) override {
        call(*this);
        for (size_t i = 0; i < Items.size(); ++i)
            if (const auto tween = Items[i].Tween) tween->ForEach(call);
    }
    void Reset() override {
        TweenState::Reset();
        Cycle = 0;
        ResetParts();
    }
    // The last part comes first, since several may have changed the same thing.
    void ShowStart() override {
        for (auto item = Items.rbegin(); item != Items.rend(); ++item)
            if (item->Tween) item->Tween->ShowStart();
    }

protected:
    void Show(double time) override;
    int LastRepetition() const override { return Cycle; }

private:
    void ResetParts();
    bool RunItems(double until); // false when an entry has ended the sequence or begun it anew

    int Cycle = 0;      // number of the present repetition
    size_t Present = 0; // the first entry that isn't over in it
};

void SequenceState::ResetParts() {
    Present = 0;
    for (const Item& item : Items) {
        if (!item.Tween) continue;
        item.Tween->Reset();
        if (item.Tween->Is != Killed) item.Tween->Is = Playing;
    }
}

// A long frame can contain several repetitions.
void SequenceState::Show(double time) {
    while (true) {
        const double now = time - static_cast<double>(Cycle) * Length;
        const bool isComplete = now >= Length - NoTime, isLast = Length == 0 || Cycle + 1 == Times;
        if (!RunItems(isComplete ? now + More : now) || !isComplete || isLast) return;
        ++Cycle;
        ResetParts();
    }
}

// Runs the entries one after the other, as far as their time has come.
bool SequenceState::RunItems(double until) {
    const int resets = Resets;
    const auto isInterrupted = [&] { return Is != Playing || Resets != resets; };
    while (Present < Items.size() && until >= Items[Present].At - NoTime) {
        const Item item = Items[Present]; // copied, since what it calls may change the list
        if (item.Tween) {
            item.Tween->Advance(std::max(until - item.At - item.Tween->Elapsed, 0.));
            if (isInterrupted()) return false;
            if (item.Tween->Is == Playing) return true; // it isn't over yet
        }
        ++Present; // before the call, which may complete the sequence and so run the entries behind this one
        if (item.Call) Guarded("tween", item.Call);
        if (isInterrupted()) return false;
    }
    return true;
}

std::vector<SequenceState::Item>& ItemsOf(TweenState& sequence) {
    return static_cast<SequenceState&>(sequence).Items;
}
} // namespace

Sequence::Sequence(const Ref<Referable>& owner) : Tween(std::make_shared<SequenceState>()) {
    TweenState::Run(state, owner);
}

// Each tween begins after everything that was added before it.
Sequence& Sequence::Add(const Tween& tween) {
    const std::shared_ptr<TweenState>& added = tween.State();
    if (!added) return *this;
    ItemsOf(*state).push_back({.At = state->Length, .Tween = added});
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
    ItemsOf(*state).push_back({.At = state->Length, .Call = std::move(call)});
    return *this;
}
