// What happens when a player uses an item.
#include "protocol/Healing.h"
#include "protocol/Items.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Limits.h"
#include "protocol/Pauses.h"
#include "protocol/StateRules.h"
#include "protocol/World.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Quests.h"
#include "protocol/enums/Shops.h"
#include "server/CharacterPlaces.h"
#include "server/Feature.h"
#include "server/HuntingPay.h"
#include "server/Table.h"
#include "server/castles/Siege.h"
#include "server/dungeons/DungeonTimes.h"
#include "server/dungeons/Places.h"
#include "server/events/Events.h"
#include "server/field/Blessings.h"
#include "server/field/Deaths.h"
#include "server/field/Ways.h"
#include "server/growth/Guardians.h"
#include "server/growth/MonsterBook.h"
#include "server/growth/Pieces.h"
#include "server/growth/SkillState.h"
#include "server/items/LastingItems.h"
#include "server/items/Making.h"
#include "server/items/Packages.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"
#include "server/shops/CashShop.h"

namespace Server {

// Opens an item that works like a draw of the cash shop. The client knows such draws by numbers of their own
// (NumberOfDraw).
static void DrawWithItem(GameServer& server, Session& session, const OwnedItem& item, int) {
    const World& world = server.world;
    const int group = world.Items.at(item.Index).Contents();
    const auto same = std::find_if(world.InCashShop.begin(), world.InCashShop.end(), [group](const auto& goods) {
        return goods.second.Draw == group && goods.second.Times == 1;
    });
    if (same == world.InCashShop.end()) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE);
    if (!HasRoomForDraw(*session.Playing->Self, same->second))
        return RefuseUse(session, item, ENUM_ALL_ERROR_ITEM_PICKUP_INVENFULL_ERROR);
    AnswerUse(session, item, 1);
    DrawFor(server, session, NumberOfDraw(GachaType{same->second.Kind}), same->second);
}

// Turns vouchers into silver, rubies or coins.
static void CashVouchers(GameServer& server, Session& session, const OwnedItem& voucher, int count) {
    const ItemKind& kind = server.world.Items.at(voucher.Index);
    AnswerUse(session, voucher, count);
    const enum_CoinType money = kind.Is(ItemDetailType::Coupon_Silver) ? enum_CoinType::Free_Dia
                                : kind.Is(ItemDetailType::Coupon_Gold) ? enum_CoinType::Pay_Dia
                                                                       : enum_CoinType::Coin;
    GiveMoneyOf(*session.Playing, money, int64_t{kind.MoneyWorth()} * count);
}

static void OpenCharacterPlace(GameServer& server, Session& session, const OwnedItem& ticket, int) {
    CharacterPlaces& places = server.accounts.Of(session.Account).Shared.Of<CharacterPlaces>();
    if (places.Count() >= CharacterPlaces::Most) return RefuseUse(session, ticket, ENUM_ALL_ERROR_ITEM_USE_NOT_USE);
    places.Opened++;
    AnswerUse(session, ticket, 1);
}

// Notes about a monster count as some kills of it in the monster book.
static void ReadHuntingNotes(GameServer& server, Session& session, const OwnedItem& notes, int count) {
    const int npc = server.world.Items.at(notes.Index).Special;
    AnswerUse(session, notes, count);
    CountKills(*session.Playing, server.world, npc, Limits::KillsInNotes * count);
}

// Gives experience with which guardians can grow.
static void EatGuardianPills(GameServer& server, Session& session, const OwnedItem& pills, int count) {
    const ItemKind& kind = server.world.Items.at(pills.Index);
    AnswerUse(session, pills, count);
    GivePetExp(session, kind.Stat(static_cast<int>(Item_Option::ITO_Suho_EXPGetItem)) * count);
}

