// A player in the gear of his level, who fights by what the server tells his client.
#pragma once

#include "TheWorld.h"
#include "Wanderer.h"

#include <gtest/gtest.h>

// How he fights: as automatic hunting does, or looking at the ground and stepping aside from what will hit it.
enum class Manner { StandsStill, StepsAside };
using enum Manner;

class Fighter : public Wanderer {
public:
    using Wanderer::Wanderer;

    // Gives him the weapon and the armour of his level, and spends all his points. way: a passive skill that he has
    // raised as well, or 0.
    void Prepare(int level, int way = 0);

    struct Outcome {
        bool IsWon = false;
        bool FoeHasGone = false; // the foe has left unbeaten
        int Seconds = 0;
        int WholeLife = 0;
        int PercentLeft = 0; // of his own life
    };
    // Fights until he or his foe has fallen, or until the foe has left. Home is the place that the foe stays near.
    Outcome Fight(int kind, Spot home, Manner manner); // against the nearest foe of that kind
    Outcome FightOne(uint32_t foe, Spot home, Manner manner, int longestMs = 600'000);
    bool SeesBossRecover(); // waits for it for some seconds

    int Strength = 0; // his power, as the client shows it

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

    // --- What he does. Each hit of a swing takes time, and he can't walk at once after it
    static constexpr int Tick = 100; // ms
    void Begin(Manner manner);       // forgets everything about the last fight
    bool CaresForHimself();          // drinks, and leaves ground that will be hit; true while he is leaving it
    void GoAndStrike(uint32_t foe, int reach);
    void Drink(Potion& potion);
    void Walk(Spot to);
    // Both take one step on the shortest way to a tile where isThere is true: StepWhere at once, GoWhere only if he can
    // walk again by now. StepWhere returns how many ms the step takes.
    int StepWhere(const std::function<bool(Spot)>& isThere);
    void GoWhere(const std::function<bool(Spot)>& isThere);

    // --- What he is told
    // The server does everything he has asked for before time goes on, so no fight depends on the speed of the machine.
    void WaitForTick();
    void Listen(); // reads all news that has come
    void Note(uint16_t id, const std::string& answer);
    // Calls the operation if the answer is the news that it takes.
    template <typename Listener, typename News>
    void TellTo(void (Listener::*note)(const News&), uint16_t id, const std::string& answer) {
        if (id == News::ProtocolId) (static_cast<Listener*>(this)->*note)(As<News>(answer));
    }
    void NoteLife(const SP_UpdateMyHP_MP_PC& news);
    void NoteBlow(const SP_Attack& news);
    void NoteStep(const SP_Move& news); // about his own steps
    void NoteFoeStep(const SP_NPCMove& news);
    void NoteArrival(const SP_NPCAppear& news);
    void NoteLeaving(const SP_DisAppear& news);
    void NoteDeath(const SP_Die& news);
    void NoteAnnouncement(const SP_Skill& news);                         // about what a foe is going to do
    virtual void Hear(uint16_t /*id*/, const std::string& /*answer*/) {} // other news that a test is interested in

    // Ground that will be hit.
    struct Mark {
        StruckGround Ground;
        Spot Middle;
        int64_t SeenAt = 0, EndsAt = 0;
        bool Has(Spot at) const { return Ground.Has(Middle, at); }
    };
    bool IsTaken(Spot at) const; // somebody stands there
    bool IsMarked(Spot at);

    int job = 0;        // his class, once he is prepared
    List<int> skills;   // those that do damage
    Potion soup, pills; // for life and for energy
    int life = 0, mostLife = 0, energy = 0;

    // --- The present fight. Times are in ms since it began
    bool stepsAside = false;
    uint32_t boss = 0; // the foe whom he fights
    // The middle of the fight, as a rule the place that the boss stays near. He prefers ways near it, and looks there
    // for a boss that he has lost.
    Spot battleground;
    std::map<uint32_t, Spot> places; // where everybody stands whom he sees
    List<Mark> marks;
    int64_t now = 0, walksAt = 0, strikesAt = 0; // walksAt, strikesAt: when he can walk and strike again
    std::map<int, int64_t> skillsReadyAt;
    int nextSkill = 0; // its place in `skills`; after the last skill comes a plain blow
    int refusals = 0;  // how many of his blows were refused in a row
    bool isOver = false, bossHasFallen = false, bossHasGone = false;
    Outcome soFar; // the outcome if the fight ended now
};
