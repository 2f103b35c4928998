// Lets a label that is too long for its place roll to the left and back, again and again. Something new takes a
// MovingString.
#pragma once

#include "engine/Component.h"

class RectTransform;

class TextRollingController : public Component {
public:
    void Play_TextRolling(); // after the text was set
    void StartTextRollingAnimation();

    Ref<RectTransform> textTransform; // around the label, or its own
    float animClip = 3;               // how long it takes, in seconds
    float movePerCharacter = -15;
    int minTextLength = 10; // shorter ones stand still

    TextRollingController() : Component(Steps::None) {}

protected:
    void Disabled() override { PutBack(); }

private:
    void PutBack(); // it stands still where it begins
};
