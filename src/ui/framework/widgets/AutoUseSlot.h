// A quick slot whose automatic use can be switched by swiping over it. The slots of the bars derive from it.
#pragma once

#include "engine/Component.h"

class AutoUseSlot : public Component {
public:
    virtual void AutoOn() = 0;
    virtual void AutoOff() = 0;

protected:
    using Component::Component;
};
