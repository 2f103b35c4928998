// On what leads out of a place. Several panels have such a button, and only the one with the highest rank is in view.
#pragma once

#include "engine/Component.h"

class CanvasGroup;

class WayOut : public Component {
public:
    int Rank = 0;

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;

private:
    static void Choose();

    Ref<CanvasGroup> group;
};
