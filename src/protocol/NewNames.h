// What players can call themselves and their clans. The client tells them what is wrong with a name, and the server
// refuses it, however it is given. Only the client knows the prohibited words, and only the server the names that are
// taken.
#pragma once

#include <string_view>

enum class NameKind { Character, Clan };
enum class NameFault { None, TooShort, TooLong, HasOtherLetters };

NameFault WhyNotName(NameKind kind, std::string_view name);
bool HasLettersOfNames(std::string_view text); // also true for an empty text
// Whether all Korean syllables in it are common ones, which every font has.
bool CheckCommercialHangul(std::string_view text);
