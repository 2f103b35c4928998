/*
 * Suggests where to walk next: back to places with monsters, or on to parts of a dungeon not yet
 * looked at. The lists prey and seen belong to one map and are emptied once a call finds the
 * player on another. WayBack and WayToUnseen return just the first point of a way, so a longer one
 * takes repeated calls.
 */
#include "world/auto/HuntPlaces.h"

#include "game/GameMain.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/StepsBetween.h"
#include "protocol/enums/Maps.h"
#include "world/PC.h"
#include "world/control/Journey.h"
#include "world/field/FieldObjectManage.h"

void HuntPlaces::ForgetOtherMaps() {
    const int here = Game().MyMapIndex;
    if (map == here) return;
    map = here;
    prey.Clear();
    seen.Clear();
}

// --- Places with monsters

void HuntPlaces::SetPrey(const List<Int3>& places) {
    // Must come before the assignment, or the next call could take the new places for another
    // map's and clear them.
    ForgetOtherMaps();
    prey = places;
    vain = 0;
}

void HuntPlaces::NotePrey(const Int3& place) {
    constexpr int Apart = 10, Most = 4;
    ForgetOtherMaps();
    vain = 0;
    // Offsets of 6 and 7 give 85, below 100, so the place counts as known; 6 and 8 give 100 and it
    // is added.
    if (std::ranges::any_of(prey, [&](const Int3& at) { return SquaredDistance(at, place) < Apart * Apart; })) return;
    prey.Add(place);
    if (prey.Count() > Most) prey.RemoveAt(0);
}

bool HuntPlaces::IsNearPrey(const Int3& tile, int steps) const {
    return std::ranges::any_of(prey, [&](const Int3& place) { return StepsBetween(place, tile) <= steps; });
}

std::optional<Int3> HuntPlaces::WayBack(bool hasStrayed) {
    constexpr int Patience = 4, Near = 5;
    ForgetOtherMaps();
    // Calls 1 to 4 return nothing unless it has strayed; from the fifth on it heads back, until
    // arrival resets the count.
    ++vain;
    const bool staysHere = vain <= Patience && !hasStrayed;
    if (staysHere || prey.Empty()) return std::nullopt;
    const Int3 next = prey[0];
    if (SquaredDistance(next, OwnCharacter()->finaltilexy) <= Near * Near) { // now the other places come first
        prey.RemoveAt(0);
        prey.Add(next);
        vain = 0;
        return std::nullopt;
    }
    const List<Int3> way = Journey::WayTo(next);
    if (!way.Empty()) return way[0];
    prey.RemoveAt(0); // nothing leads there any more
    return std::nullopt;
}

// --- Through a dungeon

std::optional<Int3> HuntPlaces::WayToUnseen() {
    constexpr int Sight = 11, Apart = 8; // tiles; Apart: between two places from which it looks around
    const std::shared_ptr<MapInfo> info = CurrentMap();
    const int width = Game().BoundSizeX;
    if (!info || info->MapType == enum_MapType::Normal || width <= 0) return std::nullopt;
    ForgetOtherMaps();
    const Int3 own = OwnCharacter()->finaltilexy;
    seen.Add(own);
    std::optional<Int3> next;
    for (int y = Apart / 2; y < Game().AllTiles.Count() / width; y += Apart)
        for (int x = Apart / 2; x < width; x += Apart) {
            const Int3 place(x, y);
            const auto isNear = [&](const Int3& at) { return SquaredDistance(at, place) <= Sight * Sight; };
            // A spot looked from covers grid points 8 tiles off, 64 against 121, but not the
            // diagonal ones with 128.
            if (!Game().IsTileAvailable(place) || std::ranges::any_of(seen, isNear)) continue;
            if (!next || SquaredDistance(place, own) < SquaredDistance(*next, own)) next = place;
        }
    if (!next) {
        seen.Clear(); // everything was seen, so it begins again
        return std::nullopt;
    }
    const List<Int3> way = Journey::WayTo(*next);
    if (!way.Empty()) return way[0];
    // This also rules out the grid points within 11 tiles of it for the next call.
    seen.Add(*next); // nothing leads there
    return std::nullopt;
}
