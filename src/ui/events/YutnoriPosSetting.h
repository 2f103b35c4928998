// Spreads the stations of the board game over the room that their window has, for layouts that don't place them
// themselves. YutnoriMovement.h shows the board.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class RectTransform;

class YutnoriPosSetting : public Component {
public:
    void Setting();

    using Marker = Ref<RectTransform>;
    Marker rect_Parent;            // the room
    Marker rect_Stage, rect_State; // its parts: that of the board at the left, and that of the counts at the right
    Marker rect_Panel;             // the board
    Marker Big_Top_Left, Big_Top_Right, Big_Bottom_Left, Big_Bottom_Right, Big_Middle; // Big_Top_Left stays in place
    List<Marker> Small_Top, Small_Bottom, Small_Right, Small_Left;                     // between the corners
    List<Marker> Small_BottomLeft, Small_BottomRight, Small_TopLeft, Small_TopRight;   // on the ways across

    YutnoriPosSetting() : Component(Steps::None) {}
};
