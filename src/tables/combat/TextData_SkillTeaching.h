// What teachers demand for teaching a skill. For a skill without a row, they only take its book.
#pragma once

#include "engine/Containers.h"
#include "tables/TryChance.h"

class TextData_SkillTeaching {
public:
    struct Terms {
        int Before = 0; // a skill that must be learned first; 0: none
        int Level = 0;  // the level that the character needs
        int Coins = 0;  // that the table wants; 0: no teacher asks for any
        int Price() const { return Coins != 0 ? TryPrice(TryAt::Lesson, Coins) : 0; }
        bool TakesBook = true;
        // Other than 0: no teacher has the skill, because it comes with one of the two ways of growth or the meridians.
        // The text UI.SKILL.GIFT with this number says which.
        int Gift = 0;
        // The character gets it with the level.
        bool ComesByItself() const { return Level > 1 && Coins == 0 && !TakesBook && Gift == 0; }
    };
    static TextData_SkillTeaching& Table();

    Terms For(int skill) const { return terms.Get(skill); }
    const Dictionary<int, Terms>& All() const { return terms; }
    static int BookOf(int skill); // the book that teaches the skill; 0: none
    bool ReadTextData(std::string_view text);

private:
    Dictionary<int, Terms> terms;
};
