// What the client and its server must agree on before they talk; the stand-in server reads the same file.
#pragma once

#include "engine/Containers.h"

// The scrambler's first key, for Crypt::setCryptKey; empty when the file has none, which is logged.
List<int> ReadScramblerKey(const std::string& path = "content/connection.json");

// A key on its way from the web service: one of three hexadecimal texts holds it, and the digits of the first say
// which.
using KeyTexts = std::array<std::string, 3>;
KeyTexts HideScramblerKey(const List<int>& key);
const std::string& PickKeyText(const KeyTexts& texts);
List<int> ReadKeyText(std::string_view text); // empty when it holds no key