// Uses only as many talismans as the player has room for their points.
static void UseBlessing(GameServer& server, Session& session, const OwnedItem& talismans, int count) {
    Player& player = *session.Playing;
    const int points = server.world.Items.at(talismans.Index).Stat(OtherStat::Blessing);
    const int fitting = std::min(count, (Limits::Blessing - player.Self->Of<Blessing>().Points) / points);
    if (fitting == 0) return RefuseUse(session, talismans, ENUM_ALL_ERROR_ITEM_USE_NOT_USE);
    AnswerUse(session, talismans, fitting);
    GiveBlessing(player, points * fitting);
}
static void UseRestoreCharms(GameServer&, Session& session, const OwnedItem& charms, int count) {
    session.Playing->Self->Of<MoreRestores>().Left += count;
    AnswerUse(session, charms, count);
}

static void EatPill(GameServer& server, Session& session, const OwnedItem& pill, int) {
    if (!EatForGood(*session.Playing, server.world, pill.Index))
        return RefuseUse(session, pill, ENUM_ALL_ERROR_ITEM_USE_NOT_USE);
    AnswerUse(session, pill, 1);
}

// For certificates that stand for a certain transform, guardian or eight stone.
template <PieceKind certified>
static void CashIn(GameServer& server, Session& session, const OwnedItem& paper, int) {
    const int piece = server.world.Items.at(paper.Index).Special;
    AnswerUse(session, paper, 1);
    // Shown before any collection that the piece completes.
    ShowGift(session, certified, piece);
    TakeDrawn(server, session, certified, piece);
}

// Items of the story only work when a quest asks for them at this place, so that players don't waste them.
static void UseForQuest(GameServer& server, Session& session, const OwnedItem& thing, int) {
    const World& world = server.world;
    Player& player = *session.Playing;
    const int index = thing.Index;
    if (!IsWaitedFor(*player.Self, world, GoalType::Use, index))
        return RefuseUse(session, thing, ENUM_ALL_ERROR_ITEM_USE_NOT_USE);
    AnswerUse(session, thing, 1);
    Count(player, world, GoalType::Use, index);
}

// Gives throws for the event's board game, or points for its match. Players get such items in the event's exchange.
static void PlayForEvent(GameServer& server, Session& session, const OwnedItem& thing, int count) {
    enum { ForNone, ForBoard, ForMatch };
    const int use = server.world.Items.at(thing.Index).Special;
    if (use == ForNone) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE);
    AnswerUse(session, thing, count);
    BeginEventDay(server, session); // the client is told what he has together with the points of today
    if (use == ForBoard) AddBoardThrows(session, count * Limits::ThrowsOfItem);
    if (use == ForMatch) AddMatchPoints(session, count * Limits::PointsOfItem);
}

static void ReadRecipe(GameServer& server, Session& session, const OwnedItem& scroll, int) {
    const int reason = LearnDish(*session.Playing, server.world, server.world.Items.at(scroll.Index).Special);
    if (reason != SUCCESS) return RefuseUse(session, scroll, reason);
    AnswerUse(session, scroll, 1);
}

// --- Items that affect their user. Others see him use them, and the use counts for missions and quests.

static void TellOfUse(GameServer& server, Player& player, const ItemKind& kind) {
    SP_ItemUse_Appear news;
    news.uFieldUnique = player.Id;
    news.iItemID = kind.Index;
    server.FieldOf(player.Link).TellAbout(player.Id, news);
    CountMission(player, server.world, enum_Achievement_Goal::Item_Use);
    Count(player, server.world, GoalType::Use, kind.Index);
}

static void ReadSkillBook(GameServer& server, Session& session, const OwnedItem& book, int) {
    Player& player = *session.Playing;
    const ItemKind& kind = server.world.Items.at(book.Index);
    if (!player.Self->CanLearn(server.world, kind.Teaches()))
        return RefuseUse(session, book, ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE);
    AnswerUse(session, book, 1);
    LearnSkill(player, server.world, kind.Teaches());
    TellOfUse(server, player, kind);
}

static void ReadRequestScroll(GameServer& server, Session& session, const OwnedItem& scroll, int) {
    const World& world = server.world;
    Player& player = *session.Playing;
    const ItemKind& kind = world.Items.at(scroll.Index);
    const auto request = world.Requests.find(kind.Special);
    if (request == world.Requests.end()) return RefuseUse(session, scroll, ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE);
    if (const int reason = TakeRequest(player, world, request->second); reason != SUCCESS)
        return RefuseUse(session, scroll, reason);
    AnswerUse(session, scroll, 1);
    ListRequests(session, world, request->second.Region);
    TellOfUse(server, player, kind);
}

