// What teachers ask for before they teach a skill. For whatever has no row they only take its book.
#pragma once

#include "engine/Containers.h"

class TextData_SkillTeaching {
public:
    struct Terms {
        int Before = 0; // a skill that has to be learned; 0 for none
        int Level = 0;  // of the character
        int Coins = 0;
        bool TakesBook = true;
        int Gift = 0; // of the way of heaven, that of the ghosts, or the meridians: no teacher has it; 0 for the others
        bool ComesByItself() const { return Level > 1 && Coins == 0 && !TakesBook && Gift == 0; } // with the level
    };
    static TextData_SkillTeaching& Get();

    Terms For(int skill) const { return terms.Get(skill); }
    const Dictionary<int, Terms>& All() const { return terms; }
    static int BookOf(int skill); // the item that teaches it; 0 none
    bool ReadTextData(std::string_view text);

private:
    Dictionary<int, Terms> terms;
};
