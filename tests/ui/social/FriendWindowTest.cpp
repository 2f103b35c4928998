// The window of friends: its lists, and how players get into them and out of them.
#include "ui/social/FriendsFixture.h"

#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "protocol/Social.h"
#include "protocol/World.h"
#include "protocol/enums/PeopleActions.h"
#include "ui/chat/UICon_UserCommunication.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/social/InteractUser.h"
#include "ui/social/ListItem_Friend.h"
#include "ui/social/UICon_Friend.h"

namespace {
// Fills the game's lists of people or hands server messages to networkProcess, then opens the
// window, presses its tabs and compares the rows that are shown. What the player asks for is read
// back from the sent messages, friend requests as words by way of Asked(). The window keeps no
// list that a test fills directly, so a test may change the game's state before or after it is
// opened.
class FriendWindowTest : public FriendsFixture {
protected:
    // Each name is followed by a space, so two friends give "하나 둘 " and an empty list gives "".
    // Rows that exist but are switched off are skipped.
    static std::string Rows(const UICon_Friend& window) {
        std::string names;
        for (const Ref<ListItem>& row : window._infinitScroll->list_ListItem)
            if (row->Object().ActiveSelf()) names += row.As<ListItem_Friend>()->Text_Name->GetText() + " ";
        return names;
    }
};
} // namespace

TEST_F(FriendWindowTest, TheFriendWindowShowsEachList) {
    GameMain& game = Game();
    Know(game.dic_Friend_New, 1, "하나");
    // Only this friend has a logout time. The others keep 0 and count as connected, which gives 1
    // / 2 in the tab of friends.
    Know(game.dic_Friend_New, 2, "둘", game.GetTImestampNowRealTime() - 5 * 3600);
    Know(game.dic_FriendAccept_New, 3, "셋");
    BlockOne(4, "네엣");
    SP_ChangeUserAppear change; // this news comes before the window was ever opened
    change.m_dwCharUnique = 4;
    change.m_strChangeName = "넷";
    game.networkProcess->ReceiveChangeUserAppear(change);
    UICon_Friend& window = *Open<UICon_Friend>(enum_UICon::UICon_Friend);
    const struct {
        enum_FriendType Tab;
        const char *Rows, *Count;
    } cases[] = {{enum_FriendType::FriendTap, "하나 둘 ", "접속 중 1 / 2"},
                 {enum_FriendType::Alert, "", "접속 중 0 / 0"},
                 {enum_FriendType::Block, "넷 ", "차단 1 / 20"},
                 {enum_FriendType::Accept_Friend, "셋 ", "접속 중 1 / 1"}};
    for (const auto& one : cases) {
        // The case before leaves the window at Block, so the tab of friends is opened first, and
        // only then is the button for received requests tapped.
        if (one.Tab == enum_FriendType::Accept_Friend) window.ClickTextTab(enum_FriendType::FriendTap);
        ASSERT_TRUE(Tap(ButtonOf(window.Text_FriendType[ToInt(one.Tab)])->Parent()));
        EXPECT_EQ(Rows(window), one.Rows);
        EXPECT_EQ(window.Text_CurLoginUserNum->GetText(), one.Count);
        // The text for an empty list has to appear exactly when there are no rows, here for Alert
        // alone.
        EXPECT_EQ(IsShown(window.Obj_NoneList_Text), std::string(one.Rows).empty());
    }
}

TEST_F(FriendWindowTest, TellsHowLongFriendsHaveBeenAway) {
    constexpr int Hour = 3600;
    const uint32_t now = Game().GetTImestampNowRealTime();
    // Anything under an hour, even a negative time, reads as "just now". Exactly 24 hours already
    // count as one day.
    const struct {
        int Ago;
        const char* Text;
    } times[] = {{-60, "조금 전"}, // the server's clock is ahead of the client's
                 {Hour / 2, "조금 전"},
                 {5 * Hour, "5시간 전"},
                 {24 * Hour, "1일 전"}};
    // The subtraction is unsigned and wraps around: for -60 the cast gives 2^32 - 60, and now
    // minus that is now + 60, a logout in the future.
    for (const auto& one : times)
        EXPECT_EQ(ListItem_Friend::GetLogoutPassedTime(now - static_cast<uint32_t>(one.Ago)), one.Text);
}

