/*
 * Warns once for each distinct name, which the static set remembers.
 */
#include "engine/NotBuilt.h"

#include "engine/Log.h"

void NotBuilt(const char* operation) {
    static std::set<std::string, std::less<>> told;
    if (told.insert(operation).second) Log::Warning("Not built yet: {}", operation);
}
