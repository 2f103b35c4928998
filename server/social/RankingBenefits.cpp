// Rewards for places in the rankings. Players get them when a new week begins, as the client's windows promise.
#include "protocol/enums/Clans.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/ItemKinds.h"
#include "server/Days.h"
#include "server/Mornings.h"
#include "server/Table.h"
#include "server/social/Rankings.h"

namespace Server {

namespace {
struct RankedWeek {
    uint32_t Last = 0; // the week for which the player has got his rewards last
};

// Both ends count: a row from 4 to 10 fits places 4 and 10.
bool IsFor(const Table::Row& row, int place) {
    return row.Int("from") <= place && place <= row.Int("to");
}

// Stats go into `gain` and not into the returned list, so a place that brings only stats gives an
// empty list.
List<Gift> GiftsOf(const World& world, enum_RankingType ranking, int place, Hero::Gain& gain) {
    enum { Kind, What, Amount, Columns }; // the columns of each reward
    List<Gift> gifts;
    for (const Table::Row& row : world.ClientTable("RankRewardInfo").Rows()) {
        if (row.Int("ranking") != static_cast<int>(ranking) || !IsFor(row, place)) continue;
        // Tests for the last column of a reward before reading its three, so an incomplete group
        // at the end is left out. With "kind" in column 4, the rewards start at 4, 7, 10 and so
        // on.
        for (int first = row.Place("kind"); row.Has(first + Amount); first += Columns) {
            const int what = row.Int(first + What), amount = row.Int(first + Amount);
            switch (row.Int(first + Kind)) {
            case TableReward::Gold: gifts.Add(Gift::Money(enum_CoinType::Free_Dia, amount)); break;
            case TableReward::Coins: gifts.Add(Gift::Money(enum_CoinType::Coin, amount)); break;
            case TableReward::Item: gifts.Add(Gift::Things(what, amount)); break;
            case TableReward::Stat: gain.Add(what, amount); break;
            default: break;
            }
        }
    }
    return gifts;
}
List<Gift> GiftsOfWaves(const World& world, int place) {
    enum { Item, Count, Columns }; // the columns of each gift
    List<Gift> gifts;
    for (const Table::Row& row : world.ClientTable("WaveRankInfo").Rows()) {
        if (!IsFor(row, place)) continue;
        for (int first = row.Place("item1"); row.Has(first + Count); first += Columns)
            gifts.Add(Gift::Things(row.Int(first + Item), row.Int(first + Count)));
    }
    return gifts;
}

const DailyGreeting weeks([](GameServer& server, Session& session) {
    Player& player = *session.Playing;
    const uint32_t week = Days::WeekAt(server.Clock());
    // Stores the new week before the test below, so a second greeting in the same week finds it
    // and gives nothing.
    const uint32_t before = std::exchange(player.Self->Of<RankedWeek>().Last, week);
    // 0 means that no week was noted yet, so a player's first greeting only starts the count.
    // Whoever was noted in week 10 and is greeted next in week 13 is rewarded once, not three
    // times.
    if (before == week || before == 0) return;
    Hero::Gain gain; // stats that the player keeps for a week
    for (const auto& [ranking, name, place] : RewardedPlaces(server, *player.Self)) {
        const List<Gift> gifts = ranking == enum_RankingType::WaveDungeon ? GiftsOfWaves(server.world, place)
                                                                          : GiftsOf(server.world, ranking, place, gain);
        if (!gifts.Empty())
            SendMail(player, MailFrom::Rankings, fmt::format("지난주 {} {}위 보상", name, place), gifts);
    }
    // Called once after the loop, as the rankings share one gain; an empty one is handed over too.
    SetGain(player, server.world, GainOf::Rankings, gain);
});
} // namespace

} // namespace Server
