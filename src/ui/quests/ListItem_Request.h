// A row of the boards of requests: what is asked for, where, and how far it has come.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;

class ListItem_Request : public ListItem {
public:
    void ClickListItem() override; // goes to the board that lists it

    Ref<Image> _Image_Level, _Image_Level_Background; // in the colour of its grade
    Ref<Text> _Text_Title, _Text_Locate, _Text_State;
    Ref<SceneObject> _Image_Selected;
    Ref<SceneObject> _Badge; // the reward waits
};
