// What a clan's members are told when they come into the game, and what each new day and week brings them.
#include "protocol/ClanPayments.h"
#include "protocol/Clans.h"
#include "protocol/Enums.h"
#include "protocol/Limits.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/Quests.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/ForTrying.h"
#include "server/Invented.h"
#include "server/Table.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/clans/Membership.h"
#include "server/quests/Missions.h"

namespace Server {

struct GreetedInClan {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    uint32_t On = 0; // the clan's day on which he was last told all that is new on a day
};

void GreetClanMember(GameServer& server, Session& session) {
    const auto& clan = session.Playing->Self->OwnClan;
    if (!clan) return;
    // counted here, since the master can accept somebody who isn't in the game
    CountMission(*session.Playing, server.world, enum_Achievement_Goal::Banpa_Join);
    TellBuffs(server, session);
    TellRelations(server, session);
    Hero& hero = *session.Playing->Self;
    const bool isNewDay = std::exchange(hero.Of<GreetedInClan>().On, clan->Today) != clan->Today;
    if (!isNewDay) return;
    const Clan::Member* own = clan->Find(hero.Unique);
    if (own && own->Donations < Limits::ClanGifts) TellBadge(session, BadgeNews::ClanDonation);
}
static const Greeting greetingOfClans(GreetClanMember);

// Sends the members rewards for all that they gave together in the past week.
static void RewardWeek(GameServer& server, const Clan& clan) {
    List<Gift> gifts;
    for (const Table::Row& row : server.world.ClientTable("Bangpa_WeeklyReward").Rows())
        if (row.Int("contribution") <= clan.GivenThisWeek()) gifts.Add(Gift::Things(row.Int("item"), row.Int("count")));
    if (gifts.Empty()) return;
    for (const Clan::Member& member : clan.Members)
        if (const auto hero = server.accounts.Numbered(member.Unique))
            SendMail(server, *hero, clan.Name, "지난주 문파 기여도 보상이오.", gifts);
}
// What the invented members of a clan with players bring it each day.
static void EarnByGuests(GameServer& server, Clan& clan) {
    const auto isInvented = [&](const Clan::Member& one) { return !server.accounts.Numbered(one.Unique); };
    const int guests = static_cast<int>(std::ranges::count_if(clan.Members, isInvented));
    if (guests == clan.Members.Count()) return;
    clan.Give({.Coins = int64_t{Clan::CoinsOfGuest} * guests});
    clan.GiveExp(server, Clan::ExpOfGuest * guests);
}
void BeginDay(GameServer& server, Clan& clan) {
    const uint32_t today = Days::OfClans(server.Clock());
    if (clan.Today == today) return;
    if (Days::WeekOf(today) != Days::WeekOf(clan.Today)) RewardWeek(server, clan);
    EndAuctions(server, clan);
    clan.ForgetYesterday(today);
    RenewMissions(server, clan);
    EarnByGuests(server, clan); // who comes today brings something from tomorrow on
    if (!ForTrying::IsWorldReady && PlayedMaster(server, clan)) WelcomeGuest(server, clan);
}

// Players who stay on a map over midnight are told of the new day, too. The missions also change when other members
// take one, fight for it or fetch its reward.
static const EachSecond midnight([](GameServer& server, Session& session) {
    const auto& clan = session.Playing->Self->OwnClan;
    if (!clan) return;
    BeginDay(server, *clan);
    clan->TellChangedMissions(session);
    if (session.Playing->Self->Of<GreetedInClan>().On != clan->Today) GreetClanMember(server, session);
});

void GiveToMember(Player& member, const Funds& money) {
    GiveMoney(member, money.Coins);
    GiveRubies(member, static_cast<int>(money.Rubies));
}
void ShareInClan(const GameServer& server, Clan& clan, int64_t coins, int64_t rubies, bool byContribution) {
    int64_t leftCoins = coins, leftRubies = rubies;
    const int members = clan.Members.Count(), givenByAll = clan.GivenThisWeek();
    for (const Clan::Member& member : clan.Members) {
        const Session* there = server.SessionOf(member.Unique);
        if (!there) continue;
        const ClanShare share = byContribution ? ClanShare::ByContribution(member.GivenThisWeek, givenByAll, members)
                                               : ClanShare::Equal(members);
        GiveToMember(*there->Playing, {share.Of(coins), share.Of(rubies)});
        leftCoins -= share.Of(coins);
        leftRubies -= share.Of(rubies);
    }
    PayIntoClan(server, clan, {leftCoins, leftRubies});
}

} // namespace Server
