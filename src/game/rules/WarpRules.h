// Whether the player may warp, and what a map allows.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"

enum class enum_MapType : int32_t;
enum class enum_TryWarpBit : int32_t;

class WarpRules {
public:
    // --- Whether the player can warp now. These functions take him nowhere
    // If he can't, he is told why. WarpIndex: the row of the destination; -1: any. Reasons in `except` don't count.
    bool MayWarp(int WarpIndex, const List<enum_TryWarpBit>& except = {});
    bool MayWarp(const List<enum_TryWarpBit>& except = {});
    // Returns a bit for each reason why he can't, numbered by enum_TryWarpBit; 0 if he can. He is told nothing.
    int TryWarp(int WarpIndex, const List<enum_TryWarpBit>& except = {});
    int TryWarp(const List<enum_TryWarpBit>& except = {});
    // The same, but ignores that this map can forbid warps to quests.
    int TryWarp_ExceptionQuestWarpCheck(const List<enum_TryWarpBit>& except = {});
    void TryWarpErrorMsg(int i32TryWarpResult);    // tells the player the first of the reasons
    void WarpResult();                             // the player is warping: cancels everything that he was about to do
    static inline constinit Handlers<> WarpBegins; // raised after that: windows from which players warp close
    // What the player pays for a way, in coins (protocol/WarpPrice.h). price: what the table says; toMap: the map of a
    // named place, 0 for other ways, such as those of quests
    int PriceOfWay(int price, int toMap = 0) const;

    // --- What a map allows
    bool MapType_ActionLimit(); // whether fights between players have limits on this map
    bool WorldFuncNotAllowed(); // true on the world server, which lacks some functions; the player is told so
    // Whether the world map can be opened on maps of this type. Maps of sieges and private fields have the siege window
    // in its place.
    bool CurMapType_Checker(enum_MapType _MapType);
    // Opens the siege window instead of the world map; false if the world map itself can be opened.
    bool OpenSiegeInPlaceOfMap();
};
