// The player's own filters of the chat: what they hide, their names, and their order.
#include "ui/social/PeopleFixture.h"

#include "engine/Preferences.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Toggle.h"
#include "protocol/Limits.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ProhibitedWordsList.h"
#include "ui/chat/ChatSetting.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/social/ChatCon_SettingCon.h"

namespace {
// Opens the page of the player's own filters, and makes three of them.
class ChatFiltersTest : public PeopleFixture {
protected:
    static constexpr int ServerSwitch = 1; // the place of that channel's switch

    void SetUp() override {
        PeopleFixture::SetUp();
        chat = Open<UICon_Chat>(enum_UICon::UICon_Chat);
        // Filters may be left from earlier, and the checks below need a page without any.
        for (int slot = 0; slot < Limits::ChatFilters; ++slot) chat->Own(slot).Clear();
        chat->ClickOption();
        App::RunFrames(3);
        page = chat->ChatCon_SettingCon_->_chatCon_Setting_Add_ChatType;
        EXPECT_FALSE(IsShown(page->_obj_CustumSetting));
        EXPECT_FALSE(IsShown(page->Obj_Tab[1])) << "one can only be added behind the others";
        // A tap on the first free tab makes a filter, so the taps have to go in order. The last
        // one made stays chosen, which is why the tests work on slot 2 without choosing it.
        for (int slot = 0; slot < Limits::ChatFilters; ++slot) ASSERT_TRUE(Tap(page->Obj_Tab[slot]));
    }
    // Deleting needs the page, so it comes before the base class takes down what it has set up.
    void TearDown() override {
        while (!page->IsEmpty()) page->ClickDelete(); // otherwise the next start would still have them
        PeopleFixture::TearDown();
    }
    // Goes through the input field as a player would; the page may refuse the name, so callers
    // check what became of it.
    void Rename(const std::string& name) {
        page->_inputField_TapName->SetText(name);
        page->ClickNameChange();
    }

    Ref<UICon_Chat> chat;
    Ref<ChatCon_Setting_Add_ChatType> page;
};
} // namespace

TEST_F(ChatFiltersTest, AFilterHidesChannels) {
    // A new filter shows its channels, so one tap hides this one.
    ASSERT_TRUE(Tap(&page->Lst_CheckMark[ServerSwitch]->Object()));
    EXPECT_FALSE(chat->Own(2).Shows(enum_ChatType::Server));
}

TEST_F(ChatFiltersTest, AKeptFilterShowsWhatHasNoSwitch) {
    CustumChatSetting kept("사냥", 2);
    for (const enum_ChatType hidden : {enum_ChatType::Server, enum_ChatType::World})
        kept.Dic_ChatType_Onoff.Set(hidden, false);
    // Both channels are off in the kept filter. Server has a switch on the page and stays hidden,
    // but World has none, so copying turns it on again.
    chat->Own(2).CopySetting(&kept);
    EXPECT_FALSE(chat->Own(2).Shows(enum_ChatType::Server));
    EXPECT_TRUE(chat->Own(2).Shows(enum_ChatType::World)) << "nothing could show it again";
}

TEST_F(ChatFiltersTest, TheNextStartBeginsWithThePresentFilterAsItWasLeft) {
    chat->ClickSettingCon(); // back to the lines
    App::RunFrames(3);
    ASSERT_TRUE(Tap(chat->SubTabCon->FindBelow("Custom3")));
    chat->ClickOption();
    App::RunFrames(3);
    ASSERT_TRUE(Tap(page->Obj_Tab[2]));
    // The filter is already in use when its switch changes. A copy kept from the moment it was
    // chosen would still show the server's lines.
    ASSERT_TRUE(Tap(&page->Lst_CheckMark[ServerSwitch]->Object()));
    // Closing comes before the preferences are read, so that the last state is the one looked at.
    chat->Close();
    const auto kept = ChatSetting::FromJson(Preferences().GetText("LastChatSetting"));
    ASSERT_TRUE(kept);
    EXPECT_FALSE(kept->Shows(enum_ChatType::Server));
    EXPECT_TRUE(kept->Shows(enum_ChatType::World));
}

TEST_F(ChatFiltersTest, OneDeletedDuringAWhisperDoesntComeBack) {
    chat->ClickSettingCon();
    App::RunFrames(3);
    ASSERT_TRUE(Tap(chat->SubTabCon->FindBelow("Custom3")));
    chat->Close();
    // The whisper begins while the third filter was the last in use, and that filter is then
    // deleted.
    chat->OpenAsWisper(SP_Chat_Whisper::Found, 5, "임꺽정");
    chat->ClickOption();
    page->ClickMainTap(2);
    page->ClickDelete();
    chat->Close();
    // If closing wrote the earlier filter back into its slot, it would be on again.
    EXPECT_FALSE(chat->Own(2)._bIsOn);
}

TEST_F(ChatFiltersTest, AFilterKeepsItsNameUntilThereIsAGoodOne) {
    EXPECT_EQ(page->Text_SettingName[2]->GetText(), "필터 3");
    // This is a reference to the table that all code shares, so the word is taken out right after
    // the one attempt.
    List<std::string>& forbidden = TextDataHolder::GetTextData_ProhibitedWordsList().m_listTextData_ProhibitedWords;
    forbidden = {"바보"};
    // The forbidden word is only a part of this name, and that is enough to refuse it.
    Rename("왕바보");
    forbidden.Clear();
    EXPECT_EQ(chat->Own(2)._strName, "필터 3");
    Rename("");
    // An empty name is refused too, and the field gets the old name back.
    EXPECT_EQ(page->_inputField_TapName->GetText(), "필터 3");
    Rename("사냥");
    EXPECT_EQ(page->Text_SettingName[2]->GetText(), "사냥");
}

TEST_F(ChatFiltersTest, ThoseBehindADeletedFilterMoveUp) {
    ASSERT_TRUE(Tap(&page->Lst_CheckMark[ServerSwitch]->Object())); // a switch of the third filter
    Rename("사냥");
    page->ClickMainTap(0);
    page->ClickDelete();
    // Slots 1 and 2 have moved to 0 and 1, each with its name.
    EXPECT_EQ(page->Text_SettingName[0]->GetText() + page->Text_SettingName[1]->GetText(), "필터 2사냥");
    // The hidden channel has moved along with the name, from slot 2 to slot 1.
    EXPECT_FALSE(chat->Own(1).Shows(enum_ChatType::Server));
    EXPECT_FALSE(chat->Own(2)._bIsOn);
    page->ClickMainTap(1);
    page->ClickDelete();
    // No tab is chosen in between: after the last filter is deleted, the page has the remaining
    // one chosen.
    page->ClickDelete();
    EXPECT_TRUE(page->IsEmpty());
}
