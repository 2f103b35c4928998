// Friends, friend requests, watched players and blocked players.
#include "handlers/social/SocialPackets.h"

#include "game/GameScreen.h"
#include "game/News.h"
#include "game/Settings.h"
#include "game/records/ClanRecords.h"
#include "game/records/SocialRecords.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "protocol/Social.h"
#include "protocol/enums/PeopleActions.h"
#include "protocol/enums/Social.h"
#include "tables/ResultCodes.h"
#include "ui/social/ChatCon_SettingCon.h"

namespace {
using People = Dictionary<uint32_t, std::shared_ptr<FriendData_New>>;

// Keeps the lists of friends, sent and waiting requests, watched players and blocked players in
// step with the server. A full friend list empties four dictionaries and fills them anew. After
// that, each single message is looked up in the table `changes`, and Apply moves one entry, keyed
// by uCUnique, from one dictionary to another. Messages about somebody's coming or leaving move
// nothing: they only change the logout time or the job of an entry that is already there. Answers
// about blocking and friends end with Refresh::People, even after a refusal.
std::string TextFor(const char* key, const std::string& name) {
    return GameMain::GetTranslationFile(key, "<USER_NAME>", PlayerText(name));
}

// Makes a new entry on each call, so a player who is both a friend and watched has two separate
// entries, and each has to be updated by itself. The id isn't copied here: the callers use it as
// the key.
std::shared_ptr<FriendData_New> Known(const FriendInfo& info) {
    auto known = std::make_shared<FriendData_New>();
    known->strName = info.m_wszName;
    known->byType = info.m_byType;
    known->job = static_cast<PCJob>(info.m_byJob);
    known->uLogoutTime = info.m_dwLogoutTime;
    return known;
}
// Skips the id 0, and keeps the first record if the same id comes twice, because an entry that is
// there is never overwritten.
void AddKnown(People& people, const FriendInfo& info) {
    if (info.uCUnique != 0 && !people.Contains(info.uCUnique)) people.Set(info.uCUnique, Known(info));
}

void Update_Friend() {
    News::Tell(Refresh::Badges, enum_UICon::UICon_Friend);
}
} // namespace

// --- Blocked players

void SocialPackets::ReceiveUserBlockList(const SP_UserBlock_List& packet) {
    Game().SetBlockedPeople(packet.m_UserBlockList);
}

// The reasons that the server has about its list of blocked players. With any of them an unblocking counts as done:
// else somebody whom the server doesn't know any more would stay blocked here for good.
static bool IsAboutBlockList(int result) {
    switch (result) {
    case ENUM_ALL_ERROR_USERBLOCK_NAME:
    case ENUM_ALL_ERROR_USERBLOCK_MAX:
    case ENUM_ALL_ERROR_USERBLOCK_USER: return true;
    default: return false;
    }
}
void SocialPackets::ReceiveUserBlock(const SP_UserBlock& packet) {
    const int result = packet.m_iResult;
    const UserBlockList& user = packet.m_UserBlock;
    const std::string name = user.m_wszName;
    GameMain& game = Game();
    // The same code can mean two things here: with ENUM_ALL_ERROR_USERBLOCK_MAX a blocking is
    // refused, but an unblocking goes through.
    const bool isDone = result == 0 || (packet.m_iType != BlockAction::Block && IsAboutBlockList(result));
    if (!isDone) {
        TellRefusal(result);
    } else if (packet.m_iType == BlockAction::Block) {
        game.BlockPerson(user);
        GameScreen::Toast(TextFor("UI.BLOCK.RESULT.MSG.1", name), true);
    } else if (game.IsBlockedPlayer(name)) {
        // Reached only while the name is still blocked here, so a repeated unblocking changes
        // nothing and shows no second toast.
        game.UnblockPerson(name);
        GameScreen::Toast(TextFor("UI.BLOCK.RESULT.MSG.2", name), true);
    }
    // The open list gets the raw result, even where isDone has overruled an error code, and it
    // hears of refusals too.
    if (const auto list = ChatCon_Setting_BlackListCon::Shown()) list->BlockUserResult(result, packet.m_iType, user);
    News::Tell(Refresh::People);
}

// --- Friends

