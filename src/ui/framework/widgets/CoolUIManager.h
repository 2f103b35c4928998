// Covers the button of the older market that searches, until the next search is possible. Other buttons that rest have
// CoolDown.h.
#pragma once

#include "engine/Component.h"

class Image;

class CoolUIManager : public Component {
public:
    void CoolStart(float fTime); // fTime: in seconds
    void ExchangeCoolStart();    // the pause between two searches in the market; the define table says how long
    void ActiveSet();            // ends the cool-down at once
    bool IsCooling() const { return cool.IsRunning(); }

    Ref<Image> Image_Cool;

    CoolUIManager() : Component(Steps::None) {}

private:
    Routine Cool(float fTime);
    RunningRoutine cool;
};
