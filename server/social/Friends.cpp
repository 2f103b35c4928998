// Friends, players to watch, and blocked ones.
#include "server/social/Friends.h"
#include "game/rules/FriendLists.h"
#include "protocol/PackedDetails.h"
#include "protocol/Social.h"
#include "protocol/enums/PeopleActions.h"
#include "protocol/enums/Quests.h"
#include "protocol/enums/Social.h"
#include "server/Feature.h"
#include "server/Pages.h"
#include "server/quests/Missions.h"
#include "server/social/People.h"
#include "tables/ResultCodes.h"

namespace Server {

using namespace FriendNews;

namespace {
// Whoever had no room in these records would be missing in the player's lists.
static_assert(FriendLists::Room::Friends <= decltype(SP_Friend_List::m_FriendInfo)::Count() &&
              FriendLists::Room::Watched <= decltype(SP_Friend_List::m_AlertInfo)::Count() &&
              2 * FriendLists::Room::Requests <= decltype(SP_Friend_List::m_RequestInfo)::Count() && // own and others'
              FriendLists::Room::Blocked <= decltype(SP_UserBlock_List::m_UserBlockList)::Count());

// The people with these numbers, whom the character knows, in the same order.
List<std::shared_ptr<Hero>> PeopleOf(const GameServer& server, const Hero& hero, const List<uint32_t>& numbers) {
    // A number for which nobody is found is left out, so the result can be shorter than the list
    // it comes from. The limits on friends, requests and watched players count the numbers
    // themselves, so such an entry still takes up room.
    List<std::shared_ptr<Hero>> people;
    for (const uint32_t number : numbers)
        if (const std::shared_ptr<Hero> one = SomebodyNumbered(server, hero, number)) people.Add(one);
    return people;
}
// Those who wait for his answer to whether they can be friends.
List<std::shared_ptr<Hero>> AskersOf(const GameServer& server, const Hero& hero) {
    // A request is stored only with the player who asked, in his Asked list. Finding those who
    // asked this hero therefore means going through every character, and there is no second list
    // to keep in step.
    List<std::shared_ptr<Hero>> askers = server.accounts.All();
    askers.RemoveAll([&](const std::shared_ptr<Hero>& other) { return !other->Asked.Contains(hero.Unique); });
    return askers;
}
UserBlockList BlockRecord(const Hero& hero) {
    UserBlockList record;
    record.uCUnique = hero.Unique;
    record.m_wszName = hero.Name;
    record.m_byJob = static_cast<uint8_t>(hero.Job);
    return record;
}
} // namespace

// For a character that somebody plays, having a session decides. One that nobody plays has no
// session to look for, so he counts as present as long as his SavedAt is 0.
bool IsThereForOthers(const GameServer& server, const Hero& hero) {
    return IsPlayed(hero) ? server.SessionOf(hero.Unique) != nullptr : hero.SavedAt == 0;
}
// The time for the client's lists: 0 stands for somebody who is there, otherwise it is the time
// when he was last saved.
uint32_t GoneSince(const GameServer& server, const Hero& hero) {
    return IsThereForOthers(server, hero) ? 0 : hero.SavedAt;
}

// request: a value of FriendInfo that says who has asked for the friendship; 0 when nobody has
static FriendInfo FriendRecord(const GameServer& server, const Hero& hero, int request = 0) {
    FriendInfo record;
    record.uCUnique = hero.Unique;
    record.m_wszName = hero.Name;
    record.m_byType = static_cast<uint8_t>(request);
    record.m_byJob = static_cast<uint8_t>(hero.Job);
    record.m_dwLogoutTime = GoneSince(server, hero);
    return record;
}

// The record describes the character the news is about, not the one who receives it. Without a
// session the news is dropped and not kept for later; the receiver then sees the state in the list
// he gets on his next greeting.
void TellFriend(const GameServer& server, const Hero& to, int news, const Hero& of) {
    Session* session = server.SessionOf(to.Unique);
    if (!session) return;
    SP_Friend record;
    record.m_iType = news;
    record.m_FriendInfo = FriendRecord(server, of);
    session->Send(record);
}

void ForThoseWhoKnow(const GameServer& server, const Hero& hero,
                     const std::function<void(Session& to, Tie tie)>& tell) {
    for (const auto& other : server.accounts.All()) {
        Session* to = other->Unique == hero.Unique ? nullptr : server.SessionOf(other->Unique);
        if (!to) continue;
        if (other->Friends.Contains(hero.Unique))
            tell(*to, Tie::Friend);
        else if (hero.OwnClan && other->OwnClan == hero.OwnClan)
            tell(*to, Tie::Clan);
        if (other->Watched.Contains(hero.Unique)) tell(*to, Tie::Watched);
    }
}
// Clan mates have a value of their own only for coming; when one leaves, they get the same
// FriendLeft as friends do.
static int NewsOfPresence(Tie tie, bool hasCome) {
    if (tie == Tie::Clan) return hasCome ? ClanMemberCame : FriendLeft;
    if (tie == Tie::Friend) return hasCome ? FriendCame : FriendLeft;
    return hasCome ? WatchedCame : WatchedLeft;
}
// An arrival is told only if the hero counts as present, while a departure is told without that
// check. The record is built once and shared by all receivers; only its type is set anew for each
// call, because it depends on the receiver's tie.
static void TellOfPresence(const GameServer& server, const Hero& hero, bool hasCome) {
    if (hasCome && !IsThereForOthers(server, hero)) return;
    SP_Friend news;
    news.m_FriendInfo = FriendRecord(server, hero);
    ForThoseWhoKnow(server, hero, [&](Session& to, Tie tie) {
        news.m_iType = NewsOfPresence(tie, hasCome);
        to.Send(news);
    });
}

// Null means that nothing stands in the way. Otherwise the caller takes the field for what it was
// about to do, such as Whisper or Friendship. The sender's own block is looked at first, so when
// both have blocked each other he is told of his own. The refusals are static, so the returned
// pointer stays valid.
const Refusal* WhyNotReach(const Hero& from, const Hero& to) {
    static constexpr Refusal BlockedBySender{.Whisper = ChatDetail::BlockedByMe,
                                             .Letter = ENUM_ALL_ERROR_NOTE_SEND_BLACKLIST,
                                             .Friendship = ENUM_ALL_ERROR_NOTE_SEND_BLACKLIST,
                                             .Party = ENUM_ALL_ERROR_NOTE_SEND_BLACKLIST};
    static constexpr Refusal BlockedByReceiver{.Whisper = ChatDetail::BlocksMe,
                                               .Letter = ENUM_ALL_ERROR_NOTE_SEND_BLACKLIST_ME,
                                               .Friendship = ENUM_ALL_ERROR_FRIEND_BLACK,
                                               .Party = ENUM_ALL_ERROR_PARTY_ERROR_TARGET};
    if (from.Blocked.Contains(to.Unique)) return &BlockedBySender;
    return to.Blocked.Contains(from.Unique) ? &BlockedByReceiver : nullptr;
}

// Sends the complete lists, not a change. Open requests of both directions share one array, the
// hero's own first, and the type in each record tells them apart. That is why the array needs
// twice the room of one direction.
static void ListFriends(GameServer& server, Session& session, const CP_Friend_List&) {
    const Hero& hero = *session.Playing->Self;
    const auto record = [&](const std::shared_ptr<Hero>& one) { return FriendRecord(server, *one); };
    List<FriendInfo> requests;
    for (const auto& other : PeopleOf(server, hero, hero.Asked))
        requests.Add(FriendRecord(server, *other, FriendInfo::AskedByPlayer));
    for (const auto& other : AskersOf(server, hero))
        requests.Add(FriendRecord(server, *other, FriendInfo::AskedByOther));
    SP_Friend_List answer;
    PutPage(answer.m_FriendInfo, 1, PeopleOf(server, hero, hero.Friends), record);
    PutPage(answer.m_AlertInfo, 1, PeopleOf(server, hero, hero.Watched), record);
    PutPage(answer.m_RequestInfo, 1, requests);
    session.Send(answer);
}

// Removes every tie between the hero and others except blocks, which stay on both sides.
void LeaveFriends(GameServer& server, Hero& hero) {
    // A copy, because the loop still needs these numbers after the hero's list has been cleared.
    const List<uint32_t> asked = hero.Asked;
    for (List<uint32_t>* list : {&hero.Friends, &hero.Asked, &hero.Watched}) list->Clear();
    for (const auto& other : server.accounts.All()) {
        // The request stood only in the hero's list, so the other's lists needn't change and he
        // may get no new list below. This news tells him that it is gone.
        if (asked.Contains(other->Unique)) TellFriend(server, *other, TakenBack, hero);
        bool hasChanged = false;
        // The |= runs Remove on all three lists even after one has succeeded; a short-circuiting
        // || would leave the hero in the remaining ones.
        for (List<uint32_t>* list : {&other->Friends, &other->Asked, &other->Watched})
            hasChanged |= list->Remove(hero.Unique);
        Session* there = server.SessionOf(other->Unique);
        if (there && hasChanged) ListFriends(server, *there, {});
    }
}

// --- What a player can do with another one. Each function returns SUCCESS, or why it isn't possible

namespace {
// Changes only hero.Asked, and only after every check has passed. A request that is open in either
// direction refuses a second one, so two players can't have crossing requests.
int AskForFriendship(GameServer& server, Hero& hero, Hero& other) {
    if (hero.Friends.Contains(other.Unique)) return ENUM_ALL_ERROR_FRIEND_NOW_FRIEND;
    if (const Refusal* refusal = WhyNotReach(hero, other)) return refusal->Friendship;
    if (hero.Asked.Count() >= FriendLists::Room::Requests) return ENUM_ALL_ERROR_FRIEND_REQUST_MAX;
    if (hero.Asked.Contains(other.Unique) || other.Asked.Contains(hero.Unique)) return ENUM_ALL_ERROR_FAILED;
    // Limits the requests waiting for the other player, just as the check above limits those the
    // hero has sent. Together they keep both halves of the request array within their room.
    if (AskersOf(server, other).Count() >= FriendLists::Room::Requests) return ENUM_ALL_ERROR_FRIEND_TARGET_REQUEST_MAX;
    hero.Asked.Add(other.Unique);
    TellFriend(server, other, Asked, hero);
    return SUCCESS;
}
int TakeBackAsking(GameServer& server, Hero& hero, Hero& other) {
    if (!hero.Asked.Remove(other.Unique)) return ENUM_ALL_ERROR_FAILED;
    TellFriend(server, other, TakenBack, hero);
    return SUCCESS;
}
// Here hero is the one who accepts and other the one who asked. Both limits are checked before the
// request is removed, so with a full list it stays open and can be accepted later. Friendship is
// stored on both sides, and the two lists must change together.
int AcceptFriendship(GameServer& server, Hero& hero, Hero& other) {
    if (hero.Friends.Count() >= FriendLists::Room::Friends) return ENUM_ALL_ERROR_FRIEND_MAX_LIST;
    if (other.Friends.Count() >= FriendLists::Room::Friends) return ENUM_ALL_ERROR_FRIEND_TARGET_MAX_LIST;
    if (!other.Asked.Remove(hero.Unique)) return ENUM_ALL_ERROR_FRIEND_TARGET_CANCLE;
    hero.Friends.Add(other.Unique);
    other.Friends.Add(hero.Unique);
    TellFriend(server, other, Accepted, hero);
    // The mission counts for both, but only for those who have a session at this moment.
    for (const Hero* one : {&hero, &other})
        if (const Session* there = server.SessionOf(one->Unique))
            CountMission(*there->Playing, server.world, enum_Achievement_Goal::Reach_Add_Friend);
    return SUCCESS;
}
int RejectFriendship(GameServer& server, Hero& hero, Hero& other) {
    if (!other.Asked.Remove(hero.Unique)) return ENUM_ALL_ERROR_FAILED;
    TellFriend(server, other, Rejected, hero);
    return SUCCESS;
}
// The other side is cleared first and whatever the result, so an entry that only he still had
// disappears even when the hero gets a failure.
int EndFriendship(GameServer& server, Hero& hero, Hero& other) {
    other.Friends.Remove(hero.Unique);
    if (!hero.Friends.Remove(other.Unique)) return ENUM_ALL_ERROR_FAILED;
    TellFriend(server, other, Unfriended, hero);
    return SUCCESS;
}
// Watching is one-sided: nothing is stored with the other player, and he isn't told.
int WatchPlayer(GameServer&, Hero& hero, Hero& other) {
    if (hero.Watched.Count() >= FriendLists::Room::Watched) return ENUM_ALL_ERROR_ALTERUSER_TARGET_MAX_LIST;
    if (hero.Watched.Contains(other.Unique)) return ENUM_ALL_ERROR_FAILED;
    hero.Watched.Add(other.Unique);
    return SUCCESS;
}
int StopWatching(GameServer&, Hero& hero, Hero& other) {
    return hero.Watched.Remove(other.Unique) ? SUCCESS : ENUM_ALL_ERROR_FAILED;
}

// In each function hero is the player who sent the request and other the one he named. A type that
// isn't in this table is answered with a failure.
const std::map<enum_FriendOrAlert, int (*)(GameServer& server, Hero& hero, Hero& other)> friendRequests{
    {enum_FriendOrAlert::RequestFriend, AskForFriendship},
    {enum_FriendOrAlert::Revelse_RequestFirend, TakeBackAsking},
    {enum_FriendOrAlert::AcceptFriend, AcceptFriendship},
    {enum_FriendOrAlert::Reject_Friend, RejectFriendship},
    {enum_FriendOrAlert::Remove_Friend, EndFriendship},
    {enum_FriendOrAlert::AddAlert, WatchPlayer}, // alerts tell when somebody comes and leaves
    {enum_FriendOrAlert::RemoveAlert, StopWatching}};
} // namespace

static void Friend(GameServer& server, Session& session, const CP_Friend& request) {
    const std::shared_ptr<Hero> hero = session.Playing->Self;
    const std::shared_ptr<Hero> other = SomebodyNamed(server, *hero, request.m_wszName.Text());
    const auto asked = friendRequests.find(enum_FriendOrAlert{request.m_iType});
    SP_Friend answer;
    answer.m_iType = request.m_iType;
    if (!other)
        answer.m_iResult = ENUM_ALL_ERROR_NOTE_SEND_USER_NAME;
    else if (other == hero)
        answer.m_iResult = ENUM_ALL_ERROR_FRIEND_ME;
    else if (asked == friendRequests.end())
        answer.m_iResult = ENUM_ALL_ERROR_FAILED;
    else
        answer.m_iResult = asked->second(server, *hero, *other);
    if (other) answer.m_FriendInfo = FriendRecord(server, *other);
    // The answer goes out before the automatic acceptance below, so the client hears of its own
    // request before the news that it was accepted. That call swaps the roles: the unplayed
    // character accepts and the hero is the one who asked. If a friend list is full, the request
    // simply stays open.
    session.Send(answer);
    // whom nobody plays agrees at once
    if (other && !IsPlayed(*other) && hero->Asked.Contains(other->Unique)) AcceptFriendship(server, *other, *hero);
}

// --- Blocked players

static void BlockList(GameServer& server, Session& session, const CP_UserBlock_List&) {
    SP_UserBlock_List answer;
    const Hero& hero = *session.Playing->Self;
    PutPage(answer.m_UserBlockList, 1, PeopleOf(server, hero, hero.Blocked),
            [](const std::shared_ptr<Hero>& one) { return BlockRecord(*one); });
    session.Send(answer);
}

static void Block(GameServer& server, Session& session, const CP_UserBlock& request) {
    Hero& hero = *session.Playing->Self;
    // A player who is no longer to be blocked may have changed his name, so his number counts.
    const std::shared_ptr<Hero> other = request.uCUnique != 0 ? SomebodyNumbered(server, hero, request.uCUnique)
                                                              : SomebodyNamed(server, hero, request.m_wszName.Text());
    SP_UserBlock answer;
    // The answer first repeats the name and number from the request, so that a failure still shows
    // whom it was about. Once the player is found, his current record replaces them.
    answer.m_iType = request.m_iType;
    answer.m_UserBlock.m_wszName = request.m_wszName.Text();
    answer.m_UserBlock.uCUnique = request.uCUnique;
    if (!other || other->Unique == hero.Unique) {
        answer.m_iResult = ENUM_ALL_ERROR_USERBLOCK_NAME;
    } else {
        answer.m_UserBlock = BlockRecord(*other);
        // Removing comes first for both actions. It is all that unblocking needs, and it makes
        // repeated blocking harmless: with room for 3 and 3 blocked, blocking one of them again
        // leaves 2, passes the limit and restores 3 without a duplicate. A fourth player finds 3
        // and is refused, with nobody lost from the list.
        hero.Blocked.Remove(other->Unique);
        if (request.m_iType == BlockAction::Block && hero.Blocked.Count() >= FriendLists::Room::Blocked)
            answer.m_iResult = ENUM_ALL_ERROR_USERBLOCK_MAX;
        else if (request.m_iType == BlockAction::Block)
            hero.Blocked.Add(other->Unique);
    }
    session.Send(answer);
}

static const Answers<ListFriends, Friend, BlockList, Block> requests(Stage::Loading);
// The newcomer gets his own lists first; then those who know him hear that he has come.
static const FirstGreeting knownPeople([](GameServer& server, Session& session) {
    ListFriends(server, session, {});
    TellOfPresence(server, *session.Playing->Self, true);
});
static const EachSignOut goodbye([](GameServer& server, Hero& gone) { TellOfPresence(server, gone, false); });

} // namespace Server
