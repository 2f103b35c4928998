// What the handlers of growth systems and books reach often.
#pragma once

#include "handlers/items/Shared.h"

class TextData_SinSuInfo;

const TextData_SinSuInfo& Beasts();
void TellInRed(int errorCode); // its message alone; nothing for an unknown code

// Tables name a mark of the server by a word of its record and a bit in it.
template <typename Words>
bool IsMarked(const Words& words, int word, int bit) {
    return words.Has(word) && GameMain::GetOut_InBits(words[word], 1, bit) != 0;
}
