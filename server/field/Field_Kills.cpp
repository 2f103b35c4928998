// What a killed monster brings: experience, coins and items on the ground.
#include "server/field/Field.h"

#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/Limits.h"
#include "protocol/ThingsOnGround.h"
#include "protocol/World.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Maps.h"
#include "protocol/enums/Quests.h"
#include "server/castles/Castles.h"
#include "server/castles/Factions.h"
#include "server/castles/War.h"
#include "server/dungeons/Places.h"
#include "server/field/Blessings.h"
#include "server/field/KillPay.h"
#include "server/field/Villains.h"
#include "server/growth/MonsterBook.h"
#include "server/growth/Trials.h"
#include "server/items/Bag.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"
#include "server/social/Parties.h"
#include "tables/ResultCodes.h"

namespace Server {

void Field::LieDown(Npc& npc, const SP_Die& death, const std::string& slayer, int timesSooner) {
    npc.TakeOwnShape();
    npc.SlainBy = slayer;
    TellAbout(npc.Id, death);
    npc.SeenFalling.clear();
    for (Player* player : players)
        if (player->Seen.erase(npc.Id) > 0) npc.SeenFalling.insert(player->Id); // clients remove the body by themselves
    npc.Hp = 0;
    npc.ReturnsAt = !npc.Turns.Empty()          ? now + npc.Turns[npc.Turn].RestMs
                    : npc.Kind->ComesByItself() ? now + npc.Kind->RespawnMs / timesSooner
                                                : Never;
    npc.Target = nullptr;
}

namespace {
// One of those who have felled a monster together.
struct Slayer {
    Player* Who = nullptr;
    int Sharers = 1; // so many divide its coins and its experience, of which he gets a part; 0: he gets none of them
    KillPay Pay;
    int64_t Coins = 0; // that he has got
};
// Whoever has struck the last blow comes first, then those who win a raid with him, and the members of his party who
// have seen it fall.
List<Slayer> SlayersOf(const World& world, const OnMap::Npc& npc, Player& by) {
    GameServer& server = by.Link.server;
    List<Slayer> all{{.Who = &by}};
    const auto add = [&](const Session& other, int sharers) {
        Player* const who = other.Playing.get();
        if (!all.Find([&](const Slayer& one) { return one.Who == who; })) all.Add({.Who = who, .Sharers = sharers});
    };
    const bool isRaid = npc.Kind->IsBoss && Places::WinsRaidWith(by.Link, by.Link);
    if (isRaid) // each has used up a raid of his own, and is paid as if he were alone
        for (const Session* other : server.Players())
            if (Places::WinsRaidWith(by.Link, *other)) add(*other, 1);
    for (const Session* member : PlayingMembers(server, by.Link))
        if (npc.SeenFalling.contains(member->Playing->Id)) add(*member, 0);
    if (!isRaid && SharesThings(by.Link))
        for (Slayer& each : all) each.Sharers = all.Count();
    for (Slayer& each : all) each.Pay = PayForKill(*each.Who->Self, world, *npc.Kind, by.Clock(), HuntedBy::Player);
    return all;
}
int64_t PartOf(int64_t whole, int sharers) { // rounded up, so that nobody goes away empty-handed
    return (whole + sharers - 1) / sharers;
}

// Counts a kill for quests, requests and the missions of clans.
void CountForQuests(const List<Player*>& by, const World& world, const NpcKind& kind) {
    Count(by, world, GoalType::Kill, kind.Index);
    if (kind.LeadsKind != 0) Count(by, world, GoalType::Kill, kind.LeadsKind);
    Count(by, world, GoalType::TimeAttack, kind.Index);
}
// Counts it for his own missions, and whatever counts like these.
void CountForMissions(Player& by, const World& world, const NpcKind& kind, int64_t coins) {
    CountMission(by, world, enum_Achievement_Goal::Kill_Monster);
    if (kind.LooksLikeBoss) CountMission(by, world, enum_Achievement_Goal::Kill_Boss);
    CountMission(by, world, enum_Achievement_Goal::Get_Coin, static_cast<int>(coins));
}
} // namespace
void Field::Kill(Npc& npc, Player& by, const LastBlow& blow) {
    LieDown(npc, DeathOf(npc.Id, blow), by.Self->Name, by.Self->Of<Trial>().TimesSooner);
    if (!npc.Kind->ComesByItself()) NoteFall(npc, by.Self->Unique);
    if (const int power = PowerForFelling(*by.Self, npc.Kind->Index)) PutBuff(by, power, by.Id);
    PayKill(npc, by);
    if (map.IsDisputed(npc.At)) ServeFaction(by, Served::Monster);
}
void Field::PayKill(const Npc& npc, Player& by) {
    constexpr int Least = 80, Most = 120; // percent of its coins
    const NpcKind& kind = *npc.Kind;
    List<Slayer> all = SlayersOf(world, npc, by);
    const int blessed = SpendBlessing(by) ? SP_Dangun::MoreOfKill : 0;
    all[0].Pay.MoreDrops += blessed;
    for (const Slayer& each : all) DropItems(npc, by, *each.Who, each.Pay);

    const int64_t found = kind.Coins * chance.Range(Least, Most) / 100;
    List<Player*> players;
    for (Slayer& each : all) {
        Player& who = *each.Who;
        players.Add(&who);
        if (each.Sharers == 0) continue;
        const int most = all.Count() == 1 ? kind.Exp : ExpBesideOthers(world, kind, who.Self->Level);
        const int exp = std::min(most, static_cast<int>(PartOf(kind.Exp, each.Sharers)));
        // his blessing is worth as much as if he were alone
        if (&who == &by && exp > 0) each.Pay.MoreExp += blessed * most / exp;
        each.Coins = each.Pay.CoinsOf(PartOf(found, each.Sharers));
        GiveMoney(who, each.Coins, npc.Id);
        GiveExp(who, each.Pay.ExpOf(exp), world);
        GiveTraining(who, exp);
    }
    CountForQuests(players, world, kind);
    for (const Slayer& each : all) {
        CountForMissions(*each.Who, world, kind, each.Coins);
        CountKills(*each.Who, world, kind.Index, 1); // for the book of monsters
    }
}

// One item of a group in the client's table; 0 when the group is empty.
static int MemberOfGroup(const World& world, int group, Chance& chance) {
    std::vector<int> members;
    for (const Table::Row& member : world.ClientTable("DropItemGroup").Rows())
        if (member.Int("group") == group) members.push_back(member.Int("item"));
    return members.empty() ? 0 : chance.OneOf(members);
}
// An item from the lists that the client shows for a dungeon, without equipment and marks, which only its boss leaves.
// 0 outside of such dungeons.
static int DropOfPlace(const World& world, const Hero& hero, Chance& chance) {
    constexpr int OfGroup = 1;
    const Visit& visit = hero.Dungeon;
    if (!visit.Place || visit.Place->DropLists.Empty()) return 0;
    const auto isLeft = [&](const ItemKind& item) {
        return !item.IsWorn && item.Allows(ItemDeal::Trade) && item.IsFor(hero.Job);
    };
    std::vector<const Table::Row*> drops;
    for (const Table::Row& drop : world.ClientTable("DropItemInfo").Rows())
        if (visit.Place->DropLists.Contains(drop.Int("list")) &&
            (drop.Int("kind") == OfGroup || isLeft(world.Items.at(drop.Int("item")))))
            drops.push_back(&drop);
    if (drops.empty()) return 0;
    const Table::Row& found = *chance.OneOf(drops);
    return found.Int("kind") == OfGroup ? MemberOfGroup(world, found.Int("item"), chance) : found.Int("item");
}

// What a monster can leave for this character. If it has weapons for several classes, only those for his class.
static List<Drop> DropsFor(const World& world, const Hero& hero, const NpcKind& npc) {
    const auto isOwn = [&](const Drop& drop) { return world.Items.at(drop.Item).IsFor(hero.Job); };
    const auto isWeapon = [&](const Drop& drop) { return world.Items.at(drop.Item).IsWeapon(); };
    List<Drop> drops = npc.Drops;
    if (std::ranges::any_of(drops, [&](const Drop& drop) { return isWeapon(drop) && isOwn(drop); }))
        drops.RemoveAll([&](const Drop& drop) { return isWeapon(drop) && !isOwn(drop); });
    return drops;
}

// Lays an item on the ground, beside others if there is room.
void Field::LayDown(const Drop& drop, const Npc& npc, const Player& by) {
    constexpr int OwnedMs = 20'000, LiesMs = 120'000;
    GroundItem item;
    item.Kind = &world.Items.at(drop.Item);
    item.Count = chance.Range(drop.Least, drop.Most);
    item.At = npc.At;
    for (int tries = 0; tries < 8; tries++) {
        Spot spot{npc.At.X + chance.Range(-1, 1), npc.At.Y + chance.Range(-1, 1)};
        const bool isTaken = std::ranges::any_of(items, [&](const auto& other) { return other.second.At == spot; });
        if (map.IsWalkable(spot) && !isTaken) item.At = spot;
    }
    item.Owner = by.Id;
    item.GoneAt = now + LiesMs;
    item.FreeAt = now + OwnedMs;
    const uint32_t id = nextId++;
    items[id] = item;
    for (Player* player : players)
        if (Sees(*player, item.At) && player->Seen.insert(id).second) Show(*player, id, item, &npc);
}

void Field::DropItems(const Npc& npc, const Player& by, const Player& to, const KillPay& pay) {
    constexpr int PercentOfPlace = 15;
    const Hero& hero = *to.Self;
    List<Drop> drops = DropsFor(world, hero, *npc.Kind);
    if (&to != &by)
        drops.RemoveAll([&](const Drop& drop) { return !IsNeeded(hero, world, drop.Item); });
    else if (const int item = DropOfPlace(world, hero, chance))
        drops.Add({item, PercentOfPlace, 1, 1});
    for (const Drop& wanted : DropsForQuests(hero, world, npc.Kind->Index)) {
        const auto isIt = [&](const auto& item) {
            return item.second.Kind->Index == wanted.Item && item.second.Owner == to.Id;
        };
        // while such an item lies there, no second one falls, or there would be more than the quest asks for
        if (!std::ranges::any_of(items, isIt)) drops.Add(wanted);
    }
    for (const Drop& drop : drops)
        if (pay.Leaves(drop, chance)) LayDown(drop, npc, to);
}

// --- Picking things up

int Field::WhyNotPickUp(const Player& player, uint32_t id) const {
    constexpr int Reach = Limits::PickUpReach + 1; // one tile more, since the player may have walked on
    const auto found = items.find(id);
    if (found == items.end() || !player.IsAlive()) return ENUM_ALL_ERROR_PICKUP_ITEM_FIELD_UNIQUE;
    const GroundItem& item = found->second;
    if (item.At.StepsTo(player.Self->At) > Reach) return ENUM_ALL_ERROR_PICKUP_ITEM_RANGE;
    const Player* const owner = PlayerCalled(item.Owner);
    const ThingOnGround thing{.IsFree = item.Owner == player.Id || now >= item.FreeAt,
                              .IsOfParty = owner && PartyOf(player.Link).Contains(owner->Self->Unique),
                              .PartyShares = SharesThings(player.Link)};
    return MayTake(thing) ? int{SUCCESS} : int{ENUM_ALL_ERROR_PICKUP_ITEM_OWNER};
}
// What its owner still needs for a quest goes to him, whoever of a party that shares its things picks it up.
Player& Field::ReceiverOf(const GroundItem& item, Player& finder) const {
    Player* const owner = PlayerCalled(item.Owner);
    const bool isForOwner = owner && SharesThings(finder.Link) && PartyOf(finder.Link).Contains(owner->Self->Unique) &&
                            IsNeeded(*owner->Self, world, item.Kind->Index) &&
                            HasRoomForAll(*owner->Self, world, {{item.Kind->Index, item.Count}});
    return isForOwner ? *owner : finder;
}
void Field::PickUp(Player& player, uint32_t id) {
    SP_FieldItem_Pickup answer;
    answer.uFieldUnique = id;
    answer.iResult = WhyNotPickUp(player, id);
    if (answer.iResult != SUCCESS) return player.Link.Send(answer);
    const GroundItem item = items.at(id);
    answer.iItemIndex = item.Kind->Index;
    const bool isLitter = IsLitter(item.Kind->Index); // only exiled players pick up litter, as their work
    Player& receiver = ReceiverOf(item, player);
    const bool isTaken =
        isLitter ? PickUpLitter(player, world) : GiveItem(receiver, *item.Kind, item.Count, Origin::Found);
    if (isTaken)
        RemoveItem(id);
    else
        answer.iResult =
            isLitter ? int{ENUM_ALL_ERROR_PICKUP_ITEM_INVISIBLE} : int{ENUM_ALL_ERROR_ITEM_PICKUP_INVENFULL_ERROR};
    player.Link.Send(answer);
    if (isTaken && !isLitter) CountFound(receiver, item.Kind->Index);
}
void Field::CountFound(Player& player, int item) const {
    CountStanding(player, world, GoalType::Get, item, CountFree(*player.Self, item));
    CountMission(player, world, enum_Achievement_Goal::Item_Get);
}

bool Field::HasLootOf(const Player& player) const {
    return std::ranges::any_of(items, [&](const auto& item) { return item.second.Owner == player.Id; });
}

} // namespace Server
