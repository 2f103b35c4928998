// Each time its object is shown it stays for a while, then fades and is hidden: hints that are soon known. Beside a
// canvas group.
#pragma once

#include "engine/Component.h"

class CanvasGroup;

class WaitAndFadeOut_CanvasGroup : public Component {
public:
    float fWaitTime = 3, fAlphaTime = 1; // seconds in full view, and of the fade

    WaitAndFadeOut_CanvasGroup() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine FadeOut();
    Ref<CanvasGroup> canvasGroup;
};
