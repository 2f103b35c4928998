// Lists all stats that a collection gives, and shows how much of the collection is complete.
#pragma once

#include "ui/framework/DialogWindow.h"

class Image;
class ScrollView;
class Text;

class UICon_ConfirmWin_Allability : public DialogWindow {
public:
    void SetConfirm_Allability(const std::string& strTitle, const std::string& strAbility, int achieve, int total);

    Ref<Text> Text_ConfirmTitle, Text_Ability, Text_Achieved;
    Ref<SceneObject> _Obj_NoneList; // shown if there are no stats yet
    Ref<Image> Image_Achieved;
    Ref<SceneObject> BotCon; // the part that shows how much is complete; hidden if the total is 0
    Ref<ScrollView> rect_Content;

private:
    void FitToLines();
};
