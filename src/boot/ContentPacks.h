// Makes the content packs from the content folder, in the form in which clients fetch them.
#pragma once

#include "engine/Standard.h"

class ContentPacks {
public:
    // Writes all packs, their list and, for the web service, version.json. A pack that hasn't changed isn't written
    // again, so that no client fetches it again. False, with a log line, when something can't be read or written.
    static bool Write(const std::string& content, const std::string& folder);
    // The same for a client's own packs, but only if the content, the packs or the program have changed since the last
    // time.
    static bool Renew(const std::string& content, const std::string& folder);
};
