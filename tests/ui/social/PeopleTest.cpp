// What the player does with others: the popups on them, and the friend window.
#include "ui/social/PeopleFixture.h"

#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "protocol/Social.h"
#include "protocol/World.h"
#include "protocol/enums/BlockActions.h"
#include "protocol/enums/PartyActions.h"
#include "ui/chat/Data_Chat.h"
#include "ui/chat/ListItem_Chat.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/chat/UICon_UserCommunication.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/InfinitScroll_Chat.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "ui/social/ChatCon_InteractUser.h"
#include "ui/social/InteractUser.h"
#include "ui/social/ListItem_Friend.h"
#include "ui/social/UICon_Confirm_CharSelect.h"
#include "ui/social/UICon_Friend.h"

namespace {
using Request = enum_FriendOrAlert;

class PeopleTest : public PeopleFixture {
protected:
    // What was asked of the server since the last call: "befriend name unique".
    std::string Asked() {
        std::string asked;
        for (const std::string& record : std::exchange(Sent(), {})) {
            const auto& packet = reinterpret_cast<const CP_Friend&>(record[0]);
            if (packet.m_Header.wID[0] == CP_Friend::ProtocolId)
                asked += fmt::format("{} {} {}", WordOf(Request{int{packet.m_iType}}), packet.m_wszName.Text(),
                                     uint32_t{packet.uCUnique});
        }
        Requests::EndAll(RequestEnd::Answered);
        return asked;
    }
    static const char* WordOf(Request request) {
        switch (request) {
            using enum Request;
        case RequestFriend: return "befriend";
        case Revelse_RequestFirend: return "withdraw";
        case AcceptFriend: return "accept";
        case AddAlert: return "watch";
        case RemoveAlert: return "unwatch";
        case Remove_Friend: return "unfriend";
        case Reject_Friend: return "reject";
        default: return "?";
        }
    }
    static std::string Rows(const UICon_Friend& window) {
        std::string names;
        for (const Ref<ListItem>& row : window._infinitScroll->list_ListItem)
            if (row->Object().ActiveSelf()) names += row.As<ListItem_Friend>()->Text_Name->GetText() + " ";
        return names;
    }
    static Ref<SceneObject> ButtonOf(const Ref<Text>& label) { return label->Object().Parent(); }
};
} // namespace

TEST_F(PeopleTest, FriendshipGoesOnFromWhereItIs) {
    GameMain& game = Game();
    Know(game.dic_Friend_New, 1, "벗");
    Know(game.dic_FriendRequest_New, 2, "보냄");
    Know(game.dic_FriendAccept_New, 3, "받음");
    const struct {
        const char *Name, *Label, *Asked;
    } cases[] = {{"낯선이", "친구 추가", "befriend 낯선이 0"},
                 {"보냄", "요청 취소", "withdraw 보냄 2"},
                 {"벗", "친구 삭제", "unfriend 벗 1"},
                 {"받음", "친구 수락", ""}}; // asks first
    for (const auto& one : cases) {
        StrageClass_InteractUser_Friend friendship(one.Name);
        EXPECT_EQ(friendship.GetButtonText(), one.Label);
        friendship.ClickButton();
        EXPECT_EQ(Asked(), one.Asked) << one.Name;
    }
    App::RunFrames(5);
    const auto question = manager->Find<UICon_ConfirmWin_Type1>(enum_UICon::UICon_Confirm_Type1);
    EXPECT_EQ(question->Text_RightBtn->GetText(), "수락");
    question->Click_RightBtn();
    EXPECT_EQ(Asked(), "accept 받음 3");
    for (const char* name : {"벗", "보냄", "받음"})
        EXPECT_EQ(StrageClass_InteractUser_Friend(name).ClickRequestFriend(), 1);
    EXPECT_EQ(Asked(), "");

    Know(game.dic_Alert_New, 4, "옛이름");
    SttrageClass_InteractUser_Alter watch("새이름", 4);
    EXPECT_EQ(watch.GetButtonText(), "경계 추가");
    watch.ClickButton();
    EXPECT_EQ(Asked(), "watch 새이름 4");
    SttrageClass_InteractUser_Alter("옛이름", 4).ClickButton();
    EXPECT_EQ(Asked(), "unwatch 옛이름 4");
}

