// Lets a line that is wider than its place run through it, round and round. It stands beside the mask of the place,
// with the label below it; a line that fits stays where the layout has it.
#pragma once

#include "engine/Component.h"

class RectTransform;
class Text;

class AlarmTextRolling : public Component {
public:
    void CheckTextLengthAndStartRolling(); // also by itself, when the text or its place has changed
    bool IsRolling() const { return isRolling; }
    bool WasRead() const; // its end has come into view

    Ref<Text> rollingText1;  // the first label below it when left out
    float rollingSpeed = 50; // units a second

protected:
    void Enabled() override;
    void Step() override;
    void Disabled() override;

private:
    void Roll(float way);
    void StandStill();

    Ref<Text> rollingText2; // follows the first
    std::string measured;   // for this text and this width
    float maskWidth = -1;   // negative: measures anew
    float textWidth = 0, gapBetweenRepeats = 20;
    float waits = 0;  // seconds until it moves
    float rolled = 0; // so far it has moved
    bool isRolling = false;
};
