// On a button of the older menu: makes it pale while its window can't be opened yet. A press says why.
#pragma once

#include "engine/Component.h"

class OlderEntry : public Component {
public:
    enum Begin { FromTheStart = -1, PastTheIsland = 0 };
    int Story = PastTheIsland; // one of these, or an OlderStory
    int Level = 0;             // from which the window opens
    int Window = 0;            // an enum_UICon: the newer window for the same, whose level counts, too

    OlderEntry() : Component(Steps::None) {}

protected:
    void Enabled() override;
};
