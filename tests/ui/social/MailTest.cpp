// Mail and notes, from the server's answers to what the player sees and asks for.
#include "ui/social/SocialFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "game/Notices.h"
#include "game/records/MailData.h"
#include "game/records/Social.h"
#include "game/state/Mailbox.h"
#include "protocol/Limits.h"
#include "protocol/Social.h"
#include "protocol/enums/BlockActions.h"
#include "protocol/enums/PeopleActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/CountDown.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/CostDialogs.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/social/MailUIContainer.h"
#include "ui/social/PostRow.h"
#include "ui/social/UICon_Mail.h"

namespace {
constexpr uint32_t Now = 1'700'000'000, Day = 24 * 3600;

class MailTest : public SocialFixture {
protected:
    void SetUp() override {
        SocialFixture::SetUp();
        process = Game().networkProcess.get();
        potion.iItem_Index = Potion;
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(Potion, &potion);
    }
    UICon_Mail& Open() {
        manager->UIOpen(enum_UICon::UICon_Mail);
        App::RunFrames(5);
        return *manager->Find<UICon_Mail>(enum_UICon::UICon_Mail);
    }
    // Answers free the input; so does this, for the next request.
    void Forget() {
        Requests::EndAll(RequestEnd::Answered);
        Sent().Clear();
    }
    void ReceiveMails(int count, uint32_t limit = Now + 2 * Day) {
        SP_Mail_List list;
        for (int i = 0; i < count; ++i) {
            Mail& mail = list.m_MailList[i];
            mail.m_MailUnique = i + 1;
            mail.m_wszSendName = fmt::format("보낸이{}", i + 1);
            mail.m_dwLimitTime = limit;
            mail.m_byType[0] = static_cast<uint8_t>(enum_CoinType::Coin);
            mail.m_dwVar1[0] = 500;
            mail.m_byType[2] = mail.m_byType[3] = static_cast<uint8_t>(enum_CoinType::Item);
            mail.m_dwVar1[2] = Potion;
            mail.m_dwVar1[3] = 9999; // no such item
        }
        Arrives(list);
    }
    void ReceiveNotes(int count) {
        SP_Note_List list;
        for (int i = 0; i < count; ++i) {
            NoteList& note = list.m_NoteList[i];
            note.m_NoteUnique = i + 1;
            note.m_wszComment = "안녕\n하세요";
            note.m_wszSendName = "임꺽정";
            note.m_wszTitle = fmt::format("제목{}", i + 1);
            note.m_dwLimitTime = Now + 30 * Day;
            note.m_byRead = i == 0;
        }
        Arrives(list);
    }
    void AnswerMail(int type, int result = 0) {
        SP_Mail answer;
        answer.m_iType = type;
        answer.m_iResult = result;
        Arrives(answer);
    }
    UICon_Mail& OpenNotes(int count) {
        UICon_Mail& window = Open();
        window.ClickTab(MailTab::Note);
        ReceiveNotes(count);
        Forget();
        return window;
    }
    static void ReadNote(int unique, int result = SUCCESS) {
        SP_Note_Read answer;
        answer.m_iResult = result;
        answer.m_NoteUnique = unique;
        answer.m_wszComment = "전체 내용";
        Arrives(answer);
    }

    NetworkProcess* process = nullptr;
    _TextData_ItemInfo_New potion;
};
} // namespace

