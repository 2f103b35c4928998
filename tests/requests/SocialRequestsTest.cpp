// What is asked about other players and clans, and when it isn't.
#include "net/ConnectedTest.h"

#include "game/records/AppliedStates.h"
#include "game/records/CastleRecords.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/records/SocialRecords.h"
#include "game/rules/FriendLists.h"
#include "protocol/AllRecords.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"

class SocialRequestsTest : public ConnectedTest {
protected:
    static std::shared_ptr<FriendData_New> Named(const char* name) {
        const auto entry = std::make_shared<FriendData_New>();
        entry->strName = name;
        return entry;
    }
};

// The lists of friends, with one name on each.
class FriendListsTest : public SocialRequestsTest {
protected:
    using Action = enum_FriendOrAlert;
    // Self has to be the name that the connected player bears, or the row about watching oneself
    // would test a stranger.
    static constexpr const char *Friend = "Kim", *Asked = "Lee", *HasAsked = "Park", *Watched = "Choi",
                                *Blocked = "Jung", *Stranger = "Han", *Self = "홍길동", *Nobody = "";

    void SetUp() override {
        SocialRequestsTest::SetUp();
        Game().dic_Friend_New.Add(1, Named(Friend));
        Game().dic_FriendRequest_New.Add(2, Named(Asked));
        Game().dic_FriendAccept_New.Add(3, Named(HasAsked));
        Game().dic_Alert_New.Add(4, Named(Watched));
        // This list is keyed by name, the others by number. The entry itself stays blank, because
        // its key alone has to give the player away.
        Game().dic_BlockUser_New.Add(Blocked, std::make_shared<BlockData_New>());
    }
    bool IsSent(const char* name, Action action) {
        // None of the numbers 1 to 4 in the lists, so the decision has to rest on the name.
        constexpr uint32_t Unique = 9; // the player whom the request is about
        Sent().Clear();
        net->FriendOrAlert_New(name, ToInt(action), Unique);
        return !Sent().Empty();
    }
};

TEST_F(FriendListsTest, DecideWhatIsAsked) {
    // The same action is tried on names from different lists where that matters: Remove_Friend
    // goes out for Friend but not for Asked, AddAlert for Stranger but not for Self.
    const struct {
        const char* Name;
        Action Wanted;
        bool IsSent;
    } cases[] = {
        {Stranger, Action::RequestFriend, true},
        {Blocked, Action::RequestFriend, false},
        {Friend, Action::Revelse_RequestFirend, false},
        {HasAsked, Action::AcceptFriend, true},
        {Friend, Action::Reject_Friend, false},
        {Friend, Action::Remove_Friend, true},
        {Asked, Action::Remove_Friend, false},
        {Stranger, Action::AddAlert, true},
        {Self, Action::AddAlert, false},
        {Watched, Action::RemoveAlert, true},
        {Stranger, Action::NULL_, true},
        {Nobody, Action::NoUseNum, false},
    };
    for (const auto& test : cases)
        EXPECT_EQ(IsSent(test.Name, test.Wanted), test.IsSent) << test.Name << " " << EnumName(test.Wanted);
}

// A comparison that minds the case would take these names for strangers and send the first two
// requests and the last. The third must be sent, so the entry really has to be found under "lee".
TEST_F(FriendListsTest, KnowNamesInAnyCase) {
    EXPECT_FALSE(IsSent("kim", Action::RequestFriend)) << "a friend";
    EXPECT_FALSE(IsSent("LEE", Action::RequestFriend)) << "was asked";
    EXPECT_TRUE(IsSent("lee", Action::Revelse_RequestFirend));
    EXPECT_FALSE(IsSent("choi", Action::AddAlert)) << "is watched";
}

