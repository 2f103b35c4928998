// Orders of players at the castles of the older sieges. All are sent as CP_CastleProcess, whose values mean something
// different for each CastleAction. Here each order has its own function, which names these values.
#pragma once

#include "engine/Handlers.h"

#include <cstdint>

namespace CastleOrders {

// --- Declaring war, by the master of a clan
void Declare(int castle, int64_t coins, int diamonds = 0); // coins and diamonds that the clan pays
void Withdraw(int castle);

// --- Allies
void ListAllies(int castle);
void ListAlliedMembers(int castle, uint32_t clan);
void AskForSupport(int castle, uint32_t clan);
void TakeSupportBack(int castle, uint32_t clan);

// --- The way there
// `place` is a CastlePlace, such as WhereNeeded, the usual one.
void Move(int castle, int place = 0);
void MoveToCamp(int castle, int camp); // the same for attackers, who choose a camp
void ComeBack(int castle, int place);  // after a death
void Escape(int castle);
void GoBy(int castle, int way); // older ways to the castle: CastleAction::Defend, DefendInside or Attack

// --- The owner of a castle
// Who gets the taxes. CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION has the same numbers for all but the clan.
enum class Payee { Master, EachAlike, EachByContribution, Clan };
void SetTaxes(int castle, int trade, int region, int training); // in percent
void PayTaxes(int castle, Payee payee, int64_t coins, int diamonds);
void RaiseDefender(int castle, int npc);

// --- Armies: first for their leader, then for those who want to join one
void RaiseArmy(int castle, int coins, int diamonds); // the whole bounty for the volunteers
void DisbandArmy(int castle);
void DismissSoldier(int castle, uint32_t who);
void AskForVolunteers(int castle); // asks whether somebody wants to join
void AnswerVolunteer(int castle, uint32_t who, bool isAdmitted);
void ApplyToArmy(int castle, uint32_t army, bool hasAgreed); // hasAgreed: he has ticked the box of the question
void WithdrawFromArmy(int castle, uint32_t army); // takes back an application that the army hasn't accepted yet
void LeaveArmy(int castle, uint32_t army);
void TakeReward(int castle);

// --- Called when the server has carried an order out: with its CastleAction, and the castle
// RaiseDefender calls neither, since it has an answer of its own.
extern constinit Handlers<int, int> Done;
// For orders about armies. The third value is 1 if AskForVolunteers has found somebody who wants to join.
extern constinit Handlers<int, int, int> ArmyDone;

} // namespace CastleOrders
