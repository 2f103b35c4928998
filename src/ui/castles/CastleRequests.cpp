/*
 * Every request ends in the same call, which gets no arguments.
 */
#include "ui/castles/CastleRequests.h"

#include "game/GameMain.h"
#include "net/NetworkMain.h"

void AskCastle(CastleRequest, int, int, int, uint32_t) {
    Game().networkMain->CastleProcess();
}
