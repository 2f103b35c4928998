// The map of the castle's own area, with the player's place, its sacred objects and the ways out.
#pragma once

#include "ui/castles/siege/CastleMapView.h"

class Confirm_CastaleManegeMent_WorldMap : public CastleMapView {
public:
    void SetPointPos_New(int mapIndex); // marks the player while he is on that map

    List<Ref<RectTransform>> rect_Sinmul, rect_ExitPotal;

protected:
    List<Marks> ZoomedMarks() const override;
};
