// Lets a text that is too wide for its place run through it, round and round. It belongs on the object with the mask,
// above the label. A text that fits stays where the layout puts it.
#pragma once

#include "engine/Component.h"

class RectTransform;
class Text;

class AlarmTextRolling : public Component {
public:
    void CheckTextLengthAndStartRolling(); // also called by itself, when the text or the width of its place has changed
    bool IsRolling() const;
    bool WasRead() const; // whether the end of the text has been in view

    Ref<Text> rollingText1;  // if the layout names none, the first label below this object
    float rollingSpeed = 50; // units a second

protected:
    void Enabled() override;
    void Step() override;
    void Disabled() override;

private:
    void Roll(float way);
    void StandStill();
    float gapBetweenRepeats() const; // between the end of the text and its next beginning

    Ref<Text> rollingText2; // a copy that runs behind the first label
    std::string measured;   // the text whose width was measured
    float maskWidth = -1;   // the width of its place then; negative: measure again
    float textWidth = 0;
    float waits = 0;  // seconds until the text begins to move
    float rolled = 0; // units that the text has moved
};
