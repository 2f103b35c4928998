// Everything that a collection gives, and how much of it is complete.
#pragma once

#include "ui/framework/DialogWindow.h"

class Image;
class ScrollView;
class Text;

class UICon_ConfirmWin_Allability : public DialogWindow {
public:
    void SetConfirm_Allability(const std::string& strTitle, const std::string& strAbility, int achieve, int total);

    Ref<Text> Text_ConfirmTitle, Text_Ability, Text_Achieved;
    Ref<SceneObject> _Obj_NoneList; // there is nothing yet
    Ref<Image> Image_Achieved;
    Ref<SceneObject> BotCon; // of what is complete; a total of 0 hides it
    Ref<ScrollView> rect_Content;

private:
    void FitToLines();
};
