// A map: where one can walk, what may be done there, who stands where, and which ways lead on (read in
// World_Maps.cpp).
#pragma once

#include "engine/Containers.h"
#include "server/field/Spot.h"

class Tilemap;
enum class enum_CASH_ITEM_WARP_LIST_TYPE : int32_t;
enum class enum_Ride : int32_t;

namespace Server {

constexpr int TowardsViewer = 4; // one of the eight directions, as clients number them

// So many NPCs of a kind that live around a tile.
struct Place {
    int Npc = 0;
    Spot At;
    int Radius = 0, Count = 0; // Radius: how many tiles from it they stroll; 0: they stand there
    int Facing = TowardsViewer;
};

struct MapKind {
    int Index = 0;
    std::string Name;
    Spot Start;             // where players arrive for whom nothing else is said
    int RevivalMap = 0;     // the map where they get up who have fallen here
    enum_Ride LeastMount{}; // the rank that a tablet needs to be ridden there
    int View = Spot::View;  // how far players see: see Spot::Sees
    std::shared_ptr<Tilemap> Tiles;
    List<Place> Places;
    struct Exit {
        std::string Tile; // the name of the tiles that lead there
        int Map = 0;
        Spot To;
    };
    List<Exit> Exits;
    int AreaSize = 0;                        // the side of an area in tiles; each area has its own rules
    enum_CASH_ITEM_WARP_LIST_TYPE SavedIn{}; // the list that keeps the places which players save there
    int ReasonAgainstPotions = 0;            // the error code where potions can't be drunk, else SUCCESS
    // by AreaOf; see IsSafe, IsDisputed, AllowsRising and AllowsWarps
    std::set<int> SafeAreas, DisputedAreas, AreasWithoutRising, AreasWithoutWarps;

    bool IsWalkable(Spot at) const;
    int AreaOf(Spot at) const;        // the number of the area to which the tile belongs
    bool IsSafe(Spot at) const;       // players can't attack each other there, except in a ring
    bool IsRing(Spot at) const;       // players fight there, and lose nothing by it
    bool IsCourt(Spot at) const;      // the court of a castle, where nobody strikes or is struck
    bool IsDisputed(Spot at) const;   // the factions fight for it; players of one faction don't fight each other there
    bool AllowsRising(Spot at) const; // whoever has fallen there can come back to life on the spot
    bool AllowsWarps(Spot to) const;  // players who share the place in the chat can lead others there
    Spot FreeSpotBeside(Spot at) const; // a free tile near it; the spot itself when there is none
    const Exit* ExitAt(Spot at) const;  // null where there is none
};

struct WarpKind {
    int Map = 0, Price = 0;
    Spot To;
};

} // namespace Server
