/*
 * Links a clan's member list to the accounts and sessions behind it. A member with a session
 * counts as there, and a master with a numbered account as played. Money moves in the clan first,
 * then the members who are there get the new treasury.
 */
#include "server/clans/Members.h"

#include "server/GameServer.h"
#include "server/Session.h"
#include "server/clans/Clan.h"

namespace Server {

List<Session*> MembersThere(const GameServer& server, const Clan& clan) {
    List<Session*> there;
    for (const Clan::Member& member : clan.Members)
        if (Session* session = server.SessionOf(member.Unique)) there.Add(session);
    return there;
}
static void TellTreasury(const GameServer& server, const Clan& clan) {
    for (Session* member : MembersThere(server, clan)) member->Send(clan.Treasury());
}
bool PayByClan(const GameServer& server, const Hero& member, const Funds& price) {
    // The member must have a clan, as OwnClan is used without a test for null.
    if (!member.OwnClan->Pay(price)) return false;
    TellTreasury(server, *member.OwnClan);
    return true;
}
void PayIntoClan(const GameServer& server, Clan& clan, const Funds& money) {
    clan.Give(money);
    TellTreasury(server, clan);
}
void SetGainByClan(const GameServer& server, Session& session, GainOf part,
                   Hero::Gain (*work)(const GameServer& server, const Hero& member)) {
    const Hero& hero = *session.Playing->Self;
    // `work` runs only for a hero with a clan, so it may rely on OwnClan.
    SetGain(*session.Playing, server.world, part, hero.OwnClan ? work(server, hero) : Hero::Gain());
}
std::shared_ptr<Hero> PlayedMaster(const GameServer& server, const Clan& clan) {
    // The clan can be empty here: LeaveClan strikes off the last member before Dissolve removes
    // it.
    return clan.Members.Empty() ? nullptr : server.accounts.Numbered(clan.Master().Unique);
}
Hero& MasterOf(const GameServer& server, Hero& hero) {
    const auto master = hero.OwnClan ? PlayedMaster(server, *hero.OwnClan) : nullptr;
    return master ? *master : hero;
}
List<LedClan> LedClansOn(const GameServer& server, int channel) {
    List<LedClan> led;
    // The list shares ownership, so its clans and masters outlive a Dissolve meanwhile.
    for (const auto& clan : server.accounts.Clans)
        if (const auto master = PlayedMaster(server, *clan); master && master->Channel == channel)
            led.Add({clan, master});
    return led;
}

} // namespace Server
