// The older chat window: its lines, how often a player may write, and whispers.
#include "ui/older/OlderScreenTest.h"

#include "engine/Preferences.h"
#include "game/rules/ChatLimits.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Social.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/OlderWindows.h"
#include "protocol/enums/Social.h"
#include "ui/older/chat/ChattingUIContainer.h"

namespace {
// Lines come in as packets, as they would from the server, and NewestLine() reads them back from
// the list on the screen. What the player writes goes through the window's own input field, so
// that its limits and checks apply, and is then looked for among the packets sent.
class OlderChatTest : public OlderScreenTest {
protected:
    static constexpr int Lines = 0; // the tab with the lines
    void SetUp() override {
        OlderScreenTest::SetUp();
        // The player needs a number that differs from 7 and 8, which the tests give to those he
        // whispers to.
        me->unique = 70;
    }
    ChattingUIContainer& Open() { return Show(root->ChattingUIContainer_, "ChatOpen"); }
    static void Hear(const std::string& name, const std::string& text, enum_ChatType channel = enum_ChatType::Server) {
        SP_Chat packet;
        packet.uDetail = ToInt(channel);
        packet.Name = name;
        packet.Msg = text;
        Arrives(packet);
        // The window needs frames to list a new line. With these, callers can look at it as soon
        // as Hear() returns.
        App::RunFrames(2);
    }
    static void Say(ChattingUIContainer& window, const std::string& text) {
        window.InputBg->SetText(text);
        window.SendChat();
    }
    // The newest line is the last child of the list. If that child is inactive, nothing is shown
    // and the result is empty, as after a filter has hidden the line.
    std::string NewestLine() {
        const Ref<SceneObject>& list = root->ChattingUIContainer_->RectTransform_Chat;
        const Ref<SceneObject> last = list->Child(list->ChildCount() - 1);
        return last->ActiveSelf() ? last->GetComponent<ListItem_Chatting>()->Text_Chatting->GetText() : "";
    }
};
} // namespace

TEST_F(OlderChatTest, ShowsWhatIsSaidAndOffersItsWriter) {
    ChattingUIContainer& window = Open();
    Hear("임꺽정", "안녕");
    EXPECT_NE(NewestLine().find("안녕"), std::string::npos) << NewestLine();
    const Ref<SceneObject>& list = window.RectTransform_Chat;
    ASSERT_TRUE(Tap(list->Child(list->ChildCount() - 1)->GetComponent<ListItem_Chatting>()->NameArea));
    EXPECT_TRUE(window.bChatNameClickedCon());
    window.ClickFriend();
    EXPECT_EQ(Sent<CP_Friend>().m_wszName.Text(), "임꺽정");

    // The newer window keeps its settings under similar names. They must stay as they are.
    Preferences().SetText("ChatTypeCheck_1", "preset");
    window.OptionOpen();
    // One click turns the filter off. After OptionConfirm it also applies to the line that is
    // already listed, so none is left to see.
    window.FilterBtnClick(0); // 전체, where he has written
    window.OptionConfirm();
    EXPECT_EQ(NewestLine(), "");
    EXPECT_EQ(Preferences().GetText("ChatTypeCheck_1"), "preset");
}

TEST_F(OlderChatTest, WhispersElsewhereHaveNoMenu) {
    ChattingUIContainer& window = Open();
    Templates::SetLayout("Test", "ChatListItem\n  NameArea size=200,40\n");
    const auto row = Templates::Make<ChatListItem>("Test", canvas);
    // The whisper has to come first: a line from the server opens the menu, and it would still be
    // open when the whisper is checked.
    for (const auto channel : {enum_ChatType::Whisper, enum_ChatType::Server}) {
        Hear("임꺽정", "안녕", channel);
        // A row finds its line by the key in dicChat, and the last key belongs to the line just
        // heard.
        row->ChatDicKey = Game().dicChat.Keys().Last();
        row->ChatNameClick();
        EXPECT_EQ(window.bChatNameClickedCon(), channel == enum_ChatType::Server);
    }
}

TEST_F(OlderChatTest, AlliesInASiegeAreHeardToo) {
    Open();
    Hear("임꺽정", "성벽으로", enum_ChatType::Castle);
    // The line is marked with the name of its channel, which is looked for here in place of the
    // text itself.
    EXPECT_NE(NewestLine().find("점령전"), std::string::npos) << NewestLine();
}

