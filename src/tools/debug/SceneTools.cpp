/*
 * Shows the values of a rectangle, blinds and restores the main camera, and marks the tile under
 * the pointer. The rectangle is read once at the start, while the tile is worked out anew in every
 * step. The camera's old mask is kept for as long as the camera is blinded, and ShowAgain gives it
 * back.
 */
#include "tools/debug/SceneTools.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/Camera.h"
#include "engine/world/Lines.h"
#include "engine/world/TileGrid.h"
#include "map/MapObject.h"

COMPONENT(ListItem_Test, Component, FIELDS(Text_Rank), ACTIONS())
COMPONENT(CameraTest, Component, FIELDS(List_Value), ACTIONS(TestCamera))
COMPONENT(tileclicktest, Component, FIELDS(Text_Tile), ACTIONS())

void ListItem_Test::SetText(const std::string& strText) {
    Text_Rank->SetText(strText);
}

// --- A rectangle and a camera

void CameraTest::Started() {
    const RectTransform& own = *Object().Rectangle();
    const Vector3 place = Object().Position(), local = Object().LocalPosition();
    const auto flat = [](Vector2 value) { return fmt::format("({:.2f}, {:.2f})", value.X, value.Y); };
    const auto deep = [](const Vector3& value) {
        return fmt::format("({:.2f}, {:.2f}, {:.2f})", value.X, value.Y, value.Z);
    };
    int line = 0;
    // The order here decides which entry of List_Value gets which value. The list needs at least
    // eight entries.
    for (const std::string& value :
         {flat(own.AnchoredPosition()), deep(place), deep(local), flat(own.AnchorMin()), flat(own.AnchorMax()),
          flat(own.OffsetMin()), flat(own.OffsetMax()), flat(own.SizeOverAnchors())}) {
        Log::Info("{}", value);
        List_Value[line++]->SetText(value);
    }
}

void CameraTest::TestCamera() {
    // A camera held in blinded means that the last call hid the field, so this call undoes it.
    if (blinded) return ShowAgain();
    blinded = Camera::Main();
    if (!blinded) return;
    // Must be saved before the next line overwrites it, or ShowAgain would have nothing to
    // restore.
    oldMask = blinded->CullingMask;
    blinded->CullingMask = Layers::Mask({"UI"}); // nothing in the field is on this layer
}
void CameraTest::ShowAgain() {
    if (blinded) blinded->CullingMask = oldMask;
    // Forgetting the camera makes a second call harmless, and lets the next TestCamera blind it
    // again.
    blinded = nullptr;
}
void CameraTest::Destroyed() {
    // The camera can outlive this component, so it mustn't keep the changed mask.
    ShowAgain();
}

// --- Tiles

void tileclicktest::Step() {
    const Ref<MapObject> map = MapObject::Loaded();
    const Ref<Camera> camera = Camera::Main();
    grid = map ? map->_Grid : nullptr;
    if (!grid || !camera) return;
    const Ray ray = camera->ScreenRay(Input::MousePosition());
    // From here on the direction points down, so the division below is never by zero.
    if (ray.Direction.Y >= 0) return; // the pointer is over the sky
    // Finds where the ray meets the ground at height 0. From height 10 with a direction of -0.5
    // the distance is 10 / 0.5 = 20.
    const Int3 tile = grid->WorldToCell(ray.At(-ray.Origin.Y / ray.Direction.Y));
    x = tile.X;
    y = tile.Y;
    z = tile.Z;
    if (!tileIndicator) MakeIndicator();
    // The mark's points run from its origin towards negative X and Z, so it is put at the far
    // corner to cover this tile.
    tileIndicator->SetPosition(grid->CellCorner({x + 1, y + 1, z}));
    Text_Tile->SetText(fmt::format("{}, {}, {}", x, y, z));
}
// The mark lies at the corner of the tile that is furthest from the viewer.
void tileclicktest::MakeIndicator() {
    constexpr float above = 0.05f;
    const Vector3& size = grid->CellSize;
    tileIndicator = SceneObject::Create("tileIndicator");
    const auto line = tileIndicator->AddComponent<LineRenderer>();
    line->InWorldSpace = false;
    line->IsClosed = true;
    // The cell's Y size runs along the world's Z axis. The small height lifts the line off the
    // ground.
    line->Points = {{0, above, 0}, {-size.X, above, 0}, {-size.X, above, -size.Y}, {0, above, -size.Y}};
}
void tileclicktest::Disabled() {
    if (tileIndicator) SceneObject::Destroy(tileIndicator);
}
