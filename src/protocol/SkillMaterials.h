// Which items raise a skill once points alone don't (Limits::SkillStonesFrom). The client offers them, and the server
// takes them.
#pragma once

#include "protocol/KnownNumbers.h"
#include "protocol/Limits.h"
#include "protocol/enums/Items.h"

// What such an item is for a skill. The player chooses among all of them.
enum class SkillMaterial { None, Stone, SureStone, Book };

// What it depends on. MaterialFor in tables/combat/TextData_SKillInfo.cpp fills it in for the client, the one in
// server/growth/SkillStones.cpp for the server.
struct ItemForSkill {
    int Item = 0;
    ItemDetailType Kind{};
    int Rank = 0;    // of a stone: the grade of the skills that it raises
    int Special = 0; // of a book: the skill that it teaches
};
constexpr SkillMaterial MaterialOf(const ItemForSkill& item, int skill, int grade) {
    using enum SkillMaterial;
    if (item.Kind == ItemDetailType::Skill_Book) return item.Special == skill ? Book : None;
    if (item.Kind != ItemDetailType::SkillUpgrade) return None;
    if (item.Item == KnownItem::SureSkillStone) return SureStone;
    return item.Rank == grade ? Stone : None;
}

// What the server takes if the request names no item: the first of these kinds that the player has. The client shows
// him that one before he agrees, so the dear stone only goes when there is no other, and a book only if he chooses it.
inline constexpr SkillMaterial TakenUnasked[] = {SkillMaterial::Stone, SkillMaterial::SureStone};
