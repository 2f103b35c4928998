// Spreads the stations of the board game over the room that there is. Layouts that place them themselves do without it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class RectTransform;

class YutnoriPosSetting : public Component {
public:
    void Setting();

    using Marker = Ref<RectTransform>;
    Marker rect_Parent, rect_Stage, rect_State, rect_Panel;
    Marker Big_Top_Left, Big_Top_Right, Big_Bottom_Left, Big_Bottom_Right, Big_Middle; // corners and the middle
    List<Marker> Small_Top, Small_Bottom, Small_Right, Small_Left;                     // between the corners
    List<Marker> Small_BottomLeft, Small_BottomRight, Small_TopLeft, Small_TopRight;   // on the ways across

    YutnoriPosSetting() : Component(Steps::None) {}
};
