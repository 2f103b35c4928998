// The settings of the chat: own filters, and players of whom nothing is read.
#include "ui/social/PeopleFixture.h"

#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "protocol/Social.h"
#include "protocol/enums/BlockActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ProhibitedWordsList.h"
#include "ui/chat/ChatSetting.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/social/ChatCon_SettingCon.h"

namespace {
// Adds nothing to the fixture; it gives the tests of blocked players a suite name of their own.
class ChatSettingsTest : public PeopleFixture {};

// The page of the player's own filters, with three of them.
class ChatFiltersTest : public PeopleFixture {
protected:
    // These are places in Lst_CheckMark, not values of enum_ChatType, so they have to follow the
    // order of the switches on the page.
    enum Switch { ServerSwitch = 1, WorldSwitch = 3 }; // for channels

    void SetUp() override {
        PeopleFixture::SetUp();
        chat = Open<UICon_Chat>(enum_UICon::UICon_Chat);
        // Empties each slot first, since the page must start without filters for the two checks
        // below to hold.
        for (int slot = 0; slot < CustumChatSetting::Most; ++slot) chat->Own(slot).Clear();
        chat->ClickOption();
        App::RunFrames(3);
        page = chat->ChatCon_SettingCon_->_chatCon_Setting_Add_ChatType;
        EXPECT_FALSE(IsShown(page->_obj_CustumSetting));
        EXPECT_FALSE(IsShown(page->Obj_Tab[1])) << "one can only be added behind the others";
        // Each tap fills the next free slot, so the order matters: slot 2 can't be made before
        // slot 1. Afterwards the third filter is the chosen one, and the tests rely on that.
        for (int slot = 0; slot < CustumChatSetting::Most; ++slot) ASSERT_TRUE(Tap(page->Obj_Tab[slot]));
    }
    // The filters are deleted through the page, so this has to happen before the base class cleans
    // up.
    void TearDown() override {
        while (!page->IsEmpty()) page->ClickDelete(); // they would be kept for the next start
        PeopleFixture::TearDown();
    }
    // Types the name and confirms it. A refused name leaves the filter as it was, so the result
    // has to be checked by the caller.
    void Rename(const std::string& name) {
        page->_inputField_TapName->SetText(name);
        page->ClickNameChange();
    }

    Ref<UICon_Chat> chat;
    Ref<ChatCon_Setting_Add_ChatType> page;
};
} // namespace

TEST_F(ChatFiltersTest, AFilterHidesChannels) {
    ASSERT_TRUE(Tap(&page->Lst_CheckMark[ServerSwitch]->Object()));
    EXPECT_FALSE(chat->Own(2).Shows(enum_ChatType::Server));
    // The switches act one by one: this tap hides a second channel of the same filter.
    ASSERT_TRUE(Tap(&page->Lst_CheckMark[WorldSwitch]->Object()));
    EXPECT_FALSE(chat->Own(2).Shows(enum_ChatType::World));
}

TEST_F(ChatFiltersTest, AFilterKeepsItsNameUntilThereIsAGoodOne) {
    EXPECT_EQ(page->Text_SettingName[2]->GetText(), "필터 3");
    // The table is shared, so the forbidden word stays in it for one attempt only; otherwise it
    // could spoil later names.
    List<std::string>& forbidden = TextDataHolder::GetTextData_ProhibitedWordsList().m_listTextData_ProhibitedWords;
    forbidden = {"바보"};
    // Holds the forbidden word behind another syllable, so a comparison of whole names wouldn't
    // catch it.
    Rename("왕바보");
    forbidden.Clear();
    EXPECT_EQ(chat->Own(2)._strName, "필터 3");
    // Nothing is taken over from an empty field, and the page writes the present name into it
    // again.
    Rename("");
    EXPECT_EQ(page->_inputField_TapName->GetText(), "필터 3");
    Rename("사냥");
    EXPECT_EQ(page->Text_SettingName[2]->GetText(), "사냥");
}

TEST_F(ChatFiltersTest, ThoseBehindADeletedFilterMoveUp) {
    ASSERT_TRUE(Tap(&page->Lst_CheckMark[ServerSwitch]->Object())); // of the third
    Rename("사냥");
    page->ClickMainTap(0);
    page->ClickDelete();
    // With the first filter gone, the second is in slot 0 under its old name, not renumbered to 1,
    // and the renamed third is in slot 1.
    EXPECT_EQ(page->Text_SettingName[0]->GetText() + page->Text_SettingName[1]->GetText(), "필터 2사냥");
    // Switches move with their filter: the channel was hidden in slot 2 and is now hidden in slot
    // 1.
    EXPECT_FALSE(chat->Own(1).Shows(enum_ChatType::Server));
    EXPECT_FALSE(chat->Own(2)._bIsOn);
    page->ClickMainTap(1);
    page->ClickDelete();
    // Works without choosing a tab, because the page turns to the filter that is left.
    page->ClickDelete();
    EXPECT_TRUE(page->IsEmpty());
}

TEST_F(ChatSettingsTest, BlockedPlayersInTheChat) {
    for (uint32_t i = 1; i <= 2; ++i) BlockOne(i, fmt::format("도둑{}", i));
    UICon_Chat& chat = *Open<UICon_Chat>(enum_UICon::UICon_Chat);
    chat.ClickCustum();
    ChatCon_Setting_BlackListCon& page = *chat.ChatCon_SettingCon_->_chatCon_Setting_BlackListCon;
    EXPECT_EQ(page.Text_BlockCnt->GetText(), "차단 ( 2 / 20 )");
    Sent().Clear();
    // Nothing may still be waiting for an answer when the release is clicked.
    Requests::EndAll(RequestEnd::Answered);
    page._infinitScroll->list_ListItem[1].As<ListItem_ChatCon_Setting_BlackList>()->ClickBlockRelease();
    Sent<CP_UserBlock>();
    SP_UserBlock answer;
    answer.m_iType = BlockAction::Release;
    answer.m_iResult = ENUM_ALL_ERROR_USERBLOCK_NAME; // isn't there any more
    answer.m_UserBlock.m_wszName = "도둑2";
    // The player leaves the list in spite of the error, so the count falls from 2 to 1.
    Arrives(answer);
    EXPECT_EQ(page.Text_BlockCnt->GetText(), "차단 ( 1 / 20 )");

    page.ClickButton_BlockPlayer();
    // Without a name there is nobody to block, so no packet goes out and the box stays usable for
    // the next try.
    page.ClickBlockPlayerConfirm(true);
    EXPECT_TRUE(Sent().Empty());
    page._InputField_AddBlockList->SetText("도둑3");
    page.ClickBlockPlayerConfirm(true);
    EXPECT_EQ(Sent<CP_UserBlock>().m_wszName, "도둑3");
    // The answer is used again, so the error of the release has to be cleared before it reports a
    // block.
    answer = {};
    answer.m_iType = BlockAction::Block;
    answer.m_UserBlock.m_wszName = "도둑3";
    Arrives(answer);
    // The box closes when the server has agreed, and the new player brings the count back to 2.
    EXPECT_FALSE(IsShown(page._obj_AddBlockList));
    EXPECT_EQ(page.Text_BlockCnt->GetText(), "차단 ( 2 / 20 )");
}
