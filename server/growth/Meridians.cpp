// Meridians: lines of points that players open for stats. Each try costs beads and opens one to three points, by the
// chances of the client's table. Some points also teach a skill.
#include "protocol/Enums.h"
#include "protocol/Growth.h"
#include "protocol/MeridianTerms.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Interface.h"
#include "server/Table.h"
#include "server/growth/Callings.h"
#include "server/growth/Pieces.h"
#include "server/growth/Trials.h"
#include "tables/ResultCodes.h"
#include "tables/growth/TextData_GyeongMaekInfo.h"

namespace Server {

namespace {
using PriceRow = _TextData_GyeongMaekEnchantInfo; // the client's names for the goods in that table

// A meridian is named by the tab of the client's window and its number on that tab, from 0 on.
struct MeridianAddress {
    int Tab = 0, Number = 0;

    static MeridianAddress Of(const Table::Row& row) { return {row.Int("high"), row.Int("low")}; }
    bool operator==(const MeridianAddress&) const = default;
};
struct Meridian {
    int Open = 0, Tries = 0;
};
struct Meridians {
    static constexpr int Tabs = Limits::MeridianTabs;
    // Saved and told to clients by their places: tab by tab, as At counts. One more tab comes behind the others, but
    // with one more meridian on each tab all from the second tab on get other places. Then a ReadOlder
    // (server/Keeping.h) has to bring what players have opened to them.
    std::array<Meridian, size_t{Tabs * Limits::MeridiansOfTab}> All;

