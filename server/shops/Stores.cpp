// The stores of NPCs.
#include "protocol/Enums.h"
#include "protocol/ItemRights.h"
#include "protocol/Shops.h"
#include "protocol/StoreTerms.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Quests.h"
#include "protocol/enums/Shops.h"
#include "server/Mornings.h"
#include "server/castles/Taxes.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"
#include "server/shops/BuyingLimits.h"
#include "server/shops/HuntingTokens.h"

#include <span>

namespace Server {

namespace {
// What a player pays with: money, tokens or an item.
struct PaidIn {
    enum_CoinType Kind{};
    int Thing = 0; // the item, if the kind is Item
    // The ordering makes PaidIn usable as the key of Bill::Prices: goods paid for in the same way
    // add up to one price, while two different items used as payment stay apart.
    auto operator<=>(const PaidIn&) const = default;
};
// How much he has of that, and how it is taken from him.
struct Purse {
    enum_CoinType Kind;
    // Plain function pointers, so the rows of `purses` can't capture anything. What a row needs to
    // know about the payment comes in through `means`.
    int64_t (*Held)(Hero& hero, const PaidIn& means);
    void (*Take)(Player& player, const PaidIn& means, int64_t price);
};
// The kind itself picks the balance, so one pair of functions serves both rows for tokens.
int64_t HeldTokens(Hero& hero, const PaidIn& means) {
    return hero.Of<HuntingTokens>().Of(ToInt(means.Kind));
}
// Doesn't look at the balance; Buy has compared the price with Held before it comes here.
void TakeTokens(Player& player, const PaidIn& means, int64_t price) {
    player.Self->Of<HuntingTokens>().Of(ToInt(means.Kind)) -= static_cast<int>(price);
    TellTokens(player.Link);
}
// A currency that the stores are to accept needs a row here. Without one, reading the table of
// goods throws.
constexpr Purse purses[] = {
    {enum_CoinType::Coin, [](Hero& hero, const PaidIn&) { return hero.Money; },
     [](Player& player, const PaidIn&, int64_t price) { Pay(player, Currency::Coins, price); }},
    {enum_CoinType::Pay_Dia, [](Hero& hero, const PaidIn&) { return int64_t{hero.Rubies}; },
     [](Player& player, const PaidIn&, int64_t price) { Pay(player, Currency::Rubies, price); }},
    {enum_CoinType::Free_Dia, [](Hero& hero, const PaidIn&) { return int64_t{hero.Silver}; },
     [](Player& player, const PaidIn&, int64_t price) { Pay(player, Currency::Silver, price); }},
    {enum_CoinType::Item, [](Hero& hero, const PaidIn& means) { return int64_t{CountFree(hero, means.Thing)}; },
     [](Player& player, const PaidIn& means, int64_t price) { Spend(player, means.Thing, static_cast<int>(price)); }},
    {enum_CoinType::WorldHuntGoods, HeldTokens, TakeTokens},
    {enum_CoinType::IntegrationWorldHuntGoods, HeldTokens, TakeTokens},
};
// Goods sends the currency of each table row through here, so an unknown one shows up while the
// table is read and not in the middle of a purchase.
const Purse& PurseFor(enum_CoinType kind) {
    const auto purse = std::ranges::find(purses, kind, &Purse::Kind);
    if (purse == std::end(purses))
        throw std::runtime_error(fmt::format("Nobody can pay in a store with currency {}", ToInt(kind)));
    return *purse;
}

struct GoodsKind {
    std::array<int, 3> Npcs{};
    int Item = 0, Price = 0;
    PaidIn Means;
    TimesLimit Limit; // how many can be bought
    bool IsBound = false;
    // Goods without a limit give the largest int, so callers can compare without a special case.
    // With a limit of 5 and 3 bought, 2 are left.
    int LeftAfter(int bought) const { return Limit.IsNone() ? std::numeric_limits<int>::max() : Limit.Most - bought; }
};
struct Goods {
    // Keyed by the row's index, which is the product number that clients send. If an index came
    // twice, the later row would replace the earlier one.
    explicit Goods(const World& world) {
        for (const Table::Row& row : world.ClientTable("NPCShopInfo").Rows()) {
            // The item of the price is read only for payment with items. For other currencies
            // Thing stays 0, so that all their prices meet under one key in Bill::Prices.
            const enum_CoinType paidIn = PurseFor(enum_CoinType{row.Int("currency")}).Kind;
            All[row.Int("index")] = {
                .Npcs = {row.Int("npc"), row.Int("npc2"), row.Int("npc3")},
                .Item = world.KnownItem(row.Int("item")),
                .Price = row.Int("price"),
                .Means = {paidIn, paidIn == enum_CoinType::Item ? world.KnownItem(row.Int("priceIndex")) : 0},
                .Limit = TimesLimit::In(row),
                .IsBound = row.Int("bound") != 0};
        }
    }
    std::map<int, GoodsKind> All;
};
const std::map<int, GoodsKind>& GoodsOf(const GameServer& server) {
    return server.world.Of<Goods>().All;
}
} // namespace

// What a character or an account has bought of goods with a limit.
struct StorePurchases {
    BoughtGoods Goods;
};
// Throws for an unknown index, so callers must have checked a number that comes from a client.
static int BoughtInStore(const GameServer& server, const Session& session, int index) {
    return TimesBought<StorePurchases>(GoodsOf(server).at(index).Limit, server, session, index);
}
// Goods without a limit are left out. They go by ascending index, and once the answer is full the
// rest are dropped.
static void TellLimits(GameServer& server, Session& session) {
    SP_PURCHASE_LIST answer;
    int place = 0;
    for (const auto& [index, goods] : GoodsOf(server))
        if (!goods.Limit.IsNone() && place < answer._stNPCShopLimitList.Count())
            answer._stNPCShopLimitList[place++] = {index, BoughtInStore(server, session, index)};
    session.Send(answer);
}
static const DailyGreeting greetingOfStores(TellLimits);

// Puts everything into the bag, and returns the numbers of the changed stacks; nothing as soon as there isn't enough
// room.
static std::optional<std::set<uint64_t>> PutIntoBag(GameServer& server, Hero& hero,
                                                    std::span<const ItemShopBuy> wanted) {
    // A set, because two entries of a request can end up in the same stack, which is then named
    // once.
    std::set<uint64_t> changed;
    for (const ItemShopBuy& each : wanted) {
        // A product number of 0 is an unused entry of the request, not a mistake.
        if (each.iProductID == 0) continue;
        // Needs a request that BillFor has accepted; at() would throw for an unknown number.
        const GoodsKind& goods = GoodsOf(server).at(each.iProductID);
        const auto places = hero.Take(server.world.Items.at(goods.Item), each.iProductCnt, server.accounts,
                                      server.Clock(), goods.IsBound);
        // What earlier entries have put into the bag stays there, so the caller has to restore the
        // old bag.
        if (!places) return std::nullopt;
        for (const int place : *places) changed.insert(hero.Items[place].Unique);
    }
    return changed;
}

namespace {
// The price and the weight of everything that the player wants to buy.
struct Bill {
    std::map<int, int> Counts; // how many of each of the goods
    std::map<PaidIn, int64_t> Prices;
    int64_t Weight = 0;
    std::map<int, int> Pieces; // how many of each item
    int WhyNot = SUCCESS;      // why he can't buy it
};
// Checks the request and adds it up without changing anything. At the first fault it returns a
// bill in which only WhyNot is filled in, so callers must look at that before the sums.
Bill BillFor(GameServer& server, const Session& session, int npc, std::span<const ItemShopBuy> wanted) {
    constexpr int MostAtOnce = 1'000'000; // larger numbers could overflow the sums
    const auto& all = GoodsOf(server);
    Bill bill;
    for (const ItemShopBuy& each : wanted) {
        if (each.iProductID == 0) continue;
        const auto found = all.find(each.iProductID);
        if (found == all.end() || !IsOffered(npc, found->second.Npcs) || each.iProductCnt < 1 ||
            each.iProductCnt > MostAtOnce)
            return {.WhyNot = ENUM_ALL_ERROR_ITEM_SHOPBUY_PRODUCT_ERROR};
        const GoodsKind& goods = found->second;
        int& count = bill.Counts[each.iProductID]; // the player can list the same goods twice
        // Adds what earlier entries of this request ask for. With a limit of 5, 3 bought before
        // and 1 in an earlier entry, `bought` is 4, and the next entry is checked against the 1
        // that is left.
        const int bought = BoughtInStore(server, session, each.iProductID) + count;
        if (WhyNotSold(goods.LeftAfter(bought), each.iProductCnt))
            return {.WhyNot = ENUM_ALL_ERROR_ITEM_SHOPBUY_PRODUCT_ERROR};
        // Has to come after the check of the limit, or the entry would count against itself.
        count += each.iProductCnt;
        const ItemKind& kind = server.world.Items.at(goods.Item);
        // Widened before the multiplication: a weight of 3,000 times 1,000,000 pieces is 3
        // billion, too much for an int.
        bill.Weight += int64_t{kind.Weight} * each.iProductCnt;
        // Counted by item and not by goods, since different goods can contain the same item.
        bill.Pieces[kind.Index] += each.iProductCnt;
    }
    // Prices wait until all entries are counted, so goods listed twice are priced as one amount:
    // entries of 2 and 3 reach TaxedPrice as a count of 5.
    for (const auto& [index, count] : bill.Counts) {
        const GoodsKind& goods = all.at(index);
        bill.Prices[goods.Means] += TaxedPrice({.PriceOfOne = goods.Price,
                                                .Count = count,
                                                .TaxPercent = TaxOnPurchases(server, *session.Playing->Self),
                                                .CostCoins = goods.Means.Kind == enum_CoinType::Coin});
    }
    return bill;
}
} // namespace

// Returns SUCCESS, or why nothing was bought. `bought` gets the changed stacks of the bag, as many as it has room for.
static int Buy(GameServer& server, Session& session, int npc, std::span<const ItemShopBuy> wanted,
               std::span<ItemInfo_New> bought) {
    const World& world = server.world;
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    if (!server.FieldOf(session).IsNear(player, npc)) return ENUM_ALL_ERROR_ITEM_SHOPBUY_NPC_ERROR;
    // Up to the filling of the bag there are only checks, so a refusal leaves the player as he
    // was. Payment and counting come last, once nothing can refuse the purchase any more.
    const Bill bill = BillFor(server, session, npc, wanted);
    if (bill.WhyNot != SUCCESS) return bill.WhyNot;
    // A purchase can mix currencies, and he must have enough of each. There is one entry for each
    // means, so no two prices draw on the same balance unnoticed.
    for (const auto& [means, price] : bill.Prices)
        if (PurseFor(means.Kind).Held(hero, means) < price) return ENUM_ALL_ERROR_ITEM_SHOPBUY_MONEY_ERROR;
    for (const auto& [item, count] : bill.Pieces) {
        const ItemKind& kind = world.Items.at(item);
        // MostToCarry gets the weight of the other items in the purchase. With 5 pieces of weight
        // 10 and 10 of weight 2, the bill weighs 70, so the first item is checked with 20 besides
        // it.
        if (count > hero.MostToCarry(world, kind, bill.Weight - int64_t{kind.Weight} * count))
            return ENUM_ALL_ERROR_ITEM_SHOPBUY_MASS_ERROR;
    }

    // Serves twice: to undo a purchase that didn't fit, and to tell the client what has changed.
    const List<OwnedItem> before = hero.Items;
    const std::optional<std::set<uint64_t>> changed = PutIntoBag(server, hero, wanted);
    if (!changed) {
        // Takes out again what went in before the room ran out. Nothing has been paid yet, so the
        // bag is all there is to restore.
        hero.Items = before;
        return ENUM_ALL_ERROR_ITEM_SHOPBUY_SLOT_ERROR;
    }
    // BuyOne, for example, has room for one record; if its goods end up in two stacks, the client
    // learns of them through this message.
    if (changed->size() > bought.size()) TellOfBag(player, before); // the answer can't name all of them
    auto place = bought.begin();
    for (const uint64_t unique : *changed)
        if (place != bought.end()) *place++ = hero.Find(unique)->Record();
    // Must follow the filling of the bag, because nothing here gives a payment back.
    for (const auto& [means, price] : bill.Prices) PurseFor(means.Kind).Take(player, means, price);
    // Limits are counted by goods, unlike the quests below, which go by item. Goods without a
    // limit leave no record.
    for (const auto& [goods, count] : bill.Counts)
        if (const TimesLimit& limit = GoodsOf(server).at(goods).Limit; !limit.IsNone())
            CountBought<StorePurchases>(limit, server, session, goods, count);
    CountMission(player, world, enum_Achievement_Goal::Item_Buy);
    for (const auto& [item, count] : bill.Pieces) Count(player, world, GoalType::Buy, item, count);
    return SUCCESS;
}

static void BuyMany(GameServer& server, Session& session, const CP_SHOPBUY_ALL& request) {
    const std::vector<ItemShopBuy> wanted(request.itemShopBuy.begin(), request.itemShopBuy.end());
    // One record for each entry of the request. If Buy refuses, they stay empty and are copied
    // into the answer like that.
    std::vector<ItemInfo_New> bought(wanted.size());
    SP_SHOPBUY_ALL answer;
    answer.iResult = Buy(server, session, request.iNpcIndex, wanted, bought);
    std::copy(bought.begin(), bought.end(), answer.itemInfo.begin());
    // Read after Buy, so the numbers include this purchase. They are sent after a refusal, too,
    // when the product numbers may be unknown; without the test, BoughtInStore would throw.
    for (int i = 0; i < std::min(request.itemShopBuy.Count(), answer.ItemShopBuyLimit.Count()); ++i)
        if (const int goods = request.itemShopBuy[i].iProductID; GoodsOf(server).contains(goods))
            answer.ItemShopBuyLimit[i] = {goods, BoughtInStore(server, session, goods)};
    session.Send(answer);
}

static void BuyOne(GameServer& server, Session& session, const CP_ShopBuy& request) {
    // Gives the span of length one something to point at, so that a single purchase goes through
    // the same Buy as a list.
    const ItemShopBuy wanted = request.ItemShopBuy;
    ItemInfo_New bought;
    SP_ShopBuy answer;
    answer.iResult = Buy(server, session, request.iNpcIndex, {&wanted, 1}, {&bought, 1});
    answer.ItemInfo = bought;
    session.Send(answer);
}

// Works in two passes: the first checks the entries and adds up the price, the second takes the
// items. One bad entry refuses the whole sale.
static void Sell(GameServer& server, Session& session, const CP_ShopSell& request) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    SP_ShopSell answer;
    std::map<uint64_t, int> sold;
    int64_t price = 0;
    for (const ItemShopSell& each : request.ItemShopSell) {
        if (each.u64ItemUnique == 0) continue;
        const OwnedItem* item = hero.Find(each.u64ItemUnique);
        const bool isFree = item && hero.IsSpare(*item);
        const ItemKind* kind = isFree ? &server.world.Items.at(item->Index) : nullptr;
        const bool isThere = isFree && each.iItemCnt >= 1 && each.iItemCnt <= item->Count;
        // The order matters: `kind` is null unless the item is free, and isThere keeps MayDeal
        // from using it then. A stack listed twice is refused, since two entries of 4 would each
        // pass against a stack of 5.
        if (!isThere || !MayDeal(item->AsDealt(*kind), ItemDeal::Sell) || sold.contains(item->Unique)) {
            answer.iResult = ENUM_ALL_ERROR_FAILED;
            continue;
        }
        sold.emplace(item->Unique, each.iItemCnt);
        price += PaidFor(kind->Price, each.iItemCnt);
    }
    if (!server.FieldOf(session).IsNear(player, request.iNpcIndex))
        answer.iResult = ENUM_ALL_ERROR_ITEM_SHOPBUY_NPC_ERROR;
    session.Send(answer);
    if (answer.iResult != SUCCESS) return;
    // Adds up stacks of the same item for the quests: 10 from one and 5 from another count as 15.
    std::map<int, int> kinds;
    for (const auto& [unique, count] : sold) {
        // Looked up anew for each stack, so no pointer has to outlast UseUp. The index is read
        // before UseUp, which may use up the whole stack.
        OwnedItem& item = *hero.Find(unique);
        kinds[item.Index] += count;
        UseUp(hero, item, count);
    }
    for (const auto& [kind, count] : kinds) Count(player, server.world, GoalType::Sell, kind, count);
    GiveMoney(player, price);
}

