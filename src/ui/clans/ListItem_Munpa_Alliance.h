// A clan that is allied or hostile to the own one, or one of which an alliance was asked, or that asks for one. Its
// source is MunpaInfoCon_Relations.cpp.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;

class ListItem_Munpa_Alliance : public ListItem {
public:
    void ClickAlliance(bool ok); // the buttons: accepting, and whatever ends it

    uint32_t uUnique = 0; // of the clan

    Ref<SceneObject> _obj_Badge_Parent_Alliance_ListItem;
    Ref<Image> Image_Munpa_MarkBg, Image_Munpa_Mark;
    Ref<Text> Text_Munpa_Name, Text_Munpa_MasterName;
    Ref<Image> Button_Munpa, Button_Munpa_Cancel;
    Ref<Text> Text_Acceptance, Text_CancelText;
};
