// The castles of the stand-in server: clans declare to attack the one of this server, and armies gather for the other.
#pragma once

namespace Server {
class Session;

void TellCastles(Session& session);
void TellAttackers(Session& session);
void TellDeclaration(Session& session); // how often a clan can declare
void TellArmy(Session& session);
void TellArmyRecords(Session& session);
void TellArmyRanking(Session& session);
void TellCastleTaxes(Session& session);
} // namespace Server