TEST_F(PeopleTest, AuthorsOfTheChatCanBeAddressed) {
    UICon_Chat& chat = *Open<UICon_Chat>(enum_UICon::UICon_Chat);
    auto say = [&](enum_ChatType type, const std::string& name, uint32_t unique) {
        manager->AddChatData({.i32type = ToInt(type), .name = name, .chat = "말", .unique = unique});
        App::RunFrames(5);
        for (const Ref<ListItem>& row : chat.InfinitScroll_Chat_->list_ListItem)
            if (row->Object().ActiveSelf() && row->DataKey == manager->List_ChatView.Last()) row->ClickListItem();
        App::RunFrames(2);
    };
    ChatCon_InteractUser& popup = *chat.ChatCon_InteractUser_;
    say(enum_ChatType::Server, "홍길동", 0);
    say(enum_ChatType::System, "시스템", 0);
    EXPECT_FALSE(popup.Object().ActiveSelf());
    say(enum_ChatType::Server, "임꺽정", 9);
    ASSERT_TRUE(popup.Object().ActiveInHierarchy());
    EXPECT_EQ(popup.Text_SeletedUser->GetText(), "임꺽정");
    Sent().Clear();
    ASSERT_TRUE(Tap(ButtonOf(popup.Text_Friend)));
    EXPECT_EQ(Asked(), "befriend 임꺽정 0");
    EXPECT_FALSE(popup.Object().ActiveSelf());

    // With a party there is more to say.
    PartyTabUIContainer& party = *screen->PartyTabUIContainer_;
    party.PartyState_ = PartyState::PartyLeader;
    party.curMemberCnt = party.LimitMemberCnt;
    popup.Open(manager->List_ChatView.Last());
    App::RunFrames(2);
    EXPECT_EQ(popup.Text_Party->GetText(), "무리 인원 초과");
    auto member = std::make_shared<PartyMember>();
    member->uFieldUnique = 9;
    Game().dicPartyMember.Set(5, member);
    popup.SetText();
    EXPECT_EQ(popup.Text_Party->GetText(), "같은 무리");
    ASSERT_TRUE(Tap(ButtonOf(popup.Text_Party)));
    EXPECT_TRUE(popup.Object().ActiveSelf());
    Input::Tap({1900, 20}); // beside it
    App::RunFrames(3);
    EXPECT_FALSE(popup.Object().ActiveSelf());

    const int pressed = manager->List_ChatView.Last();
    popup.Open(pressed);
    const std::shared_ptr<Data_Chat> line = manager->dic_ChatData[pressed];
    manager->dic_ChatData.Remove(pressed); // the chat keeps only so many
    Sent().Clear();
    popup.ClickFriend();
    EXPECT_EQ(Asked(), "befriend 임꺽정 0");
    manager->dic_ChatData.Add(pressed, line);
}

TEST_F(PeopleTest, PlayersInTheFieldCanBeAddressed) {
    Ref<PC> other = SceneObject::Create("PC")->AddComponent<PC>();
    other->userName = "임꺽정";
    other->_Job = JOB_TYPE::SWORDMAN;
    other->munpaInfo = std::make_shared<MunpaInfo>();
    other->munpaInfo->MunpaName = "청석골";
    other->munpaInfo->MunpaSymbolInfo._i32SymbolIndex = 3;
    other->munpaInfo->MunpaSymbolInfo._i32borderIndex = 12;
    Game()._FieldObjectManage->liveFieldDic.Set(9, other);
    manager->UIOpen_CharSelect(9);
    App::RunFrames(5);
    const auto popup = manager->Find<UICon_Confirm_CharSelect>(enum_UICon::UICon_Confirm_CharSelect);
    ASSERT_TRUE(popup && popup->Object().ActiveSelf());
    EXPECT_EQ(popup->Text_MunPaName->GetText(), "청석골");
    EXPECT_EQ(popup->Image_MunPaImage->SpriteName(), "MunpaMark_In_003");
    EXPECT_EQ(popup->Image_MunPaImageBg->SpriteName(), "MunpaMark_Out_012");

    Sent().Clear();
    ASSERT_TRUE(Tap(ButtonOf(popup->Text_Party)));
    EXPECT_EQ(Sent<CP_Party>().iType, PartyAction::Apply);
    Requests::EndAll(RequestEnd::Answered);
    ASSERT_TRUE(Tap(ButtonOf(popup->Text_Alert)));
    EXPECT_EQ(Asked(), "watch 임꺽정 9");
    Know(Game().dic_FriendRequest_New, 5, "임꺽정");
    popup->SetButtonText(); // after an answer
    EXPECT_EQ(popup->Text_Friend->GetText(), "요청 취소");
    EXPECT_TRUE(popup->Object().ActiveSelf());
    screen->PartyTabUIContainer_->PartyState_ = PartyState::PartyMember;
    popup->SetButtonText();
    EXPECT_EQ(popup->Text_Party->GetText(), "무리장만 초대");

    other->munpaInfo = nullptr;
    popup->Open(9);
    EXPECT_FALSE(IsShown(popup->Text_MunPaName));
    popup->Open(8); // is gone
    EXPECT_FALSE(popup->Object().ActiveSelf());
}

