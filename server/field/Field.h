// One map of one server of the list: what players, monsters and companions do there, and who fights whom. Scene.h has
// who stands where and who sees whom. The functions are in the files Field*.cpp and in those that the headings name.
#pragma once

#include "protocol/Combat.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/MoveKinds.h"
#include "server/field/Blow.h"
#include "server/field/Scene.h"

namespace Server {

struct KillPay;

class Field : public Scene {
public:
    Field(const World& world, const MapKind& map, Chance& chance, uint32_t& nextId);

    void Step(int64_t now); // milliseconds of the server's clock

    // --- What players do
    // Tells the client first of its own character, and then of all that it sees.
    void Enter(Player& player);
    void Leave(Player& player);
    void Rise(Player& player); // comes back to life where he fell; his companions and the monsters that he fought stay
    void Move(Player& player, const CP_Move& request);
    void Attack(Player& player, uint32_t target); // target: a monster or another player
    void UseSkill(Player& player, int index, uint32_t target);
    // pushes the target away, after a blow that a skill has strengthened
    void KnockBack(Player& player, uint32_t target);
    void PutBuff(Player& player, int buff, uint32_t by); // renews a buff that he already has
    // Whether a state such as a stun keeps somebody with these buffs from doing that; act: StateRules::Skills and the
    // like. (States.cpp)
    bool IsKeptFrom(uint32_t act, const Lasting& buffs) const;
    void PickUp(Player& player, uint32_t item);
    bool HasLootOf(const Player& player) const;    // whether things lie there that only he can pick up
    void Scatter(const ItemKind& kind, int count); // lets so many lie on the map, for whoever wants them

    // --- Who goes along with players
    // Clones look like their player, fight with his strength and leave with him. A clone has another id on each map.
    // (FieldClones.cpp)
    using CloneOrders = OnMap::CloneOrders;
    uint32_t CallClone(Player& master, const std::string& name, const CloneOrders& orders, int life);
    void OrderClone(uint32_t id, const CloneOrders& orders);
    void DismissClone(uint32_t id);
    void NameClone(uint32_t id, const std::string& name);
    using CloneNews = OnMap::CloneNews;
    CloneNews NewsOfClone(uint32_t id); // what has happened since the last call
    // Brings a companion, somebody whom nobody plays and who goes along with a player. He fights the same monsters.
    // (Companions.cpp)
    void BringCompanion(Player& with, std::shared_ptr<Hero> who);
    struct Companion {
        uint32_t Id = 0;
        const Hero* Self = nullptr;
        int64_t Damage = 0; // that he has done to monsters
        Spot At;
    };
    List<Companion> CompanionsOf(const Player& player) const;

    // --- Monsters and bosses
    void CallBoss(const Player& to); // brings the boss to him, also a fallen one, unless it is near or fights
    // Sends a boss away that nobody fights. Returns the seconds until it comes back; 0 while somebody fights it.
    int DelayBoss(int most);
    // Calls monsters of a kind until `count` of them are near the player. They leave after so many milliseconds; 0:
    // they stay.
    void CallWave(const Player& to, const NpcKind& kind, int count, int stayMs = 0);
    // The boss at a lair. At some lairs several take turns.
    struct Boss {
        int There = 0, Next = 0; // the turns, from 0 on, of who is there or was there last, and of who comes after him
        int64_t WaitMs = 0;      // until the next one comes; 0: one is there
        std::string SlainBy;     // who has felled the last one, while the next is awaited
        int Current() const { return WaitMs == 0 ? There : Next; } // who is there, or else awaited
    };
    Boss BossAt(Spot lair, int64_t now) const; // `now` is needed since a map without players stands still
    struct Arrival {
        int Npc = 0;
        Spot At;
    };
    List<Arrival> TakeBosses() { return std::exchange(bosses, {}); } // bosses that have come since the last call
    void Rest(); // sends all monsters away until somebody comes to fight

