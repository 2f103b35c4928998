// One map of one server: who stands where, who fights whom, what lies on the ground. Clients are told what comes into
// their view; what leaves it they forget by themselves. OnMap.h says what is kept of each who is there.
#pragma once

#include "protocol/Combat.h"
#include "protocol/World.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/MoveKinds.h"
#include "server/Chance.h"
#include "server/Player.h"
#include "server/field/Blow.h"
#include "server/field/OnMap.h"

enum class SKILL_ACTION_ERROR : int32_t;

namespace Server {

struct BossMove;

class Field {
public:
    using Lasting = OnMap::Lasting;
    Field(const World& world, const MapKind& map, Chance& chance, uint32_t& nextId);

    void Step(int64_t now); // milliseconds of the server's clock

    // Shows the player itself first and then what it sees.
    void Enter(Player& player);
    void Leave(Player& player);
    void Rise(Player& player); // where he fell: his company and what he fought go on as before
    void Move(Player& player, const CP_Move& request);
    void Attack(Player& player, uint32_t target); // a monster, or another player
    void UseSkill(Player& player, int index, uint32_t target);
    void KnockBack(Player& player, uint32_t target); // after a blow that a skill has strengthened
    void PickUp(Player& player, uint32_t item);
    bool HasLootOf(const Player& player) const;    // lies there for him alone
    void Scatter(const ItemKind& kind, int count); // so many lie about there, for whoever wants them
    void SetDown(const Player& by, int item);      // a thing of the story, for a while (Things.cpp)
    // Clones of players look like them, fight with their strength, and go with them when they leave. The id is another
    // one on each map. (FieldClones.cpp)
    using CloneOrders = OnMap::CloneOrders;
    uint32_t CallClone(Player& master, const std::string& name, const CloneOrders& orders, int life);
    void OrderClone(uint32_t id, const CloneOrders& orders);
    void DismissClone(uint32_t id);
    void NameClone(uint32_t id, const std::string& name);
    using CloneNews = OnMap::CloneNews;
    CloneNews NewsOfClone(uint32_t id); // since the last time
    // Somebody whom nobody plays goes along with a player: he fights what that one fights, steps aside from what is
    // announced or doesn't, can be healed, and comes back a while after he has fallen. (Companions.cpp)
    using Manner = OnMap::Manner;
    void BringCompanion(Player& with, std::shared_ptr<Hero> who, const Manner& manner);
    struct Companion {
        uint32_t Id = 0;
        const Hero* Self = nullptr;
        int LifePercent = 0;
        int64_t Damage = 0; // that he has done
        Spot At;
    };
    List<Companion> CompanionsOf(const Player& player) const;
    void TellLife(Player& player, uint32_t npc) const;                // when the player sees it
    void PutBuff(Player& player, int buff, uint32_t by);              // or makes it last anew
    const NpcKind* TalksTo(const Player& player, uint32_t npc) const; // null when nobody like that is near
    bool IsBeside(const Player& player, uint32_t npc, int tiles) const;
    void ShowAnew(Player& player, uint32_t npc); // which looks different to this player from now on
    void ShowDeeds(Player& player);              // what he has changed for the story
    void LookAround(Player& player);             // shows him what has come into his view, or stands there by now

    // To all who see it; itself excepted.
    template <typename Record>
    void TellAbout(uint32_t id, const Record& record) {
        for (Player* player : players)
            if (player->Seen.contains(id)) player->Link.Send(record);
    }
    // To itself, too.
    template <typename Record>
    void Tell(uint32_t id, const Record& record) {
        for (Player* player : players)
            if (player->Id == id || player->Seen.contains(id)) player->Link.Send(record);
    }
    void CallBoss(const Player& to); // unless it is near or fights; from the dead, too
    // A boss that nobody fights goes, and comes back after so many seconds. 0 while somebody fights it.
    int DelayBoss(int most);
    // So many of a kind that the place doesn't have by itself; those that are near already count. They go after so many
    // milliseconds, or never.
    void CallWave(const Player& to, const NpcKind& kind, int count, int stayMs = 0);
    bool Meet(const Player& player, const NpcKind& who); // false: he isn't one of those who come for a while
    const std::set<Player*>& Players() const { return players; }
    SP_DebugMapInfo Describe(Spot around) const;        // (MapView.cpp)
    uint32_t Find(const Player& player, int npc) const; // one of that kind in the player's view; 0 without one
    // Who of those that take turns at a lair is there, or comes next.
    struct Boss {
        int Turn = 0;
        int64_t WaitMs = 0; // 0: it is there
        std::string SlainBy;
    };
    Boss BossAt(Spot lair, int64_t now) const; // nobody steps a field without players
    struct Arrival {
        int Npc = 0;
        Spot At;
    };
    List<Arrival> TakeBosses() { return std::exchange(bosses, {}); } // that have come since the last time
    int LifeOf(int npc) const;                                       // of the first of that kind; 0 without one
    int64_t FoughtSince(int npc) const; // when the present fight with that kind has begun; 0 when nobody fights it
    void Rest();                        // sends all monsters away until somebody comes to fight
    bool IsNear(const Player& player, int npc) const { return Find(player, npc) != 0; }

