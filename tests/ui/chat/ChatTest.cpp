// The chat from what the server says to what the player sees, and back.
#include "ui/ScreenTest.h"

#include "engine/Preferences.h"
#include "engine/draw/KeyCode.h"
#include "engine/draw/RichText.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Social.h"
#include "game/state/OperatorModes.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/ChatDetail.h"
#include "protocol/Social.h"
#include "protocol/enums/Network.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/chat/ChatSetting.h"
#include "ui/chat/Chat_Hrf_Data.h"
#include "ui/chat/Data_Chat.h"
#include "ui/chat/ListItem_Chat.h"
#include "ui/chat/MiniChattingUIContainer.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/chat/UICon_UserCommunication.h"
#include "ui/framework/InfinitScroll_Chat.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/social/ChatCon_InteractUser.h"
#include "world/SpeechBubble.h"

namespace {
using Channel = enum_ChatType;

class ChatTest : public ScreenTest {
protected:
    static constexpr int Whispering = 3, ToServer = 4; // choices of the list beside the field
    void SetUp() override {
        ScreenTest::SetUp();
        UICon_Chat::s_CurSetting = nullptr;
        process = Game().networkProcess.get();
        me->unique = 70;
        me->myType = CharacterType::PC;
        me->speechBubble = Templates::Make<SpeechBubble>("SpeechBubble", canvas);
        Game()._FieldObjectManage->liveFieldDic.Set(70, me);
    }
    void Hear(Channel channel, const std::string& name, const std::string& text, uint32_t bits = 0) {
        SP_Chat packet;
        packet.uDetail = static_cast<uint32_t>(channel) | bits;
        packet.uFieldUnique = 70;
        packet.Name = name;
        packet.Msg = text;
        Arrives(packet);
        App::RunFrames(4);
    }
    // All stored lines, the oldest first: "channel name: text".
    std::string Lines() const {
        std::string lines;
        for (int key : manager->List_ChatView) {
            const Data_Chat& line = *manager->dic_ChatData[key];
            lines += fmt::format("{} {}: {}|", line.iType, line.strName, Plain(line.strChat));
        }
        return lines;
    }
    static std::string Plain(const std::string& markup) { return RichText::Parse(markup).Plain; }
    UICon_Chat& Open() {
        manager->UIOpen(enum_UICon::UICon_Chat);
        App::RunFrames(5);
        return *manager->Find<UICon_Chat>(enum_UICon::UICon_Chat);
    }
    static void Say(UICon_Chat& chat, const std::string& text) {
        chat.Chatting_InputField->SetText(text);
        chat.SendChat();
    }

    NetworkProcess* process = nullptr;
};
} // namespace

// Several places can be on one map, beside each other or one above the other.
TEST_F(ChatTest, ABossIsAnnouncedWithHisPlace) {
    constexpr int Village = 101, Boss = 2006;
    _TextData_NPCInfo_New boss;
    TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(Boss, &boss);
    Game().mapManage = Game().Object().AddComponent<MapManage>();
    auto map = std::make_shared<MapInfo>();
    map->Index = Village;
    map->MapSize = enum_MapSize::Small_128;
    map->InnerMapInfo_ = List<InnerMapInfo>::Sized(16);
    Game().mapManage->mapInfoDic.Set(Village, map);
    Game().bsystemmsg = true;
    SP_Chat_System news;
    news.iSystemType = static_cast<int>(enum_SystemMsgType::MonsterAppear);
    news.uIndex = Boss;
    news.uVar1 = Village;
    news.uVar2 = 160 << 16 | 50; // his place there
    Arrives(news);
    EXPECT_TRUE(IsTold("달내골 장터"));
    TextDataHolder::GetTextData_NPCInfo() = {};
}

