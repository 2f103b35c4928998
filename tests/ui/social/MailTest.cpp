// Mail and notes, from the server's answers to what the player sees and asks for.
#include "ui/ScreenTest.h"

#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "game/Notices.h"
#include "game/records/MailData.h"
#include "game/records/Social.h"
#include "game/state/Mailbox.h"
#include "protocol/Social.h"
#include "protocol/enums/BlockActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/CostDialogs.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/social/MailUIContainer.h"
#include "ui/social/PostRow.h"
#include "ui/social/UICon_Mail.h"

namespace {
constexpr uint32_t Now = 1'700'000'000, Day = 24 * 3600;
constexpr int TakeOne = 1, TakeAll = 2; // CP_Mail::m_iType

class MailTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        process = Game().networkProcess.get();
        potion.iItem_Index = 2001;
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(2001, &potion);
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
            mail.m_dwVar1[2] = 2001;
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
    static int Shown(const Ref<InfinitScroll>& list) {
        int count = 0;
        for (const Ref<ListItem>& row : list->list_ListItem) count += row->Object().ActiveSelf();
        return count;
    }
    template <typename Row>
    static Ref<Row> FirstRow(const Ref<InfinitScroll>& list) {
        return list->list_ListItem[0].As<Row>();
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
    EXPECT_EQ(Shown(window.InfinitScroll_Mail), 3);
    const Ref<ListItem_Mail> row = FirstRow<ListItem_Mail>(window.InfinitScroll_Mail);
    std::string icons;
    for (const Ref<ItemIcon_New>& icon : row->ItemIcon) icons += IsShown(icon) ? '1' : '0';
    EXPECT_EQ(icons, "1010");

    ASSERT_TRUE(Tap(row->Object().FindBelow("Button_Gain")));
    EXPECT_EQ(Sent<CP_Mail>().m_NoteUnique, 1u);
    window.MailGain(2); // the answer would be taken for its own
    EXPECT_TRUE(Sent().Empty());
    AnswerMail(TakeOne, ENUM_ALL_ERROR_MAIL_INVENTORY); // stays until there is room
    EXPECT_EQ(Mailbox::Own().dicMail.Count(), 3);
    AnswerMail(TakeOne);
    EXPECT_EQ(Mailbox::Own().dicMail.Count(), 2);
    window.MailGain(2);
    AnswerMail(TakeOne, ENUM_ALL_ERROR_MAIL_FAIL); // is gone
    EXPECT_EQ(Mailbox::Own().dicMail.Count(), 1);

    // There are more than one list holds.
    App::RunFrames(40, 0.1);
    ReceiveMails(50);
    Forget();
    ASSERT_TRUE(Tap(&window.Button_Type1_AllGain->Object()));
    EXPECT_EQ(Sent<CP_Mail>().m_iType, TakeAll);
    Requests::EndAll(RequestEnd::Answered);
    AnswerMail(TakeAll);
    Sent<CP_Mail_List>();
    EXPECT_TRUE(Mailbox::Own().dicMail.Empty());
    EXPECT_FALSE(window.Button_Type1_AllGain->TakesTouches);

    // Neither are the others forgotten when the letters are taken one by one.
    App::RunFrames(40, 0.1);
    ReceiveMails(50);
    for (uint32_t unique = 1; unique <= 50; ++unique) {
        EXPECT_TRUE(Mailbox::Own().IsListed(MailTab::Mail));
        Mailbox::Own().AskedLetter = unique;
        AnswerMail(TakeOne);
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
        const Ref<Text> label = FirstRow<ListItem_Mail>(window.InfinitScroll_Mail)->Text_Time;
        EXPECT_EQ(label->GetText(), one.Text);
        EXPECT_EQ(label->GetColor().G == 0, one.IsRed);
    }
    Clock::Advance(3546);
    App::RunFrames(12, 0.1);
    EXPECT_EQ(Shown(window.InfinitScroll_Mail), 0);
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

    SP_Note_Read read;
    read.m_NoteUnique = 2;
    Arrives(read);
    Notices::BadgeSync(BadgeNews::NewNote);
    EXPECT_TRUE(Sent().Empty());
    window.ClickBack();
    Sent<CP_Note_List>();
}

TEST_F(MailTest, NotesAreReadAndAnswered) {
    UICon_Mail& window = Open();
    Forget();
    window.ClickTab(MailTab::Note);
    Sent<CP_Note_List>();
    ReceiveNotes(3);
    App::RunFrames(2);
    EXPECT_FALSE(FirstRow<ListItem_Note>(window.InfinitScroll_Note)->Button_Read->TakesTouches);
    EXPECT_EQ(FirstRow<ListItem_Note>(window.InfinitScroll_Note)->Text_Content->GetText(), "안녕 하세요");
    Forget();
    ASSERT_TRUE(Tap(&window.InfinitScroll_Note->list_ListItem[1].As<ListItem_Note>()->Button_Read->Object()));
    EXPECT_EQ(Sent<CP_Note_Read>().m_NoteUnique, 2u);
    SP_Note_Read read;
    read.m_NoteUnique = 2;
    read.m_wszComment = "전체 내용";
    Arrives(read);
    App::RunFrames(2);
    EXPECT_TRUE(IsShown(window.NoteReadContainer));
    EXPECT_EQ(window.Input_OnlyRead->GetText(), "전체 내용");
    EXPECT_TRUE(window.Text_SendTime->GetText().find("2023-11-1") != std::string::npos)
        << window.Text_SendTime->GetText();

    window.ClickBack();
    Forget();
    window.ClickAllNoteRead();
    const auto all = Sent<CP_NOTE_READ_ALOT>();
    EXPECT_EQ(all.m_NoteUnique[0], 3u);
    EXPECT_EQ(all.m_NoteUnique[1], 0u);
    read.m_iResult = 1;
    Arrives(read);
    window.ClickAllNoteRead(); // nothing is left
    EXPECT_TRUE(Sent().Empty());

    read.m_iResult = 0;
    Arrives(read);
    window.ClickDel();
    EXPECT_EQ(Sent<CP_NoteDel>().m_NoteUnique, 2u);
    Arrives(SP_NoteDel());
    EXPECT_EQ(Mailbox::Own().dicNote.Count(), 2);
    EXPECT_TRUE(IsShown(window.NoteContainer) && !IsShown(window.NoteReadContainer));
    Arrives(read); // of one that is gone
    EXPECT_TRUE(IsShown(window.NoteContainer));

    read.m_NoteUnique = 1;
    Arrives(read);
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

TEST_F(MailTest, NotesAreWritten) {
    UICon_Mail& window = Open();
    Game().money = 15000;
    window.ClickTab(MailTab::NoteWriting);
    window.ClickNoteReceiverType(1); // there is no clan
    EXPECT_EQ(window.NoteSendCost, 2000);
    me->munpaInfo = std::make_shared<MunpaInfo>();
    me->munpaInfo->MunpaUnique = 4;
    me->munpaInfo->MunpaName = "청석골";
    window.ClickNoteReceiverType(2); // only its elders
    EXPECT_EQ(window.NoteSendCost, 2000);
    window.ClickNoteReceiverType(1);
    EXPECT_EQ(window.InputContainer_Receiver->GetText(), "청석골");
    EXPECT_EQ(window.Text_CostCoin->GetText(), "20,000");
    EXPECT_EQ(window.Text_CostCoin->GetColor().G, 0);

    std::string longText;
    for (int i = 0; i < 305; ++i) longText += "가";
    window.InputContainer_Content->SetText(longText);
    EXPECT_EQ(window._Text_ReceiverOver->GetText(), "<color=#ff0000>305</color>/300");

    Forget();
    const struct {
        int Type;
        const char *Receiver, *Title, *Text;
        bool IsAsked;
    } cases[] = {{0, "", "제목", "내용", false},       {0, "임꺽정", "", "내용", false},
                 {0, "임꺽정", "제목", "", false},     {0, "홍길동", "제목", "내용", false}, // oneself
                 {1, "청석골", "제목", "내용", false},                                       // too dear
                 {0, "임꺽정", "제목", "내용", true}};
    for (const auto& one : cases) {
        window.ClickNoteReceiverType(one.Type);
        window.InputContainer_Receiver->SetText(one.Receiver);
        window.InputContainer_Title->SetText(one.Title);
        window.InputContainer_Content->SetText(one.Text);
        window.ClickSend();
        App::RunFrames(5);
        EXPECT_EQ(manager->CheckUIActive(enum_UICon::UICon_Confirm_Cost), one.IsAsked) << one.Receiver;
    }
    manager->Find<UICon_ConfirmWin_Cost>(enum_UICon::UICon_Confirm_Cost)->Click_RightBtn();
    EXPECT_EQ(Sent<CP_Note_Send>().m_wszName, "임꺽정");
    Arrives(SP_Note_Send());
    EXPECT_EQ(window.InputContainer_Title->GetText(), "");
}

TEST_F(MailTest, TheOlderWindowDoesTheSame) {
    const Ref<PlayUIManager> root = Game().PlayUIManager_ = SceneObject::Create("older")->AddComponent<PlayUIManager>();
    root->ConfirmManager_ = Templates::Make<ConfirmManager>("ConfirmManager", canvas);
    const auto window = Templates::Make<MailUIContainer>("MailUIContainer", canvas);
    root->MailUIContainer_ = window;
    window->Open();
    auto shown = [](const auto& rows) {
        return std::count_if(rows.begin(), rows.end(), [](const auto& row) { return row->Object().ActiveSelf(); });
    };
    ReceiveMails(5);
    EXPECT_EQ(shown(window->ListItem_Mail_), 5);
    ReceiveMails(2);
    EXPECT_EQ(shown(window->ListItem_Mail_), 2);
    Forget();
    window->ListItem_Mail_[1]->MailGain();
    EXPECT_EQ(Sent<CP_Mail>().m_NoteUnique, 2u);
    Notices::BadgeSync(BadgeNews::NewMail);
    AnswerMail(TakeOne);
    EXPECT_EQ(shown(window->ListItem_Mail_), 1);
    Forget();
    App::RunFrames(40, 0.1);
    Sent<CP_Mail_List>();
    ReceiveMails(50); // and more than that wait
    Forget();
    window->ClickAllMailGain();
    Sent<CP_Mail>();
    AnswerMail(TakeAll);
    Forget();
    App::RunFrames(40, 0.1);
    Sent<CP_Mail_List>();
    ReceiveMails(1);

    window->ClickTab(MailTab::Note);
    EXPECT_FALSE(window->ListItem_Mail_[0]->Object().ActiveInHierarchy());
    window->ClickTab(MailTab::Mail); // too soon to ask again
    EXPECT_TRUE(window->ListItem_Mail_[0]->Object().ActiveInHierarchy());
    window->ClickTab(MailTab::Note);
    ReceiveNotes(2);
    window->ClickAllNoteDelCheck();
    EXPECT_TRUE(IsShown(window->AllDelCheckMark));
    Forget();
    window->ClickAllNoteDel();
    EXPECT_EQ(Sent<CP_NoteDel_Many>().m_NoteUnique[1], 2u);
    SP_NoteDel all;
    all.byType = 1;
    Arrives(all);
    EXPECT_EQ(shown(window->ListItem_Note_), 0);

    window->ClickTab(MailTab::NoteWriting);
    window->ClickSend();
    EXPECT_EQ(root->ConfirmManager_->Text_Content->GetText(), "이름을 입력해주세요.");
    window->Close();
    EXPECT_FALSE(window->Object().ActiveSelf());
}
