// The popups that open for other players, in the field or in the chat.
#include "ui/social/FriendsFixture.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "protocol/Social.h"
#include "protocol/enums/PartyActions.h"
#include "ui/chat/Data_Chat.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/framework/InfinitScroll_Chat.h"
#include "ui/framework/ListItem.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "ui/social/ChatCon_InteractUser.h"
#include "ui/social/InteractUser.h"
#include "ui/social/UICon_Confirm_CharSelect.h"

using PeopleTest = FriendsFixture;

namespace {
// The popup that opens for a player who has written in the chat.
class AuthorsTest : public FriendsFixture {
protected:
    // This number goes into the chat line, but it isn't what the friend request carries, as
    // OtherPlayersCanBeAddressed shows.
    static constexpr uint32_t Author = 9;

    // The chat is opened before any line is written, and the popup is taken from it as one of its
    // parts. So the tests can look at the popup while it is still closed.
    void SetUp() override {
        FriendsFixture::SetUp();
        chat = Open<UICon_Chat>(enum_UICon::UICon_Chat);
        popup = chat->ChatCon_InteractUser_;
    }
    // Somebody writes, and the player presses the line.
    void PressLineOf(enum_ChatType type, const std::string& name, uint32_t unique) {
        // The line goes in through the manager, which gives it a key. Five frames then pass, so
        // that the scroll list can take up the new line before its rows are searched.
        manager->AddChatData({.i32type = type, .name = name, .chat = "말", .unique = unique});
        App::RunFrames(5);
        // The row is found by the key of the newest line and not by its text. A row that is
        // switched off is passed over even if its key fits. If no row fits, nothing is pressed and
        // nothing is reported here.
        for (const Ref<ListItem>& row : chat->InfinitScroll_Chat_->list_ListItem)
            if (row->Object().ActiveSelf() && row->DataKey == manager->List_ChatView.Last()) row->ClickListItem();
        App::RunFrames(2);
    }

    Ref<UICon_Chat> chat;
    Ref<ChatCon_InteractUser> popup;
};

// The popup that opens for a player in the field, who is in a clan.
class NeighbourTest : public FriendsFixture {
protected:
    static constexpr uint32_t Neighbour = 9;

    // The character has to be in liveFieldDic before UIOpen_CharSelect, which is given nothing but
    // his number. The symbol 3 and the border 12 differ, so HisClanIsShown would notice if the two
    // were swapped.
    void SetUp() override {
        FriendsFixture::SetUp();
        other = SceneObject::Create("PC")->AddComponent<PC>();
        other->userName = "임꺽정";
        other->_Job = JOB_TYPE::SWORDMAN;
        other->munpaInfo = std::make_shared<MunpaInfo>();
        other->munpaInfo->MunpaName = "청석골";
        other->munpaInfo->MunpaSymbolInfo._i32SymbolIndex = 3;
        other->munpaInfo->MunpaSymbolInfo._i32borderIndex = 12;
        Game()._FieldObjectManage->liveFieldDic.Set(Neighbour, other);
        manager->UIOpen_CharSelect(Neighbour);
        App::RunFrames(5);
        popup = manager->Find<UICon_Confirm_CharSelect>(enum_UICon::UICon_Confirm_CharSelect);
        // A fatal failure in SetUp keeps GoogleTest from running the body of the test, so the
        // tests below use the popup without checking it again.
        ASSERT_TRUE(popup && popup->Object().ActiveSelf());
    }

    Ref<PC> other;
    Ref<UICon_Confirm_CharSelect> popup;
};
} // namespace