    // --- A war for the castle that stands there: see castles/War.h (Field_War.cpp)
    // Announced, fought between two sides, or by each clan for itself.
    enum class War { None, Ahead, OfSides, OfClans };
    void Wage(War stage) { war = stage; }
    // All of that kind come to life where they usually stand, or there. They fight for that clan; 0 for the castle's
    // defenders.
    void Raise(int npc, uint32_t clan = 0, std::optional<Spot> at = {});
    // From now on all of that kind are as strong as this one. It can also take the place of another kind.
    void Train(const NpcKind& kind, int insteadOf = 0);
    void Raze(int npc);                // all of that kind go
    void Batter(int npc, int percent); // that it loses of its life, without anybody who strikes it
    // Everybody of the kind `by` who has no player to strike takes so many hundredths of a percent of its life from the
    // nearest one of those kinds.
    void Assail(const List<int>& kinds, int by, int hundredths);
    void March(int npc, Spot to); // all of that kind; at once when nobody looks on
    int PercentOf(int npc) const; // the life of the weakest one; 0 when none stands
    int CountOf(int npc) const;   // that stand
    const Player* FoeOf(int npc) const;
    std::optional<Spot> PlaceOf(int npc) const;                                  // of one that lives
    int NearestOf(const Player& player, std::initializer_list<int> kinds) const; // in his view; 0 none
    struct Fall {
        int Npc = 0;
        uint32_t By = 0; // the character; 0 for somebody who isn't seen
    };
    List<Fall> TakeFallen(int first, int last); // of those kinds, since the last time

private:
    static constexpr int64_t Never = OnMap::Never, NextVisit = OnMap::NextVisit;
    using Npc = OnMap::Npc;
    using CloneOf = OnMap::CloneOf;
    using GroundItem = OnMap::GroundItem;

    void PrepareFight(); // for whoever comes to begin one in a place that he has entered
    void Arrive(Player& player);
    void Hide(const Player& player); // from the others, who see him anew after it

    // --- Monsters
    void Bring(Npc& npc, Spot home); // to life, somewhere around there
    Spot FreeNear(Spot home, int radius);
    void Vanish(uint32_t id, int how); // from the view of all; a Departure, as players see it
    void TakeAway(Npc& npc, int how);  // the same, and it isn't alive any more
    bool IsItsTime(const Npc& npc) const;
    void StepNpc(Npc& npc);
    void ComeBack(Npc& npc); // to life, when it is time for that
    void ChooseTarget(Npc& npc);
    void FightTarget(Npc& npc);
    void Wander(Npc& npc);
    Player* Prey(const Npc& npc) const;
    // Wounded bosses take another shape, and stones guard the ways meanwhile. (Shapes.cpp)
    const NpcKind& LookTo(const Player& player, const NpcKind& kind) const;
    bool IsThereFor(const Player& player, const NpcKind& kind) const;
    void ChangeShape(Npc& npc, const NpcKind& to);
    void ShowWounds(Npc& npc);
    void Guard(Npc& stone);
    bool IsBarred(Spot at) const; // by such a stone, or a gate that is shut
    void WalkTowards(Npc& npc, Spot goal, bool runs);
    bool StepAside(Npc& npc);   // from others that fight beside it
    bool Leap(Npc& npc);        // a boss at his prey, now and then
    bool MindsThings(Npc& npc); // that players have set down near it (Things.cpp)
    void ClearThings();
    void MoveNpc(Npc& npc, Spot to, bool runs, MoveKind how = MoveKind::Walk);

