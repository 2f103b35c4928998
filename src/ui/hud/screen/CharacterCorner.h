// The character's face and the eight stones, and switches for developers.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"
#include "ui/hud/screen/ScreenPart.h"

class Image;
class SceneObject;
class Text;

class CharacterCorner : public ScreenPart {
public:
    void SetUI_Char(); // shows the character's face, class, grade and sex
    void SetUI_PCMoveType();
    void ShowCoordinates(const Int3& tile); // of the player's place, beside the minimap
    void InitEightstoneSet();
    void ChangeEightStone();

    // --- Switches for developers
    void Click_GroupJob();
    void Click_Grade();
    void Click_Job();
    void Click_Sex();
    void CharChange();
    void Click_MoveType();
    void Move_TypeReSet();
    void SetTestButtonCon(bool bInit); // true: closes the panel; false: opens or closes it
    void ClickTestButtonCon() { SetTestButtonCon(false); }
    void ClickFrameTest();

    Ref<Image> Image_Charface, Image_MoveType, Image_EightStone, Image_TestBtnCon;
    Ref<Text> Text_GroupJob, Text_Grade, Text_Job, Text_Sex, Text_DestPos;
    Ref<SceneObject> TestButtonCon;

private:
    bool isTestPanelOpen = false;
};
