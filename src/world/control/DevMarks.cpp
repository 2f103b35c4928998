/*
 * Draws coloured dots for the view, the path, taken tiles and the server's map. CreateFOVDebug
 * makes the dots once, as soon as the own character has come and the option OnAstarDebug is on;
 * afterwards they are only moved, shown and hidden. UpdateFOVDebug compares the view from the new
 * tile with that from debugOldPos, and then moves the border and that tile on. The server's map is
 * asked for separately and drawn by DrawMapDebug. The test move is a routine that steers
 * PlayerControl for as long as one of two flags is set.
 */
#include "world/control/DevMarks.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/world/Renderer.h"
#include "engine/world/TileGrid.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "map/MapObject.h"
#include "net/Requests.h"
#include "protocol/World.h"
#include "requests/NetworkMain.h"
#include "world/PC.h"
#include "world/control/BesideControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(DevMarks, Component, FIELDS(), ACTIONS())

namespace {
// How many dots of each kind are made. They are reused for each drawing, and whatever goes beyond
// these numbers isn't drawn.
constexpr int PathMarks = 200, OccupiedMarks = 1000, ViewMarks = 130, MapMarks = 100;

bool IsDrawn() {
    return Game().gameOption && Game().gameOption->OnAstarDebug;
}

void HideAll(const List<Ref<SceneObject>>& marks) {
    for (const Ref<SceneObject>& mark : marks) mark->SetActive(false);
}

void Show(const Ref<SceneObject>& mark, const Vector3& place) {
    mark->SetPosition(place);
    mark->SetActive(true);
}

Vector3 Corner(const Int3& tile) {
    const Ref<MapObject> map = MapObject::Loaded();
    // Without a loaded map the marks land at the origin.
    return map && map->_Grid ? map->_Grid->CellCorner(tile) : Vector3::Zero;
}

// Whether a tile is in view from another one.
bool IsInView(const Int3& tile, const Int3& from, int size) {
    return FieldObjectManage::CheckIsometricFOV(size, from.X, from.Y, tile.X, tile.Y);
}

Ref<SceneObject> Dot(const char* name, const Ref<SceneObject>& parent, const Color& color, float width) {
    const Ref<SceneObject> mark = SceneObject::Create(name, parent);
    // Hidden until Show gives it a place.
    mark->SetActive(false);
    const auto look = mark->AddComponent<SpriteRenderer>();
    look->Sprite = "WhiteCircle";
    look->Tint = color;
    look->Size = Vector2(width, width / 2);
    return mark;
}

List<Ref<SceneObject>> Dots(int count, const char* name, const Ref<SceneObject>& parent, const Color& color,
                            float width) {
    List<Ref<SceneObject>> marks;
    for (int i = 0; i < count; ++i) marks.Add(Dot(name, parent, color, width));
    return marks;
}
} // namespace

DevMarks& DevMarks::Get() {
    return BesideControl<DevMarks>();
}

void DevMarks::SwitchMarks() {
    // IsDrawn reads this option, so from here on it already tells the new state.
    Game().gameOption->OnAstarDebug = !IsDrawn();
    if (IsDrawn()) return CreateFOVDebug();
    ShowsServerMap = false;
    // Before the first creation the two single marks below are null.
    if (!bFOVCreated) return;
    for (const List<Ref<SceneObject>>* marks : {&locindicators, &NotusedOccupieds, &FOVInOuts, &MapDebugs})
        HideAll(*marks);
    // The tiles of the border stay active under their hidden parent, so showing the parent again
    // brings all of them back.
    for (const Ref<SceneObject>& mark : {FOVParent, MoveTargetlocindicators}) mark->SetActive(false);
}

void DevMarks::OwnCharacterCame() {
    // Only the first call gets past this; later ones find bFov set.
    if (std::exchange(bFov, true)) return;
    CreateFOVDebug();
}

