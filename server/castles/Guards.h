// The guards of a castle, whom its owner raises with the clan's money: archers and swordsmen at the gates, and escort
// warriors around the board or tower that the fight is about.
#pragma once

#include "server/Feature.h"
#include "server/clans/ClanBanner.h"
#include "tables/castles/TextData_CastleInfo.h"

namespace Server {

enum class Post { AtGate, Within };

// The defenders of one castle: its gates, its board or tower, and the guards.
class CastleDefence {
public:
    using Defender = _TextData_CastleInfo::Defender;

    // `master` is the castle's owner; null when no player leads the clan. `number` is that of the castle in the older
    // windows. areSkilled: soldiers, and what a clan defends that nobody plays, are a match for volunteers.
    CastleDefence(const GameServer& gameServer, Field& ground, Hero* master, int number, bool areSkilled = false)
        : server(gameServer), field(ground), owner(master), castle(number), areSkilled(areSkilled) {}

    bool IsOwnerPlayed() const { return owner != nullptr; }
    // The level to which the owner has raised a defender. If nobody plays the owner it is 1 at strong points, and the
    // highest at the server's castle, which holds out until players attack it.
    int LevelOf(Defender defender) const;

    void Fortify() const; // gives soldiers, guards and buildings their strength
    // Brings the guards of a post to life, at the given place or else where they usually stand. They fight for the clan
    // with that banner; None: for whoever defends the castle.
    void PostGuards(Post post, std::optional<Spot> at = {}, ClanBanner banner = ClanBanner::None) const;

    // One second of the guards of a post against soldiers. Both are true while guards still stand in the way.
    //
    // Clash is for the war at the server's castle, where party after party of soldiers comes: both sides are seen to
    // strike, and the more of one side are left, the more the other side loses. Those who fight a player don't take
    // part. `timesAsMuch` makes a war shorter that is only tried out.
    bool Clash(Post post, int timesAsMuch) const;
    // HoldOff is for strong points, where a single party comes, and for the capital, where no soldiers are seen. In a
    // clash all guards together would always beat one party; here they only gain time, more on higher levels.
    bool HoldOff(Post post) const;

private:
    void Train(int npc, Defender as) const; // as: under what name the owner raises its level

    const GameServer& server;
    Field& field;
    Hero* owner;
    int castle; // numbered as in the older windows
    bool areSkilled;
};
// What a blow takes of a gate or tower that was raised to that level, if it takes `loss` on level 1.
int LossOfBuilding(int loss, int level);
void TakeGuardsAway(Field& field); // all guards of a battle that is over

} // namespace Server
