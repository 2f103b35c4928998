// The progress bar of a loading picture; every such picture has one.
#pragma once

#include "engine/Component.h"

class Image;
class Slider;

class LoadingUISetting : public Component {
public:
    Ref<SceneObject> Text_Content, SliderContainer; // parts of the layout; LoadingUIManager shows the tips itself
    Ref<Slider> Slider_Loading;

    void SetProgress(float value); // from 0 to 1

    LoadingUISetting() : Component(Steps::None) {}
};
