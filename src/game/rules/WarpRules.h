// Whether the player may warp, and what a map allows.
#pragma once

#include "engine/Containers.h"

enum class enum_MapType : int32_t;
enum class enum_TryWarpBit : int32_t;

class WarpRules {
public:
    // --- Why the player can't warp now: a bit of enum_TryWarpBit for each reason; 0 if he can
    int TryWarp(int WarpIndex, const List<enum_TryWarpBit>& except = {}); // WarpIndex: the destination; -1: any
    int TryWarp(const List<enum_TryWarpBit>& except = {});
    // The same, but ignores that this map can forbid warps to quests.
    int TryWarp_ExceptionQuestWarpCheck(const List<enum_TryWarpBit>& except = {});
    void TryWarpErrorMsg(int i32TryWarpResult); // tells the player the first of the reasons
    bool IsPKCool();   // a fight with players has just taken place, so the player can't warp yet
    void WarpResult(); // the player is warping: cancels everything that he was about to do

    // --- What a map allows
    bool MapType_ActionLimit(); // false on maps where players fight without limits
    bool WorldFuncNotAllowed(); // true on the world server, which lacks some functions; the player is told so
    // False on maps of sieges and on private fields: the siege window opens there instead of the world map.
    bool CurMapType_Checker(enum_MapType _MapType);
    // Opens the siege window instead of the world map; false if the world map itself can be opened.
    bool OpenSiegeInPlaceOfMap();

    // --- Others
    std::string GetGroupCastleName(); // the name of the castle that this group of servers fights for
    int NPCSearchRange();             // how far the automatic search looks, in tiles; 0: no limit
};
