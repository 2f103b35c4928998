// What skills ask of whoever wants to learn them, see SkillTerms.
#pragma once

#include "engine/Containers.h"
#include "protocol/SkillTerms.h"

class TextData_SkillTeaching {
public:
    static TextData_SkillTeaching& Table();

    SkillTerms For(int skill) const { return terms.Get(skill); }
    const Dictionary<int, SkillTerms>& All() const { return terms; }
    static int BookOf(int skill); // the book that teaches the skill; 0: none
    bool ReadTextData(std::string_view text);

private:
    Dictionary<int, SkillTerms> terms;
};
