#include "world/PickingObject.h"

#include "engine/world/Lines.h"

COMPONENT(PickingObject, Component, FIELDS(_DecalProjector, _PossibleColor, _ImpossibleColor), ACTIONS())

void PickingObject::SetClick(bool IsTile, const Int3& tile) {
    bool isShown = IsTile && tile != Int3();
    _DecalProjector->Object().SetActive(isShown);
    if (!isShown) return;
    Object().SetPosition(Game().ComputePosition(Game().GetCelltoWorld(tile)));
    _DecalProjector->StartColor = _DecalProjector->EndColor =
        Game().CheckTileAccessible(tile) ? _PossibleColor : _ImpossibleColor;
}
