// Lets the player type digits on the keyboard wherever a number can be entered: on a pad of number buttons, a slider
// with whole numbers or a text field. Windows need no code for that, and the game's shortcut keys are off meanwhile.
// Backspace deletes the last digit; on a pad it presses the button called Button_Delete.
#pragma once

#include "engine/Component.h"

class Slider;

class DigitKeys : public Component {
public:
    static bool AreWanted(); // whether a number can be entered now

protected:
    void Step() override;

private:
    void Write(const Ref<Slider>& number, std::optional<int> digit); // without a digit, deletes the last one
    // The number to which a digit is added, or from which one is deleted.
    int64_t Before(const Slider& number, bool addsDigit) const;

    Ref<Slider> typedFor; // the slider that was changed last; after a pause, typing there begins a new number
    float typedAt = 0;
    float shownThen = 0;
    int64_t typed = 0; // the typed number, which can be below the slider's minimum until the next digit comes
};
