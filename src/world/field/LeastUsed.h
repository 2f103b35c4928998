// The descriptions of bodies that are kept, by their names, each with the time of its last use. PCManage has those of
// players, PetManage those of pets.
#pragma once

#include "engine/Clock.h"
#include "engine/Containers.h"
#include "engine/ContentPack.h"
#include "protocol/enums/World.h"

// How many descriptions may be kept: so few that the limit isn't reached from which on others get a usual one.
constexpr int KeptBelow(int limit) {
    constexpr int RoomForNew = 5;
    return limit - RoomForNew;
}

// Past the limit others than the player himself get the usual body, unless theirs is kept already.
template <typename Entry>
std::string BodyInPlaceOf(const Dictionary<std::string, Entry>& kept, const std::string& wanted,
                          const std::string& usual, int limit, CharacterType whose) {
    const bool getsOwn = kept.Contains(wanted) || kept.Count() <= limit || whose == CharacterType::YOU;
    return getsOwn ? wanted : usual;
}

// The entry of this body, which is loaded if it isn't kept yet. Null if the pack has none.
template <typename Info, typename Entry>
const Entry* UseBody(Dictionary<std::string, Entry>& kept, const std::string& name,
                     const std::shared_ptr<ContentPack>& pack) {
    if (!kept.Contains(name)) {
        const std::shared_ptr<Info> loaded = pack ? pack->Load<Info>(name) : nullptr;
        if (!loaded) return nullptr;
        kept.Add(name, {loaded, 0});
    }
    Entry& entry = kept[name];
    entry.useTime = Clock::RealTime();
    return &entry;
}

// Makes room for a new one as soon as there are `most`: drops those not used for longest, but never the one being
// served. Exactly `most` become one fewer, and more than that become `most`.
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
