// How players come back to life and buy back what they have lost. What a death takes is in Field::LossesOf
// (Field_Fight.cpp).
#include "server/field/Deaths.h"
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Login.h"
#include "protocol/PackedDetails.h"
#include "protocol/Shops.h"
#include "protocol/World.h"
#include "protocol/enums/OlderWindows.h"
#include "server/Mornings.h"
#include "server/castles/War.h"
#include "server/field/Villains.h"
#include "server/items/LostItems.h"

#include <algorithm>

namespace Server {

void StandUp(Hero& hero, const World& world) {
    hero.Hp = hero.Stats(world).MaxHp;
}
void BackToLife(Player& player, const World& world) {
    StandUp(*player.Self, world);
    player.Link.Send(SP_Resurrection());
}
void BackToLifeElsewhere(Player& player, const World& world) {
    BackToLife(player, world);
    Hero& hero = *player.Self;
    hero.Mp = std::max(hero.Mp, hero.Stats(world).MaxMp / 2);
}

static void RiseOnTheSpot(GameServer& server, Session& session) {
    Player& player = *session.Playing;
    BackToLife(player, server.world);
    Field& field = server.FieldOf(session);
    field.Rise(player);
    field.PutBuff(player, KnownBuff::Protection, player.Id);
}
// He comes back to life when he leaves the old map: see GameServer::LeaveMap.
static void RiseInVillage(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const int map = MapOfRevival(server.world, hero);
    server.LoadMap(session, map, server.world.Maps.at(map).Start);
}
static void Revive(GameServer& server, Session& session, const CP_Resurrection& request) {
    const bool isOnTheSpot = request.iType == CP_Resurrection::OnTheSpot;
    Player& player = *session.Playing;
    const Hero& hero = *player.Self;
    const bool isAllowed = !isOnTheSpot || server.world.Maps.at(hero.Map).AllowsRising(hero.At);
    if (player.IsAlive() || !isAllowed) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    // paid with rubies alone: clients don't ask for it when only silver would be enough
    if (isOnTheSpot && !Pay(player, Currency::Rubies, CP_Resurrection::PriceOnTheSpot))
        return server.Refuse(session, ENUM_ALL_ERROR_CASH_BUY_ERROR_COST);
    if (RisesInCastle(server, session)) return ReviveInCastle(server, session);
    if (isOnTheSpot)
        RiseOnTheSpot(server, session);
    else
        RiseInVillage(server, session);
}

// --- Buying back what was lost

struct FreeRestores {
    static constexpr Lasts Kept = Lasts::Today;
    int Used = 0;

