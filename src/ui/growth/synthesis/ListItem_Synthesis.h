// A place on a page of pieces that are joined. A press takes off what lies there.
#pragma once

#include "engine/Component.h"

class EightStoneIcon;
class SuhoIcon;
class TransformIcon;

class ListItem_Synthesis : public Component {
public:
    void ClickListItem();

    int Index = 0; // what lies there; 0 nothing
    int iSeat = 0;
    // The panel shows that of its kind.
    Ref<::EightStoneIcon> EightStoneIcon;
    Ref<::TransformIcon> TransformIcon;
    Ref<::SuhoIcon> SuhoIcon;

    ListItem_Synthesis() : Component(Steps::None) {}
};