void SocialPackets::ReceiveFriendList(const SP_Friend_List& packet) {
    GameMain& game = Game();
    // All four have to be empty before the filling: AddKnown leaves existing entries alone, so an
    // old one would hide its new record, and people who are gone would stay.
    for (People* people :
         {&game.dic_Friend_New, &game.dic_FriendRequest_New, &game.dic_FriendAccept_New, &game.dic_Alert_New})
        people->Clear();
    for (const FriendInfo& info : packet.m_FriendInfo) AddKnown(game.dic_Friend_New, info);
    // One list carries the requests of both directions. Only m_byType tells them apart, and a
    // record with neither of the two types is dropped.
    for (const FriendInfo& info : packet.m_RequestInfo) {
        if (info.m_byType == info.AskedByPlayer) AddKnown(game.dic_FriendRequest_New, info);
        if (info.m_byType == info.AskedByOther) AddKnown(game.dic_FriendAccept_New, info);
    }
    for (const FriendInfo& info : packet.m_AlertInfo) AddKnown(game.dic_Alert_New, info);
    Update_Friend();
    News::Tell(Refresh::People);
}

namespace {
using Request = enum_FriendOrAlert;
using PeopleList = People SocialState::*;
// These are pointers to members, not to dictionaries. So the table below can be constexpr, and the
// living GameMain comes in only on use, as in `game.*change.To`.
constexpr PeopleList Friends = &SocialState::dic_Friend_New, Sent = &SocialState::dic_FriendRequest_New,
                     Waiting = &SocialState::dic_FriendAccept_New, Watched = &SocialState::dic_Alert_New;

// A null pointer to member, which must not be applied to an object. Apply checks To and then
// relies on From, so each row of `changes` needs a real list on at least one side.
constexpr PeopleList Nowhere = nullptr;

// A change that an answer or a message brings: a player moves from one list to another.
struct Change {
    // Compared with m_iType of the message. Values of enum_FriendOrAlert and of FriendNews stand
    // side by side in the table, so they must not overlap: ReceiveFriend applies every row that
    // matches.
    int Type;
    PeopleList From, To;
    const char* Text; // null: no message
    bool IsSad = false;
};
// Read a row as "from, to, text": AcceptFriend takes the player out of Waiting, puts him into
// Friends and shows message 4. Unfriended has no text, so that friend disappears without a toast.
constexpr Change changes[] = {
    {ToInt(Request::RequestFriend), Nowhere, Sent, "UI.FRIEND.RESULT.MSG.1"},
    {ToInt(Request::Revelse_RequestFirend), Sent, Nowhere, "UI.FRIEND.RESULT.MSG.2"},
    {ToInt(Request::AcceptFriend), Waiting, Friends, "UI.FRIEND.RESULT.MSG.4"},
    {ToInt(Request::AddAlert), Nowhere, Watched, "UI.FRIEND.RESULT.MSG.5"},
    {ToInt(Request::RemoveAlert), Watched, Nowhere, "UI.FRIEND.RESULT.MSG.6"},
    {ToInt(Request::Remove_Friend), Friends, Nowhere, "UI.FRIEND.RESULT.MSG.7"},
    {ToInt(Request::Reject_Friend), Waiting, Nowhere, "UI.FRIEND.RESULT.MSG.3"},
    // Changes that other players have made.
    {FriendNews::Accepted, Sent, Friends, "UI.FRIEND.RESULT.MSG.8"},
    {FriendNews::Asked, Nowhere, Waiting, "UI.FRIEND.RESULT.MSG.9"},
    {FriendNews::TakenBack, Waiting, Nowhere, "UI.FRIEND.RESULT.MSG.10", true},
    {FriendNews::Unfriended, Friends, Nowhere, nullptr},
    {FriendNews::Rejected, Sent, Nowhere, "UI.FRIEND.RESULT.MSG.14", true},
};

// With a target list, the entry is built from the message. Without one, the entry that is kept
// here is removed, and it also supplies the name for the toast.
void Apply(const Change& change, const FriendInfo& info) {
    GameMain& game = Game();
    std::string name = info.m_wszName;
    if (change.To != Nowhere) {
        People& to = game.*change.To;
        // A repeated message ends here, so it brings neither a second entry nor a second toast.
        if (to.Contains(info.uCUnique)) return;
        if (change.From != Nowhere) (game.*change.From).Remove(info.uCUnique);
        // For the two lists of requests byType is set from the direction, whatever the message
        // says, so that it agrees with the values by which ReceiveFriendList sorts.
        const auto known = Known(info);
        if (change.To == Sent || change.To == Waiting)
            known->byType = change.To == Sent ? FriendInfo::AskedByPlayer : FriendInfo::AskedByOther;
        to.Set(info.uCUnique, known);
    } else {
        People& from = game.*change.From;
        const auto known = from.Get(info.uCUnique);
        // Whoever isn't in the list can't be removed from it, and nothing is told either.
        if (!known) return;
        name = known->strName;
        from.Remove(info.uCUnique);
    }
    if (change.Text) GameScreen::Toast(TextFor(change.Text, name), !change.IsSad);
    // The badge is refreshed only when the waiting requests change, as with Asked, TakenBack,
    // AcceptFriend and Reject_Friend. Adding a watched player, for example, leaves it alone.
    if (change.From == Waiting || change.To == Waiting) Update_Friend();
}

// Writes to the log only; the player sees nothing. Every list but Friends gets the text for
// watched players, so pass only these two.
void WarnOfUnknown(PeopleList list, const FriendInfo& info) {
    Log::Warning("{} : {} / {}", list == Friends ? "없는 친구 로그인?" : "없는 경계대상 로그인?", info.m_wszName.Text(),
                 info.uCUnique);
}
// How the player hears of it: as: what has come, such as a friend; alarm: the setting that can silence it.
void TellWhoHasCome(const char* as, const std::string& name, const SettingField& alarm) {
    UIManager::instance->AlramMessage(Words(as) + TextFor("UI.FRIEND.RESULT.MSG.12", name), alarm);
}
void HasCome(PeopleList list, const FriendInfo& info, const SettingField& alarm, const char* key) {
    const auto known = (Game().*list).Get(info.uCUnique);
    if (!known) return WarnOfUnknown(list, info);
    // 0 means that the player is in the game now; HasLeft puts the time of leaving in its place.
    known->uLogoutTime = 0;
    if (info.m_byJob != 0) known->job = static_cast<PCJob>(info.m_byJob); // he may have changed it meanwhile
    TellWhoHasCome(key, known->strName, alarm);
}
// An unknown friend who leaves is passed over silently, while an unknown watched player is logged.
void HasLeft(PeopleList list, const FriendInfo& info) {
    if (const auto known = (Game().*list).Get(info.uCUnique))
        known->uLogoutTime = Game().GetTImestampNowRealTime();
    else if (list == Watched)
        WarnOfUnknown(list, info);
}
// Does nothing for somebody who isn't in the clan's list, so it can be called for any friend.
void SetLogoutOfMember(uint32_t unique, uint32_t time) { // in the list of the own clan
    if (const auto member = Game().dicMunpaMemberData.Get(unique)) member->uLastLogoutT = time;
}
} // namespace

