// Hunting that goes on after quitting: at the next sign-in its player hears what it has brought, and gets it.
#include "server/field/Offline.h"
#include "protocol/Growth.h"
#include "protocol/Limits.h"
#include "protocol/Login.h"
#include "protocol/enums/LoginAnswers.h"
#include "protocol/enums/PeopleActions.h"
#include "server/Days.h"
#include "server/Mornings.h"
#include "server/dungeons/Places.h"

namespace Server {

namespace {
struct AwayToday {
    static constexpr Lasts Kept = Lasts::Today; // the hours are those of a day
    int Left = HoursAway * Days::Hour;          // seconds
};

void Work(GameServer& server, Session& session, const CP_Auto_Client& request) {
    Hero& hero = *session.Playing->Self;
    const int left = hero.Of<AwayToday>().Left;
    SP_Auto_Client answer;
    answer.Int32Type = request.Int32Type;
    answer.UInt32Var = static_cast<uint32_t>(left);
    const bool begins = request.Int32Type == OfflinePlay::Begin;
    if (begins && left == 0) answer.Int32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    if (!begins || left == 0) return;
    const int inside = hero.Dungeon.Place ? Places::SecondsLeft(server, hero) : 0; // 0 where time has no end
    hero.Of<Away>().Since = server.Clock();
    hero.Of<Away>().Most = static_cast<uint32_t>(inside > 0 ? std::min(inside, left) : left);
    SP_Close order;
    order.iType = CloseReason::OfflinePlay;
    session.Send(order);
}

void TellTime(GameServer&, Session& session) {
    SP_Auto_Client time; // without it the client doesn't offer to go
    time.Int32Type = OfflinePlay::AskForTime;
    time.UInt32Var = static_cast<uint32_t>(session.Playing->Self->Of<AwayToday>().Left);
    session.Send(time);
    session.Playing->Self->Of<Away>().Waits = 3;
}

void TellGains(GameServer& server, Session& session) {
    constexpr int SecondsForStone = 600, SecondsForKill = 60;
    Player& player = *session.Playing;
    Away& away = player.Self->Of<Away>();
    if (away.Since == 0) return;
    if (away.Waits > 0) {
        --away.Waits;
        return;
    }
    const uint32_t since = std::exchange(away.Since, 0);
    int& left = player.Self->Of<AwayToday>().Left;
    const uint32_t gone = std::min(server.Clock() - std::min(since, server.Clock()), away.Most);
    const int seconds = std::min(static_cast<int>(gone), left);
    left -= seconds;
    const NpcKind* prey = server.world.PreyFor(player.Self->Level);
    const int64_t kills = prey ? seconds / SecondsForKill : 0, coins = kills > 0 ? kills * prey->Coins : 0;
    // Beginners rise fast, but only by one level while they are away.
    const int64_t exp = kills > 0 ? std::min(kills * prey->Exp, server.world.ExpNeeded(player.Self->Level)) : 0;
    SP_Auto_Info gains;
    gains._i32Notice = 1;
    gains._i32PlaySec = seconds;
    gains._i32RemainSecond = left;
    gains._ui32Money = static_cast<uint32_t>(coins);
    gains._ui64Exp = static_cast<uint64_t>(exp);
    if (const int stones = seconds / SecondsForStone; stones > 0) {
        gains.m_stItemList[0] = {KnownItem::EnhancingStone, stones};
        HandItem(player, server.world.Items.at(KnownItem::EnhancingStone), stones);
    }
    GiveMoney(player, coins, 0);
    GiveExp(player, exp, server.world);
    session.Send(gains);
}

const Answers<Work> offline(Stage::Playing);
const DailyGreeting greetingOfOffline(TellTime);
const EachSecond returning(TellGains);
} // namespace

} // namespace Server
