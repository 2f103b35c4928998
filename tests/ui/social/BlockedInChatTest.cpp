// The page of the chat that lists blocked players, whose lines aren't shown.
#include "ui/social/PeopleFixture.h"

#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "protocol/Social.h"
#include "protocol/enums/PeopleActions.h"
#include "tables/ResultCodes.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/social/ChatCon_SettingCon.h"

using BlockedInChatTest = PeopleFixture;

// One page and one answer object serve both halves: a release takes the count from 2 to 1, then a
// block takes it back to 2.
TEST_F(BlockedInChatTest, ItsListLosesWhoIsReleasedAndGainsWhoIsBlocked) {
    for (uint32_t i = 1; i <= 2; ++i) BlockOne(i, fmt::format("도둑{}", i));
    UICon_Chat& chat = *Open<UICon_Chat>(enum_UICon::UICon_Chat);
    chat.ClickCustum();
    ChatCon_Setting_BlackListCon& page = *chat.ChatCon_SettingCon_->_chatCon_Setting_BlackListCon;
    EXPECT_EQ(page.Text_BlockCnt->GetText(), "차단 ( 2 / 20 )");
    page._Image_Selected = &RectTransform::Create("Frame", &page.Object())->Object(); // as some layouts have it
    // Rows count from 0, so 1 is the second player. The marker moves under the chosen row, and -1
    // stands for no choice and hides it.
    page.SetSelected(1);
    EXPECT_EQ(page._Image_Selected->Parent().Get(), &page._infinitScroll->list_ListItem[1]->Object());
    EXPECT_TRUE(IsShown(page._Image_Selected));
    page.SetSelected(-1);
    EXPECT_FALSE(IsShown(page._Image_Selected));
    Sent().Clear();
    // Ends the requests that still wait, so the release below starts with none under way.
    Requests::EndAll(RequestEnd::Answered);
    page._infinitScroll->list_ListItem[1].As<ListItem_ChatCon_Setting_BlackList>()->ClickBlockRelease();
    Sent<CP_UserBlock>();
    SP_UserBlock answer;
    answer.m_iType = BlockAction::Release;
    answer.m_iResult = ENUM_ALL_ERROR_USERBLOCK_NAME; // the server doesn't know this player any more
    answer.m_UserBlock.m_wszName = "도둑2";
    // The row goes although the result is an error; otherwise the list would keep a player who
    // can't be released.
    Arrives(answer);
    EXPECT_EQ(page.Text_BlockCnt->GetText(), "차단 ( 1 / 20 )");

    page.ClickButton_BlockPlayer();
    // The name is still empty here, so confirming sends nothing.
    page.ClickBlockPlayerConfirm(true);
    EXPECT_TRUE(Sent().Empty());
    page._InputField_AddBlockList->SetText("도둑3");
    page.ClickBlockPlayerConfirm(true);
    EXPECT_EQ(Sent<CP_UserBlock>().m_wszName, "도둑3");
    // Clears the error and the name left from the release, so the block arrives as a success.
    answer = {};
    answer.m_iType = BlockAction::Block;
    answer.m_UserBlock.m_wszName = "도둑3";
    Arrives(answer);
    EXPECT_FALSE(IsShown(page._obj_AddBlockList));
    EXPECT_EQ(page.Text_BlockCnt->GetText(), "차단 ( 2 / 20 )");
}
