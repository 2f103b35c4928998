// What the handlers of the battles for castles reach often. There are two such castles: one that the clans of this
// server fight for, and one for which servers fight.
#pragma once

#include "handlers/castles/Shared.h"
#include "protocol/enums/CastleBattles.h"

class UICon_Castle;
class UICon_QuickCastle;

Ref<UICon_Castle> CastleWindow(); // while they can be seen
Ref<UICon_QuickCastle> QuickCastle();
void Announce(const std::string& text); // across the screen
std::string NameOfCastle(int castle);   // empty for an unknown one
uint32_t Now();                         // by the server's clock
void ForgetPhases(int castle);          // the next battle will go through them again (Phases.cpp)
// In the battle of servers: how the three towers stand, and the beast, which comes again at that time
// (ServerBattle.cpp).
void KeepTowers(const Array<int, 4>& percent, uint32_t beastComes);

// A record that the server tells of for the first time.
template <typename Record>
Record& Made(std::shared_ptr<Record>& record) {
    if (!record) record = std::make_shared<Record>();
    return *record;
}
