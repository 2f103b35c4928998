// Ground that a monster is about to hit. It is marked in red, which grows until the blow comes. The player can tell his
// character to step aside, or to go and tread out the embers that a boss has left.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/enums/Settings.h"
#include "world/control/BossFight.h"
#include "world/control/DangerMarks.h"
#include "world/control/EscapePause.h"

#include <functional>
#include <optional>

class Character;
class _TextData_SKillInfo_New;

class Dangers : public Component {
public:
    static constexpr SHORTCUT_KEY Key = SHORTCUT_KEY::EMPTY_DOWN_KEY1; // for stepping aside
    static Dangers& Get();

    // `by` has begun an attack that will hit the ground around itself, or around `at`.
    void Expect(const Ref<Character>& by, const Ref<Character>& at, const _TextData_SKillInfo_New& skill);
    bool HaveMarkedGround() const; // some ground is red now
    bool IsThreatened() const;     // the own character stands where something will hit
    std::string What() const;      // the name of the expected attack; empty if there is none
    std::string Whose() const;     // the name of the monster that hits marked ground with it; empty if there is none
    struct Ember {
        Int3 Tile;
        Vector3 Place;
    };
    const List<Ember>& Embers() const { return embers; } // those that have to be trodden out
    bool IsFrom(const Character& who) const;
    bool IsBossFight() const { return bossFight.IsOn(); }
    // Whether that skill carries its user onto marked ground, or close to it.
    bool LeadsInto(const _TextData_SKillInfo_New& skill, const Int3& foe) const;

    // --- Orders to the own character (Dangers_WayOut.cpp)
    // Leads him to the nearest ground that isn't marked, where he stays until the blow has come. Then the order can't
    // be used for a moment, see EscapePause; walking is always possible. While there are embers to tread out, one after
    // the other, there is no pause, and on safe ground the same order leads to the nearest of them.
    void StepAside();
    bool OffersEmber() const;
    float ReadyIn() const { return pause.Left(); } // seconds until StepAside works again
    bool IsStandingAside() const { return aside != Aside::No; }
    void LetGo(); // the character may go onto marked ground again
    // The player gives another order: the character may walk where he likes, but a fight still doesn't lead it onto
    // marked ground.
    void NotePress();
    void StayWhereLed(); // the stick has led him here: he stays while there are embers or other places to go to

    // --- What the act loop asks before each step (Dangers_WayOut.cpp)
    bool LeadAway();                        // takes a step off marked ground or to an ember; false if neither is needed
    bool KeepsFrom(const Int3& tile) const; // a fight doesn't lead from safe ground onto this tile

protected:
    void Step() override;

private:
    struct Danger {
        Ref<Character> By;
        std::string Name;
        SquareOfTiles Hit, Light; // Light: the part of it where nobody is hit
        float Begins = 0, Strikes = 0, Ends = 0;
        DangerMarks Marks;
    };
    // Finds the ground that the skill will hit if its target is at `there`. Returns the seconds until then, or 0 if the
    // skill announces nothing.
    static float FindGround(Danger& danger, const Int3& there, const _TextData_SKillInfo_New& skill);
    bool IsMarked(const Int3& tile) const;
    bool HasPlacesToGo() const;

    // --- (Dangers_WayOut.cpp)
    // The first step of the shortest way to a tile for which isMeant is true; `from` itself if it is one. None if there
    // is no such tile nearby.
    std::optional<Int3> FirstStepTo(const Int3& from, const std::function<bool(const Int3&)>& isMeant) const;
    void SeekEmber();
    bool StepToEmber(); // false if no way leads there
    // Whether his orders keep him off marked ground; fights: he has a target.
    bool KeepsOffMarked(bool fights) const;
    bool CanFightFromHere() const; // his foe is in reach, and the skill that comes next doesn't carry him back

    // --- Each frame, in this order
    void FindEmbers();
    void NoteOwnWay(); // whether he has just left marked ground, or come onto it
    static bool IsOver(const Danger& danger);
    void GoOnWhenDone(bool haveAllEnded); // goes on with the order from before he was led aside or to an ember

    List<Danger> dangers;
    List<Ember> embers;
    int kindled = 0;        // how many embers there were at most
    Int3 fightBegan;        // where the boss stood when the fight began
    float lastEnds = -1000; // when the last blow of any monster has fallen
    BossFight bossFight;
    EscapePause pause;

    // --- His orders. LeadAway follows `sought` first; what the other two mean together says KeepsOffMarked
    std::optional<Int3> sought; // the ember that he was told to tread out
    // Whether the character keeps off marked ground until the blow has come.
    enum class Aside {
        No,
        InFights, // he has left it himself: he may walk there, but doesn't go back to his foe
        Always,   // he was told to step aside
    } aside = Aside::No;
    bool staysWhereLed = false; // see StayWhereLed; this, too, only holds in fights
    bool wasThreatened = false; // in the last frame
    bool hasToldHunter = false; // a hunter has been told once that he can step aside
};