// warp: the client's number for the place where the player wants to go.
static void LeaveWithCharm(GameServer& server, Session& session, const OwnedItem& charm, int warp) {
    const World& world = server.world;
    Player& player = *session.Playing;
    const ItemKind& kind = world.Items.at(charm.Index);
    const auto way = world.Warps.find(warp);
    const bool isKnown = way != world.Warps.end() && world.Maps.contains(way->second.Map);
    if (!isKnown || !MayBeLed(player, server.world)) return RefuseUse(session, charm, ENUM_ALL_ERROR_WARP_FAILED_ERROR);
    AnswerUse(session, charm, 1);
    TellOfUse(server, player, kind);
    server.LoadMap(session, way->second.Map, way->second.To);
}

// Pills that take back what the player has chosen, so that he can choose anew. Those for stats and skills also cost
// coins.
static int64_t PriceOfAnotherWay(int level) {
    return level < Limits::PaidResetsFrom ? 0 : CoinsOfHunting(level, Limits::MinutesOfReset);
}
static void ResetStats(GameServer& server, Session& session, const OwnedItem& pill, int) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    const ItemKind& kind = server.world.Items.at(pill.Index);
    if (hero.Spent == decltype(hero.Spent){}) return RefuseUse(session, pill, ENUM_ALL_ERROR_ITEM_USE_NOT_USE);
    if (!Pay(player, Currency::Coins, PriceOfAnotherWay(hero.Level)))
        return RefuseUse(session, pill, ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    AnswerUse(session, pill, 1);
    ForgetStats(hero);
    TellNewStats(player, server.world);
    TellOfUse(server, player, kind);
}
static void ResetSkills(GameServer& server, Session& session, const OwnedItem& pill, int) {
    Player& player = *session.Playing;
    const ItemKind& kind = server.world.Items.at(pill.Index);
    if (PointsInSkills(*player.Self) == 0) return RefuseUse(session, pill, ENUM_ALL_ERROR_ITEM_USE_NOT_USE);
    if (!Pay(player, Currency::Coins, PriceOfAnotherWay(player.Self->Level)))
        return RefuseUse(session, pill, ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    AnswerUse(session, pill, 1);
    ForgetSkills(player, server.world);
    TellOfUse(server, player, kind);
}
static void ResetTraining(GameServer& server, Session& session, const OwnedItem& pill, int) {
    Player& player = *session.Playing;
    const ItemKind& kind = server.world.Items.at(pill.Index);
    if (player.Self->Trained.empty()) return RefuseUse(session, pill, ENUM_ALL_ERROR_ITEM_USE_NOT_USE);
    AnswerUse(session, pill, 1);
    ForgetTraining(*player.Self, server.world);
    TellTraining(player);
    SendStats(player, server.world);
    TellOfUse(server, player, kind);
}

static int64_t& UsableAt(Player& player, const ItemKind& kind) {
    return kind.ReuseGroup != 0 ? player.GroupsUsableAt[kind.ReuseGroup] : player.ItemsUsableAt[kind.Index];
}
// Returns SUCCESS, or why a potion or food can't be used here and now.
static int WhyNotNow(GameServer& server, Session& session, const ItemKind& kind) {
    Player& player = *session.Playing;
    const bool isPotion = IsPotion(ItemDetailType{kind.Kind});
    const bool worksOnlyInSieges = kind.Buff() == static_cast<int>(enum_CastleItemBuff::Attack) ||
                                   kind.Buff() == static_cast<int>(enum_CastleItemBuff::Defense);
    if (worksOnlyInSieges && player.Self->Map != CastleMap) return ENUM_ALL_ERROR_ITEM_USE_NOT_USE;
    const int noPotions = server.world.Maps.at(player.Self->Map).ReasonAgainstPotions;
    if (isPotion && noPotions != SUCCESS) return noPotions;
    if (isPotion && server.FieldOf(session).IsKeptFrom(StateRules::Potions, player.Self->Buffs))
        return ENUM_ALL_ERROR_ITEM_USE_DEBUFF_POTION;
    return player.Now < UsableAt(player, kind) ? ENUM_ALL_ERROR_ITEM_USE_COOL_TIME : SUCCESS;
}
// Potions, food and talismans: they give life or energy, a buff, or stats for a while.
static void Consume(GameServer& server, Session& session, const OwnedItem& thing, int) {
    const World& world = server.world;
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    const ItemKind& kind = world.Items.at(thing.Index);
    const int hp = hero.RestoredBy(kind, Item_Option::ITO_HP_RECOVERY, world);
    const int mp = hero.RestoredBy(kind, Item_Option::ITO_MP_RECOVERY, world);
    const bool lasts = world.Of<LastingItems>().All.contains(kind.Index);
    const bool doesAnything = hp != 0 || mp != 0 || kind.Buff() != 0 || lasts;
    if (!kind.IsUsed || !doesAnything) return RefuseUse(session, thing, ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE);
    if (const int reason = WhyNotNow(server, session, kind); reason != SUCCESS)
        return RefuseUse(session, thing, reason);
    UsableAt(player, kind) = player.Now + LeastPauseOfItem(kind.ReuseMs);
    hero.Restore(world, hp, mp);
    AnswerUse(session, thing, 1);
    BeginEffects(server, session, kind);
    SendHealth(player);
    TellOfUse(server, player, kind);
}

// What happens with items of each kind. A new kind needs a row here, unless it is something to eat or drink. `thing` is
// a copy, which stays as it was when the bag's own item is used up. Those that leave `count` out use one.
using UseOfThing = void (*)(GameServer& server, Session& session, const OwnedItem& thing, int count);
static UseOfThing UseOf(const ItemKind& item) {
    using enum ItemDetailType;
    // These are of the same kind as things to eat or drink.
    if (item.Stat(OtherStat::Blessing) != 0) return UseBlessing;
    if (item.Index == KnownItem::RestoreCharm) return UseRestoreCharms;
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
        {Skill_Book, ReadSkillBook},
        {Request_Scroll, ReadRequestScroll},
        {StatReset, ResetStats},
        {SkillReset, ResetSkills},
        {SkillLearnReset, ResetTraining},
        {Quest_Item, UseForQuest},
        {Event_Event, PlayForEvent},
        {DungeonCharge, Places::ChargeDungeons},
        {DungeonCountCharge, Places::ChargeEntries},
        {Transform_Confirmation, CashIn<PieceKind::Transforms>},
        {Suho_Confirmation, CashIn<PieceKind::Guardians>},
        {Eightstone_Confirmation, CashIn<PieceKind::EightStones>},
    };
    const auto found = uses.find(ItemDetailType{item.Kind});
    return found == uses.end() ? Consume : found->second;
}

