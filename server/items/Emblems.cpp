// Emblems: everybody begins with a few, engraves them into the slots of items and joins four to a new one.
#include "protocol/Growth.h"
#include "server/growth/Pieces.h"
#include "server/items/Bag.h"

namespace Server {

// Some emblems give life and magic, which may have gone with those before.
static void TellNewStats(Player& player, const World& world) {
    SendStats(player, world);
    LimitHealth(player, world);
}

static void ListEmblems(GameServer&, Session& session, const CP_EMBLEM_LIST&) {
    SP_EMBLEM_LIST answer;
    int place = 0;
    for (const auto& [kind, count] : session.Playing->Self->Emblems)
        if (count > 0 && place < answer._EmblemDataList.Count()) answer._EmblemDataList[place++] = {kind, count};
    session.Send(answer);
}

static const Pieces drawnEmblems({.Keep =
                                      [](GameServer& server, Session& session, int kind) {
                                          ++session.Playing->Self->Emblems[kind];
                                          ListEmblems(server, session, {});
                                      },
                                  .Drawn = GachaType::Emblem});

static void ChangeEmblemSlots(GameServer& server, Session& session, const CP_EMBLEM_SLOT_OPEN& request) {
    const World& world = server.world;
    constexpr int Change = 0;
    Hero& hero = *session.Playing->Self;
    SP_EMBLEM_SLOT_OPEN answer;
    answer.i16Type = static_cast<int16_t>(request.i32Type);
    OwnedItem* item = hero.Find(static_cast<uint64_t>(int64_t{request.i64ItemUnique}));
    const ItemKind* kind = item ? &world.Items.at(item->Index) : nullptr;
    const auto slots = kind ? world.EmblemSlotKinds.find({kind->Kind, kind->Rank}) : world.EmblemSlotKinds.end();
    if (slots == world.EmblemSlotKinds.end() || item->IsLocked || item->Stones != 0 ||
        (request.i32Type == Change && !Spend(*session.Playing, slots->second.Material, slots->second.Count))) {
        answer.i16Result = ENUM_ALL_ERROR_FAILED;
        return session.Send(answer);
    }
    item = hero.Find(static_cast<uint64_t>(int64_t{request.i64ItemUnique})); // others may have moved it
    for (int i = 0; i < 4; i++) {
        int shape = 0;
        if (request.i32Type != Change) {
            shape = item->EmblemIn(i).Shape; // only what was engraved goes
        } else if (const auto& slot = slots->second.Slots[static_cast<size_t>(i)];
                   server.chance.Range(1, 1'000'000) <= slot.Open) {
            int left = server.chance.Range(1, 1'000'000);
            while (shape < 4 && left > 0) left -= slot.Shapes[static_cast<size_t>(shape++)];
        }
        item->SetEmblem(i, {.Shape = shape});
    }
    answer.stIteminfo = item->Record();
    session.Send(answer);
    if (hero.IsWearing(item->Unique)) TellNewStats(*session.Playing, world);
}

static void EngraveEmblem(GameServer& server, Session& session, const CP_EMBLEM_OPTION_GACHA& request) {
    Hero& hero = *session.Playing->Self;
    SP_EMBLEM_OPTION_GACHA answer;
    OwnedItem* item = hero.Find(static_cast<uint64_t>(int64_t{request.i64ItemUnique}));
    const auto emblem = server.world.Emblems.find(request.i32EmblemIndex);
    const int slot = request.i32Slot;
    if (!item || emblem == server.world.Emblems.end() || hero.Emblems[emblem->first] < 1 || slot < 0 || slot > 3 ||
        item->EmblemIn(slot).Shape != emblem->second.Shape || emblem->second.Options.Empty()) {
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
        return session.Send(answer);
    }
    int left = server.chance.Range(1, 1'000'000), option = 0;
    for (const auto& [number, share] : emblem->second.Options)
        if (option = number, left -= share; left <= 0) break;
    item->SetEmblem(slot, {option, emblem->second.Shape, emblem->second.Rank});
    answer.i32EmblemIndex = emblem->first;
    answer.i32EmblemCount = --hero.Emblems[emblem->first];
    answer.stIteminfo = item->Record();
    session.Send(answer);
    if (hero.IsWearing(item->Unique)) TellNewStats(*session.Playing, server.world);
}

// Groups of four, each of one rank. One in three becomes an emblem of the next rank.
static void JoinEmblems(GameServer& server, Session& session, const CP_EMBLEM_COMBINE& request) {
    constexpr int Group = 4, BestRank = 6;
    Hero& hero = *session.Playing->Self;
    SP_EMBLEM_COMBINE answer;
    std::map<int, int> used;
    List<int> ranks;
    int count = 0;
    for (int kind : request.i32EmblemCombineIndex) {
        if (kind == 0) break;
        const auto emblem = server.world.Emblems.find(kind);
        const int rank = emblem == server.world.Emblems.end() ? 0 : emblem->second.Rank;
        if (count++ % Group == 0) ranks.Add(rank);
        if (rank == 0 || rank != ranks.Last() || ++used[kind] > hero.Emblems[kind])
            answer.i32Result = ENUM_ALL_ERROR_FAILED;
    }
    if (count == 0 || count % Group != 0) answer.i32Result = ENUM_ALL_ERROR_FAILED;
    int price = 0;
    for (int rank : ranks) price += rank == 0 ? 0 : 1000 * static_cast<int>(std::pow(3, rank - 1));
    if (answer.i32Result == 0 && hero.Money < price) answer.i32Result = ENUM_ALL_ERROR_PLAYER_MONEY_LACK;
    if (answer.i32Result != 0) return session.Send(answer);
    GiveMoney(*session.Playing, -price, 0);
    for (const auto& [kind, spent] : used) hero.Emblems[kind] -= spent;
    for (int i = 0; i < ranks.Count(); i++) {
        const int rank = std::min(ranks[i] + (server.chance.Range(1, 3) == 1), BestRank),
                  shape = server.chance.Range(1, 4);
        for (const auto& [kind, emblem] : server.world.Emblems)
            if (emblem.Rank == rank && emblem.Shape == shape) answer.i32EmblemCombineList[i] = kind;
        hero.Emblems[answer.i32EmblemCombineList[i]]++;
    }
    session.Send(answer);
}

static void MoveEmblems(GameServer& server, Session& session, const CP_EMBLEM_SUCCESSION& request) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    SP_EMBLEM_SUCCESSION answer;
    const uint64_t to = request.i64TargetItemUnique, from = request.i64MaterialItemUnique;
    const OwnedItem *target = hero.Find(to), *material = hero.Find(from);
    const ItemKind* kind = target ? &world.Items.at(target->Index) : nullptr;
    const auto price = kind ? world.EmblemMoves.find(kind->Rank) : world.EmblemMoves.end();
    const bool fits = material && target != material && !material->IsLocked && !target->IsLocked &&
                      !hero.IsInAnySet(from) && target->Stones == 0 &&
                      world.Items.at(material->Index).Place == kind->Place &&
                      world.Items.at(material->Index).Rank <= kind->Rank;
    const uint64_t emblems = material ? material->Emblems : 0;
    if (!fits || price == world.EmblemMoves.end() ||
        !Spend(*session.Playing, price->second.first, price->second.second)) {
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
        return session.Send(answer);
    }
    const List<OwnedItem> before = hero.Items;
    hero.Remove(from);
    TellOfBag(*session.Playing, before);
    OwnedItem& changed = *hero.Find(to);
    changed.Emblems = emblems;
    answer.stIteminfo = changed.Record();
    session.Send(answer);
    if (hero.IsWearing(to)) TellNewStats(*session.Playing, world);
}

static const Answers<ListEmblems> requestsWhileLoading(Stage::Loading);
static const Answers<ChangeEmblemSlots, EngraveEmblem, JoinEmblems, MoveEmblems> requestsWhilePlaying(Stage::Playing);

} // namespace Server
