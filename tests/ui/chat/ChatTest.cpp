// What the player hears in the chat: which lines are kept and shown, and where.
#include "ui/chat/ChatFixture.h"

#include "engine/Preferences.h"
#include "engine/draw/KeyCode.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "game/records/SocialRecords.h"
#include "game/state/OperatorModes.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/PackedDetails.h"
#include "protocol/PackedValues.h"
#include "protocol/Social.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/chat/ChatSetting.h"
#include "ui/chat/Data_Chat.h"
#include "ui/chat/ListItem_Chat.h"
#include "ui/chat/MiniChattingUIContainer.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/framework/InfinitScroll_Chat.h"

using ChatTest = ChatFixture;

// A map can have several places, beside each other or one above the other.
TEST_F(ChatTest, ABossIsAnnouncedWithHisPlace) {
    constexpr int Village = 101, Boss = 2006;
    // The table is given the address of this local row, so it has to live until the news has been
    // handled.
    _TextData_NPCInfo_New boss;
    TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(Boss, &boss);
    Game().mapManage = Game().Object().AddComponent<MapManage>();
    auto map = std::make_shared<MapInfo>();
    map->Index = Village;
    map->MapSize = enum_MapSize::Small_128;
    map->InnerMapInfo_ = List<InnerMapInfo>::Sized(16);
    Game().mapManage->mapInfoDic.Set(Village, map);
    ShowToasts();
    SP_Chat_System news;
    news.iSystemType = static_cast<int>(enum_SystemMsgType::MonsterAppear);
    news.uIndex = Boss;
    news.uVar1 = Village;
    news.uVar2 = PackedValues::CombineXY(160, 50); // in the part with the name UI.LOCALMAP.NAME.101.4
    Arrives(news);
    EXPECT_TRUE(IsTold("달내골 장터"));
}

TEST_F(ChatTest, LuckWithEightStonesIsNamedByTheirOwnTable) {
    constexpr int Stone = 1101;
    _TextData_EightStoneInfo drawn;
    drawn.strES_Name = "흑석";
    // This row keeps its default name. If the news were looked up in this table, the stored line
    // wouldn't contain the name of the drawn stone.
    _TextData_ZodiacStoneInfo other; // another kind of stone can have the same index
    TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Set(Stone, &drawn);
    TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Set(Stone, &other);
    SP_Chat_System news;
    news.iSystemType = static_cast<int>(enum_SystemMsgType::EightStornGacha);
    news.uIndex = Stone;
    Arrives(news);
    App::RunFrames(4);
    EXPECT_NE(Lines().find("흑석"), std::string::npos) << Lines();
}

// Eight lines are heard and six are stored. The server line of the blocked name and the empty
// alarm leave nothing, while the Monkey line of the same blocked name gets through and is stored
// as Normal.
TEST_F(ChatTest, LinesGoWhereTheirChannelSays) {
    Game().dic_BlockUser_New.Set("악당", std::make_shared<BlockData_New>());
    Hear(Channel::Server, "임꺽정", "안녕");
    Hear(Channel::Server, "악당", "안 들림");
    Hear(Channel::Monkey, "악당", "들림");
    Hear(Channel::Normal, "가짜", "내 이름은 따로 있다"); // the field knows the speaker's real name
    Hear(Channel::Whisper, "임꺽정", "귓속말", ChatDetail::Received);
    // With both bits set, the whisper's own text is dropped and a line of the system takes its
    // place, which tells the player about his own block and not about the other one's.
    Hear(Channel::Whisper, "임꺽정", "거절", ChatDetail::BlockedByMe | ChatDetail::BlocksMe);
    Hear(Channel::GwangSalJaAlram, "임꺽정", "");
    // A zero-width space after the bracket keeps the tag from being read as markup, so this text
    // can't change its size. Plain() would have removed a working tag, and here it is still there.
    Hear(Channel::Server, "임꺽정", "<size=900>큰 글씨");
    EXPECT_EQ(Lines(),
              "Server 임꺽정: 안녕|Normal 악당: 들림|Normal 홍길동: 내 이름은 따로 있다|Whisper 임꺽정: 귓속말|"
              "System 시스템: 차단한 플레이어에게는 귓속말을 보낼 수 없습니다.|"
              "Server 임꺽정: <\u200Bsize=900>큰 글씨|");
    // Counted from the oldest, index 3 is the received whisper, after one Server and two Normal
    // lines.
    EXPECT_EQ(manager->dic_ChatData[manager->List_ChatView[3]]->isendOfRecv, Data_Chat::Received);
    Game().bOperator[OperatorMode::WithoutNames] = true;
    // In this mode the line isn't stored, so the count stays at the six from above.
    Hear(Channel::Server, "임꺽정", "촬영 중");
    EXPECT_EQ(manager->List_ChatView.Count(), 6);
}

