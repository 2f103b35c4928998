// The key with which client and server scramble their messages. The stand-in server reads the same file.
#pragma once

#include "engine/Containers.h"

// The scrambler's first key, for Crypt::setCryptKey. When the file has none, it is empty and an error is logged.
List<int> ReadScramblerKey(const std::string& path = "content/connection.json");

// The form in which the web service sends a key: three hexadecimal texts, of which one holds the key. The sum of the
// first text's digits says which one.
using KeyTexts = std::array<std::string, 3>;
KeyTexts HideScramblerKey(const List<int>& key);
const std::string& PickKeyText(const KeyTexts& texts);
List<int> ReadKeyText(std::string_view text); // empty when the text holds no key
