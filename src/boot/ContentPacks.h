// Puts the content packs together from the content folder, as the client fetches them.
#pragma once

#include "engine/Standard.h"

class ContentPacks {
public:
    // Writes all packs, their list and, for the web service, version.json. A pack that would be the same is left as it
    // is, so that no client fetches it again. False, with a log line, when something can't be read or written.
    static bool Write(const std::string& content, const std::string& folder);
    // The same for a client's own packs: nothing is written while content, packs and client are those of before.
    static bool Renew(const std::string& content, const std::string& folder);
};
