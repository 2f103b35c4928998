/*
 * Sets up the NPCs of one map, lets players come, walk and go, and moves everything on by the
 * clock. Enter and Rise both end in Arrive, which brings a client up to date from nothing. The ids
 * in a player's Seen stand for what his client has been shown, so they must change together with
 * what is sent to him. Step sets `now`, with which the times of NPCs and items are compared, and
 * does the slower work only when a new second begins.
 */
#include "server/field/Field.h"

#include "protocol/StateRules.h"
#include "protocol/enums/World.h"
#include "server/Table.h"
#include "server/castles/Towers.h"
#include "server/castles/War.h"
#include "server/field/Looks.h"
#include "server/field/Villains.h"
#include "server/growth/Callings.h"
#include "tables/ResultCodes.h"

namespace Server {

Field::Field(const World& world, const MapKind& map, Chance& chance, uint32_t& nextId)
    : Scene(world, map, chance), nextId(nextId) {
    for (const Place& place : map.Places)
        for (int i = 0; i < place.Count; i++) {
            Npc npc;
            npc.Kind = &world.Npcs.at(place.Npc);
            npc.Lair = place.At;
            // Where several bosses take turns, the first of them replaces the NPC that the place
            // itself names.
            npc.Turns = BossesAt(world, map.Index, place.At);
            if (!npc.Turns.Empty()) npc.Kind = &world.Npcs.at(npc.Turns[0].Npc);
            npc.Radius = place.Radius;
            npc.Facing = place.Facing;
            // With Never, a monster that doesn't come by itself also stays away in PrepareFight,
            // whose loops both pass it over.
            if (npc.Kind->IsMonster && !npc.Kind->ComesByItself())
                npc.ReturnsAt = Never;
            else
                Bring(npc, npc.Lair);
            npcs.Add(npc);
        }
    for (const Table::Row& summoned : world.ClientTable("SummonEventInfo").Rows()) {
        const WarpKind& place = world.Warps.at(summoned.Int("warp"));
        if (place.Map != map.Index) continue;
        const List<int> time = summoned.Ints("time"); // the time of day
        Npc npc;
        npc.Kind = &world.Npcs.at(summoned.Int("npc"));
        npc.Lair = place.To;
        npc.Radius = 3;
        // Seconds since midnight: 21 and 30 give 75600 + 1800 = 77400. Unlike the NPCs above,
        // these aren't brought to life here.
        npc.SecondOfDay = time[0] * 3600 + time[1] * 60;
        npcs.Add(npc);
    }
    bosses.Clear(); // bosses that are there from the start don't count as newly come
}

void Field::Enter(Player& player) {
    const Visit& visit = player.Self->Dungeon;
    // Somebody who comes back after he has done damage goes on with his fight, so the monsters
    // keep their wounds.
    const bool beginsFight = visit.Place && visit.Place->Kills > 0 && visit.Damage == 0;
    // This has to come before he joins `players`: PrepareFight only renews all monsters while that
    // is empty.
    if (beginsFight) PrepareFight();
    players.insert(&player);
    Arrive(player);
}
void Field::PrepareFight() {
    for (Npc& npc : npcs) {
        if (npc.ReturnsAt != NextVisit) continue;
        npc.ReturnsAt = 0;
        Bring(npc, npc.Lair);
    }
    if (!players.empty()) return;
    // A first player finds all monsters alive and unhurt, whatever others have done before him: his visit costs an
    // entry or its time.
    for (Npc& npc : npcs) {
        const bool isAsAtFirst = npc.IsAlive() && npc.FoughtSince == 0 && npc.Home == npc.Lair;
        if (npc.IsCalled)
            npc.Hp = 0; // it was called for a player who has left
        else if (npc.ReturnsAt != Never && !isAsAtFirst)
            Bring(npc, npc.Lair);
    }
}

void Field::Arrive(Player& player) {
    player.Seen.clear();
    for (Npc& npc : npcs) npc.SeenFalling.erase(player.Id);
    player.Worn = player.Self->Dress();
    player.Title = TitleOf(*player.Self);
    player.Self->Of<Looks>().Mount = 0; // he arrives on foot
    // Must come before the count of sentences is sent below, so that it includes a new one.
    // Arriving again during a sentence adds none, since BeginSentence returns while one is being
    // served.
    BeginSentence(*player.Self);
    SP_MyAppear own;
    own._mapIndex = map.Index;
    own._position = player.Self->At.Packed();
    own._worldTeam = Castles::TeamOf(*player.Self);
    own.exConvictCnt = SentencesOf(*player.Self);
    player.Link.Send(own);
    // After a lost connection the client still shows his old state.
    player.Link.Send(TendencyOf(player));
    TellSpeed(player);
    SendHealth(player);
    // Only shows him to the others.
    for (Player* other : players)
        if (other != &player && Sees(*other, player.Self->At)) {
            Show(*other, player, true);
            other->Seen.insert(player.Id);
        }
    LookAround(player);
    // The client has forgotten the buffs on its way from the last map.
    ShowBuffs(player, player.Id, player.Self->Buffs);
    TellShield(player);
}

void Field::Leave(Player& player) {
    if (players.erase(&player) == 0) return;
    for (auto next = clones.begin(); next != clones.end();) {
        // The iterator moves on first, since dismissing the clone may take its entry out of the
        // map.
        const auto& [id, clone] = *next++;
        if (clone.Master == &player) DismissClone(id);
    }
    for (Npc& npc : npcs) {
        // Target is a plain pointer, so no monster may keep it once the player has gone.
        if (npc.Target == &player) npc.Target = nullptr;
        if (npc.Owner == player.Id) SetOwner(npc.Id, npc.Owner, 0);
    }
    Hide(player);
}

void Field::Hide(const Player& player) {
    Vanish(player.Id, Departure::Fades);
}

void Field::Rise(Player& player) {
    constexpr int PauseMs = 10'000; // until monsters that nobody fights recover from their wounds
    // std::max keeps a later time: a monster due in 4 seconds now waits 10, one due in 15 still
    // waits 15.
    for (Npc& npc : npcs)
        if (Sees(player, npc.At)) npc.RecoversAt = std::max(npc.RecoversAt, now + PauseMs);
    Hide(player);
    Arrive(player);
}

// The first check that fails decides the answer. A refused step changes nothing and is told to
// nobody else.
void Field::Move(Player& player, const CP_Move& request) {
    const Spot to = Spot::Of(request._position);
    SP_Move move;
    move.dwFieldUnique = player.Id;
    move.serverTm = static_cast<uint64_t>(now);
    if (!player.IsAlive())
        move._result = ENUM_ALL_ERROR_MOVE_TILE_MOVE_DIE_OR_WARP;
    else if (IsKeptFrom(StateRules::Steps, player.Self->Buffs))
        move._result = ENUM_ALL_ERROR_MOVE_TILE_MOVE_DEBUFF;
    else if (player.Self->At.StepsTo(to) > 1)
        move._result = ENUM_ALL_ERROR_MOVE_TILE_MOVE_OVER_POS;
    // nobody can carry the power of a sacred object into the court
    else if (!map.IsWalkable(to) || (map.IsCourt(to) && PowerOn(*player.Self) != 0))
        move._result = ENUM_ALL_ERROR_MOVE_TILE_MOVE_TIELE_CHECK;
    else if (IsBarred(to))
        move._result = ENUM_ALL_ERROR_MOVE_TILE_MOVE_TIELE_UNIT;
    if (move._result == SUCCESS) {
        player.Self->At = to;
        player.Act();
    }
    // After a refusal both positions are the one where the server has him, so the client doesn't
    // walk on from a wrong tile.
    move._poition = player.Self->At.Packed();
    move._TargetPoition = move._result == SUCCESS ? request._TargetPoition : move._poition;
    player.Link.Send(move);
    if (move._result != SUCCESS) return;
    TellMove(
        player.Id, to, move, [&](Player& other) { Show(other, player); }, &player);
    LookAround(player);
}

// Scatters items over the map. Each lies a few walks away from where people arrive, so it can be reached.
void Field::Scatter(const ItemKind& kind, int count) {
    constexpr int Strolls = 4, Far = 12; // tiles
    // What already lies there counts: with 15 wanted and 12 there, 3 are added. Calling this again
    // and again therefore only fills up what was taken.
    for (const auto& [id, item] : items) count -= item.Kind == &kind;
    for (; count > 0; --count) {
        GroundItem item{.Kind = &kind, .Count = 1, .At = map.Start, .GoneAt = Never};
        // Each stroll keeps one direction and ends early before a wall or an exit; the next starts
        // from there. Four strolls of at most 12 tiles lead no further than 48 tiles from the
        // start along either axis.
        for (int i = 0; i < Strolls; ++i) {
            const int x = chance.Range(-1, 1), y = chance.Range(-1, 1);
            for (int steps = chance.Range(1, Far); steps > 0; --steps) {
                const Spot next{item.At.X + x, item.At.Y + y};
                if (!map.IsWalkable(next) || map.ExitAt(next)) break;
                item.At = next;
            }
        }
        const uint32_t id = nextId++;
        items[id] = item;
        for (Player* player : players)
            if (Sees(*player, item.At) && player->Seen.insert(id).second) Show(*player, id, item);
    }
}

void Field::Step(int64_t time) {
    constexpr int Second = 1000;
    // Has to be worked out before `now` is overwritten. From 4990 to 5010 a new second begins,
    // from 5010 to 5200 none does; a step over several seconds counts as one.
    const bool isNewSecond = time / Second != now / Second;
    now = time;
    for (Npc& npc : npcs) {
        if (isNewSecond) Poison(npc.Id, npc.Hp, npc.Buffs, &npc);
        StepNpc(npc);
    }
    ClearPassing();
    for (Player* player : players) {
        Recover(*player);
        // Comes before EndBuffs, so a buff that ends in this step can still do its harm for this
        // second.
        if (isNewSecond) Poison(player->Id, player->Self->Hp, player->Self->Buffs);
        EndBuffs(*player);
        if (!isNewSecond) continue;
        FollowSpeed(*player);
        FollowClothes(*player);
        FollowTitle(*player);
    }
    if (isNewSecond) StepClones();
    for (auto each = items.begin(); each != items.end();) {
        const uint32_t id = each->first;
        GroundItem& item = each->second;
        // Moves on before RemoveItem, which would otherwise leave the loop with an iterator to an
        // erased entry. `item` mustn't be used after that call either.
        ++each;
        if (now >= item.FreeAt) SetOwner(id, item.Owner, 0);
        if (now >= item.GoneAt) RemoveItem(id);
    }
}

} // namespace Server
