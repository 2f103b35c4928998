// What the client and its server must agree on before they talk; the stand-in server reads the same file.
#pragma once

#include "engine/Containers.h"

// The scrambler's first key, for Crypt::setCryptKey; empty when the file has none, which is logged.
List<int> ReadScramblerKey(const std::string& path = "content/connection.json");
