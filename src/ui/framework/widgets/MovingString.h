// Scrolls a label that is too wide for its box. The component belongs to the box, which also hides what sticks out:
//
//     box size=340,42 with=Mask,MovingString
//       Text_ItemName anchor=left size=340,42 wrap=false
#pragma once

#include "engine/Component.h"

class Text;

class MovingString : public Component {
public:
    void SetString(); // measures the label again; also called by itself when the text has changed

    Ref<Text> Text_this; // the first label in the box
    float MaxWidth = 0;  // 0: the width of the box

protected:
    void Step() override;

private:
    void Place(float x);

    // Places of the label: where it comes in, where it has left, and where it rests.
    float MaxPosX = 0, MinPosX = 0, StopPosX = 0;
    float position = 0, rest = 0;
    bool isMoving = false; // the text is wider than its box
    bool bChange = false;  // the label has come in again, and hasn't rested yet
    std::string measured;
};
