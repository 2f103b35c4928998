// Working stones into items, reforging items, and joining stones.
#include "protocol/GearKinds.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/SocketStone.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"
#include "server/growth/Trials.h"
#include "server/items/Bag.h"
#include "tables/ResultCodes.h"

namespace Server {

namespace {
// The price of one more step of reforging.
struct ReforgeKind {
    int Stone = 0, Count = 0, Price = 0;
};
// What a stone can work into an item. Number is what the client knows it by; Strengths is how many strengths it can
// have.
struct StoneWork {
    int Number = 0, Strengths = 0, Price = 0;
};
struct StoneTables {
    explicit StoneTables(const World& world) {
        const auto workOf = [](const Table::Row& row, const char* number) {
            return StoneWork{row.Int(number), row.Ints("values").Count(), row.Int("price")};
        };
        for (const Table::Row& row : world.ClientTable("ItemreforgeRate").Rows())
            Reforges[{row.Int("rank"), row.Int("step")}] = {
                .Stone = world.KnownItem(row.Int("stone")), .Count = row.Int("count"), .Price = row.Int("price")};
        for (const Table::Row& row : world.ClientTable("RingWork").Rows())
            RingWorks[row.Int("group")].Add(workOf(row, "id"));
        for (const Table::Row& row : world.ClientTable("FiveElement").Rows())
            Engravings[world.KnownItem(row.Int("stone"))] = workOf(row, "engraving");
    }
    std::map<std::array<int, 2>, ReforgeKind> Reforges; // by the item's rank and the step to reach
    std::map<int, List<StoneWork>> RingWorks;           // by the stone's group
    std::map<int, StoneWork> Engravings;                // by the stone's index
};
} // namespace

// The item to work on and the stone for it; null for what the bag doesn't contain.
struct Bench {
    OwnedItem *Item, *Stone;
};
static Bench OnBench(Hero& hero, int64_t item, int64_t stone) {
    return {hero.Find(static_cast<uint64_t>(item)), hero.Find(static_cast<uint64_t>(stone))};
}

// Whether stones can be engraved into the item.
static bool TakesEngraving(const OwnedItem& item, const ItemKind& kind) {
    return item.Emblems == 0 && SocketStone::FitInto(ClassOfItem(ItemDetailType{kind.Kind}));
}

void StrengthenStones(const World& world, OwnedItem& item, int strength) {
    if (!TakesEngraving(item, world.Items.at(item.Index))) return;
    if (strength == 0) {
        item.Stones = {};
        return;
    }
    const auto& works = world.Of<StoneTables>().Engravings;
    for (int socket = 0; socket < item.Sockets; ++socket) {
        // 0: the socket is empty, and gets the first kind of stone
        const int number = item.StoneIn(socket).Number;
        const auto isMeant = [number](const auto& each) { return number == 0 || each.second.Number == number; };
        const auto found = std::ranges::find_if(works, isMeant);
        if (found == works.end()) continue;
        const StoneWork& work = found->second;
        item.SetStone(socket, {work.Number, std::min(strength, work.Strengths)});
    }
}

namespace {
// What the client is told when a stone can't be engraved. Each of its two windows for that has codes of its own.
struct EngravingCodes {
    int NoStone, StoneIsLocked, NoItem, WrongItem;
};
} // namespace
static int WhyNotEngrave(const World& world, const Bench& bench, const EngravingCodes& codes) { // or SUCCESS
    const auto& [item, stone] = bench;
    if (!stone || !world.Of<StoneTables>().Engravings.contains(stone->Index)) return codes.NoStone;
    if (stone->IsLocked) return codes.StoneIsLocked;
    if (!item) return codes.NoItem;
    return TakesEngraving(*item, world.Items.at(item->Index)) ? int{SUCCESS} : codes.WrongItem;
}

// Takes the stone and the price, and sends the answer and the new stats.
static void Finish(const World& world, Session& session, auto& answer, const OwnedItem& item, OwnedItem& stone,
                   int price) {
    answer._stSaveInfo = item.Record();
    Pay(*session.Playing, Currency::Coins, price);
    UseUp(*session.Playing->Self, stone, 1); // the client itself removes the stone from its bag
    session.Send(answer);
    TellNewStats(*session.Playing, world); // the stone may have taken the place of another one
}

static void Engrave(GameServer& server, Session& session, const CP_FIVE_ELEMENT_ENCHANT& request) {
    constexpr EngravingCodes codes{
        ENUM_ALL_ERROR_FIVE_ELEMENT_ENCHANT_MATERIAL_INVEN, ENUM_ALL_ERROR_FIVE_ELEMENT_ENCHANT_MATERIAL_LOCK,
        ENUM_ALL_ERROR_FIVE_ELEMENT_ENCHANT_TARGET_INVEN, ENUM_ALL_ERROR_FIVE_ELEMENT_ENCHANT_IMPOSSIBLE};
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    const Bench bench = OnBench(hero, request._i64Equipunique, request._i64Materialunique);
    SP_FIVE_ELEMENT_ENCHANT answer;
    if (const int why = WhyNotEngrave(world, bench, codes); why != SUCCESS) return session.Send(answer, why);
    const auto [item, stone] = bench;
    const StoneWork& work = world.Of<StoneTables>().Engravings.at(stone->Index);
    const int socket = request._i32TargetPlace - 1;
    if (socket < 0 || socket >= item->Sockets)
        return session.Send(answer, ENUM_ALL_ERROR_FIVE_ELEMENT_ENCHANT_SOCKET_NUM);
    const int price = work.Price;
    if (!CanPay(hero, Currency::Coins, price)) return session.Send(answer, ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    item->SetStone(socket, {work.Number, server.chance.Range(1, work.Strengths)});
    Finish(world, session, answer, *item, *stone, price);
}

// Like Engrave, but for no more than the stone: it goes into the first free socket, with the least strength.
static void GiveElement(GameServer& server, Session& session, const CP_ELEMENT_ENCHANT& request) {
    constexpr EngravingCodes codes{ENUM_ALL_ERROR_ELEMENT_ENCHANT_MATERIAL_INVEN,
                                   ENUM_ALL_ERROR_ELEMENT_ENCHANT_MATERIAL_LOCK,
                                   ENUM_ALL_ERROR_ELEMENT_ENCHANT_TARGET_INVEN, ENUM_ALL_ERROR_ELEMENT_ENCHANT_DATA};
    const World& world = server.world;
    Player& player = *session.Playing;
    const Bench bench = OnBench(*player.Self, request.i64EquipmentUnique, request.i64ConsumptionUnique);
    SP_ELEMENT_ENCHANT answer;
    if (const int why = WhyNotEngrave(world, bench, codes); why != SUCCESS) return session.Send(answer, why);
    const auto [item, stone] = bench;
    int socket = 0;
    while (socket < item->Sockets && item->StoneIn(socket).Number != 0) ++socket;
    if (socket >= item->Sockets) return session.Send(answer, ENUM_ALL_ERROR_ELEMENT_ENCHANT_ENCHANT_FULL);
    item->SetStone(socket, {world.Of<StoneTables>().Engravings.at(stone->Index).Number, 1});
    answer._stSaveInfo = item->Record();
    HandIn(player, stone->Unique, 1);
    session.Send(answer);
    SendStats(player, world);
}

static void WorkRing(GameServer& server, Session& session, const CP_RING_ENCHANT& request) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    const auto [item, stone] = OnBench(hero, request.i64EquipmentUnique, request.i64ConsumptionUnique);
    SP_RING_ENCHANT answer;
    if (!stone) return session.Send(answer, ENUM_ALL_ERROR_RING_ENCHANT_MATERIAL_INVEN);
    if (stone->IsLocked) return session.Send(answer, ENUM_ALL_ERROR_RING_ENCHANT_MATERIAL_LOCK);
    if (!item) return session.Send(answer, ENUM_ALL_ERROR_RING_ENCHANT_RING_INVEN);
    const auto& ringWorks = world.Of<StoneTables>().RingWorks;
    const auto works = ringWorks.find(world.Items.at(stone->Index).RingStones());
    if (works == ringWorks.end()) return session.Send(answer, ENUM_ALL_ERROR_RING_ENCHANT_MATERIAL_TYPE);
    if (!world.Items.at(item->Index).Is(ItemDetailType::TOSHI))
        return session.Send(answer, ENUM_ALL_ERROR_RING_ENCHANT_RING_TYPE);
    const int price = works->second[0].Price;
    if (!CanPay(hero, Currency::Coins, price)) return session.Send(answer, ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    const StoneWork& work = server.chance.OneOf(works->second);
    item->RingWork = {work.Number, server.chance.Range(1, work.Strengths)};
    Finish(world, session, answer, *item, *stone, price);
}

static void Reforge(GameServer& server, Session& session, const CP_ITEM_REFORGE& request) {
    const World& world = server.world;
    Player& player = *session.Playing;
    const auto [item, stone] = OnBench(*player.Self, request.i64EquipmentUnique, request.i64ConsumptionUnique);
    SP_ITEM_REFORGE answer;
    if (!item || !stone) return session.Send(answer, ENUM_ALL_ERROR_ITEM_REFORGE_ITEM);
    if (stone->IsLocked) return session.Send(answer, ENUM_ALL_ERROR_ITEM_REFORGE_ITEM_LOCK);
    if (item->Forge >= item->Step) return session.Send(answer, ENUM_ALL_ERROR_ITEM_REFORGE_MAX_LEVEL);
    const auto& steps = world.Of<StoneTables>().Reforges;
    const auto step = steps.find({world.Items.at(item->Index).Rank, item->Forge + 1});
    if (step == steps.end() || step->second.Stone != stone->Index)
        return session.Send(answer, ENUM_ALL_ERROR_ITEM_REFORGE_DATA);
    const int stones = step->second.Count;
    const int price = step->second.Price;
    if (stone->Count < stones) return session.Send(answer, ENUM_ALL_ERROR_ITEM_REFORGE_MATERIAL_COUNT);
    if (!CanPay(*player.Self, Currency::Coins, price)) return session.Send(answer, ENUM_ALL_ERROR_ITEM_REFORGE_MONEY);
    ++item->Forge;
    answer.i32Detail = item->Forge;
    Pay(player, Currency::Coins, price);
    HandIn(player, stone->Unique, stones);
    session.Send(answer);
    SendStats(player, world);
}

// The stones that the player wants to join. They must be of one rank.
struct GivenStones {
    int Count = 0, Rank = 0;
    int Price = 0;  // for each new stone
    int WhyNot = 0; // why they can't be joined
};
static GivenStones Given(const GameServer& server, Hero& hero, const CP_FIVE_ELEMENTAL_COMBINE& request) {
    const auto& engravings = server.world.Of<StoneTables>().Engravings;
    GivenStones given;
    std::set<uint64_t> seen;
    for (int i = 0; i < request._i64Materialunique.Count(); i++) {
        const int used = request._i32MaterialCount[i];
        if (used == 0) continue;
        const OwnedItem* stone = FreeStack(hero, static_cast<uint64_t>(int64_t{request._i64Materialunique[i]}));
        const auto work = stone ? engravings.find(stone->Index) : engravings.end();
        const bool isThere = work != engravings.end() && used > 0 && stone->Count >= used;
        if (!isThere || seen.contains(stone->Unique))
            return {.WhyNot = ENUM_ALL_ERROR_FIVE_ELEMENTAL_COMBINE_MATERIAL_INVEN};
        seen.insert(stone->Unique);
        const int rank = server.world.Items.at(stone->Index).Rank;
        if (given.Rank != 0 && given.Rank != rank)
            return {.WhyNot = ENUM_ALL_ERROR_FIVE_ELEMENTAL_COMBINE_MATERIAL_GRADE};
        given.Rank = rank;
        given.Price = work->second.Price;
        given.Count += used;
    }
    return given;
}
// Joins three stones of a rank to a random one of the next rank.
static void JoinStones(GameServer& server, Session& session, const CP_FIVE_ELEMENTAL_COMBINE& request) {
    const World& world = server.world;
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    SP_FIVE_ELEMENTAL_COMBINE answer;
    const GivenStones given = Given(server, hero, request);
    if (given.WhyNot != SUCCESS) return session.Send(answer, given.WhyNot);
    List<int> better;
    for (const auto& [item, work] : world.Of<StoneTables>().Engravings)
        if (world.Items.at(item).Rank == given.Rank + 1) better.Add(item);
    if (better.Empty()) return session.Send(answer, ENUM_ALL_ERROR_FIVE_ELEMENTAL_COMBINE_MATERIAL_GRADE);
    if (given.Count == 0 || given.Count % Limits::JoinedElements != 0 || given.Count > Limits::ElementsAtOnce)
        return session.Send(answer, ENUM_ALL_ERROR_FIVE_ELEMENTAL_COMBINE_MATERIAL_COUNT);
    const int results = given.Count / Limits::JoinedElements, price = given.Price * results;
    if (!CanPay(hero, Currency::Coins, price)) return session.Send(answer, ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    // The client itself removes the stones from its bag, as after engraving and working rings (Finish).
    for (int i = 0; i < request._i64Materialunique.Count(); i++)
        if (OwnedItem* stone = hero.Find(static_cast<uint64_t>(int64_t{request._i64Materialunique[i]})))
            UseUp(hero, *stone, request._i32MaterialCount[i]);
    int place = 0; // stones that go by mail aren't in the answer
    for (int i = 0; i < results; i++) {
        const ItemKind& kind = world.Items.at(server.chance.OneOf(better));
        const auto made = hero.Take(kind, 1, server.accounts, server.Clock());
        if (!made) {
            HandItem(player, kind, 1);
            continue;
        }
        answer._i32ResultIndex[place] = kind.Index;
        answer._i64ResultUnique[place] = static_cast<int64_t>(hero.Items[made->First()].Unique);
        ++place;
    }
    Pay(player, Currency::Coins, price);
    session.Send(answer);
}

static const Answers<Engrave, GiveElement, WorkRing, Reforge, JoinStones> requestsOfStones(Stage::Playing);

} // namespace Server