TEST_F(PeopleTest, TheFriendWindowShowsEachList) {
    GameMain& game = Game();
    Know(game.dic_Friend_New, 1, "하나");
    Know(game.dic_Friend_New, 2, "둘", game.GetTImestampNowRealTime() - 5 * 3600);
    Know(game.dic_FriendAccept_New, 3, "셋");
    BlockOne(4, "네엣");
    SP_ChangeUserAppear change; // before there is a window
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
        if (one.Tab == enum_FriendType::Accept_Friend) window.ClickTextTab(enum_FriendType::FriendTap);
        ASSERT_TRUE(Tap(ButtonOf(window.Text_FriendType[ToInt(one.Tab)])->Parent()));
        EXPECT_EQ(Rows(window), one.Rows);
        EXPECT_EQ(window.Text_CurLoginUserNum->GetText(), one.Count);
        EXPECT_EQ(IsShown(window.Obj_NoneList_Text), std::string(one.Rows).empty());
    }
}

TEST_F(PeopleTest, TellsHowLongFriendsHaveBeenAway) {
    const uint32_t now = Game().GetTImestampNowRealTime();
    const struct {
        uint32_t Ago;
        const char* Text;
    } times[] = {{0u - 60, "1시간 이내"}, {1800, "1시간 이내"}, {5 * 3600, "5시간 전"}, {24 * 3600, "1일 전"}};
    for (const auto& one : times) EXPECT_EQ(ListItem_Friend::GetLogoutPassedTime(now - one.Ago), one.Text);
}

TEST_F(PeopleTest, ARefusedRequestLeavesTheList) {
    GameMain& game = Game();
    Know(game.dic_FriendAccept_New, 3, "셋");
    UICon_Friend& window = *Open<UICon_Friend>(enum_UICon::UICon_Friend);
    EXPECT_TRUE(IsShown(window._obj_Badge_Parent_MainTab));
    window.ClickTextTab(enum_FriendType::FriendTap);
    window.ClickTextTab(enum_FriendType::Accept_Friend);
    App::RunFrames(2);
    const Ref<ListItem_Friend> row = window._infinitScroll->list_ListItem[0].As<ListItem_Friend>();
    for (uint32_t i = 10; i < 60; ++i) Know(game.dic_Friend_New, i, std::to_string(i)); // no more find room
    Sent().Clear();
    row->ClickAceept(false);
    EXPECT_EQ(Asked(), "reject 셋 3");
    SP_Friend answer;
    answer.m_iType = ToInt(enum_FriendOrAlert::Reject_Friend);
    answer.m_FriendInfo.uCUnique = 3;
    game.networkProcess->ReceiveFriend(answer);
    EXPECT_EQ(Rows(window), "");
    EXPECT_FALSE(IsShown(window._obj_Badge_Parent_MainTab));
}

TEST_F(PeopleTest, ABlockedPlayerIsReleasedUnderHisNewName) {
    GameMain& game = Game();
    BlockOne(4, "넷");
    UICon_Friend& window = *Open<UICon_Friend>(enum_UICon::UICon_Friend);
    SP_ChangeUserAppear change;
    change.m_dwCharUnique = 4;
    change.m_strChangeName = "다섯";
    game.networkProcess->ReceiveChangeUserAppear(change);
    window.ClickTextTab(enum_FriendType::Block);
    EXPECT_EQ(Rows(window), "다섯 ");
    window._infinitScroll->list_ListItem[0].As<ListItem_Friend>()->ClickBlockRelease();
    EXPECT_EQ(Sent<CP_UserBlock>().m_wszName, "다섯");
}

TEST_F(PeopleTest, NamesCanBeAddedToTheShownList) {
    UICon_Friend& window = *Open<UICon_Friend>(enum_UICon::UICon_Friend);
    auto add = [&](enum_FriendType tab, const std::string& name) {
        window.ClickTextTab(tab);
        EXPECT_TRUE(Tap(ButtonOf(window.Text_AddList)));
        window.InputField_AddList->SetText(name);
        Sent().Clear();
        window.AddFriendResult(true);
        EXPECT_FALSE(IsShown(window._obj_AddListObj));
    };
    add(enum_FriendType::CurFriend, "임꺽정");
    EXPECT_EQ(Asked(), "befriend 임꺽정 0");
    add(enum_FriendType::Alert, "임꺽정");
    EXPECT_EQ(Asked(), "watch 임꺽정 0");
    add(enum_FriendType::Block, "임꺽정");
    EXPECT_EQ(Sent<CP_UserBlock>().m_iType, BlockAction::Block);
    Requests::EndAll(RequestEnd::Answered);

    Know(Game().dic_Friend_New, 1, "하나");
    window.ClickTextTab(enum_FriendType::FriendTap);
    App::RunFrames(2);
    ASSERT_TRUE(Tap(&window._infinitScroll->list_ListItem[0]->Object()));
    EXPECT_TRUE(IsShown(window.UICon_Comunication->_obj_CommunicationUser));
    manager->UIOpen(enum_UICon::UICon_Friend);
    App::RunFrames(5);
    EXPECT_FALSE(window.Object().ActiveSelf());
}
