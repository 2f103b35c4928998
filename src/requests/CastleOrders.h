// What players order at the castles of the older sieges. All of it goes as one message, CP_CastleProcess, whose values
// mean something else for each CastleAction; here each order has its own names for them.
#pragma once

#include "engine/Handlers.h"

#include <cstdint>

namespace CastleOrders {

// --- War, by a clan's master
void Declare(int castle, int64_t coins, int diamonds = 0); // what the clan offers for it
void Withdraw(int castle);

// --- Allies
void ListAllies(int castle);
void ListAlliedMembers(int castle, uint32_t clan);
void AskForSupport(int castle, uint32_t clan);
void TakeSupportBack(int castle, uint32_t clan);

// --- The way there
void Move(int castle, int point = 0, int attackersPoint = 0); // to one of the map's points, 0 outside
void ComeBack(int castle, int point);                         // after a death
void Escape(int castle);
void GoBy(int castle, int way); // the older ways there: CastleAction::Defend, DefendInside or Attack

// --- Who holds it
enum class Payee { Master, Clan, EachAlike, EachByContribution };
void SetTaxes(int castle, int trade, int region, int training); // in percent
void PayTaxes(int castle, Payee payee, int64_t coins, int diamonds);
void RaiseDefender(int castle, int npc);
void TellBuildings(int castle);
void RaiseBuilding(int castle, int building);

// --- Armies: their leader, then who joins one
void RaiseArmy(int castle, int diamonds, int coins); // the bounty for all
void DisbandArmy(int castle);
void DismissSoldier(int castle, uint32_t who);
void AskForVolunteers(int castle); // whether somebody wants to join
void AnswerVolunteer(int castle, uint32_t who, bool isAdmitted);
void ApplyToArmy(int castle, uint32_t army, bool isChecked);
void WithdrawFromArmy(int castle, uint32_t army); // before it has admitted him
void LeaveArmy(int castle, uint32_t army);
void TakeReward(int castle);

// --- Once the server has carried one out, windows that show it are told: which CastleAction, and at which castle.
// Those of armies and of what is built there have answers of their own.
extern constinit Handlers<int, int> Done;

} // namespace CastleOrders
