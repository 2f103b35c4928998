// Lets a label that is too long for its place roll to the left and back, again and again. For anything new, use
// MovingString.
#pragma once

#include "engine/Component.h"

class RectTransform;

class TextRollingController : public Component {
public:
    void Play_TextRolling();          // to be called after the text was set
    void StartTextRollingAnimation(); // called by itself a second later

    Ref<RectTransform> textTransform; // what moves: an object around the label, or the label itself
    float animClip = 3;               // seconds for one roll there and back
    float movePerCharacter = -15;     // for each letter too many, how many units it moves; below 0: to the left
    int minTextLength = 10;           // texts with fewer letters stand still

    TextRollingController() : Component(Steps::None) {}

protected:
    void Disabled() override { PutBack(); }

private:
    void PutBack(); // stops the label and puts it back to its beginning
};
