// What skills ask of whoever wants to learn them, see SkillTerms.
#pragma once

#include "engine/Containers.h"
#include "protocol/SkillTerms.h"
#include "protocol/TryTerms.h"

class TextData_SkillTeaching {
public:
    struct Terms : SkillTerms {
        int Price() const { return Coins != 0 ? PriceOfTry(Coins) : 0; }
    };
    static TextData_SkillTeaching& Table();

    Terms For(int skill) const { return terms.Get(skill); }
    const Dictionary<int, Terms>& All() const { return terms; }
    static int BookOf(int skill); // the book that teaches the skill; 0: none
    bool ReadTextData(std::string_view text);

private:
    Dictionary<int, Terms> terms;
};
