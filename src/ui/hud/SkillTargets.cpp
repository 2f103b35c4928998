/*
 * Refuses NPCs of the own side and those with a peaceful type in their table row; other targets,
 * also NPCs without a row, are allowed.
 */
#include "ui/hud/SkillTargets.h"

#include "game/rules/SiegeRules.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/NPC.h"

bool SkillTargets::IsAllowed(const Ref<Clickable>& target) {
    const Ref<NPC> npc = target.As<NPC>();
    if (!npc) return true;
    if (SiegeRules::IsOwnSide(*npc)) return false;
    static const std::set<int> peaceful{0, 3, 4, 17};
    const _TextData_NPCInfo_New* row = npc->Row();
    return !row || !peaceful.contains(row->iNPC_Type);
}
