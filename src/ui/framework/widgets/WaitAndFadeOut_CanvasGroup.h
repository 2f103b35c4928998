// Waits and fades out each time it is shown.
#pragma once

#include "engine/Component.h"

class WaitAndFadeOut_CanvasGroup : public Component {
public:
    float fWaitTime = 3, fAlphaTime = 1;

    WaitAndFadeOut_CanvasGroup() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine FadeOut();
};
