// Plays the usual clip of an animation when a layout says so.
#pragma once

#include "engine/Component.h"

class Animation;

class SimpleAnimatorPlay : public Component {
public:
    void Init();
    void Playanimation();

    Ref<Animation> _animation; // the one beside it when left out

    SimpleAnimatorPlay() : Component(Steps::None) {}

protected:
    void Created() override { Init(); }
};
