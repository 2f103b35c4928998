// Carried by every loading picture: its progress bar.
#pragma once

#include "engine/Component.h"

class Image;
class Slider;

class LoadingUISetting : public Component {
public:
    Ref<SceneObject> Text_Content, SliderContainer;
    Ref<Slider> Slider_Loading;
    Ref<Image> _Slider_Image;

    void SetText(bool) {}
    void ChangeSliderValue();
    void SetProgress(float value);

    LoadingUISetting() : Component(Steps::None) {}
};
