/*
 * Draws a ring around the tile that was pressed and takes it away once it no longer fits the
 * player's orders. SetClick builds the ring, picks its colour and notes the time; Step then
 * compares the marked tile with the destination in PlayerControl in each frame. Hiding also goes
 * through SetClick, which resets the tile to zero, and Step takes zero to mean that nothing is
 * marked.
 */
#include "world/control/PickingObject.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/world/Lines.h"
#include "game/GameMain.h"
#include "map/MapObject.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/control/TileOnGround.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(PickingObject, Component, FIELDS(_DecalProjector), ACTIONS())

void PickingObject::SetClick(bool IsTile, const Int3& tile) {
    const bool isShown = IsTile && tile != Int3();
    _DecalProjector->Object().SetActive(isShown);
    marked = isShown ? tile : Int3();
    if (!isShown) return;
    // Both times start at the press, so a character who has long stood still isn't taken for stuck
    // at once.
    markedAt = walkedAt = Clock::GameTime();
    constexpr int corners = 28;
    constexpr float Radius = 0.36f; // tiles
    const TileOnGround ground(tile);
    const Vector3 across = ground.Across * Radius, along = ground.Along * Radius;
    _DecalProjector->Points.Clear();
    for (int i = 0; i < corners; ++i) {
        // The corners lie 360 / 28, about 12.9 degrees, apart. The last one stops short of the
        // first, and IsClosed joins them.
        const float angle = static_cast<float>(i) * 2 * std::numbers::pi_v<float> / corners;
        _DecalProjector->Points.Add(ground.Middle + across * std::cos(angle) + along * std::sin(angle));
    }
    _DecalProjector->IsClosed = true;
    _DecalProjector->Width = 0.05f;
    const Ref<MapObject> map = MapObject::Loaded();
    _DecalProjector->Tint = map && map->CheckTileAccessible(tile) ? _PossibleColor : _ImpossibleColor;
}

void PickingObject::Step() {
    constexpr float AtLeast = 0.8f; // seconds that the mark stays, even if nobody can walk there
    const float now = Clock::GameTime();
    const Ref<PC> own = OwnCharacter();
    if (own && !own->IsStandby()) walkedAt = now;
    if (marked == Int3() || now - markedAt < AtLeast) return;
    const Ref<PlayerControl> control = GameMain::Instance ? Game().playerControl : nullptr;
    const Ref<MapObject> map = MapObject::Loaded();
    // Without a loaded map the tile counts as out of reach, as it does for the colour.
    const bool isStuck = now - walkedAt >= AtLeast && !(map && map->CheckTileAccessible(marked));
    if (!control || control->GetFinalDest() != marked || isStuck) SetClick(false, {});
}