    // --- What bosses do besides plain blows (BossMoves.cpp)
    bool MakesMove(Npc& npc); // or is about to, and does nothing else meanwhile
    bool GoesOnWithMove(Npc& npc);
    const BossMove* MoveDue(Npc& npc);
    bool IsWorthMove(const Npc& npc) const;
    bool HasFoeForMoves(const Npc& npc) const;                     // who is near and has time for it
    void TakeBreath(Npc& npc, int moves);                          // before the first of so many
    bool IsPassedOver(const Npc& npc, const BossMove& move) const; // whom it would call is there already
    void BeginMove(Npc& npc, const BossMove& move);
    void Aim(Npc& npc, const BossMove& move); // and tells of it
    void NoteLeaving(const Player& player, Spot to);
    void CountVisitorsHit(Npc& npc, bool hits) const;
    bool IsCommon(const Npc& npc) const; // hunted, as most are
    bool IsBusy(const Player& player) const;
    bool IsWarned(const Player& player) const;
    void Outwit(Npc& npc);                  // its foe has answered what it did
    bool IsOutwitted(const Npc& npc) const; // and it is still dizzy
    List<const Player*> AimedAt(const Npc& npc, const BossMove& move) const;
    void Warn(const Npc& npc, int skill, uint32_t target, Spot at); // clients mark the ground for that skill
    void Finish(Npc& npc);
    struct Landing {
        bool Hits = false;        // a player
        bool IsIgnored = false;   // by one of them at least: he hadn't tried to get out
        bool IsWithstood = false; // by a companion, who was healed in time
        bool IsEvaded() const { return !Hits && !IsWithstood; }
    };
    Landing HitMarked(Npc& npc); // whoever stands there
    void CountLanding(Npc& npc, const BossMove& move, const Landing& landing);
    void TireAfter(Npc& npc, const BossMove& move, const Landing& landing);
    void EndMove(Npc& npc);
    void Charge(Npc& npc, Spot to);
    void Break(Npc& npc); // a skill has hit it
    void Flee(Npc& npc, Spot from);
    Spot WayTo(Spot from, Spot to) const;                       // as far as nothing stands in it
    int HitsBefore(const Npc& npc, const Player& player) const; // in a row, as far as they make it worse for him
    int HarmOf(const Npc& npc, Player& player) const;
    void LearnFrom(uint32_t killer, Hero& hero, SP_DeadInfos& news) const; // who has fallen to one
    void BringSummoned();
    bool WillHit(const Npc& npc, Spot at) const; // with what it is about to do
    void Soften(Npc& npc);                       // it looks as if it could be hurt again
    // --- The rules of raids (RaidRules.cpp)
    const BossMove& NextMove(const Npc& npc, const List<BossMove>& moves) const; // those of its rules come in between
    const Npc* ThingFor(const Npc& npc, const BossMove& move); // a light, a stone; null: none stands near it
    bool IsOpenGround(Spot at) const;
    void SetUpThingFor(const Npc& npc, const BossMove& move);
    // The rule by which stones stop what it does; null: none does.
    const BossMove* StoppedByStones(const Npc& npc, const BossMove& move) const;
    int SkillShownFor(const Npc& npc, const BossMove& move, const Player& foe) const;
    bool IsSetUpFor(const Npc& thing, const BossMove& move) const; // it is one of those, and not gone yet
    bool EndsByRule(Npc& npc);                                     // what it has begun, without a blow
    void EndAnswered(Npc& npc, bool isAnswered);
    bool RunsIntoStone(Npc& npc);
    Spot PlaceForThing(const Npc& npc, const List<Spot>& others); // in sight of its foe, apart from the others
    void GiveBack(Npc& npc, Player& by);
    void Watch(Npc& npc); // who walks
    void TreadOut(Npc& npc);
    void FollowRules(Npc& npc);
    void TellOfOpening(const Npc& npc) const; // its shield has broken
    bool IsGuarded(const Npc& npc) const;
    // --- What monsters bear (Strength.cpp)
    const NpcKind& StrengthOf(const Npc& npc, const Player& foe) const; // in the place that he has entered
    uint32_t Felt(const Npc& npc, const Player& by, uint32_t damage) const;
    void GetOver(Npc& npc); // its wounds

