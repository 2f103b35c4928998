/*
 * Pays members for attending and turns their gifts of coins or rubies into funds and experience
 * for the clan, tokens for the giver and credit for his contribution. What can be given and what
 * attendance pays is read from the client's tables at each call. Attend and Donate return a result
 * code and change nothing when they refuse, so the member can try again. Both, like TellGifts,
 * dereference the clan and the member's entry in it without a check, so the caller must have made
 * sure of them.
 */
#include "server/clans/ClanGifts.h"

#include "protocol/Clans.h"
#include "protocol/Enums.h"
#include "protocol/Limits.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Quests.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/clans/Members.h"
#include "server/quests/Missions.h"

namespace Server {

// The first row with the key decides. Without one the list is empty, and Donate then refuses
// whatever kind is asked for.
List<ClanDonation> KindsOfGifts(const World& world) {
    for (const Table::Row& row : world.ClientTable("Define").Rows())
        if (row.Text("key") == "MunpaDonation") return ClanDonationsIn(row.Text("value"));
    return {};
}

// Pays an item or, like the client's page shows it, money.
static int PayAttendance(Player& player, const World& world, const Table::Row& reward) {
    const int kind = reward.Int("kind of reward"), count = reward.Int("count");
    // The same number is read through two enums: enum_CoinType tells here whether the reward is an
    // item, enum_CostType below tells which money it is.
    if (enum_CoinType{kind} == enum_CoinType::Item) {
        const int item = reward.Int("item");
        if (!HasRoomForAll(*player.Self, world, {{item, count}}))
            return ENUM_ALL_ERROR_ITEM_PICKUP_INVENFULL_ERROR; // he can attend once there is room in the bag
        HandItem(player, world.Items.at(item), count);
        return SUCCESS;
    }
    switch (enum_CostType{kind}) {
    case enum_CostType::Coin: GiveMoney(player, count); break;
    case enum_CostType::Silver: GiveSilver(player, count); break;
    case enum_CostType::Gold: GiveRubies(player, count); break;
    default: break; // the page shows no other kind
    }
    return SUCCESS;
}
int Attend(Session& session, const World& world) {
    Clan& clan = *session.Playing->Self->OwnClan;
    Clan::Member& own = *clan.Find(session.Playing->Self->Unique);
    if (own.HasAttended) return ENUM_ALL_ERROR_MUNPA_ERROR_ALEADY_ATTEND;
    const Table::Row* reward = nullptr;
    // The last row that fits wins, so the rows must be in rising order: with rows for 5, 10 and
    // 20, and 12 members yesterday, the one for 10 pays. If none fits, he attends without a
    // reward.
    for (const Table::Row& row : world.ClientTable("MunpaAttendanceInfo").Rows())
        if (row.Int("attendance of yesterday") <= clan.CameYesterday) reward = &row;
    const int result = reward ? PayAttendance(*session.Playing, world, *reward) : int{SUCCESS};
    own.HasAttended = result == SUCCESS;
    return result;
}
int Donate(GameServer& server, Session& session, int kind, int count) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    Clan& clan = *hero.OwnClan;
    Clan::Member& own = *clan.Find(hero.Unique);
    const List<ClanDonation> kinds = KindsOfGifts(world);
    if (kind < 1 || kind > kinds.Count()) return ENUM_ALL_ERROR_FAILED;
    // With 2 gifts left today, a count of 3 is refused. Comparing with the rest, instead of adding
    // to the count, keeps a huge count from overflowing.
    if (count < 1 || count > Limits::ClanGifts - own.Donations) return ENUM_ALL_ERROR_MUNPA_ERROR_DONATION_COUNT;
    const ClanDonation& given = kinds[kind - 1];
    const Currency goods = given.InRubies ? Currency::Rubies : Currency::Coins;
    const auto price = static_cast<int>(PriceOfGifts(given.Price, count));
    const ClanGift brings = BroughtBy(given.Brings, count);
    // Money and room are checked before the first change, because nothing below is undone.
    if (!CanPay(hero, goods, price)) return ENUM_ALL_ERROR_MUNPA_DONATION_COST_ERROR;
    constexpr int Token = ToInt(CoinItemIndex::BangpaCoin);
    if (!HasRoomForAll(hero, world, {{Token, brings.Tokens}})) return ENUM_ALL_ERROR_ITEM_PICKUP_INVENFULL_ERROR;
    HandItem(*session.Playing, world.Items.at(Token), brings.Tokens);
    Pay(*session.Playing, goods, price);
    PayIntoClan(server, clan, Funds::In(given.InRubies, price));
    clan.Note(server, given.InRubies ? ClanEvent::RubiesGiven : ClanEvent::CoinsGiven, hero.Name, price);
    clan.GiveExp(server, brings.Exp);
    own.Donations += count;
    // Raids and clan dungeons compare Given with what they demand; GivenThisWeek decides his part
    // when ShareInClan shares by contribution.
    own.Given += brings.Credit;
    own.GivenThisWeek += brings.Credit;
    CountMission(*session.Playing, world, enum_Achievement_Goal::Banpa_Donation, count);
    return SUCCESS;
}

void TellGifts(Session& session) {
    const Hero& hero = *session.Playing->Self;
    const Clan::Member& own = *hero.OwnClan->Find(hero.Unique);
    SP_MUNPACONTRIBUTE given;
    given._ui64MunpaContribute = static_cast<uint32_t>(hero.OwnClan->GivenThisWeek());
    given._ui64CharUnique = hero.Unique;
    given._ui64CharContribute = static_cast<uint32_t>(own.Given);
    given._ui64CharWeekContribute = static_cast<uint32_t>(own.GivenThisWeek);
    session.Send(given);
}
static void TellContributions(GameServer&, Session& session, const CP_MUNPACONTRIBUTE&) {
    // Without a clan he gets an empty message, since TellGifts would dereference null.
    if (!session.Playing->Self->OwnClan) return session.Send(SP_MUNPACONTRIBUTE());
    TellGifts(session);
}
static const Answers<TellContributions> contributions(Stage::Playing);

} // namespace Server
