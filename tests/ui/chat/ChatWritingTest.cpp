// What the player writes in the chat, to whom it goes, and what the enter key means.
#include "ui/chat/ChatFixture.h"

#include "engine/draw/KeyCode.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/SocialRecords.h"
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"
#include "protocol/Social.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/chat/Chat_Hrf_Data.h"
#include "ui/chat/ListItem_Chat.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/chat/UICon_UserCommunication.h"
#include "ui/framework/InfinitScroll_Chat.h"
#include "ui/social/ChatCon_InteractUser.h"

namespace {
// Adds to the chat's fixture another player's number and a press of the enter key. The tests
// follow a written line from the input field to the packet that goes out, and check what stays in
// the field when nothing may be sent.
class ChatWritingTest : public ChatFixture {
protected:
    static constexpr uint32_t SomeoneElse = 9;
    // Lets several frames pass after the key, since opening the window and moving the cursor may
    // take more than one.
    static void PressEnter() {
        Input::Key(KeyCode::Return);
        App::RunFrames(8);
    }
};
} // namespace

TEST_F(ChatWritingTest, WhatIsTypedIsSent) {
    UICon_Chat& chat = Open();
    Sent().Clear();
    Say(chat, "<b>안녕</b>");
    const CP_Chat line = Sent<CP_Chat>();
    // The tags are taken out, and the words between them go out.
    EXPECT_EQ(line.Msg, "안녕");
    EXPECT_EQ(line.iType, ToInt(Channel::Normal));
}

TEST_F(ChatWritingTest, ToWhisperANameComesFirst) {
    UICon_Chat& chat = Open();
    Sent().Clear();
    WriteIn(chat, Channel::Whisper);
    // While no partner is known, text in the whisper channel is taken as the name to look for. The
    // player's own name is refused, so no request goes out.
    Say(chat, "홍길동");
    EXPECT_TRUE(Sent().Empty());
    Say(chat, "임꺽정");
    // Reading the packet also takes it out of the list, so the next check finds something only if
    // a second request was made.
    EXPECT_EQ(Sent<CP_Chat_Whisper>().name, "임꺽정");
    Say(chat, "장길산");
    EXPECT_TRUE(Sent().Empty());
    EXPECT_EQ(chat.Chatting_InputField->GetText(), "장길산") << "it can be sent once the first is known";
    SP_Chat_Whisper found;
    found.charUnique = SomeoneElse;
    // The answer keeps its default result, which counts as success. From now on text in this
    // channel is the whisper itself and no longer a name.
    Arrives(found);
    EXPECT_EQ(chat.strWhisperName, "임꺽정");
    Say(chat, "비밀");
    EXPECT_EQ(Sent<CP_Chat>().iType, ToInt(Channel::Whisper));
    // A failed answer forgets the partner: the number 0 means that there is none.
    found.iResult = ENUM_ALL_ERROR_FAILED;
    Arrives(found);
    EXPECT_EQ(chat.uWhisperCharUnique, 0u);
}

TEST_F(ChatWritingTest, ALineForAPartyThatHasEndedStaysInTheField) {
    Game().PartyState_ = PartyState::PartyMember;
    UICon_Chat& chat = Open();
    WriteIn(chat, Channel::Party);
    // The channel was chosen while there still was a party, so the check for one has to be made
    // again when the line is sent.
    Game().PartyState_ = PartyState::None;
    Sent().Clear();
    Say(chat, "모입시다");
    EXPECT_TRUE(Sent().Empty());
    EXPECT_EQ(chat.Chatting_InputField->GetText(), "모입시다");
}