void SocialPackets::ReceiveFriend(const SP_Friend& packet) {
    const FriendInfo& info = packet.m_FriendInfo;
    if (packet.m_iResult != 0) {
        TellRefusal(packet.m_iResult);
    } else {
        // A type is handled either by a row of the table or by a case of the switch below. The
        // table's types fall into the default there, and those of the switch match no row.
        for (const Change& change : changes)
            if (change.Type == packet.m_iType) Apply(change, info);
        switch (packet.m_iType) {
        case FriendNews::FriendLeft:
            HasLeft(Friends, info);
            // A friend can also be a member of the own clan, whose list keeps a logout time of its
            // own. Without this call the two lists would disagree.
            SetLogoutOfMember(info.uCUnique, Game().GetTImestampNowRealTime());
            break;
        case FriendNews::FriendCame:
            HasCome(Friends, info, Settings::Alarm_Friend, "UI.FRIEND.RESULT.MSG.11");
            SetLogoutOfMember(info.uCUnique, 0);
            break;
        case FriendNews::WatchedCame: HasCome(Watched, info, Settings::Alarm_Alert, "UI.FRIEND.RESULT.MSG.13"); break;
        case FriendNews::WatchedLeft: HasLeft(Watched, info); break;
        case FriendNews::ClanMemberCame:
            // The name comes from the message, so the player is told even if the clan's list
            // doesn't have this member.
            SetLogoutOfMember(info.uCUnique, 0);
            TellWhoHasCome("UI.FRIEND.RESULT.MSG.15", info.m_wszName, Settings::Alarm_MunpaMember);
            break;
        case FriendNews::Expelled:
            UIManager::instance->AlramMessage(GameMain::GetAutoTranslate("NetworkProcess.ReceiveFriend.372.29"),
                                              Settings::Alarm_Alert);
            break;
        default: break;
        }
    }
    News::Tell(Refresh::People);
}

static const Receives<&SocialPackets::ReceiveUserBlockList, &SocialPackets::ReceiveUserBlock,
                      &SocialPackets::ReceiveFriendList, &SocialPackets::ReceiveFriend>
    friendsMessages;
