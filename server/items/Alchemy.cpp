// The goblin jar. Players shut five items into it, and get one of five others that the jar then shows. Shaking it
// changes those five.
#include "protocol/Items.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Limits.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/items/Bag.h"

namespace Server {

namespace {
constexpr int Slots = Limits::JarItems, Lid = KnownItem::JarLid;
using Limits::JarRanks;
struct Jar {
    List<OwnedItem> Materials; // five items, or none while the jar is empty
    std::array<int, Slots> Outcomes{};
};

// What the points are counted for. Bound items count less for what comes out, see PointsInJar.
enum class For { Outcomes, Shaking };
int PointsOf(GameServer& server, const OwnedItem& item, For use = For::Outcomes) {
    const Table::Row* row = server.world.ClientTable("ItemInfo").Find({{"index", item.Index}});
    const List<int> steps = row ? row->Ints("points") : List<int>(); // none if it is retired, see Retired.h
    const int points = steps.Has(item.Step) ? steps[item.Step] : 0;
    return use == For::Outcomes ? Limits::PointsInJar(points, item.IsBound) : points;
}
// A bound item among the five makes the result bound, too.
bool IsAnyBound(const List<OwnedItem>& materials) {
    return std::ranges::any_of(materials, &OwnedItem::IsBound);
}

// The row of the client's table AlchemyDraw for the items in the jar. It decides what can come out.
struct Draw {
    const Table::Row& Row;
    int Price() const { return Row.Int("reset"); }
    int Materials(int rank) const { return OfRank("material2", rank); }
    int Outcomes(int rank) const { return OfRank("out2", rank); }
    int Chance(int rank) const { return OfRank("weight2", rank); } // in ten-millionths
    int Group(int rank) const { return OfRank("draws2", rank); }

