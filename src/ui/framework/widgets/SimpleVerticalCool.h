// A fill that empties over a cool-down. For anything new, use CoolTimeImage.
#pragma once

#include "engine/Component.h"

class Image;

class SimpleVerticalCool : public Component {
public:
    void ActiveSet(float fCool) { ActiveSet(fCool, fCool); }
    void ActiveSet(float _fCurrentCool, float _fMaxCool); // seconds left, and the whole length

    Ref<Image> Image_Cool; // if the layout names none, the one on the same object

protected:
    void Step() override;

private:
    float fOriginCool = 1; // the whole length in seconds
    float fTime = 0;       // how much of it is over, from 0 to 1
};
