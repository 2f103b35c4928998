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
// The client's window has tabs with some meridians each, and requests and tables name both.
struct MeridianAddress {
    int Tab = 0, Number = 0;

    static MeridianAddress Of(const Table::Row& row) { return {row.Int("high"), row.Int("low")}; }
    bool operator==(const MeridianAddress&) const = default;
};
struct Meridian {
    int Open = 0, Tries = 0;
};
struct Meridians {
    static constexpr int Tabs = 7;
    std::array<Meridian, size_t{Tabs * Limits::MeridiansOfTab}> All;

    static bool Has(MeridianAddress one) {
        return one.Tab >= 0 && one.Tab < Tabs && one.Number >= 0 && one.Number < Limits::MeridiansOfTab;
    }
    Meridian& At(MeridianAddress one) {
        return All.at(static_cast<size_t>(one.Tab * Limits::MeridiansOfTab + one.Number));
    }
};
constexpr int Points = 20, BlackBead = ToInt(CoinItemIndex::Heughyeolgong),
              YellowBead = ToInt(CoinItemIndex::Hwanghyeolgong), Coupon = 3578;
// Tries are counted where other kinds count failures of the second grade. What these bring is of the next one.
constexpr int CountedGrade = 2, GradeOfGift = CountedGrade + 1;

// Every open point gives its stats.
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
        const uint32_t openPoints = (1u << one.Open) - 1; // a bit for each
        list._i32GyeongMaekList[place] = openPoints | SP_GYEONGMAEK_LIST::Tries.Of(one.Tries);
        ++place;
    }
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
    auto& own = hero.Of<Meridians>();
    for (const Table::Row& row : server.world.ClientTable("GyeongMaekInfo").Rows()) {
        const int skill = row.Int("step") <= own.At(MeridianAddress::Of(row)).Open ? row.Int("reward") : 0;
        if (skill != 0 && hero.SkillLevel(skill) == 0) LearnSkill(*session.Playing, server.world, skill);
    }
}

// What a try costs, and a reset, whose price stands beside each; null after the last one.
const Table::Row* PriceOfTry(const GameServer& server, MeridianAddress meridian, int number) {
    const Table::Row* price = nullptr;
    for (const Table::Row& row : server.world.ClientTable("GyeongMaekEnchantInfo").Rows())
        if (MeridianAddress::Of(row) == meridian && row.Int("try") == number) price = &row;
    return price;
}

// How many points a try opens, by the chances that stand beside its price.
int DrawPoints(GameServer& server, const Table::Row& price) {
    constexpr int Certain = 1'000'000'000;
    const int luck = server.chance.Range(1, Certain), one = price.Int("one"), two = price.Int("two");
    if (luck <= one) return 1;
    return luck <= one + two ? 2 : 3;
}
void OpenPoints(GameServer& server, Session& session, MeridianAddress meridian, Meridian& one) {
    constexpr int InBlackOnes = 1;
    Hero& hero = *session.Playing->Self;
    const bool isOpen =
        std::ranges::all_of(server.world.ClientTable("GyeongMaekInfo").Rows(), [&](const Table::Row& row) {
            return MeridianAddress::Of(row) != meridian || IsOpen(hero, row);
        });
    if (!isOpen) return server.Refuse(session, ENUM_ALL_ERROR_CASH_CONFIRM_LEVEL_CHECK);
    if (one.Open >= Points) return; // several can be asked for at once, of which the last ones come too late
    SP_GYEONGMAEK answer;
    const Table::Row* price = PriceOfTry(server, meridian, one.Tries + 1);
    const int bead = price && price->Int("goods") == InBlackOnes ? BlackBead : YellowBead;
    const bool isPaid = price && Spend(*session.Playing, bead, price->Int("price"));
    if (isPaid) {
        ++one.Tries;
        ++FailuresOf(hero, RewardType::Gyeongmaek)[CountedGrade - 1];
        const int opened = std::min(DrawPoints(server, *price), Points - one.Open);
        one.Open += opened;
        answer._i32OpenCount = opened;
    }
    session.Send(answer);
}
void CloseAll(Session& session, const Table::Row* price, Meridian& one) {
    constexpr int InSilver = 1;
    if (!price || one.Tries + one.Open == 0) return;
    const Currency currency = price->Int("resetGoods") == InSilver ? Currency::Silver : Currency::Coins;
    if (Pay(*session.Playing, currency, price->Int("resetPrice"))) one = {};
}
void OpenAll(GameServer& server, Session& session, Meridian& one) {
    if (one.Open < Points && Spend(*session.Playing, Coupon, 1))
        one = {Points, std::max(one.Tries, 1)};
    else
        server.Refuse(session, ENUM_ALL_ERROR_RESTORE_CS_ITEM_COUPON_INVEN);
}

void TryMeridian(GameServer& server, Session& session, const CP_GYEONGMAEK& request) {
    const MeridianAddress meridian{request._i32Group, request._i32SubGroup};
    if (!Meridians::Has(meridian)) return TellMeridians(server, session);
    Meridian& one = session.Playing->Self->Of<Meridians>().At(meridian);
    if (request._i32Type == MeridianAction::Try)
        OpenPoints(server, session, meridian, one);
    else if (request._i32Type == MeridianAction::GiveBack)
        OpenAll(server, session, one);
    else
        CloseAll(session, PriceOfTry(server, meridian, 1), one);
    LearnFrom(server, session);
    TellMeridians(server, session);
}

// Whoever has tried often enough gets black beads.
std::map<int, int> Gifts(const GameServer&) {
    return {{BlackBead, GradeOfGift}};
}
void GiveBeads(GameServer& server, Session& session, int bead) {
    constexpr int Count = 10;
    HandItem(*session.Playing, server.world.Items.at(bead), Count);
    TellMeridians(server, session);
}

const Pieces gifts({RedrawKind::None, RewardType::Gyeongmaek, {}, Gifts, GiveBeads});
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
