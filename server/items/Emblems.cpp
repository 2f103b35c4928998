// Emblems, which players engrave into the slots of items for stats. Four emblems can be joined to a new one.
#include "protocol/Growth.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/growth/Pieces.h"
#include "server/items/Bag.h"
#include "server/items/Gems.h"
#include "server/quests/Missions.h"

#include <numeric>

namespace Server {

namespace {
// Shapes count from 1 to EmblemShapes, which leaves 0 free to mark a closed slot. Arrays with one
// entry per shape are therefore read at shape - 1.
constexpr int SlotsOfItem = Limits::EmblemSlots, EmblemShapes = Limits::EmblemShapes;
struct EmblemKind {
    struct Option {
        // Number is what the item stores as its option once the emblem is engraved; Chance is what
        // EngraveEmblem draws by.
        int Number = 0, Chance = 0;
    };
    int Shape = 0, Rank = 0;
    // A copy of the pool that the emblem's row names. It is empty if no option has that pool
    // number, and such an emblem can't be engraved.
    List<Option> Options;
};
struct EmblemSlots { // The emblem slots of a kind of item.
    struct Slot {
        int Open = 0;                            // the chance that the slot opens, in millionths
        std::array<int, EmblemShapes> Chances{}; // the chance of each shape
    };
    std::array<Slot, SlotsOfItem> All;
    ItemCount Price; // of new slots
};
struct EmblemTables {
    explicit EmblemTables(const World& world) {
        // The pools are filled first because each emblem copies its pool by value; options added
        // afterwards wouldn't reach it.
        std::map<int, List<EmblemKind::Option>> pools;
        for (const Table::Row& row : world.ClientTable("EmblemOptionInfo").Rows())
            pools[row.Int("pool")].Add({row.Int("place"), row.Int("probability")});
        for (const Table::Row& row : world.ClientTable("EmblemInfo").Rows())
            Kinds[row.Int("index")] = {row.Int("shape"), row.Int("rank"), pools[row.Int("options")]};
        for (const Table::Row& row : world.ClientTable("EmblemSlotInfo").Rows()) {
            EmblemSlots& slots = OfItems[{row.Int("kind"), row.Int("rank")}];
            for (int i = 0; i < SlotsOfItem; i++) {
                EmblemSlots::Slot& slot = slots.All[static_cast<size_t>(i)];
                // Each slot moves two columns on, both for its chance to open and for its list of
                // shapes. If "open1" were column 4, the third slot (i = 2) would read column 8.
                slot.Open = row.Int(row.Place("open1") + 2 * i);
                const List<int> chances = row.Ints(row.Place("shapes1") + 2 * i);
                // A shorter list leaves the chances of the remaining shapes at 0, and entries
                // beyond EmblemShapes are ignored.
                for (int shape = 0; shape < std::min(chances.Count(), EmblemShapes); shape++)
                    slot.Chances[static_cast<size_t>(shape)] = chances[shape];
            }
            slots.Price = {row.Int("material"), row.Int("count")};
        }
        for (const Table::Row& row : world.ClientTable("EmblemSuccessionInfo").Rows())
            Moves[row.Int("rank")] = {row.Int("material"), row.Int("count")};
    }
    int RankOf(int kind) const { // 0 when there is no such emblem
        const auto emblem = Kinds.find(kind);
        return emblem == Kinds.end() ? 0 : emblem->second.Rank;
    }
    std::map<int, EmblemKind> Kinds;
    std::map<std::array<int, 2>, EmblemSlots> OfItems; // by the item's kind and rank
    std::map<int, ItemCount> Moves;                    // the price for moving emblems, by the item's rank
};
} // namespace

// Sets the counts instead of adding to them, so what the hero had of these emblems is replaced. An
// emblem of rank 1 gets 4, one of rank 2 gets 2 and one of rank 0 gets an entry of 0. Higher ranks
// lie beyond the array and are left alone.
void GiveFirstEmblems(const GameServer& server, Hero& hero) {
    static constexpr std::array counts{0, 4, 2}; // how many of each emblem, by its rank
    for (const auto& [kind, emblem] : server.world.Of<EmblemTables>().Kinds)
        if (emblem.Rank < static_cast<int>(counts.size()))
            hero.Emblems[kind] = counts[static_cast<size_t>(emblem.Rank)];
}

// Spent emblems keep their entry in the map with a count of 0, so these are skipped here. The
// answer has a fixed number of places, and kinds that no longer fit are left out.
static void ListEmblems(GameServer&, Session& session, const CP_EMBLEM_LIST&) {
    SP_EMBLEM_LIST answer;
    int place = 0;
    for (const auto& [kind, count] : session.Playing->Self->Emblems)
        if (count > 0 && place < answer._EmblemDataList.Count()) answer._EmblemDataList[place++] = {kind, count};
    session.Send(answer);
}

static std::map<int, int> RanksOfEmblems(const GameServer& server) {
    std::map<int, int> ranks;
    for (const auto& [kind, emblem] : server.world.Of<EmblemTables>().Kinds) ranks[kind] = emblem.Rank;
    return ranks;
}
// The first emblem of a kind starts from the 0 that the map creates. The client then gets the
// whole list again, not just the new count.
static void GainEmblem(GameServer& server, Session& session, int kind) {
    ++session.Playing->Self->Emblems[kind];
    ListEmblems(server, session, {});
}
static const Pieces drawnEmblems(
    {.Kind = PieceKind::Emblems, .Numbers = {.Draw = GachaType::Emblem}, .All = RanksOfEmblems, .Keep = GainEmblem});

// Draws the shape of a slot; 0: it stays closed.
static int DrawShape(GameServer& server, const EmblemSlots::Slot& slot) {
    // With Open at 250,000, the numbers 1 to 250,000 open the slot and 250,001 leaves it closed.
    // So 0 never opens a slot, and 1,000,000 always does.
    if (server.chance.Range(1, Chance::Millionths) > slot.Open) return 0;
    std::array<int, EmblemShapes> shapes;
    std::iota(shapes.begin(), shapes.end(), 1);
    return server.chance.Draw(shapes, [&](int shape) { return slot.Chances[static_cast<size_t>(shape - 1)]; });
}
static void ChangeEmblemSlots(GameServer& server, Session& session, const CP_EMBLEM_SLOT_OPEN& request) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    SP_EMBLEM_SLOT_OPEN answer;
    answer.i16Type = static_cast<int16_t>(request.i32Type);
    OwnedItem* item = hero.Find(static_cast<uint64_t>(int64_t{request.i64ItemUnique}));
    const ItemKind* kind = item ? &world.Items.at(item->Index) : nullptr;
    const auto& kinds = world.Of<EmblemTables>().OfItems;
    const auto slots = kind ? kinds.find({kind->Kind, kind->Rank}) : kinds.end();
    // A missing item ends up at kinds.end() as well, so this comparison has to stay in front of
    // the tests that follow the item pointer.
    if (slots == kinds.end() || item->IsLocked || item->HasStones()) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const bool drawsAnew = request.i32Type == EmblemSlot::Change; // otherwise only the engravings are removed
    const ItemCount& price = slots->second.Price;
    // Spend is reached only for a new draw, so removing the engravings costs nothing.
    if (drawsAnew && !Spend(*session.Playing, price.Item, price.Count))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    // The item has another place in the bag if a stack was used up.
    item = hero.Find(static_cast<uint64_t>(int64_t{request.i64ItemUnique}));
    // Only the shape is passed on, so option and rank fall back to their defaults and the
    // engraving is gone in both cases. Without a new draw, the slot gets back the shape that it
    // had.
    for (int i = 0; i < SlotsOfItem; i++) {
        const EmblemSlots::Slot& slot = slots->second.All[static_cast<size_t>(i)];
        item->SetEmblem(i, {.Shape = drawsAnew ? DrawShape(server, slot) : item->EmblemIn(i).Shape});
    }
    answer.stIteminfo = item->Record();
    session.Send(answer);
    if (hero.IsWearing(item->Unique)) TellNewStats(*session.Playing, world);
}