void DevMarks::CreateFOVDebug() {
    if (!bFov || !IsDrawn()) return;
    // Switching on again shows only the border at once. The other dots come back with the next
    // drawing of their kind.
    if (bFOVCreated) return FOVParent->SetActive(true);
    const Ref<SceneObject> DebugParent = SceneObject::Create("DebugMarks", &Object());
    locindicators = Dots(PathMarks, "locindicator", DebugParent, Color::Yellow, 0.5f);
    NotusedOccupieds = Dots(OccupiedMarks, "Occupied", DebugParent, Color::Red, 0.7f);
    FOVInOuts = Dots(ViewMarks, "FOVInOut", DebugParent, Color::Green, 0.7f);
    MapDebugs = Dots(MapMarks, "MapDebug", DebugParent, Color::White, 0.7f);
    MoveTargetlocindicators = Dot("MoveTarget", DebugParent, Color::Red, 0.9f);
    FOVParent = SceneObject::Create("FOVParent", DebugParent);
    const int size = Game().gameOption->fieldOfViewX, sizeY = Game().gameOption->fieldOfViewY;
    for (int i = -size; i <= size; ++i)
        for (int j = -sizeY; j <= sizeY; ++j) {
            // A tile is on the border if it is in view at the full size but no longer at one less:
            // with size 10, those that are seen with 10 and not with 9.
            const bool isOnBorder = IsInView({i, j}, {}, size) && !IsInView({i, j}, {}, size - 1);
            if (!isOnBorder) continue;
            const Ref<SceneObject> mark = Dot("FOVs", FOVParent, Color::Blue, 0.7f);
            // Laid out around tile 0, 0. ResetFOVDebugPos then moves the parent, and the whole
            // border with it.
            mark->SetPosition(Corner({i, j}));
            mark->SetRotation(Quaternion::Euler(90, 0, 0));
            mark->SetActive(true);
        }
    bFOVCreated = true;
}

void DevMarks::ResetFOVDebugPos(const Int3& tile) {
    if (!bFov) return;
    // The tile is kept even if there is no border yet.
    if (FOVParent) FOVParent->SetPosition(Game().CelltoWorld(tile));
    debugOldPos = tile;
}

void DevMarks::UpdateFOVDebug(const Int3& tile) {
    if (!bFov || !IsDrawn()) return;
    HideAll(FOVInOuts);
    HideAll(NotusedOccupieds);
    int taken = 0;
    // The index grows only when a dot is used, so once the dots run out the remaining tiles are
    // passed over.
    for (const Int3& occupied : Game()._FieldObjectManage->_OccupiedManage._OccupiedTile)
        if (NotusedOccupieds.Has(taken)) Show(NotusedOccupieds[taken++], Game().CelltoWorld(occupied));
    // The default value means that no earlier tile is known, so there is no earlier view to
    // compare with.
    if (debugOldPos != Int3()) {
        const int size = Game().gameOption->fieldOfViewX, sizeY = Game().gameOption->fieldOfViewY;
        int used = 0;
        for (int i = -size; i <= size; ++i)
            for (int j = -sizeY; j <= sizeY && FOVInOuts.Has(used); ++j) {
                const Int3 at(tile.X + i, tile.Y + j);
                if (CheckAddtionalFOV(size, debugOldPos, tile, at)) Show(FOVInOuts[used++], Game().CelltoWorld(at));
            }
    }
    // Has to follow the comparison above, because it overwrites debugOldPos.
    ResetFOVDebugPos(tile);
    if (ShowsServerMap) AskForServerMap(tile);
}

bool DevMarks::CheckAddtionalFOV(int size, const Int3& before, const Int3& now, const Int3& tile) {
    // Tiles that went out of view with the step don't count. Both views are taken with the same
    // size.
    return IsInView(tile, now, size) && !IsInView(tile, before, size);
}

