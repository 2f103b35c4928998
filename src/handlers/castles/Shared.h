// What all handlers of castles share. What only those of the newer window and its battles need stands in Battles.h.
#pragma once

#include "handlers/Refusals.h"
#include "handlers/dungeons/Shared.h"
#include "protocol/enums/Castles.h"
#include "ui/framework/OpenWindows.h"

struct CastleInfoData;
struct SP_CastleProcess;

void DefenderRaised(const SP_CastleProcess& packet); // a defender of the castle has a new level (SiegeProgress.cpp)
// Keeps the castle that all servers fight for, in the form that the older windows use (SiegeInfo.cpp).
void KeepWorldCastle(const CastleInfoData& told);
void AskWhoAttacks(int castle); // asks which clans attack the castle, if its siege has begun (Challengers.cpp)
// Notes who carries a sacred object (SiegeFight.cpp). object: its place in SiegeRules::ListedObjects
void HoldObject(int object, const std::string& name);
int TaxToShow(int64_t amount); // limits the amount to what the windows can show (Taxes.cpp)
