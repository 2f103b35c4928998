// Letters and notes: the server's answers, what the player sees, and what he asks for.
#include "ui/social/MailFixture.h"

#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/Notices.h"
#include "game/records/MailData.h"
#include "game/state/Mailbox.h"
#include "protocol/Limits.h"
#include "protocol/Social.h"
#include "protocol/enums/PeopleActions.h"
#include "tables/ResultCodes.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/social/PostRow.h"
#include "ui/social/UICon_Mail.h"

using MailTest = MailFixture;

// Follows letters from the list to the bag. The answer to a taking names no letter, only a type
// and a result, so the mailbox has to remember which one was asked for, and a second request has
// to wait until the first is answered.
TEST_F(MailTest, GiftsAreTaken) {
    Sent().Clear();
    UICon_Mail& window = Open();
    // The result isn't used. The call stands for the expectation that opening the window has asked
    // for the list.
    Sent<CP_Mail_List>();
    ReceiveMails(3);
    App::RunFrames(2);
    EXPECT_EQ(CountShown(window.InfinitScroll_Mail), 3);
    const Ref<ListItem_Mail> row = RowAt<ListItem_Mail>(window.InfinitScroll_Mail, 0);
    // One digit for each icon place of the row. Each letter has coins in place 0, nothing in 1, a
    // potion in 2 and an item that is in no table in 3. The last has no icon, hence "1010".
    std::string icons;
    for (const Ref<ItemIcon_New>& icon : row->ItemIcon) icons += IsShown(icon) ? '1' : '0';
    EXPECT_EQ(icons, "1010");

    ASSERT_TRUE(Tap(row->Object().FindBelow("Button_Gain")));
    EXPECT_EQ(Sent<CP_Mail>().m_NoteUnique, 1u);
    window.MailGain(2); // the answer to the first request could be taken for this one's
    EXPECT_TRUE(Sent().Empty());
    AnswerMail(MailTaking::One, ENUM_ALL_ERROR_MAIL_INVENTORY); // the letter stays until the bag has room
    EXPECT_EQ(Mailbox::Own().dicMail.Count(), 3);
    // No new request was made since the full bag. The failed answer must leave the asked letter
    // remembered, so that this success can still take it off the list.
    AnswerMail(MailTaking::One);
    EXPECT_EQ(Mailbox::Own().dicMail.Count(), 2);
    // Allowed now, because the request before has been answered with success.
    window.MailGain(2);
    AnswerMail(MailTaking::One, ENUM_ALL_ERROR_MAIL_FAIL); // the letter is gone
    EXPECT_EQ(Mailbox::Own().dicMail.Count(), 1);
}

// The next letter moves up to the same place.
TEST_F(MailTest, GiftsAreTakenAsQuicklyAsTheButtonIsPressed) {
    UICon_Mail& window = Open();
    ReceiveMails(3);
    Pass(1);
    const Ref<ListItem_Mail> row = RowAt<ListItem_Mail>(window.InfinitScroll_Mail, 0);
    // The point is worked out once and tapped three times. The taps go to a place on the screen
    // and not to a row, so each one hits whatever letter has moved up there.
    const Vector2 point = MiddleOf(*row->Object().FindBelow("Button_Gain"));
    for (const int left : {2, 1, 0}) {
        Input::Tap(point);
        Pass(0.1);
        AnswerMail(MailTaking::One);
        // Without an end to the open request, the next tap would come while the window still waits
        // for an answer.
        Requests::EndAll(RequestEnd::Answered);
        Pass(0.1);
        EXPECT_EQ(Mailbox::Own().dicMail.Count(), left);
    }
}