TEST_F(ChatTest, LinesGoWhereTheirChannelSays) {
    Game().dic_BlockUser_New.Set("악당", std::make_shared<BlockData_New>());
    Hear(Channel::Server, "임꺽정", "안녕");
    Hear(Channel::Server, "악당", "안 들림");
    Hear(Channel::Monkey, "악당", "들림");
    Hear(Channel::Normal, "가짜", "내 이름은 따로 있다"); // the field knows who speaks
    Hear(Channel::Whisper, "임꺽정", "귓속말", ChatDetail::Received);
    Hear(Channel::Whisper, "임꺽정", "거절", ChatDetail::BlockedByMe | ChatDetail::BlocksMe);
    Hear(Channel::GwangSalJaAlram, "임꺽정", "");
    Hear(Channel::Server, "임꺽정", "<size=900>큰 글씨");
    EXPECT_EQ(Lines(), "1 임꺽정: 안녕|0 악당: 들림|0 홍길동: 내 이름은 따로 있다|6 임꺽정: 귓속말|"
                       "7 시스템: 차단한 플레이어에게는 귓속말을 보낼 수 없습니다.|"
                       "1 임꺽정: <\u200Bsize=900>큰 글씨|");
    EXPECT_EQ(manager->dic_ChatData[manager->List_ChatView[3]]->isendOfRecv, 1);
    Game().bOperator[OperatorMode::WithoutNames] = true;
    Hear(Channel::Server, "임꺽정", "촬영 중");
    EXPECT_EQ(manager->List_ChatView.Count(), 6);
}

TEST_F(ChatTest, EachChannelKeepsItsNewestLines) {
    auto store = [&](Channel channel, int number) {
        constexpr float Height = 20;
        manager->AddChatData({.i32type = ToInt(channel), .name = "이름", .chat = std::to_string(number)}, Height);
    };
    for (int i = 0; i < 3; ++i) store(Channel::Guild, i);
    const int guildLines = Data_Chat::GetCount_ChatType(ToInt(Channel::Guild));
    for (int i = 0; i < 450; ++i) store(Channel::Party, i);
    EXPECT_EQ(Data_Chat::GetCount_ChatType(ToInt(Channel::Party)), 199);
    EXPECT_EQ(Data_Chat::GetCount_ChatType(ToInt(Channel::Guild)), guildLines);
    EXPECT_EQ(manager->list_ChatID.Count(), 200);
    EXPECT_EQ(manager->list_ChatID[0], manager->List_ChatView.Last());
    UICon_Chat::s_CurSetting = std::make_shared<ChatSetting>(List<Channel>{Channel::Guild});
    manager->SetShowChatData(true);
    EXPECT_EQ(manager->list_ChatID.Count(), 3);
}

TEST_F(ChatTest, FiltersComeBackAsTheyWere) {
    CustumChatSetting own("사냥", 1);
    own._bIsOn = true;
    own.Dic_ChatType_Onoff.Set(Channel::Guild, false);
    const auto back = CustumChatSetting::FromJson(own.ToJson());
    ASSERT_TRUE(back);
    EXPECT_EQ(back->_strName, "사냥");
    EXPECT_TRUE(back->_bIsOn && back->Shows(Channel::Normal) && !back->Shows(Channel::Guild));
    EXPECT_EQ(back->_i32CustumNum, 1);
    EXPECT_EQ(ChatSetting(List<Channel>{Channel::Guild}).ToJson(),
              R"({"Arr_DataWrraper":[{"_enum_ChatType":3,"_bool":true}]})");
    for (const char* broken : {"", "7", "[1]", "{"}) EXPECT_FALSE(ChatSetting::FromJson(broken)) << broken;

    // One that can't be read any more shows everything.
    Preferences().SetText("LastChatSetting", "broken");
    Preferences().SetInt("ChatTypeCheck_2", 1); // as the older window wrote it
    UICon_Chat& chat = Open();
    EXPECT_TRUE(UICon_Chat::S_CurSetting()->Shows(Channel::World));
    EXPECT_EQ(dynamic_cast<CustumChatSetting&>(*chat.Dic_ChatSetting[enum_ChatSetting::Custum2])._strName, "2");
}

