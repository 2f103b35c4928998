// The state of a party, and the functions about it that the files of this folder share.
#pragma once

#include "protocol/Limits.h"
#include "protocol/Social.h"
#include "server/GameServer.h"

namespace Server {

struct Party {
    List<uint32_t> Members;           // the numbers of the characters, the leader first
    int Limit = Limits::PartyMembers; // how many members the leader wants at most
    bool SharesItems = false;         // members may take what lies there for another one
    uint32_t Target = 0;              // the monster that the leader has marked, by its id on the map
    bool IsOfCompany = false; // it was made to show companions whom nobody plays; players may have joined it since
    bool IsOnlyOfCompany() const { return IsOfCompany && Members.Count() == 1; } // it ends with the companions
};
struct Partner {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // who comes back in time gets his party again, see Parties.cpp
    std::shared_ptr<Party> Own;
    uint32_t InvitedBy = 0, AppliedTo = 0; // the leaders of open questions; 0 once they are answered
    std::set<int> ToldBuffs;               // the player's buffs that his party was last told of
    PartyMemberInfo ToldRow; // how the party's list has last shown him; his life and his energy aren't in it
};
Partner& PartnerOf(const Session& session);
bool HasPartyOfPlayers(const Session& session); // false for a party that was only made for companions
bool IsLeader(const Session& session);          // also true in a party that was only made for companions

// Sends to all members except those who are loading a map; they are told once they are there.
template <typename Record>
void ToMembers(const GameServer& server, const Party& party, const Record& record) {
    for (const uint32_t member : party.Members)
        if (Session* session = server.SessionOf(member); session && session->At == Stage::Playing)
            session->Send(record);
}
// Two messages for clients. `action` is a PartyAction, and `name` that of the player who has done it.
SP_Party_Process NewsOf(int action, const std::string& name);
SP_Party SettingsOf(int action, const Party& party);
void ListMembers(GameServer& server, const Party& party); // sends the list to all members
// Calls every EachPartyChange (Parties.h) for these characters.
void TellChange(GameServer& server, const List<uint32_t>& members);
// Whoever calls it also calls ListMembers.
void MakeLeader(const GameServer& server, Party& party, Session& member);
void TakeOut(GameServer& server, std::shared_ptr<Party> party, uint32_t who); // if that was the leader, the party ends

// Added to a companion's id on the map, so that it can't be the number of a character.
constexpr uint32_t FirstCompanion = 0x7000'0000;

} // namespace Server
