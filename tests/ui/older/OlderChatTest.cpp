// The older chat window: lines, who may write how often, orders of operators, and the lists of friends and blocked
// ones.
#include "ui/older/OlderScreenTest.h"

#include "ItemNumbers.h"
#include "engine/Preferences.h"
#include "game/records/Social.h"
#include "game/state/OperatorModes.h"
#include "protocol/Login.h"
#include "protocol/Social.h"
#include "protocol/enums/Network.h"
#include "protocol/enums/OlderWindows.h"
#include "protocol/enums/OperatorOrders.h"
#include "protocol/enums/Social.h"
#include "requests/NetworkMain.h"
#include "ui/older/chat/BlockUIContainer.h"
#include "ui/older/chat/ChattingUIContainer.h"
#include "ui/older/chat/OlderGmOrders.h"
#include "ui/older/social/FriendUIContainer.h"

namespace {
class OlderChatTest : public OlderScreenTest {
protected:
    enum Tab { Lines, Blocked };
    void SetUp() override {
        OlderScreenTest::SetUp();
        me->unique = 70;
    }
    ChattingUIContainer& Open() { return Show(root->ChattingUIContainer_, "ChattingUIContainer_", "ChatOpen"); }
    static void Hear(const std::string& name, const std::string& text) {
        SP_Chat packet;
        packet.uDetail = ToInt(enum_ChatType::Server);
        packet.Name = name;
        packet.Msg = text;
        Arrives(packet);
        App::RunFrames(2);
    }
    static void Say(ChattingUIContainer& window, const std::string& text) {
        window.InputBg->SetText(text);
        window.SendChat();
    }
    std::string NewestLine() {
        const Ref<SceneObject>& list = root->ChattingUIContainer_->RectTransform_Chat;
        const Ref<SceneObject> last = list->Child(list->ChildCount() - 1);
        return last->ActiveSelf() ? last->GetComponent<ListItem_Chatting>()->Text_Chatting->GetText() : "";
    }
    static std::shared_ptr<FriendData_New> Know(const char* name, int request = ListItem_OlderFriend::None) {
        auto known = std::make_shared<FriendData_New>();
        known->strName = name;
        known->byType = static_cast<uint8_t>(request);
        return known;
    }
};
} // namespace

TEST_F(OlderChatTest, ShowsWhatIsSaidAndOffersItsWriter) {
    ChattingUIContainer& window = Open();
    Hear("임꺽정", "안녕");
    EXPECT_NE(NewestLine().find("안녕"), std::string::npos) << NewestLine();
    const Ref<SceneObject>& list = window.RectTransform_Chat;
    ASSERT_TRUE(Tap(list->Child(list->ChildCount() - 1)->GetComponent<ListItem_Chatting>()->NameArea));
    EXPECT_TRUE(IsShown(window.ChatNameClickedCon));
    window.ClickFriend();
    EXPECT_EQ(Sent<CP_Friend>().m_wszName.Text(), "임꺽정");

    // What the newer window keeps under names like these stays.
    Preferences().SetText("ChatTypeCheck_1", "preset");
    window.OptionOpen();
    window.FilterBtnClick(ToInt(enum_ChatType::Server));
    window.OptionConfirm();
    EXPECT_EQ(NewestLine(), "");
    EXPECT_EQ(Preferences().GetText("ChatTypeCheck_1"), "preset");
}

TEST_F(OlderChatTest, WhoWritesTooFastHasToWait) {
    ChattingUIContainer& window = Open();
    for (int i = 0; i < window.iPapering_LimitCnt; ++i) Say(window, "하나");
    EXPECT_EQ(Sent().Count(), window.iPapering_LimitCnt);
    Sent().Clear();
    Say(window, "너무 빠르다");
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(IsShown(window.ChatLimitBg));
    for (int i = 0; i <= window.iPapering_LimitSec; ++i) window.ChatLimitRelease();
    Say(window, "이제 된다");
    EXPECT_EQ(Sent<CP_Chat>().Msg.Text(), "이제 된다");
}

