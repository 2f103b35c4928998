// How players join a clan, get a rank there, and leave it.
#pragma once

#include "protocol/enums/Clans.h"
#include "server/Called.h"
#include "server/clans/Clan.h"

namespace Server {

constexpr int MasterRank = static_cast<int>(MunpaMemberClass::Master),
              MemberRank = static_cast<int>(MunpaMemberClass::Member);

bool HasJustLeft(Hero& hero, uint32_t now); // he has left a clan by his own wish and must still wait

// Tells a member all he needs to know about his clan, when he has come into the game or joined it. (ClanDays.cpp)
void GreetClanMember(GameServer& server, Session& session);
// Parts of that: the buffs of his clan and those for which clans can bid (ClanBuffs.cpp), and its allies and enemies
// (ClanRelations.cpp).
void TellBuffs(GameServer& server, Session& session);
void TellRelations(GameServer& server, Session& session);

// Lets an invented person come to a clan of players, by the same rules as a player: he joins it at once, waits for an
// answer, or stays away because it takes nobody.
void WelcomeGuest(const GameServer& server, Clan& clan);

// --- Requests. They return a result code
// applies to a clan, or withdraws an application; a clan that takes everybody has him as a member at once
int ApplyToClan(GameServer& server, Session& session, const CP_Munpa& request, SP_Munpa& answer);
// `hero` takes in or turns down the applicant with the number `unique`
int AnswerApplicant(GameServer& server, Hero& hero, uint32_t unique, bool isTaken);
// `hero` gives a member below him that rank, a MunpaMemberClass. If it is his own one, he is a plain member then
int ChangeRank(GameServer& server, Hero& hero, uint32_t unique, int rank);
int ExpelMember(GameServer& server, const Hero& hero, uint32_t unique, SP_Munpa& answer); // for members below him, too
int QuitClan(GameServer& server, Hero& hero);     // he leaves by his own wish, which the master can't
int DissolveClan(GameServer& server, Hero& hero); // by the master, once he is alone

// Called when somebody stops being the master of a clan. Whoever keeps something of a clan with its master hands it to
// the next one. That is null when nobody plays him; then the clan gets the money. It is also null when nobody is left:
// then the money goes with the clan, as the master was told before he dissolved it (UI.BANGPA.DISMISSAL.CONFIRM).
class EachNewMaster : public Called<EachNewMaster, GameServer&, Hero&, Clan&, Hero*> {
public:
    using Called::Called;
};

// Takes him out of his clan, for whatever reason; its history says `how`, as Left or Exiled. If he is the master, a
// deputy who is a player follows him, or else any player, or else an invented member (AppointMaster), and gets what
// belongs to that rank.
void LeaveClan(GameServer& server, Hero& hero, ClanEvent how = ClanEvent::Left);

} // namespace Server
