// What happens when a player uses an item.
#include "protocol/Items.h"
#include "protocol/LevelPay.h"
#include "protocol/Limits.h"
#include "protocol/World.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Quests.h"
#include "protocol/enums/Shops.h"
#include "server/CharacterPlaces.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/castles/Siege.h"
#include "server/dungeons/Places.h"
#include "server/events/Events.h"
#include "server/field/Blessings.h"
#include "server/field/Villains.h"
#include "server/growth/DivineNature.h"
#include "server/growth/MonsterBook.h"
#include "server/growth/Pieces.h"
#include "server/growth/SkillState.h"
#include "server/items/LastingItems.h"
#include "server/items/LostItems.h"
#include "server/items/Making.h"
#include "server/items/Packages.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"
#include "server/shops/CashShop.h"

namespace Server {

// How much life or energy a potion gives the hero, with what his skills add.
static int GainFrom(const ItemKind& kind, Item_Option option, Effect more, const Hero& hero, const World& world) {
    const int gain = kind.Stat(static_cast<int>(option));
    return gain > 0 ? gain + hero.MoreFromItems(world, more) : 0;
}

// Opens an item that works like a draw of the cash shop. The client knows such draws by numbers of their own
// (NumberOfDraw).
static void DrawWithItem(GameServer& server, Session& session, OwnedItem& item, int) {
    const World& world = server.world;
    const int group = world.Items.at(item.Index).Special;
    const auto same = std::find_if(world.InCashShop.begin(), world.InCashShop.end(), [group](const auto& goods) {
        return goods.second.Draw == group && goods.second.Times == 1;
    });
    if (same == world.InCashShop.end()) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE);
    AnswerUse(session, item, 1);
    DrawFor(server, session, NumberOfDraw(GachaType{same->second.Kind}), same->second);
}

// Turns vouchers into silver, rubies or coins.
static void CashVouchers(GameServer& server, Session& session, OwnedItem& voucher, int count) {
    Player& player = *session.Playing;
    const ItemKind& kind = server.world.Items.at(voucher.Index);
    AnswerUse(session, voucher, count);
    if (kind.Is(ItemDetailType::Coupon_Silver))
        GiveSilver(player, kind.Special * count);
    else if (kind.Is(ItemDetailType::Coupon_Gold))
        GiveRubies(player, kind.Special * count);
    else
        GiveMoney(player, int64_t{kind.Special} * count, 0);
}

static void OpenCharacterPlace(GameServer& server, Session& session, OwnedItem& ticket, int) {
    CharacterPlaces& places = server.accounts.Of(session.Account).Shared.Of<CharacterPlaces>();
    if (places.Count() >= CharacterPlaces::Most) return RefuseUse(session, ticket, ENUM_ALL_ERROR_ITEM_USE_NOT_USE);
    places.Opened++;
    AnswerUse(session, ticket, 1);
}

// Notes about a monster count as some kills of it in the monster book.
static void ReadHuntingNotes(GameServer& server, Session& session, OwnedItem& notes, int count) {
    const int npc = server.world.Items.at(notes.Index).Special;
    AnswerUse(session, notes, count);
    CountKills(*session.Playing, server.world, npc, Limits::KillsInNotes * count);
}

// Gives experience with which guardians can grow.
static void EatGuardianPills(GameServer& server, Session& session, OwnedItem& pills, int count) {
    const ItemKind& kind = server.world.Items.at(pills.Index);
    AnswerUse(session, pills, count);
    GivePetExp(session, kind.Stat(static_cast<int>(Item_Option::ITO_Suho_EXPGetItem)) * count);
}

// Uses only as many talismans as the player has room for their points.
static void UseBlessing(GameServer& server, Session& session, OwnedItem& talismans, int count) {
    Player& player = *session.Playing;
    const int points = server.world.Items.at(talismans.Index).Stat(OtherStat::Blessing);
    const int fitting = std::min(count, (Limits::Blessing - player.Self->Of<Blessing>().Points) / points);
    if (fitting == 0) return RefuseUse(session, talismans, ENUM_ALL_ERROR_ITEM_USE_NOT_USE);
    AnswerUse(session, talismans, fitting);
    GiveBlessing(player, points * fitting);
}
static void UseRestoreCharms(GameServer&, Session& session, OwnedItem& charms, int count) {
    session.Playing->Self->Of<MoreRestores>().Left += count;
    AnswerUse(session, charms, count);
}

