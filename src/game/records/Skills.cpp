/*
 * Fills a quick slot with an item or a skill, and checks the index before anything is overwritten.
 */
#include "game/records/Skills.h"

#include "game/GameMain.h"
#include "protocol/enums/BagActions.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"

// Here iAutoUse comes before iIndex; both are int, so the compiler won't notice swapped arguments.
bool QuickSlot_Info::RegistItem(uint64_t dwItem_Unique, int iAutoUse, int iIndex) {
    if (!TextDataHolder::GetTextData_ItemInfo().Find(iIndex)) return false;
    *this = {SlotContent::Item, iIndex, dwItem_Unique, iAutoUse};
    return true;
}

bool QuickSlot_Info::RegistSkill(int SkillIndex, int iAutoUse) {
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    // The skill must be both learned and in the skill table.
    if (!Game().holdSkill.Contains(SkillIndex) || !skills.m_dicTextData_SKillInfo_New.Contains(SkillIndex))
        return false;
    *this = {SlotContent::Skill, SkillIndex, 0, iAutoUse};
    return true;
}
