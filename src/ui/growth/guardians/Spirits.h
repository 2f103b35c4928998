// Guardians and transforms as one. Their windows, panels and icons are twins: they read the tables, what the player
// holds and what is in use through this, and only what really differs stands in classes of their own.
//
//     if (const auto held = Spirits::Guardians().Held(index)) Text_Cnt->SetText(ToText(held->Count));
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "protocol/Limits.h"
#include "protocol/enums/GrowthLimits.h"

#include <optional>

struct Sprite;
struct class_SinSuEff;

// A row of either table.
struct Spirit {
    // Those of events, which only the shop sells. Normal ones have 1, legends 6.
    static constexpr int EventGrade = Limits::GradeOfFeasts;
    static constexpr int EveryJob = -1;

    int Index, Grade;
    int Attack; // how it fights; 0: any way
    int Jobs;   // who can use it: a bit for each job from 1, or EveryJob
    const std::string &Name, &Icon;
    bool IsSold() const { return Grade == EventGrade; }                // no summons or joining brings it
    int ShownGrade() const { return Grade == 0 ? EventGrade : Grade; } // one without a grade looks like those of events
    const List<class_SinSuEff>& Effects;
    const List<int>& Awakenings; // an entry for each step
    const std::string& Model;
    int Skill, SkillStep; // what it can do from that step of its awakening on; 0 nothing
    const List<std::string>& StepEffects;
};

struct HeldSpirit {
    int Count, Step;                    // copies; its awakening
    const Dictionary<int, int>& Nature; // engraved stats
    int Engraved;                       // by a stone; 0 nothing
};

class Spirits {
public:
    // A transform like no other: the own look, which hides the job from other players.
    static constexpr int OwnLook = KnownLook::Own;
    bool IsOwnLook(int index) const { return index == OwnLook && this == &Transforms(); } // a guardian isn't

    static const Spirits& Guardians();
    static const Spirits& Transforms();

    virtual std::optional<Spirit> Find(int index) const = 0;
    virtual List<int> All() const = 0; // in the order of the table
    virtual std::optional<HeldSpirit> Held(int index) const = 0;
    virtual List<int> AllHeld() const = 0;                        // in the order in which they came
    virtual int InUse() const = 0;                                // what is summoned, or transformed into; 0 for none
    virtual int Worn() const = 0;                                 // whose look is shown
    virtual const Dictionary<int, List<int>>& Unseen() const = 0; // new ones by grade
    virtual int AwakeningPoints(int grade) const = 0;             // for each synthesis of that grade
    virtual const List<int>& Attained() const = 0;                // collections that are complete
    virtual void SetCount(int index, int count) const = 0;        // of copies that are shown as held

    // A sprite of the kind's own atlas: "Grade_01" is Sinsu_Grade_01 or Transform_Grade_01.
    virtual std::shared_ptr<Sprite> Art(const std::string& name) const = 0;
    virtual std::shared_ptr<Sprite> Portrait(const Spirit& spirit) const = 0;

protected:
    virtual ~Spirits() = default;
};