    int OfRank(const char* least, int rank) const { return Row.Int(Row.Place(least) + rank - JarRanks.front()); }
};
Draw DrawFor(GameServer& server, const List<OwnedItem>& materials, For use = For::Outcomes) {
    int points = 0;
    for (const OwnedItem& item : materials) points += PointsOf(server, item, use);
    const auto& rows = server.world.ClientTable("AlchemyDraw").Rows();
    const int bound = IsAnyBound(materials);
    for (const Table::Row& row : rows)
        if (row.Int("bound") == bound && points >= row.Int("from") && points <= row.Int("to")) return {row};
    return {rows[0]};
}

void DrawOutcomes(GameServer& server, Jar& jar) {
    const Draw draw = DrawFor(server, jar.Materials);
    jar.Outcomes = {};
    size_t place = 0;
    for (const int rank : JarRanks) {
        List<int> pool;
        for (const Table::Row& row : server.world.ClientTable("GachaRateInfo").Rows())
            if (row.Int("group") == draw.Group(rank)) pool.Add(row.Int("outcome"));
        for (int i = 0; i < draw.Outcomes(rank) && place < jar.Outcomes.size() && !pool.Empty(); i++) {
            const int outcome = server.chance.OneOf(pool);
            jar.Outcomes[place] = outcome;
            ++place;
            pool.Remove(outcome); // so that each item is shown only once
        }
    }
}

// The tables may have lost something that the jar shows. Then it shows five others.
const FirstGreeting shownAnew([](GameServer& server, Session& session) {
    Jar& jar = session.Playing->Self->Of<Jar>();
    const auto isRetired = [&](int item) { return item != 0 && !server.world.Items.contains(item); };
    if (std::ranges::any_of(jar.Outcomes, isRetired)) DrawOutcomes(server, jar);
});

int Close(GameServer& server, Session& session, const CP_ALCHEMY_ITEM& request) {
    Hero& hero = *session.Playing->Self;
    Jar& jar = hero.Of<Jar>();
    const OwnedItem* lid = FreeStack(hero, request.i64UseItemUnique);
    if (!lid || lid->Index != Lid) return ENUM_ALL_ERROR_ALCHEMY_LIST_JAR_ITEM_NULL;
    if (!jar.Materials.Empty()) return ENUM_ALL_ERROR_ALCHEMY_USER_DATA;
    List<OwnedItem> materials;
    std::set<uint64_t> uniques;
    std::map<int, int> ranks;
    for (uint64_t unique : request.i64ItemUnique) {
        const OwnedItem* item = hero.Find(unique);
        if (!item || !hero.IsSpare(*item) || uniques.contains(unique))
            return ENUM_ALL_ERROR_ALCHEMY_LIST_MATERIAL_ITEM_NULL;
        uniques.insert(unique);
        if (PointsOf(server, *item) < 1) return ENUM_ALL_ERROR_ALCHEMY_LIST_MATERIAL_ITEM_POINT;
        ranks[server.world.Items.at(item->Index).Rank]++;
        materials.Add(*item);
    }
    const Draw draw = DrawFor(server, materials);
    for (const int rank : JarRanks)
        if (ranks[rank] < draw.Materials(rank)) return ENUM_ALL_ERROR_ALCHEMY_LIST_ITEM_RANK;
    for (const OwnedItem& item : materials) HandIn(*session.Playing, item.Unique, item.Count);
    Spend(*session.Playing, Lid, 1);
    jar.Materials = std::move(materials);
    DrawOutcomes(server, jar);
    return SUCCESS;
}
int ShakeJar(GameServer& server, Session& session) {
    Jar& jar = session.Playing->Self->Of<Jar>();
    if (jar.Materials.Empty()) return ENUM_ALL_ERROR_ALCHEMY_USER_DATA;
    const int price = DrawFor(server, jar.Materials, For::Shaking).Price();
    if (!Pay(*session.Playing, Currency::Coins, price)) return ENUM_ALL_ERROR_PLAYER_MONEY_LACK;
    DrawOutcomes(server, jar);
    return SUCCESS;
}

void OpenJar(GameServer& server, Session& session) {
    Jar& jar = session.Playing->Self->Of<Jar>();
    SP_ALCHEMY_ITEM answer;
    if (jar.Materials.Empty()) return session.Send(answer, ENUM_ALL_ERROR_ALCHEMY_USER_DATA);
    const Origin origin = IsAnyBound(jar.Materials) ? Origin::Bound : Origin::Sold;
    // for each of them, or players with a full bag could try until they like what comes
    const bool hasRoom = std::ranges::all_of(jar.Outcomes, [&](int item) {
        return item == 0 || HasRoomForAll(*session.Playing->Self, server.world, {{item, 1}}, origin);
    });
    if (!hasRoom) return session.Send(answer, ENUM_ALL_ERROR_MAKE_INVEN_COUNT_ERROR);
    const Draw draw = DrawFor(server, jar.Materials);
    const int rank = server.chance.Draw(JarRanks, [&](int one) { return draw.Chance(one); });
    List<int> outcomes;
    for (int index : jar.Outcomes)
        if (index != 0 && server.world.Items.at(index).Rank == rank) outcomes.Add(index);
    answer.i32ItemIndex = outcomes.Empty() ? jar.Outcomes[0] : server.chance.OneOf(outcomes);
    HandItem(*session.Playing, server.world.Items.at(answer.i32ItemIndex), 1, origin);
    jar = {};
    session.Send(answer);
}

void Work(GameServer& server, Session& session, const CP_ALCHEMY_ITEM& request) {
    if (request.i32RequestType == JarAction::Run) return OpenJar(server, session);
    SP_ALCHEMY_ITEM_LIST answer;
    answer.i32RequestType = request.i32RequestType;
    if (request.i32RequestType == JarAction::Close) answer.i32Result = Close(server, session, request);
    if (request.i32RequestType == JarAction::Shake) answer.i32Result = ShakeJar(server, session);
    const Jar& jar = session.Playing->Self->Of<Jar>();
    for (int i = 0; i < Slots; i++) answer.i32ItemList[i] = jar.Outcomes[static_cast<size_t>(i)];
    for (int i = 0; i < jar.Materials.Count(); i++) answer.MatterItemList[i] = jar.Materials[i].Record();
    session.Send(answer);
}
const Answers<Work> alchemy(Stage::Playing);
} // namespace

} // namespace Server
