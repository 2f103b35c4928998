/*
 * Ignores its arguments and calls CastleProcess for each request alike.
 */
#include "ui/castles/ArmyRequests.h"

#include "game/GameMain.h"
#include "net/NetworkMain.h"

void AskArmy(ArmyRequest, int, int, int, uint32_t) {
    Game().networkMain->CastleProcess();
}