TEST_F(ChatTest, TabsShowTheirChannels) {
    UICon_Chat& chat = Open();
    Hear(Channel::Server, "임꺽정", "모두에게");
    Hear(Channel::Normal, "", "여기에");
    auto shown = [&] {
        std::string names;
        for (const Ref<ListItem>& row : chat.InfinitScroll_Chat_->list_ListItem)
            if (row->Object().ActiveSelf()) names += Plain(row.As<ListItem_Chat>()->Text_CharName->GetText()) + " ";
        return names;
    };
    EXPECT_EQ(shown(), "홍길동 임꺽정 ");
    ASSERT_TRUE(Tap(chat.SubTabCon->FindBelow("ServerChat")));
    EXPECT_EQ(shown(), "임꺽정 ");
    EXPECT_EQ(Preferences().GetInt("LastChatSettingEnumName"), 1);
    Sent().Clear();
    chat.Chatting_InputField->SetText("여기에도");
    chat.DropDown_ChatType->SetValue(ToServer);
    ASSERT_TRUE(Tap(chat.SubTabCon->FindBelow("ServerChat")));
    chat.SendChat();
    const CP_Chat line = Sent<CP_Chat>();
    EXPECT_EQ(line.iType, ToInt(Channel::Server)) << "what is written in a tab goes where it says";
    EXPECT_EQ(line.Msg, "여기에도") << "and nothing gets lost on the way";
    ASSERT_TRUE(Tap(chat.SubTabCon->FindBelow("PartyChat"))); // there is none
    EXPECT_EQ(chat.Cur_ChatSetting, enum_ChatSetting::Server);
    manager->UIOpen(enum_UICon::UICon_Chat);
    App::RunFrames(5);
    EXPECT_FALSE(chat.Object().ActiveSelf());
}

TEST_F(ChatTest, WhatIsTypedIsSent) {
    UICon_Chat& chat = Open();
    Sent().Clear();
    Say(chat, "<b>안녕</b>");
    const CP_Chat line = Sent<CP_Chat>();
    EXPECT_EQ(line.Msg, "안녕");
    EXPECT_EQ(line.iType, ToInt(Channel::Normal));
}

TEST_F(ChatTest, ToWhisperANameComesFirst) {
    UICon_Chat& chat = Open();
    Sent().Clear();
    chat.DropDown_ChatType->SetValue(Whispering);
    Say(chat, "홍길동");
    EXPECT_TRUE(Sent().Empty());
    Say(chat, "임꺽정");
    EXPECT_EQ(Sent<CP_Chat_Whisper>().name, "임꺽정");
    Say(chat, "장길산");
    EXPECT_TRUE(Sent().Empty());
    EXPECT_EQ(chat.Chatting_InputField->GetText(), "장길산") << "it can be sent once the first is known";
    SP_Chat_Whisper found;
    found.charUnique = 9;
    Arrives(found);
    EXPECT_EQ(chat.strWhisperName, "임꺽정");
    Say(chat, "비밀");
    EXPECT_EQ(Sent<CP_Chat>().iType, ToInt(Channel::Whisper));
    found.iResult = 1;
    Arrives(found);
    EXPECT_EQ(chat.uWhisperCharUnique, 0u);
}

