// People whom nobody plays, who go along with a player. There is one reason for company at a time, and each has a file:
// a member of his clan whom he has invited (InvitedMates.h), and companions in places for several players
// (Followers.cpp). How companions fight is in field/Companions.cpp.
#pragma once

#include "server/clans/Clan.h"
#include "server/field/Field.h"

#include <limits>

namespace Server {

// Somebody who is to go along.
struct Follower {
    static constexpr int Lost = 20, Anywhere = std::numeric_limits<int>::max(); // how far he may be away, in tiles
    std::string Name;
    int Job = 1, Gender = 0;
    int Form = 0; // his disguise, since in the clothes of his class he would look like the player
};
Follower Somebody(int person); // person: one of Invented::People
Follower Somebody(const Clan::Member& mate);

// Lets just these people go along with the player: sends the others away, brings who is missing, and shows them in the
// list of his party. Whoever is farther away is replaced by a new one beside the player. False when nothing has
// changed.
bool KeepFollowers(GameServer& server, Session& session, const List<Follower>& wanted,
                   int farthest = Follower::Anywhere);

// Called each second; tells whether it is the reason for company now, also while nobody comes for it.
bool KeepMate(GameServer& server, Session& session);

} // namespace Server
