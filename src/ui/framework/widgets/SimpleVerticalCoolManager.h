// Covers a button after each press for fCoolTime seconds of real time. For anything new, use CoolTimeImage.
#pragma once

#include "engine/Component.h"
#include "ui/framework/widgets/CoolDown.h"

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
    CoolDown cooling;
};
