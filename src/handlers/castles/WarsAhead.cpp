// Receives the times of the player's next castle battles.
#include "game/state/WarsAhead.h"
#include "game/state/OwnState.h"
#include "handlers/Receives.h"

static void ReceiveWars(const SP_WARS_AHEAD& packet) {
    List<stWarAhead>& wars = OwnState<WarsAhead>().Wars;
    wars.Clear();
    for (const stWarAhead& war : packet.stWars)
        if (war.i32Castle != 0) wars.Add(war);
    WarsAhead::Changed.Fire();
}
static const Receives<ReceiveWars> warsMessages;
