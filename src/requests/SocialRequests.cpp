/*
 * Sends the player's requests about his party, mail, notes, friends and blocked people, each under
 * a UILock. What the client can already tell is refused before sending, with a toast that gives
 * the reason: factions for the party, and the lists kept in GameMain for friends and blocks. These
 * lists are only read here; a request doesn't change them. The lists of mail and notes are held
 * back by time instead, through UpdateTimeCheck, and a request that comes too early is dropped
 * without a word.
 */
#include "requests/SocialRequests.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/SocialRecords.h"
#include "game/rules/CampRulesCheck.h"
#include "game/rules/FriendLists.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Social.h"
#include "protocol/enums/PartyActions.h"
#include "protocol/enums/PeopleActions.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// --- The party

// Whether the factions allow the player to be in a party with that other player, who is given by his name or his field
// number.
static bool KeepsToFaction(int type, uint32_t unique, const std::string& name) {
    // Only steps that bring two players together are checked; others, such as leaving, pass
    // whatever the factions are.
    const bool joins = type == PartyAction::Invite || type == PartyAction::Apply || type == PartyAction::AcceptMember ||
                       type == PartyAction::AcceptInvitation;
    const Ref<PC> own = OwnCharacter();
    // Without an own character there is no faction to compare, so the step is left to the server.
    if (!joins || !own) return true;
    // Looks only among the characters now in the field. A name goes before the number: the number
    // counts only when the name is empty. The first match decides, and somebody who isn't found
    // here is let through.
    for (const auto& [id, object] : Game()._FieldObjectManage->liveFieldDic)
        if (const Ref<PC> other = object.As<PC>(); other && (name.empty() ? id == unique : other->userName == name))
            return CampRulesCheck::DisputeZoneCampParty(own->partisan_2914K, &*other);
    return true;
}
void SocialRequests::Party(uint32_t unique, int type, int var1, int var2, const std::string& name) {
    // The check needs the bare name, since it is compared with userName as a whole: "Ann[12]"
    // would match nobody, "Ann" does. The packet gets the same bare name, while the log keeps the
    // name as it was passed.
    if (!KeepsToFaction(type, unique, GetBasicName(name))) return ToastWords("UI.CAMP.ERROR.OTHER_PARTY");
    CP_Party packet;
    packet.uUnique = unique;
    packet.iType = type;
    packet.strName = GetBasicName(name);
    packet.iVar1 = var1;
    packet.iVar2 = var2;
    Requests::Send(packet, UILock::Party, "CM_PARTY : {} / {} / {} / {} / {}", unique, type, name, var1, var2);
}

void SocialRequests::PartyTarget(uint32_t unique) {
    CP_Party_Target packet;
    packet.uUnique = unique;
    Requests::Send(packet, UILock::PartyTarget, "CM_PARTY_TARGET : {}", unique);
}

// --- Mail and notes

// True when a list of this kind may be requested now. It can then be requested again only after some seconds.
bool SocialRequests::UpdateTimeCheck(enum_DataType dataType) {
    static constexpr float fUpdateCheckTime = 3;
    float now = Clock::RealTime();
    const float* available = dic_updateAvailableTime.Find(dataType);
    // A refused call doesn't move the time on. After a request at second 100, one at 102 is
    // refused and one at 103 goes through, however often it was tried between.
    if (available && now < *available) return false;
    // Asking already uses up the turn, so call this only right before the request is sent. Each
    // kind has its own time: fetching the mail doesn't hold up the notes.
    dic_updateAvailableTime.Set(dataType, now + fUpdateCheckTime);
    return true;
}

void SocialRequests::GetMailList() {
    if (UpdateTimeCheck(enum_DataType::Data_Mail))
        Requests::Send(CP_Mail_List(), UILock::GetMailList, "CM_MAIL_LIST : ");
}

void SocialRequests::GetMail(uint32_t uUnique, int type) {
    CP_Mail packet;
    packet.m_NoteUnique = uUnique;
    packet.m_iType = type;
    Requests::Send(packet, UILock::GetMail, "CM_MAIL :  / {} / {}", type, uUnique);
}

void SocialRequests::GetNoteList() {
    if (UpdateTimeCheck(enum_DataType::Data_Note))
        Requests::Send(CP_Note_List(), UILock::GetNoteList, "CM_NOTE_LIST : ");
}

