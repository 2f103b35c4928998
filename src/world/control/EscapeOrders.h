// How the own character gets off ground that is about to be hit, stays off it, and goes to embers. The ground itself is
// in Dangers.h.
#pragma once

#include "engine/Math.h"
#include "protocol/enums/Settings.h"
#include "world/control/EscapePause.h"

#include <optional>

class Dangers;

class EscapeOrders {
public:
    static constexpr SHORTCUT_KEY Key = SHORTCUT_KEY::EMPTY_DOWN_KEY1; // for StepAside
    static EscapeOrders& Get();

    // --- What the player orders
    // Leads him to the nearest ground that isn't marked, where he stays until the blow has come. Then the order can't
    // be used for a moment, see EscapePause; walking is always possible. While there are embers to tread out, one after
    // the other, there is no pause, and on safe ground the same order leads to the nearest of them.
    void StepAside();
    bool OffersEmber() const;
    float ReadyIn() const { return pause.Left(); } // seconds until StepAside works again
    void BossAnnounces() { pause.EndIfEscaped(); } // he can step aside from each blow of a boss
    // He keeps off ground that is about to be hit: he was led off it, or has walked off it by himself.
    bool AwaitsBlow() const { return untilStruck != Off::No; }
    void LetGo(); // the character may go onto marked ground again
    // The player gives another order: the character may walk where he likes, but a fight still doesn't lead it onto
    // marked ground.
    void NotePress();
    void StayWhereLed(); // the stick has led him here: he stays while there are embers or other places to go to

    // --- What the act loop asks before each step
    // Takes a step off marked ground or to an ember, or holds whoever stands aside; false if he can go on.
    bool LeadAway();
    // After that: whether a fight must not lead from safe ground onto this tile, though he hasn't stepped aside.
    bool KeepsFrom(const Int3& tile) const;

    // --- Each frame, before and after Dangers has looked which blows have fallen
    void NoteOwnWay(const Dangers& dangers);   // whether he has just left marked ground, or come onto it
    void GoOnWhenDone(const Dangers& dangers); // goes on with the order from before he was led aside or to an ember

private:
    void SeekEmber();
    bool StepToEmber();                     // false if no way leads there
    bool KeepsOffMarked(bool fights) const; // fights: he has a target
    bool CanFightFromHere() const;          // his foe is in reach, and the skill that comes next doesn't carry him back

    // Whether he keeps off marked ground. There are two reasons for it, each with an end of its own; the stronger one
    // counts.
    enum class Off {
        No,
        InFights, // he may walk there, but doesn't go back to his foe
        Always,
    };
    // Until the blows have fallen. Always: he has stepped aside. InFights: he has walked off marked ground by himself,
    // or has given another order after he stepped aside.
    Off untilStruck = Off::No;
    Off untilAllOut = Off::No;  // see StayWhereLed: until there are no more places to go to
    std::optional<Int3> sought; // the ember that he was told to tread out, which comes before both
    bool wasThreatened = false; // in the last frame
    EscapePause pause;
};