TEST_F(ChatTest, EachChannelKeepsItsNewestLines) {
    // Stores a line directly, without a packet and without the frames that Hear() runs, as a great
    // many lines are needed here.
    auto store = [&](Channel channel, int number) {
        constexpr float Height = 20;
        manager->AddChatData({.i32type = channel, .name = "이름", .chat = std::to_string(number)}, Height);
    };
    for (int i = 0; i < 3; ++i) store(Channel::Guild, i);
    const int guildLines = manager->GetCount_ChatType(Channel::Guild);
    constexpr int Most = UICon_Chat::LimitChatData; // so many lines are in view; a channel keeps one less
    for (int i = 0; i < 2 * Most + 50; ++i) store(Channel::Party, i);
    // Party gets more than twice as many lines as fit into the view and is cut to Most - 1, which
    // must not cost the guild any of its own. With three guild lines, Most + 2 are stored and Most
    // are in view.
    EXPECT_EQ(manager->GetCount_ChatType(Channel::Party), Most - 1);
    EXPECT_EQ(manager->GetCount_ChatType(Channel::Guild), guildLines);
    EXPECT_EQ(manager->list_ChatID.Count(), Most);
    // The two lists run in opposite directions: the view begins with the newest line, and the
    // store ends with it.
    EXPECT_EQ(manager->list_ChatID[0], manager->List_ChatView.Last());
    *UICon_Chat::S_CurSetting() = ChatSetting(List<Channel>{Channel::Guild});
    // The view is a list of its own, which has to be built again after the filter has changed.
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
    // Normal was never set and is shown, so a filter of this kind lets a channel through until it
    // is switched off.
    EXPECT_TRUE(back->_bIsOn && back->Shows(Channel::Normal) && !back->Shows(Channel::Guild));
    EXPECT_EQ(back->_i32CustumNum, 1);
    EXPECT_EQ(ChatSetting(List<Channel>{Channel::Guild}).ToJson(),
              R"({"Arr_DataWrraper":[{"_enum_ChatType":3,"_bool":true}]})");
    // Text that isn't a whole JSON object gives an empty result, which the caller can test,
    // instead of an exception.
    for (const char* broken : {"", "7", "[1]", "{"}) EXPECT_FALSE(ChatSetting::FromJson(broken)) << broken;

    // When the stored settings can't be read any more, the chat shows everything.
    Preferences().SetText("LastChatSetting", "broken");
    Preferences().SetInt("ChatTypeCheck_2", 1); // as the older window wrote it
    // Both preferences have to be stored before the window opens, or it would start without them.
    UICon_Chat& chat = Open();
    EXPECT_TRUE(UICon_Chat::S_CurSetting()->Shows(Channel::World));
    // The cast to a reference throws if the setting is of another type, so this line also requires
    // a custom filter at this place, with its number as the name.
    EXPECT_EQ(dynamic_cast<CustumChatSetting&>(*chat.Dic_ChatSetting[enum_ChatSetting::Custum2])._strName, "2");
}