TEST_F(ChatWritingTest, TurningToSomethingElseDoesntSendWhatIsHalfWritten) {
    UICon_Chat& chat = Open();
    Sent().Clear();
    WriteIn(chat, Channel::Server);
    chat.Chatting_InputField->Focus();
    chat.Chatting_InputField->SetText("아직");
    // The field loses the cursor here without the enter key, and that must not count as sending.
    chat.Chatting_InputField->Unfocus();
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(ChatWritingTest, AWhisperThatBeginsElsewhereLeavesWhatIsHalfWritten) {
    UICon_Chat& chat = Open();
    chat.Chatting_InputField->SetText("아직");
    // The text in the field isn't the name that was asked for, so neither a failed answer nor a
    // successful one may clear it.
    chat.GetWhisperUniqueResult(SP_Chat_Whisper::NotHere, 0, "장길산");
    EXPECT_EQ(chat.Chatting_InputField->GetText(), "아직");
    chat.GetWhisperUniqueResult(SP_Chat_Whisper::Found, SomeoneElse, "임꺽정");
    EXPECT_EQ(chat.Chatting_InputField->GetText(), "아직");
}

TEST_F(ChatWritingTest, WhoWritesTooMuchWaits) {
    UICon_Chat& chat = Open();
    chat.GetWhisperUniqueResult(SUCCESS, SomeoneElse, "임꺽정");
    // The hint is read after the partner is known, so the check after the wait compares it with
    // the one that belongs to him.
    const std::string hint = chat.Chatting_InputField->Placeholder->GetText();
    Sent().Clear();
    constexpr int AtOnce = 6; // so many lines can follow at once; then he must wait for a minute
    // Runs seven times: six lines go out, and the seventh is held back and brings up the notice of
    // the wait.
    for (int i = 0; i <= AtOnce; ++i) Say(chat, "도배");
    EXPECT_EQ(Sent().Count(), AtOnce);
    EXPECT_TRUE(chat.ChatLimitBg->ActiveSelf());
    // After 30 seconds the wait still holds; with the 32 below, 62 have passed and it is over. The
    // attempt in between must not be sent.
    Pass(30, 0.1);
    Say(chat, "아직");
    EXPECT_EQ(Sent().Count(), AtOnce);
    Pass(32, 0.1);
    EXPECT_FALSE(chat.ChatLimitBg->ActiveSelf());
    EXPECT_EQ(chat.Chatting_InputField->Placeholder->GetText(), hint) << "it says to whom it goes";
    Say(chat, "이제");
    EXPECT_EQ(Sent().Count(), AtOnce + 1);
}

TEST_F(ChatWritingTest, ItemsCanBeLinked) {
    _TextData_ItemInfo_New row;
    constexpr int Sword = 11, Step = 7;
    row.iItem_Index = Sword;
    row.strItem_Name = "철검";
    TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(Sword, &row);
    UICon_Chat& chat = Open();
    ItemLiveData_New sword;
    sword.index = Sword;
    sword.unique = 5;
    sword.reinforcement = Step;
    sword._ItemInfo_New.iIndex = Sword;
    // Attaches the item to the next line. The name shown for it is the one in the table row above.
    chat.RegistHrf(std::make_shared<Chat_Hrf_Data_item>(sword));
    EXPECT_NE(chat.TextPic_HyperRink_Obj->GetText().find("철검"), std::string::npos);
    Sent().Clear();
    Say(chat, "팝니다");
    const CP_CHAT_ITEM offer = Sent<CP_CHAT_ITEM>();
    EXPECT_EQ(offer.stLinkedItem.iIndex, Sword);
    // The link is used up by the line that carried it, so the next line goes out without it.
    EXPECT_FALSE(chat.CurHrf);

    SP_CHAT_ITEM heard;
    // Channel and marks share one number, so the villain's bit is added to the channel's value.
    heard.uDetail = static_cast<uint32_t>(Channel::Server) | ChatDetail::ByVillain;
    heard.Name = "임꺽정";
    heard.Msg = "삽니다";
    heard.stLinkedItem = offer.stLinkedItem;
    Arrives(heard);
    App::RunFrames(4);
    const auto line = manager->dic_ChatData[manager->List_ChatView.Last()];
    EXPECT_TRUE(line->_IsVillain);
    // The key of a link tells its kind by itself, and it is looked up as text. Text that is no
    // number, such as "OnChat", must give nothing instead of an error.
    const uint32_t key = line->_ui32HrfUnique;
    EXPECT_EQ(Chat_Hrf_Data::FindEnum_HrfType(key), enum_HrfType::Item_Base);
    EXPECT_TRUE(Chat_Hrf_Data::FindChat_Hrf_Data_In_Uimanager(std::to_string(key)));
    EXPECT_EQ(manager->dic_Chat_Hrf_Data_item[key]->_UpOrCount, Step) << "as it was offered";
    EXPECT_FALSE(Chat_Hrf_Data::FindChat_Hrf_Data_In_Uimanager("OnChat"));

    // Apart from its link, the line is like any other.
    Ref<ListItem_Chat> newest;
    // The row isn't taken by its position: it is the active one whose key is that of the newest
    // line.
    for (const Ref<ListItem>& row : chat.InfinitScroll_Chat_->list_ListItem)
        if (row->Object().ActiveSelf() && row->DataKey == manager->List_ChatView.Last())
            newest = row.As<ListItem_Chat>();
    ASSERT_TRUE(newest && Tap(&newest->Text_Chat->Object()));
    EXPECT_TRUE(chat.ChatCon_InteractUser_->Object().ActiveSelf());
}

TEST_F(ChatWritingTest, PlayersCanBeAddressedOutsideTheChat) {
    auto popup = Templates::Make<UICon_UserCommunication>("UICon_UserCommunication", manager->UIParent[1]);
    const auto member = std::make_shared<PartyMember>();
    member->name = "장길산";
    Game().dicPartyMember.Set(5, member);
    popup->Open(SomeoneElse, "홍길동"); // the player's own name
    EXPECT_FALSE(popup->_obj_CommunicationUser->ActiveSelf());
    const struct {
        PartyState State;
        const char* Name;
        int Most; // members that its leader allows; it has one
        const char* Label;
        bool Closes;
    } cases[] = {{PartyState::None, "임꺽정", 2, "무리 가입 요청", true},
                 {PartyState::PartyMember, "임꺽정", 2, "초대 권한 없음", false},
                 {PartyState::PartyLeader, "장길산", 2, "같은 무리", false},
                 {PartyState::PartyLeader, "임꺽정", 2, "무리 초대", true},
                 {PartyState::PartyLeader, "임꺽정", 1, "무리 인원 초과", true}};
    // One popup serves all cases. Its label depends on the player's part in a party, on whether
    // the name is that of a member, and on the room left: with one member and a limit of one, the
    // last case is full. Without the right to invite, or for somebody in the same party, the press
    // leaves the popup open.
    for (const auto& one : cases) {
        Requests::EndAll(RequestEnd::Answered); // ends the last request
        Game().PartyState_ = one.State;
        Game().LimitMemberCnt = one.Most;
        popup->Open(SomeoneElse, one.Name);
        App::RunFrames(2);
        EXPECT_EQ(popup->Text_Party->GetText(), one.Label);
        // The label lies inside the button, so its parent is what has to be pressed.
        ASSERT_TRUE(Tap(popup->Text_Party->Object().Parent())) << one.Label;
        EXPECT_EQ(popup->_obj_CommunicationUser->ActiveSelf(), !one.Closes) << one.Label;
    }
    popup->Open(SomeoneElse, "임꺽정");
    Sent().Clear();
    ASSERT_TRUE(Tap(popup->Text_Whisper->Object().Parent()));
    EXPECT_EQ(Sent<CP_Chat_Whisper>().name, "임꺽정");
    Requests::EndAll(RequestEnd::Answered);
    popup->Open(SomeoneElse, "임꺽정");
    App::RunFrames(2);
    Input::Tap({20, 20}); // a press beside the popup
    App::RunFrames(3);
    EXPECT_FALSE(popup->_obj_CommunicationUser->ActiveSelf());
}

TEST_F(ChatWritingTest, EnterOpensItAndBringsTheCursor) {
    const auto other = RectTransform::Create("Other", canvas)->Object().AddComponent<InputField>();
    other->Focus();
    // The first press belongs to the field that has the cursor. The second finds no field in use
    // and opens the chat.
    PressEnter();
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Chat)) << "that ended what was written in the other field";
    PressEnter();
    const auto chat = Shown<UICon_Chat>(enum_UICon::UICon_Chat);
    ASSERT_TRUE(chat && chat->Chatting_InputField->IsFocused());
    Sent().Clear();
    Input::Type("여기요");
    App::RunFrames(1);
    PressEnter();
    EXPECT_EQ(Sent<CP_Chat>().Msg, "여기요");
    EXPECT_TRUE(chat->Chatting_InputField->IsFocused()) << "for the next line";
    Input::Type("잠시");
    App::RunFrames(1);
    // Half-written text survives the loss of the cursor. Enter then brings the cursor back to the
    // end of it instead of sending, so 만 is added to 잠시.
    chat->Chatting_InputField->Unfocus(); // he has pressed something else
    PressEnter();
    Input::Type("만");
    App::RunFrames(1);
    EXPECT_EQ(chat->Chatting_InputField->GetText(), "잠시만");
    chat->Chatting_InputField->SetText("");
    // Enter in an empty field gives up the cursor, and the next press takes it again.
    PressEnter();
    EXPECT_FALSE(chat->Chatting_InputField->IsFocused());
    PressEnter();
    EXPECT_TRUE(chat->Chatting_InputField->IsFocused());
}

// What is typed into a dialog isn't meant for the chat, so the chat under the dialog stays as it is.
TEST_F(ChatWritingTest, EnterBelongsToADialogOverIt) {
    PressEnter();
    const auto chat = Shown<UICon_Chat>(enum_UICon::UICon_Chat);
    manager->ConfirmWin_Input(nullptr, "이름", "");
    App::RunFrames(8);
    // There are two presses because the first may end the typing in the dialog, and the second
    // then comes while no field has the cursor. Without a dialog, such a press would bring the
    // cursor to the chat.
    const auto pressTwice = [&] {
        PressEnter();
        PressEnter();
        EXPECT_FALSE(chat->Chatting_InputField->IsFocused());
    };
    pressTwice();
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Chat));
    // With the chat closed, the same presses must not open it.
    manager->UIClose(enum_UICon::UICon_Chat);
    pressTwice();
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Chat));
}