TEST_F(MailTest, GiftsAreTaken) {
    Sent().Clear();
    UICon_Mail& window = Open();
    Sent<CP_Mail_List>();
    ReceiveMails(3);
    App::RunFrames(2);
    EXPECT_EQ(CountShown(window.InfinitScroll_Mail), 3);
    const Ref<ListItem_Mail> row = RowAt<ListItem_Mail>(window.InfinitScroll_Mail, 0);
    std::string icons;
    for (const Ref<ItemIcon_New>& icon : row->ItemIcon) icons += IsShown(icon) ? '1' : '0';
    EXPECT_EQ(icons, "1010");

    ASSERT_TRUE(Tap(row->Object().FindBelow("Button_Gain")));
    EXPECT_EQ(Sent<CP_Mail>().m_NoteUnique, 1u);
    window.MailGain(2); // the answer would be taken for its own
    EXPECT_TRUE(Sent().Empty());
    AnswerMail(MailTaking::One, ENUM_ALL_ERROR_MAIL_INVENTORY); // stays until there is room
    EXPECT_EQ(Mailbox::Own().dicMail.Count(), 3);
    AnswerMail(MailTaking::One);
    EXPECT_EQ(Mailbox::Own().dicMail.Count(), 2);
    window.MailGain(2);
    AnswerMail(MailTaking::One, ENUM_ALL_ERROR_MAIL_FAIL); // is gone
    EXPECT_EQ(Mailbox::Own().dicMail.Count(), 1);
}

TEST_F(MailTest, MoreLettersThanOneListHoldsAreAskedForAgain) {
    UICon_Mail& window = Open();
    ReceiveMails(Limits::Letters);
    Forget();
    App::RunFrames(40, 0.1); // until it may ask again
    ASSERT_TRUE(Tap(&window.Button_Type1_AllGain->Object()));
    EXPECT_EQ(Sent<CP_Mail>().m_iType, MailTaking::All);
    Requests::EndAll(RequestEnd::Answered);
    AnswerMail(MailTaking::All);
    Sent<CP_Mail_List>();
    EXPECT_TRUE(Mailbox::Own().dicMail.Empty());
    EXPECT_FALSE(window.Button_Type1_AllGain->TakesTouches);

    // Also when they are taken one by one.
    App::RunFrames(40, 0.1);
    ReceiveMails(Limits::Letters);
    for (uint32_t unique = 1; unique <= Limits::Letters; ++unique) {
        EXPECT_TRUE(Mailbox::Own().IsListed(MailTab::Mail));
        Mailbox::Own().AskedLetter = unique;
        AnswerMail(MailTaking::One);
    }
    EXPECT_TRUE(Mailbox::Own().Waits(MailTab::Mail));
    Forget();
    App::RunFrames(40, 0.1);
    Sent<CP_Mail_List>();
}

TEST_F(MailTest, RowsTellHowLongTheyStay) {
    UICon_Mail& window = Open();
    const struct {
        uint32_t Left;
        const char* Text;
        bool IsRed;
    } cases[] = {{3 * Day + 4 * 3600 + 300, "3일 4시간 남음", false},
                 {Day, "1일 남음", false},
                 {Day - 1, "23시간 59분 남음", true},
                 {3545, "59분 5초 남음", true}};
    for (const auto& one : cases) {
        ReceiveMails(1, Now + one.Left);
        const Ref<Text> label = RowAt<ListItem_Mail>(window.InfinitScroll_Mail, 0)->Text_Time;
        EXPECT_EQ(label->GetText(), one.Text);
        EXPECT_EQ(label->GetColor().G == 0, one.IsRed);
    }
    Clock::Advance(3546);
    App::RunFrames(12, 0.1);
    EXPECT_EQ(CountShown(window.InfinitScroll_Mail), 0);
    EXPECT_TRUE(Mailbox::Own().dicMail.Empty());
    EXPECT_TRUE(IsShown(window._Obj_NoneMail));
    ReceiveMails(2, Now);
    App::RunFrames(2);
    EXPECT_TRUE(Mailbox::Own().dicMail.Empty());
}

