// Enhancing equipment with stones, one step at a time.
#include "protocol/EnhancingTerms.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Quests.h"
#include "server/Feature.h"
#include "server/items/Bag.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"

namespace Server {

namespace {
// What the table says about an attempt.
struct EnhancementKind {
    // The terms of a single attempt as the table has them, without regard to protection.
    // Plan::Terms works out those that apply to the player.
    EnhancingTerms OfTable;
    int ResetTo = 0; // the step of the item after it was reset or damaged
};
struct Enhancements {
    // What matters is whether "UpgradeLimit" is defined at all; its value is used for nothing else
    // here.
    explicit Enhancements(const World& world) : HasHighSteps(world.Define("UpgradeLimit", Missing) != Missing) {
        for (const Table::Row& row : world.ClientTable("ItemEnchantInfo").Rows())
            All[{row.Int("group"), row.Int("rank"), row.Int("step")}] = {
                .OfTable = {.Coins = row.Int("price"),
                            .Charms = row.Int("charms"),
                            .Chances = {.Rises = row.Int("rises"),
                                        .RisesMore = row.Int("risesMore"),
                                        .Kept = row.Int("kept"),
                                        .Lowered = row.Int("lowered"),
                                        .Reset = row.Int("reset"),
                                        .Broken = row.Int("broken"),
                                        .Damaged = row.Int("damaged")}},
                .ResetTo = row.Int("resetTo")};
    }
    // The attempt to change the item by one step; null when these stones can't do that.
    const EnhancementKind* For(const ItemKind& stones, const ItemKind& kind, const OwnedItem& item) const {
        // Stones that lower an item can't be used at step 0, and the others can't at the highest
        // step for the item's rank.
        const bool falls = stones.Stones() == EnchantGroup::Lowers;
        const bool isAtEnd = falls ? item.Step == 0 : item.Step >= Limits::HighestStep(kind.Rank, HasHighSteps);
        if (!kind.IsWorn || item.IsDamaged || isAtEnd) return nullptr;
        // Items of rank 0 use the ring group of the stones if these have one; in all other cases
        // the ordinary group counts.
        const int group = kind.Rank == 0 && stones.RingStones() != 0 ? stones.RingStones() : stones.Stones();
        // An item at step 5 is looked up under 6, whether the stones would raise it to 6 or lower
        // it to 4.
        const auto found = All.find({group, kind.Rank, item.Step + 1});
        return found == All.end() ? nullptr : &found->second;
    }
    // By the stones' group, the item's rank and one more than its step. Clients look there also for stones that lower
    // it.
    std::map<std::array<int, 3>, EnhancementKind> All;
    static constexpr int Missing = -1;
    bool HasHighSteps;
};
const OwnedItem* CharmsOf(Hero& hero, const World& world) {
    return FreeItemFor(hero, world, ItemDetailType::EnchantStorn_Lucky);
}
// At least one free charm must be in the bag even if none are needed, since without it there is no
// index to count by.
bool HasCharms(Hero& hero, const World& world, int needed) {
    const OwnedItem* charms = CharmsOf(hero, world);
    return charms && CountFree(hero, charms->Index) >= needed;
}

// Items that are to be enhanced with one stone each, and what all of that costs.
struct Plan {
    // Item points into the hero's bag. Nothing may be added to the bag or removed from it between
    // Plan::Add and the last Attempt, or the pointer may lead to another item or to none.
    struct Try {
        OwnedItem* Item = nullptr;
        EnhancingChances Chances;
        int ResetTo = 0; // see EnhancementKind
    };
    Plan(GameServer& server, Hero& owner, OwnedItem& stones, bool isProtected)
        : Where(server), Owner(owner), Stones(stones), IsProtected(isProtected) {}
    // What one attempt costs and can bring now.
    EnhancingTerms Terms(const EnhancementKind& step) const {
        return TermsOf({.OfTable = step.OfTable, .IsProtected = IsProtected});
    }
    // Returns false when the stones can't enhance the item.
    bool Add(OwnedItem& item) {
        // A refused item leaves the plan unchanged, so a caller can either give up or go on with
        // the next one. Price and Charms are sums over all accepted items: two items that need 3
        // charms each make 6.
        const World& world = Where.world;
        const ItemKind& kind = world.Items.at(item.Index);
        const EnhancementKind* step = world.Of<Enhancements>().For(world.Items.at(Stones.Index), kind, item);
        if (!step) return false;
        const EnhancingTerms terms = Terms(*step);
        Tries.Add({&item, terms.Chances, step->ResetTo});
        Price += static_cast<int>(terms.Coins);
        Charms += terms.Charms;
        return true;
    }
    // Call this after the last Add, since it judges the sum of the charms and the step of each
    // item. One item at or above UnprotectedFrom is enough to deny protection for the whole plan.
    bool CanProtect() const {
        const int group = Where.world.Items.at(Stones.Index).Stones();
        const auto isTooHigh = [](const Try& attempt) { return attempt.Item->Step >= Limits::UnprotectedFrom; };
        return CharmsServe(Stones.Index, group) && std::ranges::none_of(Tries, isTooHigh) &&
               HasCharms(Owner, Where.world, Charms);
    }
    GameServer& Where;
    Hero& Owner;
    OwnedItem& Stones;
    bool IsProtected;
    List<Try> Tries;
    int Price = 0;
    int Charms = 0; // only for players who protect their items
};
// Keeps by value what is needed after the attempts, when broken items are gone and the pointers of
// the plan may be stale.
struct Outcome {
    uint64_t Item = 0;
    int Kind = 0;   // the item's index
    int Result = 0; // a result code for the client
    int Step = 0;   // the item's new step
};
} // namespace

// Makes one draw and walks through the possible results, changing the item on the way. A broken
// item is only reported, as CarryOut still needs to read it before removing it.
static int Attempt(const Player& player, int group, const Plan::Try& attempt) {
    const EnhancingChances& chances = attempt.Chances;
    // The factor 1.0 makes this a division of fractions; with integers, a chance below certainty
    // would become 0.
    const double success = 1.0 * chances.Success() / chances.Certain;
    int drawn = player.DrawTry(success, chances.Certain).Number;
    // Each call takes its chance off the drawn number, and the first to bring it to 0 or below
    // wins. If Rises is 300 and RisesMore 100, a drawn 350 leaves 50 after the first and -50 after
    // the second, so the item rises by two. The calls must therefore stay in sequence, and none
    // may be made twice.
    const auto comes = [&drawn](int chance) {
        drawn -= chance;
        return drawn <= 0;
    };
    OwnedItem& item = *attempt.Item;
    if (group == EnchantGroup::Lowers) { // that is their success, so the table has its chance under "rises"
        if (!comes(chances.Rises)) return ENUM_ALL_ERROR_ENCHANT_FAIL;
        item.Step--;
        return SUCCESS;
    }
    if (comes(chances.Rises)) {
        item.Step++;
        return SUCCESS;
    }
    if (comes(chances.RisesMore)) {
        item.Step += 2;
        return SUCCESS;
    }
    if (comes(chances.Lowered)) {
        item.Step--;
        return ENUM_ALL_ERROR_ENCHANT_DOWN;
    }
    if (comes(chances.Reset)) {
        item.Step = attempt.ResetTo;
        return ENUM_ALL_ERROR_ENCHANT_RESET;
    }
    if (comes(chances.Broken)) return ENUM_ALL_ERROR_ENCHANT_DISTROY;
    // The chance named Kept needs no test of its own: whatever number is left over ends here.
    if (!comes(chances.Damaged)) return ENUM_ALL_ERROR_ENCHANT_FAIL; // nothing changes
    item.IsDamaged = true;
    item.Step = attempt.ResetTo;
    return ENUM_ALL_ERROR_ENCHANT_DAMAGE;
}

// Enhances the items and takes the price, the charms and the stones. The client itself removes the stones and broken
// items from its bag.
static List<Outcome> CarryOut(GameServer& server, Player& player, const Plan& plan) {
    // The order matters. The attempts and NoteLoss use pointers into the bag, so the stones are
    // used up only after the loop. The stones are in turn held by reference, so broken items are
    // removed after that, and by their unique number.
    const World& world = server.world;
    Hero& hero = *player.Self;
    const int group = world.Items.at(plan.Stones.Index).Stones();
    List<Outcome> outcomes;
    for (const Plan::Try& attempt : plan.Tries) {
        const int result = Attempt(player, group, attempt);
        const OwnedItem& item = *attempt.Item;
        if (result == ENUM_ALL_ERROR_ENCHANT_DISTROY) NoteLoss(hero, world, item);
        outcomes.Add({item.Unique, item.Index, result, item.Step});
    }
    // One stone for each attempt, whatever its result.
    UseUp(hero, plan.Stones, plan.Tries.Count());
    for (const Outcome& outcome : outcomes)
        if (outcome.Result == ENUM_ALL_ERROR_ENCHANT_DISTROY) hero.Remove(outcome.Item);
    Pay(player, Currency::Coins, plan.Price);
    // The charms are looked up again because the changes above may have moved them in the bag.
    if (plan.IsProtected && plan.Charms > 0) Spend(player, CharmsOf(hero, world)->Index, plan.Charms);
    return outcomes;
}
// The mission counts all attempts at once, failed ones included, while the goal is counted by the
// kind of each item. The kind comes from the outcome because a broken item is no longer in the
// bag.
static void CountTries(Player& player, const World& world, const List<Outcome>& outcomes) {
    CountMission(player, world, enum_Achievement_Goal::Item_Enchant_Try, outcomes.Count());
    for (const Outcome& outcome : outcomes) Count(player, world, GoalType::Enchant, outcome.Kind);
}

// All checks come before CarryOut, so a refused request costs nothing. Afterwards item and stones
// may be stale, which is why the answer is built from the outcomes.
static void Enhance(GameServer& server, Session& session, const CP_ItemEnchant& request) {
    const World& world = server.world;
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    OwnedItem* item = hero.Find(request.u64ItemUnique_Target);
    OwnedItem* stones = FreeStack(hero, request.u64ItemUnique_Material);
    SP_ItemEnchant answer;
    if (!item || !stones) return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_ITEM_ERROR);
    Plan plan(server, hero, *stones, request.bProtected != 0);
    if (!plan.Add(*item)) return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_IMPOSSIBLE);
    if (!CanPay(hero, Currency::Coins, plan.Price)) return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_MONEY);
    if (plan.IsProtected && !plan.CanProtect()) return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_PROTECT_DENIED);
    const List<Outcome> outcomes = CarryOut(server, player, plan);
    answer.iDetail = outcomes[0].Step;
    session.Send(answer, outcomes[0].Result);
    TellNewStats(player, world);
    CountTries(player, world, outcomes);
}

