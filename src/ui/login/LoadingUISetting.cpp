/*
 * Passes the progress on unchanged, so the slider has to be set before the first call.
 */
#include "ui/login/LoadingUISetting.h"

#include "engine/SceneObject.h"
#include "engine/ui/Slider.h"

COMPONENT(LoadingUISetting, Component, FIELDS(Text_Content, SliderContainer, Slider_Loading), ACTIONS())

void LoadingUISetting::SetProgress(float value) {
    Slider_Loading->SetValue(value);
}
