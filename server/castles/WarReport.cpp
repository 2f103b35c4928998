#include "server/castles/WarReport.h"
#include "engine/Numbers.h"
#include "protocol/SiegeReport.h"
#include "server/HuntingPay.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/clans/Membership.h"
#include "server/field/Encounters.h"
#include "server/items/Bag.h"
#include "server/social/Notices.h"

namespace Server {

namespace {
// The report that a player reads some seconds after the war, when he has seen the result.
struct Report {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    SP_SIEGE_REPORT News;
    uint32_t At = 0; // when it is shown; 0: there is none
};

const char* HeadingFor(int side, WarDecision how, bool hasWon) {
    if (how == WarDecision::Draw) return "공성전이 무승부로 끝났습니다.";
    if (side == WarFighter::Defends)
        return hasWon ? "공성전 승리! 성을 지켜 냈습니다." : "공성전 패배. 성을 빼앗겼습니다.";
    return hasWon ? "공성전 승리! 성을 차지했습니다." : "공성전 패배. 성을 얻지 못했습니다.";
}
const char* ReasonOf(WarDecision how) {
    switch (how) {
    case WarDecision::Board: return "공격한 문파가 현판을 차지해 끝까지 지켰습니다.";
    case WarDecision::WonBack: return "성의 주인이 현판을 되찾아 지켰습니다.";
    case WarDecision::Soldiers: return "공격 부대가 모두 쓰러졌습니다.";
    case WarDecision::Time: return "시간이 다 될 때까지 내성문이 버텼습니다.";
    case WarDecision::Draw: return "내성문은 뚫렸지만 현판은 그대로 남았습니다.";
    }
    return "";
}
std::string DeedsOf(Hero& hero) {
    const WarFighter& fighter = hero.Of<WarFighter>();
    if (!fighter.HasFought) return "싸우지 않아 받을 보상이 없습니다.";
    return fmt::format("내 활약: {} · 기여도 {}", fighter.Told(),
                       FormatNumber(DeedsAt(hero, OlderCastle::Main), "#,##0"));
}

// The reward, in minutes of hunting. Feats bring up to half as much again. A short war pays no more than three times
// its length, or those that end at once would pay best.
int MinutesFor(const WarFighter& fighter, bool hasWon, uint32_t clock) {
    const int usual = hasWon ? MinutesOfVictory : MinutesOfDefeat;
    const int lasted = static_cast<int>((clock - fighter.War) / Days::Minute) + 1;
    return std::min(usual + std::min(fighter.MinutesEarned(), usual / 2), 3 * lasted);
}
// Gives marks, the items that the boss of a hunting ground leaves; the ground fits the player's level. Everybody gets
// one, and another each for winning and for doing much.
void GiveMarks(const GameServer& server, Player& player, bool hasWon, SP_SIEGE_REPORT& news) {
    const int mark = MarkFor(server.world, player.Self->Level);
    if (mark == 0) return;
    news.i32Item = mark;
    news.i32ItemCount = 1 + (hasWon ? 1 : 0) + (player.Self->Of<WarFighter>().HasDoneMuch() ? 1 : 0);
    HandItem(player, server.world.Items.at(mark), news.i32ItemCount);
}
// What every fighter gets.
void PayFighter(const GameServer& server, Player& player, int minutes, bool hasWon, SP_SIEGE_REPORT& news) {
    Hero& hero = *player.Self;
    if (hasWon) RememberVictory(server, hero);
    const int level = hero.Level;
    if (level < server.world.MaxLevel())
        news.i64Exp = GiveExp(player, ExpOfHunting(level, server.world.ExpNeeded(level), minutes), server.world);
    GiveMarks(server, player, hasWon, news);
}
// What those get as well who fight for their own clan. An army has coins for its volunteers.
void PayMember(Player& player, int64_t coins, SP_SIEGE_REPORT& news) {
    news.i64Coins = coins;
    GiveMoney(player, coins);
}
// What a clan gets once whose members have won.
void PayClan(const GameServer& server, Clan& clan) {
    constexpr int ExpOfVictory = 2 * Clan::ExpOfMission;
    clan.GiveExp(server, ExpOfVictory);
    for (Session* member : MembersThere(server, clan))
        TellOne(*member, NoticeLook::Good,
                fmt::format("공성전 승리로 문파 경험치 {}을 얻었습니다.", fmt::group_digits(ExpOfVictory)));
}
void PayAll(GameServer& server, Player& player, bool hasWon, std::set<const Clan*>& winners, SP_SIEGE_REPORT& news) {
    Hero& hero = *player.Self;
    const WarFighter& fighter = hero.Of<WarFighter>();
    if (!fighter.HasFought) return;
    const int minutes = MinutesFor(fighter, hasWon, server.Clock());
    const int64_t coins = CoinsOfHunting(hero.Level, minutes); // those of the level at which he has fought
    const bool isHired = HiredBy(server, hero) != ClanBanner::None;
    PayFighter(server, player, minutes, hasWon, news);
    if (!isHired) PayMember(player, coins, news);
    const bool isClanDue = hasWon && !isHired && hero.OwnClan && winners.insert(hero.OwnClan.get()).second;
    if (isClanDue) PayClan(server, *hero.OwnClan);
}

// If no player leads the clan for which a volunteer has fought, that clan invites him.
void ThankVolunteer(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const ClanBanner army = HiredBy(server, hero);
    if (!InventedClan(army) || hero.OwnClan || !hero.Of<WarFighter>().HasFought) return;
    if (const auto clan = ClanWith(server, army)) InviteToClan(session, *clan, "함께 싸운 벗이여 우리 문파로!");
}

void TellReport(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    Report& report = hero.Of<Report>();
    if (report.At == 0 || server.Clock() < report.At) return;
    SP_SIEGE_REPORT news = std::exchange(report, {}).News;
    news.i32ArmyPay = TakePay(server, session, OlderCastle::Main);
    news.i64Coins += news.i32ArmyPay;
    session.Send(news);
}
const EachSecond reports(TellReport);
} // namespace

void PayAndReport(GameServer& server, Session& session, WarDecision how, bool hasWon, std::set<const Clan*>& winners) {
    constexpr uint32_t Moment = 4; // seconds until he reads the report
    Hero& hero = *session.Playing->Self;
    const int side = hero.Of<WarFighter>().Side;
    if (side == WarFighter::Watches) return;
    TellOne(session, NoticeLook::Banner, ReasonOf(how));
    Report& report = hero.Of<Report>();
    report = {.At = server.Clock() + Moment};
    report.News.strHeading = HeadingFor(side, how, hasWon);
    report.News.strDeeds = DeedsOf(hero);
    PayAll(server, *session.Playing, hasWon, winners, report.News);
    if (hasWon) ThankVolunteer(server, session);
}
bool AwaitsReport(Hero& hero) {
    return hero.Of<Report>().At != 0;
}

void CountFelled(Session& session) {
    constexpr std::array Praised{5, 10, 20, 40};
    const int felled = CountFeat(*session.Playing->Self, WarFeat::Felled);
    if (std::ranges::find(Praised, felled) != Praised.end())
        TellOne(session, NoticeLook::Banner, fmt::format("적 {}명을 쓰러뜨렸습니다!", felled));
}

} // namespace Server
