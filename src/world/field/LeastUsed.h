// Makes room among descriptions that carry the time of their last use.
#pragma once

#include "engine/Containers.h"

// How many descriptions may be kept: so few that the limit isn't reached from which on others get a usual one.
constexpr int KeptBelow(int limit) {
    return limit - 5;
}

// When there are `most` or more, drops the ones not used for longest, but never the one being served.
template <typename Entry>
void DropLeastUsed(Dictionary<std::string, Entry>& entries, const std::string& served, int most) {
    if (entries.Count() < most) return;
    List<std::string> names = entries.Keys();
    names.Sort([&](const std::string& a, const std::string& b) { return entries[a].useTime < entries[b].useTime; });
    for (const std::string& name : names) {
        if (name != served) entries.Remove(name);
        if (entries.Count() <= most) return;
    }
}
