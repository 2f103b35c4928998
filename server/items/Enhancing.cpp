// Enhancing worn things with stones, one step at a time, and exchanging their options.
#include "protocol/EnhancingFee.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Quests.h"
#include "server/Feature.h"
#include "server/items/Bag.h"
#include "server/items/OptionKind.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"

namespace Server {

namespace {
// What an attempt to enhance costs and may bring; chances are parts of 10,000,000.
struct EnhancementKind {
    int Price = 0, Charms = 0; // what protects, if the player wants it
    int Rises = 0, Lowered = 0, Broken = 0, Damaged = 0;
    int DamagedTo = 0; // the step that is left then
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
    // For one more step on the item; null when the stones can't.
    const EnhancementKind* For(const ItemKind& stones, const ItemKind& kind, const OwnedItem& item) const {
        const auto found = All.find({stones.Stones(), kind.Rank, item.Step + 1});
        return found == All.end() ? nullptr : &found->second;
    }
    static int FeeFor(const EnhancementKind& step, const ItemKind& item) {
        return static_cast<int>(EnhancingFee(step.Price, item.Level));
    }
    std::map<std::array<int, 3>, EnhancementKind> All; // by group, rank and step to reach
};
struct DrawnOptions {
    struct Option {
        int Number = 0, Chance = 0; // in parts of 1,000,000
    };
    explicit DrawnOptions(const World& world) {
        for (const Table::Row& row : world.ClientTable("ItemCreationInfo").Rows())
            All[{row.Int("kind"), row.Int("rank")}].Add({row.Int("place"), row.Int("probability")});
    }
    std::map<std::array<int, 2>, List<Option>> All; // by kind and rank of the item
};

const OwnedItem* CharmsOf(Hero& hero, const World& world) {
    return hero.Items.Find([&](const OwnedItem& item) {
        return !item.IsLocked && world.Items.at(item.Index).Is(ItemDetailType::EnchantStorn_Lucky);
    });
}
} // namespace

static int Attempt(GameServer& server, OwnedItem& item, int group, const EnhancementKind& kind, bool isProtected) {
    // The outcomes share the numbers among them, one after the other.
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
    // The client takes the stone and the broken item out of its bag by itself.
    --stone->Count;
    const uint64_t usedUp = stone->Count == 0 ? stone->Unique : 0;
    if (charms && kind.Charms > 0) Spend(player, charms->Index, kind.Charms); // others may move up
    session.Send(answer);
    if (answer.iResult == ENUM_ALL_ERROR_ENCHANT_DISTROY) hero.Remove(request.u64ItemUnique_Target);
    if (usedUp != 0) hero.Remove(usedUp);
    SendStats(player, world);
    CountMission(player, world, enum_Achievement_Goal::Item_Enchant_Try);
    Count(player, world, Deed::Enhance, worn.Index);
}

namespace {
// Several items, each to be taken a step further with one of the same stones.
struct Tries {
    List<std::pair<OwnedItem*, const EnhancementKind*>> All;
    int Price = 0, Charms = 0;
    int WhyNot = SUCCESS; // one of them can't be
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

// All or none: the stones, coins and charms must do for every item.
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
    // The client takes these out of its bag by itself.
    stone->Count -= count;
    if (stone->Count == 0) gone.Add(stone->Unique);
    GiveMoney(player, -tries.Price, 0);
    if (charms && tries.Charms > 0) Spend(player, charms->Index, tries.Charms);
    session.Send(answer);
    for (uint64_t unique : gone) hero.Remove(unique);
    SendStats(player, world);
    CountMission(player, world, enum_Achievement_Goal::Item_Enchant_Try, count);
    for (int kind : kinds) Count(player, world, Deed::Enhance, kind);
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

namespace {
// The last exchange, until the client says what stays. The old options hold so long.
struct OptionDraws {
    uint64_t Item = 0;
    List<uint32_t> Drawn;
};
} // namespace

// Lines that stay as they are, which not every stone allows.
static std::set<int> LockedLines(const ItemKind& stones, const CP_StatChange_Result& request) {
    std::set<int> locked;
    if (!OptionStone::Keeps(stones.Stones())) return locked;
    for (int line : request.i32LockArray)
        if (line >= 0 && line < OwnedItem::OptionLines) locked.insert(line);
    return locked;
}
static uint32_t DrawLines(GameServer& server, OwnedItem item, const List<DrawnOptions::Option>& options,
                          const std::set<int>& locked) {
    for (int line = 0; line < OwnedItem::OptionLines; line++) {
        const int option = server.chance.Draw(options, &DrawnOptions::Option::Chance).Number;
        if (!locked.contains(line)) item.SetOption(line, option);
    }
    return item.Options;
}

namespace {
// What is to be exchanged, with which stones, or why it can't be.
struct Exchange {
    const OwnedItem *Item = nullptr, *Stone = nullptr;
    const List<DrawnOptions::Option>* Options = nullptr; // that can come
    std::set<int> Locked;                                // lines
    int Draws = 1, Price = 0;                            // each draw takes a stone
    int WhyNot = SUCCESS;
};
} // namespace
static Exchange ExchangeFor(const World& world, Hero& hero, const CP_StatChange_Result& request) {
    constexpr int mostDraws = 10;
    constexpr int Trade = static_cast<int>(Item_Option::ITO_OptionTrade);
    const auto refuse = [](int why) { return Exchange{.WhyNot = why}; };
    Exchange wanted{.Item = hero.Find(request.ui32_ItemUnique), .Stone = hero.Find(request.ui32_MaterialUnique)};
    wanted.Draws = std::clamp(request.i32_Type - OptionDraw::Several, 1, mostDraws);
    if (!wanted.Item || !wanted.Stone || wanted.Stone->IsLocked || wanted.Stone->Count < wanted.Draws)
        return refuse(ENUM_ALL_ERROR_FAILED);
    const ItemKind &kind = world.Items.at(wanted.Item->Index), &stones = world.Items.at(wanted.Stone->Index);
    const auto& kinds = world.Of<DrawnOptions>().All;
    const auto options = kinds.find({OptionKind(kind), kind.Rank});
    if (options == kinds.end() || !stones.Stats.contains(Trade)) return refuse(ENUM_ALL_ERROR_FAILED);
    const bool isOfHighRank = kind.Rank >= OptionStone::FirstHighRank;
    const bool isForHighRanks = stones.Stones() >= OptionStone::HighPlain;
    if (isOfHighRank != isForHighRanks) return refuse(ENUM_ALL_ERROR_STATCHANGE_RESULT_ITEM_RANK);
    wanted.Options = &options->second;
    wanted.Locked = LockedLines(stones, request);
    wanted.Price = stones.Stat(Trade, static_cast<int>(wanted.Locked.size())) * wanted.Draws;
    if (hero.Money < wanted.Price) return refuse(ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    // What is drawn already waits for a choice first, wherever the next draw is asked for.
    const OptionDraws& last = hero.Of<OptionDraws>();
    const bool isChoosing = !last.Drawn.Empty() && hero.Find(last.Item);
    return isChoosing ? refuse(ENUM_ALL_ERROR_STATCHANGE_RESULT_CHECK) : wanted;
}
static void ExchangeOptions(GameServer& server, Session& session, const CP_StatChange_Result& request) {
    Player& player = *session.Playing;
    SP_StatChange_Result answer;
    answer.ui32_ItemUnique = request.ui32_ItemUnique;
    answer.ui32_MaterialUnique = request.ui32_MaterialUnique;
    const Exchange wanted = ExchangeFor(server.world, *player.Self, request);
    if (wanted.WhyNot != SUCCESS) return session.Send(answer, wanted.WhyNot);
    OptionDraws& last = player.Self->Of<OptionDraws>();
    last = {wanted.Item->Unique, {}};
    for (int draw = 0; draw < wanted.Draws; draw++) {
        last.Drawn.Add(DrawLines(server, *wanted.Item, *wanted.Options, wanted.Locked));
        answer.iStatIndex[draw] = last.Drawn.Last();
    }
    GiveMoney(player, -wanted.Price, 0);
    HandIn(player, wanted.Stone->Unique, wanted.Draws);
    session.Send(answer, SUCCESS);
}

static void ChooseOptions(GameServer& server, Session& session, const CP_StatChange_Choice& request) {
    using namespace OptionChoice;
    Hero& hero = *session.Playing->Self;
    OptionDraws& last = hero.Of<OptionDraws>();
    OwnedItem* item = request.ui32_ItemUnique == last.Item ? hero.Find(last.Item) : nullptr;
    SP_StatChange_Choice answer;
    answer.ui32_ItemUnique = request.ui32_ItemUnique;
    const int draw = request.iType - TakeNew;
    if (!item || (request.iType != KeepOld && !last.Drawn.Has(draw)))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    if (request.iType != KeepOld) item->Options = last.Drawn[draw];
    last = {};
    session.Send(answer);
    SendStats(*session.Playing, server.world);
}
// Who has left in the middle of it goes on choosing.
static void TellOpenChoice(GameServer&, Session& session, const CP_StatChange_Init&) {
    Hero& hero = *session.Playing->Self;
    const OptionDraws& last = hero.Of<OptionDraws>();
    SP_StatChange_Result answer;
    if (!last.Drawn.Empty() && hero.Find(last.Item)) {
        answer.i32_Result = ENUM_ALL_ERROR_STATCHANGE_RESULT_CHECK;
        answer.ui32_ItemUnique = last.Item;
        for (int draw = 0; draw < last.Drawn.Count(); draw++) answer.iStatIndex[draw] = last.Drawn[draw];
    }
    session.Send(answer);
}
static const Answers<ChooseOptions, TellOpenChoice> choices(Stage::Playing);

static const Answers<Enhance, CheckProtection, ExchangeOptions, EnhanceMany> requestsOfEnhancing(Stage::Playing);

} // namespace Server
