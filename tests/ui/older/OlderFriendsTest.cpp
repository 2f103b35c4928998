// The older lists of friends and of blocked players.
#include "ui/older/OlderScreenTest.h"

#include "game/records/SocialRecords.h"
#include "protocol/Social.h"
#include "protocol/enums/Social.h"
#include "ui/older/chat/BlockUIContainer.h"
#include "ui/older/chat/ChattingUIContainer.h"
#include "ui/older/social/FriendUIContainer.h"

namespace {
// The tests fill the game's lists of friends, requests and blocked players by hand, then tap rows
// and buttons and look at what is sent. Know makes a record from a name and a kind of request, and
// the test chooses the number it is stored under. The player himself has number 70, which none of
// the others use.
class OlderFriendsTest : public OlderScreenTest {
protected:
    void SetUp() override {
        OlderScreenTest::SetUp();
        me->unique = 70;
    }
    // The kind is kept in a single byte. The default 0 is used for somebody who is already a
    // friend.
    static std::shared_ptr<FriendData_New> Know(const char* name, int request = 0) {
        auto known = std::make_shared<FriendData_New>();
        known->strName = name;
        known->byType = static_cast<uint8_t>(request);
        return known;
    }
};
} // namespace

TEST_F(OlderFriendsTest, BlockedPlayersAreFreed) {
    auto blocked = std::make_shared<BlockData_New>();
    // Blocked players are stored by name, but the request that frees one carries his number.
    blocked->uCUnique = 9;
    Game().dic_BlockUser_New.Set("악당", blocked);
    constexpr int Blocked = 1; // the tab
    auto& window = Show(root->ChattingUIContainer_, "ChatOpen");
    window.ClickTab(Blocked);
    // The list needs frames to be laid out before a tap can hit one of its rows.
    App::RunFrames(2);
    BlockUIContainer& list = *window.BlockUIContainer;
    // One of twenty places is taken.
    EXPECT_TRUE(list.Text_BlockCnt->GetText().ends_with("(1/20)"));
    ASSERT_TRUE(Tap(&list.ListItem_BlockUser[0]->Object()));
    ASSERT_TRUE(IsShown(list.BlockNameClickedCon));
    list.ClickBlockRelease();
    EXPECT_EQ(Sent<CP_UserBlock>().uCUnique, 9u);
    Input::Tap({5, 5}); // a press anywhere else
    App::RunFrames(3);
    EXPECT_FALSE(IsShown(list.BlockNameClickedCon));
}

TEST_F(OlderFriendsTest, FriendsWereThereSomeTimeAgo) {
    const uint32_t now = Game().GetTImestampNowRealTime();
    // Half an hour still counts as just now. Longer times are rounded down to whole units: 74
    // hours are 3 days and 2 hours, so 3 days.
    for (const auto& [ago, text] : {std::pair(1800, "방금전"), {5 * 3600, "5시간 전"}, {74 * 3600, "3일 전"}})
        EXPECT_EQ(FriendUIContainer::GetLogoutPassedTime(now - static_cast<uint32_t>(ago)), text);
}

TEST_F(OlderFriendsTest, RequestsOfOthersAreAnswered) {
    GameMain& game = Game();
    FriendUIContainer& window = Show(root->FriendUIContainer_, "FriendOpen");
    EXPECT_EQ(Sent().Count(), 1) << "the lists are asked for";
    // The lists were asked for on opening. Clearing here lets the check below show that changing
    // the tab doesn't ask again.
    Sent().Clear();
    game.dic_Friend_New.Set(5, Know("임꺽정"));
    game.dic_FriendRequest_New.Set(6, Know("장길산", FriendInfo::AskedByPlayer));
    game.dic_FriendAccept_New.Set(7, Know("일지매", FriendInfo::AskedByOther));
    window.GetFriendListResult();
    window.ClickTab(ToInt(FriendTab::Request));
    App::RunFrames(2);
    EXPECT_TRUE(Sent().Empty()) << "they are still fresh";
    // The player's own request stands first and the received one second. Only received requests
    // count towards the twenty.
    EXPECT_EQ(window.ListItem_Friend[0]->Text_Name->GetText(), "장길산");
    EXPECT_EQ(window.Text_RequestedCnt->GetText(), "받은요청 (1/20)");
    ASSERT_TRUE(Tap(&window.ListItem_Friend[1]->Object()));
    EXPECT_FALSE(IsShown(window.FriendClickedBtn[window.Cancel])) << "the other one has asked";
    // Accepting works on the row tapped before, so the request must carry the name from the second
    // row.
    ASSERT_TRUE(Tap(window.FriendClickedBtn[window.Accept]));
    const auto request = Sent<CP_Friend>();
    EXPECT_EQ(request.m_iType, ToInt(enum_FriendOrAlert::AcceptFriend));
    EXPECT_EQ(request.m_wszName.Text(), "일지매");

    // A name that is already a friend's, or the player's own, is turned down with a message, and
    // nothing goes to the server.
    window.Add_ConfirmRecive(ToInt(enum_FriendOrAlert::RequestFriend), "임꺽정");
    EXPECT_EQ(TakeQuestion(), "이미 친구입니다.");
    window.Add_ConfirmRecive(ToInt(enum_FriendOrAlert::AddAlert), "홍길동");
    EXPECT_EQ(TakeQuestion(), "자신은 경계할수 없습니다.");
    EXPECT_TRUE(Sent().Empty());
}
