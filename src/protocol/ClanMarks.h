// All of a clan's mark in one number, for records and pictures that have room for no more: the digits of its symbol,
// their colour, the border and its colour. A mark that is only a symbol stays that.
#pragma once

#include "protocol/Structures.h"

inline int NumberOfMark(const stMunpaSymbolInfo& mark) {
    const int symbol = mark._i32SymbolIndex, color = mark._i32Color, border = mark._i32borderIndex,
              borderColor = mark._i32borderColor;
    const bool isWhole = symbol > 0 && color > 0 && border > 0 && borderColor > 0;
    const bool fits = color < 10 && border < 10 && borderColor < 10;
    return isWhole && fits ? symbol * 1000 + color * 100 + border * 10 + borderColor : symbol;
}