// The name is in one of three dictionaries or in none, and that decides both the label and the
// request. The number at the end of the request is the one given to Know, such as 2 for the
// withdrawn request, and 0 for somebody who is in none of them.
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
                 {"받음", "친구 수락", ""}}; // it asks the player first
    for (const auto& one : cases) {
        StrageClass_InteractUser_Friend friendship(one.Name);
        EXPECT_EQ(friendship.GetButtonText(), one.Label);
        friendship.ClickButton();
        // The last case expects nothing right after the third has sent "unfriend 벗 1". That works
        // because Asked() doesn't tell the same request twice.
        EXPECT_EQ(Asked(), one.Asked) << one.Name;
    }
    // The fourth case has sent nothing yet, but its question needs some frames to open. The
    // acceptance goes out when the right button of that window is pressed.
    App::RunFrames(5);
    const auto question = manager->Find<UICon_ConfirmWin_Type1>(enum_UICon::UICon_Confirm_Type1);
    EXPECT_EQ(question->Text_RightBtn->GetText(), "수락");
    question->Click_RightBtn();
    EXPECT_EQ(Asked(), "accept 받음 3");
    // ClickRequestFriend, unlike ClickButton, does nothing but befriend. For a friend, a sent
    // request and a received one alike, it has to stay silent.
    for (const char* name : {"벗", "보냄", "받음"}) StrageClass_InteractUser_Friend(name).ClickRequestFriend();
    EXPECT_EQ(Asked(), "") << "they are known";
}

// Both watches have the number 4, which is in the dictionary with the old name. The new name still
// counts as not watched and gets "watch", while the old name gets "unwatch". So the state depends
// on the name, and the number is just passed on in the request.
TEST_F(PeopleTest, WhoIsWatchedIsKnownByHisName) {
    constexpr uint32_t Renamed = 4;
    Know(Game().dic_Alert_New, Renamed, "옛이름");
    SttrageClass_InteractUser_Alter watch("새이름", Renamed);
    EXPECT_EQ(watch.GetButtonText(), "경계협객 추가");
    watch.ClickButton();
    EXPECT_EQ(Asked(), "watch 새이름 4");
    SttrageClass_InteractUser_Alter("옛이름", Renamed).ClickButton();
    EXPECT_EQ(Asked(), "unwatch 옛이름 4");
}

TEST_F(AuthorsTest, OtherPlayersCanBeAddressed) {
    // These two lines have the number 0, and pressing them must not open the popup. They come
    // before the line of the other player, as the popup would be open after that one.
    PressLineOf(enum_ChatType::Server, "홍길동", 0); // the player himself
    PressLineOf(enum_ChatType::System, "시스템", 0);
    EXPECT_FALSE(popup->Object().ActiveSelf());
    PressLineOf(enum_ChatType::Server, "임꺽정", Author);
    ASSERT_TRUE(popup->Object().ActiveInHierarchy());
    EXPECT_EQ(popup->Text_SeletedUser->GetText(), "임꺽정");
    // What was sent up to here is forgotten, so the request below must come from the tap. It ends
    // in 0 and not in 9, because the author is in none of the friend dictionaries. The popup
    // closes after this button.
    Sent().Clear();
    ASSERT_TRUE(Tap(ButtonOf(popup->Text_Friend)));
    EXPECT_EQ(Asked(), "befriend 임꺽정 0");
    EXPECT_FALSE(popup->Object().ActiveSelf());
}

TEST_F(AuthorsTest, APartyTellsWhyNobodyElseCanJoin) {
    Game().PartyState_ = PartyState::PartyLeader;
    // The limit is set to the present number of members, so the party is full before the popup
    // opens and works out its labels.
    Game().LimitMemberCnt = Game().curMemberCnt();
    PressLineOf(enum_ChatType::Server, "임꺽정", Author);
    EXPECT_EQ(popup->Text_Party->GetText(), "무리 인원 초과");
    // The member is stored under 5, while the line has the number 9, so he is recognised by his
    // name. Being in the same party also comes before the party being full, which is still true
    // here. SetText works out the label again without another press on the line.
    auto member = std::make_shared<PartyMember>();
    member->name = "임꺽정";
    Game().dicPartyMember.Set(5, member);
    popup->SetText();
    EXPECT_EQ(popup->Text_Party->GetText(), "같은 무리");
    // With this label the button has nothing to do and leaves the popup open, unlike the friend
    // button. The press beside the popup is what closes it, some frames later.
    ASSERT_TRUE(Tap(ButtonOf(popup->Text_Party)));
    EXPECT_TRUE(popup->Object().ActiveSelf());
    Input::Tap({1900, 20}); // a press beside the popup
    App::RunFrames(3);
    EXPECT_FALSE(popup->Object().ActiveSelf());
}

