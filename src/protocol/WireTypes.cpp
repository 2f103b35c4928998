/*
 * Converts between UTF-8 text and fixed UTF-16 fields, filling unused units with zeros.
 */
#include "protocol/WireTypes.h"

#include "engine/TextTools.h"

void WriteUnits(std::string_view text, char16_t* units, int count) {
    std::u16string all = ToUtf16(text);
    size_t length = std::min(all.size(), static_cast<size_t>(count - 1));
    // If the first unit left out is a low surrogate, its high half must go too.
    bool splitsPair = length < all.size() && length > 0 && (all[length] & 0xFC00) == 0xDC00;
    if (splitsPair) length--;
    std::fill(std::copy_n(all.data(), length, units), units + count, u'\0');
}

std::string ReadUnits(const char16_t* units, int count) {
    return ToUtf8(std::u16string_view(units, std::find(units, units + count, u'\0')));
}