TEST_F(OlderChatTest, WhisperingFirstAsksWhoThatIs) {
    ChattingUIContainer& window = Open();
    window.SendSelect(enum_Chat::Whisper);
    Say(window, "임꺽정");
    EXPECT_EQ(Sent<CP_Chat_Whisper>().name.Text(), "임꺽정");
    window.GetWhisperUniqueResult(0, 7, "임꺽정");
    Say(window, "들리나");
    EXPECT_EQ(Sent<CP_Chat>().Msg.Text(), "들리나");
}

TEST_F(OlderChatTest, OnlyMembersSpeakToAParty) {
    ChattingUIContainer& window = Open();
    const enum_Chat before = window.ChatType;
    window.SendSelect(enum_Chat::Party);
    EXPECT_FALSE(Asked().empty());
    EXPECT_EQ(window.ChatType, before) << "there is no party";
    window.ChatType = enum_Chat::Party;
    window.ClickTab(Lines);
    EXPECT_EQ(window.ChatType, enum_Chat::Normal) << "he has left it since";
}

TEST_F(OlderChatTest, AWhisperGoesToWhomItNames) {
    ChattingUIContainer& window = Open();
    Hear("장길산", "안녕");
    window.SendSelect(enum_Chat::Whisper);
    Say(window, "임꺽정");
    Sent<CP_Chat_Whisper>();
    Say(window, "일지매");
    EXPECT_TRUE(Sent().Empty());
    EXPECT_EQ(window.InputBg->GetText(), "일지매") << "it can be sent once the first is known";
    SP_Chat_Whisper found;
    found.charUnique = 7;
    Arrives(found);

    Game().networkMain->SendGetWhisperUnique("일지매");
    window.ClickChatName(Game().dicChat.Keys().Last());
    ASSERT_TRUE(IsShown(window.ChatNameClickedCon));
    window.ClickWhisper(); // has to wait
    EXPECT_EQ(window.uWhisperCharUnique, 7u);
    EXPECT_EQ(window.strWhisperName, "임꺽정");

    window.SendSelect(enum_Chat::Normal);
    Arrives(found); // the menu on a player has asked
    EXPECT_EQ(window.ChatType, enum_Chat::Whisper);
    EXPECT_EQ(window.uWhisperCharUnique, 7u);
}

TEST_F(OlderChatTest, OperatorsGiveOrdersInWords) {
    constexpr int Item = 2, Level = 8, Bid = 21, GoOn = 29, Unknown = -1, None = -1;
    using Request = std::array<int, 4>; // what is ordered, its index and two counts
    const std::pair<const char*, std::optional<Request>> orders[] = {
        {"/GM 레벨 5000", Request{Level, 1000, None, None}},
        {"/GM 레벨 0", Request{Level, 1, None, None}},
        {"/GM 레벨 열", {}}, // a number in letters
        {"/gm 서버시간분 -5", Request{GoOn, None, 0, None}},
        {"/gm 서버시간분 3", Request{GoOn, None, 3 * 60, None}},
        {"/운영자 item 2001 5", Request{Item, Potion, 5, None}},
        {"/운영자 item 99999999", {}},
        {"/GM 점령지입찰 1 2 3", Request{Bid, 1, 2, 3}},
        {"/GM 점령지입찰 1 2", {}}, // one is missing
        {"/GM quiz 시작", Request{OperatorOrder::Declare, None, None, None}},
        {"/GM quiz 끝", {}}, // it only begins
        {"/GM 촬영1", {}},   // who films has to be an operator
        {"/GM 아무거나", Request{Unknown, None, None, None}},
        {"/GM  레벨", Request{Unknown, None, None, None}}}; // a word between the two blanks
    for (const auto& [text, expected] : orders) {
        SCOPED_TRACE(text);
        EXPECT_EQ(OlderGmOrders::Run(text), expected.has_value());
        if (!expected) {
            EXPECT_TRUE(Sent().Empty());
            continue;
        }
        const auto request = Sent<CP_GM_Msg>();
        EXPECT_EQ((Request{request.iType, request.iIndex, request.iCnt, request.iCnt2}), *expected);
    }
}

