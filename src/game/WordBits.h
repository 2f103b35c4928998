// Read and write a field of bits that begins at bit `shift` of a word. For a setting, use game/Settings.h instead.
#pragma once

#include "engine/Numbers.h"

// initVar: the mask of the field, such as 0b111 for three bits.
constexpr uint32_t GetOut_InBits(uint32_t targetVar, uint32_t initVar, int shift) {
    return ShiftRight(targetVar & ShiftLeft(initVar, shift), shift);
}
// Returns the word with another value in the field. bit: how many bits the field has, 2 to 8 or 16; any other number
// stands for a switch, which has one. A value that needs more bits also changes those behind the field.
constexpr uint32_t SetSettingVar_InBits(uint32_t targetVar, uint32_t controlVar, int shift, int bit) {
    const bool isKnown = (bit >= 2 && bit <= 8) || bit == 16;
    const uint32_t mask = isKnown ? (1u << bit) - 1 : 1;
    return ShiftLeft(controlVar, shift) | (targetVar & ~ShiftLeft(mask, shift));
}