    // --- Who comes for a while and wants to be fought by hand (Encounters.cpp)
    void NoteHunt(const NpcKind& prey, const Player& by, bool isOutwitted);
    void Send(const NpcKind& who, const NpcKind& like, const Player& to);
    Spot SpotInView(Spot of) const;      // and in nobody's way
    void Announce(const Npc& npc) const; // bosses, too
    void Say(uint32_t id, const std::string& words) const;
    bool HasFellows(const Npc& npc) const;
    Player* FoeOfFellows(const Npc& npc) const;
    int HitsOfFellows(const Npc& npc) const; // its own, too, each in a row
    void MindsTime(Npc& npc);
    void TellEscape(const Npc& npc) const;

    // --- Clones
    void StepClones(); // each second
    void StepClone(uint32_t id, CloneOf& clone);
    void Stroll(uint32_t id, CloneOf& clone);
    bool MoveClone(uint32_t id, CloneOf& clone, Spot to); // a tile; false when the way is barred
    Player* FoeOf(const CloneOf& clone) const;
    Npc* PreyOf(uint32_t id, const CloneOf& clone);
    void StrikePrey(uint32_t id, CloneOf& clone, Npc& prey);
    void StrikePlayer(uint32_t id, CloneOf& clone, Player& foe);
    bool StrikesBack(Npc& npc); // at the clone that it fights
    bool MayFight(const Player& player, const CloneOf& clone) const;
    void HurtClone(CloneOf& clone, uint32_t damage);
    void ShowClones(Player& player);
    void WalkTo(uint32_t id, CloneOf& clone, Spot goal, int within); // tiles
    void StepCompanion(uint32_t id, CloneOf& companion);
    bool WaitsForHelp(uint32_t id, CloneOf& companion);
    bool GoesFirst(const Npc& npc) const; // the companion who has struck it
    Npc* FoeOfCompanion(const CloneOf& companion);
    bool StepsAside(uint32_t id, CloneOf& companion);
    void LeaveGround(uint32_t id, CloneOf& companion, const Npc& boss); // that his move will hit
    bool HealsMaster(uint32_t id, CloneOf& companion);                  // the doctor among them
    void CallForHelp(uint32_t id, CloneOf& companion, int64_t hitAt);
    uint32_t WhoIsHealed(const Player& by, int skill) const; // when he has chosen nobody else
    void Cheer(const Player& winner);
    bool HitCompanions(const Npc& npc); // with the move that it has announced; true: one withstands, healed in time
    CloneOf* CompanionFor(const Player& player, const SkillKind& help, uint32_t target);
    void Heal(uint32_t id, CloneOf& companion, double power);

    // --- Fights (Field_Fight.cpp)
    // Who is struck or helped: one of these, or nobody.
    struct Target {
        Npc* Monster = nullptr;
        Player* Person = nullptr;
        CloneOf* Clone = nullptr; // of a player, or a companion

