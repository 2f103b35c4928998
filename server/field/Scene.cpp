/*
 * Answers where everybody stands on one map and sends each player the records of what is in his
 * view. A player's Seen set holds the ids that his client has been told of: LookAround adds what
 * comes into view and drops what has left it, and TellAbout reaches those who have an id in it. So
 * whatever disappears must be announced first and taken out of Seen afterwards. An NPC whose life
 * is 0 stays in the list, so searches that want living ones have to ask for it.
 */
#include "server/field/Scene.h"

#include "game/rules/SiegeRules.h"
#include "protocol/Items.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Dungeons.h"
#include "protocol/enums/World.h"
#include "server/castles/Towers.h"
#include "server/castles/War.h"
#include "server/field/Looks.h"
#include "server/social/Parties.h"

namespace Server {

// --- Who stands where

const NpcKind* Scene::TalksTo(const Player& player, uint32_t id) const {
    // Clients let players talk to anybody whom they see, but for monsters: a row in world/monsters.txt ends all talks.
    for (const Npc& npc : npcs)
        if (npc.Id == id && !npc.Kind->IsMonster && Sees(player, npc.At)) return npc.Kind;
    return nullptr;
}
// Counts a diagonal step as one, unlike Sees, and asks neither whether the NPC is alive nor
// whether it is in view.
bool Scene::IsBeside(const Player& player, uint32_t id, int tiles) const {
    return std::ranges::any_of(
        npcs, [&](const Npc& npc) { return npc.Id == id && npc.At.StepsTo(player.Self->At) <= tiles; });
}
// Gives the first match in the list, which needn't be the nearest, and doesn't ask whether it is
// alive.
uint32_t Scene::Find(const Player& player, int kind) const {
    for (const Npc& each : npcs)
        if (each.Is(kind) && Sees(player, each.At)) return each.Id;
    return 0;
}
Player* Scene::PlayerCalled(uint32_t id) const {
    const auto found = std::ranges::find(players, id, &Player::Id);
    return found == players.end() ? nullptr : *found;
}
int Scene::LifeOf(int kind) const {
    const auto found = std::ranges::find_if(npcs, [&](const Npc& each) { return each.Is(kind); });
    return found == npcs.end() ? 0 : found->Hp;
}
int Scene::PercentOf(int kind) const {
    // Here 0 means that no living one has been met yet, so the first one's percentage is taken as
    // it is. With 70, 40 and 90 percent, least becomes 70, then 40, and stays 40.
    int least = 0;
    for (const Npc& each : npcs)
        if (each.Is(kind) && each.IsAlive()) least = least == 0 ? each.HpPercent() : std::min(least, each.HpPercent());
    return least;
}
int Scene::CountOf(int kind) const {
    const auto stands = [kind](const Npc& each) { return each.Is(kind) && each.IsAlive(); };
    return static_cast<int>(std::ranges::count_if(npcs, stands));
}
int Scene::NearestOf(const Player& player, std::initializer_list<int> kinds) const {
    const Npc* const nearest = Closest(npcs, player.Self->At, [&](const Npc& each) {
        return each.IsAlive() && Sees(player, each.At) && std::ranges::find(kinds, each.Kind->Index) != kinds.end();
    });
    // This is the kind it has at the moment: after ChangeShape it is the index of the other shape,
    // so callers must list that one too if they want it found.
    return nearest ? nearest->Kind->Index : 0;
}

bool Scene::IsFree(Spot at) const {
    if (!map.IsWalkable(at) || map.ExitAt(at) || IsBarred(at)) return false;
    const auto stands = [&](const Npc& npc) {
        // The board's place stays free even before it appears, and while it changes its owner.
        if (npc.Is(SiegeRules::SignBoard)) return npc.Lair == at;
        // A wall also fills the tiles around it: one at 10,10 blocks 9 to 11 on both axes. Others
        // block just their own tile, and the fallen none.
        return npc.IsAlive() && npc.At.StepsTo(at) <= (npc.Is(Castles::Wall) ? 1 : 0);
    };
    // Players and clones keep their tile even when they are dead, since their life isn't asked
    // here.
    return std::none_of(npcs.begin(), npcs.end(), stands) &&
           std::none_of(players.begin(), players.end(), [&](const Player* player) { return player->Self->At == at; }) &&
           std::none_of(clones.begin(), clones.end(), [&](const auto& clone) { return clone.second.At == at; });
}
Spot Scene::FreeNear(Spot home, int radius) {
    constexpr int Tries = 30, Wider = 10; // after each ten tries it looks a tile further away
    for (int tries = 0; tries < Tries && radius > 0; tries++) {
        // With a radius of 3, the first ten tries look up to 3 tiles away, the next ten up to 4
        // and the last ten up to 5.
        const int around = radius + tries / Wider;
        const Spot spot{home.X + chance.Range(-around, around), home.Y + chance.Range(-around, around)};
        if (IsFree(spot)) return spot;
    }
    // Also reached at once when the radius is 0. Nobody has checked that home is free, so callers
    // can't rely on it.
    return home;
}
bool Scene::Reaches(Spot from, Spot victim) const { // there must be no wall between them
    const int steps = from.StepsTo(victim);
    // At two steps this is the one tile in the middle, rounded down: from 10,10 to 12,11 it is
    // 11,10. With a longer Arm, one tile would no longer be enough to check.
    const Spot between{(from.X + victim.X) / 2, (from.Y + victim.Y) / 2};
    return steps <= 1 || (steps <= Arm && map.IsWalkable(between) && !IsBarred(between));
}
bool Scene::Reaches(const Npc& npc, Spot victim) const {
    constexpr int BowShot = 6; // arrows also fly over walls
    return npc.Kind->Attacks == Power::Ranged ? npc.At.StepsTo(victim) <= BowShot : Reaches(npc.At, victim);
}

// --- What players see

void Scene::LookAround(Player& player) {
    for (Player* other : players)
        if (other != &player) LookAt(player, other->Id, other->Self->At, [&] { Show(player, *other); });
    for (const Npc& npc : npcs)
        if (npc.IsAlive() && IsThereFor(player, *npc.Kind)) LookAt(player, npc.Id, npc.At, [&] { Show(player, npc); });
    ShowClones(player);
    for (const auto& [id, item] : items) LookAt(player, id, item.At, [&] { Show(player, id, item); });
}
void Scene::TellSides(SP_Appear& appear, const Player& player, const Player& other) const {
    const DungeonKind* place = player.Self->Dungeon.Place;
    if (place && place->Type == Enum_DungeonType::ForsakenLandDungeon) {
        // Both are the same person when a player sees his own clone, because Show passes the
        // clone's master as the other.
        const bool isOfClan = &player == &other || OfOneClan(*player.Self, *other.Self);
        appear._detail |= SidesFor(isOfClan || PartyOf(player.Link).Contains(other.Self->Unique), isOfClan);
    }
    if (map.Index != CastleMap) return;
    appear._PC_Info.dwDetail |= PersonDetail::CastleTeam.Of(SideHere(*other.Self));
    appear._detail |= SidesFor(AreAllies(player, other), FightTogether(*player.Self, *other.Self));
}
void Scene::Show(Player& player, const Player& other, bool hasJustCome) {
    SP_Appear appear = AppearanceOf(other, world, hasJustCome);
    TellSides(appear, player, other);
    player.Link.Send(appear);
    player.Link.Send(ClothesOf(*other.Self, other.Id));
    // also sent for peaceful players, since clients use the same figure for different people
    player.Link.Send(TendencyOf(other));
    ShowBuffs(player, other.Id, other.Self->Buffs);
}
bool Scene::AttacksFirst(const Npc& npc, const Player& player) const {
    return npc.Kind->Sight > 0 && !IsOnSideOf(player, npc);
}
void Scene::Show(Player& player, const Npc& npc, bool hasJustCome) {
    SP_NPCAppear appear;
    appear.dwFieldUnique = npc.Id;
    // Only the look depends on the player, as with a chest that he has emptied; the rest of the
    // record comes from the NPC's real kind.
    appear._NpcIndex = LookTo(player, *npc.Kind).Index;
    appear._position = npc.At.Packed();
    appear._detail = AppearDetail::Direction.Of(npc.Facing) |
                     AppearDetail::How.Of(hasJustCome ? int{::Arrival::Rises} : 0) |
                     AppearDetail::AttacksFirst.Of(AttacksFirst(npc, player));
    const bool isFriend = npc.Kind->IsPeaceful || IsOnSideOf(player, npc);
    if (isFriend) appear._detail |= SidesFor(true, true); // clients show it as being on his side in every kind of war
    appear._uOwner = npc.Owner;
    appear._uHPPer = static_cast<uint32_t>(npc.HpPercent());
    constexpr int Second = 1000, OnceASecond = 100; // the record has hundredths of attacks a second
    const int pause = npc.Kind->AttackMs;           // 0 for people, who never attack
    // A pause of 2000 ms gives 100 * 1000 / 2000 = 50, half an attack a second. The test for 0
    // also keeps people from causing a division by zero.
    appear._AttackSpeed = pause > 0 ? OnceASecond * Second / pause : OnceASecond;
    player.Link.Send(appear);
    ShowBuffs(player, npc.Id, npc.Buffs);
}
void Scene::Show(Player& player, const CloneOf& clone) {
    SP_Appear appear = AppearanceOf(*clone.Master, world, true);
    // Replaces the whole of _PC_Info, so it must come before the name, _iDetail5 and TellSides,
    // which write into it.
    if (clone.IsCompanion()) appear._PC_Info = clone.Own->Look();
    appear.dwFieldUnique = clone.Id;
    appear._PC_Info.name = clone.Name;
    appear._PC_Info._iDetail5 = 0; // it is always on foot
    appear._position = clone.At.Packed();
    appear._detail2 = 0;
    appear._detail &= ~AppearDetail::IsDead.Of(true); // also when its master is dead
    // This can only set the bit, so the master's had to be cleared before.
    appear._detail |= AppearDetail::IsDead.Of(clone.Life == 0);
    TellSides(appear, player, *clone.Master); // it is on its master's side
    player.Link.Send(appear);
    player.Link.Send(ClothesOf(clone.Body(), clone.Id));
}
void Scene::ShowClones(Player& player) {
    // Clones without life are shown too; their record marks them as dead.
    for (const auto& [id, clone] : clones) LookAt(player, id, clone.At, [&] { Show(player, clone); });
}
void Scene::Show(Player& player, uint32_t id, const GroundItem& item, const Npc* droppedBy) {
    // Fills the fields that both records share, so that an item looks the same whether it lies
    // there already or is just falling.
    const auto tell = [&](auto record) {
        record._position = item.At.Packed();
        record.itemIndex = item.Kind->Index;
        record.uFieldUnique = id;
        record.uOwnerUnique = item.Owner;
        player.Link.Send(record);
    };
    if (!droppedBy) return tell(SP_FieldItem_Appear());
    SP_FieldItem_Create falls;
    falls._position2 = droppedBy->At.Packed();
    falls.uFieldUnique2 = droppedBy->Id;
    tell(falls);
}

static SP_UpdateHP_MP_NPC LifeRecord(uint32_t npc, int life) {
    SP_UpdateHP_MP_NPC health;
    health.uFieldUnique = npc;
    health.iCurHP = life;
    return health;
}
int Scene::ToldLife(const Npc& npc) const {
    const int known = npc.Kind->IsChanged() ? npc.Kind->ToldHp : npc.Kind->Hp, most = npc.MaxHp();
    // Scales the life to what clients take for the whole, in 64 bits so that the product doesn't
    // overflow. It rounds up, so that a living monster is never told as 0: of 3000 where clients
    // know 1000, 1500 becomes 500 and 1 becomes 1.
    return known == most ? npc.Hp : static_cast<int>((int64_t{npc.Hp} * known + most - 1) / most);
}
void Scene::TellLife(Player& player, uint32_t id) const {
    for (const Npc& npc : npcs)
        if (npc.Id == id && player.Seen.contains(id)) player.Link.Send(LifeRecord(id, ToldLife(npc)));
}
void Scene::TellLife(const Npc& npc) {
    TellAbout(npc.Id, LifeRecord(npc.Id, ToldLife(npc)));
}
void Scene::SetOwner(uint32_t id, uint32_t& owner, uint32_t player) {
    if (owner == player) return;
    // The owner is a reference to the caller's own field, so this changes the monster or item
    // itself.
    owner = player;
    SP_Field_Owner news;
    news.uNPCUnique = id;
    news.uOwnerUnique = player;
    TellAbout(id, news);
}

void Scene::Vanish(uint32_t id, int how) {
    SP_DisAppear gone;
    gone.dwFieldUnique = id;
    gone._detail = static_cast<int>(AppearDetail::How.Of(how));
    TellAbout(id, gone);
    // Must follow TellAbout, which finds its receivers by Seen.
    for (Player* player : players) player->Seen.erase(id);
}
void Scene::TakeAway(Npc& npc, int how) {
    Vanish(npc.Id, how);
    // The NPC stays in the list; without this, LookAround would show it again to everybody near.
    npc.Hp = 0;
}
void Scene::RemoveItem(uint32_t id) {
    SP_FieldItem_DisAppear gone;
    gone.uFieldUnique = id;
    TellAbout(id, gone);
    for (Player* player : players) player->Seen.erase(id);
    // Destroys the item, so a reference to it mustn't be used after this call.
    items.erase(id);
}

} // namespace Server
