// Those whom the owner of a castle raises for his clan's money fight for it: archers and swordsmen behind its gates,
// and escort warriors beside what it is about.
#pragma once

#include "server/Feature.h"
#include "tables/castles/TextData_CastleInfo.h"

namespace Server {

enum class Post { AtGate, Within };

// The defence of one castle: its gates, what it is about, and the guards.
class CastleDefence {
public:
    using Defender = _TextData_CastleInfo::Defender;

    // `master` is the owner, or null when nobody plays him. `levelOfPlayers` is that of the players who fight here; 0
    // when nobody has to be a match for them.
    CastleDefence(const GameServer& gameServer, Field& ground, Hero* master, int number, int levelOfPlayers = 0)
        : server(gameServer), field(ground), owner(master), castle(number), levelOfFoes(levelOfPlayers) {}

    bool IsOwnerPlayed() const { return owner != nullptr; }
    // To which the owner has raised them. Where nobody plays him it is another one in each war, so that nobody knows
    // how that ends.
    int LevelOf(Defender defender) const;

    // From now on all are as strong as they should be: soldiers a match for the players, guards and buildings as the
    // owner has raised them. Where nobody plays him, those are a match for the players, too.
    void Fortify() const;
    // The guards of that post come to life, of the clan for which they stand; 0 for whoever defends the castle. Without
    // a place they stand where they usually do.
    void PostGuards(Post post, std::optional<Spot> at = {}, uint32_t clan = 0) const;

    // A second in which soldiers whom nobody plays have to get past the guards of a post. Both lose strength by that,
    // the higher the level of the guards the more the soldiers. True while any guards stand in the way.
    bool HoldOff(Post post) const;
    // The same where both sides are seen to strike: the more are left of them, the harder they press the other. Who
    // minds a player doesn't. Each loses `timesAsMuch` as usual, for wars that are only tried out.
    bool Clash(Post post, int timesAsMuch) const;

private:
    void Train(int npc, Defender as) const; // the latter: as whom the owner raises it

    const GameServer& server;
    Field& field;
    Hero* owner;
    int castle; // as the older windows number them
    int levelOfFoes;
};

} // namespace Server
