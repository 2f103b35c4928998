#include "game/rules/SiegeRules.h"

#include "game/GameMain.h"
#include "map/MapManage.h"
#include "world/Clickable.h"

bool SiegeRules::IsOwnSide(const Clickable& who) {
    return IsOnCastleMap() && Game().signBoardCheck ? who.isCastleOutSide : who.isOurSide;
}
