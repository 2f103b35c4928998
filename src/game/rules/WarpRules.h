// Whether the player may warp, and what a map allows.
#pragma once

#include "engine/Containers.h"

enum class enum_MapType : int32_t;
enum class enum_TryWarpBit : int32_t;

class WarpRules {
public:
    int TryWarp(int WarpIndex, const List<enum_TryWarpBit>& except = {}); // a bit for each reason against it
    int TryWarp(const List<enum_TryWarpBit>& except = {});
    int TryWarp_ExceptionQuestWarpCheck(const List<enum_TryWarpBit>& except = {});
    void TryWarpErrorMsg(int i32TryWarpResult);
    bool IsPKCool(); // a fight with other players isn't over yet
    void WarpResult();
    bool MapType_ActionLimit(); // false where players fight without limits
    bool WorldFuncNotAllowed(bool bWorld);
    bool CurMapType_Checker(enum_MapType _MapType, int _UICon, int _SubUICon);
    bool IsSiegeInPlaceOfMap(); // who asks for the world map here gets the siege window
    std::string GetGroupCastleName();
    int NPCSearchRange();
};
