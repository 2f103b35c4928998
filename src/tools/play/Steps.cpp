/*
 * Walks the player's character by pressing ground that can be seen on the screen, as a finger
 * would. Towards follows a way to a tile, and StaysOff leaves red ground and then holds him back
 * for a while. Both go through PressTile, which presses nothing and returns false if the tile
 * can't be reached by a finger.
 */
#include "tools/play/Steps.h"

#include "engine/Driver.h"
#include "engine/ui/Input.h"
#include "engine/world/Camera.h"
#include "engine/world/TileGrid.h"
#include "game/GameMain.h"
#include "map/MapObject.h"
#include "protocol/TileMeanings.h"
#include "tools/play/FarWay.h"
#include "tools/play/Finger.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/control/RedGround.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Where the tile is on the screen; empty if it is out of view or covered, or if somebody stands there.
std::optional<Vector2> PlaceOnScreen(const Int3& tile) {
    const Ref<MapObject> map = MapObject::Loaded();
    const Ref<Camera> camera = Camera::Main();
    if (!map || !map->_Grid || !camera) return {};
    const Vector2 point = camera->WorldToScreen(map->_Grid->CellCenter(tile)).XY(), screen = Input::ScreenSize();
    // The order matters: what covers the point, and who stands there, is only asked for a point
    // within the screen.
    const bool isSeen = Rect{0, 0, screen.X, screen.Y}.Contains(point) && Driver::WhatCoversField(point).empty();
    const bool isGround = isSeen && !Game().playerControl->MeantBy(camera->ScreenRay(point), point).Who;
    return isGround ? std::optional(point) : std::nullopt;
}
bool PressTile(const Int3& tile, const char* why) {
    const std::optional<Vector2> point = PlaceOnScreen(tile);
    if (!point) return false;
    Finger::Press(*point, std::string("the ground ") + why);
    return true;
}
} // namespace

bool Steps::Towards(const Int3& tile) {
    const List<Int3> way = FarWay::To(tile);
    // Begins at the far end of the way, so that one press takes him as far as possible.
    for (int i = way.Count() - 1; i >= 0; --i)
        if (PressTile(way[i], "on his way")) return true;
    if (way.Empty()) return false;
    // the next place is covered by a button, so he goes a part of the way
    const Int3 own = OwnCharacter()->finaltilexy;
    for (int steps = FarWay::Leg - 1; steps > 0; --steps) {
        // Multiplies before dividing, since steps / Leg alone would be 0 in whole numbers. If Leg
        // were 10, 9 steps from 4 to 12 would give 4 + 72 / 10 = 11.
        const auto on = [steps](int from, int to) { return from + (to - from) * steps / FarWay::Leg; };
        if (PressTile(Int3(on(own.X, way[0].X), on(own.Y, way[0].Y)), "on his way")) return true;
    }
    return false;
}

// Presses the nearest ground that isn't red.
static void PressSafeGround(const Int3& at) {
    constexpr int Farthest = 10; // tiles
    for (int far = 1; far <= Farthest; ++far)
        for (int x = -far; x <= far; ++x)
            for (int y = -far; y <= far; ++y) {
                const Int3 tile(at.X + x, at.Y + y);
                // The inner tiles had their turn in smaller rings. At distance 2, only 16 of the
                // 25 tiles are new.
                const bool isOnRim = std::max(std::abs(x), std::abs(y)) == far;
                const bool isSafe = isOnRim && !RedGround::Get().Has(tile);
                // PressTile comes last because it acts: the tile must have passed the other tests
                // by then.
                if (isSafe && Game().GetTileName(tile.X, tile.Y) != TileMeaning::Wall && PressTile(tile, "off the red"))
                    return;
            }
}
bool StepAside::StaysOff(double now) {
    constexpr double Reacts = 0.9, BetweenPresses = 1;
    const Ref<PC> own = OwnCharacter();
    const RedGround& ground = RedGround::Get();
    if (!own || !ground.Has(own->finaltilexy)) {
        // Kept up to date while he stands well, so the reaction time counts from his first moment
        // on red.
        calmAt = now;
        return now < back && !ground.IsEmpty();
    }
    if (now < calmAt + Reacts) return now < back;
    PressSafeGround(own->finaltilexy);
    constexpr double LongestBlow = 6;
    // Sets the next press one second ahead. After a press at 10.9 this becomes 11.0, and 0.9
    // later, at 11.9, he may press again.
    calmAt = now - Reacts + BetweenPresses;
    back = now + LongestBlow;
    return true;
}
