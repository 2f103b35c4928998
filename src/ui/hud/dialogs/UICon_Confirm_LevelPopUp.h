// Announces what a new level has opened. Unless the player goes there at once, a button of the main screen leads there.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Text;

class UICon_Confirm_LevelPopUp : public UICon {
public:
    using UICon::Open;
    void Open(int iIndex);
    void ClickFunction(); // goes there
    void Close() override;

    Ref<Text> Text_Title, Text_Name;
    Ref<Image> _Image_Main;
    int _iOpenUI_Index = 0; // the window's kind

private:
    void LeaveOnButton(); // of the main screen
};
