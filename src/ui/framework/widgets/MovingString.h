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

    float width = 0; // of the text
    float position = 0;
    float rest = 0;       // seconds for which it still stands
    bool comesIn = false; // it has left at the left, and comes in again at the right
    std::string measured;
};
