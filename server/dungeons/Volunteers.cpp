// Volunteers of an invented clan who go along with a player in a siege.
#include "server/Invented.h"
#include "server/castles/War.h"
#include "server/dungeons/Followers.h"

namespace Server {

// The invented clan whose volunteers go along with the player: the clan for which he fights, or a third clan if he
// alone attacks an invented clan for his own. Null when nobody goes along, for example because there is no war.
static const Invented::Clan* ClanOfVolunteers(GameServer& server, const Session& session) {
    const Player& player = *session.Playing;
    const WarFighter& fighter = player.Self->Of<WarFighter>();
    const bool fights = player.Self->Map == CastleMap && player.Copy.IsShared() && fighter.Side != WarFighter::Watches;
    if (!fights || !IsWarFought(server, session.Channel)) return nullptr;
    if (const Invented::Clan* own = InventedClan(fighter.Banner)) return own;
    const Invented::Clan* owner = InventedClan(OwnerOn(server, session.Channel).Banner);
    const bool hasOthers = std::ranges::any_of(server.Players(), [&](const Session* other) {
        return other != &session && other->Channel == session.Channel && other->Playing->Self->Map == CastleMap &&
               other->Playing->Self->Of<WarFighter>().Banner == fighter.Banner;
    });
    if (!owner || fighter.Side != WarFighter::Attacks || hasOthers) return nullptr;
    return &Invented::ClanAfter(*owner);
}

// Brings three volunteers of the clan to the player while the war goes on.
bool KeepVolunteers(GameServer& server, Session& session) {
    const Invented::Clan* clan = ClanOfVolunteers(server, session);
    if (!clan) return false;
    constexpr int Volunteers = 3;
    List<Follower> volunteers;
    for (int i = 1; i <= Volunteers; i++) // 0 would be the clan's master
        volunteers.Add(Somebody(Invented::PersonOf(*clan, i), {.Comes = i == 1 ? "의용대도 함께 가겠소!" : ""}));
    KeepFollowers(server, session, volunteers);
    return true;
}

} // namespace Server
