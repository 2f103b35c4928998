// A player in the gear of his level, who fights by what his client is told: either as automatic hunting does, standing
// still, or as somebody who looks at the ground and steps aside.
#pragma once

#include "TheWorld.h"
#include "Wanderer.h"

#include <gtest/gtest.h>

constexpr bool StandsStill = false, StepsAside = true; // for stepsAside below

class Fighter : public Wanderer {
public:
    Fighter(Server::StandIn& server, int job) : Wanderer(server), job(job) {}

    // With the weapon and the armour of his level, and all points spent. The way, if any, is the skill of one of the
    // two between which his class chooses.
    void Prepare(int level, int way = 0);

    struct Outcome {
        bool IsWon = false;
        bool FoeHasGone = false; // unbeaten
        int Seconds = 0;
        int WholeLife = 0;
        int PercentLeft = 0;     // of his life
        int PercentLain = 0;     // of the time, by his companions
        int StepsWhileBound = 0; // that he couldn't take out of marked ground
        std::string Lesson;      // that his death has told him
    };
    // Until he or his foe has fallen, or that one has gone. The foe's home is where he stays about.
    Outcome Fight(int kind, Spot home, bool stepsAside); // the nearest of that kind
    Outcome FightOne(uint32_t foe, Spot home, bool stepsAside, int longestMs = 600'000);
    bool SeesBossRecover(); // in some seconds

    int Strength = 0;                // as the client shows it
    std::map<uint32_t, int> Company; // who fights beside him, and how much of their life is left

protected:
    struct Potion {
        int Item = 0;
        uint64_t Stack = 0;
        int64_t ReadyAt = 0;
    };
    // --- Getting ready
    List<CP_Equip> BuyGear(int level);
    void SpendPoints(int level);
    void LearnSkills(int level);
    Potion BuyPotions(ItemDetailType kind, Item_Option gain, int level);
    void PutOnly(const List<CP_Equip>& gear);

    // --- What he does. Each hit of a swing takes its time, and nobody walks at once after it.
    static constexpr int Tick = 100; // ms
    void Begin(bool stepsAside);     // what belongs to the last fight is forgotten
    bool CaresForHimself();          // drinks, and leaves ground that will be hit; true while he only does the latter
    bool FollowsRaid();              // true while he does what its present step asks for, and strikes nobody
    void GoAndStrike(uint32_t foe, int reach);
    void Drink(Potion& potion);
    void Walk(Spot to);
    int StepTowards(const std::function<bool(Spot)>& isThere); // on the shortest way; how many ms it takes
    void GoWhere(const std::function<bool(Spot)>& isThere);    // such a step, as soon as he can walk again

    // --- What he is told
    // What he has asked for is done before time goes on, so that no fight depends on how fast the machine is.
    void WaitForTick();
    void Listen(); // to all that has come
    void Note(uint16_t id, const std::string& answer);
    void NoteLife(const SP_UpdateMyHP_MP_PC& news);
    void NoteBlow(const SP_Attack& news);
    void NoteStep(const SP_Move& news); // his own
    void NoteFoeStep(const SP_NPCMove& news);
    void NoteArrival(const SP_NPCAppear& news);
    void NoteLeaving(const SP_DisAppear& news);
    void NoteLesson(const SP_DeadInfos& news);
    void NoteDeath(const SP_Die& news);
    void NoteCompanion(const SP_Party_Info& news);
    void NoteState(const SP_DEBUFF& news);
    void NoteAnnouncement(const SP_Skill& news);                         // of what a foe is about to do
    virtual void Hear(uint16_t /*id*/, const std::string& /*answer*/) {} // what else is of interest

    // Ground that will be hit.
    struct Mark {
        uint32_t By = 0;
        Spot At;
        int Tiles = 0;
        int64_t SeenAt = 0, EndsAt = 0;
        Spot Light;
        int LightTiles = -1; // beside which nobody is hit
        bool Has(Spot at) const { return At.StepsTo(at) <= Tiles && Light.StepsTo(at) > LightTiles; }
    };
    bool IsTaken(Spot at) const; // somebody stands there
    bool IsMarked(Spot at);

    const int job;
    List<int> skills;   // those that hurt
    Potion soup, pills; // for life and for energy
    int life = 0, mostLife = 0, energy = 0;

    // --- The present fight. Its times are ms since it began.
    bool stepsAside = false;
    uint32_t boss = 0;               // whom he fights
    Spot lair;                       // where that one lives
    std::map<uint32_t, Spot> places; // of all whom he sees
    List<Mark> marks;
    int64_t now = 0, walksAt = 0, strikesAt = 0; // the latter two: when he can do so again
    std::map<int, int64_t> skillsReadyAt;
    int nextSkill = 0; // among his skills; behind the last one comes a plain blow
    int refusals = 0;  // of blows, one after another
    bool isOver = false, bossHasGone = false;
    Outcome soFar; // as it would end now

    // What bosses do in later steps of raids, and how he answers it.
    struct RaidStep {
        static constexpr int Stone = 3051, Ember = 3064; // by the NPC table
        std::map<uint32_t, Spot> Stones;                 // beside one he waits for the boss to run into it
        int64_t OpenUntil = 0;                           // after that it can be hurt
        std::map<uint32_t, Spot> Embers;                 // are trodden out
        bool HasGuards = false;
        std::set<uint32_t> Guards; // fall first
        int64_t MirrorsUntil = 0;  // blows come back, so he strikes none
        int64_t WatchesUntil = 0;  // whoever walks is hit
        bool Gathers = false;      // only skills stop that, so he saves them for it
        int64_t GathersUntil = 0;
        bool IsHard = false; // he crosses no marked ground
    };
    RaidStep raid;
};
