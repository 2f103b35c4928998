// Meridians: a try opens one to three points, by the chances of the client's table. Some points give skills.
#include "protocol/Enums.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Interface.h"
#include "server/Table.h"
#include "server/growth/Pieces.h"
#include "server/growth/Trials.h"
#include "tables/ResultCodes.h"

namespace Server {

namespace {
struct Meridian {
    int Open = 0, Tries = 0;
};
struct Meridians {
    std::array<Meridian, 21> All;
};
constexpr int Points = 20, BlackBead = ToInt(CoinItemIndex::Heughyeolgong),
              YellowBead = ToInt(CoinItemIndex::Hwanghyeolgong), Coupon = 3578;
constexpr int BonusLevel = 1; // tries count towards it

// Where it stands among all.
int PlaceOf(int tab, int subTab) {
    return tab * Limits::MeridiansOfTab + subTab;
}
int PlaceOf(const Table::Row& point) {
    return PlaceOf(point.Int("high"), point.Int("low"));
}

// Every open point gives its stats.
void CountMeridians(GameServer& server, Session& session) {
    const auto& own = session.Playing->Self->Of<Meridians>().All;
    Hero::Gain gain;
    for (const Table::Row& point : server.world.ClientTable("GyeongMaekInfo").Rows())
        if (point.Int("step") <= own.at(static_cast<size_t>(PlaceOf(point))).Open) gain.Add(point, "stat1", 4);
    SetGain(*session.Playing, server.world, GainOf::Meridians, gain);
}

void TellMeridians(GameServer& server, Session& session) {
    SP_GYEONGMAEK_LIST list;
    int64_t place = 0;
    for (const Meridian& one : session.Playing->Self->Of<Meridians>().All)
        list._i32GyeongMaekList[place++] = ((1u << one.Open) - 1) | SP_GYEONGMAEK_LIST::Tries.Of(one.Tries);
    session.Send(list);
    if (session.At == Stage::Playing) CountMeridians(server, session);
}
void ListMeridians(GameServer& server, Session& session, const CP_GYEONGMAEK_LIST&) {
    TellMeridians(server, session);
}

// Some wait for a skill.
bool IsOpen(const Hero& hero, const Table::Row& point) {
    constexpr int AfterSkill = 2;
    return point.Int("condition") != AfterSkill || hero.SkillLevel(point.Int("value")) > 0;
}

// Some points give skills.
void LearnFrom(const GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const auto& own = hero.Of<Meridians>().All;
    for (const Table::Row& row : server.world.ClientTable("GyeongMaekInfo").Rows()) {
        const int skill = row.Int("step") <= own.at(static_cast<size_t>(PlaceOf(row))).Open ? row.Int("reward") : 0;
        if (skill != 0 && hero.SkillLevel(skill) == 0) LearnSkill(*session.Playing, server.world, skill);
    }
}

void TryMeridian(GameServer& server, Session& session, const CP_GYEONGMAEK& request) {
    const int group = request._i32Group, sub = request._i32SubGroup, place = PlaceOf(group, sub);
    Hero& hero = *session.Playing->Self;
    auto& own = hero.Of<Meridians>().All;
    if (group < 0 || sub < 0 || sub >= Limits::MeridiansOfTab || place >= static_cast<int>(own.size()))
        return TellMeridians(server, session);
    Meridian& one = own[static_cast<size_t>(place)];
    const bool isTry = request._i32Type == MeridianAction::Try;
    const int before = one.Open;
    const auto isHere = [=](const Table::Row& row) { return row.Int("high") == group && row.Int("low") == sub; };
    const Table::Row* price = nullptr; // that of a reset stands beside each try
    for (const Table::Row& row : server.world.ClientTable("GyeongMaekEnchantInfo").Rows())
        if (isHere(row) && row.Int("try") == (isTry ? one.Tries + 1 : 1)) price = &row;
    const auto& points = server.world.ClientTable("GyeongMaekInfo").Rows();
    const bool isOpen =
        std::ranges::all_of(points, [&](const Table::Row& row) { return !isHere(row) || IsOpen(hero, row); });
    if (isTry && !isOpen) server.Refuse(session, ENUM_ALL_ERROR_CASH_CONFIRM_LEVEL_CHECK);
    if (request._i32Type == MeridianAction::GiveBack) {
        if (one.Open < Points && Spend(*session.Playing, Coupon, 1))
            one = {Points, std::max(one.Tries, 1)};
        else
            server.Refuse(session, ENUM_ALL_ERROR_RESTORE_CS_ITEM_COUPON_INVEN);
    } else if (!isTry) {
        constexpr int InSilver = 1;
        if (one.Tries + one.Open > 0 && price &&
            Pay(*session.Playing, price->Int("resetGoods") == InSilver ? Currency::Silver : Currency::Coins,
                price->Int("resetPrice")))
            one = {};
    } else if (constexpr int InBlackOnes = 1;
               price && isOpen && one.Open < Points &&
               Spend(*session.Playing, price->Int("goods") == InBlackOnes ? BlackBead : YellowBead,
                     price->Int("price"))) {
        constexpr int Certain = 1'000'000'000;
        const int luck = server.chance.Range(1, Certain);
        ++one.Tries;
        ++FailuresOf(hero, RewardType::Gyeongmaek)[BonusLevel];
        const int opened = luck <= price->Int("one") ? 1 : luck <= price->Int("one") + price->Int("two") ? 2 : 3;
        one.Open = std::min(one.Open + opened, Points);
    }
    if (isTry && isOpen && before < Points) { // several can be asked for at once, of which the last ones come too late
        SP_GYEONGMAEK answer;
        answer._i32OpenCount = one.Open - before;
        session.Send(answer);
    }
    LearnFrom(server, session);
    TellMeridians(server, session);
}

// Its gift is another ten coins.
std::map<int, int> Gifts(const GameServer&) {
    return {{BlackBead, BonusLevel + 2}};
}
void GiveCoins(GameServer& server, Session& session, int coin) {
    HandItem(*session.Playing, server.world.Items.at(coin), 10);
    TellMeridians(server, session);
}

const Pieces gifts({0, RewardType::Gyeongmaek, {}, Gifts, GiveCoins});
const Greeting greetingOfMeridians(TellMeridians);
const Answers<ListMeridians> lists(Stage::Loading);
const Answers<TryMeridian> requestsOfMeridians(Stage::Playing);
} // namespace

void OpenMeridians(GameServer& server, Session& session, int points) {
    for (Meridian& one : session.Playing->Self->Of<Meridians>().All)
        one = {std::clamp(points, 0, Points), points > 0 ? 1 : 0};
    LearnFrom(server, session);
    TellMeridians(server, session);
}

} // namespace Server