// A full list may mean that the server holds more letters. Emptying it, all at once or one by one,
// therefore has to lead to a new request for the list.
TEST_F(MailTest, MoreLettersThanOneListHoldsAreAskedForAgain) {
    UICon_Mail& window = Open();
    ReceiveMails(Limits::Letters);
    Forget();
    // Opening the window has already asked for the list. The wait comes before the tap, so that
    // the list can be asked for again as soon as the answer arrives.
    WaitToAskAgain();
    ASSERT_TRUE(Tap(&window.Button_Type1_AllGain->Object()));
    EXPECT_EQ(Sent<CP_Mail>().m_iType, MailTaking::All);
    Requests::EndAll(RequestEnd::Answered);
    AnswerMail(MailTaking::All);
    Sent<CP_Mail_List>();
    EXPECT_TRUE(Mailbox::Own().dicMail.Empty());
    // With no letters left there is nothing to take, so the button must not react.
    EXPECT_FALSE(window.Button_Type1_AllGain->TakesTouches);

    // Letters that are taken one by one also leave room for the next ones.
    WaitToAskAgain();
    ReceiveMails(Limits::Letters);
    for (uint32_t unique = 1; unique <= Limits::Letters; ++unique) {
        EXPECT_TRUE(Mailbox::Own().IsListed(MailTab::Mail));
        // Sets the remembered letter directly in place of a press on its row. The answer that
        // follows then removes exactly this one.
        Mailbox::Own().AskedLetter = unique;
        AnswerMail(MailTaking::One);
    }
    // Once the last letter of the full list is gone, the tab waits for a new list, and the passing
    // of time is enough to have it asked for.
    EXPECT_TRUE(Mailbox::Own().Waits(MailTab::Mail));
    Forget();
    WaitToAskAgain();
    Sent<CP_Mail_List>();
}

TEST_F(MailTest, RowsTellHowLongTheyStay) {
    UICon_Mail& window = Open();
    // At most two units are shown, smaller ones are dropped and a unit of zero is left out. 3
    // days, 4 hours and 300 seconds lose the 5 minutes, while Hour - 55 is 3545 seconds, or 59
    // minutes and 5 seconds. Less than a full day is red.
    const struct {
        uint32_t Left;
        const char* Text;
        bool IsRed;
    } cases[] = {{3 * Day + 4 * Hour + 300, "3일 4시간 남음", false},
                 {Day, "1일 남음", false},
                 {Day - 1, "23시간 59분 남음", true},
                 {Hour - 55, "59분 5초 남음", true}};
    for (const auto& one : cases) {
        ReceiveMails(1, Now() + one.Left);
        const Ref<Text> label = RowAt<ListItem_Mail>(window.InfinitScroll_Mail, 0)->Text_Time;
        EXPECT_EQ(label->GetText(), one.Text);
        // Red is told by the missing green part of the colour.
        EXPECT_EQ(label->GetColor().G == 0, one.IsRed);
    }
    // The last case left Hour - 55 seconds, so this goes one second past the end. The frames after
    // it give the window time to drop the letter by itself, without news from the server.
    Clock::Advance(Hour - 54);
    App::RunFrames(12, 0.1);
    EXPECT_EQ(CountShown(window.InfinitScroll_Mail), 0);
    EXPECT_TRUE(Mailbox::Own().dicMail.Empty());
    EXPECT_TRUE(IsShown(window._Obj_NoneMail));
    // The limit is this very second, which already counts as over, so neither letter is kept.
    ReceiveMails(2, Now());
    App::RunFrames(2);
    EXPECT_TRUE(Mailbox::Own().dicMail.Empty());
}

TEST_F(MailTest, WhatComesRightAfterAListIsListedSoon) {
    UICon_Mail& window = Open();
    window.ClickTab(MailTab::Note);
    ReceiveNotes(3);
    Forget();
    Notices::BadgeSync(BadgeNews::NewNote); // a note has come, but it's too early to ask for the list again
    window.ClickBack();                     // shows the notes that the client knows already
    EXPECT_TRUE(Sent().Empty());
    // No click follows. The news that came too early is remembered and leads to the request once
    // the time has passed.
    WaitToAskAgain();
    Sent<CP_Note_List>();
    ReceiveNotes(4);
    Forget();
    WaitToAskAgain();
    // The new list has settled the news, so waiting longer asks for nothing more.
    EXPECT_TRUE(Sent().Empty());

    // While a note is open, news doesn't ask for the list. Going back to the list does, and at
    // once, since enough time has passed.
    ReadNote(2);
    Notices::BadgeSync(BadgeNews::NewNote);
    EXPECT_TRUE(Sent().Empty());
    window.ClickBack();
    Sent<CP_Note_List>();
}

