/*
 * Finds the clan, the name or the client's number that belongs to a banner. Clans in the accounts
 * are searched one by one, invented ones in a fixed table.
 */
#include "server/clans/ClanBanner.h"

#include "server/GameServer.h"
#include "server/Invented.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"

namespace Server {

ClanBanner BannerOf(const Hero& hero) {
    return hero.OwnClan ? hero.OwnClan->Banner() : ClanBanner::None;
}
std::shared_ptr<Clan> ClanWith(const GameServer& server, ClanBanner banner) {
    for (const auto& clan : server.accounts.Clans)
        if (clan->Banner() == banner) return clan;
    return nullptr;
}
std::shared_ptr<Clan> PlayedClan(const GameServer& server, ClanBanner banner) {
    const auto found = ClanWith(server, banner);
    return found && PlayedMaster(server, *found) ? found : nullptr;
}
const Invented::Clan* InventedClan(ClanBanner banner) {
    const auto* found = std::ranges::find(Invented::Clans, banner, &Invented::Clan::Banner);
    return found == std::end(Invented::Clans) ? nullptr : found;
}
std::string NameOfClan(const GameServer& server, ClanBanner banner) {
    // The table of invented clans is asked only when no clan in the accounts has this banner.
    if (const auto clan = ClanWith(server, banner)) return clan->Name;
    const Invented::Clan* invented = InventedClan(banner);
    return invented ? invented->Name : "";
}
uint32_t AsSeenBy(const Hero& hero, ClanBanner banner) {
    // OwnClan is tested first because a hero without a clan has the banner None, which would match
    // a None passed in and lead to a null clan.
    return hero.OwnClan && banner == BannerOf(hero) ? hero.OwnClan->Unique : NumberOf(banner);
}

} // namespace Server
