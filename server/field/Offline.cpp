// Hunting that goes on after the player has quit. Shortly after the next sign-in he gets what it has brought.
#include "server/field/Offline.h"
#include "protocol/Growth.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Login.h"
#include "protocol/enums/LoginAnswers.h"
#include "protocol/enums/PeopleActions.h"
#include "server/Days.h"
#include "server/Mornings.h"
#include "server/dungeons/Places.h"
#include "server/field/KillPay.h"

namespace Server {

namespace {
struct AwayToday {
    static constexpr Lasts Kept = Lasts::Today; // each day allows the full time again
    int Used = 0;                               // seconds of hunting

    void ReadOlder(const Json& from) { // older servers have saved what was left of eight hours
        constexpr int Whole = 8 * Days::Hour;
        if (from.Has("Left")) Used = Whole - from["Left"].Int();
    }
};
// For how many seconds he can still hunt today.
int LeftToday(const Player& player) {
    constexpr int Allowed = 8 * Days::Hour;
    return std::max(Allowed - player.Self->Of<AwayToday>().Used, 0);
}

// Tells how much time is left for today. If the client asks for that, the hunting begins: the client then closes, and
// the next sign-in ends it.
void AnswerOffline(GameServer& server, Session& session, const CP_Auto_Client& request) {
    Hero& hero = *session.Playing->Self;
    const int left = LeftToday(*session.Playing);
    SP_Auto_Client answer;
    answer.Int32Type = request.Int32Type;
    answer.UInt32Var = static_cast<uint32_t>(left);
    const bool begins = request.Int32Type == OfflinePlay::Begin;
    if (begins && left == 0) answer.Int32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    if (!begins || left == 0) return;
    const int inside = hero.Dungeon.Place ? Places::SecondsLeft(server, hero) : 0; // 0: the visit has no time limit
    hero.Of<Away>().Since = server.Clock();
    hero.Of<Away>().HasReturned = false;
    hero.Of<Away>().Most = static_cast<uint32_t>(inside > 0 ? std::min(inside, left) : left);
    SP_Close order;
    order.iType = CloseReason::OfflinePlay;
    session.Send(order);
}

void TellTime(GameServer&, Session& session) {
    constexpr int UntilWindowsStay = 3; // seconds
    SP_Auto_Client time;                // the client offers offline hunting only after it has got this message
    time.Int32Type = OfflinePlay::AskForTime;
    time.UInt32Var = static_cast<uint32_t>(LeftToday(*session.Playing));
    session.Send(time);
    Away& away = session.Playing->Self->Of<Away>();
    away.HasReturned = true;
    away.Waits = UntilWindowsStay;
}

// Returns for how many seconds the character has hunted, and takes them off the time that is left for today.
int TakeSeconds(const Player& player, uint32_t now) {
    Away& away = player.Self->Of<Away>();
    const uint32_t since = std::min(std::exchange(away.Since, 0), now); // the clock may have gone back
    const int seconds = std::min(static_cast<int>(std::min(now - since, away.Most)), LeftToday(player));
    player.Self->Of<AwayToday>().Used += seconds;
    return seconds;
}

struct Hunt {
    int64_t Coins = 0, Exp = 0;
};
Hunt HuntFor(const GameServer& server, Hero& hero, int seconds) {
    constexpr int SecondsForKill = 60;
    const World& world = server.world;
    const NpcKind* prey = world.PreyFor(hero.Level);
    const int64_t kills = seconds / SecondsForKill;
    if (!prey || kills == 0) return {};
    const KillPay pay = PayForKill(hero, world, *prey, server.Clock(), HuntedBy::CharacterAlone);
    // Experience is limited to one level for each absence: beginners would otherwise rise by many.
    return {.Coins = kills * pay.CoinsOf(prey->Coins),
            .Exp = std::min(kills * pay.ExpOf(prey->Exp), world.ExpNeeded(hero.Level))};
}

void TellGains(GameServer& server, Session& session) {
    constexpr int SecondsForStone = 600;
    Player& player = *session.Playing;
    Away& away = player.Self->Of<Away>();
    if (away.Since == 0 || !away.HasReturned) return; // the client may take some seconds to close
    if (away.Waits > 0) {
        --away.Waits;
        return;
    }
    const int seconds = TakeSeconds(player, server.Clock());
    const Hunt hunt = HuntFor(server, *player.Self, seconds);
    SP_Auto_Info gains;
    gains._i32Notice = true;
    gains._i32PlaySec = seconds;
    gains._i32RemainSecond = LeftToday(player);
    gains._ui32Money = static_cast<uint32_t>(hunt.Coins);
    if (const int stones = seconds / SecondsForStone; stones > 0) {
        gains.m_stItemList[0] = {KnownItem::EnhancingStone, stones};
        HandItem(player, server.world.Items.at(KnownItem::EnhancingStone), stones);
    }
    GiveMoney(player, hunt.Coins);
    gains._ui64Exp = static_cast<uint64_t>(GiveExp(player, hunt.Exp, server.world));
    session.Send(gains);
}

const Answers<AnswerOffline> offline(Stage::Playing);
const DailyGreeting greetingOfOffline(TellTime);
const EachSecond returning(TellGains);
} // namespace

} // namespace Server
