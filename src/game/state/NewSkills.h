// Skills that the player has learned or raised and hasn't looked at since.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"

enum class SkillNews : int32_t { Learned = 0, NewLevel = 1, Lost = 2 };

// Where the player sees that a skill is new. One that is learned or raised gets a red dot on its row, which also lights
// the menu's dot. If it is raised once more before he has looked, it only counts for the menu, and for its tab in the
// windows of skills.
enum class NewSkillMark { OnRow, InMenu };

struct NewSkills {
    // The player has just learned, raised or lost this skill. Whatever shows skills hears it by Told.
    static void SkillChange(SkillNews what, int skill);
    static Handlers<SkillNews, int> Told;

    static const Dictionary<int, NewSkillMark>& All();
    static bool HasDot(int skill);                             // whether its row has one
    static void ClearList_SkillBadge(const List<int>& skills); // the player has looked at them
    static void ClearList_SkillBadge(); // switches off the menu's red dot until the next news; the rows keep theirs
    static bool AnyWaits();             // whether there are new skills, or points to raise a skill
};
