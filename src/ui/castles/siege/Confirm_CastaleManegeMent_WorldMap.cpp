#include "ui/castles/siege/Confirm_CastaleManegeMent_WorldMap.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"

COMPONENT(Confirm_CastaleManegeMent_WorldMap, CastleMapView, FIELDS(rect_Sinmul, rect_ExitPotal), ACTIONS())

void Confirm_CastaleManegeMent_WorldMap::SetPointPos_New(int mapIndex) {
    if (!IsMapOfPlayer(mapIndex)) return ShowPart(rect_MyPoint, false);
    PlaceOwnMark(mapIndex);
    SetZoomUI();
}
// At each zoom step the exits grow from nothing to their size, and the guardians begin with their full size.
List<CastleMapView::Marks> Confirm_CastaleManegeMent_WorldMap::ZoomedMarks() const {
    return {MarksOf(rect_Sinmul, 1), MarksOf(rect_ExitPotal, 0)};
}