TEST_F(MailTest, ANoteIsReadAsAWhole) {
    UICon_Mail& window = Open();
    Forget();
    window.ClickTab(MailTab::Note);
    Sent<CP_Note_List>();
    ReceiveNotes(3);
    App::RunFrames(2);
    // The first note arrives as read already, so its button is off, while the second one's can be
    // tapped.
    EXPECT_FALSE(RowAt<ListItem_Note>(window.InfinitScroll_Note, 0)->Button_Read->TakesTouches);
    // The row has a single line, so the line break in the note's text is shown as a space.
    EXPECT_EQ(RowAt<ListItem_Note>(window.InfinitScroll_Note, 0)->Text_Content->GetText(), "안녕 하세요");
    Forget();
    ASSERT_TRUE(Tap(&RowAt<ListItem_Note>(window.InfinitScroll_Note, 1)->Button_Read->Object()));
    EXPECT_EQ(Sent<CP_Note_Read>().m_NoteUnique, 2u);
    ReadNote(2);
    App::RunFrames(2);
    EXPECT_TRUE(IsShown(window.NoteReadContainer));
    EXPECT_EQ(window.Input_OnlyRead->GetText(), "전체 내용");
    // Only the start of the date is compared, so both 2023-11-14 and 2023-11-15 would pass.
    EXPECT_TRUE(window.Text_SendTime->GetText().find("2023-11-1") != std::string::npos)
        << window.Text_SendTime->GetText();
}

