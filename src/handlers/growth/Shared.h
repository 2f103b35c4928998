// Functions that the handlers of growth systems and books share.
#pragma once

#include "game/WordBits.h"
#include "handlers/items/Shared.h"

class TextData_SinSuInfo;

const TextData_SinSuInfo& GuardianTable();
// Shows the text of the error code as a red message; does nothing if there is no text. Unlike after TellRefusal, the
// request counts as answered, not as refused.
void TellInRed(int errorCode);

// Whether a bit in the server's list of words is set. Tables name such a bit by its word and its place.
template <typename Words>
bool IsMarked(const Words& words, int word, int bit) {
    return words.Has(word) && GetOut_InBits(words[word], 1, bit) != 0;
}
