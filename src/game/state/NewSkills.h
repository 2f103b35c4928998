// Skills that the player has learned or raised, and not looked at since.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"

enum class SkillNews : int32_t { Learned = 0, NewLevel = 1, Lost = 2 };

struct NewSkills {
    static void SkillChange(SkillNews what, int skill);
    static Handlers<SkillNews, int> Told; // for open lists of them: it is learned or raised

    static const Dictionary<int, bool>& All(); // true: its row has a dot
    static bool HasDot(int skill);
    static void ClearList_SkillBadge(const List<int>& skills); // they were seen
    static void ClearList_SkillBadge();                        // only the menu's dot goes; the rows keep theirs
    static bool AnyWaits();                                    // one of them, or points that a skill can be raised with
};