static void EatPill(GameServer& server, Session& session, OwnedItem& pill, int) {
    if (!EatForGood(*session.Playing, server.world, pill.Index))
        return RefuseUse(session, pill, ENUM_ALL_ERROR_ITEM_USE_NOT_USE);
    AnswerUse(session, pill, 1);
}

// For certificates that stand for a certain transform, guardian or eight stone.
template <GachaType certified>
static void CashIn(GameServer& server, Session& session, OwnedItem& paper, int) {
    const int piece = server.world.Items.at(paper.Index).Special;
    AnswerUse(session, paper, 1);
    // Shown before any collection that the piece completes.
    if (certified != DrawOfEightStones) ShowGift(session, certified, piece);
    KeepPiece(server, session, certified, piece);
}

// Items of the story only work when a quest asks for them at this place, so that players don't waste them.
static void UseForQuest(GameServer& server, Session& session, OwnedItem& thing, int) {
    const World& world = server.world;
    Player& player = *session.Playing;
    const int index = thing.Index;
    if (!IsWaitedFor(*player.Self, world, GoalType::Use, index))
        return RefuseUse(session, thing, ENUM_ALL_ERROR_ITEM_USE_NOT_USE);
    AnswerUse(session, thing, 1);
    Field& field = server.FieldOf(session);
    field.SetDown(player, index);
    Count(player, world, GoalType::Use, index);
    field.ShowDeeds(player);
}

// Gives throws for the event's board game, or points for its match. Players get such items in the event's exchange.
static void PlayForEvent(GameServer& server, Session& session, OwnedItem& thing, int count) {
    enum { ForNone, ForBoard, ForMatch };
    constexpr int ThrowsOfOne = 3, PointsOfOne = 100;
    const int use = server.world.Items.at(thing.Index).Special;
    if (use == ForNone) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE);
    AnswerUse(session, thing, count);
    if (use == ForBoard) AddBoardThrows(session, count * ThrowsOfOne);
    if (use == ForMatch) AddMatchPoints(session, count * PointsOfOne);
}

static void ReadRecipe(GameServer& server, Session& session, OwnedItem& scroll, int) {
    const int reason = LearnDish(*session.Playing, server.world, server.world.Items.at(scroll.Index).Special);
    if (reason != SUCCESS) return RefuseUse(session, scroll, reason);
    AnswerUse(session, scroll, 1);
}

// The price for resetting stats or skills: what ten minutes of hunting bring.
static int64_t PriceOfAnotherWay(int level) {
    constexpr int Minutes = 10;
    return level < Limits::PaidResetsFrom ? 0 : CoinsOfHunting(level, Minutes);
}

// Items that affect their user, such as potions, charms, scrolls and books.
namespace {
struct OwnUse {
    const ItemKind& Kind;
    int Hp, Mp;
    bool Lasts; // whether the item has a lasting effect

    OwnUse(const ItemKind& kind, const Hero& hero, const World& world)
        : Kind(kind), Hp(GainFrom(kind, Item_Option::ITO_HP_RECOVERY, Effect::LifeFromItems, hero, world)),
          Mp(GainFrom(kind, Item_Option::ITO_MP_RECOVERY, Effect::EnergyFromItems, hero, world)),
          Lasts(world.Of<LastingItems>().All.contains(kind.Index)) {}

    bool DoesAnything(const Hero& hero, const World& world) const {
        using enum ItemDetailType;
        const bool leads = Kind.Is(Teleport_Charm) || Kind.Is(Request_Scroll);
        const bool forgets = Kind.Is(StatReset) || Kind.Is(SkillReset) || Kind.Is(SkillLearnReset);
        return Kind.IsUsed && (Hp != 0 || Mp != 0 || Kind.Buff() != 0 || Lasts || leads || forgets ||
                               hero.CanLearn(world, Kind.Teaches()));
    }
    bool IsForSieges() const {
        return Kind.Buff() == static_cast<int>(enum_CastleItemBuff::Attack) ||
               Kind.Buff() == static_cast<int>(enum_CastleItemBuff::Defense);
    }
    int64_t Fee(const Hero& hero) const {
        const bool isPaid = Kind.Is(ItemDetailType::StatReset) || Kind.Is(ItemDetailType::SkillReset);
        return isPaid ? PriceOfAnotherWay(hero.Level) : 0;
    }
};
} // namespace

