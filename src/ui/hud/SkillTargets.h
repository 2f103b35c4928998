// Whom skills from the bars may hit: nobody of the own side, and no NPC that isn't there to be fought.
#pragma once

#include "engine/Ref.h"

class Clickable;

class SkillTargets {
public:
    static bool IsAllowed(const Ref<Clickable>& target);
};
