// A Korean particle changes with the last sound of the word before it: "탕약을", but "나무를". A text with a place for
// a name can't know the word, so it holds both forms, such as "을(를)" or "(으)로". The right one is chosen when the
// text is prepared for display. So whoever writes a text only has to write "<ITEM>을(를)".
#pragma once

#include "engine/Standard.h"

struct KoreanParticle {
    size_t At = 0, Length = 0; // the place of both forms in the text, in bytes
    std::string_view AfterConsonant, AfterVowel;
    bool TakesL = false; // true for "로", which treats a final ㄹ like a vowel: "들로"

    // The next particle from that place on, if there is one.
    static std::optional<KoreanParticle> Find(std::string_view text, size_t from = 0);
    // The form that follows a text. That may end in a syllable, digit, Latin letter, bracket or quotation mark.
    std::string_view After(std::string_view before) const;
};
