// What the older screen shows inside the training cave: how many monsters are left, the time for them, and buttons to
// leave or to go on. Automatic hunting begins when it is shown.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

class Text;

class TrainingCaveUI : public Component {
public:
    static Ref<TrainingCaveUI> OfScreen(); // null without the older screen; the panel may be hidden
    void SetFloor(int floor);
    void SetTrainingTry(const SP_SURYUN_TRY& answer); // what has become of the floor
    void SetText();                                   // how many monsters are down, and what can be done now

    // --- Buttons. The last two are shown once the floor is cleared.
    void OutButtonClick();
    void RetryButtonClick(); // plays the same floor again
    void NextButtonClick();

    Ref<Text> TrainingText, TrainingTimeText;
    Ref<SceneObject> OutButton, RetryButton, NextButton, ClearObject;
    int CaveFloor = 0; // 0: outside of the cave

protected:
    void Enabled() override;
    void Disabled() override;
    void Step() override;

private:
    int SecondsLeft() const; // until the floor is over
    void SetTime();
    // type: the CaveAction to send if the player agrees to the price
    void AskForFloor(int floor, int type, const std::string& question, const std::string& price);

    int shownSeconds = -1;
};
