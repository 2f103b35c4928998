// Announces a part of the game that a new level has opened. If the player doesn't go there at once, a button of the
// main screen offers it.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Text;

class UICon_Confirm_LevelPopUp : public UICon {
public:
    using UICon::Open;
    void Open(int iIndex); // iIndex: the row in the table LevelPopUp
    void ClickFunction();  // opens what is announced
    void Close() override;

    Ref<Text> Text_Title, Text_Name;
    Ref<Image> _Image_Main;
    int _iOpenUI_Index = 0; // the enum_UICon of the window that is announced

private:
    void LeaveOnButton(); // lets the button of the main screen offer that window
};
