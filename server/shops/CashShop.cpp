// The cash shop. Goods that were bought wait in the account's locker; drawn pieces go to the character at once.
#include "server/shops/CashShop.h"
#include "protocol/CashSale.h"
#include "protocol/Limits.h"
#include "protocol/SalePrice.h"
#include "protocol/Shops.h"
#include "protocol/enums/Quests.h"
#include "protocol/enums/Shops.h"
#include "server/Channels.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/events/SeasonPass.h"
#include "server/growth/Callings.h"
#include "server/growth/Pieces.h"
#include "server/items/Gems.h"
#include "server/quests/Missions.h"
#include "server/shops/ServerChange.h"
#include "server/social/Friends.h"
#include "tables/ResultCodes.h"

namespace Server {

// The purchases of an account. A character has one of these, too, but only its Goods are used: see PurchasesFor.
struct Purchases {
    int Mileage = 0;
    BoughtGoods Goods;
    std::map<uint32_t, int> Locker; // the goods in the locker, by their number there
    uint32_t LastPlace = 0;

    void ReadOlder(const Json& from) { // there the times and the periods stood in a map each
        std::map<int, int> times;
        std::map<int, uint32_t> periods;
        Keeping::Read(from["Bought"], times);
        Keeping::Read(from["Period"], periods);
        for (const auto& [goods, count] : times) Goods[goods] = {periods[goods], count};
    }
};
static Purchases& PurchasesOf(const GameServer& server, const Session& session) {
    return server.accounts.Of(session.Account).Shared.Of<Purchases>();
}

// What the player can take out of the locker, by its number there. Goods that the shop no longer has stay in it (see
// Retired.h), as only their row says what they bring.
static std::map<uint32_t, int> InLocker(const GameServer& server, const Session& session) {
    std::map<uint32_t, int> goods = PurchasesOf(server, session).Locker;
    std::erase_if(goods, [&](const auto& each) { return !server.world.InCashShop.contains(each.second); });
    return goods;
}

// How often the goods were bought in the present period.
static int TimesBought(const GameServer& server, const Session& session, int index) {
    return TimesBought<Purchases>(server.world.InCashShop.at(index).Limit, server, session, index);
}

namespace {
// Goods with a reduced price, which clients show as a sale that ends at midnight. It is the same every day.
struct Reductions {
    explicit Reductions(const World& world) {
        for (const Table::Row& row : world.OwnTable("sales").Rows()) {
            Known(world.InCashShop, row.Int("goods"), "goods of the cash shop");
            Percents[row.Int("goods")] = row.Int("percent");
        }
    }
    std::map<int, int> Percents; // by the goods
};
} // namespace
// By how many percent the goods cost less now; 0 without a sale. Clients show it, and purchases go by it.
static int ReductionOf(const GameServer& server, int goods) {
    const auto& percents = server.world.Of<Reductions>().Percents;
    const auto sale = percents.find(goods);
    return sale == percents.end() ? 0 : sale->second;
}

static void ListCashGoods(GameServer& server, Session& session, const CP_CashShopInfo&) {
    const Purchases& account = PurchasesOf(server, session);
    SP_CashShopInfo answer;
    size_t place = 0;
    for (const auto& [index, goods] : server.world.InCashShop)
        if (!goods.Limit.IsNone() && place < answer.CashShopInfo_Limit.size())
            answer.CashShopInfo_Limit[place++] = {
                index, static_cast<uint8_t>(std::min(TimesBought(server, session, index), 255)), {}};
    const uint32_t midnight = Limits::MomentOn(server.Clock(), 24);
    place = 0;
    for (const auto& [index, goods] : server.world.InCashShop)
        if (const int percent = ReductionOf(server, index); percent != 0 && place < answer.CashShopInfo_Sale.size())
            answer.CashShopInfo_Sale[place++] = {index, static_cast<uint8_t>(percent), {}, midnight};
    answer.iMileage = account.Mileage;
    answer.bLocker = !InLocker(server, session).empty();
    session.Send(answer);
}

// The goods; null if there are none with that index, or none for the character's server.
static const CashGoods* GoodsFor(const GameServer& server, const Session& session, int index) {
    const auto found = server.world.InCashShop.find(index);
    if (found == server.world.InCashShop.end()) return nullptr;
    return found->second.IsOfBoosting && !BoostingOf(session.Channel) ? nullptr : &found->second;
}

static bool IsSoldNow(const GameServer& server, int index, const CashGoods& goods) {
    const CashSaleTimes times{
        .Now = server.Clock(), .Start = goods.SaleStart, .End = goods.SaleEnd, .IsPass = goods.IsPass};
    return times.AreOn() && (!goods.IsPass || IsPassOn(server, index));
}
// Steps are bought one after the other, each as often as it can be.
static bool HasStepBefore(const GameServer& server, const Session& session, const CashGoods& goods) {
    if (goods.Condition != GoodsCondition::Step) return true;
    const auto before = server.world.InCashShop.find(goods.ConditionValue);
    return before == server.world.InCashShop.end() ||
           TimesBought(server, session, before->first) >= before->second.Limit.Most;
}
// Why the goods aren't sold to the character as often as that; SUCCESS if they are.
static int WhyNotForSale(const GameServer& server, const Session& session, int index, int count) {
    const CashGoods* goods = GoodsFor(server, session, index);
    if (!goods || !IsSoldNow(server, index, *goods)) return ENUM_ALL_ERROR_CASH_CONFIRM_SALE_END;
    if (!goods->Limit.IsNone() && TimesBought(server, session, index) + count > goods->Limit.Most)
        return ENUM_ALL_ERROR_CASH_CONFIRM_COUNT_CHECK;
    const Hero& hero = *session.Playing->Self;
    const CashBuyer buyer{
        .Level = hero.Level, .Title = TitleOf(hero), .HasStepBefore = HasStepBefore(server, session, *goods)};
    if (MayBuy(buyer, goods->Condition, goods->ConditionValue)) return SUCCESS;
    return goods->Condition == GoodsCondition::Step ? ENUM_ALL_ERROR_CASH_CONFIRM_NOT_SALE_STEPUP
                                                    : ENUM_ALL_ERROR_CASH_CONFIRM_LEVEL_CHECK;
}
static void AllowCashGoods(GameServer& server, Session& session, const CP_Cash_Confirm& request) {
    SP_Cash_Confirm answer;
    answer.Result = WhyNotForSale(server, session, request.CashShopID, 1);
    session.Send(answer);
}

bool HasBought(const GameServer& server, const Session& session, int goods) {
    return server.world.InCashShop.contains(goods) && TimesBought(server, session, goods) > 0;
}

static int PayCash(GameServer& server, Session& session, int index, const CashGoods& goods, int count) {
    Player& player = *session.Playing;
    int& mileage = PurchasesOf(server, session).Mileage;
    const int64_t price =
        SalePrice({.UsualPrice = goods.Price, .SavedPercent = ReductionOf(server, index), .Count = count});
    bool isPaid = false;
    switch (GoodsType_Shop{goods.Currency}) {
    case GoodsType_Shop::Coin: isPaid = Pay(player, Currency::Coins, price); break;
    case GoodsType_Shop::Silver: isPaid = Pay(player, Currency::Silver, price); break;
    case GoodsType_Shop::Gold: {
        const int before = player.Self->Rubies;
        isPaid = Pay(player, Currency::Diamonds, price);
        const int64_t paid = before - player.Self->Rubies; // the rest was paid in silver, the free diamonds
        mileage += static_cast<int>(MileageOf(price, paid, MostMileage(goods.Mileage, count)));
        break;
    }
    case GoodsType_Shop::Mileage:
        isPaid = price <= mileage;
        if (isPaid) mileage -= static_cast<int>(price);
        break;
    default: return ENUM_ALL_ERROR_FAILED;
    }
    return isPaid ? SUCCESS : ENUM_ALL_ERROR_CASH_BUY_ERROR_COST;
}
int DrawFrom(GameServer& server, int group) {
    return server.chance.Draw(server.world.Draws.at(group), &DrawOutcome::Chance).Index;
}

bool HasRoomForDraw(const Hero& hero, const CashGoods& goods) {
    return GachaType{goods.Kind} != GachaType::GEM || hero.Gems.Count() + goods.Times <= Limits::Gems;
}
void DrawFor(GameServer& server, Session& session, int number, const CashGoods& goods) {
    SP_Random answer;
    answer.iGroup = goods.Draw;
    answer.iCSID = number;
    const PieceKind kind = KindDrawnAs(GachaType{goods.Kind});
    List<int> pieces;
    for (int& drawn : answer.RandomIDX) {
        if (pieces.Count() == goods.Times) break;
        drawn = DrawFrom(server, goods.Draw);
        pieces.Add(drawn);
    }
    session.Send(answer);
    for (int piece : pieces) {
        TakeDrawn(server, session, kind, piece);
        if (kind == PieceKind::ZodiacStones)
            CountMission(*session.Playing, server.world, enum_Achievement_Goal::TwelveStone_Summon);
    }
    if (kind == PieceKind::Gems) ListGems(server, session);
}

static bool IsDraw(const World& world, const CashGoods& goods) {
    return goods.Items.empty() && world.Draws.contains(goods.Draw);
}
static int ServerFor(const CP_BuyCashShop& request, const CashGoods& goods) {
    return goods.ToServer != 0 ? goods.ToServer : request.iTypeNum;
}
static bool CanBuy(GameServer& server, const Session& session, const CP_BuyCashShop& request, const CashGoods& goods,
                   int count) {
    if (request.iBuyCnt < 1 || request.iBuyCnt > Limits::BoughtAtOnce) return false;
    if (WhyNotForSale(server, session, request.iCSIDX, count) != SUCCESS) return false;
    if (goods.MovesToServer) return count == 1 && MayMoveTo(server, session, ServerFor(request, goods));
    if (!HasRoomForDraw(*session.Playing->Self, goods)) return false;
    // Refuses goods that wouldn't bring anything.
    return goods.IsPass || goods.HasSteps || IsDraw(server.world, goods) || !goods.Items.empty() || goods.HasMoney();
}
static void MoveTo(GameServer& server, Hero& hero, int channel) {
    LeaveFriends(server, hero);
    hero.Channel = channel;
}
static void PutInLocker(Purchases& account, int goods, int count) {
    for (int i = 0; i < count; ++i) {
        ++account.LastPlace;
        account.Locker[account.LastPlace] = goods;
    }
}
static void GiveMoneyIn(const CashGoods& goods, int count, Player& player) {
    if (goods.Diamonds > 0) GiveRubies(player, goods.Diamonds * count);
    if (goods.Silver > 0) GiveSilver(player, goods.Silver * count);
    if (goods.Coins > 0) GiveMoney(player, int64_t{goods.Coins} * count);
}
static void BuyCashGoods(GameServer& server, Session& session, const CP_BuyCashShop& request) {
    Purchases& account = PurchasesOf(server, session);
    SP_BuyCashShop answer;
    answer.iCSIDX = request.iCSIDX;
    const CashGoods* goods = GoodsFor(server, session, request.iCSIDX);
    const bool isDraw = goods && IsDraw(server.world, *goods);
    // For several draws, the client sends one request each.
    const int count = isDraw ? 1 : int{request.iBuyCnt};
    const int result = goods && CanBuy(server, session, request, *goods, count)
                           ? PayCash(server, session, request.iCSIDX, *goods, count)
                           : int{ENUM_ALL_ERROR_FAILED};
    answer.iMileage = account.Mileage; // the mileage after the purchase
    if (result != SUCCESS) return session.Send(answer, result);
    if (goods->MovesToServer) MoveTo(server, *session.Playing->Self, ServerFor(request, *goods));
    CountBought<Purchases>(goods->Limit, server, session, request.iCSIDX, count);
    if (!goods->Items.empty()) PutInLocker(account, request.iCSIDX, count);
    GiveMoneyIn(*goods, count, *session.Playing);
    SP_MILEAGE mileage;
    mileage.m_iMileage = account.Mileage;
    session.Send(mileage);
    session.Send(answer);
    if (isDraw) DrawFor(server, session, request.iCSIDX, *goods);
    // Rewards for levels of the pass that were reached before it was bought.
    if (goods->IsPass) TellOfPassRewards(server, session);
}

// --- The locker

static void ListLocker(GameServer& server, Session& session, const CP_CashShopLockerList&) {
    SP_CashShopLockerList answer;
    size_t place = 0;
    for (const auto& [unique, goods] : InLocker(server, session))
        if (place < answer.cashShopLocker.size()) answer.cashShopLocker[place++] = {unique, goods};
    session.Send(answer);
}

// Moves goods from the locker into the bag. Those for which there is no room stay in it, and the client gets the
// locker's list again.
static void EmptyLocker(GameServer& server, Session& session, const CP_CashShopLockerOut& request) {
    const std::map<uint32_t, int> locker = InLocker(server, session);
    const bool isAll = ItemGainType{request.iType} == ItemGainType::All;
    List<uint32_t> wanted; // numbers in the locker
    for (const auto& [place, goods] : locker)
        if (isAll || place == request.uLockerUnique) wanted.Add(place);
    SP_CashShopLockerOut answer;
    if (!isAll && wanted.Empty()) answer.iResult = ENUM_ALL_ERROR_FAILED;
    for (uint32_t place : wanted) {
        const auto& items = server.world.InCashShop.at(locker.at(place)).Items;
        if (!HasRoomForAll(*session.Playing->Self, server.world, items)) {
            answer.iResult = ENUM_ALL_ERROR_ITEM_SHOPBUY_SLOT_ERROR;
            break;
        }
        for (const auto& [item, count] : items) HandItem(*session.Playing, server.world.Items.at(item), count);
        PurchasesOf(server, session).Locker.erase(place);
    }
    session.Send(answer);
    if (answer.iResult != SUCCESS) ListLocker(server, session, {});
}

static const Answers<ListCashGoods, AllowCashGoods, BuyCashGoods, ListLocker, EmptyLocker>
    requestsOfCashShop(Stage::Playing);

} // namespace Server
