// Rows of the older window of eight stones. They show a stone and pass presses on to the window.
#pragma once

#include "engine/Component.h"

class EightStoneIcon;
class Text;

// A stone that the player owns.
class ListItem_ESHold : public Component {
public:
    void ClickListItem();

    int ID = 0; // the stone; 0: the row is empty
    Ref<::EightStoneIcon> EightStoneIcon;
    Ref<Text> Text_Cnt;
    Ref<SceneObject> Image_Badge;

    ListItem_ESHold() : Component(Steps::None) {}
};

// A place where a stone can be set.
class ListItem_ESRegist : public Component {
public:
    void ClickListItem();

    int ID = 0;                 // the stone; 0: the place is empty
    Ref<SceneObject> Image_Loc; // shows which stone belongs here while there is none
    Ref<::EightStoneIcon> EightStoneIcon;
    Ref<SceneObject> ItemCover; // shines when a stone is set here

    ListItem_ESRegist() : Component(Steps::None) {}
};