        explicit operator bool() const { return Monster || Person || Clone; }
        int Life() const;
        int MostLife(const World& world) const;
        int LifePercent(const World& world) const;
        Lasting& Buffs() const;
        Spot At() const;
        Item_Option Against() const; // what makes blows at it harder
    };
    Player* PlayerCalled(uint32_t id) const;         // null: none is there
    Target FoeCalled(uint32_t id, const Player& by); // nobody when he may not strike that one
    bool IsFoe(const Player& player, const Npc& npc) const;
    static bool IsInRange(Spot from, Spot target, int range);
    // What fells somebody: a skill, or else a swing.
    struct LastBlow {
        uint32_t By = 0; // 0: somebody who isn't seen
        int Kind = 0;    // his job, or the kind of monster
        int Skill = 0;
        int Hits = 1; // of the swing
    };
    // What one puts against the other, blow by blow, with his weapon or a skill.
    struct Assault {
        Player& By;
        const Bonuses& Own;
        Target On;
        int Attack, Defence;
    };
    Assault AssaultOn(const Target& target, Player& by, const Bonuses& own, int attack) const;
    Blow BlowOf(const Assault& assault);
    void Stagger(Npc& npc, const Player& by);
    void NoteBlow(Player& by) const;                         // what a war brings is for those who have struck in it
    static void TellVictim(Player& other, const Player& by); // he sees for a while who it was
    void Hurt(const Target& target, Player& by, uint32_t damage);
    void Hurt(Npc& npc, Player& by, uint32_t damage);
    void CountInPlace(const Npc& npc, const Player& by, uint32_t damage) const; // that he has entered
    void Strike(Npc& npc, Player& player);
    void StrikeWithMove(Npc& npc, Player& player);             // that it has announced
    void Land(Npc& npc, Player& player, Blow blow, int skill); // 0 for a plain one
    // A skill, step by step (Field_Skills.cpp).
    struct Cast;
    SKILL_ACTION_ERROR Check(Cast& cast, uint32_t target);
    Target FriendFor(const Cast& cast, uint32_t chosen);
    static int PriceOf(const Cast& cast);
    void BeginSkill(Cast& cast);
    void HitTarget(Cast& cast);
    void Hit(Cast& cast, const Target& target);
    void LeaveTarget(Cast& cast);
    int BuffAfter(const Cast& cast);
    void HitAround(Cast& cast);
    void HelpTarget(Cast& cast);
    void Help(Player& player, const SkillKind& kind, int level, uint32_t by);
    void Cleanse(Player& player, int most, int level); // of so many states
    void Dash(Player& player, Spot target, int tiles);
    Spot PushedFrom(Spot from, Spot to, int tiles) const;
    void Shift(Player& player, Spot at, MoveKind how);           // a Push or a Leap
    int ToldLife(const Npc& npc) const;                          // as a part of what clients believe to be the whole
    void TellLife(const Npc& npc);                               // to all who see it
    void TellHealth(Npc& npc, Player& by, const LastBlow& blow); // after that one, which may have been the last
    void Kill(Npc& npc, Player& by, const LastBlow& blow);
    void PayKill(const Npc& npc, Player& by, bool isOutwitted); // with experience, coins and what it leaves
    void LieDown(Npc& npc, const SP_Die& death);
    bool AreAllies(const Player& one, const Player& other) const; // in a war, else by their clans
    bool IsOnSideOf(const Player& player, const Npc& npc) const;  // of what stands in one
    bool IsWaged() const { return war == War::OfSides || war == War::OfClans; }
    void Wound(Npc& npc, const Npc* by, int damage); // null: by somebody who isn't seen
    bool SeeksBattle(Npc& npc);                      // with those of the other side, while it minds no player
    void PourFrom(Npc& building);                    // oil and arrows, on who attacks it
    bool IsPressed(const Player& player) const;      // enough of them mind him already
    bool MayStrike(const Player& player, const Npc& npc) const;
    int StrengthAgainst(const Player& player, const Npc& npc) const; // times his own
    bool MayFight(const Player& player, const Player& other) const;
    void DropItems(const Npc& npc, const Player& by, int blessed); // percent more
    void LayDown(const Drop& drop, const Npc& npc, const Player& by);
    void SendLeft(Player& player, bool toEnd);                   // what he has won of a boss; toEnd: all of it
    void BringCommon(Player& player);                            // of what he has won
    int WhyNotPickUp(const Player& player, uint32_t item) const; // or SUCCESS
    void CountFound(Player& player, int item) const;             // for quests and missions
    void Die(Player& player, const LastBlow& blow);
    SP_DeadInfos LossesOf(Player& player, uint32_t killer, bool isForHonour); // by this death
    void Reward(Player& winner, Player& fallen);
    void Recover(Player& player);
    Blow Roll(int attack, int defence, const Lasting& by, Lasting& on); // the buffs of both
    void HitClone(uint32_t id, CloneOf& clone, const Npc& from, Blow blow);
    // The number of a blow in the client's table of attacks: the attacker's job or kind of monster. Critical ones are
    // struck in another way.
    static uint32_t AttackOf(int attacker, bool isCritical);
    static SP_Die DeathOf(uint32_t dead, const LastBlow& blow);
    // What one swing does: some classes hit several times with it, or with both hands. (Swings.cpp)
    struct Swing {
        Swing(Blow only) : Hits{only} {}
        std::array<Blow, 5> Hits{}, Seconds{}; // the latter of the other hand
        int Count = 1;
        uint32_t Damage() const;
        bool IsCritical() const;
    };
    Swing SwingOf(const Hero& hero, int life, const std::function<Blow()>& roll) const; // at who has so much left
    void WoundPlayer(Player& other, Player& by, uint32_t attacker, const Swing& swing); // by himself, or his clone
    SP_Attack RecordOf(uint32_t attacker, int kind, uint32_t target, Spot at, const Swing& swing, int hpPercent) const;
    // The quick blows that follow some skills, as long as there is life left; each does a part of its damage.
    SP_ATTACK_EXTRA FollowUp(const SP_Skill& hit, const Hero& hero, int life) const;

