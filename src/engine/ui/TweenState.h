// The data that all copies of a tween share. Only the sources of the tweens use it.
#pragma once

#include "engine/Ref.h"
#include "engine/ui/Ease.h"

struct TweenState {
    Ref<Referable> Target;
    bool HasTarget = false; // stays true when the target is destroyed
    float Length = 0, Delay = 0;
    Ease Curve = Ease::OutQuad;
    int Times = 1;
    static constexpr int Endless = -1; // for Times: it repeats for ever
    bool IsEndless() const { return Times == Endless; }
    bool BackAndForth = false, RealTime = false;
    std::function<void()> OnEnd;
    std::function<void(bool swapped)> Begin; // reads the present values
    std::function<void(float part)> Apply;

    enum { Playing, Paused, Ended, Killed } Is = Playing;
    bool HasBegun = false;
    bool IsPart = false; // whether it belongs to a sequence, which then advances it
    double Elapsed = 0;
    int MadeInFrame = 0;

    // An entry of a sequence, which is either a tween or a call. The entries are sorted by time.
    struct Item {
        double At = 0;
        std::shared_ptr<TweenState> Tween;
        std::function<void()> Call;
        double Given = 0; // the time that the tween has already got
        bool Called = false;
    };
    std::vector<Item> Items;
    // For a sequence: the number of the present repetition, and the time in it up to which everything has run.
    double Cycle = 0, Reached = NothingHasRun;
    static constexpr double NothingHasRun = -1; // not 0, since entries can begin at 0
    int Resets = 0;                             // how often it was begun anew, which its own calls can do while it runs

    bool IsAlive() const { return Is == Playing || Is == Paused; }
    double TotalLength() const;
    void Advance(double seconds);
    void Back();   // returns to the start values
    void Finish(); // jumps to the end and makes all calls
    template <typename F>
    void ForEach(F call) {
        call(*this);
        for (size_t i = 0; i < Items.size(); ++i)
            if (auto tween = Items[i].Tween) tween->ForEach(call);
    }

private:
    bool HasLostTarget() const { return HasTarget && !Target; }
    void Reset(); // as if no time had passed, for its parts as well
    void ResetParts();
    void ShowStart();
    void Start();
    void Show(double time);
    void ShowItems(double time);
    double NextMark(double until) const;
    bool RunItems(double until); // false when an entry has ended the sequence or begun it anew
    void RunItem(size_t place, double time);
    void End();
};
