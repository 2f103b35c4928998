// A common interface to guardians and transforms, whose windows, panels and icons are nearly the same. Through it these
// read the tables, which guardians or transforms the player has, and which are in use.
//
//     if (const auto held = Spirits::Guardians().Held(index)) Text_Cnt->SetText(ToText(held->Count));
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Limits.h"
#include "protocol/enums/GrowthLimits.h"

#include <optional>

class Text;
struct Sprite;
struct class_SinSuEff;

// A row of the table of guardians, or of transforms.
struct Spirit {
    // The grade of those that belong to events and are only sold. Normal ones have grade 1, legends grade 6.
    static constexpr int EventGrade = Limits::GradeOfFeasts;
    static constexpr int EveryJob = -1;

    int Index, Grade;
    int Attack; // the way in which it fights; 0: any
    int Jobs;   // the classes that can use it: a bit for each, from 1, or EveryJob
    std::string Name;
    const std::string& Icon;
    bool IsSold() const { return Grade == EventGrade; } // summons and synthesis never bring it
    // Those without a grade look like those of events and are listed with them, but can't be joined.
    bool HasGrade() const { return Grade != 0; }
    int ShownGrade() const { return ShownGrade(Grade); }
    static constexpr int ShownGrade(int grade) { return grade == 0 ? EventGrade : grade; } // of collections, too
    const List<class_SinSuEff>& Effects;
    const List<int>& Awakenings; // the group of stats for each step of its awakening
    const std::string& Model;
    int Skill, SkillStep; // the skill that its awakening gives, and from which step on; 0: none
    const List<std::string>& StepEffects;

    // Writes its name where a window tells of it alone. Those of events are white there.
    void ShowName(const Ref<Text>& label) const;
};

struct HeldSpirit {
    int Count, Step; // how many copies the player has, and the step of its awakening
    int Spare() const { return Limits::SparePieces(Count); }
    const Dictionary<int, int>& Nature; // the stats of its divine nature
    int Engraved;                       // the stat engraved with a stone: its row in the table of these; 0: none
};

class Spirits {
public:
    // The player's own look, which is listed among the transforms. It hides his class from other players.
    static constexpr int OwnLook = KnownLook::Own;
    // A guardian may have the same number, so only the transforms answer with yes.
    virtual bool IsOwnLook(int /*index*/) const { return false; }

    static const Spirits& Guardians();
    static const Spirits& Transforms();

    virtual std::optional<Spirit> Find(int index) const = 0;
    virtual List<int> All() const = 0; // in the order of the table
    virtual std::optional<HeldSpirit> Held(int index) const = 0;
    virtual List<int> AllHeld() const = 0; // in the order in which the player got them
    // The text that tells why the player can't summon this guardian, nor put it into a slot, or can't turn into this
    // transform; null if he can.
    virtual const char* WhyNotUse(int index) const = 0;
    virtual int InUse() const = 0; // the summoned guardian, or the player's transform; 0: none
    // The one whose look the player has chosen to wear; 0: none, so the one in use shows its own.
    virtual int Worn() const = 0;
    // Whether lists mark it as worn. While no look is chosen that is the transform in use, but no guardian.
    virtual bool IsMarkedWorn(int index) const { return index == Worn(); }
    virtual const Dictionary<int, List<int>>& Unseen() const = 0; // new ones that the player hasn't looked at, by grade
    virtual int AwakeningPoints(int grade) const = 0;             // points for each synthesis of that grade
    virtual const List<int>& Attained() const = 0;                // the complete collections
    virtual void SetCount(int index, int count) const = 0;        // changes how many copies the client shows as held

    // A sprite from the atlas of guardians or of transforms: "Grade_01" is Sinsu_Grade_01 or Transform_Grade_01.
    virtual std::shared_ptr<Sprite> Art(const std::string& name) const = 0;
    virtual std::shared_ptr<Sprite> Portrait(const Spirit& spirit) const = 0;

protected:
    virtual ~Spirits() = default;
};