TEST_F(MailTest, TheUnreadNotesAreReadTogether) {
    UICon_Mail& window = OpenNotes(3);
    ReadNote(2);
    window.ClickBack();
    Forget();
    window.ClickAllNoteRead();
    const auto all = Sent<CP_NOTE_READ_ALOT>();
    // Of three notes, the first came as read and the second has just been opened. That leaves
    // number 3, and the 0 after it shows that nothing else was put in.
    EXPECT_EQ(all.m_NoteUnique[0], 3u);
    EXPECT_EQ(all.m_NoteUnique[1], 0u);
    // Even an answer that tells of a failure must not bring note 3 back among the unread ones.
    ReadNote(2, ENUM_ALL_ERROR_FAILED);
    window.ClickAllNoteRead(); // there is no unread note left
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(MailTest, ANoteThatWasReadCanBeDeleted) {
    UICon_Mail& window = OpenNotes(3);
    ReadNote(2);
    window.ClickDel();
    EXPECT_EQ(Sent<CP_NoteDel>().m_NoteUnique, 2u);
    // The answer names no note, so the one that was open when its deletion was asked for has to
    // go.
    Arrives(SP_NoteDel());
    EXPECT_EQ(Mailbox::Own().dicNote.Count(), 2);
    EXPECT_TRUE(IsShown(window.NoteContainer) && !IsShown(window.NoteReadContainer));
    // An answer for a note that is no longer in the mailbox must not open the reading view.
    ReadNote(2); // this note is gone
    EXPECT_TRUE(IsShown(window.NoteContainer));
}

TEST_F(MailTest, WhoHasWrittenCanBeBlockedOrAnswered) {
    UICon_Mail& window = OpenNotes(1);
    ReadNote(1);
    App::RunFrames(2);
    ASSERT_TRUE(window.Button_Type1_Block->TakesTouches);
    SP_UserBlock blocked;
    blocked.m_iType = BlockAction::Block;
    // This number occurs in no note. The notes here carry the sender's name alone, so the button
    // has to recognise him by that.
    blocked.m_UserBlock.uCUnique = 9;
    blocked.m_UserBlock.m_wszName = "임꺽정";
    Arrives(blocked);
    EXPECT_FALSE(window.Button_Type1_Block->TakesTouches);
    window.ClickReply();
    EXPECT_EQ(window.InputContainer_Receiver->GetText(), "임꺽정");
    constexpr const char* LikeATag = "<청석골"; // labels hide a character in such a name
    Mailbox::Own().dicNote[1]->m_wszSendName = LikeATag;
    // Opens the note again, so that the window takes up the changed name. The reply then has to
    // use the name from the note and not the text of a label.
    ReadNote(1);
    window.ClickReply();
    EXPECT_EQ(window.InputContainer_Receiver->GetText(), LikeATag);
}

TEST_F(MailTest, ANoteToTheClanCostsMore) {
    constexpr int ToOne = 2000;
    UICon_Mail& window = Open();
    // Enough for a note at 2,000 but not for one at 20,000, so the choice of receiver alone
    // decides whether the player can pay.
    Game().money = 15000;
    window.ClickTab(MailTab::NoteWriting);
    window.ClickNoteReceiverType(CP_Note_Send::ToOwnClan); // the player has no clan
    EXPECT_EQ(window.NoteSendCost, ToOne);
    JoinClan("청석골");
    window.ClickNoteReceiverType(CP_Note_Send::ToOtherClan); // this note only goes to the other clan's elders
    EXPECT_EQ(window.NoteSendCost, ToOne);
    window.ClickNoteReceiverType(CP_Note_Send::ToOwnClan);
    EXPECT_EQ(window.InputContainer_Receiver->GetText(), "청석골");
    EXPECT_EQ(window.Text_CostCoin->GetText(), "20,000");
    EXPECT_EQ(window.Text_CostCoin->GetColor().G, 0) << "there isn't as much";
    EXPECT_TRUE(window.Button_Send->IsPale());
    Game().money = 20000;
    // Setting the money tells nobody. The window looks at the price again only after this news.
    News::Tell(Refresh::Coins);
    EXPECT_FALSE(window.Button_Send->IsPale());
}

TEST_F(MailTest, ANoteNeedsAReceiverATitleAndAText) {
    UICon_Mail& window = Open();
    Game().money = 15000;
    JoinClan("청석골");
    window.ClickTab(MailTab::NoteWriting);
    std::string longText;
    // Each of these characters takes three bytes in UTF-8, so the text has 915 bytes. The counter
    // has to show 305 characters.
    for (int i = 0; i < 305; ++i) longText += "가";
    window.InputContainer_Content->SetText(longText);
    EXPECT_EQ(window._Text_ReceiverOver->GetText(), "<color=#FF0000>305</color>/300");

    Forget();
    // Each refused case fails for a single reason. The complete one comes last, so its question
    // about the cost is still open when the test agrees to it.
    const struct {
        int Type;
        const char *Receiver, *Title, *Text;
        bool IsAsked;
    } cases[] = {{CP_Note_Send::ToPlayer, "", "제목", "내용", false},
                 {CP_Note_Send::ToPlayer, "임꺽정", "", "내용", false},
                 {CP_Note_Send::ToPlayer, "임꺽정", "제목", "", false},
                 {CP_Note_Send::ToPlayer, "홍길동", "제목", "내용", false},  // to the player himself
                 {CP_Note_Send::ToOwnClan, "청석골", "제목", "내용", false}, // he can't pay for this
                 {CP_Note_Send::ToPlayer, "임꺽정", "제목", "내용", true}};
    for (const auto& one : cases) {
        // The type goes first, because choosing the player's own clan writes the clan's name into
        // the field for the receiver.
        window.ClickNoteReceiverType(one.Type);
        window.InputContainer_Receiver->SetText(one.Receiver);
        window.InputContainer_Title->SetText(one.Title);
        window.InputContainer_Content->SetText(one.Text);
        window.ClickSend();
        App::RunFrames(5);
        EXPECT_EQ(manager->CheckUIActive(enum_UICon::UICon_Confirm_Cost), one.IsAsked) << one.Receiver;
    }
    Agree(enum_UICon::UICon_Confirm_Cost);
    EXPECT_EQ(Sent<CP_Note_Send>().m_wszName, "임꺽정");
    Arrives(SP_Note_Send());
    // The fields are cleared when the server has accepted the note.
    EXPECT_EQ(window.InputContainer_Title->GetText(), "");
}