TEST_F(OlderChatTest, TheScreenIsHiddenForPicturesOnceTheServerHasObeyed) {
    SP_GM_Msg done;
    done.iFailType = 1;
    Arrives(done);
    EXPECT_FALSE(OlderGmOrders::Run("/GM 촬영1"));
    done.iFailType = 0;
    Arrives(done);
    EXPECT_TRUE(OlderGmOrders::Run("/GM 촬영1"));
    EXPECT_TRUE(Game().bOperator[OperatorMode::WithoutNames]);
    EXPECT_TRUE(OlderGmOrders::Run("/GM 촬영1"));
    EXPECT_FALSE(Game().bOperator[OperatorMode::WithoutNames]);
    Sent().Clear();
}

TEST_F(OlderChatTest, BlockedPlayersAreFreed) {
    auto blocked = std::make_shared<BlockData_New>();
    blocked->uCUnique = 9;
    Game().dic_BlockUser_New.Set("악당", blocked);
    ChattingUIContainer& window = Open();
    window.ClickTab(Blocked);
    App::RunFrames(2);
    BlockUIContainer& list = *window.BlockUIContainer;
    EXPECT_TRUE(list.Text_BlockCnt->GetText().ends_with("(1/20)"));
    ASSERT_TRUE(Tap(&list.ListItem_BlockUser[0]->Object()));
    ASSERT_TRUE(IsShown(list.BlockNameClickedCon));
    list.ClickBlockRelease();
    EXPECT_EQ(Sent<CP_UserBlock>().uCUnique, 9u);
    Input::Tap({5, 5}); // anywhere else
    App::RunFrames(3);
    EXPECT_FALSE(IsShown(list.BlockNameClickedCon));
}

TEST_F(OlderChatTest, FriendsWereThereSomeTimeAgo) {
    const uint32_t now = Game().GetTImestampNowRealTime();
    for (const auto& [ago, text] : {std::pair(1800, "방금전"), {5 * 3600, "5시간 전"}, {74 * 3600, "3일 전"}})
        EXPECT_EQ(FriendUIContainer::GetLogoutPassedTime(now - static_cast<uint32_t>(ago)), text);
}

TEST_F(OlderChatTest, RequestsOfOthersAreAnswered) {
    GameMain& game = Game();
    FriendUIContainer& window = Show(root->FriendUIContainer_, "FriendUIContainer_", "FriendOpen");
    EXPECT_EQ(Sent().Count(), 1) << "the lists are asked for";
    Sent().Clear();
    game.dic_Friend_New.Set(5, Know("임꺽정"));
    game.dic_FriendRequest_New.Set(6, Know("장길산", ListItem_OlderFriend::Sent));
    game.dic_FriendAccept_New.Set(7, Know("일지매", ListItem_OlderFriend::Received));
    window.GetFriendListResult();
    window.ClickTab(ToInt(FriendTab::Request));
    App::RunFrames(2);
    EXPECT_TRUE(Sent().Empty()) << "they are still fresh";
    EXPECT_EQ(window.ListItem_Friend[0]->Text_Name->GetText(), "장길산");
    EXPECT_EQ(window.Text_RequestedCnt->GetText(), "받은요청 (1/20)");
    ASSERT_TRUE(Tap(&window.ListItem_Friend[1]->Object()));
    EXPECT_FALSE(IsShown(window.FriendClickedBtn[window.Cancel])) << "the other one has asked";
    ASSERT_TRUE(Tap(window.FriendClickedBtn[window.Accept]));
    const auto request = Sent<CP_Friend>();
    EXPECT_EQ(request.m_iType, ToInt(enum_FriendOrAlert::AcceptFriend));
    EXPECT_EQ(request.m_wszName.Text(), "일지매");

    window.Add_ConfirmRecive(true, ToInt(enum_FriendOrAlert::RequestFriend), "임꺽정");
    EXPECT_EQ(Asked(), "이미 친구입니다.");
    window.Add_ConfirmRecive(true, ToInt(enum_FriendOrAlert::AddAlert), "홍길동");
    EXPECT_EQ(Asked(), "자신은 경계할수 없습니다.");
    EXPECT_TRUE(Sent().Empty());
}
