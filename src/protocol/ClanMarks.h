// Packs a clan's mark into one number, for records and pictures that have no room for more. Its digits are those of the
// symbol, then the symbol's colour, the border and the border's colour. The last three have one digit each, so for a
// tenth colour or border, too, only the symbol is told, as for a mark that has nothing else: by its plain number.
#pragma once

#include "protocol/Structures.h"

#include <optional>

inline int NumberOfMark(const stMunpaSymbolInfo& mark) {
    const int symbol = mark._i32SymbolIndex, color = mark._i32Color, border = mark._i32borderIndex,
              borderColor = mark._i32borderColor;
    const auto isDigit = [](int part) { return part > 0 && part < 10; };
    const bool isWhole = symbol > 0 && symbol < 1000 && isDigit(color) && isDigit(border) && isDigit(borderColor);
    return isWhole ? symbol * 1000 + color * 100 + border * 10 + borderColor : symbol;
}
// The parts of a mark with such a number; none if it consists only of a symbol.
inline std::optional<stMunpaSymbolInfo> WholeMark(int number) {
    if (number < 1000) return std::nullopt;
    stMunpaSymbolInfo mark;
    mark._i32SymbolIndex = number / 1000;
    mark._i32Color = number / 100 % 10;
    mark._i32borderIndex = number / 10 % 10;
    mark._i32borderColor = number % 10;
    return mark;
}