TEST_F(OlderChatTest, TheLuckOfOthersIsToldToo) {
    Open();
    SP_Chat_System news;
    news.iSystemType = ToInt(enum_SystemMsgType::ItemGet);
    news.uIndex = KnownItem::FeastStone;
    Arrives(news);
    App::RunFrames(2);
    // The item's name is shown with a no-break space, so a search with an ordinary one would find
    // nothing.
    EXPECT_NE(NewestLine().find("잔치\u00A0강화석"), std::string::npos) << NewestLine();
}

TEST_F(OlderChatTest, WhoWritesTooFastHasToWait) {
    ChattingUIContainer& window = Open();
    for (int i = 0; i < ChatLimits::Lines(); ++i) Say(window, "하나");
    EXPECT_EQ(Sent().Count(), ChatLimits::Lines());
    Sent().Clear();
    Say(window, "너무 빠르다");
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(IsShown(window.ChatLimitBg));
    // The countdown is driven by hand in place of waiting. The loop makes one call more than
    // SecondsToWait(), after which lines are sent again.
    for (int i = 0; i <= ChatLimits::SecondsToWait(); ++i) window.ChatLimitRelease();
    Say(window, "이제 된다");
    EXPECT_EQ(Sent<CP_Chat>().Msg.Text(), "이제 된다");
}

// While no one has been chosen, a line written under Whisper is taken for a name, and the server
// is asked for that player's number. Once the number is known, the next line is sent as chat.
TEST_F(OlderChatTest, WhisperingFirstAsksWhoThatIs) {
    ChattingUIContainer& window = Open();
    window.SendSelect(enum_Chat::Whisper);
    Say(window, "임꺽정");
    EXPECT_EQ(Sent<CP_Chat_Whisper>().name.Text(), "임꺽정");
    // The first 0 says that the player was found, and 7 is his number.
    window.GetWhisperUniqueResult(0, 7, "임꺽정");
    Say(window, "들리나");
    EXPECT_EQ(Sent<CP_Chat>().Msg.Text(), "들리나");
}

TEST_F(OlderChatTest, OnlyMembersSpeakToAParty) {
    ChattingUIContainer& window = Open();
    const enum_Chat before = window.ChatType;
    window.SendSelect(enum_Chat::Party);
    EXPECT_FALSE(TakeQuestion().empty());
    EXPECT_EQ(window.ChatType, before) << "there is no party";
    // SendSelect has just refused this, so it is set directly. That is the state of a player whose
    // party has ended since he chose it.
    window.ChatType = enum_Chat::Party;
    Sent().Clear();
    Say(window, "모여라");
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(TakeQuestion().empty());
    EXPECT_EQ(window.InputBg->GetText(), "모여라") << "the line isn't lost";
    window.ClickTab(Lines);
    EXPECT_FALSE(TakeQuestion().empty()) << "he has left it since";
    EXPECT_EQ(window.ChatType, enum_Chat::Party) << "his next line goes to nobody else";
}

// A whisper needs a number and a name that belong together. The answer brings just the number, so
// the window has to remember which name it asked about, and may ask about one at a time.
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
    // The answer belongs to 임꺽정, the name asked about, and not to 일지매, who is still in the input
    // field.
    Arrives(found);

    Game().networkMain->SendGetWhisperUnique("일지매");
    window.ClickChatName(Game().dicChat.Keys().Last());
    ASSERT_TRUE(window.bChatNameClickedCon());
    window.ClickWhisper(); // to 장길산; that is refused, since the answer about 일지매 is still missing
    // The refused request must leave both the number and the name as they were. If one of them
    // changed, the window would show one player and write to another.
    EXPECT_EQ(window.uWhisperCharUnique, 7u);
    EXPECT_EQ(window.strWhisperName, "임꺽정");

    // The player has turned to another channel by the time the answer comes. It still takes him
    // back to whispering, now with the new number and name.
    window.SendSelect(enum_Chat::Normal);
    found.charUnique = 8;
    Arrives(found);
    EXPECT_EQ(window.ChatType, enum_Chat::Whisper);
    EXPECT_EQ(window.uWhisperCharUnique, 8u);
    EXPECT_EQ(window.strWhisperName, "일지매");
}
