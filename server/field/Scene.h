// Who and what is on one map, where it stands, and what each player sees of it. Clients are told what comes into their
// view; they forget by themselves what leaves it. OnMap.h has what is kept of everybody there. What happens between
// them is in Field.h.
#pragma once

#include "protocol/World.h"
#include "server/Chance.h"
#include "server/field/OnMap.h"

namespace Server {

class Scene {
public:
    using Lasting = OnMap::Lasting;
    const std::set<Player*>& Players() const { return players; }

    // --- Who is there
    // null when nobody to talk to with that id is in view
    const NpcKind* TalksTo(const Player& player, uint32_t id) const;
    bool IsBeside(const Player& player, uint32_t id, int tiles) const;
    // the id of an NPC of that kind in his view; 0 when there is none
    uint32_t Find(const Player& player, int kind) const;
    bool IsNear(const Player& player, int kind) const { return Find(player, kind) != 0; }
    int LifeOf(int kind) const;    // the life of the first NPC of that kind; 0 when there is none
    int PercentOf(int kind) const; // the life of the weakest one of that kind; 0 when none is alive
    int CountOf(int kind) const;   // how many of that kind are alive
    // the kind of the nearest of these NPCs in his view; 0: none
    int NearestOf(const Player& player, std::initializer_list<int> kinds) const;
    SP_DebugMapInfo Describe(Spot around) const; // (MapView.cpp)

    // --- What a player sees
    void ShowAnew(Player& player, uint32_t id);       // the NPC looks different to this player from now on
    void TellLife(Player& player, uint32_t id) const; // tells the monster's life if the player sees it
    // Sends a record to all players who see this one, but not to itself.
    template <typename Record>
    void TellAbout(uint32_t id, const Record& record) {
        for (Player* player : players)
            if (player->Seen.contains(id)) player->Link.Send(record);
    }
    // Sends a record to all players who see this one, and to itself.
    template <typename Record>
    void Tell(uint32_t id, const Record& record) {
        for (Player* player : players)
            if (player->Id == id || player->Seen.contains(id)) player->Link.Send(record);
    }

    // The war for the castle on this map: see castles/War.h. Ahead: announced; OfSides: attackers fight defenders;
    // OfClans: each clan fights for itself.
    enum class War { None, Ahead, OfSides, OfClans };

protected:
    using Npc = OnMap::Npc;
    using CloneOf = OnMap::CloneOf;
    using GroundItem = OnMap::GroundItem;
    Scene(const World& world, const MapKind& map, Chance& chance) : world(world), map(map), chance(chance) {}

    // --- Who stands where
    Player* PlayerCalled(uint32_t id) const; // null when no player has this id
    bool IsFree(Spot at) const;              // whether somebody can stand there
    bool IsBarred(Spot at) const;            // by an awake stone, or by a closed gate (Shapes.cpp)
    Spot FreeNear(Spot home, int radius);
    // From so many tiles a monster strikes, so that its figure doesn't cover the victim's.
    static constexpr int Arm = 2;
    bool Reaches(Spot from, Spot victim) const;
    bool Reaches(const Npc& npc, Spot victim) const; // archers reach further
    // The nearest one that fits; the first of several at the same distance. Null when none fits.
    template <typename All, typename Fits>
    static auto* Closest(All& all, Spot at, Fits fits) {
        decltype(&*all.begin()) nearest = nullptr;
        for (auto& each : all)
            if (fits(each) && (!nearest || each.At.StepsTo(at) < nearest->At.StepsTo(at))) nearest = &each;
        return nearest;
    }
    template <typename Fits>
    Player* ClosestPlayer(Spot at, Fits fits) const {
        Player* nearest = nullptr;
        for (Player* each : players)
            if (fits(*each) && (!nearest || each->Self->At.StepsTo(at) < nearest->Self->At.StepsTo(at))) nearest = each;
        return nearest;
    }

    // --- Who is on whose side. The first two stand in Field_War.cpp
    bool AreAllies(const Player& one, const Player& other) const; // on the same side in a war, or for the same clan
    bool IsOnSideOf(const Player& player, const Npc& npc) const;  // the NPC is on his side in the war
    // whether it attacks him without having been struck, once he is near; his client is told when he sees it
    bool AttacksFirst(const Npc& npc, const Player& player) const;

    // --- Who sees whom
    bool Sees(const Player& player, Spot at) const { return player.Self->At.Sees(at, map.View); }
    const NpcKind& LookTo(const Player& player, const NpcKind& kind) const; // the kind as which this player sees it
    bool IsThereFor(const Player& player, const NpcKind& kind) const;       // whether he sees such a thing at all
    void LookAround(Player& player); // shows him everything in view that his client doesn't know yet
    // Calls `show` if this has come into his view.
    template <typename Call>
    void LookAt(Player& player, uint32_t id, Spot at, Call show) const {
        if (!Sees(player, at))
            player.Seen.erase(id);
        else if (player.Seen.insert(id).second)
            show();
    }
    // Tells a player how somebody or something looks, and where it is.
    void Show(Player& player, const Player& other, bool hasJustCome = false);
    void Show(Player& player, const Npc& npc, bool hasJustCome = false);
    void Show(Player& player, const CloneOf& clone);
    // droppedBy: null when it lies there already
    void Show(Player& player, uint32_t id, const GroundItem& item, const Npc* droppedBy = nullptr);
    void ShowClones(Player& player);
    void ShowBuffs(Player& player, uint32_t id, const Lasting& buffs) const;            // (Field_Buffs.cpp)
    void TellSides(SP_Appear& appear, const Player& player, const Player& other) const; // where sides fight
    int ToldLife(const Npc& npc) const; // worked out from the whole life that clients know of
    void TellLife(const Npc& npc);      // tells all who see it
    // the player to whom a monster or an item belongs; 0: nobody
    void SetOwner(uint32_t id, uint32_t& owner, uint32_t player);
    void Vanish(uint32_t id, int how); // takes it out of all players' view; how: a Departure
    void TakeAway(Npc& npc, int how);  // like Vanish, and it isn't alive any more
    void RemoveItem(uint32_t id);
    // Tells players who see something that it has moved. Players who didn't see it before are told how it looks.
    template <typename Record, typename Appear>
    void TellMove(uint32_t id, Spot to, const Record& record, Appear appear, const Player* but = nullptr) {
        for (Player* player : players) {
            if (player == but) continue;
            const bool sees = Sees(*player, to);
            if (player->Seen.contains(id)) {
                player->Link.Send(record);
                if (!sees) player->Seen.erase(id); // clients forget by themselves what leaves their view
            } else if (sees) {
                appear(*player);
                player->Seen.insert(id);
            }
        }
    }

    const World& world;
    const MapKind& map;
    Chance& chance;
    int64_t now = 0; // milliseconds of the server's clock
    War war = War::None;
    std::set<Player*> players;
    List<Npc> npcs;
    std::map<uint32_t, CloneOf> clones;
    std::map<uint32_t, GroundItem> items;
};

} // namespace Server