void DevMarks::SwitchServerMap() {
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    if (ShowsServerMap) return EndServerMap();
    ShowsServerMap = true;
    // Noted before SwitchMarks changes the answer. EndServerMap needs it to leave the marks on if
    // they were on before.
    areOthersOnlyForIt = !IsDrawn();
    if (areOthersOnlyForIt) SwitchMarks();
    AskForServerMap(own->finaltilexy);
}
void DevMarks::EndServerMap() {
    HideAll(MapDebugs);
    // Cleared before the answer to a request that is still under way can arrive; that answer then
    // only hides the dots.
    ShowsServerMap = false;
    if (areOthersOnlyForIt) SwitchMarks();
}
// The server only answers operators.
void DevMarks::AskForServerMap(const Int3& tile) {
    // The tile is copied into the request, since the caller's reference may be gone when it is
    // sent. What comes back here is only how the request ended, not the tiles.
    Requests::Ask(
        *this, [tile] { Game().networkMain->AskForServerMap(tile); },
        [this](RequestEnd how) {
            if (!ShowsServerMap) return HideAll(MapDebugs); // switched off meanwhile
            if (how == RequestEnd::Refused) EndServerMap();
        });
}

void DevMarks::DrawMapDebug(std::span<const _tileInfo> tiles) {
    HideAll(MapDebugs);
    for (size_t i = 0; i < tiles.size() && MapDebugs.Has(static_cast<int64_t>(i)); ++i) {
        const Ref<SceneObject>& mark = MapDebugs[static_cast<int64_t>(i)];
        // The type counts only when somebody is on the tile. Free tiles, and those taken by
        // anything else than a person or a monster, are white.
        const bool isTaken = tiles[i].dwCharUnique != 0;
        const Color color = isTaken && tiles[i].unittype == _tileInfo::Person    ? Color::Blue
                            : isTaken && tiles[i].unittype == _tileInfo::Monster ? Color::Red
                                                                                 : Color::White;
        if (const auto look = mark->GetComponent<SpriteRenderer>()) look->Tint = color;
        Show(mark, Corner({tiles[i].x, tiles[i].y}));
    }
}

void DevMarks::ShowMoveTarget(const Int3& tile) {
    if (IsDrawn() && MoveTargetlocindicators) Show(MoveTargetlocindicators, Game().CelltoWorld(tile));
}

void DevMarks::ShowPath(const List<Vector3>& path) {
    if (!IsDrawn()) return;
    HideAll(locindicators);
    for (int i = 0; i < path.Count() && locindicators.Has(i); ++i)
        Show(locindicators[i], path[path.Count() - 1 - i] + Vector3(0, 0.1f, 0));
}

// --- Test moves

void DevMarks::TestMoveUp() {
    // The flags are set before the routine starts, as it would end at once without them. The old
    // routine is stopped first, so that two never walk at the same time.
    bAutoMoveDown = false;
    bAutoMoveUp = true;
    Stop(testMove);
    Start(testMove, TestMove());
}
void DevMarks::TestMoveDown() {
    bAutoMoveUp = false;
    bAutoMoveDown = true;
    Stop(testMove);
    Start(testMove, TestMove());
}
void DevMarks::TestMoveStop() {
    // Doesn't stop the routine itself; it ends when it next checks its loop.
    bAutoMoveUp = bAutoMoveDown = false;
}
Routine DevMarks::TestMove() {
    PlayerControl& control = *Game().playerControl;
    while (bAutoMoveUp || bAutoMoveDown) {
        const Ref<PC> own = OwnCharacter();
        if (!own) co_return TestMoveStop();
        // Counted from the tile of the character in each round, so the goal moves on with it.
        const Int3 next = own->finaltilexy + Int3(0, bAutoMoveUp ? 1 : -1);
        // A tile that is already the destination isn't clicked again while the character is on its
        // way.
        if (control.GetFinalDest() != next) control.ProcessTileClick(next);
        control.ProcessMouseUp_AfterAct(false);
        co_await NextFrame();
        co_await NextFrame();
    }
}
