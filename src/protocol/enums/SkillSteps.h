// The steps of a skill, in the order in which SP_Skill tells them.
#pragma once

#include <cstdint>

namespace SkillStep {
enum : int32_t {
    Begins = 0, // shown on who uses it
    Hits = 1,   // shown on whom it is for
    HitsToo = 2 // somebody beside that one, who shows nothing of it
};
} // namespace SkillStep
