/*
 * Gives warping, the checks on the kind of map, and the castle questions weak fallback bodies,
 * which call NotBuilt and then answer 0, false or an empty string.
 */
#include "game/GameMain.h"

#include "engine/NotBuilt.h"

// The overloads differ in the leading int; a replacement must repeat the exact parameter types, or
// the linker treats it as another function.
[[gnu::weak]] int GameMain::TryWarp(int, const List<enum_TryWarpBit>&) {
    NotBuilt("GameMain::TryWarp");
    return {};
}

[[gnu::weak]] int GameMain::TryWarp(const List<enum_TryWarpBit>&) {
    NotBuilt("GameMain::TryWarp");
    return {};
}

[[gnu::weak]] int GameMain::TryWarp_ExceptionQuestWarpCheck(const List<enum_TryWarpBit>&) {
    NotBuilt("GameMain::TryWarp_ExceptionQuestWarpCheck");
    return {};
}

[[gnu::weak]] void GameMain::TryWarpErrorMsg(int) {
    NotBuilt("GameMain::TryWarpErrorMsg");
}

[[gnu::weak]] void GameMain::WarpResult() {
    NotBuilt("GameMain::WarpResult");
}

// The leading colons name the global enum_PVP, even if the class has a member of that name.
[[gnu::weak]] void GameMain::MapZoneCheck(::enum_PVP) {
    NotBuilt("GameMain::MapZoneCheck");
}

[[gnu::weak]] bool GameMain::MapType_ActionLimit() {
    NotBuilt("GameMain::MapType_ActionLimit");
    return {};
}

[[gnu::weak]] bool GameMain::InvisibleMode_Check() {
    NotBuilt("GameMain::InvisibleMode_Check");
    return {};
}

// The question is negative, so the false returned here means that nothing is forbidden.
[[gnu::weak]] bool GameMain::WorldFuncNotAllowed(bool) {
    NotBuilt("GameMain::WorldFuncNotAllowed");
    return {};
}

[[gnu::weak]] bool GameMain::CurMapType_Checker(enum_MapType, int, int) {
    NotBuilt("GameMain::CurMapType_Checker");
    return {};
}

[[gnu::weak]] bool GameMain::SiegeCastleGate_Check() {
    NotBuilt("GameMain::SiegeCastleGate_Check");
    return {};
}

[[gnu::weak]] std::string GameMain::GetGroupCastleName() {
    NotBuilt("GameMain::GetGroupCastleName");
    return {};
}

[[gnu::weak]] int GameMain::GetCastleTeamType(uint32_t) {
    NotBuilt("GameMain::GetCastleTeamType");
    return {};
}

[[gnu::weak]] int GameMain::NPCSearchRange() {
    NotBuilt("GameMain::NPCSearchRange");
    return {};
}
