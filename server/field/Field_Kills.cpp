// What a slain monster brings: experience, coins and what it leaves on the ground.
#include "server/field/Field.h"

#include "game/Settings.h"
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/LevelPay.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Maps.h"
#include "protocol/enums/Quests.h"
#include "server/castles/Castles.h"
#include "server/castles/Factions.h"
#include "server/castles/War.h"
#include "server/dungeons/BossAreas.h"
#include "server/events/Events.h"
#include "server/events/GuestsOfDay.h"
#include "server/field/Blessings.h"
#include "server/field/FightBook.h"
#include "server/growth/MonsterBook.h"
#include "server/growth/Trials.h"
#include "server/items/Bag.h"
#include "server/items/ForLater.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"
#include "server/social/Notices.h"

namespace Server {

void Field::LieDown(Npc& npc, const SP_Die& death) {
    if (npc.Born) npc.Kind = std::exchange(npc.Born, nullptr); // whatever it looked like
    TellAbout(npc.Id, death);
    npc.SeenFalling.clear();
    for (Player* player : players)
        if (player->Seen.erase(npc.Id) > 0)
            npc.SeenFalling.insert(player->Id); // the client clears the body away by itself
    npc.Hp = 0;
    npc.ReturnsAt = !npc.Turns.Empty() ? now + BossTurn : npc.Kind->ComesByItself() ? now + npc.Kind->RespawnMs : Never;
    npc.Target = nullptr;
}

static constexpr int MoreOfOutwitted = 100; // percent, for who has answered its move

struct ToldOfEasyPrey {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    int Map = 0;
};
// Once on each map, with the ground that fits by now. Nobody hunts for experience in a battle, or has any to gain at
// the highest level.
static void TellOfEasyPrey(Player& hunter, const World& world) {
    const int map = hunter.Self->Map;
    const bool hasOtherAims =
        map == CastleMap || Castles::IsInBattle(*hunter.Self) || hunter.Self->Dungeon.Place || IsExiled(*hunter.Self);
    if (hasOtherAims || hunter.Self->Level >= world.MaxLevel()) return;
    int& toldOn = hunter.Self->Of<ToldOfEasyPrey>().Map;
    if (toldOn == map) return;
    toldOn = map;
    int ground = 0; // by its number as a dungeon
    for (const Table::Row& row : world.ClientTable("LevelPopUp").Rows())
        if (row.Int("dungeon") != 0 && row.Int("level") <= hunter.Self->Level) ground = row.Int("dungeon");
    const Table::Row* place = world.ClientTable("SpecialDungeonInfo").Find({{"index", ground}});
    TellOne(hunter.Link, NoticeLook::Bad,
            fmt::format("이곳의 몬스터는 이제 쉬워서 경험치를 덜 줍니다.\n추천 사냥터 : {}",
                        place ? place->Text("name") : ""));
}
// For quests, missions and books.
static void CountKill(Player& by, const World& world, const NpcKind& kind, int64_t coins) {
    Count(by, world, Deed::Kill, kind.Index);
    if (kind.LeadsKind != 0) Count(by, world, Deed::Kill, kind.LeadsKind);
    Count(by, world, Deed::ClearArea, kind.Index);
    CountMission(by, world, enum_Achievement_Goal::Kill_Monster);
    if (kind.LooksLikeBoss) CountMission(by, world, enum_Achievement_Goal::Kill_Boss);
    CountMission(by, world, enum_Achievement_Goal::Get_Coin, static_cast<int>(coins));
    CountKills(by, world, kind.Index, 1);
}
// Out of an outwitted one so many percent more go on flying. Returns how many it were in all.
static int64_t GiveCoinsOf(uint32_t npc, Player& by, int64_t coins, int percentMore) {
    constexpr int Showers = 3;
    GiveMoney(by, coins, npc);
    if (percentMore == 0) return coins;
    const int64_t each = coins * percentMore / 100 / Showers;
    for (int i = 0; i < Showers; i++) GiveMoney(by, each, npc);
    return coins + each * Showers;
}
void Field::Kill(Npc& npc, Player& by, const LastBlow& blow) {
    const bool isOutwitted = IsOutwitted(npc);
    LieDown(npc, DeathOf(npc.Id, blow));
    npc.SlainBy = by.Self->Name;
    if (npc.Kind->IsBoss) Cheer(by);
    if (!npc.Kind->ComesByItself()) fallen.Add({npc.Kind->Index, by.Self->Unique});
    if (const int power = PowerOf(*by.Self, npc.Kind->Index)) PutBuff(by, power, by.Id);
    const int haste = by.Self->Of<Trial>().Haste;
    if (haste > 0 && npc.ReturnsAt == now + npc.Kind->RespawnMs)
        npc.ReturnsAt = now + npc.Kind->RespawnMs / (1 + haste);
    PayKill(npc, by, isOutwitted);
    if (map.IsDisputed(npc.At)) ServeFaction(*by.Self, Seconds(), Served::Monster);
    if (npc.Kind->ComesByItself() && !npc.Kind->IsBoss && !npc.IsCalled) NoteHunt(*npc.Kind, by, isOutwitted);
}
void Field::PayKill(const Npc& npc, Player& by, bool isOutwitted) {
    constexpr int OfBlessing = 100, Least = 80, Most = 120; // percent; the latter of the coins
    const HeroStats stats = by.Self->Stats(world);
    const DayBonus today = BonusOfDay();
    const int blessed = SpendBlessing(by) ? OfBlessing : 0, won = isOutwitted ? MoreOfOutwitted : 0;
    const int moreCoins = today.Coins + stats.Coins; // percent, as all of these
    const int moreExp = today.Exp + stats.Exp + by.Self->Of<Trial>().Exp + blessed + won;
    const auto with = [](int64_t amount, int percent) { return amount * (100 + percent) / 100; };

    if (!HasFellows(npc)) DropItems(npc, by, blessed + won);
    const int64_t found = with(npc.Kind->Coins * chance.Range(Least, Most) / 100, moreCoins);
    const int64_t coins = GiveCoinsOf(npc.Id, by, found, won);
    if (npc.Kind->IsVisitor()) FellVisitor(by, world, *npc.Kind); // before the experience lifts him above such prey
    const int learned = LearnedFrom(npc.Kind->Level, by.Self->Level);
    GiveExp(by, with(npc.Kind->Exp, moreExp) * learned / 100, world);
    if (learned < 100 && !npc.Kind->IsBoss) TellOfEasyPrey(by, world); // those have their marks to give
    GiveTraining(by, npc.Kind->Exp);
    CountKill(by, world, *npc.Kind, coins);
}

// One of several things that are listed as one; 0 when there is none.
static int MemberOfGroup(const World& world, int group, Chance& chance) {
    std::vector<int> members;
    for (const Table::Row& member : world.ClientTable("DropItemGroup").Rows())
        if (member.Int("group") == group) members.push_back(member.Int("item"));
    return members.empty() ? 0 : chance.OneOf(members);
}
// Something of the lists that the client shows of a place, but for the gear and the marks, which its boss has; 0
// anywhere else.
static int DropOfPlace(const World& world, const Hero& hero, Chance& chance) {
    constexpr int OfGroup = 1;
    const Visit& visit = hero.Dungeon;
    if (!visit.Place || visit.Place->DropLists.Empty()) return 0;
    const auto isLeft = [&](const ItemKind& item) { return !item.IsWorn && item.IsTraded && item.IsFor(hero.Job); };
    std::vector<const Table::Row*> drops;
    for (const Table::Row& drop : world.ClientTable("DropItemInfo").Rows())
        if (visit.Place->DropLists.Contains(drop.Int("list")) &&
            (drop.Int("kind") == OfGroup || isLeft(world.Items.at(drop.Int("item")))))
            drops.push_back(&drop);
    if (drops.empty()) return 0;
    const Table::Row& found = *chance.OneOf(drops);
    return found.Int("kind") == OfGroup ? MemberOfGroup(world, found.Int("item"), chance) : found.Int("item");
}

// Of weapons that a monster has for each class, everybody finds that of his own.
static List<Drop> DropsFor(const World& world, const Hero& hero, const NpcKind& npc) {
    const auto isOwn = [&](const Drop& drop) { return world.Items.at(drop.Item).IsFor(hero.Job); };
    const auto isWeapon = [&](const Drop& drop) { return world.Items.at(drop.Item).IsWeapon(); };
    List<Drop> drops = npc.Drops;
    if (std::ranges::any_of(drops, [&](const Drop& drop) { return isWeapon(drop) && isOwn(drop); }))
        drops.RemoveAll([&](const Drop& drop) { return isWeapon(drop) && !isOwn(drop); });
    return drops;
}

// Beside what lies there already, if there is room.
void Field::LayDown(const Drop& drop, const Npc& npc, const Player& by) {
    constexpr int ComesMs = 8'000, OwnedMs = 20'000, LiesMs = 120'000, RareLiesMs = 600'000;
    GroundItem item;
    item.Kind = &world.Items.at(drop.Item);
    item.Count = chance.Range(drop.Least, drop.Most);
    item.At = npc.At;
    for (int tries = 0; tries < 8; tries++) {
        Spot spot{npc.At.X + chance.Range(-1, 1), npc.At.Y + chance.Range(-1, 1)};
        const bool isTaken = std::ranges::any_of(items, [&](const auto& other) { return other.second.At == spot; });
        if (map.IsWalkable(spot) && !isTaken) item.At = spot;
    }
    const bool isRare = item.Kind->Rank >= static_cast<int>(enum_ItemRank_Harvolen::Rare);
    item.Owner = by.Id;
    item.WonBy = npc.Kind->IsBoss ? by.Id : 0;
    item.GoneAt = now + (isRare ? RareLiesMs : LiesMs);
    item.FreeAt = now + OwnedMs;
    if (!isRare) item.ComesAt = now + ComesMs;
    SP_FieldItem_Create record;
    record._position = item.At.Packed();
    record.itemIndex = drop.Item;
    record.uFieldUnique = nextId++;
    record._position2 = npc.At.Packed();
    record.uFieldUnique2 = npc.Id;
    record.uOwnerUnique = by.Id;
    items[record.uFieldUnique] = item;
    for (Player* player : players)
        if (Sees(*player, item.At)) {
            player->Link.Send(record);
            player->Seen.insert(record.uFieldUnique);
        }
}

void Field::DropItems(const Npc& npc, const Player& by, int blessed) {
    constexpr int PercentOfPlace = 15;
    const int64_t more = by.Self->Stats(world).Drops + by.Self->Of<Trial>().Drops + blessed;
    List<Drop> drops = DropsFor(world, *by.Self, *npc.Kind);
    if (const int item = DropOfPlace(world, *by.Self, chance)) drops.Add({item, PercentOfPlace, 1, 1});
    for (const Drop& wanted : DropsForQuests(*by.Self, world, npc.Kind->Index)) {
        const auto isIt = [&](const auto& item) {
            return item.second.Kind->Index == wanted.Item && item.second.Owner == by.Id;
        };
        if (!std::ranges::any_of(items, isIt)) drops.Add(wanted); // one of them is enough at a time
    }
    for (const Drop& drop : drops) {
        if (chance.Range(1, 10'000) > drop.Percent * (100 + more)) continue;
        if (const ItemKind& item = world.Items.at(drop.Item); IsForLater(*by.Self, world, item))
            KeepForLater(*by.Self, item, chance.Range(drop.Least, drop.Most));
        else
            LayDown(drop, npc, by);
    }
}

void Field::SendLeft(Player& player, bool toEnd) {
    for (auto each = items.begin(); each != items.end();) {
        const auto [id, item] = *each++;
        if (item.WonBy != player.Id || (!toEnd && now < item.GoneAt)) continue;
        RemoveItem(id);
        if (!GiveItem(player, *item.Kind, item.Count, Origin::Found))
            SendAfter(player, *item.Kind, item.Count, "두고 간 전리품을 맡아 두었소.");
    }
}

// Whoever fights on by hand would soon stand in a field of hides and stones. He who leaves some of it lying on purpose
// keeps his choice.
void Field::BringCommon(Player& player) {
    constexpr int Near = 10; // tiles
    const auto takes = [&](const SettingField& kind) { return player.Self->HasSet(kind, world); };
    if (!player.IsAlive() || !takes(Settings::DropItemGet_Potion) || !takes(Settings::DropItemGet_ConsumItem) ||
        !takes(Settings::DropItemGet_EtcItem))
        return;
    for (auto each = items.begin(); each != items.end();) {
        const auto [id, item] = *each++;
        if (item.Owner != player.Id || now < item.ComesAt || item.At.StepsTo(player.Self->At) > Near) continue;
        if (!GiveItem(player, *item.Kind, item.Count, Origin::Found)) return;
        RemoveItem(id);
        CountFound(player, item.Kind->Index);
    }
}

bool Field::HasLootOf(const Player& player) const {
    return std::ranges::any_of(items, [&](const auto& item) { return item.second.Owner == player.Id; });
}

} // namespace Server
