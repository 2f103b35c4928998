// Turns a picture step by step, as a sign of waiting.
//
//     box … with=LoadingScript timeStep=0.1 oneStepAngle=-30
//       image fill=0 sprite=Icon_Refresh
#pragma once

#include "engine/Component.h"

class RectTransform;

class LoadingScript : public Component {
public:
    Ref<RectTransform> image; // if the layout names none, this object itself
    float timeStep = 0.1f;    // seconds
    float oneStepAngle = -30; // degrees, against the clock

protected:
    void Started() override;
    void Step() override;

private:
    float startTime = 0; // a moment of Clock::GameTime: the last step
};
