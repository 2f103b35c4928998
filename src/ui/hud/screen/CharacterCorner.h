// The character's face and the eight stones, and switches for developers.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "ui/hud/screen/ScreenPart.h"

class Control;
class Image;
class SceneObject;
class Text;

class CharacterCorner : public ScreenPart {
public:
    void SetUI_Char(); // face, class, grade and sex
    void SetUI_PCMoveType();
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
    void SetTestButtonCon(bool bInit); // closes it; false turns it over
    void ClickTestButtonCon() { SetTestButtonCon(false); }
    void ClickFrameTest();

    // --- Under the mouse controls grow: those in view, and what the menu holds, whether it is open or not.
    void SetMouseOverFeedbackObjs();
    void PointAt(Control& control, bool on); // the mouse has come, or gone

    Ref<Image> Image_Charface, Image_MoveType, Image_EightStone, Image_TestBtnCon;
    Ref<Text> Text_GroupJob, Text_Grade, Text_Job, Text_Sex, Text_DestPos;
    Ref<SceneObject> TestButtonCon;
    List<Ref<SceneObject>> MouseOverFeedbackObjs, ExplicitMouseOverObjs; // the second are those taken out
    bool bActive = false;                                                // turns with each change of the stones

private:
    void RecurAddFeedbackObjs(const SceneObject& node); // what grows below it
};
