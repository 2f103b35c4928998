// A fill over a button that has to wait after each press, always as long. It is timed by the real clock. Something new
// takes a CoolTimeImage.
#pragma once

#include "engine/Component.h"

class Image;

class SimpleVerticalCoolManager : public Component {
public:
    void CoolStart(); // nothing while it is on
    void TimeOff();

    Ref<Image> Image_Cool;
    float fCoolTime = 3; // seconds

protected:
    void Started() override { TimeOff(); }
    void Step() override;

private:
    double fEndTime = 0;
};
