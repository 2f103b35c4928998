// What the older screen shows inside the training cave: how many are left to fight and for how long, and the ways on.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

class Text;

class TrainingCaveUI : public Component {
public:
    void SetFloor(int floor);                         // hides it until the map has come
    void SetTrainingTry(const SP_SURYUN_TRY& answer); // the floor has begun, goes on or is cleared

    // --- Buttons. The last two are there once a floor is cleared.
    void OutButtonClick();
    void RetryButtonClick(); // the same floor
    void NextButtonClick();

    Ref<Text> TrainingText, TrainingTimeText;
    Ref<SceneObject> OutButton, RetryButton, NextButton, ClearObject;
    int CaveFloor = 0; // 0 outside

protected:
    void Enabled() override;
    void Disabled() override;
    void Step() override;

private:
    int SecondsLeft() const; // of the floor
    void ShowCount();
    void SetTime();
    void SetText();
    void AskForFloor(int floor, int type, const std::string& question, const std::string& price);

    int TrainingCaveIndex = 0;          // the first row of the floor
    int CurrentCount = 0, MaxCount = 0; // monsters that are down, of all
    uint32_t TimeStamp = 0;             // server time at which the floor is over
    int CurrentTime = 0, PrevTime = 0;  // seconds left, and those that are shown
};
