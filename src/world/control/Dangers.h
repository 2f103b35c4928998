// Ground that a monster is about to hit. It is marked in red, which grows until the blow comes. What the player's
// character does about it is in EscapeOrders.h.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "world/control/BossFight.h"
#include "world/control/DangerMarks.h"
#include "world/control/EscapeOrders.h"

class Character;
class _TextData_SKillInfo_New;

class Dangers : public Component {
public:
    static Dangers& Get();

    // `by` has begun an attack that will hit the ground around itself, or around `at`.
    void Expect(const Ref<Character>& by, const Ref<Character>& at, const _TextData_SKillInfo_New& skill);
    bool AreExpected() const { return !dangers.Empty(); }
    bool HaveMarkedGround() const; // some ground is red now
    bool IsMarked(const Int3& tile) const;
    bool IsThreatened() const; // the own character stands where something will hit
    std::string What() const;  // the name of the expected attack; empty if there is none
    std::string Whose() const; // the name of the monster that hits marked ground with it; empty if there is none
    struct Ember {
        Int3 Tile;
        Vector3 Place;
    };
    const List<Ember>& Embers() const { return embers; } // those that have to be trodden out
    bool HavePlacesToGo() const;                         // embers, or something to stand beside
    bool IsFrom(const Character& who) const;
    bool IsBossFight() const { return bossFight.IsOn(); }
    Int3 WhereFightBegan() const { return fightBegan; } // where the boss stood then
    // Whether that skill carries its user onto marked ground, or close to it.
    bool LeadsInto(const _TextData_SKillInfo_New& skill, const Int3& foe) const;

    EscapeOrders escape; // what the own character does

protected:
    void Step() override;

private:
    struct Danger {
        Ref<Character> By;
        std::string Name;
        StruckGround Ground;
        Int3 Middle, Target; // of the ground, and where the target stood
        float Begins = 0, Strikes = 0, Ends = 0;
        DangerMarks Marks;
    };
    static void MarkGround(Danger& danger, const Character& at, const _TextData_SKillInfo_New& skill); // at: its target
    // A boss or a visitor has announced the last danger. That is a fight with a boss, and in hunts the player is told
    // once that he can step aside.
    void NoteBoss(const Ref<NPC>& boss);
    void FindEmbers();
    static bool IsOver(const Danger& danger);

    List<Danger> dangers;
    List<Ember> embers;
    int kindled = 0; // how many embers there were at most
    Int3 fightBegan;
    float lastEnds = -1000; // when the last blow of any monster has fallen
    BossFight bossFight;
    bool hasToldHunter = false; // a hunter has been told once that he can step aside
};
