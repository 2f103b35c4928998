// Those whom the owner of a castle raises for his clan's money fight for it: archers and swordsmen behind its gates,
// and escort warriors beside what it is about.
#pragma once

#include "server/Feature.h"

namespace Server {

enum class Post { AtGate, Within };

// The defence of one castle: its gates, what it is about, and the guards, each as strong as the owner has made it.
// Where nobody plays the owner, they are stronger in some wars than in others, so that it isn't known how one ends.
class CastleDefence {
public:
    // The owner is null when nobody plays him. For players of the level of foes his defence is a match then, as the
    // soldiers of both sides always are; without such a level all are as the tables have them.
    CastleDefence(const GameServer& gameServer, Field& ground, Hero* master, int number, int levelOfPlayers = 0)
        : server(gameServer), field(ground), owner(master), castle(number), levelOfFoes(levelOfPlayers) {}

    bool IsOwnerPlayed() const { return owner != nullptr; }
    int LevelOf(int defender) const; // a _TextData_CastleInfo::Defender

    // Its gates, its guards and what it is about hold as much from now on as the owner has made them.
    void Fortify() const;
    // The guards of that post come to life, of the clan for which they stand; 0 for whoever defends the castle. Without
    // a place they stand where they usually do.
    void PostGuards(Post post, std::optional<Spot> at = {}, uint32_t clan = 0) const;

    // A second in which soldiers whom nobody plays have to get past the guards of a post. Both lose strength by that,
    // the higher the level of the guards the more the soldiers. True while any guards stand in the way.
    bool HoldOff(Post post) const;
    // The same where both sides are seen to strike: the more are left of them, the harder they press the other. Who
    // minds a player doesn't.
    bool Clash(Post post, int pace) const;

private:
    void Train(int npc, int as) const; // the latter: whom the owner raises, a Defender

    const GameServer& server;
    Field& field;
    Hero* owner;
    int castle; // as the older windows number them
    int levelOfFoes;
};

} // namespace Server
