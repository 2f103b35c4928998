// Lets the picture of a sacred object flash when the object is hit.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Image;

class Sinmul_HitAnimation : public Component {
public:
    void HitAnimation();

    Ref<Image> Img_My;
    Color Color_You_Want{1, 0.2f, 0.2f, 1}; // the colour at the height of the flash
    float Value = 3;                        // how fast the colour changes, in parts of it per second

    Sinmul_HitAnimation() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    Routine Flash();

    Color Color_Basic; // the colour at which each flash begins
    RunningRoutine flash;
};
