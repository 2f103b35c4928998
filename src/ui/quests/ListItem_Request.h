// A row of the boards of requests: the task, the place and the progress.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;

class ListItem_Request : public ListItem {
public:
    void ClickListItem() override; // passes the press on to the board

    Ref<Image> _Image_Level, _Image_Level_Background; // in the colour of the request's grade
    Ref<Text> _Text_Title, _Text_Locate, _Text_State;
    Ref<SceneObject> _Image_Selected;
    Ref<SceneObject> _Badge; // shown when the reward waits
};
