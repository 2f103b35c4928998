// A place on a page of SynthesisPages. A press removes the piece that lies there.
#pragma once

#include "engine/Component.h"

class EightStoneIcon;
class SuhoIcon;
class TransformIcon;

class ListItem_Synthesis : public Component {
public:
    void ClickListItem();

    int Index = 0; // the piece that lies there; 0: none
    int iSeat = 0;
    // Only the icon of the panel's kind is used.
    Ref<::EightStoneIcon> EightStoneIcon;
    Ref<::TransformIcon> TransformIcon;
    Ref<::SuhoIcon> SuhoIcon;

    ListItem_Synthesis() : Component(Steps::None) {}
};