// An engraving that is already in the slot is overwritten, and the emblem used for it doesn't come
// back.
static void EngraveEmblem(GameServer& server, Session& session, const CP_EMBLEM_OPTION_GACHA& request) {
    Hero& hero = *session.Playing->Self;
    SP_EMBLEM_OPTION_GACHA answer;
    OwnedItem* item = hero.Find(static_cast<uint64_t>(int64_t{request.i64ItemUnique}));
    const auto& kinds = server.world.Of<EmblemTables>().Kinds;
    const auto emblem = kinds.find(request.i32EmblemIndex);
    const int slot = request.i32Slot;
    // The emblem must be known before its count is looked up, or operator [] would add an entry
    // for whatever number the client sent. An empty list of options is refused because there would
    // be nothing to draw from.
    const bool isHeld = emblem != kinds.end() && hero.Emblems[emblem->first] >= 1 && !emblem->second.Options.Empty();
    const bool isSlot = item && slot >= 0 && slot < SlotsOfItem;
    // The slot number comes from the client, so EmblemIn may only be asked after the range was
    // checked.
    if (!isHeld || !isSlot || item->EmblemIn(slot).Shape != emblem->second.Shape)
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const int option = server.chance.Draw(emblem->second.Options, &EmblemKind::Option::Chance).Number;
    item->SetEmblem(slot, {.Option = option, .Shape = emblem->second.Shape, .Rank = emblem->second.Rank});
    --hero.Emblems[emblem->first];
    answer.i32EmblemIndex = emblem->first;
    answer.i32EmblemCount = hero.Emblems[emblem->first];
    answer.stIteminfo = item->Record();
    session.Send(answer);
    if (hero.IsWearing(item->Unique)) TellNewStats(*session.Playing, server.world);
    CountMission(*session.Playing, server.world, GuideGoal::EmblemEngraved);
}

