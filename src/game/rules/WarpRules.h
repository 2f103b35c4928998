// Whether the player may warp, and what a map allows.
#pragma once

#include "engine/Containers.h"

enum class enum_MapType : int32_t;
enum class enum_TryWarpBit : int32_t;

class WarpRules {
public:
    // --- Why the player can't be brought elsewhere now: a bit for each reason, 0 when he can
    int TryWarp(int WarpIndex, const List<enum_TryWarpBit>& except = {}); // to that place; -1 to any
    int TryWarp(const List<enum_TryWarpBit>& except = {});
    int TryWarp_ExceptionQuestWarpCheck(const List<enum_TryWarpBit>& except = {}); // whatever this map says of quests
    void TryWarpErrorMsg(int i32TryWarpResult);                                    // tells the first of them
    bool IsPKCool();                                                               // a fight with players isn't over
    void WarpResult(); // he is on his way: nothing that he was about to do goes on

    // --- What a map allows
    bool MapType_ActionLimit(); // false where players fight without limits
    bool WorldFuncNotAllowed(); // true on the server of all, which lacks what was asked for; the player is told
    // False where sieges are fought, and on private fields: there the siege window takes the place of the world map.
    bool CurMapType_Checker(enum_MapType _MapType);
    bool OpenSiegeInPlaceOfMap(); // for who has asked for the world map; false where that one can open

    // --- Others
    std::string GetGroupCastleName(); // of this group of servers
    int NPCSearchRange();             // how far the automatic search looks, in tiles; 0 anywhere
};
