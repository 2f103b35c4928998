// Hides its object some time after it was shown, with a fade. Used for hints that needn't be read for long. The object
// also needs a CanvasGroup.
#pragma once

#include "engine/Component.h"

class CanvasGroup;

class WaitAndFadeOut_CanvasGroup : public Component {
public:
    float fWaitTime = 3, fAlphaTime = 1; // seconds until the fade begins, and seconds that it takes

    WaitAndFadeOut_CanvasGroup() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine FadeOut();
    Ref<CanvasGroup> canvasGroup;
};
