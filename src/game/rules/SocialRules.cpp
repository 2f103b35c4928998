/*
 * Looks players up in the lists that GameMain holds for party, friends, clan, blocked and watched
 * players. Party members are known by two numbers: the key of the party list, and the number of
 * their object on the field, which may be searched for here. Nothing is changed by these lookups.
 */
#include "game/rules/SocialRules.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/records/ClanRecords.h"
#include "game/records/SocialRecords.h"
#include "game/rules/FriendLists.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// --- Party, friends and clan

bool SocialRules::CheckPartyFieldUnique(uint32_t fieldUnique) {
    // The field number isn't the key of this list, so each member has to be compared.
    for (const auto& [unique, member] : Game().dicPartyMember)
        if (member->uFieldUnique == fieldUnique) return true;
    return false;
}
uint32_t SocialRules::GetPartyCharUnique(uint32_t fieldUnique) {
    // Turns the number on the field into the key of the party list.
    for (const auto& [unique, member] : Game().dicPartyMember)
        if (member->uFieldUnique == fieldUnique) return unique;
    return 0;
}
bool SocialRules::IsInParty(const std::string& name) {
    // Upper and lower case don't matter, so a name that the player has typed is found too.
    for (const auto& [unique, member] : Game().dicPartyMember)
        if (EqualsIgnoreCase(member->name, name)) return true;
    return false;
}
bool SocialRules::CheckFriendName(const std::string& name) {
    return FriendLists::Find(Game().dic_Friend_New, name) != 0;
}
bool SocialRules::CheckMunpaName(const std::string& name) {
    // Without a clan the member list isn't even read, so entries left in it can't count.
    if (OwnClanUnique() == 0) return false;
    for (const auto& [unique, member] : Game().dicMunpaMemberData)
        if (EqualsIgnoreCase(member->name, name)) return true;
    return false;
}
bool SocialRules::IsBlockedPlayer(const std::string& name) {
    return Game().dic_BlockUser_New.Contains(name);
}
bool SocialRules::IsWatchedPlayer(const std::string& name) {
    return FriendLists::Find(Game().dic_Alert_New, name) != 0;
}
std::string SocialRules::GetUserInfo() {
    const Ref<PC> me = OwnCharacter();
    // Without an own character there is no name to give, so this fixed text is returned instead.
    if (!me) return "GameMain.instance == null || GameMain.instance._FieldObjectManage.GetMyPC() == nul";
    return fmt::format("{} / {}", Game()._PlayData->CharUnique, me->userName);
}