static int WhyNotUsed(const World& world, Player& player, const OwnUse& use) {
    Hero& hero = *player.Self;
    if (!use.DoesAnything(hero, world)) return ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE;
    using enum ItemDetailType;
    const bool isWasted = (use.Kind.Is(StatReset) && hero.Spent == decltype(hero.Spent){}) ||
                          (use.Kind.Is(SkillReset) && PointsInSkills(hero) == 0) ||
                          (use.Kind.Is(SkillLearnReset) && hero.Trained.empty()) ||
                          (use.IsForSieges() && hero.Map != CastleMap);
    if (isWasted) return ENUM_ALL_ERROR_ITEM_USE_NOT_USE;
    if (hero.Money < use.Fee(hero)) return ENUM_ALL_ERROR_PLAYER_MONEY_LACK;
    const int noPotions = world.Maps.at(hero.Map).ReasonAgainstPotions;
    if (noPotions != SUCCESS && (use.Kind.Is(HEALTHPOTION) || use.Kind.Is(MANAPOTION))) return noPotions;
    return use.Kind.ReuseMs != 0 && player.Now < player.UsableAt[use.Kind.Kind] ? ENUM_ALL_ERROR_ITEM_USE_COOL_TIME
                                                                                : SUCCESS;
}

// Ends buffs of the same group: a new one replaces them.
static void EndOthersOfGroup(Player& player, const World& world, const ItemKind& kind) {
    if (kind.Group == 0) return;
    std::map<int, int64_t>& buffs = player.Self->Buffs;
    for (const auto& [index, other] : world.Items)
        if (other.Group == kind.Group && other.Buff() != kind.Buff() && buffs.contains(other.Buff()))
            buffs[other.Buff()] = player.Now;
}

// Everything that the item teaches or resets, and its lasting effect.
static void LearnOrForget(Player& player, const World& world, const OwnUse& use) {
    using enum ItemDetailType;
    const ItemKind& kind = use.Kind;
    if (kind.Teaches() != 0) LearnSkill(player, world, kind.Teaches());
    if (use.Lasts) BeginEffect(player, world, kind.Index);
    if (kind.Is(StatReset)) SendStats(player, world);
    if (kind.Is(SkillReset)) ForgetSkills(player, world);
    if (!kind.Is(SkillLearnReset)) return;
    GiveTraining(player, ForgetTraining(*player.Self, world));
    SendStats(player, world);
}

// The place to which a charm takes its user, by the client's number for it. Null when he can't go there.
static const WarpKind* WayOfCharm(const World& world, Hero& hero, int warp) {
    const auto way = world.Warps.find(warp);
    const bool isKnown = way != world.Warps.end() && world.Maps.contains(way->second.Map);
    return isKnown && !IsExiled(hero) ? &way->second : nullptr;
}
// Accepts the request on a scroll and returns SUCCESS, or returns why not.
static int TakeRequestOf(const ItemKind& scroll, Player& player, const World& world) {
    const auto request = world.Requests.find(scroll.Special);
    return request == world.Requests.end() ? int{ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE}
                                           : TakeRequest(player, world, request->second);
}

