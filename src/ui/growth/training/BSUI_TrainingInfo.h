// Shows on the main screen how long the player can still train.
#pragma once

#include "ui/framework/CountDown.h"

class Text;

class BSUI_TrainingInfo : public Component {
public:
    void Begin();   // the player has come into a training centre: BSUI_DugeonInfo then calls MapCheck
    void TimeOff(); // the training is over
    // Shows the panel with its countdown if the player is training, otherwise hides it. Called on maps that have this
    // panel, which BSUI_DugeonInfo decides.
    void MapCheck();
    void ClickTimeTrainingOut(); // ends the training, after a question

    Ref<SceneObject> TrainingCon;
    Ref<Text> Text_Time;

    BSUI_TrainingInfo() : Component(Steps::None) {}

private:
    void TimeTrainingOut();
    CountDown remaining;
    bool isTraining = false;
};
