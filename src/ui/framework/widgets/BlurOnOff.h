// While its object is shown, the field behind it is blurred. It can also blur the interface, or hide that of the field.
#pragma once

#include "engine/Component.h"

class BlurOnOff : public Component {
public:
    bool _bUIRemove = false; // hides the interface of the field
    bool _bUIBlur = false;   // blurs the interface, too

    void BlurOn();
    void BlurOff();

    BlurOnOff() : Component(Steps::None) {}

protected:
    void Enabled() override { BlurOn(); }
    void Disabled() override { BlurOff(); }
};
