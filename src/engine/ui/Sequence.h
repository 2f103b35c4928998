// Runs tweens and calls one after the other. The sequence itself is a tween, too.
//
//     Sequence().Add(Tween::Fade(cover, 1, 0.5f)).Call([this] { Swap(); }).Wait(0.2f).Add(Tween::Fade(cover, 0, 0.5f));
//
// It begins in the next frame, so there is time to put it together. A tween that was added only runs as a part of it.
// With() and the way back of Loop() are for such tweens, not for the sequence. One that would repeat for ever runs only
// once in it.
#pragma once

#include "engine/ui/Tween.h"

class Sequence : public Tween {
public:
    // If an owner is given, the sequence ends when that is destroyed.
    explicit Sequence(const Ref<Referable>& owner = nullptr);
    Sequence& Add(const Tween& tween);
    Sequence& Wait(float seconds);
    Sequence& Call(std::function<void()> call);
};
