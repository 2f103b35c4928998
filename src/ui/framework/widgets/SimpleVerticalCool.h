// The covers on the older main screen that empty until the player can ride again, or leave the mode for fights between
// players. Other buttons that rest have CoolDown.h.
#pragma once

#include "engine/Component.h"
#include "ui/framework/CoolDown.h"

class Image;

class SimpleVerticalCool : public Component {
public:
    void ActiveSet(float fCool) { ActiveSet(fCool, fCool); }
    void ActiveSet(float _fCurrentCool, float _fMaxCool); // seconds left, and the whole length

    Ref<Image> Image_Cool; // if the layout names none, the one on the same object

protected:
    void Step() override;

private:
    CoolDownClock cooling;
};
