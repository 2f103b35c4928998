// Tweens and calls one after the other, as one tween.
//
//     Sequence().Add(Tween::Fade(cover, 1, 0.5f)).Call([this] { Swap(); }).Wait(0.2f).Add(Tween::Fade(cover, 0, 0.5f));
//
// It begins in the next frame, so that it can be put together first. What is in it no longer runs by itself.
#pragma once

#include "engine/ui/Tween.h"

class Sequence : public Tween {
public:
    // With an owner it ends with that.
    explicit Sequence(const Ref<Referable>& owner = nullptr);
    Sequence& Add(const Tween& tween);
    Sequence& Wait(float seconds);
    Sequence& Call(std::function<void()> call);
};
