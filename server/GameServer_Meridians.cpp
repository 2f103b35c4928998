// Meridians: a try opens one to three points, by the chances of the client's table.
#include "protocol/Growth.h"
#include "server/Pieces.h"
#include "server/Table.h"

namespace Server {

namespace {
// Keeps for each character how many points of its 21 meridians are open and how often each was
// tried. TryMeridian pays for and changes one of them, then TellMeridians sends the whole list
// and, while the character is in play, has CountMeridians sum up the stats again. The same telling
// runs as a greeting, on request and after a gift. Tries also feed a counter that the gift of
// coins is measured by.
struct Meridian {
    int Open = 0, Tries = 0;
};
struct Meridians {
    // The place is group * 3 + subgroup, so group 6 with subgroup 2 is the last one, 20.
    std::array<Meridian, 21> All;
};
// Points is both the most that can be open and the bit where the tries begin in the list for the
// client.
constexpr int Points = 20, Coin = 5003, Coupon = 3578;
enum Way { Try = 0, GiveBack = 100 };    // others close all points
constexpr int Bonus = 4, BonusLevel = 1; // tries count towards it

// Every open point gives its stats.
void CountMeridians(GameServer& server, Session& session) {
    constexpr int OfMeridians = 16;
    const auto& own = session.Playing->Self->Of<Meridians>().All;
    Hero::Gain gain;
    // A row counts once as many points are open as its column 4 says: with 3 open, the rows for 1,
    // 2 and 3 count. The sum starts from nothing on each call, so closed points drop out.
    for (const Table::Row& point : server.world.ClientTable("GyeongMaekInfo").Rows())
        if (point.Int(4) <= own.at(static_cast<size_t>(point.Int(1) * 3 + point.Int(2))).Open) gain.Add(point, 5, 4);
    SetGain(*session.Playing, server.world, OfMeridians, gain);
}

void TellMeridians(GameServer& server, Session& session) {
    SP_GYEONGMAEK_LIST list;
    int64_t place = 0;
    // The low 20 bits hold one bit for each open point and the tries stand above them: 3 open
    // after 2 tries give 7 + 2 * 1048576 = 2097159. More than 20 open points would run into the
    // tries.
    for (const Meridian& one : session.Playing->Self->Of<Meridians>().All)
        list._i32GyeongMaekList[place++] = ((1u << one.Open) - 1) | static_cast<uint32_t>(one.Tries) << Points;
    session.Send(list);
    // The list may be asked for while a map still loads; MapLoaded sets the stage to Playing
    // before its greetings, so the stats are counted then.
    if (session.At == Stage::Playing) CountMeridians(server, session);
}
void ListMeridians(GameServer& server, Session& session, const CP_GYEONGMAEK_LIST&) {
    TellMeridians(server, session);
}

void TryMeridian(GameServer& server, Session& session, const CP_GYEONGMAEK& request) {
    const int place = request._i32Group * 3 + request._i32SubGroup;
    auto& own = session.Playing->Self->Of<Meridians>().All;
    if (request._i32Group >= 0 && request._i32SubGroup >= 0 && place < static_cast<int>(own.size())) {
        Meridian& one = own[static_cast<size_t>(place)];
        if (request._i32Type == GiveBack) {
            // The test for open points stands first, so no coupon is spent on a meridian that is
            // already full.
            if (one.Open < Points && server.Spend(session, Coupon, 1)) one = {Points, std::max(one.Tries, 1)};
        } else if (request._i32Type != Try) {
            one = {};
        }
        for (const Table::Row& row : server.world.ClientTable("GyeongMaekEnchantInfo").Rows()) {
            // The row is chosen by the number of the coming try, so price and chances can change
            // from try to try. Without a row for it, nothing is spent.
            if (request._i32Type != Try || row.Int(1) != request._i32Group || row.Int(2) != request._i32SubGroup ||
                row.Int(3) != one.Tries + 1)
                continue;
            if (one.Open >= Points || !server.Spend(session, Coin, row.Int(5))) break;
            const int luck = server.chance.Range(1, 1'000'000'000);
            ++one.Tries;
            ++FailuresOf(*session.Playing->Self, Bonus)[BonusLevel];
            // With chances of 500,000,000 and 300,000,000 in columns 6 and 7, a luck of
            // 600,000,000 opens two points and anything above 800,000,000 opens three. From 19
            // open points, three more still end at 20.
            one.Open = std::min(one.Open + (luck <= row.Int(6) ? 1 : luck <= row.Int(6) + row.Int(7) ? 2 : 3), Points);
            // Tries has just grown, so without this break the row of the next try could match and
            // be charged as well.
            break;
        }
    }
    TellMeridians(server, session);
}

// Its gift is another ten coins.
std::map<int, int> Gifts(const GameServer&) {
    return {{Coin, BonusLevel + 2}};
}
void GiveCoins(GameServer& server, Session& session, int coin) {
    HandItem(*session.Playing, server.world.Items.at(coin), 10, server.accounts.NextItem());
    TellMeridians(server, session);
}

const Pieces gifts({0, Bonus, {}, Gifts, GiveCoins});
const Greeting greeting(TellMeridians);
const Answers<ListMeridians> lists(Stage::Loading);
const Answers<TryMeridian> requests(Stage::Playing);
} // namespace

} // namespace Server
