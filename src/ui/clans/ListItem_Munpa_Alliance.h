// A clan that is an ally or an enemy of the player's clan, or that has proposed an alliance or been asked for one. Its
// source is MunpaInfoCon_Relations.cpp.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;

class ListItem_Munpa_Alliance : public ListItem {
public:
    // ok: the button that accepts a proposal; otherwise the one that refuses it or ends the relation.
    void ClickAlliance(bool ok);

    uint32_t uUnique = 0; // the number of the clan

    Ref<SceneObject> _obj_Badge_Parent_Alliance_ListItem;
    Ref<Image> Image_Munpa_MarkBg, Image_Munpa_Mark;
    Ref<Text> Text_Munpa_Name, Text_Munpa_MasterName;
    Ref<Image> Button_Munpa, Button_Munpa_Cancel;
    Ref<Text> Text_Acceptance, Text_CancelText;
};
