// The game counts text in UTF-16 units and keeps it in UTF-8. Whatever is malformed reads as U+FFFD.
#pragma once

#include <cstddef>
#include <string>
#include <string_view>

std::u16string ToUtf16(std::string_view text);
std::string FromUtf16(std::u16string_view units);
int Utf16Length(std::string_view text);
// Writes as many whole characters as there is room for and returns the number of units; never half a pair.
size_t WriteUtf16(std::string_view text, char16_t* units, size_t room);

// For those who look at each character: reads the one that begins at a place, and moves the place on to the next.
char32_t NextCharacter(std::string_view text, size_t& at);
void AppendCharacter(std::string& text, char32_t character);