TEST_F(FriendWindowTest, ARefusedRequestLeavesTheList) {
    GameMain& game = Game();
    Know(game.dic_FriendAccept_New, 3, "셋");
    UICon_Friend& window = *Open<UICon_Friend>(enum_UICon::UICon_Friend);
    EXPECT_TRUE(IsShown(window._obj_Badge_Parent_MainTab));
    window.ClickTextTab(enum_FriendType::FriendTap);
    window.ClickTextTab(enum_FriendType::Accept_Friend);
    App::RunFrames(2);
    const Ref<ListItem_Friend> row = window._infinitScroll->list_ListItem[0].As<ListItem_Friend>();
    // Now the list of friends is full.
    for (uint32_t i = 10; i < 60; ++i) Know(game.dic_Friend_New, i, std::to_string(i));
    // Drops what opening the window and its tabs has sent, so that Asked() sees the refusal alone.
    Sent().Clear();
    // False refuses. Fifty friends, 10 to 59, are known by now, and that must not hold back a
    // refusal, which adds nobody.
    row->ClickAceept(false);
    EXPECT_EQ(Asked(), "reject 셋 3");
    SP_Friend answer;
    answer.m_iType = ToInt(enum_FriendOrAlert::Reject_Friend);
    // The answer carries only the number, so the request has to be found in the game's list by 3.
    answer.m_FriendInfo.uCUnique = 3;
    game.networkProcess->ReceiveFriend(answer);
    EXPECT_EQ(Rows(window), "");
    EXPECT_FALSE(IsShown(window._obj_Badge_Parent_MainTab));
}

TEST_F(FriendWindowTest, ABlockedPlayerIsReleasedUnderHisNewName) {
    GameMain& game = Game();
    BlockOne(4, "넷");
    UICon_Friend& window = *Open<UICon_Friend>(enum_UICon::UICon_Friend);
    SP_ChangeUserAppear change;
    change.m_dwCharUnique = 4;
    change.m_strChangeName = "다섯";
    game.networkProcess->ReceiveChangeUserAppear(change);
    window.ClickTextTab(enum_FriendType::Block);
    EXPECT_EQ(Rows(window), "다섯 ");
    // The release is asked for by name. A row that still held "넷" would ask for a name the player
    // no longer has.
    window._infinitScroll->list_ListItem[0].As<ListItem_Friend>()->ClickBlockRelease();
    EXPECT_EQ(Sent<CP_UserBlock>().m_wszName, "다섯");
}

TEST_F(FriendWindowTest, NamesCanBeAddedToTheShownList) {
    UICon_Friend& window = *Open<UICon_Friend>(enum_UICon::UICon_Friend);
    // Goes the player's way: tab, button, name, confirmation. The sent messages are cleared just
    // before the confirmation, so requests made by the tabs don't mix with the one under test.
    auto add = [&](enum_FriendType tab, const std::string& name) {
        window.ClickTextTab(tab);
        EXPECT_TRUE(Tap(ButtonOf(window.Text_AddList)));
        window.InputField_AddList->SetText(name);
        Sent().Clear();
        window.AddFriendResult(true);
        EXPECT_FALSE(IsShown(window._obj_AddListObj));
    };
    add(enum_FriendType::CurFriend, "임꺽정");
    // The number is 0 because the player has typed only a name.
    EXPECT_EQ(Asked(), "befriend 임꺽정 0");
    add(enum_FriendType::Alert, "임꺽정");
    EXPECT_EQ(Asked(), "watch 임꺽정 0");
    add(enum_FriendType::Block, "임꺽정");
    EXPECT_EQ(Sent<CP_UserBlock>().m_iType, BlockAction::Block);
    // Asked() ends the open requests itself, but blocking goes out as another message that it
    // doesn't read, so they are ended here.
    Requests::EndAll(RequestEnd::Answered);

    Know(Game().dic_Friend_New, 1, "하나");
    window.ClickTextTab(enum_FriendType::FriendTap);
    App::RunFrames(2);
    ASSERT_TRUE(Tap(&window._infinitScroll->list_ListItem[0]->Object()));
    EXPECT_TRUE(IsShown(window.UICon_Comunication->_obj_CommunicationUser));
    // Asking to open the window while it is open closes it.
    manager->UIOpen(enum_UICon::UICon_Friend);
    App::RunFrames(5);
    EXPECT_FALSE(window.Object().ActiveSelf());
}