TEST_F(AuthorsTest, WhoWasPressedIsInvitedWithoutTypingHisName) {
    // The limit of members is left alone here, so the leader can still invite, and the name in the
    // request comes from the pressed line.
    Game().PartyState_ = PartyState::PartyLeader;
    PressLineOf(enum_ChatType::Server, "임꺽정", Author);
    Sent().Clear();
    ASSERT_TRUE(Tap(ButtonOf(popup->Text_Party)));
    const CP_Party invitation = Sent<CP_Party>();
    EXPECT_EQ(invitation.iType, PartyAction::Invite);
    EXPECT_EQ(invitation.strName, "임꺽정");
}

TEST_F(AuthorsTest, ALineThatIsGoneStillTellsItsAuthor) {
    PressLineOf(enum_ChatType::Server, "임꺽정", Author);
    const int pressed = manager->List_ChatView.Last();
    const std::shared_ptr<Data_Chat> line = manager->dic_ChatData[pressed];
    // Only the data goes; the key stays in List_ChatView. ClickFriend has to work with what the
    // popup took from the line as it opened, since looking the line up by its key would now find
    // nothing.
    manager->dic_ChatData.Remove(pressed); // as when the chat drops its oldest lines
    Sent().Clear();
    popup->ClickFriend();
    EXPECT_EQ(Asked(), "befriend 임꺽정 0");
    // The key is still listed, so the line is put back under it before further frames or the
    // teardown can meet a key without data.
    manager->dic_ChatData.Add(pressed, line);
}

TEST_F(NeighbourTest, HisClanIsShown) {
    EXPECT_EQ(popup->Text_MunPaName->GetText(), "청석골");
    // The index is filled up with zeros to three digits, so 3 becomes 003 and 12 becomes 012.
    EXPECT_EQ(popup->Image_MunPaImage->SpriteName(), "MunpaMark_In_003");
    EXPECT_EQ(popup->Image_MunPaImageBg->SpriteName(), "MunpaMark_Out_012");
    // Opening the popup again for the same number reads the character anew. Without a clan the
    // name must be hidden, and not left over from the first opening.
    other->munpaInfo = nullptr;
    popup->Open(Neighbour);
    EXPECT_FALSE(IsShown(popup->Text_MunPaName));
}

TEST_F(NeighbourTest, HeCanBeAddressed) {
    Sent().Clear();
    ASSERT_TRUE(Tap(ButtonOf(popup->Text_Party)));
    // No party state was set, and then the button applies to join. The leader in the chat test
    // above sends an invitation instead.
    EXPECT_EQ(Sent<CP_Party>().iType, PartyAction::Apply);
    // The first request is ended as if it had been answered, so that it doesn't hold back the next
    // one. The watch request then carries 9, the number of the character in the field.
    Requests::EndAll(RequestEnd::Answered);
    ASSERT_TRUE(Tap(ButtonOf(popup->Text_Alter)));
    EXPECT_EQ(Asked(), "watch 임꺽정 9");
    EXPECT_TRUE(popup->Object().ActiveSelf());
}

TEST_F(NeighbourTest, TheButtonsTellWhatIsPossibleByNow) {
    // Both changes come after the popup has opened, so SetButtonText must read the present state.
    // The request is stored under 5 and the neighbour is 9, which again leaves the name to connect
    // them. A member who isn't the leader can't invite.
    Know(Game().dic_FriendRequest_New, 5, "임꺽정");
    Game().PartyState_ = PartyState::PartyMember;
    popup->SetButtonText();
    EXPECT_EQ(popup->Text_Friend->GetText(), "요청 취소");
    EXPECT_EQ(popup->Text_Party->GetText(), "초대 권한 없음");
}

TEST_F(NeighbourTest, WhoIsGoneHasNoPopup) {
    // Nobody in the field has the number 10. The popup is already open for the neighbour, so it
    // has to close and not go on showing him.
    popup->Open(Neighbour + 1);
    EXPECT_FALSE(popup->Object().ActiveSelf());
}
