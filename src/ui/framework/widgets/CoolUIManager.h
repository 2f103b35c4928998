// A fill over a button that takes no touches until its cool-down is over. Something new takes a CoolTimeImage.
#pragma once

#include "engine/Component.h"

class Image;

class CoolUIManager : public Component {
public:
    void CoolStart(float fTime); // seconds
    void ExchangeCoolStart();    // between two searches in the market, by the define table
    void ActiveSet();            // ends it at once

    Ref<Image> Image_Cool;

    CoolUIManager() : Component(Steps::None) {}

private:
    Routine Cool(float fTime);
    RunningRoutine cool;
};
