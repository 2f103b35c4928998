// A panel of switches with which developers try other characters. It shows when GameOption::OnViewDebug is on.
#pragma once

#include "engine/Ref.h"
#include "ui/hud/screen/ScreenPart.h"

class Image;
class SceneObject;

class TestSwitches : public ScreenPart {
public:
    // Each of these goes on to the next value, and asks the server to change the character.
    void Click_GroupJob();
    void Click_Grade();
    void Click_Job();
    void Click_Sex();
    void CharChange();

    void Click_MoveType(); // from walking to running; the next one goes back
    void Move_TypeReSet();
    void SetTestButtonCon(bool bInit); // true: closes the panel; false: opens or closes it
    void ClickTestButtonCon() { SetTestButtonCon(false); }
    void ClickFrameTest();

    Ref<Image> Image_TestBtnCon;
    Ref<SceneObject> TestButtonCon;

private:
    bool isTestPanelOpen = false;
};
