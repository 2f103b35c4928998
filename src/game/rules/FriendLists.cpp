#include "game/rules/FriendLists.h"

#include "engine/TextTools.h"
#include "game/records/SocialRecords.h"

List<uint32_t> FriendLists::InOrder(const People& people) {
    return people.Keys(); // a dictionary keeps the order in which its entries were added
}

uint32_t FriendLists::Find(const People& people, const std::string& name) {
    for (const auto& [unique, known] : people)
        if (EqualsIgnoreCase(known->strName, name)) return unique;
    return 0;
}
