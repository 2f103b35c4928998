// The base of the windows that show the player what he has just got. Some close by themselves after a few seconds,
// which their button counts; the others wait for him.
#pragma once

#include "ui/framework/DialogWindow.h"

class Text;

class RewardPopup : public DialogWindow {
public:
    void Open() override;

    Ref<Text> Text_Countdown; // the words on the button; only for windows that close by themselves

protected:
    virtual void Finish() = 0; // what a press on the button does, and the end of the countdown
    virtual bool ClosesByItself() const { return false; }
    virtual void ShowTimeLeft(); // at once, and after each second
    void PlayFanfare();          // the sound of a reward; some of the windows open with a softer one

private:
    Routine StartCountdown();
    RunningRoutine countdownCoroutine;
    float countdownTime = 0; // seconds in which the window can be seen, until it closes by itself
};