void SocialRequests::NoteSend(int type, const std::string& name, const std::string& title, const std::string& content) {
    CP_Note_Send packet;
    packet.m_iType = type;
    packet.m_wszName = name;
    packet.m_wszTitle = title;
    packet.m_wszComment = content;
    Requests::Send(packet, UILock::NoteSend, "CM_NOTE_SEND : {}", type);
}

void SocialRequests::NoteRead(uint32_t uUnique) {
    CP_Note_Read packet;
    packet.m_NoteUnique = uUnique;
    Requests::Send(packet, UILock::NoteRead, "CM_NOTE_READ : {}", uUnique);
}

void SocialRequests::NoteDel(uint32_t uUnique) {
    CP_NoteDel packet;
    packet.m_NoteUnique = uUnique;
    Requests::Send(packet, UILock::NoteDel, "CM_NOTEDEL : ");
}

void SocialRequests::AllNoteDel(const List<uint32_t>& uUnique) {
    // One packet deletes several notes, under the same lock as the deletion of a single one.
    CP_NoteDel_Many packet;
    packet.FillStart(packet.m_NoteUnique, uUnique);
    Requests::Send(packet, UILock::NoteDel, "CM_NOTEDEL_MANY : ");
}

void SocialRequests::AllNoteRead(const List<uint32_t>& uUnique) {
    CP_NOTE_READ_ALOT packet;
    packet.FillStart(packet.m_NoteUnique, uUnique);
    Requests::Send(packet, UILock::NoteDel, "CP_NOTE_READ_ALOT : ");
}

// --- Friends and blocks

void SocialRequests::GetFriendList() {
    Requests::Send(CP_Friend_List(), UILock::GetFriendList, "CM_FRIEND_LIST : ");
}

void SocialRequests::FriendOrAlert(const std::string& strName, int type, uint32_t unique) {
    // Passes everything on, so the checks of FriendOrAlert_New hold for callers of either name.
    FriendOrAlert_New(strName, type, unique);
}

// Gives the key of the text that explains the refusal, or null if nothing speaks against the
// request. The first reason found wins, so the order of the checks decides what the player reads.
// Requests that add somebody want him absent from the target list and room in it; those that
// answer, take back or remove want him present in the list concerned.
const char* SocialRequests::WhyNotFriendOrAlert(const std::string& name, enum_FriendOrAlert type) {
    using enum enum_FriendOrAlert;
    GameMain& game = Game();
    // Find gives 0 when nobody in the list has this name.
    const auto holds = [&name](const FriendLists::People& people) { return FriendLists::Find(people, name) != 0; };
    switch (type) {
    case RequestFriend:
        if (game.IsBlockedPlayer(name)) return "UI.USER.FRIEND.ERROR.MSG.2";
        if (holds(game.dic_Friend_New)) return "NetworkMain.FriendOrAlert_New.2634.68";
        // Room comes before the duplicate: with a full list, a second request to the same person
        // is refused as full, not as already made.
        if (game.dic_FriendRequest_New.Count() >= FriendLists::Room::Requests) return "UI.USER.FRIEND.ERROR.MSG.6";
        return holds(game.dic_FriendRequest_New) ? "UI.USER.FRIEND.ERROR.MSG.3" : nullptr;
    case Revelse_RequestFirend: return holds(game.dic_FriendRequest_New) ? nullptr : "UI.USER.FRIEND.ERROR.MSG.4";
    case AcceptFriend:
        // Accepting needs room among the friends, and also a request from that person. Rejecting,
        // below, needs only the request, so it still works when the list of friends is full.
        if (game.dic_Friend_New.Count() >= FriendLists::Room::Friends) return "UI.USER.FRIEND.ERROR.MSG.7";
        return holds(game.dic_FriendAccept_New) ? nullptr : "UI.USER.FRIEND.ERROR.MSG.5";
    case Reject_Friend: return holds(game.dic_FriendAccept_New) ? nullptr : "UI.USER.FRIEND.ERROR.MSG.5";
    case Remove_Friend: return holds(game.dic_Friend_New) ? nullptr : "UI.USER.FRIEND.ERROR.MSG.8";
    case AddAlert:
        if (game.dic_Alert_New.Count() >= FriendLists::Room::Watched) return "UI.ALERT.ERROR.MSG.1";
        return holds(game.dic_Alert_New) ? "UI.ALERT.ERROR.MSG.2" : nullptr;
    case RemoveAlert: return holds(game.dic_Alert_New) ? nullptr : "UI.ALERT.ERROR.MSG.3";
    // Unknown kinds aren't refused here and go to the server as they are.
    default: return nullptr;
    }
}