// Tells everybody who sees the player, and counts the use for missions and quests.
static void TellOfUse(GameServer& server, Player& player, const ItemKind& kind) {
    SP_ItemUse_Appear news;
    news.uFieldUnique = player.Id;
    news.iItemID = kind.Index;
    server.FieldOf(player.Link).TellAbout(player.Id, news);
    CountMission(player, server.world, enum_Achievement_Goal::Item_Use);
    Count(player, server.world, GoalType::Use, kind.Index);
}
static void UseOnOneself(GameServer& server, Session& session, OwnedItem& item, int warp) {
    const World& world = server.world;
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    const ItemKind& kind = world.Items.at(item.Index);
    const OwnUse use(kind, hero, world);
    const bool isCharm = kind.Is(ItemDetailType::Teleport_Charm), isScroll = kind.Is(ItemDetailType::Request_Scroll);
    if (const int reason = WhyNotUsed(world, player, use); reason != SUCCESS) return RefuseUse(session, item, reason);
    const WarpKind* const way = isCharm ? WayOfCharm(world, hero, warp) : nullptr;
    if (isCharm && !way) return RefuseUse(session, item, ENUM_ALL_ERROR_WARP_FAILED_ERROR);
    const int taken = isScroll ? TakeRequestOf(kind, player, world) : int{SUCCESS};
    if (taken != SUCCESS) return RefuseUse(session, item, taken);
    Pay(player, Currency::Coins, use.Fee(hero));
    if (kind.Is(ItemDetailType::StatReset)) ForgetStats(hero);
    // The pause is 10% shorter than the client's, whose clock may run a little fast.
    if (kind.ReuseMs != 0) player.UsableAt[kind.Kind] = player.Now + kind.ReuseMs * 9 / 10;
    const HeroStats stats = hero.Stats(world);
    hero.Hp = std::min(stats.MaxHp, hero.Hp + use.Hp);
    hero.Mp = std::min(stats.MaxMp, hero.Mp + use.Mp);
    AnswerUse(session, item, 1);
    LearnOrForget(player, world, use);
    if (isScroll) ListRequests(session, world, world.Requests.at(kind.Special).Region);
    EndOthersOfGroup(player, world, kind);
    if (kind.Buff() != 0) server.FieldOf(session).PutBuff(player, kind.Buff(), player.Id);
    SendHealth(player);
    TellOfUse(server, player, kind);
    if (way) server.LoadMap(session, way->Map, way->To);
}

// What happens with items of each kind; a new kind needs a row here. Null: the item affects its user (UseOnOneself).
using UseOfThing = void (*)(GameServer& server, Session& session, OwnedItem& thing, int count);
static UseOfThing UseOf(const ItemKind& item) {
    using enum ItemDetailType;
    // These are of the same kind as things that affect their user.
    if (item.Stat(OtherStat::Blessing) != 0) return UseBlessing;
    if (item.Index == MoreRestores::Charm) return UseRestoreCharms;
    static const std::map<ItemDetailType, UseOfThing> uses{
        {Package_Item, OpenPackages},
        {Random_Box, OpenSurprises},
        {SummonBox, DrawWithItem},
        {Coin, CashVouchers},
        {Coupon_Copper, CashVouchers},
        {Coupon_Silver, CashVouchers},
        {Coupon_Gold, CashVouchers},
        {CharcterSlotAdd, OpenCharacterPlace},
        {MonsterBook_Counter, ReadHuntingNotes},
        {Suho_EXPGetItem, EatGuardianPills},
        {STATGAINER_PERMANENT, EatPill},
        {Recipe, ReadRecipe},
        {Quest_Item, UseForQuest},
        {Event_Event, PlayForEvent},
        {DungeonCharge, Places::ChargeDungeons},
        {DungeonCountCharge, Places::ChargeEntries},
        {Transform_Confirmation, CashIn<GachaType::TRANSFORM>},
        {Suho_Confirmation, CashIn<GachaType::SUHO>},
        {Eightstone_Confirmation, CashIn<DrawOfEightStones>},
    };
    const auto found = uses.find(ItemDetailType{item.Kind});
    return found == uses.end() ? nullptr : found->second;
}

static void UseItem(GameServer& server, Session& session, const CP_ItemUse& request) {
    const World& world = server.world;
    Player& player = *session.Playing;
    OwnedItem* item = player.Self->Find(request.u64ItemUnique);
    if (!item) {
        SP_ItemUse answer;
        answer.itemInfo.iIndex = request.ItemIndex;
        answer.itemInfo.i64unique = request.u64ItemUnique;
        return session.Send(answer, ENUM_ALL_ERROR_ITEM_USE_NOT_INVENTORY);
    }
    if (!player.IsAlive()) return RefuseUse(session, *item, ENUM_ALL_ERROR_ITEM_USE_NOT_ALIVE);
    const ItemKind& kind = world.Items.at(item->Index);
    const int count = std::clamp<int>(request.ItemCount, 1, item->Count);
    // Of packages the bag must have as many as the request says.
    if (kind.Is(ItemDetailType::Package_Item) && count != request.ItemCount)
        return RefuseUse(session, *item, ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE);
    const int warp = request.padding; // for charms: the place where the player wants to go
    if (const UseOfThing use = UseOf(kind))
        use(server, session, *item, count);
    else
        UseOnOneself(server, session, *item, warp);
}

static const Answers<UseItem> requestsOfUsing(Stage::Playing);

} // namespace Server
