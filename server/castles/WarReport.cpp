#include "server/castles/WarReport.h"
#include "engine/Numbers.h"
#include "protocol/LevelPay.h"
#include "protocol/Social.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/field/Encounters.h"
#include "server/items/Bag.h"
#include "server/social/Orders.h"

namespace Server {

namespace {
// Who fought there comes home to a loading screen, and reads afterwards how it has ended.
struct Report {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    std::string Text; // empty: none is ahead
    uint32_t HomeSince = 0;
};

const char* HeadingFor(int side, WarDecision how, bool hasWon) {
    if (how == WarDecision::Draw) return "공성전이 무승부로 끝났습니다.";
    const bool defends = side == WarFighter::Defends;
    return hasWon ? defends ? "공성전 승리! 성을 지켜 냈습니다." : "공성전 승리! 성을 차지했습니다."
           : defends ? "공성전 패배. 성을 빼앗겼습니다."
                     : "공성전 패배. 성을 얻지 못했습니다.";
}
const char* ReasonOf(WarDecision how) {
    switch (how) {
    case WarDecision::Board: return "현판을 부순 문파가 끝까지 지켰습니다.";
    case WarDecision::WonBack: return "성의 주인이 현판을 되찾아 지켰습니다.";
    case WarDecision::Soldiers: return "공격 부대가 모두 쓰러졌습니다.";
    case WarDecision::Time: return "시간이 다 될 때까지 내성문이 버텼습니다.";
    case WarDecision::Draw: return "내성문은 뚫렸지만 현판은 그대로 남았습니다.";
    }
    return "";
}
std::string DeedsOf(const WarFighter& fighter) {
    return fighter.Broken > 0 ? fmt::format("내 활약: 적 {}명, 성문과 현판 {}개", fighter.Felled, fighter.Broken)
                              : fmt::format("내 활약: 적 {}명", fighter.Felled);
}

// Deeds bring up to half as much again, but a war that is soon over pays no more than three times its length.
int MinutesFor(const WarFighter& fighter, bool hasWon, uint32_t clock) {
    constexpr int FelledForOne = 2, ForBroken = 3;
    const int usual = hasWon ? MinutesOfVictory : MinutesOfDefeat;
    const int lasted = static_cast<int>((clock - fighter.War) / Days::Minute) + 1;
    return std::min(usual + std::min(fighter.Felled / FelledForOne + fighter.Broken * ForBroken, usual / 2),
                    3 * lasted);
}
// Marks of the lord whose ground is right for him. More than one is for who has won, or done much.
std::string GiveMarks(const GameServer& server, Player& player, const WarFighter& fighter, bool hasWon) {
    constexpr int Much = 10; // people
    const int mark = MarkFor(server.world, player.Self->Level);
    if (mark == 0) return "";
    const int count = 1 + (hasWon ? 1 : 0) + (fighter.Felled >= Much || fighter.Broken > 0 ? 1 : 0);
    HandItem(player, server.world.Items.at(mark), count);
    return fmt::format("|무기를 만드는 증표 {}개", count);
}
std::string PayFighter(GameServer& server, Session& session, bool hasWon, std::set<const Clan*>& winners) {
    constexpr int ExpOfVictory = 2 * Clan::ExpOfMission;
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    const WarFighter& fighter = hero.Of<WarFighter>();
    const bool isHired = HiredBy(server, hero) != 0;
    const std::string ofArmy = "의용대 보상은 의용대 창에서 받을 수 있습니다.";
    if (!fighter.HasStruck) return isHired ? ofArmy : "싸우지 않아 받을 보상이 없습니다.";
    const int minutes = MinutesFor(fighter, hasWon, server.Clock());
    if (hero.Level < server.world.MaxLevel())
        GiveExp(player, ExpOfHunting(hero.Level, server.world.ExpNeeded(hero.Level), minutes), server.world);
    const std::string marks = GiveMarks(server, player, fighter, hasWon);
    if (isHired) return ofArmy + marks;
    const int64_t coins = CoinsOfHunting(hero.Level, minutes);
    GiveMoney(player, coins, 0);
    const std::string own = fmt::format("보상: 엽전 {}", FormatNumber(coins, "N0"));
    if (!hasWon || !hero.OwnClan) return own + marks;
    if (winners.insert(hero.OwnClan.get()).second) hero.OwnClan->GiveExp(server.world, ExpOfVictory, server.Clock());
    return fmt::format("{} · 문파 경험치 {}{}", own, FormatNumber(ExpOfVictory, "N0"), marks);
}

void TellReport(GameServer& server, Session& session) {
    constexpr uint32_t Arrives = 3; // seconds
    Hero& hero = *session.Playing->Self;
    Report& report = hero.Of<Report>();
    if (report.Text.empty() || hero.Map == CastleMap) return;
    if (report.HomeSince == 0) report.HomeSince = server.Clock();
    if (server.Clock() < report.HomeSince + Arrives) return;
    SP_Chat_Notice news;
    news.Msg = std::exchange(report, {}).Text;
    session.Send(news);
}
const EachSecond reports(TellReport);
} // namespace

void ReportWar(GameServer& server, Session& session, WarDecision how, bool hasWon, std::set<const Clan*>& winners) {
    Hero& hero = *session.Playing->Self;
    const WarFighter& fighter = hero.Of<WarFighter>();
    if (fighter.Side == WarFighter::Watches) return;
    std::string text = fmt::format("{}|{}", HeadingFor(fighter.Side, how, hasWon), ReasonOf(how));
    if (fighter.Felled + fighter.Broken > 0) text += "|" + DeedsOf(fighter);
    hero.Of<Report>() = {text + "|" + PayFighter(server, session, hasWon, winners)};
}
bool AwaitsReport(Hero& hero) {
    return !hero.Of<Report>().Text.empty();
}

void CountFelled(Session& session) {
    constexpr std::array Praised{5, 10, 20, 40};
    const int felled = ++session.Playing->Self->Of<WarFighter>().Felled;
    if (std::ranges::find(Praised, felled) != Praised.end())
        TellOne(session, NoticeLook::Banner, fmt::format("적 {}명을 쓰러뜨렸습니다!", felled));
}

} // namespace Server
