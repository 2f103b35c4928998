// Who may learn a skill, when points can raise it and which items do, and at which level it works. The client tells
// what is missing, and the server refuses.
#pragma once

#include "protocol/KnownNumbers.h"
#include "protocol/Limits.h"
#include "protocol/Stated.h"
#include "protocol/enums/Items.h"

#include <algorithm>

// What a skill asks for: a row of Harvolen_SkillTeaching, which TextData_SkillTeaching reads for the client, and
// TermsIn in server/growth/Skills.cpp for the server. For a skill without a row, teachers only take its book.
// HowToLearn in ui/skills/ListItem_Skill.cpp tells players of the terms.
struct SkillTerms {
    int Before = 0; // a skill that must be learned first; 0: none
    int Level = 0;  // the level that the character needs
    int Coins = 0;  // that the table wants; 0: no teacher asks for any
    bool TakesBook = true;
    // Other than 0: no teacher has the skill, because it comes with one of the two ways of growth or the meridians. The
    // text UI.SKILL.GIFT with this number says which.
    int Gift = 0;
    // The character gets it with the level.
    constexpr bool ComesByItself() const { return Level > 1 && Coins == 0 && !TakesBook && Gift == 0; }
};

// What somebody has of that. HeldSkills::LackFor in game/rules/ fills it in for the client, and LackOf in
// server/growth/Skills.cpp for the server; everything else asks these two.
struct Learner {
    Stated<int> Level;
    Stated<bool> KnowsBefore; // he has learned SkillTerms::Before
};
// What he lacks beside the price and the book. A new condition belongs here.
enum class SkillLack { Nothing, Level, SkillBefore };
constexpr SkillLack LackOf(const SkillTerms& terms, const Learner& learner) {
    if (learner.Level < terms.Level) return SkillLack::Level;
    return terms.Before == 0 || learner.KnowsBefore ? SkillLack::Nothing : SkillLack::SkillBefore;
}

// Points that are to raise a skill which somebody has. HeldSkills::WhyNotRaise in game/rules/ fills it in for the
// client, and WhyNotRaise in server/growth/Skills.cpp for the server; everything else asks these two. Stones raise
// skills by rules of their own.
struct SkillRise {
    Stated<int> Level, MostLevel; // that it is to reach, and the highest that it has
    Stated<int> Points, Unspent;  // that this takes, and that he has
};
// What speaks against it. A new condition, such as his own level, belongs here.
enum class RiseLack { Nothing, Level, Points };
constexpr RiseLack LackForRise(const SkillRise& rise) {
    if (rise.Level > rise.MostLevel) return RiseLack::Level;
    return rise.Points > rise.Unspent ? RiseLack::Points : RiseLack::Nothing;
}

// The level at which a skill works: the learned one with those that items and gems add, but at most the last one that
// Harvolen_SkillInfo has.
constexpr int LevelWithAdded(int learned, int added, int last) {
    return std::min(learned + added, last);
}

// Nobody teaches passive skills without a book: those come from the meridians.
constexpr bool HasTeacher(bool isPassive, bool hasBook) {
    return hasBook || !isPassive;
}

// What an item is for a skill which points alone don't raise any more (Limits::SkillStonesFrom). The player chooses
// among all that he has.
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
