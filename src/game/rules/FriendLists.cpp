#include "game/rules/FriendLists.h"

#include "engine/TextTools.h"
#include "game/records/Social.h"
#include "game/texts/Words.h"

List<uint32_t> FriendLists::InOrder(const People& people) {
    return people.Keys(); // a dictionary keeps the order in which its entries were added
}

uint32_t FriendLists::Find(const People& people, const std::string& name) {
    for (const auto& [unique, known] : people)
        if (EqualsIgnoreCase(known->strName, name)) return unique;
    return 0;
}

std::string FriendLists::StateText(bool isThere, uint32_t logout, const StateWords& words) {
    return isThere ? Words(words.There) : words.Left(logout);
}
std::string FriendLists::StateText(const FriendData_New& known, const StateWords& words) {
    return StateText(known.IsThere(), known.uLogoutTime, words);
}