// Lists the goods that the player always wants to have, but only those of the stores near him: the answer hasn't room
// for all.
static void ListStaples(GameServer& server, Session& session, const CP_RequestShopAutoList&) {
    SP_RequestShopAutoList answer;
    int place = 0;
    const auto isSoldNear = [&](const GoodsKind& kind) {
        return std::ranges::any_of(kind.Npcs, [&](int npc) {
            // 0 is an unused place among the three NPCs.
            return npc != 0 && server.FieldOf(session).IsNear(*session.Playing, npc) && IsOffered(npc, kind.Npcs);
        });
    };
    for (const auto& [goods, count] : session.Playing->Self->Staples) {
        const auto kind = GoodsOf(server).find(goods);
        // Staples are kept with the character and can name goods that the table no longer has.
        if (kind == GoodsOf(server).end() || !isSoldNear(kind->second)) continue;
        // `place` moves on only for goods that are listed, so the answer has no gaps, and the list
        // ends when it is full.
        if (!answer.iProductID.Has(place)) break;
        answer.iProductID[place] = goods;
        answer.iProductCnt[place++] = count;
    }
    session.Send(answer);
}

static void SetStaples(GameServer& server, Session& session, const CP_SET_SHOPAUTOLIST& request) {
    // The request changes the list and doesn't replace it: goods that it doesn't mention stay.
    std::map<int, int>& staples = session.Playing->Self->Staples;
    for (int i = 0; i < request.iProductID.Count(); i++) {
        const int goods = request.iProductID[i], count = request.iProductCnt[i];
        // Comes before the look at the table, so that goods which are no longer sold can still be
        // removed. Erasing what isn't there does nothing, which covers unused entries.
        if (count <= 0)
            staples.erase(goods);
        else if (GoodsOf(server).contains(goods))
            staples[goods] = count;
    }
    session.Send(SP_SET_SHOPAUTOLIST());
}

// The handlers use session.Playing without a check and so depend on this stage.
static const Answers<BuyMany, BuyOne, Sell, ListStaples, SetStaples> requestsOfStores(Stage::Playing);

} // namespace Server
