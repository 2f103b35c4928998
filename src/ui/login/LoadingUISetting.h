// Carried by every loading picture: its progress bar. It stands in LoadingUIManager.cpp.
#pragma once

#include "engine/Component.h"

class Image;
class Slider;

class LoadingUISetting : public Component {
public:
    Ref<SceneObject> Text_Content, SliderContainer;
    Ref<Slider> Slider_Loading;

    void SetText(bool) {} // the tips are the loading screen's own, for all pictures
    void SetProgress(float value);

    LoadingUISetting() : Component(Steps::None) {}
};
