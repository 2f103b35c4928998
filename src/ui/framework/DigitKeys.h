// Digits of the keyboard go wherever a number is asked for: on the pad for numbers, the slider of whole numbers or the
// field that can be reached. So windows need nothing of their own, and meanwhile the player's other keys do nothing, as
// while he types. The key for deleting takes the last digit back; on a pad it is the button named Button_Delete.
#pragma once

#include "engine/Component.h"

class Slider;

class DigitKeys : public Component {
public:
    static bool AreWanted(); // a number is asked for

protected:
    void Step() override;

private:
    void Write(const Ref<Slider>& number, std::optional<int> digit); // none takes the last one back
    int64_t Before(const Slider& number, bool addsDigit) const; // what the next digit goes behind, or is taken from

    Ref<Slider> typedFor; // after a pause a new number begins there
    float typedAt = 0;
    float shownThen = 0;
    int64_t typed = 0; // it may be less than the slider allows until the next digit comes
};
