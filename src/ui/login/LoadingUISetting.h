// The progress bar of a loading picture; every such picture has one. The functions are in LoadingUIManager.cpp.
#pragma once

#include "engine/Component.h"

class Image;
class Slider;

class LoadingUISetting : public Component {
public:
    Ref<SceneObject> Text_Content, SliderContainer;
    Ref<Slider> Slider_Loading;

    void SetText(bool) {} // does nothing: LoadingUIManager shows the tips for all pictures
    void SetProgress(float value);

    LoadingUISetting() : Component(Steps::None) {}
};
