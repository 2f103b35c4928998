#include "world/control/PickingObject.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/world/Lines.h"
#include "game/GameMain.h"
#include "map/MapObject.h"
#include "world/control/PlayerControl.h"

COMPONENT(PickingObject, Component, FIELDS(_DecalProjector), ACTIONS())

void PickingObject::SetClick(bool IsTile, const Int3& tile) {
    const bool isShown = IsTile && tile != Int3();
    _DecalProjector->Object().SetActive(isShown);
    marked = isShown ? tile : Int3();
    if (!isShown) return;
    markedAt = Clock::GameTime();
    const auto middleOf = [](const Int3& each) { return Game().ComputePosition(Game().CelltoWorld(each)); };
    const Vector3 middle = middleOf(tile), across = (middleOf({tile.X + 1, tile.Y}) - middle) * 0.46f,
                  along = (middleOf({tile.X, tile.Y + 1}) - middle) * 0.46f;
    _DecalProjector->Points = {middle - across - along, middle + across - along, middle + across + along,
                               middle - across + along};
    _DecalProjector->IsClosed = true;
    _DecalProjector->StartWidth = _DecalProjector->EndWidth = 0.05f;
    const Ref<MapObject> map = MapObject::Loaded();
    _DecalProjector->StartColor = _DecalProjector->EndColor =
        map && map->CheckTileAccessible(tile) ? _PossibleColor : _ImpossibleColor;
}

void PickingObject::Step() {
    constexpr float AtLeast = 0.8f; // seconds; nobody sets out for a wall
    if (marked == Int3() || Clock::GameTime() - markedAt < AtLeast) return;
    const Ref<PlayerControl> control = GameMain::Instance ? Game().playerControl : nullptr;
    if (!control || control->finaldest != marked) SetClick(false, {});
}
