// What the copies of a tween share. Only the tweens' own sources use it.
#pragma once

#include "engine/Ref.h"
#include "engine/ui/Ease.h"

struct TweenState {
    Ref<Referable> Target;
    bool HasTarget = false;
    float Length = 0, Delay = 0;
    Ease Curve = Ease::OutQuad;
    int Times = 1;
    bool BackAndForth = false, RealTime = false;
    std::function<void()> OnEnd;
    std::function<void(bool swapped)> Begin; // reads where things are
    std::function<void(float part)> Apply;

    enum { Playing, Paused, Ended, Killed } Is = Playing;
    bool HasBegun = false;
    bool IsPart = false; // of a sequence, which advances it
    double Elapsed = 0;
    int MadeInFrame = 0;

    // A sequence holds tweens and calls in the order of their times.
    struct Item {
        double At = 0;
        std::shared_ptr<TweenState> Tween;
        std::function<void()> Call;
        double Given = 0; // time that the tween has had
        bool Called = false;
        void Forget();
    };
    std::vector<Item> Items;
    double Cycle = 0, Reached = -1; // the round that it is in, and up to when that has run

    bool IsAlive() const { return Is == Playing || Is == Paused; }
    double TotalLength() const;
    void Advance(double seconds);
    void Back();   // to the start values
    void Finish(); // to the end, with all calls
    template <typename F>
    void ForEach(F call) {
        call(*this);
        for (size_t i = 0; i < Items.size(); ++i)
            if (auto tween = Items[i].Tween) tween->ForEach(call);
    }

private:
    void Start();
    void Show(double time);
    void ShowItems(double time);
    double NextMark(double until) const;
    void RunItems(double until);
    void RunItem(size_t place, double time);
    void End();
};