TEST_F(SocialRequestsTest, TakeNoMoreFriendsThanTheListHolds) {
    const auto most = static_cast<uint32_t>(FriendLists::Room::Friends);
    Game().dic_FriendAccept_New.Add(most, Named("Park"));
    // The keys run from 0 to most - 1 and fill the list exactly, which leaves the number most for
    // Park. Park did ask, so only the full list can be the reason for a refusal.
    for (uint32_t i = 0; i < most; ++i) Game().dic_Friend_New.Add(i, Named("Friend"));
    net->FriendOrAlert_New("Park", ToInt(enum_FriendOrAlert::AcceptFriend), most);
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(SocialRequestsTest, ReleaseOnlyWhoIsBlocked) {
    constexpr uint32_t Villain = 77;
    const auto blocked = std::make_shared<BlockData_New>();
    // UserBlock gets only a name, so the number in the packet has to come from this entry. "Lee"
    // has no entry, and nothing is sent for that name.
    blocked->uCUnique = Villain;
    Game().dic_BlockUser_New.Add("Kim", blocked);
    net->UserBlock("Kim", BlockAction::Release);
    EXPECT_EQ(Sent<CP_UserBlock>().uCUnique, Villain);
    net->UserBlock("Lee", BlockAction::Release);
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(SocialRequestsTest, BlockNeitherThePlayerNorTheOperatorsNorAnybodyTwice) {
    Game().dic_BlockUser_New.Add("Kim", std::make_shared<BlockData_New>());
    for (const char* name : {"Kim", "홍길동", "[GM]Lee"}) net->UserBlock(name, BlockAction::Block);
    EXPECT_TRUE(Sent().Empty());
    // Lee without the brackets is accepted, so it is [GM] that stops the call above.
    net->UserBlock("Lee", BlockAction::Block);
    EXPECT_EQ(Sent<CP_UserBlock>().uCUnique, 0U) << "the server knows whom the name belongs to";
}

// A clan that holds or challenges a castle keeps its members while war is near.
TEST_F(SocialRequestsTest, LeaveClansAloneDuringASiege) {
    // Clans; when somebody leaves his clan, the number doesn't matter.
    constexpr uint32_t Owners = 5, Challengers = 6, Others = 7, Any = 9;
    const auto castle = std::make_shared<class_CastleInfo>();
    castle->m_MunpaSimpleInfo.uMUnique = Owners;
    castle->m_MunpaSimpleInfo_Challenge.uMUnique = Challengers;
    Game().dic_Castle.Add(1, castle);
    me->munpaInfo = std::make_shared<MunpaInfo>();
    // Leaving is judged by the player's own clan, here the challenger, and applying by the number
    // that is passed. That is why leaving is refused during MercenaryRecruit although Any is
    // neither clan of the castle.
    me->munpaInfo->MunpaUnique = Challengers;
    const struct {
        uint32_t Unique;
        int Type;
        enum_CastleState State;
        bool IsSent;
    } cases[] = {
        {Owners, ClanAction::Apply, enum_CastleState::War, false},
        {Owners, ClanAction::Apply, enum_CastleState::ChallengeWait, true},
        {Others, ClanAction::Apply, enum_CastleState::War, true},
        {Any, ClanAction::Leave, enum_CastleState::MercenaryRecruit, false},
        {Any, ClanAction::Leave, enum_CastleState::Peace, true},
        {Owners, ClanAction::Donate, enum_CastleState::War, true},
    };
    for (const auto& test : cases) {
        Sent().Clear();
        Game().castleSieges.Set(enum_CastleType::MainCastle, {test.State});
        net->MunpaProcess(test.Unique, test.Type);
        // The bool counts as 1 or 0, so a request that is let through must send exactly one
        // packet.
        EXPECT_EQ(Sent().Count(), test.IsSent) << test.Unique << " " << test.Type;
        // Some requests of MunpaProcess wait for an answer. One left pending could stop the next
        // row for a reason that has nothing to do with the siege.
        Requests::EndAll(RequestEnd::Answered);
    }
}

TEST(BasicName, IsTheOneInBracketsOrBeforeThem) {
    // "[A][B]" gives the first pair, and "]Kim[" comes back whole because no closing bracket
    // follows the opening one.
    const char* cases[][2] = {{"", ""},        {"Kim", "Kim"},     {"[Sword]Kim", "Sword"},
                              {"[A][B]", "A"}, {"Kim[S1]", "Kim"}, {"]Kim[", "]Kim["}};
    for (const auto& [name, basic] : cases) EXPECT_EQ(NetworkMain::GetBasicName(name), basic);
}
