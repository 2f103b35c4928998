// Enhancing equipment with stones, one step at a time.
#include "protocol/EnhancingFee.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Quests.h"
#include "server/Feature.h"
#include "server/items/Bag.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"

namespace Server {

namespace {
// The price and the chances of an attempt. Chances are in ten-millionths.
struct EnhancementKind {
    int Price = 0, Charms = 0; // Charms: how many the player needs to protect the item
    int Rises = 0, Lowered = 0, Broken = 0, Damaged = 0;
    int DamagedTo = 0; // the step of the item after it was damaged
};
struct Enhancements {
    explicit Enhancements(const World& world) {
        for (const Table::Row& row : world.ClientTable("ItemEnchantInfo").Rows())
            All[{row.Int("group"), row.Int("rank"), row.Int("step")}] = {.Price = row.Int("price"),
                                                                         .Charms = row.Int("charms"),
                                                                         .Rises = row.Int("rises"),
                                                                         .Lowered = row.Int("lowered"),
                                                                         .Broken = row.Int("broken"),
                                                                         .Damaged = row.Int("damaged"),
                                                                         .DamagedTo = row.Int("resetTo")};
    }
    // The attempt to raise the item by one step; null when these stones can't do that.
    const EnhancementKind* For(const ItemKind& stones, const ItemKind& kind, const OwnedItem& item) const {
        const auto found = All.find({stones.Stones(), kind.Rank, item.Step + 1});
        return found == All.end() ? nullptr : &found->second;
    }
    static int FeeFor(const EnhancementKind& step, const ItemKind& item) {
        return static_cast<int>(EnhancingFee(step.Price, item.Level));
    }
    std::map<std::array<int, 3>, EnhancementKind> All; // by the stones' group, the item's rank and the step to reach
};
const OwnedItem* CharmsOf(Hero& hero, const World& world) {
    return FreeItemFor(hero, world, ItemDetailType::EnchantStorn_Lucky);
}
} // namespace

static int Attempt(GameServer& server, OwnedItem& item, int group, const EnhancementKind& kind, bool isProtected) {
    // One random number decides: each outcome has a range of numbers, one after the other.
    constexpr int Numbers = 10'000'000;
    const int luck = server.chance.Range(1, Numbers);
    int shared = kind.Rises;
    if (luck <= shared) {
        item.Step += group == EnchantGroup::Lowers ? -1 : 1;
        return SUCCESS;
    }
    if (isProtected) return ENUM_ALL_ERROR_ENCHANT_FAIL;
    shared += kind.Lowered;
    if (luck <= shared) {
        item.Step--;
        return ENUM_ALL_ERROR_ENCHANT_DOWN;
    }
    shared += kind.Broken;
    if (luck <= shared) return ENUM_ALL_ERROR_ENCHANT_DISTROY;
    shared += kind.Damaged;
    if (luck > shared) return ENUM_ALL_ERROR_ENCHANT_FAIL;
    item.IsDamaged = true;
    item.Step = kind.DamagedTo;
    return ENUM_ALL_ERROR_ENCHANT_DAMAGE;
}

static void Enhance(GameServer& server, Session& session, const CP_ItemEnchant& request) {
    const World& world = server.world;
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    OwnedItem* item = hero.Find(request.u64ItemUnique_Target);
    OwnedItem* stone = hero.Find(request.u64ItemUnique_Material);
    SP_ItemEnchant answer;
    if (!item || !stone || stone->IsLocked) return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_ITEM_ERROR);
    const ItemKind &worn = world.Items.at(item->Index), &stones = world.Items.at(stone->Index);
    const int group = stones.Stones();
    const EnhancementKind* found = world.Of<Enhancements>().For(stones, worn, *item);
    if (!found || !worn.IsWorn || item->IsDamaged || (group == EnchantGroup::Lowers && item->Step == 0))
        return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_IMPOSSIBLE);
    const EnhancementKind& kind = *found;
    const int fee = Enhancements::FeeFor(kind, worn);
    if (hero.Money < fee) return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_MONEY);
    const OwnedItem* charms = request.bProtected != 0 ? CharmsOf(hero, world) : nullptr;
    if (request.bProtected != 0 && (!charms || CountFree(hero, charms->Index) < kind.Charms))
        return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_PROTECT_DENIED);

    answer.iResult = Attempt(server, *item, group, kind, charms != nullptr);
    answer.iDetail = item->Step;
    if (answer.iResult == ENUM_ALL_ERROR_ENCHANT_DISTROY) NoteLoss(hero, world, *item);
    GiveMoney(player, -fee, 0);
    // The client itself removes the stone and a broken item from its bag.
    --stone->Count;
    const uint64_t usedUp = stone->Count == 0 ? stone->Unique : 0;
    // This may change the places of other items.
    if (charms && kind.Charms > 0) Spend(player, charms->Index, kind.Charms);
    session.Send(answer);
    if (answer.iResult == ENUM_ALL_ERROR_ENCHANT_DISTROY) hero.Remove(request.u64ItemUnique_Target);
    if (usedUp != 0) hero.Remove(usedUp);
    SendStats(player, world);
    CountMission(player, world, enum_Achievement_Goal::Item_Enchant_Try);
    Count(player, world, GoalType::Enchant, worn.Index);
}

