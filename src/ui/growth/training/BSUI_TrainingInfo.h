// How long the player may still train, on the main screen.
#pragma once

#include "ui/framework/CountDown.h"

class Text;

class BSUI_TrainingInfo : public Component {
public:
    void Begin(); // the player is in a centre now
    void TimeOff();
    void MapCheck(); // on a map that has this panel; BSUI_DugeonInfo knows which
    void ClickTimeTrainingOut();

    Ref<SceneObject> TrainingCon;
    Ref<Text> Text_Time;

    BSUI_TrainingInfo() : Component(Steps::None) {}

private:
    void TimeTrainingOut();
    CountDown remaining;
    bool isTraining = false;
};
