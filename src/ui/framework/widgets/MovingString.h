// Lets a label run through its box that is wider than this. It stands on the box, which also cuts it off:
//
//     box size=340,42 with=Mask,MovingString
//       Text_ItemName anchor=left size=340,42 wrap=false
#pragma once

#include "engine/Component.h"

class Text;

class MovingString : public Component {
public:
    void SetString(); // measures the label again, which it also does itself when that shows another text

    Ref<Text> Text_this; // the first one in the box
    float MaxWidth = 0;  // 0: as wide as the box

protected:
    void Step() override;

private:
    void Place(float x);

    float MaxPosX = 0, MinPosX = 0, StopPosX = 0; // where it comes in, where it has gone, and where it rests
    float position = 0, rest = 0;
    bool isMoving = false; // it is too wide to stand still
    bool bChange = false;  // it has come in again, and hasn't rested yet
    std::string measured;
};
