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

    // With the weapon and the armour of his level, all points spent, and one of the two ways gone, if any.
    void Prepare(int level, int way = 0);

    struct Outcome {
        bool IsWon = false, HasGone = false;      // the other one, unbeaten
        int Seconds = 0, LifeLeft = 0, Whole = 0; // the second one per cent
        int Lain = 0;                             // companions, per cent of the time
        int Kept = 0;                             // steps that he couldn't take out of marked ground
        std::string Lesson;                       // as he has fallen
    };
    Outcome Fight(int kind, Spot home, bool stepsAside);
    Outcome FightOne(uint32_t foe, Spot home, bool stepsAside, int patience = 600'000); // ms
    bool SeesBossRecover();                                                             // in some seconds

    int Strength = 0;                // as the client shows it
    std::map<uint32_t, int> Company; // who fights beside him, and how much of their life is left

protected:
    // --- Getting ready
    List<CP_Equip> BuyGear(int level);
    void SpendPoints(int level);
    void LearnSkills(int level);
    std::pair<int, uint64_t> BuyPotions(ItemDetailType kind, Item_Option gain, int level);
    void PutOnly(const List<CP_Equip>& gear);

    // --- What he does. Each hit of a swing takes its time, and nobody walks at once after it.
    static constexpr int Tick = 100; // ms
    void Begin();                    // what belongs to the last fight is forgotten
    // Drinks, and leaves ground that will be hit; true while he does that and nothing else.
    bool CaresForHimself(bool stepsAside);
    void GoAndStrike(uint32_t foe, int reach, bool stepsAside);
    void Drink(const std::pair<int, uint64_t>& potion);
    void Walk(Spot to);
    // A step on the shortest way to where it is so; how long it takes.
    int StepTowards(const std::function<bool(Spot)>& isThere);

    // --- What he is told
    // What he has asked for is done before time goes on, so that no fight depends on how fast the machine is.
    void WaitForTick();
    void Listen(); // to all that has come
    void Note(uint16_t id, const std::string& answer);
    virtual void Hear(uint16_t /*id*/, const std::string& /*answer*/) {} // what else is of interest
    void Expect(const SP_Skill& news);                                   // what a foe announces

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
    List<int> skills;                     // those that hurt
    std::pair<int, uint64_t> soup, pills; // for life and for energy
    uint32_t boss = 0;                    // whom he fights
    Spot lair;                            // where that one lives
    int life = 0, whole = 0, energy = 0;  // his own
    int refusals = 0;                     // of blows, one after another
    int kept = 0;                         // as Outcome tells
    bool isOver = false, hasGone = false; // the fight; the boss, unbeaten
    std::string lesson;                   // of the last fall
    std::map<uint32_t, Spot> places;      // of all whom he sees
    List<Mark> marks;

    // When he can do something again, in ms since the fight began.
    int64_t now = 0, walksAt = 0, strikesAt = 0, drinksAt = 0, swallowsAt = 0;
    std::map<int, int64_t> ready; // by skill
    int next = 0;                 // of his skills

    // --- Later steps of raids: a boss is hurt after it has run into a stone, calls guards, gives blows back, and
    // gathers what only skills stop. He looks at who moves, whirls around, and leaves embers to be trodden out.
    static constexpr int Stone = 3051, Glow = 3064, OpenMs = 44'000;
    std::map<uint32_t, Spot> stones, embers;
    std::set<uint32_t> guards;
    int64_t openUntil = 0, letsGoUntil = 0, gathersUntil = 0, standsUntil = 0;
    bool isGuarded = false, savesSkills = false, isCareful = false; // the last one doesn't cross marked ground
};