    // --- A war for the castle on this map: see castles/War.h (Field_War.cpp)
    void Wage(War stage) { war = stage; }
    // Brings NPCs of that kind to life, at this place or where they usually stand; those who are alive come anew. They
    // fight for the clan with that banner; None: for the castle's defenders. most: no more than that many come.
    static constexpr int All = std::numeric_limits<int>::max();
    void Raise(int kind, ClanBanner banner = ClanBanner::None, std::optional<Spot> at = {}, int most = All);
    // Brings so many more of that kind there, who fight for the clan with that banner. Those who are alive stay.
    void Reinforce(int kind, ClanBanner banner, Spot at, int count);
    // Gives all NPCs of that kind this strength from now on. They can also replace another kind, `insteadOf`.
    void Train(const NpcKind& kind, int insteadOf = 0);
    // takes away all NPCs of that kind, or only those who fight for this clan
    void Remove(int kind, std::optional<ClanBanner> clan = {});
    // Clients show a fallen building for some seconds. Another one can only stand there at once if they clear it away.
    void ClearRuin(int kind);
    // Wear and Assail count in hundredths of a percent of a life: 5 * Percent takes a twentieth.
    static constexpr int Percent = 100;
    void Wear(int kind, int hundredths); // takes a part of their life, without anybody who strikes them
    // NPCs of the kind `by` strike the nearest NPC of these kinds, unless they have a player to strike. Each takes so
    // much of its life.
    void Assail(const List<int>& kinds, int by, int hundredths);
    void March(int kind, Spot to); // sends all of that kind there; if no player sees them they are there at once
    // the clan for which the first of that kind fights who is alive, or this one when nobody is
    ClanBanner ClanOf(int kind, ClanBanner otherwise) const;
    const Player* FoeOf(int kind) const; // the player whom one of that kind fights; null: nobody
    struct Fall {
        int Npc = 0;
        uint32_t By = 0; // the character who has felled it; 0: nobody who can be named
    };
    List<Fall> TakeFallen();                    // all NPCs that have fallen since the last call
    List<Fall> TakeFallen(int first, int last); // only those with numbers from `first` to `last`

private:
    static constexpr int64_t Never = OnMap::Never, NextVisit = OnMap::NextVisit;

    void PrepareFight(); // called when a player comes to a dungeon to begin a fight
    void Arrive(Player& player);
    void Hide(const Player& player); // the others no longer see him, until he is shown anew

    // --- Monsters
    void Bring(Npc& npc, Spot home); // brings it to life near that place
    // How many milliseconds from then on it still has to wait for the hours at which it is there. 0: it is there then,
    // as most are at all hours. Only for monsters; whether players see merchants and the like: Scene::IsThereFor.
    static int64_t UntilItsTime(const Npc& npc, int64_t from);
    void StepNpc(Npc& npc);
    void ComeBack(Npc& npc); // brings it to life when its time has come
    void ChooseTarget(Npc& npc);
    void FightTarget(Npc& npc);
    void Wander(Npc& npc);
    Player* Prey(const Npc& npc) const; // the player whom it now attacks first; null: nobody
    // Wounded bosses can change their shape, and stones then bar the ways. (Shapes.cpp)
    void ChangeShape(Npc& npc, const NpcKind& to); // from its own shape to another one
    void ChangeBack(Npc& npc);
    void ShowWounds(Npc& npc);
    void WakeWithBoss(Npc& stone); // wakes it while its boss fights in another shape, and lets it sleep again
    void WalkTowards(Npc& npc, Spot goal, bool runs);
    // These return true when that has kept the monster busy, so that it does nothing else in this step.
    bool FindRoom(Npc& npc);   // goes to a place of its own when others fight beside it
    bool Leap(Npc& npc);       // lets a boss jump at its prey now and then
    bool SeekBattle(Npc& npc); // goes to foes of the other side in a war (Field_War.cpp)
    void ClearPassing();       // takes away called ones whose time is over
    void MoveNpc(Npc& npc, Spot to, bool runs, MoveKind how = MoveKind::Walk);

    void Announce(const Npc& npc) const; // tells players that a boss has come

    // --- Blows that bosses announce before they come (BossMoves.cpp)
    void StepMove(Npc& npc); // announces the next one when its time has come, or lets it land
    void BeginMove(Npc& npc, const BossMove& move);
    void LandMove(Npc& npc); // hits everybody who still stands there
    void EndMove(Npc& npc);
    bool MustLeaveGround(const Player& player) const; // he stands where one will hit

    // --- How much monsters can take (Strength.cpp)
    // its strength in the dungeon that this player has entered
    const NpcKind& StrengthOf(const Npc& npc, const Player& foe) const;
    // how much of a blow's damage it takes
    uint32_t Felt(const Npc& npc, const Player& by, uint32_t damage) const;
    void GetOver(Npc& npc); // it recovers from its wounds

    // --- Clones (FieldClones.cpp)
    void StepClones(); // called each second
    void StepClone(CloneOf& clone);
    void FollowMaster(CloneOf& clone);
    void StayAtHome(CloneOf& clone);         // strolls there, or goes back to it
    void Stroll(CloneOf& clone);             // goes around its home in a circle
    bool MoveClone(CloneOf& clone, Spot to); // walks one tile; false when the way is barred
    Player* FoeOf(const CloneOf& clone) const;
    Npc* PreyOf(const CloneOf& clone);
    void StrikePrey(CloneOf& clone, Npc& prey);
    void StrikePlayer(CloneOf& clone, Player& foe);
    bool FightClone(Npc& npc); // false when it fights none
    bool MayFight(const Player& player, const CloneOf& clone) const;
    void WalkTo(CloneOf& clone, Spot goal, int within); // until it is at most `within` tiles away

