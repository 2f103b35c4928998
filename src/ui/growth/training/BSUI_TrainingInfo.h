// Shows on the main screen how long the player can still train.
#pragma once

#include "ui/framework/CountDown.h"

class Text;

class BSUI_TrainingInfo : public Component {
public:
    void Begin(); // called when the player has come into a training centre
    void TimeOff();
    void MapCheck(); // called on maps that have this panel, which BSUI_DugeonInfo decides
    void ClickTimeTrainingOut();

    Ref<SceneObject> TrainingCon;
    Ref<Text> Text_Time;

    BSUI_TrainingInfo() : Component(Steps::None) {}

private:
    void TimeTrainingOut();
    CountDown remaining;
    bool isTraining = false;
};