TEST_F(MailTest, WhatComesRightAfterAListIsListedSoon) {
    UICon_Mail& window = Open();
    window.ClickTab(MailTab::Note);
    ReceiveNotes(3);
    Forget();
    Notices::BadgeSync(BadgeNews::NewNote); // a note has come, too early for another list
    window.ClickBack();                     // which shows those that are known
    EXPECT_TRUE(Sent().Empty());
    App::RunFrames(40, 0.1);
    Sent<CP_Note_List>();
    ReceiveNotes(4);
    Forget();
    App::RunFrames(40, 0.1);
    EXPECT_TRUE(Sent().Empty());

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
    EXPECT_FALSE(RowAt<ListItem_Note>(window.InfinitScroll_Note, 0)->Button_Read->TakesTouches);
    EXPECT_EQ(RowAt<ListItem_Note>(window.InfinitScroll_Note, 0)->Text_Content->GetText(), "안녕 하세요");
    Forget();
    ASSERT_TRUE(Tap(&RowAt<ListItem_Note>(window.InfinitScroll_Note, 1)->Button_Read->Object()));
    EXPECT_EQ(Sent<CP_Note_Read>().m_NoteUnique, 2u);
    ReadNote(2);
    App::RunFrames(2);
    EXPECT_TRUE(IsShown(window.NoteReadContainer));
    EXPECT_EQ(window.Input_OnlyRead->GetText(), "전체 내용");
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
    EXPECT_EQ(all.m_NoteUnique[0], 3u);
    EXPECT_EQ(all.m_NoteUnique[1], 0u);
    ReadNote(2, ENUM_ALL_ERROR_FAILED);
    window.ClickAllNoteRead(); // nothing is left
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(MailTest, ANoteThatWasReadCanBeDeleted) {
    UICon_Mail& window = OpenNotes(3);
    ReadNote(2);
    window.ClickDel();
    EXPECT_EQ(Sent<CP_NoteDel>().m_NoteUnique, 2u);
    Arrives(SP_NoteDel());
    EXPECT_EQ(Mailbox::Own().dicNote.Count(), 2);
    EXPECT_TRUE(IsShown(window.NoteContainer) && !IsShown(window.NoteReadContainer));
    ReadNote(2); // which is gone
    EXPECT_TRUE(IsShown(window.NoteContainer));
}

TEST_F(MailTest, WhoHasWrittenCanBeBlockedOrAnswered) {
    UICon_Mail& window = OpenNotes(1);
    ReadNote(1);
    App::RunFrames(2);
    ASSERT_TRUE(window.Button_Type1_Block->TakesTouches);
    SP_UserBlock blocked;
    blocked.m_iType = BlockAction::Block;
    blocked.m_UserBlock.uCUnique = 9;
    blocked.m_UserBlock.m_wszName = "임꺽정";
    Arrives(blocked);
    EXPECT_FALSE(window.Button_Type1_Block->TakesTouches);
    window.ClickReply();
    EXPECT_EQ(window.InputContainer_Receiver->GetText(), "임꺽정");
}

TEST_F(MailTest, ANoteToTheClanCostsMore) {
    UICon_Mail& window = Open();
    Game().money = 15000;
    window.ClickTab(MailTab::NoteWriting);
    window.ClickNoteReceiverType(CP_Note_Send::ToOwnClan); // there is none
    EXPECT_EQ(window.NoteSendCost, 2000);
    me->munpaInfo = std::make_shared<MunpaInfo>();
    me->munpaInfo->MunpaUnique = 4;
    me->munpaInfo->MunpaName = "청석골";
    window.ClickNoteReceiverType(CP_Note_Send::ToOtherClan); // only its elders
    EXPECT_EQ(window.NoteSendCost, 2000);
    window.ClickNoteReceiverType(CP_Note_Send::ToOwnClan);
    EXPECT_EQ(window.InputContainer_Receiver->GetText(), "청석골");
    EXPECT_EQ(window.Text_CostCoin->GetText(), "20,000");
    EXPECT_EQ(window.Text_CostCoin->GetColor().G, 0) << "there isn't as much";
}

TEST_F(MailTest, ANoteNeedsAReceiverATitleAndAText) {
    UICon_Mail& window = Open();
    Game().money = 15000;
    me->munpaInfo = std::make_shared<MunpaInfo>();
    me->munpaInfo->MunpaUnique = 4;
    me->munpaInfo->MunpaName = "청석골";
    window.ClickTab(MailTab::NoteWriting);
    std::string longText;
    for (int i = 0; i < 305; ++i) longText += "가";
    window.InputContainer_Content->SetText(longText);
    EXPECT_EQ(window._Text_ReceiverOver->GetText(), "<color=#ff0000>305</color>/300");

    Forget();
    const struct {
        int Type;
        const char *Receiver, *Title, *Text;
        bool IsAsked;
    } cases[] = {{CP_Note_Send::ToPlayer, "", "제목", "내용", false},
                 {CP_Note_Send::ToPlayer, "임꺽정", "", "내용", false},
                 {CP_Note_Send::ToPlayer, "임꺽정", "제목", "", false},
                 {CP_Note_Send::ToPlayer, "홍길동", "제목", "내용", false},  // oneself
                 {CP_Note_Send::ToOwnClan, "청석골", "제목", "내용", false}, // too dear
                 {CP_Note_Send::ToPlayer, "임꺽정", "제목", "내용", true}};
    for (const auto& one : cases) {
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
    EXPECT_EQ(window.InputContainer_Title->GetText(), "");
}

// --- The older window

namespace {
class OlderMailTest : public MailTest {
protected:
    void SetUp() override {
        MailTest::SetUp();
        root = Game().PlayUIManager_ = SceneObject::Create("older")->AddComponent<PlayUIManager>();
        root->ConfirmManager_ = Templates::Make<ConfirmManager>("ConfirmManager", canvas);
        older = root->MailUIContainer_ = Templates::Make<MailUIContainer>("MailUIContainer", canvas);
        older->Open();
    }
    template <typename Row>
    static long Lines(const List<Ref<Row>>& rows) {
        return std::count_if(rows.begin(), rows.end(), [](const auto& row) { return row->Object().ActiveSelf(); });
    }

    Ref<PlayUIManager> root;
    Ref<MailUIContainer> older;
};
} // namespace

TEST_F(OlderMailTest, LettersAreTaken) {
    ReceiveMails(5);
    EXPECT_EQ(Lines(older->ListItem_Mail_), 5);
    ReceiveMails(2);
    EXPECT_EQ(Lines(older->ListItem_Mail_), 2);
    Forget();
    older->ListItem_Mail_[1]->MailGain();
    EXPECT_EQ(Sent<CP_Mail>().m_NoteUnique, 2u);
    Notices::BadgeSync(BadgeNews::NewMail);
    AnswerMail(MailTaking::One);
    EXPECT_EQ(Lines(older->ListItem_Mail_), 1);
    Forget();
    App::RunFrames(40, 0.1);
    Sent<CP_Mail_List>();
    ReceiveMails(Limits::Letters); // and more than that wait
    Forget();
    older->ClickAllMailGain();
    Sent<CP_Mail>();
    AnswerMail(MailTaking::All);
    Forget();
    App::RunFrames(40, 0.1);
    Sent<CP_Mail_List>();
}

TEST_F(OlderMailTest, LettersAreShownAgainWhenItIsTooSoonToAsk) {
    ReceiveMails(1);
    older->ClickTab(MailTab::Note);
    EXPECT_FALSE(older->ListItem_Mail_[0]->Object().ActiveInHierarchy());
    older->ClickTab(MailTab::Mail);
    EXPECT_TRUE(older->ListItem_Mail_[0]->Object().ActiveInHierarchy());
}

TEST_F(OlderMailTest, AllNotesAreDeletedTogether) {
    older->ClickTab(MailTab::Note);
    ReceiveNotes(2);
    older->ClickAllNoteDelCheck();
    EXPECT_TRUE(IsShown(older->AllDelCheckMark));
    Forget();
    older->ClickAllNoteDel();
    EXPECT_EQ(Sent<CP_NoteDel_Many>().m_NoteUnique[1], 2u);
    SP_NoteDel all;
    all.byType = 1;
    Arrives(all);
    EXPECT_EQ(Lines(older->ListItem_Note_), 0);
}

TEST_F(OlderMailTest, ANoteNeedsAReceiver) {
    older->ClickTab(MailTab::NoteWriting);
    older->ClickSend();
    EXPECT_EQ(root->ConfirmManager_->Text_Content->GetText(), "이름을 입력해주세요.");
}
