// Whether talismans are used again automatically.
#include "requests/Talismans.h"
#include "game/News.h"
#include "handlers/Receives.h"
#include "protocol/Items.h"

// Any value but 0 turns it on. It is stored before the refresh, so that listeners read the new
// state.
static void ReceiveBujeogAuto(const SP_BujeogAuto& packet) {
    TalismanUse::IsAutomatic = packet.iOnOff != 0;
    News::Tell(Refresh::Settings);
}
static const Receives<ReceiveBujeogAuto> talismanMessages;