    // --- States that keep somebody from something, and shields (States.cpp)
    bool IsIn(e_StateModifiers state, const Lasting& buffs) const;
    bool IsHeld(const Lasting& buffs) const;   // can neither walk nor fight
    bool IsRooted(const Lasting& buffs) const; // can't walk
    bool MayStrike(const Lasting& by, const Lasting& on) const;
    void Wake(Lasting& buffs) const;
    void Suffer(Player& player, uint32_t damage); // what its shield lets through
    void FollowShield(Player& player);            // it goes with the buff that has brought it
    static void TellShield(Player& player);

    // --- Buffs, of players and monsters
    void PutBuff(uint32_t id, Lasting& buffs, int buff, uint32_t by);
    void EndBuffs(Player& player);
    bool EndBuffs(uint32_t id, Lasting& buffs, bool isAlive); // true when one was over
    void FollowBuffs(Player& player);                         // tells how strong it is by now
    void TellSpeed(Player& player);
    void FollowSpeed(Player& player); // tells it when it has become another
    void FollowClothes(Player& player);
    void Poison(uint32_t id, int& hp, const Lasting& buffs, const Npc* npc = nullptr);
    void ShowBuffs(Player& player, uint32_t id, const Lasting& buffs) const;

    bool IsFree(Spot at) const; // to stand on
    bool Reaches(Spot from, Spot victim) const;
    bool Reaches(const Npc& npc, Spot victim) const; // archers do from afar
    bool Sees(const Player& player, Spot at) const { return player.Self->At.Sees(at, map.View); }
    void TellSides(SP_Appear& appear, const Player& player, const Player& other) const; // of a siege
    // How somebody or something looks and where it is, to one player.
    void Show(Player& player, const Player& other, bool hasJustCome = false);
    void Show(Player& player, const Npc& npc, bool hasJustCome = false);
    void Show(Player& player, uint32_t id, const CloneOf& clone);
    void Show(Player& player, uint32_t id, const GroundItem& item);
    void SetOwner(uint32_t id, uint32_t& owner, uint32_t player); // of a monster or an item; 0 nobody
    void RemoveItem(uint32_t id);
    // To those who see the thing, while those whose view it enters get its appearance.
    template <typename Record, typename Appear>
    void TellMove(uint32_t id, Spot to, const Record& record, Appear appear, const Player* but = nullptr) {
        for (Player* player : players) {
            if (player == but) continue;
            const bool sees = Sees(*player, to);
            if (player->Seen.contains(id)) {
                player->Link.Send(record);
                if (!sees) player->Seen.erase(id); // the client forgets it by itself
            } else if (sees) {
                appear(*player);
                player->Seen.insert(id);
            }
        }
    }

    // The nearest of those that fit, and of several the first; null: none does.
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

    uint32_t Seconds() const { return static_cast<uint32_t>(now / 1000); } // since 1970

    const World& world;
    const MapKind& map;
    Chance& chance;
    uint32_t& nextId;
    int64_t now = 0, thingsUntil = 0;
    std::map<uint32_t, CloneOf> clones;
    std::set<Player*> players;
    List<Npc> npcs;
    std::map<uint32_t, GroundItem> items;
    War war = War::None;
    std::map<int, NpcKind> trained; // by the NPC table
    List<Fall> fallen;
    List<Arrival> bosses;
    struct Summons {
        const NpcKind* Kind = nullptr;
        int Count = 0;
        Spot At;
        int StayMs = 60'000, Around = 3; // tiles
    };
    List<Summons> summons;                      // in this step
    std::map<std::pair<int, int>, NpcKind> met; // who has come, and whom he was like
};

} // namespace Server