TEST_F(ChatTest, TurningToSomethingElseDoesntSendWhatIsHalfWritten) {
    UICon_Chat& chat = Open();
    Sent().Clear();
    chat.DropDown_ChatType->SetValue(ToServer);
    chat.Chatting_InputField->Focus();
    chat.Chatting_InputField->SetText("아직");
    chat.Chatting_InputField->Unfocus();
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(ChatTest, WhoWritesTooMuchWaits) {
    UICon_Chat& chat = Open();
    chat.GetWhisperUniqueResult(0, 9, "임꺽정");
    const std::string hint = chat.Chatting_InputField->Placeholder->GetText();
    Sent().Clear();
    for (int i = 0; i < 7; ++i) Say(chat, "도배");
    EXPECT_EQ(Sent().Count(), 6);
    EXPECT_TRUE(chat.ChatLimitBg->ActiveSelf());
    App::RunFrames(300, 0.1);
    Say(chat, "아직");
    EXPECT_EQ(Sent().Count(), 6);
    App::RunFrames(320, 0.1);
    EXPECT_FALSE(chat.ChatLimitBg->ActiveSelf());
    EXPECT_EQ(chat.Chatting_InputField->Placeholder->GetText(), hint) << "it says to whom it goes";
    Say(chat, "이제");
    EXPECT_EQ(Sent().Count(), 7);
}

TEST_F(ChatTest, ItemsCanBeLinked) {
    _TextData_ItemInfo_New row;
    row.iItem_Index = 11;
    row.strItem_Name = "철검";
    TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(11, &row);
    UICon_Chat& chat = Open();
    ItemLiveData_New sword;
    sword.index = 11;
    sword.unique = 5;
    sword.reinforcement = 7;
    sword._ItemInfo_New.iIndex = 11;
    chat.RegistHrf(std::make_shared<Chat_Hrf_Data_item>(sword));
    EXPECT_NE(chat.TextPic_HyperRink_Obj->GetText().find("철검"), std::string::npos);
    Sent().Clear();
    Say(chat, "팝니다");
    const CP_CHAT_ITEM offer = Sent<CP_CHAT_ITEM>();
    EXPECT_EQ(offer.stLinkedItem.iIndex, 11);
    EXPECT_FALSE(chat.CurHrf);

    SP_CHAT_ITEM heard;
    heard.uDetail = static_cast<uint32_t>(Channel::Server);
    heard.Name = "임꺽정";
    heard.Msg = "삽니다";
    heard.stLinkedItem = offer.stLinkedItem;
    Arrives(heard);
    App::RunFrames(4);
    const uint32_t key = manager->dic_ChatData[manager->List_ChatView.Last()]->_ui32HrfUnique;
    EXPECT_EQ(Chat_Hrf_Data::FindEnum_HrfType(key), enum_HrfType::Item_Base);
    EXPECT_TRUE(Chat_Hrf_Data::FindChat_Hrf_Data_In_Uimanager(std::to_string(key)));
    EXPECT_EQ(manager->dic_Chat_Hrf_Data_item[key]->_UpOrCount, 7) << "as it was offered";
    EXPECT_FALSE(Chat_Hrf_Data::FindChat_Hrf_Data_In_Uimanager("OnChat"));

    // Beside the link the line is like any other.
    Ref<ListItem_Chat> newest;
    for (const Ref<ListItem>& row : chat.InfinitScroll_Chat_->list_ListItem)
        if (row->Object().ActiveSelf() && row->DataKey == manager->List_ChatView.Last())
            newest = row.As<ListItem_Chat>();
    ASSERT_TRUE(newest && Tap(&newest->Text_Chat->Object()));
    EXPECT_TRUE(chat.ChatCon_InteractUser_->Object().ActiveSelf());
}

TEST_F(ChatTest, TheNewestLinesFadeOnTheMainScreen) {
    const Ref<MiniChattingUIContainer> mini = screen->MiniChattingUIContainer_;
    for (int i = 0; i < 7; ++i) {
        Hear(Channel::Server, "임꺽정", std::to_string(i));
        App::RunFrames(10, 0.1);
    }
    std::string shown;
    float below = 0;
    for (const Ref<ListItem_MiniChat>& row : mini->Object().GetComponentsInChildren<ListItem_MiniChat>()) {
        const std::string text = Plain(row->Text_Chatting->GetText());
        shown += text.back();
        EXPECT_GT(row->Object().Rectangle()->Height(), 10) << text;
        EXPECT_TRUE(below == 0 || row->Object().Position().Y < below);
        below = row->Object().Position().Y;
    }
    EXPECT_EQ(shown, "3456");
    EXPECT_EQ(mini->canvasGroup->Alpha(), 1);
    App::RunFrames(50, 0.1);
    EXPECT_FALSE(mini->Object().ActiveSelf());
    Hear(Channel::Server, "임꺽정", std::string(100, 'W'));
    EXPECT_EQ(mini->canvasGroup->Alpha(), 1);
    App::RunFrames(2, 0.1);
    const Text& broken = *mini->Object().GetComponentsInChildren<ListItem_MiniChat>().Last()->Text_Chatting;
    EXPECT_GT(broken.Layout().LineCount(), 1);
    EXPECT_GE(broken.Rectangle().Height(), broken.Layout().Bounds().Height);
}

TEST_F(ChatTest, PlayersCanBeAddressedOutsideTheChat) {
    auto popup = Templates::Make<UICon_UserCommunication>("UICon_UserCommunication", manager->UIParent[1]);
    PartyTabUIContainer& party = *screen->PartyTabUIContainer_;
    Game().dicPartyMember.Set(5, std::make_shared<PartyMember>());
    popup->Open(9, "홍길동"); // the player itself
    EXPECT_FALSE(popup->_obj_CommunicationUser->ActiveSelf());
    const struct {
        PartyState State;
        uint32_t Character;
        int Members;
        const char* Label;
        bool Closes;
    } cases[] = {{PartyState::None, 9, 0, "무리 가입 요청", true},
                 {PartyState::PartyMember, 9, 2, "무리장만 초대", false},
                 {PartyState::PartyLeader, 5, 2, "같은 무리", false},
                 {PartyState::PartyLeader, 9, 2, "무리 초대", true},
                 {PartyState::PartyLeader, 9, 4, "무리 인원 초과", true}};
    for (const auto& one : cases) {
        Requests::EndAll(RequestEnd::Answered); // of the last request
        party.PartyState_ = one.State;
        party.curMemberCnt = one.Members;
        popup->Open(one.Character, "임꺽정");
        App::RunFrames(2);
        EXPECT_EQ(popup->Text_Party->GetText(), one.Label);
        ASSERT_TRUE(Tap(popup->Text_Party->Object().Parent())) << one.Label;
        EXPECT_EQ(popup->_obj_CommunicationUser->ActiveSelf(), !one.Closes) << one.Label;
    }
    popup->Open(9, "임꺽정");
    Sent().Clear();
    ASSERT_TRUE(Tap(popup->Text_Whisper->Object().Parent()));
    EXPECT_EQ(Sent<CP_Chat_Whisper>().name, "임꺽정");
    Requests::EndAll(RequestEnd::Answered);
    popup->Open(9, "임꺽정");
    App::RunFrames(2);
    Input::Tap({20, 20}); // beside it
    App::RunFrames(3);
    EXPECT_FALSE(popup->_obj_CommunicationUser->ActiveSelf());
}

TEST_F(ChatTest, EnterOpensItAndBringsTheCursor) {
    const auto press = [] {
        Input::Key(KeyCode::Return);
        App::RunFrames(8);
    };
    const auto other = RectTransform::Create("Other", canvas)->Object().AddComponent<InputField>();
    other->Focus();
    press();
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Chat)) << "that ended what was written in the other field";
    press();
    const auto chat = Shown<UICon_Chat>(enum_UICon::UICon_Chat);
    ASSERT_TRUE(chat && chat->Chatting_InputField->IsFocused());
    Sent().Clear();
    Input::Type("여기요");
    App::RunFrames(1);
    press();
    EXPECT_EQ(Sent<CP_Chat>().Msg, "여기요");
    EXPECT_TRUE(chat->Chatting_InputField->IsFocused()) << "for the next line";
    Input::Type("잠시");
    App::RunFrames(1);
    chat->Chatting_InputField->Unfocus(); // he has pressed something else
    press();
    Input::Type("만");
    App::RunFrames(1);
    EXPECT_EQ(chat->Chatting_InputField->GetText(), "잠시만");
    chat->Chatting_InputField->SetText("");
    press();
    EXPECT_FALSE(chat->Chatting_InputField->IsFocused());
    press();
    EXPECT_TRUE(chat->Chatting_InputField->IsFocused());
}

// What is written in a dialog isn't for everybody, so the chat under it stays as it is.
TEST_F(ChatTest, EnterBelongsToADialogOverIt) {
    const auto press = [] {
        Input::Key(KeyCode::Return);
        App::RunFrames(8);
    };
    press();
    const auto chat = Shown<UICon_Chat>(enum_UICon::UICon_Chat);
    manager->ConfirmWin_Input(nullptr, "이름", "");
    App::RunFrames(8);
    for (bool isOpen : {true, false}) {
        manager->UIClose(isOpen ? enum_UICon::UICon_Mail : enum_UICon::UICon_Chat);
        press();
        press();
        EXPECT_FALSE(chat->Chatting_InputField->IsFocused());
        EXPECT_EQ(manager->IsUIConActive(enum_UICon::UICon_Chat), isOpen);
    }
}
