/*
 * Remembers by its number alone which clan member goes along with a hero. MateOf looks that number
 * up in his present clan each time, so once the clan no longer finds it, nobody goes along.
 * TakeMateAlong and SendMateHome just change the number, while KeepMate works out who should
 * follow now and hands that to KeepFollowers.
 */
#include "server/dungeons/InvitedMates.h"
#include "protocol/enums/Dungeons.h"
#include "server/Feature.h"
#include "server/castles/Siege.h"
#include "server/dungeons/DungeonKind.h"
#include "server/dungeons/Followers.h"
#include "server/field/Villains.h"

namespace Server {

namespace {
struct InvitedMate {
    uint32_t Unique = 0; // who goes along; 0: nobody
};
bool IsHunting(const Hero& hero) {
    const DungeonKind* place = hero.Dungeon.Place;
    return !place || place->Type == Enum_DungeonType::Dungeon;
}
} // namespace

const Clan::Member* MateOf(Hero& hero) {
    const uint32_t who = hero.Of<InvitedMate>().Unique;
    return who != 0 && hero.OwnClan ? hero.OwnClan->Find(who) : nullptr;
}

// An invited member goes along over land and into hunting grounds, but not to war and not into exile.
bool KeepMate(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const Clan::Member* mate = MateOf(hero);
    if (!mate || !IsHunting(hero)) return false;
    List<Follower> wanted;
    // On the castle map or in exile the list stays empty, but the number is kept, so he needn't
    // invite again afterwards.
    if (hero.Map != CastleMap && !IsExiled(hero)) wanted.Add(Somebody(*mate));
    KeepFollowers(server, session, wanted, Follower::Lost);
    return true;
}

bool TakeMateAlong(Session& session, const Clan::Member& mate) {
    Hero& hero = *session.Playing->Self;
    if (MateOf(hero)) return false;
    hero.Of<InvitedMate>().Unique = mate.Unique;
    return true;
}
bool SendMateHome(Session& session) {
    Hero& hero = *session.Playing->Self;
    if (!MateOf(hero)) return false;
    hero.Of<InvitedMate>() = {};
    return true;
}

} // namespace Server
