// People whom the player knows or has blocked, and his party.
#include "game/state/SocialState.h"

#include "game/GameMain.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/records/ClanRecords.h"
#include "game/records/SocialRecords.h"
#include "game/state/OwnClanData.h"
#include "protocol/Social.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/PartyActions.h"
#include "protocol/enums/World.h"
#include "world/Clickable.h"
#include "world/FieldNews.h"
#include "world/field/FieldObjectManage.h"

// The party's panel, the maps, the marks over the players' heads and the windows hear of each change of the party.
static void TellOfMembers() {
    FieldNews::PartyMoved.Fire(); // the maps remove the marks of members who have left
    Game()._FieldObjectManage->PCPartyIconUpdate();
    News::Tell(Refresh::Party);
}

// --- Friends, watched and blocked players

void SocialState::SetBlockedPeople(std::span<const UserBlockList> people) {
    // The new list replaces the old one, so both dictionaries are emptied before it is filled in.
    dic_BlockUser_New.Clear();
    dic_BlockUser_Friend.Clear();
    for (const UserBlockList& person : people) BlockPerson(person);
}
// Each person stands in two dictionaries: by name, with id and job, and by character id, with the
// name. So either key leads to the other entry, and both must change together. An empty name or
// one already listed changes neither.
void SocialState::BlockPerson(const UserBlockList& person) {
    const std::string name = person.m_wszName;
    if (name.empty() || dic_BlockUser_New.Contains(name)) return;
    auto blocked = std::make_shared<BlockData_New>();
    blocked->uCUnique = person.uCUnique;
    blocked->job = static_cast<PCJob>(person.m_byJob);
    dic_BlockUser_New.Set(name, blocked);
    auto entry = std::make_shared<FriendData_New>();
    entry->strName = name;
    dic_BlockUser_Friend.Set(person.uCUnique, entry);
}
// The caller knows only the name; the entry found by it yields the id under which the other
// dictionary keeps the person. An unknown name changes nothing.
void SocialState::UnblockPerson(const std::string& name) {
    const auto blocked = dic_BlockUser_New.Get(name);
    if (!blocked) return;
    dic_BlockUser_Friend.Remove(blocked->uCUnique);
    dic_BlockUser_New.Remove(name);
}

void SocialState::RenamePerson(uint32_t character, const std::string& name) {
    // This must come before the loop below: strName still holds the old name, which is the key to
    // move, and the loop overwrites it.
    if (const auto entry = dic_BlockUser_Friend.Get(character))
        if (const auto blocked = dic_BlockUser_New.Get(entry->strName)) {
            dic_BlockUser_New.Remove(entry->strName);
            dic_BlockUser_New.Set(name, blocked);
        }
    // These are keyed by character id, so the name can change in place.
    for (const auto* people :
         {&dic_Friend_New, &dic_FriendRequest_New, &dic_FriendAccept_New, &dic_Alert_New, &dic_BlockUser_Friend})
        if (const auto known = people->Get(character)) known->strName = name;
    if (const auto member = dicPartyMember.Get(character)) {
        member->name = name;
        TellOfMembers();
    }
    if (const auto member = Game().dicMunpaMemberData.Get(character)) {
        std::string& master = MyMunpaData().masterName;
        // The clan's master is known here by name only, so the comparison needs the member's old
        // name and has to come before it is overwritten.
        if (master == member->name) master = name;
        member->name = name;
    }
}

// --- The party

void SocialState::PartyAnswered(const SP_Party& answer) {
    // Making and changing a party share the last two settings, so Make falls through to Change:
    // iVar1 is the limit of members and iVar2 the way of sharing. The members themselves come
    // separately, by SetPartyMembers.
    switch (answer.iType) {
    case PartyAction::Make:
        PartyState_ = PartyState::PartyLeader;
        PartyDungeonIndex = 0;
        [[fallthrough]];
    case PartyAction::Change:
        LimitMemberCnt = answer.iVar1;
        ShareMethod_Auto = answer.iVar2;
        return;
    case PartyAction::AcceptInvitation:
        PartyState_ = PartyState::PartyMember;
        PartyDungeonIndex = 0;
        return;
    case PartyAction::RefuseMember: PartyDungeonIndex = 0; return;
    case PartyAction::Leave: return EndParty();
    default: return;
    }
}
void SocialState::PartyActed(int action) {
    // EndParty has already told everybody, and the next line then returns, as the action isn't
    // HandOver.
    if (action == PartyAction::Expel) EndParty();
    if (action != PartyAction::HandOver) return;
    PartyDungeonIndex = 0; // only the leader before had called the party there
    News::Tell(Refresh::Party);
}
// Nobody attacks the player, members of his party, or things that lie on the ground.
void SocialState::SetPartyTarget(uint32_t unique) {
    using enum CharacterType;
    const Ref<Clickable> target = Game()._FieldObjectManage->liveFieldDic.Get(unique); // null: out of sight
    // Kind and party are checked only for a target in sight; one out of sight is accepted. A
    // refused target also clears the one before, as 0 is stored.
    const bool canBeAttacked = !target || (target->myType != YOU && target->myType != FIELDITEM &&
                                           target->myType != UNINIT && !Game().CheckPartyFieldUnique(unique));
    uPartyTargetUnique = canBeAttacked ? unique : 0;
}

// Puts everything back to the values without a party before anyone is told, so that a handler
// which reads the state already finds the party gone.
void SocialState::EndParty() {
    dicPartyMember.Clear();
    PartyState_ = PartyState::None;
    LimitMemberCnt = Limits::PartyMembers;
    ShareMethod_Auto = PartyDungeonIndex = 0;
    uPartyTargetUnique = 0;
    FieldNews::PartyEnded.Fire();
    TellOfMembers();
}

void SocialState::SetPartyMembers(std::span<const PartyMemberInfo> places) {
    const auto before = dicPartyMember; // members who stay keep the place where they were last seen
    dicPartyMember.Clear();
    // A place with charunique 0 is empty and skipped, but still counts: with 7, 0, 9 the members
    // get the MemberNum 1 and 3.
    for (int i = 0; i < static_cast<int>(places.size()); ++i) {
        const PartyMemberInfo& info = places[static_cast<size_t>(i)];
        if (info.charunique == 0) continue;
        const std::shared_ptr<PartyMember> known = before.Get(info.charunique);
        // A member who stays keeps his object, and only the fields set below are overwritten.
        const auto member = known ? known : std::make_shared<PartyMember>();
        member->uFieldUnique = info.fieldunique;
        member->MemberNum = i + 1;
        // Asked after MemberNum is set, since a reused member carried his old place until then. If
        // the own character isn't listed, PartyState_ stays as it was.
        if (info.charunique == Game()._PlayData->CharUnique)
            PartyState_ = member->Leads() ? PartyState::PartyLeader : PartyState::PartyMember;
        member->name = info.name;
        member->Job = PCJob{info.charJob};
        // The values are sent a hundred times as large: 50 becomes 0.5.
        member->HP = static_cast<float>(info.fHp) * 0.01f;
        member->MP = static_cast<float>(info.fMp) * 0.01f;
        dicPartyMember.Set(info.charunique, member);
    }
    TellOfMembers();
    // Handlers get the places as the server sent them, including empty ones, and after
    // dicPartyMember has been filled.
    FieldNews::PartyListed.Fire(places);
}