namespace {
// Several items, each of which is to be enhanced with one stone of a stack.
struct Tries {
    List<std::pair<OwnedItem*, const EnhancementKind*>> All;
    int Price = 0, Charms = 0;
    int WhyNot = SUCCESS; // why one of the items can't be enhanced
};
Tries TriesOf(const World& world, Hero& hero, const ItemKind& stones, const CP_ITEMMULTIENCHANT& request) {
    Tries tries;
    std::set<uint64_t> given;
    for (uint64_t unique : request.u64ItemUniques) {
        OwnedItem* item = unique != 0 ? hero.Find(unique) : nullptr;
        if (!item) continue;
        const ItemKind& kind = world.Items.at(item->Index);
        const EnhancementKind* found = world.Of<Enhancements>().For(stones, kind, *item);
        const bool isTwice = given.contains(unique);
        if (!found || !kind.IsWorn || item->IsDamaged || stones.Stones() == EnchantGroup::Lowers || isTwice)
            return {.WhyNot = ENUM_ALL_ERROR_ENCHANT_IMPOSSIBLE};
        given.insert(unique);
        tries.All.Add({item, found});
        tries.Price += Enhancements::FeeFor(*found, kind);
        tries.Charms += found->Charms;
    }
    return tries;
}
} // namespace

// Enhances all items of the request, or none if the stones, coins or charms aren't enough for all.
static void EnhanceMany(GameServer& server, Session& session, const CP_ITEMMULTIENCHANT& request) {
    const World& world = server.world;
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    SP_ITEMMULTIENCHANT answer;
    OwnedItem* stone = hero.Find(request.u64ItemUnique_Material);
    if (!stone || stone->IsLocked) return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_MATERIAL_ERROR);
    const ItemKind& stones = world.Items.at(stone->Index);
    const Tries tries = TriesOf(world, hero, stones, request);
    const int count = tries.All.Count();
    if (tries.WhyNot != SUCCESS) return session.Send(answer, tries.WhyNot);
    if (count == 0 || stone->Count < count) return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_LACK_MATERIAL);
    if (hero.Money < tries.Price) return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_MONEY);
    const OwnedItem* charms = request.bProtected ? CharmsOf(hero, world) : nullptr;
    if (request.bProtected && (!charms || CountFree(hero, charms->Index) < tries.Charms))
        return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_LACK_MATERIAL);

    List<uint64_t> gone;
    List<int> kinds;
    for (int i = 0; i < count; i++) {
        const auto& [tried, kind] = tries.All[i];
        OwnedItem& item = *tried;
        kinds.Add(item.Index);
        answer.u64ItemUniques[i] = item.Unique;
        answer.iResults[i] = Attempt(server, item, stones.Stones(), *kind, charms != nullptr);
        answer.iDetails[i] = item.Step;
        if (answer.iResults[i] != ENUM_ALL_ERROR_ENCHANT_DISTROY) continue;
        NoteLoss(hero, world, item);
        gone.Add(item.Unique);
    }
    // The client itself removes these from its bag.
    stone->Count -= count;
    if (stone->Count == 0) gone.Add(stone->Unique);
    GiveMoney(player, -tries.Price, 0);
    if (charms && tries.Charms > 0) Spend(player, charms->Index, tries.Charms);
    session.Send(answer);
    for (uint64_t unique : gone) hero.Remove(unique);
    SendStats(player, world);
    CountMission(player, world, enum_Achievement_Goal::Item_Enchant_Try, count);
    for (int kind : kinds) Count(player, world, GoalType::Enchant, kind);
}

static void CheckProtection(GameServer& server, Session& session, const CP_ITEM_CHECK_PROTECTED& request) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    const OwnedItem *charms = CharmsOf(hero, world), *stone = hero.Find(request.u64MaterialUniques);
    int needed = 0;
    for (uint64_t unique : request.u64ItemUniques) {
        const OwnedItem* item = stone && unique != 0 ? hero.Find(unique) : nullptr;
        if (!item) continue;
        if (const EnhancementKind* step =
                world.Of<Enhancements>().For(world.Items.at(stone->Index), world.Items.at(item->Index), *item))
            needed += step->Charms;
    }
    SP_ITEM_CHECK_PROTECTED answer;
    session.Send(answer, !charms                                   ? ENUM_ALL_ERROR_ITEM_CHECK_PROTECTED_INVEN
                         : CountFree(hero, charms->Index) < needed ? ENUM_ALL_ERROR_ITEM_CHECK_PROTECTED_COUNT
                                                                   : SUCCESS);
}

static const Answers<Enhance, CheckProtection, EnhanceMany> requestsOfEnhancing(Stage::Playing);

} // namespace Server
