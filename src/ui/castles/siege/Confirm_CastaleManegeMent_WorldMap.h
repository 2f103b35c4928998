// The map of the area that belongs to a castle: the player's place, the guardians and the exits.
#pragma once

#include "ui/castles/siege/CastleMapView.h"

class Confirm_CastaleManegeMent_WorldMap : public CastleMapView {
public:
    void SetPointPos_New(int mapIndex); // marks the player's place if he is on that map

    List<Ref<RectTransform>> rect_Sinmul; // the guardians, in the order of their rows beside the map
    List<Ref<RectTransform>> rect_ExitPotal;

protected:
    List<Marks> ZoomedMarks() const override;
};
