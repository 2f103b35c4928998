// A quick slot whose automatic use can be switched by swiping over it. The slots of the bars derive from it.
#pragma once

#include "engine/Component.h"

class AutoUseSlot : public Component {
public:
    virtual void AutoOn() = 0;
    virtual void AutoOff() = 0;

    int SkillIndex = 0; // the skill in the slot; 0: it is empty, or holds an item

protected:
    using Component::Component;
};