TEST_F(ChatTest, TabsShowTheirChannels) {
    UICon_Chat& chat = Open();
    Hear(Channel::Server, "임꺽정", "모두에게");
    Hear(Channel::Normal, "", "여기에");
    // The packet bears no name. The row shows the name of the character who speaks, as the field
    // knows it.
    auto shown = [&] {
        std::string names;
        // The scroll list can hold inactive rows, which don't count. The newest line comes first.
        for (const Ref<ListItem>& row : chat.InfinitScroll_Chat_->list_ListItem)
            if (row->Object().ActiveSelf()) names += Plain(row.As<ListItem_Chat>()->Text_CharName->GetText()) + " ";
        return names;
    };
    EXPECT_EQ(shown(), "홍길동 임꺽정 ");
    ASSERT_TRUE(Tap(chat.SubTabCon->FindBelow("ServerChat")));
    EXPECT_EQ(shown(), "임꺽정 ");
    EXPECT_EQ(Preferences().GetInt("LastChatSettingEnumName"), ToInt(enum_ChatSetting::Server));
    Sent().Clear();
    // The text is typed and the channel chosen before the tab is pressed, to show that the tab
    // changes neither.
    chat.Chatting_InputField->SetText("여기에도");
    WriteIn(chat, Channel::Normal);
    ASSERT_TRUE(Tap(chat.SubTabCon->FindBelow("ServerChat")));
    chat.SendChat();
    const CP_Chat line = Sent<CP_Chat>();
    EXPECT_EQ(line.iType, ToInt(Channel::Normal)) << "a tab only chooses what is read";
    EXPECT_EQ(line.Msg, "여기에도");
    ASSERT_TRUE(Tap(chat.SubTabCon->FindBelow("PartyChat"))); // the player has no party
    // The press is refused, and the tab that was chosen before stays.
    EXPECT_EQ(chat.Cur_ChatSetting, enum_ChatSetting::Server);
    // Opening the chat while it is already open closes it.
    manager->UIOpen(enum_UICon::UICon_Chat);
    App::RunFrames(5);
    EXPECT_FALSE(chat.Object().ActiveSelf());
}

TEST_F(ChatTest, TheTabOfAPartyThatIsGoneStaysChosen) {
    ShowToasts();
    Game().PartyState_ = PartyState::PartyMember;
    UICon_Chat& chat = Open();
    ASSERT_TRUE(Tap(chat.SubTabCon->FindBelow("PartyChat")));
    chat.ClickOption();
    chat.Close();
    Game().PartyState_ = PartyState::None;
    // The window comes back through a whisper after the party has ended. The tab is kept though
    // the player has no party now, and he is told so. The settings that ClickOption() opened must
    // not be in front any more.
    chat.OpenAsWisper(SP_Chat_Whisper::Found, 5, "임꺽정");
    EXPECT_EQ(chat.Cur_ChatSetting, enum_ChatSetting::Party);
    EXPECT_TRUE(IsTold(GameMain::GetTranslationFile("UI.CHAT.ERROR.NotJoinParty.1")));
    EXPECT_TRUE(chat.ChatCon->ActiveSelf()) << "the settings have gone with the window";
}

TEST_F(ChatTest, TheMarkOfVillainsCoversNoWords) {
    Hear(Channel::Server, "임꺽정", "비켜라", ChatDetail::ByVillain);
    // Compares places on the screen: the right edge of the mark may touch the left edge of the
    // words but not pass it. A mark at 10 with a width of 16 needs words that begin at 26 or
    // later.
    const auto expectBeside = [](const Ref<SceneObject>& mark, const Text& words) {
        ASSERT_TRUE(mark->ActiveInHierarchy());
        const Rect skull = mark->Rectangle()->ScreenBox();
        EXPECT_LE(skull.X + skull.Width, words.Rectangle().ScreenBox().X);
    };
    const auto rows = screen->MiniChattingUIContainer_->Object().GetComponentsInChildren<ListItem_MiniChat>();
    expectBeside(rows.Last()->_VillainMark, *rows.Last()->Text_Chatting);
    for (const Ref<ListItem>& row : Open().InfinitScroll_Chat_->list_ListItem) {
        if (!row->Object().ActiveSelf()) continue;
        const Ref<ListItem_Chat> line = row.As<ListItem_Chat>();
        expectBeside(line->_VillainMake, *line->Text_CharName);
    }
}

