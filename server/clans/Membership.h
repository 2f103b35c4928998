// Who belongs to a clan: how players come into it, which rank they have there, and how they go.
#pragma once

#include "protocol/enums/Clans.h"
#include "server/clans/Clan.h"

namespace Server {

constexpr int MasterRank = static_cast<int>(MunpaMemberClass::Master),
              MemberRank = static_cast<int>(MunpaMemberClass::Member);

int JoiningFor(Hero& hero, const Clan& clan); // a ClanJoining: how it takes him, who may have been invited
bool HasJustLeft(Hero& hero, uint32_t now);   // by himself: then he waits before the next one

// Tells a member who has come into the game or the clan what there is to know. (ClanDays.cpp)
void GreetClanMember(GameServer& server, Session& session);

// --- Requests; those with a number return a result code
int ApplyToClan(GameServer& server, Session& session, const CP_Munpa& request, SP_Munpa& answer);
int AnswerApplicant(GameServer& server, Hero& hero, uint32_t unique, bool isTaken);
int ChangeRank(GameServer& server, Hero& hero, Clan::Member& own, Clan::Member& other, int rank);
void ExpelMember(GameServer& server, Clan& clan, const Clan::Member& expelled);
void GoAway(GameServer& server, Hero& hero); // by himself; a clan without members is gone

} // namespace Server
