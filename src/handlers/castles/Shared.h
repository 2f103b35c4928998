// What the handlers of castles reach often.
#pragma once

#include "handlers/dungeons/Shared.h"
#include "protocol/enums/Castles.h"

class CastleUIContainer;
struct CastleInfoData;
struct SP_CastleProcess;

void ArmyAnswered(const SP_CastleProcess& packet);  // to what its master or a member has asked (Mercenaries.cpp)
void WorksAnswered(const SP_CastleProcess& packet); // to what the castle's owner builds there (Works.cpp)
void KeepCapital(const CastleInfoData& told);       // the castle of all servers, for the older windows (SiegeInfo.cpp)
Ref<CastleUIContainer> OlderCastles();              // the older window, shown or not; may be none
void AskWhoAttacks(int castle); // who is offered the way there, as its owners are (SiegeProgress.cpp)
int TaxToShow(int64_t amount);  // the windows have room for so much only
