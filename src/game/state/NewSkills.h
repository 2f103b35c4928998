// Skills that the player has learned or raised and hasn't looked at since.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"

enum class SkillNews : int32_t { Learned = 0, NewLevel = 1, Lost = 2 };

struct NewSkills {
    static void SkillChange(SkillNews what, int skill);
    static Handlers<SkillNews, int> Told; // tells lists of skills that are open

    // True: the row of the skill has a red dot. False: the player has raised the skill again himself, so only the
    // menu's dot still counts it.
    static const Dictionary<int, bool>& All();
    static bool HasDot(int skill);
    static void ClearList_SkillBadge(const List<int>& skills); // the player has looked at them
    static void ClearList_SkillBadge();                        // switches off the menu's red dot; the rows keep theirs
    static bool AnyWaits(); // whether there are new skills, or points to raise a skill
};
