// The data that all copies of a tween share. Only the sources of the tweens use it.
#pragma once

#include "engine/Ref.h"
#include "engine/ui/Ease.h"
#include "engine/ui/Tween.h"

struct TweenState {
    Ref<Referable> Target;
    bool HasTarget = false; // stays true when the target is destroyed
    float Length = 0, Delay = 0;
    Ease Curve = Ease::OutQuad;
    int Times = 1;
    bool IsEndless() const { return Times == Tween::Endless; }
    bool BackAndForth = false, RealTime = false;
    std::function<void()> OnEnd;
    std::function<void(bool swapped)> Begin; // reads the present values
    std::function<void(float part)> Apply;

    enum { Playing, Paused, Ended, Killed } Is = Playing;
    bool HasBegun = false;
    bool IsPart = false; // whether it belongs to a sequence, which then advances it
    double Elapsed = 0;
    int MadeInFrame = 0;
    int Resets = 0; // how often it was begun anew, which its own calls can do while it runs

    virtual ~TweenState() = default;
    // Lets it run from the next frame on. If there is a target, the tween ends when that is destroyed.
    static void Run(const std::shared_ptr<TweenState>& state, const Ref<Referable>& target);
    bool IsAlive() const { return Is == Playing || Is == Paused; }
    double TotalLength() const;
    void Advance(double seconds);
    void Back();   // returns to the start values
    void Finish(); // jumps to the end and makes all calls

    // --- A sequence does the same with its parts
    virtual void ForEach(const std::function<void(TweenState&)>& call) { call(*this); }
    virtual void Reset(); // as if no time had passed
    virtual void ShowStart();

protected:
    static constexpr double NoTime = 1e-7; // seconds; smaller differences are rounding errors
    static constexpr double More = 1e-3;   // seconds; is added to the time of what must reach its end for certain
    virtual void Show(double time);        // time: since it has begun
    // The repetition with which one that repeats for ever is completed. A sequence has to complete the present one.
    virtual int LastRepetition() const { return 0; }

private:
    bool HasLostTarget() const { return HasTarget && !Target; }
    void Start();
    void End();
};
