// Turns an item into a better one. That costs two other items like it. If it fails, those stay, but lose steps of their
// enhancement.
#include "protocol/Items.h"
#include "protocol/TranscendenceOffer.h"
#include "protocol/enums/BagActions.h"
#include "server/Feature.h"
#include "server/items/Bag.h"
#include "tables/ResultCodes.h"

namespace Server {

namespace {
// One way to turn an item into a better one. LeastStep is the lowest step that either of the two
// given items may have, and StepsLost is what each of them loses on failure.
struct TranscendenceKind {
    int Main = 0, Result = 0, Material = 0, MaterialCount = 0, Price = 0;
    int Chance = 0; // in millionths
    int LeastStep = 0, StepsLost = 0;
};
// Read from the client's table and keyed by its id, which a request names in _i32SuccessIndex.
struct Transcendences {
    explicit Transcendences(const World& world) {
        for (const Table::Row& row : world.ClientTable("TranscendenceItemInfo").Rows())
            All[row.Int("id")] = {.Main = world.KnownItem(row.Int("main item")),
                                  .Result = world.KnownItem(row.Int("result")),
                                  .Material = world.KnownItem(row.Int("material")),
                                  .MaterialCount = row.Int("count"),
                                  .Price = row.Int("price"),
                                  .Chance = row.Int("chance of 1000000"),
                                  .LeastStep = row.Int("least step of the others"),
                                  .StepsLost = row.Int("steps lost")};
    }
    std::map<int, TranscendenceKind> All;
};

// Replaces an item by one of another kind or step, which keeps all other work on it, and returns its new number. The
// client must see it as a different item.
int64_t ChangeItem(GameServer& server, Session& session, uint64_t old, int index, int step) {
    Hero& hero = *session.Playing->Self;
    // A copy, because handing in the old item can remove what Find points to. The caller must pass
    // the number of an item that the hero has.
    const OwnedItem before = *hero.Find(old);
    // The old item goes first, so that the bag needn't hold both at once.
    HandIn(*session.Playing, old, 1);
    const auto places = hero.Take(server.world.Items.at(index), 1, server.accounts, server.Clock());
    OwnedItem& item = hero.Items[places->First()];
    // Starts from the old item and takes from the fresh one only what belongs to the new number
    // and kind.
    OwnedItem changed = before;
    changed.Unique = item.Unique;
    changed.Index = item.Index;
    // A step can't fall below 0: an item at step 2 that loses 3 ends at 0.
    changed.Step = std::max(step, 0);
    // Forge never exceeds the step: with Forge 5, a fall from step 7 to 4 leaves Forge 4.
    changed.Forge = std::min(before.Forge, changed.Step);
    changed.Sockets = std::max(item.Sockets, before.Sockets);
    changed.EndsAt = item.EndsAt;
    changed.IsDamaged = false; // the work on it also repairs it
    item = changed;
    SP_Item record;
    record.iType = ItemNews::ToKeep;
    record.item = item.Record();
    session.Send(record);
    return static_cast<int64_t>(item.Unique);
}

// Checks everything before Transcend takes anything. `main` must be the bag's own item and not a
// copy, since its address shows whether a given item is the main one.
int WhyNotTranscend(const GameServer& server, Hero& hero, const TranscendenceKind& kind, const OwnedItem& main,
                    const std::array<uint64_t, 2>& given) {
    const World& world = server.world;
    const ItemKind& wanted = world.Items.at(main.Index);
    const auto fits = [&](uint64_t unique) {
        const OwnedItem* other = hero.Find(unique);
        if (!other || other == &main || !hero.IsSpare(*other) || other->Step < kind.LeastStep) return false;
        const ItemKind& offered = world.Items.at(other->Index);
        // For a weapon any other weapon will do, while the rest need exactly the same Kind.
        const bool isSamePart = wanted.IsWeapon() ? offered.IsWeapon() : offered.Kind == wanted.Kind;
        return CanBeGivenFor(wanted.Rank, offered.Rank, offered.Index == wanted.Index, isSamePart);
    };
    // The same number sent twice would otherwise pass one item off as two.
    const bool areTwo = given[0] != given[1] && std::ranges::all_of(given, fits);
    if (main.Index != kind.Main || !hero.IsSpare(main) || !areTwo) return ENUM_ALL_ERROR_FAILED;
    if (CountFree(hero, kind.Material) < kind.MaterialCount) return ENUM_ALL_ERROR_FAILED;
    // Asked last, so the player hears of missing coins only when all else is right.
    const bool canPay = CanPay(hero, Currency::Coins, kind.Price);
    return canPay ? SUCCESS : ENUM_ALL_ERROR_PLAYER_MONEY_LACK;
}
void Transcend(GameServer& server, Session& session, const CP_UPGRADE_ITEM& request) {
    const auto& recipes = server.world.Of<Transcendences>().All;
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    SP_UPGRADE_ITEM answer;
    answer._i64MainItemUnique = request._i64MainItemUnique;
    answer._i64SubItemUnique = request._i64SubItemUnique;
    const auto recipe = recipes.find(request._i32SuccessIndex);
    // The request carries item numbers as signed values, while the bag looks them up as unsigned
    // ones.
    const auto mainUnique = static_cast<uint64_t>(int64_t{request._i64MainItemUnique});
    const OwnedItem* main = hero.Find(mainUnique);
    const std::array given{static_cast<uint64_t>(int64_t{request._i64SubItemUnique[0]}),
                           static_cast<uint64_t>(int64_t{request._i64SubItemUnique[1]})};
    if (recipe == recipes.end() || !main) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const TranscendenceKind& kind = recipe->second;
    if (const int reason = WhyNotTranscend(server, hero, kind, *main, given); reason != SUCCESS)
        return session.Send(answer, reason);

    const int step = main->Step; // kept here, since spending the material can change the item's place
    // Coins and material are taken before the draw, so a failure costs them too. WhyNotTranscend
    // has already made sure that the hero has both.
    Pay(player, Currency::Coins, kind.Price);
    Spend(player, kind.Material, kind.MaterialCount);
    // With a Chance of 250000, one try in four succeeds.
    if (!player.Succeeds(kind.Chance, Chance::Millionths)) {
        for (uint64_t unique : given) {
            // Looked up anew in each round, because ChangeItem has replaced an item in the bag in
            // the round before. The main item isn't touched.
            const OwnedItem& item = *hero.Find(unique);
            ChangeItem(server, session, unique, item.Index, item.Step - kind.StepsLost);
        }
        return session.Send(answer, answer.NoLuck);
    }
    for (uint64_t item : given) HandIn(player, item, 1);
    // The result keeps the step that the main item had, but gets a new number, which the answer
    // tells the client.
    answer._i64ResultItemUnique = ChangeItem(server, session, mainUnique, kind.Result, step);
    session.Send(answer);
}

// Transcend uses session.Playing unchecked, so it relies on being bound to this stage.
const Answers<Transcend> transcending(Stage::Playing);
} // namespace

} // namespace Server
