// A map: where one can walk, what may be done there, who stands where, and which ways lead on (read in
// World_Maps.cpp).
#pragma once

#include "engine/Containers.h"
#include "server/field/Spot.h"

class Tilemap;
enum class enum_CASH_ITEM_WARP_LIST_TYPE : int32_t;

namespace Server {

constexpr int TowardsViewer = 4; // one of the eight directions, as clients number them

struct Place {
    int Npc = 0;
    Spot At;
    int Radius = 0, Count = 0;
    int Facing = TowardsViewer;
};

struct MapKind {
    int Index = 0;
    std::string Name;
    Spot Start;
    int RevivalMap = 0;
    bool IsForRiders = true;
    int View = Spot::View;
    std::shared_ptr<Tilemap> Tiles;
    List<Place> Places;
    struct Exit {
        std::string Tile;
        int Map = 0;
        Spot To;
    };
    List<Exit> Exits;
    int AreaSize = 0;                        // in tiles; each area has its own rules
    enum_CASH_ITEM_WARP_LIST_TYPE SavedIn{}; // the list that keeps the places which players save there
    int ReasonAgainstPotions = 0;            // the error code where potions can't be drunk, else SUCCESS
    std::set<int> SafeAreas, DisputedAreas;

    bool IsWalkable(Spot at) const;
    bool IsSafe(Spot at) const;     // players can't attack each other there, except in a ring
    bool IsRing(Spot at) const;     // players fight there, and lose nothing by it
    bool IsCourt(Spot at) const;    // the court of a castle, where nobody strikes or is struck
    bool IsDisputed(Spot at) const; // the factions fight for it; players of one faction don't fight each other there
    Spot FreeSpotBeside(Spot at) const; // a free tile near it; the spot itself when there is none
    const Exit* ExitAt(Spot at) const;  // null where there is none
};

struct WarpKind {
    int Map = 0, Price = 0;
    Spot To;
};

} // namespace Server
