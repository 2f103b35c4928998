// Receives the times of the next castle battles, and how long the one for a strong point lasts.
#include "game/state/WarsAhead.h"
#include "game/state/OwnState.h"
#include "handlers/Receives.h"

static void ReceiveWars(const SP_WARS_AHEAD& packet) {
    auto& [wars, battles] = OwnState<WarsAhead>();
    wars.Clear();
    for (const stWarAhead& war : packet.stWars)
        if (war.i32Castle != 0) wars.Add(war);
    battles.Clear();
    battles.AddRange(packet.stBattles);
    WarsAhead::Changed.Fire();
}
static void ReceivePointFight(const SP_POINT_FIGHT& packet) {
    OwnState<PointFight>().Now = packet;
    PointFight::Changed.Fire();
}
static const Receives<ReceiveWars, ReceivePointFight> warsMessages;