static void UseItem(GameServer& server, Session& session, const CP_ItemUse& request) {
    const World& world = server.world;
    Player& player = *session.Playing;
    const OwnedItem* held = player.Self->Find(request.u64ItemUnique);
    if (!held) {
        SP_ItemUse answer;
        answer.itemInfo.iIndex = request.ItemIndex;
        answer.itemInfo.i64unique = request.u64ItemUnique;
        return session.Send(answer, ENUM_ALL_ERROR_ITEM_USE_NOT_INVENTORY);
    }
    const OwnedItem item = *held;
    if (const int reason = WhyNotUse(player, world); reason != SUCCESS) return RefuseUse(session, item, reason);
    const ItemKind& kind = world.Items.at(item.Index);
    const int count = std::clamp<int>(request.ItemCount, 1, item.Count);
    // Of packages the bag must have as many as the request says.
    if (kind.Is(ItemDetailType::Package_Item) && count != request.ItemCount)
        return RefuseUse(session, item, ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE);
    if (kind.Is(ItemDetailType::Teleport_Charm)) {
        const int warp = request.padding; // the record has no field for it
        return LeaveWithCharm(server, session, item, warp);
    }
    UseOf(kind)(server, session, item, count);
}

static const Answers<UseItem> requestsOfUsing(Stage::Playing);

} // namespace Server
