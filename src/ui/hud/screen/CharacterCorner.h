// The character's face, what he is, and the eight stones.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"
#include "ui/hud/screen/ScreenPart.h"

class Image;
class Text;

class CharacterCorner : public ScreenPart {
public:
    void SetUI_Char();                      // shows the character's face, class, grade and sex
    void SetUI_PCMoveType();                // shows whether he runs or walks
    void ShowCoordinates(const Int3& tile); // of the player's place, beside the minimap
    void InitEightstoneSet();               // shows which board of eight stones works
    void ChangeEightStone();                // asks the server for the other board

    Ref<Image> Image_Charface, Image_MoveType, Image_EightStone;
    Ref<Text> Text_GroupJob, Text_Grade, Text_Job, Text_Sex; // on the switches that change them, see TestSwitches.h
    Ref<Text> Text_DestPos;
};