    void StepCompanion(CloneOf& companion); // (Companions.cpp)

    // --- Fights (Field_Fight.cpp)
    // The names of what does harm tell how far it goes. The victim always comes first:
    //     TakeLife    it only loses life
    //     Hurt        that also counts for the player who attacks, in his dungeon or war
    //     Land        a whole blow: those around are told of it, and who has no life left dies. Each takes the victim,
    //                 who has struck, and the blow

    // The target of a blow or of a helping skill: one of these, or nobody.
    struct Target {
        Npc* Monster = nullptr;
        Player* Person = nullptr;
        CloneOf* Clone = nullptr; // a player's clone

        explicit operator bool() const { return Monster || Person || Clone; }
        uint32_t Id() const;
        int Life() const;
        int LifeWithShield() const; // how much damage fells it
        int MostLife(const World& world) const;
        int LifePercent(const World& world) const;
        Lasting& Buffs() const;
        Spot At() const;
        Item_Option Against() const;              // the bonus that makes blows at this target harder
        int Resistance(const World& world) const; // how many percent fewer skills and blows leave harmful buffs on it
    };
    Target FoeCalled(uint32_t id, const Player& by); // nobody when he can't attack that target
    // striker: the buffs of whoever strikes, the player himself or his clone
    bool IsFoe(const Player& player, const Npc& npc, const Lasting& striker) const;
    static bool IsInRange(Spot from, Spot target, int range);
    // The blow that killed somebody: a skill, or a swing of the weapon.
    struct LastBlow {
        uint32_t By = 0; // 0: nobody who can be named
        int Row = 0;     // how clients show a swing: the AttackRow of the class, or of the kind of monster
        int Skill = 0;
        int Hits = 1; // how often the swing has hit
    };
    // An attack by a player, with all that decides about its blows.
    struct Assault {
        Player& By;
        const Bonuses& Own;
        Target On;
        int Attack, Defence;
        bool IsSkill = false;
    };
    Assault AssaultOn(const Target& target, Player& by, const Bonuses& own, int attack) const;
    Blow BlowOf(const Assault& assault);
    void Stagger(Npc& npc, const Player& by);
    void BeginFight(Npc& npc, const Player& by); // the first blow notes since when it is fought, and that it is his
    void NoteBlow(Player& by) const;             // notes that he fights; also for the war, since only then it pays him
    static void TellVictim(Player& other, const Player& by); // tells him for a while who has attacked him
    void TakeLife(Player& player, uint32_t damage);          // only what his shield lets through (States.cpp)
    void TakeLife(CloneOf& clone, uint32_t damage);
    void TakeLife(Npc& npc, int damage, int least = 0); // least: what it keeps in any case (Strength.cpp)
    void Hurt(const Target& target, Player& by, uint32_t damage);
    void Hurt(Player& other, Player& by, uint32_t damage);
    // clone, here and below: that of the player, or his companion, if it has struck and not he himself
    void Hurt(Npc& npc, Player& by, uint32_t damage, CloneOf* clone = nullptr);
    // Every blow of a monster at a player or a clone, plain or by a move, passes here: a rule for how hard they hit
    // goes first (Strength.cpp).
    void Deal(const Npc& by, const Target& to, Blow blow);
    void Strike(Npc& npc, Player& player);                    // the monster hits him with a plain blow
    void Land(Player& victim, Npc& by, Blow blow, int skill); // skill: that of the move; 0 for a plain blow
    void Land(CloneOf& victim, const Npc& by, Blow blow);
    void Land(Npc& victim, const Npc* by, Blow blow); // by: null when nobody who can be named has struck it
    // What follows a blow at a monster: it dies, or shows its wounds.
    void AfterBlow(Npc& npc, Player& by, const LastBlow& blow, CloneOf* clone = nullptr);
    bool MayFight(const Player& player, const Player& other) const;
    void Die(Player& player, const LastBlow& blow);
    // takes what this death costs him, and returns it
    SP_DeadInfos LossesOf(Player& player, uint32_t killer, bool isForHonour);
    void Reward(Player& winner, Player& fallen);
    void Recover(Player& player);
    // by, on: the buffs of both
    Blow Roll(int attack, int defence, const Lasting& by, Lasting& on, Luck luck = {});
    static SP_Die DeathOf(uint32_t dead, const LastBlow& blow);