// Checks run from the cheapest to the most specific: no name, the player himself, then the lists.
// The own character must exist, because its name is read without a check.
void SocialRequests::FriendOrAlert_New(const std::string& strName, int type, uint32_t unique) {
    if (strName.empty()) return ToastWords("UI.Mail.System.InputName");
    // Upper and lower case don't matter, so typing the own name as "ANN" instead of "Ann" doesn't
    // get past this.
    if (EqualsIgnoreCase(strName, OwnCharacter()->userName)) return ToastWords("UI.USER.FRIEND.ERROR.MSG.1");
    auto kind = static_cast<enum_FriendOrAlert>(type);
    if (const char* refusal = WhyNotFriendOrAlert(strName, kind)) {
        const bool isGoneAlready = kind == enum_FriendOrAlert::Revelse_RequestFirend; // which is what the player wants
        // The texts may contain <USER_NAME>, which is replaced by the name that was entered.
        return GameScreen::Toast(GameMain::GetTranslationFile(refusal, "<USER_NAME>", PlayerText(strName)),
                                 isGoneAlready);
    }
    CP_Friend packet;
    packet.m_wszName = strName;
    packet.m_iType = type;
    packet.uCUnique = unique;
    Requests::Send(packet, UILock::Friend, "CM_FRIEND : {} / {} / {} / {}", type, EnumName(kind), strName, unique);
}

void SocialRequests::GetBlockList() {
    Requests::Send(CP_UserBlock_List(), UILock::GetUserBlockList, "CM_USERBLOCK_LIST : ");
}

void SocialRequests::UserBlock(const std::string& strName, int type) {
    const auto& blocked = Game().dic_BlockUser_New;
    CP_UserBlock packet;
    // Blocking needs a name that isn't listed yet and room for it. Every other type is treated as
    // lifting a block and needs an existing entry.
    if (type == BlockAction::Block) {
        // "[GM]" is forbidden anywhere in the name, not only at its start.
        bool isForbidden = Contains(strName, "[GM]") || IsOwnName(strName);
        if (isForbidden) return ToastWords("UI.USER.BLOCK.ERROR.MSG.1");
        // As with friends, a full list is reported before a duplicate.
        if (blocked.Count() >= FriendLists::Room::Blocked) return ToastWords("UI.USER.BLOCK.ERROR.MSG.2");
        if (blocked.Contains(strName)) return ToastWords("UI.USER.BLOCK.ERROR.MSG.3");
    } else {
        auto entry = blocked.Get(strName);
        if (!entry) return ToastWords("UI.USER.BLOCK.ERROR.MSG.5");
        // The number comes from the stored entry, since the caller gives only a name. When
        // blocking, the field keeps the packet's default.
        packet.uCUnique = entry->uCUnique;
    }
    packet.m_iType = type;
    packet.m_wszName = strName;
    Requests::Send(packet, UILock::UserBlock, "CM_USERBLOCK : {} / {} / {}", type, strName, packet.uCUnique);
}

// Takes a bracketed part off a name, or the name out of the brackets if it begins with one.
// Without a complete pair the name comes back unchanged, and so it does when the only ']' stands
// before the '['.
std::string SocialRequests::GetBasicName(const std::string& name) {
    size_t open = name.find('[');
    if (open == std::string::npos || name.find(']', open) == std::string::npos) return name;
    // "Ann[12]" has its bracket at 3, so the first 3 characters remain: "Ann". In "[Ann]" it is at
    // 0 and the ']' at 4, so 4 - 1 = 3 characters from place 1 give "Ann"; text after the ']' is
    // dropped. "[]" gives an empty name, with which KeepsToFaction goes by the number.
    return open > 0 ? name.substr(0, open) : name.substr(1, name.find(']') - 1);
}
