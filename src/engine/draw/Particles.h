// Korean particles change with the last sound of the word before them: "탕약을", but "나무를". Texts that are put
// together can't know the word, so they hold both forms, such as "을(를)" or "(으)로", and the one that fits is chosen
// where a text is taken apart to be shown. Whoever writes "<ITEM>을(를)" has nothing else to do.
#pragma once

#include "engine/Standard.h"

struct Particle {
    size_t At = 0, Length = 0; // where both forms stand
    std::string_view AfterConsonant, AfterVowel;
    bool TakesL = false; // "로" follows ㄹ as it follows a vowel: "들로"

    // The next one from there on, or none.
    static std::optional<Particle> Find(std::string_view text, size_t from = 0);
    // The form behind a word that may end in a syllable, digit, Latin letter, bracket or quotation mark.
    std::string_view After(std::string_view before) const;
};