    // --- The blows of one swing (Swings.cpp)
    // Some classes hit several times with it, or with a weapon in each hand.
    struct Swing {
        Swing(Blow only) : Hits{only} {}
        std::array<Blow, 5> Hits{}, OtherHand{};
        int Count = 1;
        uint32_t Damage() const;
        bool IsCritical() const;
    };
    // life: what the target has left, with its shield
    Swing SwingOf(const Hero& hero, int life, const std::function<Blow()>& roll) const;
    void Land(Player& victim, Player& by, const Swing& swing, const CloneOf* clone = nullptr);
    void Land(Npc& victim, Player& by, const Swing& swing, CloneOf* clone = nullptr);
    // row: as in LastBlow
    SP_Attack RecordOf(uint32_t attacker, int row, uint32_t target, Spot at, const Swing& swing, int hpPercent) const;
    // The quick blows that follow some skills while the target is alive. Each does a part of the skill's damage.
    SP_ATTACK_EXTRA FollowUp(const SP_Skill& hit, const Hero& hero, int life) const;

    // --- Using a skill, and pushing somebody (Field_Skills.cpp)
    struct Cast;
    Spot PushedFrom(Spot from, Spot to, int tiles) const;
    void Shift(Player& player, Spot at, MoveKind how); // how: Push or Leap

    // --- Kills, and what they leave (Field_Kills.cpp)
    void Kill(Npc& npc, Player& by, const LastBlow& blow);
    void PayKill(const Npc& npc, Player& by); // gives experience, coins and drops to all who have felled it together
    // All monsters fall here, whoever fells them; what follows from that alone, such as news of a fallen boss, belongs
    // here. slayer: his name, or that of his clone; empty in a war. timesSooner: until it comes back, see Trial.
    void LieDown(Npc& npc, const SP_Die& death, const std::string& slayer, int timesSooner = 1);
    // Lets things fall for one of those who have felled it; whoever hasn't struck the last blow, `by`, only gets what
    // he needs for quests.
    void DropItems(const Npc& npc, const Player& by, const Player& to, const KillPay& pay);
    void LayDown(const Drop& drop, const Npc& npc, const Player& by);
    int WhyNotPickUp(const Player& player, uint32_t item) const; // returns why not, or SUCCESS
    Player& ReceiverOf(const GroundItem& item, Player& finder) const;
    void CountFound(Player& player, int item) const; // counts what he has picked up for quests and missions

    // --- The war for the castle (Field_War.cpp)
    bool IsWaged() const { return war == War::OfSides || war == War::OfClans; }
    void NoteFall(const Npc& npc, uint32_t by);                      // for TakeFallen; by: see Fall
    bool IsPressed(const Player& player) const;                      // enough monsters fight him already
    bool MayStrike(const Player& player, const Npc& npc) const;      // whether their sides and the place allow it
    int StrengthAgainst(const Player& player, const Npc& npc) const; // multiplies his strength against this NPC

    // --- States that keep somebody from doing something, and shields (States.cpp)
    bool IsHeld(const Lasting& buffs) const; // can neither walk nor fight
    bool StatesAllow(const Lasting& by, const Lasting& on) const;
    void Wake(Lasting& buffs) const;
    void FollowShield(Player& player); // the shield ends together with its buff
    static void TellShield(Player& player);

    // --- Buffs on players and monsters (Field_Buffs.cpp)
    // Begins a buff or renews it. A rule for how long, such as shorter stuns on bosses, belongs in it.
    void BeginBuff(const Target& on, int buff, uint32_t by);
    void PutBuff(Npc& npc, int buff); // by itself
    void EndBuffs(Player& player);
    bool EndBuffs(uint32_t id, Lasting& buffs, bool isAlive); // true when a buff has ended
    void FollowBuffs(Player& player);                         // tells him how strong he is now
    void TellSpeed(Player& player);
    void FollowSpeed(Player& player);   // tells his speed when it has changed
    void FollowClothes(Player& player); // shows others what he has put on (Looks.cpp)
    void FollowTitle(Player& player);   // shows others his new title (Looks.cpp)
    void Poison(uint32_t id, int& hp, const Lasting& buffs, Npc* npc = nullptr);

    uint32_t Seconds() const { return static_cast<uint32_t>(now / 1000); } // since 1970

    uint32_t& nextId;
    std::map<int, NpcKind> trained; // NPCs with another strength than usual, by their number
    List<Fall> fallen;              // for TakeFallen
    List<Arrival> bosses;
};

} // namespace Server