// JoinFours judges the request through the two callbacks and returns which emblems are used up and
// the grade of each new one. The counts themselves are changed only here, after it has agreed.
static void JoinEmblems(GameServer& server, Session& session, const CP_EMBLEM_COMBINE& request) {
    const EmblemTables& tables = server.world.Of<EmblemTables>();
    Hero& hero = *session.Playing->Self;
    const Joining joining = JoinFours(
        session, {.Kind = PieceKind::Emblems,
                  .All = List<int>(request.i32EmblemCombineIndex.begin(), request.i32EmblemCombineIndex.end()),
                  .GradeOf = [&](int kind) { return tables.RankOf(kind); },
                  .SpareOf = [&](int kind) { return hero.Emblems[kind]; },
                  .Prices = Limits::JewelPrices});
    SP_EMBLEM_COMBINE answer;
    if (joining.Result != SUCCESS) return session.Send(answer, joining.Result);
    for (const auto& [kind, spent] : joining.Used) hero.Emblems[kind] -= spent;
    for (int i = 0; i < joining.Grades.Count(); i++) {
        // A grade above BestEmblem is lowered to it. The shape is drawn anew and doesn't depend on
        // the shapes that were joined.
        const int rank = std::min(joining.Grades[i], Limits::BestEmblem), shape = server.chance.Range(1, EmblemShapes);
        for (const auto& [kind, emblem] : tables.Kinds)
            if (emblem.Rank == rank && emblem.Shape == shape) answer.i32EmblemCombineList[i] = kind;
        hero.Emblems[answer.i32EmblemCombineList[i]]++;
    }
    session.Send(answer);
}

// Whether the emblems of one item can be moved to another. That must be for the same place of the body, of the same or
// a higher rank, and without stones.
static bool CanMoveEmblems(const World& world, const Hero& hero, const OwnedItem& from, const OwnedItem& to) {
    if (from.Emblems == 0 || to.HasStones() || from.IsLocked || to.IsLocked) return false;
    // The first item is used up, so it mustn't be in any preset.
    if (from.Unique == to.Unique || hero.IsInAnySet(from.Unique)) return false;
    // Emblems can go from rank 2 to rank 2 or 3, but not from rank 3 to rank 2.
    const ItemKind &before = world.Items.at(from.Index), &after = world.Items.at(to.Index);
    return before.Place == after.Place && before.Rank <= after.Rank;
}
static void MoveEmblems(GameServer& server, Session& session, const CP_EMBLEM_SUCCESSION& request) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    SP_EMBLEM_SUCCESSION answer;
    const uint64_t to = request.i64TargetItemUnique, from = request.i64MaterialItemUnique;
    const OwnedItem *target = hero.Find(to), *material = hero.Find(from);
    if (!target || !material || !CanMoveEmblems(world, hero, *material, *target))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    // Copied now because paying and removing can move items within the bag, after which the two
    // pointers can't be relied on. This one number holds the emblems of all slots.
    const uint64_t emblems = material->Emblems;
    const auto& prices = world.Of<EmblemTables>().Moves;
    // The rank of the item that receives the emblems sets the price, not that of the item that is
    // used up.
    const auto price = prices.find(world.Items.at(target->Index).Rank);
    if (price == prices.end() || !Spend(*session.Playing, price->second.Item, price->second.Count))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    // Taken after the payment, so that it differs from the new bag only by the item removed next.
    const List<OwnedItem> before = hero.Items;
    hero.Remove(from);
    TellOfBag(*session.Playing, before);
    OwnedItem& changed = *hero.Find(to);
    // Replaces all emblem slots of the target, so its own shapes and engravings are lost.
    changed.Emblems = emblems;
    answer.stIteminfo = changed.Record();
    session.Send(answer);
    if (hero.IsWearing(to)) TellNewStats(*session.Playing, world);
}

static const Answers<ListEmblems> requestsWhileLoadingOfEmblems(Stage::Loading);
static const Answers<ChangeEmblemSlots, EngraveEmblem, JoinEmblems, MoveEmblems>
    requestsWhilePlayingOfEmblems(Stage::Playing);

} // namespace Server