    static bool Has(MeridianAddress one) {
        return one.Tab >= 0 && one.Tab < Tabs && one.Number >= 0 && one.Number < Limits::MeridiansOfTab;
    }
    Meridian& At(MeridianAddress one) {
        return All.at(static_cast<size_t>(one.Tab * Limits::MeridiansOfTab + one.Number));
    }
};
constexpr int Points = Limits::PointsOfMeridian, BlackBead = ToInt(CoinItemIndex::Heughyeolgong),
              YellowBead = ToInt(CoinItemIndex::Hwanghyeolgong);
// Ten tries bring a gift, as ten failed joinings do (Joining.cpp). Clients show them as failures of this grade.
constexpr int GradeOfTries = 2;

// Counts the stats of all open points.
void CountMeridians(GameServer& server, Session& session) {
    auto& own = session.Playing->Self->Of<Meridians>();
    Hero::Gain gain;
    for (const Table::Row& point : server.world.ClientTable("GyeongMaekInfo").Rows())
        if (point.Int("step") <= own.At(MeridianAddress::Of(point)).Open) gain.Add(point, "stat1", 4);
    SetGain(*session.Playing, server.world, GainOf::Meridians, gain);
}

void TellMeridians(GameServer& server, Session& session) {
    SP_GYEONGMAEK_LIST list;
    int64_t place = 0;
    for (const Meridian& one : session.Playing->Self->Of<Meridians>().All) {
        list._i32GyeongMaekList[place] = list.Points.Of((1 << one.Open) - 1) | list.Tries.Of(one.Tries);
        ++place;
    }
    session.Send(list);
    if (session.At == Stage::Playing) CountMeridians(server, session);
}
void ListMeridians(GameServer& server, Session& session, const CP_GYEONGMAEK_LIST&) {
    TellMeridians(server, session);
}

// Whether the hero fulfils the condition of a point: some need a title or a skill first.
bool MayOpen(const Hero& hero, const Table::Row& point) {
    const int value = point.Int("value");
    return AreMet({.Asked = MeridianCondition{point.Int("condition")},
                   .Value = value,
                   .Title = TitleOf(hero),
                   .HasSkill = hero.SkillLevel(value) > 0});
}

// Teaches the skills of all open points.
void LearnFrom(const GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    auto& own = hero.Of<Meridians>();
    for (const Table::Row& row : server.world.ClientTable("GyeongMaekInfo").Rows()) {
        const int skill = row.Int("step") <= own.At(MeridianAddress::Of(row)).Open ? row.Int("reward") : 0;
        if (skill != 0 && hero.SkillLevel(skill) == 0) LearnSkill(*session.Playing, server.world, skill);
    }
}

// The row with the price and the chances of this try of a meridian, and with the price for closing its points; null
// after the last try.
const Table::Row* RowOfTry(const GameServer& server, MeridianAddress meridian, int number) {
    return server.world.ClientTable("GyeongMaekEnchantInfo")
        .Find({{"high", meridian.Tab}, {"low", meridian.Number}, {"try", number}});
}

// How many points a try opens.
int DrawPoints(GameServer& server, const Table::Row& price) {
    const int one = price.Int("one"), luck = server.chance.Range(1, PriceRow::Certain);
    if (luck <= one) return 1;
    return luck <= one + price.Int("two") ? 2 : 3;
}
void OpenPoints(GameServer& server, Session& session, MeridianAddress meridian, Meridian& one) {
    Hero& hero = *session.Playing->Self;
    const bool mayTry =
        std::ranges::all_of(server.world.ClientTable("GyeongMaekInfo").Rows(), [&](const Table::Row& row) {
            return MeridianAddress::Of(row) != meridian || MayOpen(hero, row);
        });
    if (!mayTry) return server.Refuse(session, ENUM_ALL_ERROR_CASH_CONFIRM_LEVEL_CHECK);
    // Several tries can be under way at once, and the last ones may find all points open.
    if (one.Open >= Points) return;
    SP_GYEONGMAEK answer;
    const Table::Row* price = RowOfTry(server, meridian, one.Tries + 1);
    const int bead = price && price->Int("goods") == PriceRow::BlackPoints ? BlackBead : YellowBead;
    const bool isPaid = price && Spend(*session.Playing, bead, price->Int("price"));
    if (isPaid) {
        ++one.Tries;
        CountTowardsGift(hero, RewardType::Gyeongmaek, GradeOfTries);
        const int opened = std::min(DrawPoints(server, *price), Points - one.Open);
        one.Open += opened;
        answer._i32OpenCount = opened;
    }
    session.Send(answer);
}
void CloseAll(Session& session, const Table::Row* price, Meridian& one) {
    if (!price || one.Tries + one.Open == 0) return;
    const bool isInSilver = price->Int("resetGoods") == PriceRow::RestartWithSilver;
    const Currency currency = isInSilver ? Currency::Silver : Currency::Coins;
    if (Pay(*session.Playing, currency, price->Int("resetPrice"))) one = {};
}
void OpenAll(GameServer& server, Session& session, Meridian& one) {
    const OwnedItem* coupon = FreeItemFor(*session.Playing->Self, server.world, ItemDetailType::CSCoupon);
    if (one.Open >= Points || !coupon) return server.Refuse(session, ENUM_ALL_ERROR_RESTORE_CS_ITEM_COUPON_INVEN);
    Spend(*session.Playing, coupon->Index, 1);
    one = {Points, std::max(one.Tries, 1)};
}

void TryMeridian(GameServer& server, Session& session, const CP_GYEONGMAEK& request) {
    const MeridianAddress meridian{request._i32Group, request._i32SubGroup};
    if (!Meridians::Has(meridian)) return TellMeridians(server, session);
    Meridian& one = session.Playing->Self->Of<Meridians>().At(meridian);
    if (request._i32Type == MeridianAction::Try)
        OpenPoints(server, session, meridian, one);
    else if (request._i32Type == MeridianAction::GiveBack && MeridianAction::IsGivenBack(meridian.Tab))
        OpenAll(server, session, one);
    else if (request._i32Type == MeridianAction::Reset)
        CloseAll(session, RowOfTry(server, meridian, 1), one);
    LearnFrom(server, session);
    TellMeridians(server, session);
}

void RewardTries(GameServer& server, Session& session, int) {
    constexpr int Beads = 10;
    HandItem(*session.Playing, server.world.Items.at(BlackBead), Beads);
    TellMeridians(server, session);
}

const GiftAfterTen tries(RewardType::Gyeongmaek, RewardTries);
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
