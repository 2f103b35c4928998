// Functions that the handlers of castle battles share. There are two castles: the clans of this server fight for one,
// several servers fight for the other.
#pragma once

#include "handlers/castles/Shared.h"
#include "protocol/enums/CastleBattles.h"

class UICon_Castle;
class UICon_QuickCastle;

Ref<UICon_Castle> CastleWindow(); // the windows, as long as they are visible; otherwise null
Ref<UICon_QuickCastle> QuickCastle();
void Announce(const std::string& text); // shows the text across the screen
std::string NameOfCastle(int castle);   // empty for an unknown one
uint32_t Now();                         // server time
// Forgets which phases were announced, so that the next battle announces them again (Phases.cpp).
void ForgetPhases(int castle);
// For the battle of servers: keeps what the three towers and at last the beast have left of their lives, in hundredths
// of a percent, and when the beast appears again (ServerBattle.cpp).
void KeepTowers(const Array<int, 4>& lives, uint32_t beastComes);

// Returns the record, and makes it first if the server hasn't sent any yet.
template <typename Record>
Record& Made(std::shared_ptr<Record>& record) {
    if (!record) record = std::make_shared<Record>();
    return *record;
}
