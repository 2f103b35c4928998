#include "engine/ui/Sequence.h"

#include "engine/Guard.h"
#include "engine/ui/TweenState.h"

namespace {
struct SequenceState : TweenState {
    static constexpr double NothingHasRun = -1; // not 0, since entries can begin at 0
    // An entry, which is either a tween or a call. The entries are sorted by time.
    struct Item {
        double At = 0;
        std::shared_ptr<TweenState> Tween;
        std::function<void()> Call;
        double Reached = NothingHasRun; // the time in the present repetition up to which it has run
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
    double NextMark(double until) const;
    bool RunItems(double until); // false when an entry has ended the sequence or begun it anew
    void RunItem(size_t place, double time);

    int Cycle = 0;                  // number of the present repetition
    double Reached = NothingHasRun; // the time in it up to which all entries have run
};

void SequenceState::ResetParts() {
    Reached = NothingHasRun;
    for (Item& item : Items) {
        item.Reached = NothingHasRun;
        if (!item.Tween) continue;
        item.Tween->Reset();
        if (item.Tween->Is != Killed) item.Tween->Is = Playing;
    }
}

// Gives each tween the time that has passed since it began.
void SequenceState::Show(double time) {
    if (Length > 0) {
        double cycle = std::floor((time + NoTime) / Length);
        if (!IsEndless()) cycle = std::min(cycle, Times - 1.);
        for (; Cycle < cycle; ++Cycle) {
            if (!RunItems(Length)) return;
            ResetParts();
        }
        time -= static_cast<double>(Cycle) * Length;
    }
    RunItems(time);
}

// When the next entry begins or ends, or `until` if that is earlier.
double SequenceState::NextMark(double until) const {
    double next = until;
    for (const Item& item : Items) {
        const double end = item.At + (item.Tween ? item.Tween->Delay + item.Tween->TotalLength() : 0);
        for (const double mark : {item.At, end})
            if (mark > Reached + NoTime) next = std::min(next, mark);
    }
    return next;
}

// Runs the entries in the order of their times, even if a long frame contains several of them.
bool SequenceState::RunItems(double until) {
    const int resets = Resets;
    while (Reached < until) {
        const double time = NextMark(until);
        for (size_t i = 0; i < Items.size(); ++i) {
            if (time >= Items[i].At - NoTime) RunItem(i, time);
            if (Is != Playing || Resets != resets) return false;
        }
        Reached = time;
    }
    return true;
}
// The entry must not be used after the call, which may change the list.
void SequenceState::RunItem(size_t place, double time) {
    Item& item = Items[place];
    // Noted before it runs: its call may complete the whole sequence, which goes through all entries again.
    const double before = std::exchange(item.Reached, time);
    if (const auto tween = item.Tween) {
        tween->Advance(std::max(time - std::max(before, item.At), 0.));
    } else if (before < item.At - NoTime) {
        const auto call = item.Call;
        Guarded("tween", call);
    }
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
