// What a skill takes from whoever uses it, how long skills and items can't be used again afterwards, and how long a
// blow holds somebody up. The server sees to it; the client shows it, and waits as long.
#pragma once

#include <algorithm>

struct SkillCost {
    int Energy = 0;
    int PauseMs = 0; // until the same skill can be used again
};

// What changes the costs of the table (Harvolen_SkillInfo) belongs here. savedEnergy: by the stats of the user. What it
// depends on, CostOf in tables/combat/TextData_SKillInfo.cpp fills in for the client, and CostOfUse in
// server/growth/SkillCoolDowns.cpp for the server.
constexpr SkillCost CostOfSkill(const SkillCost& ofTable, int savedEnergy) {
    return {.Energy = std::max(0, ofTable.Energy - savedEnergy), .PauseMs = ofTable.PauseMs};
}

// The same for potions and all else that is used up, in milliseconds. ofTable: what Harvolen_ItemInfo says. The
// client's clock may run a little fast, so the server is content with less.
constexpr int LeastPauseOfItem(int ofTable) {
    return ofTable * 9 / 10;
}

// How long a critical blow holds a monster up. The server lets it do nothing, and clients show it standing still.
constexpr int StaggerMs = 500;
