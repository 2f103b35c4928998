// Packs a clan's mark into one number, for records and pictures that have no room for more. Its digits are those of the
// symbol, then the symbol's colour, the border and the border's colour. A mark that consists only of a symbol is just
// that symbol's number. ClanMark in art/sprites/SpriteArt_Marks.cpp takes the digits apart to draw the mark.
#pragma once

#include "protocol/Structures.h"

inline int NumberOfMark(const stMunpaSymbolInfo& mark) {
    const int symbol = mark._i32SymbolIndex, color = mark._i32Color, border = mark._i32borderIndex,
              borderColor = mark._i32borderColor;
    const bool isWhole = symbol > 0 && color > 0 && border > 0 && borderColor > 0;
    const bool fits = color < 10 && border < 10 && borderColor < 10;
    return isWhole && fits ? symbol * 1000 + color * 100 + border * 10 + borderColor : symbol;
}
