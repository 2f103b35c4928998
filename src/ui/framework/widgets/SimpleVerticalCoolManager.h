// Covers the button that asks for the list of clans anew, after each press, for fCoolTime seconds. Other buttons that
// rest have CoolDown.h.
#pragma once

#include "engine/Component.h"
#include "ui/framework/CoolDown.h"

class Image;

class SimpleVerticalCoolManager : public Component {
public:
    void CoolStart(); // does nothing while the cover is there
    void TimeOff();

    Ref<Image> Image_Cool;
    float fCoolTime = 3; // seconds

protected:
    void Started() override { TimeOff(); }
    void Step() override;

private:
    CoolDownClock cooling;
};
