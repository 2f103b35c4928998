// A party, and what its two files share: Parties.cpp tells its members of each other, PartyRequests.cpp answers them.
#pragma once

#include "protocol/Limits.h"
#include "protocol/Social.h"
#include "server/GameServer.h"

namespace Server {

struct Party {
    List<uint32_t> Members; // characters
    int Limit = Limits::PartyMembers, Share = 0;
    uint32_t Target = 0;      // in the field
    bool IsOfCompany = false; // made for companions whom nobody plays, and ends with them
};
struct Partner {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // whoever comes into the game comes alone
    std::shared_ptr<Party> Own;
    uint32_t InvitedBy = 0, AppliedTo = 0; // leaders; 0 once that is answered
};
Partner& PartnerOf(const Session& session);
bool HasParty(const Session& session); // who only has companions whom nobody plays can join others
bool IsLeader(const Session& session);

// A client that loads a map hears nothing; it is greeted there.
template <typename Record>
void ToMembers(const GameServer& server, const Party& party, const Record& record) {
    for (const uint32_t member : party.Members)
        if (Session* session = server.SessionOf(member); session && session->At == Stage::Playing)
            session->Send(record);
}
SP_Party_Process NewsOf(int type, const std::string& name);
SP_Party SettingsOf(int type, const Party& party);
void ListMembers(GameServer& server, const Party& party); // to all of them
void TellChange(GameServer& server, const List<uint32_t>& members);
void TakeOut(GameServer& server, std::shared_ptr<Party> party, uint32_t who); // without its leader it ends
constexpr uint32_t FirstCompanion = 0x7000'0000; // of their numbers, after the one that they have in the field

} // namespace Server