    void ReadOlder(const Json& from) { // older servers have saved what was left of one
        if (from.Has("Left")) Used = 1 - from["Left"].Int();
    }
};
// How often experience can still be brought back for nothing today.
static int FreeRestoresLeft(const Player& player) {
    constexpr int Allowed = 1;
    return std::max(Allowed - player.Self->Of<FreeRestores>().Used, 0);
}

RestorePrice PriceToRestore(const Loss& experience) {
    constexpr int64_t Least = 20, Most = 1'000'000;
    return {.Diamonds = 10, .Coins = static_cast<int>(std::min(Least + experience.Exp * 2, Most))};
}
RestorePrice PriceToRestore(const ItemKind& thing) {
    return {.Diamonds = 10 * std::max(thing.Rank, 1), .Coins = 20 + 2 * thing.Price}; // more than a store pays for it
}

static bool CanBeRestored(const Hero& hero, const World& world, const Loss& loss, uint32_t now) {
    return loss.EndsAt > now && CountsInLevel(hero, world, loss.Exp);
}
static bool HasLosses(Hero& hero, const World& world, uint32_t now) {
    return hero.Losses.Find([&](const Loss& loss) { return CanBeRestored(hero, world, loss, now); }) ||
           hero.Of<LostItems>().Items.Find([&](const LostItem& lost) { return lost.CanComeBack(world, now); });
}
static const OwnPart hasLosses([](Hero& hero, const World& world, SP_MyCharacterInfo_New& to) {
    to.dwBitOnOff |= OwnDetail::HasLosses.Of(HasLosses(hero, world, to.dwServerTimeStamp));
});

static void ListLosses(GameServer& server, Session& session, const CP_RestoreInfo&) {
    SP_RestoreInfo answer;
    answer.iFreeRestoreExpCnt = FreeRestoresLeft(*session.Playing);
    answer.i32AddFreeRestoreCnt = session.Playing->Self->Of<MoreRestores>().Left;
    int place = 0;
    const Hero& hero = *session.Playing->Self;
    List<Loss> losses = hero.Losses; // the largest first, since the window proposes the first one
    std::stable_sort(losses.begin(), losses.end(), [](const Loss& a, const Loss& b) { return a.Exp > b.Exp; });
    for (const Loss& loss : losses) {
        if (!CanBeRestored(hero, server.world, loss, server.Clock())) continue;
        RestoreExp& entry = answer.restoreExp[place++];
        entry.iLossExp = loss.Exp;
        entry.iLimitTime = loss.EndsAt;
        const RestorePrice price = PriceToRestore(loss);
        entry.iCashCost = price.Diamonds;
        entry.iCoinCost = price.Coins;
        entry.uUid = loss.Id;
    }
    place = 0;
    for (const LostItem& lost : session.Playing->Self->Of<LostItems>().Items)
        if (lost.CanComeBack(server.world, server.Clock())) answer.restoreItem[place++] = lost.Record(server.world);
    session.Send(answer);
}
// The list of losses may stay open over night, and shows how much can be restored for nothing.
static const EachMorning freeRestoresOfNewDay([](GameServer& server, Session& session) {
    ListLosses(server, session, {});
});

struct KnownLosses {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // a new client is told by hasLosses
    bool AreAny = false;
};
// Losses also run out, and who rises outgrows them. With the last one the client's button for getting them back goes.
static const EachSecond lossesRunOut([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const bool areAny = HasLosses(hero, server.world, server.Clock());
    const bool wereAny = std::exchange(hero.Of<KnownLosses>().AreAny, areAny);
    if (wereAny && !areAny) ListLosses(server, session, {});
});

// Diamonds bring back all of the experience, coins a part. Free ones are used before diamonds.
static bool PayFor(Player& player, const Loss& loss, bool forDiamonds) {
    const RestorePrice price = PriceToRestore(loss);
    if (!forDiamonds) return Pay(player, Currency::Coins, price.Coins);
    int& more = player.Self->Of<MoreRestores>().Left;
    if (FreeRestoresLeft(player) > 0)
        ++player.Self->Of<FreeRestores>().Used;
    else if (more > 0)
        --more;
    else
        return Pay(player, Currency::Diamonds, price.Diamonds);
    return true;
}
static int RestoreExperience(GameServer& server, Player& player, uint64_t id, bool forDiamonds) {
    Hero& hero = *player.Self;
    const Loss* found =
        hero.Losses.Find([&](const Loss& loss) { return loss.Id == id && loss.EndsAt > server.Clock(); });
    if (!found) return ENUM_ALL_ERROR_FAILED;
    if (!PayFor(player, *found, forDiamonds)) return ENUM_ALL_ERROR_CASH_BUY_ERROR_COST;
    const int64_t lost = found->Exp;
    hero.Losses.RemoveAll([&](const Loss& loss) { return loss.Id == id; });
    GiveExp(player, forDiamonds ? lost : CP_Restore::ForCoins(lost), server.world);
    return SUCCESS;
}
static void Restore(GameServer& server, Session& session, const CP_Restore& request) {
    Player& player = *session.Playing;
    SP_Restore answer;
    answer.iType = request.iType;
    answer.u64ItemUnique = request.u64ItemUnique;
    answer.iResult = RestoreType_New{request.iType} == RestoreType_New::EXP
                         ? RestoreExperience(server, player, request.u64ItemUnique, request.bRuby)
                         : BuyBack(player, server.world, request.u64ItemUnique, request.bRuby);
    answer.iFreeRestoreExpCnt = FreeRestoresLeft(player);
    answer.i32ResultAddRestoreCnt = player.Self->Of<MoreRestores>().Left;
    session.Send(answer);
    // the client sees by itself when that was the last one
    player.Self->Of<KnownLosses>().AreAny = HasLosses(*player.Self, server.world, server.Clock());
}

static const Answers<Revive> revival(Stage::Playing);
static const Answers<ListLosses, Restore> losses(Stage::Loading);

} // namespace Server
