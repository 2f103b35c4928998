// How long the player may still train, on the main screen.
#pragma once

#include "ui/framework/CountDown.h"

class Text;

class BSUI_TrainingInfo : public Component {
public:
    void MapCheck(); // shows itself while a centre is in use
    void TimeOff();
    void ClickTimeTrainingOut();

    Ref<SceneObject> TrainingCon;
    Ref<Text> Text_Time;

    BSUI_TrainingInfo() : Component(Steps::None) {}

private:
    void TimeTrainingOut();
    CountDown remaining;
};
