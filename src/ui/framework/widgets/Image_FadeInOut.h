// A slide show: fades each picture in, holds it, fades it out and goes on with the next, for ever.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Image;

class Image_FadeInOut : public Component {
public:
    std::string List_Image; // names of the pictures, separated by "|"
    Ref<Image> _Image_Show;
    List<Ref<Image>> List_ImageETC; // fade together with the picture
    // Seconds for fading in, staying and fading out, and then until the next picture.
    float _fFadeInTime = 1, _fReadyTime = 4, _fFadeOutTime = 1, _fFadeOutAfterTime = 0.2f;

    void Play();
    void Stop();
    void SetColorAll(const Color& color);

    Image_FadeInOut() : Component(Steps::None) {}

protected:
    void Disabled() override { Stop(); }

private:
    Routine AllFadeInOut();
    RunningRoutine _Ie_AllFadeInOut;
};