// Enhances all items of the request, or none if the stones, coins or charms aren't enough for all.
static void EnhanceMany(GameServer& server, Session& session, const CP_ITEMMULTIENCHANT& request) {
    const World& world = server.world;
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    SP_ITEMMULTIENCHANT answer;
    OwnedItem* stones = FreeStack(hero, request.u64ItemUnique_Material);
    if (!stones) return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_MATERIAL_ERROR);
    const bool lowers = world.Items.at(stones->Index).Stones() == EnchantGroup::Lowers;
    Plan plan(server, hero, *stones, request.bProtected);
    std::set<uint64_t> planned;
    for (uint64_t unique : request.u64ItemUniques) {
        OwnedItem* item = unique != 0 ? hero.Find(unique) : nullptr;
        // Empty places and items that the hero doesn't have are passed over, but an item that
        // can't be enhanced refuses the whole request.
        if (!item) continue;
        // The same item twice would be planned both times with the terms of its present step,
        // though the first attempt may change that.
        const bool isTwice = !planned.insert(unique).second;
        if (lowers || isTwice || !plan.Add(*item)) return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_IMPOSSIBLE);
    }
    if (planned.empty() || stones->Count < plan.Tries.Count())
        return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_LACK_MATERIAL);
    if (!CanPay(hero, Currency::Coins, plan.Price)) return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_MONEY);
    if (plan.IsProtected && !plan.CanProtect()) return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_LACK_MATERIAL);
    const List<Outcome> outcomes = CarryOut(server, player, plan);
    // The results follow the accepted items and not the places of the request: for A, 0, B the
    // answer has A at 0 and B at 1. That is why each item's number is sent along.
    for (int i = 0; i < outcomes.Count(); i++) {
        answer.u64ItemUniques[i] = outcomes[i].Item;
        answer.iResults[i] = outcomes[i].Result;
        answer.iDetails[i] = outcomes[i].Step;
    }
    session.Send(answer);
    TellNewStats(player, world);
    CountTries(player, world, outcomes);
}

// The plan is made only to add up the charms and is never carried out. Items that these stones
// can't enhance add nothing, and without stones the need stays 0.
static void CheckProtection(GameServer& server, Session& session, const CP_ITEM_CHECK_PROTECTED& request) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    int needed = 0;
    if (OwnedItem* stones = hero.Find(request.u64MaterialUniques)) {
        Plan plan(server, hero, *stones, true);
        for (uint64_t unique : request.u64ItemUniques)
            if (OwnedItem* item = unique != 0 ? hero.Find(unique) : nullptr) plan.Add(*item);
        needed = plan.Charms;
    }
    SP_ITEM_CHECK_PROTECTED answer;
    session.Send(answer, !CharmsOf(hero, world)            ? ENUM_ALL_ERROR_ITEM_CHECK_PROTECTED_INVEN
                         : !HasCharms(hero, world, needed) ? ENUM_ALL_ERROR_ITEM_CHECK_PROTECTED_COUNT
                                                           : SUCCESS);
}

static const Answers<Enhance, CheckProtection, EnhanceMany> requestsOfEnhancing(Stage::Playing);

} // namespace Server