TEST_F(ChatTest, WithoutTheMarkOfVillainsWordsBeginInItsPlace) {
    Hear(Channel::Server, "임꺽정", "반갑소");
    // A hidden mark keeps its rectangle, so its left edge tells where the words should begin.
    // Hiding it isn't enough: the words have to move as well.
    const auto expectLevel = [](const Ref<SceneObject>& mark, const Text& words) {
        EXPECT_FALSE(mark->ActiveSelf());
        EXPECT_NEAR(mark->Rectangle()->ScreenBox().X, words.Rectangle().ScreenBox().X, 0.1f);
    };
    const auto rows = screen->MiniChattingUIContainer_->Object().GetComponentsInChildren<ListItem_MiniChat>();
    expectLevel(rows.Last()->_VillainMark, *rows.Last()->Text_Chatting);
    for (const Ref<ListItem>& row : Open().InfinitScroll_Chat_->list_ListItem) {
        if (!row->Object().ActiveSelf()) continue;
        const Ref<ListItem_Chat> line = row.As<ListItem_Chat>();
        expectLevel(line->_VillainMake, *line->Text_CharName);
    }
}

TEST_F(ChatTest, TheMainScreenShowsWhoHasWhispered) {
    // Looks the rows up anew for each check, since the next line can change which row is the last.
    const auto rows = [&] {
        return screen->MiniChattingUIContainer_->Object().GetComponentsInChildren<ListItem_MiniChat>();
    };
    // Without the Received bit the line is one that the player sent, so his own name is shown and
    // not the name in the packet.
    Hear(Channel::Whisper, "임꺽정", "들리오?");
    EXPECT_NE(Plain(rows().Last()->Text_Chatting->GetText()).find("[홍길동] 들리오?"), std::string::npos);
    Hear(Channel::Whisper, "임꺽정", "들립니다", ChatDetail::Received);
    EXPECT_NE(Plain(rows().Last()->Text_Chatting->GetText()).find("[임꺽정] 들립니다"), std::string::npos);
}

TEST_F(ChatTest, WithoutAPictureOfTheirAuthorLinesAreWider) {
    const auto row = Templates::Make<ListItem_Chat>("ListItem_Chat", canvas);
    row->_f_ImageBg_Width = 60;
    const auto widths = [&] {
        return std::pair(row->Text_CharName->Rectangle().Width(), row->Image_ChatBG->Rectangle().Width());
    };
    const auto [name, ground] = widths();
    // Each state comes twice in a row, since the width must be worked out from the original one
    // and not added to. After two calls with false the row is 60 wider than at first, not 120.
    for (const bool isOn : {false, false, true, true}) { // rows are filled again and again
        row->CharImageOnOff(isOn);
        EXPECT_EQ(widths(), isOn ? std::pair(name, ground) : std::pair(name + 60, ground + 60));
    }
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
        // The rows come oldest first, and each must lie lower than the one before, which here
        // means a smaller Y. A value of 0 stands for no row so far.
        EXPECT_TRUE(below == 0 || row->Object().Position().Y < below);
        below = row->Object().Position().Y;
    }
    EXPECT_EQ(shown, "3456");
    EXPECT_EQ(mini->canvasGroup->Alpha(), 1);
    // Five seconds without a new line hide the whole container, and the next line brings it back
    // at full opacity.
    App::RunFrames(50, 0.1);
    EXPECT_FALSE(mini->Object().ActiveSelf());
    Hear(Channel::Server, "임꺽정", std::string(100, 'W'));
    EXPECT_EQ(mini->canvasGroup->Alpha(), 1);
    // The long line has no blanks to break at, and two frames let its layout settle. Its box then
    // has to be as high as the wrapped text, or the text would run out of it.
    App::RunFrames(2, 0.1);
    const Text& broken = *mini->Object().GetComponentsInChildren<ListItem_MiniChat>().Last()->Text_Chatting;
    EXPECT_GT(broken.Layout().LineCount(), 1);
    EXPECT_GE(broken.Rectangle().Height(), broken.Layout().Bounds().Height);
}
