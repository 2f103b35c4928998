// The moves that monsters announce before they come, and the rules of raids. This works on a field and keeps nothing
// itself: what a monster's move has come to stands in the monster, see MoveState (OnMap.h) and what follows it there.
#pragma once

#include "server/field/BossMove.h"
#include "server/field/Field.h"

namespace Server {

class Field::Moves {
public:
    explicit Moves(Field& on) : field(on), world(on.world) {}

    // Goes on with its move, or begins the next one; while it has a move it does nothing else. PrepareMove runs until a
    // move is due. BeginMove announces it, and chooses the ground (Aim). When the warning is over, Finish lets it come:
    // a rule of a raid may decide it without a blow (EndByRule, EndAnswered), else HitMarked hits who still stands
    // there. EndMove ends every move, and TireAfter leaves those dizzy who have missed.
    void StepMove(Npc& npc);
    void EndMove(Npc& npc);
    void FollowRules(Npc& npc); // called in each step; keeps its shield up to date, too
    void BringSummoned();
    int HarmOf(const Npc& npc, Player& player) const;

    // --- Whom its moves hit, and how one gets away from the present one (RaidRules.cpp)
    bool CanHit(const Npc& npc, const Player& player) const; // whether they hit him at all, wherever he stands
    bool WillHit(const Npc& npc, Spot at) const;             // whether the present one will hit this spot
    // whether the spot is on the ground that it has marked, or at most so many tiles beside it
    bool IsMarked(const Npc& npc, Spot at, int beside) const;
    struct WayOut {
        Spot To;
        int Within = 0; // how many tiles from there are near enough
    };
    WayOut WayOutOf(const Npc& npc, Spot at) const; // at: a spot that it will hit

    // --- What players do about a move
    void NoteLeaving(const Player& player, Spot to);
    void Break(Npc& npc);                // called for each skill that is aimed at it, also if that misses
    void GiveBack(Npc& npc, Player& by); // hits him with his own blow while it mirrors
    bool IsWarned(const Player& player) const;
    bool IsOutwitted(const Npc& npc) const; // it is still dizzy since its move was answered
    // tells a player who has died how to answer such a move
    void LearnFrom(uint32_t killer, Hero& hero, SP_DeadInfos& news) const;

private:
    // --- How a move goes on (BossMoves.cpp)
    void PrepareMove(Npc& npc);
    bool IsWorthMove(const Npc& npc) const;
    bool HasFoeForMoves(const Npc& npc) const; // whether its foe is near and has time to watch a move
    void TakeBreath(Npc& npc, int moves);      // sets the time of its first move; moves: how many it has
    // whether monsters that it has called by this move are still alive near it
    bool HasCalled(const Npc& npc, const BossMove& move) const;
    bool IsPassedOver(const Npc& npc, const BossMove& move) const; // the move would call monsters that aren't needed
    void BeginMove(Npc& npc, const BossMove& move);
    void Aim(Npc& npc, const BossMove& move);                 // chooses the ground that it will hit, and warns players
    bool MustAnswer(const Player& foe, const Npc& npc) const; // whether its announced move is meant for him
    void CountVisitorsHit(Npc& npc, bool hits) const;
    bool IsBusy(const Player& player) const;
    void Outwit(Npc& npc); // its foe has answered its move, so it is dizzy
    List<const Player*> AimedAt(const Npc& npc, const BossMove& move) const;
    // clients show this skill and mark the ground that it will hit
    void Warn(const Npc& npc, int skill, uint32_t target, Spot at);
    void Finish(Npc& npc);
    struct Landing {
        bool Hits = false;        // a player was hit
        bool IsIgnored = false;   // at least one of those hit hadn't tried to get away
        bool IsWithstood = false; // a companion withstood the blow, since he was healed in time
        bool IsEvaded() const { return !Hits && !IsWithstood; }
    };
    Landing HitMarked(Npc& npc); // hits everybody on the marked ground
    void CountLanding(Npc& npc, const BossMove& move, const Landing& landing);
    void TireAfter(Npc& npc, const BossMove& move, const Landing& landing);
    void Charge(Npc& npc, Spot to);
    void Flee(Npc& npc, Spot from);
    // how often in a row it has hit him, as far as that makes the next hit harder
    int HitsBefore(const Npc& npc, const Player& player) const;
    void Soften(Npc& npc); // ends the look of a hardened monster

    // --- The rules of raids (RaidRules.cpp)
    // the rules of a raid come between the boss's own moves
    const BossMove& NextMove(const Npc& npc, const List<BossMove>& moves) const;
    // the light, stone or ember that a move needs, if it stays until the move comes; null: none is near
    const Npc* ThingThatLasts(const Npc& npc, const BossMove& move);
    void SetUpThingFor(const Npc& npc, const BossMove& move);
    // The rule by which a stone stops this move; null: there is none.
    const BossMove* StoppedByStones(const Npc& npc, const BossMove& move) const;
    int SkillShownFor(const Npc& npc, const BossMove& move, const Player& foe) const;
    // whether this thing belongs to the move and is still there
    bool IsSetUpFor(const Npc& thing, const BossMove& move) const;
    bool EndByRule(Npc& npc); // ends a move that the rules decide without a blow; false: it needs one
    void EndAnswered(Npc& npc, bool isAnswered);
    bool RunIntoStone(Npc& npc);                                  // false: no stone stops its move
    Spot PlaceForThing(const Npc& npc, const List<Spot>& others); // in view of its foe, and away from the others
    void Watch(Npc& npc);                                         // hits players who walk while it looks at them
    void TreadOut(Npc& npc);                                      // puts out the embers on which players tread
    void TellOfOpening(const Npc& npc) const;                     // tells players that its shield is open
    bool IsGuarded(const Npc& npc) const;

    Field& field;
    const World& world;
};

} // namespace Server
