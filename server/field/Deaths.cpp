// What deaths cost, and how players come back to life.
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/Shops.h"
#include "protocol/World.h"
#include "protocol/enums/Dungeons.h"
#include "server/Feature.h"
#include "server/castles/War.h"
#include "server/dungeons/Places.h"
#include "server/field/FightBook.h"
#include "server/items/LostItems.h"

#include <algorithm>

namespace Server {

static void Revive(GameServer& server, Session& session, const CP_Resurrection& request) {
    constexpr int Protection = 4081;
    const bool isOnTheSpot = request.iType == CP_Resurrection::OnTheSpot;
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    if (player.IsAlive()) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    if (isOnTheSpot && hero.Map == CastleMap) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    if (isOnTheSpot && !Pay(player, Currency::Rubies, hero.PriceOnTheSpot()))
        return server.Refuse(session, ENUM_ALL_ERROR_CASH_BUY_ERROR_COST);
    if (RisesInCastle(server, session)) return;
    if (!isOnTheSpot) {
        const int map = MapOfRevival(server.world, hero);
        const Spot start = server.world.Maps.at(map).Start;
        if (!hero.Dungeon.Place || hero.Dungeon.Place->Type != Enum_DungeonType::Daily)
            return server.LoadMap(session, map, start);
        hero.HomeMap = map; // the way out tells how it has ended
        hero.HomeAt = start;
        return Places::LeavePlace(server, session);
    }
    hero.Hp = hero.Stats(server.world).MaxHp;
    session.Send(SP_Resurrection());
    Field& field = server.FieldOf(session);
    field.Rise(player);
    field.PutBuff(player, Protection, player.Id);
    player.SafeUntil = player.Now + server.world.Buffs.at(Protection).LastsMs;
}

// --- What can be had back

// Once a day experience comes back for nothing.
struct FreeRestores {
    static constexpr Lasts Kept = Lasts::Today;
    int Left = 1;
};

static constexpr int DiamondsForLoss = 10;
static int CoinsFor(const Loss& loss) {
    constexpr int64_t Least = 20, Most = 1'000'000;
    return static_cast<int>(std::min(Least + loss.Exp * 2, Most));
}

static void ListLosses(GameServer& server, Session& session, const CP_RestoreInfo&) {
    SP_RestoreInfo answer;
    answer.iFreeRestoreExpCnt = session.Playing->Self->Of<FreeRestores>().Left;
    answer.i32AddFreeRestoreCnt = session.Playing->Self->Of<MoreRestores>().Left;
    int place = 0;
    List<Loss> losses = session.Playing->Self->Losses; // the largest first: the window proposes that one
    std::stable_sort(losses.begin(), losses.end(), [](const Loss& a, const Loss& b) { return a.Exp > b.Exp; });
    for (const Loss& loss : losses) {
        if (loss.EndsAt <= server.Clock()) continue;
        RestoreExp& entry = answer.restoreExp[place++];
        entry.iLossExp = loss.Exp;
        entry.iLimitTime = loss.EndsAt;
        entry.iCashCost = DiamondsForLoss;
        entry.iCoinCost = CoinsFor(loss);
        entry.uUid = loss.Id;
    }
    place = 0;
    for (const LostItem& lost : session.Playing->Self->Of<LostItems>().Items)
        if (lost.EndsAt > server.Clock()) answer.restoreItem[place++] = lost.Record(server.world);
    session.Send(answer);
}

static void Restore(GameServer& server, Session& session, const CP_Restore& request) {
    constexpr int Experience = 0;
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    SP_Restore answer;
    answer.iType = request.iType;
    answer.u64ItemUnique = request.u64ItemUnique;
    int &free = hero.Of<FreeRestores>().Left, &more = hero.Of<MoreRestores>().Left;
    answer.iFreeRestoreExpCnt = free;
    answer.i32ResultAddRestoreCnt = more;
    if (request.iType != Experience)
        return session.Send(answer, BuyBack(player, server.world, request.u64ItemUnique, request.bRuby));
    const Loss* found = hero.Losses.Find(
        [&](const Loss& loss) { return loss.Id == request.u64ItemUnique && loss.EndsAt > server.Clock(); });
    const bool forDiamonds = request.bRuby;
    if (!found)
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    else if (forDiamonds && free > 0)
        answer.iFreeRestoreExpCnt = --free;
    else if (forDiamonds && more > 0)
        answer.i32ResultAddRestoreCnt = --more;
    else if (!Pay(player, forDiamonds ? Currency::Diamonds : Currency::Coins,
                  forDiamonds ? DiamondsForLoss : CoinsFor(*found)))
        answer.iResult = ENUM_ALL_ERROR_CASH_BUY_ERROR_COST;
    if (answer.iResult != SUCCESS) return session.Send(answer);
    const Loss loss = *found;
    hero.Losses.RemoveAll([&](const Loss& other) { return other.Id == loss.Id; });
    GiveExp(player, forDiamonds ? loss.Exp : loss.Exp * CP_Restore::PartForCoins / 100, server.world);
    session.Send(answer);
}

static const Answers<Revive> revival(Stage::Playing);
static const Answers<ListLosses, Restore> losses(Stage::Loading);

} // namespace Server
