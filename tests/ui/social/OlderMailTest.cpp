// The older window of letters and notes.
#include "ui/social/MailFixture.h"

#include "engine/ui/ShowPart.h"
#include "game/Notices.h"
#include "game/state/Mailbox.h"
#include "protocol/Limits.h"
#include "protocol/Social.h"
#include "protocol/enums/PeopleActions.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/social/MailUIContainer.h"
#include "ui/social/PostRow.h"

namespace {
// Runs the older window of letters and notes on the same mailbox and server messages as the
// fixture's other window. SetUp() builds the manager and its dialogs, puts the window into it and
// opens it, so each test starts with the letters shown. The tests then feed in lists and answers,
// count the rows that are active and check what was sent.
class OlderMailTest : public MailFixture {
protected:
    void SetUp() override {
        MailFixture::SetUp();
        root = Game().PlayUIManager_ = SceneObject::Create("older")->AddComponent<PlayUIManager>();
        root->ConfirmManager_ = Templates::Make<ConfirmManager>("ConfirmManager", canvas);
        older = root->MailUIContainer_ = Templates::Make<MailUIContainer>("MailUIContainer", canvas);
        older->Open();
    }
    // Rows are switched off when they aren't needed, so the size of the list says nothing about
    // what is shown.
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
    // A shorter list replaces the longer one, so three of the five rows have to disappear.
    ReceiveMails(2);
    EXPECT_EQ(Lines(older->ListItem_Mail_), 2);
    Forget();
    older->ListItem_Mail_[1]->MailGain();
    EXPECT_EQ(Sent<CP_Mail>().m_NoteUnique, 2u);
    // The news comes too soon after the last request. It is kept until the wait further down,
    // after which the list is asked for without a click.
    Notices::BadgeSync(BadgeNews::NewMail);
    AnswerMail(MailTaking::One);
    EXPECT_EQ(Lines(older->ListItem_Mail_), 1);
    Forget();
    WaitToAskAgain();
    Sent<CP_Mail_List>();
    ReceiveMails(Limits::Letters); // as many as fit into the list, while more are waiting
    Forget();
    older->ClickAllMailGain();
    Sent<CP_Mail>();
    AnswerMail(MailTaking::All);
    Forget();
    WaitToAskAgain();
    Sent<CP_Mail_List>();
}

TEST_F(OlderMailTest, LettersAreShownAgainWhenItIsTooSoonToAsk) {
    ReceiveMails(1);
    older->ClickTab(MailTab::Note);
    // The row is hidden along with its tab, so the whole chain of parents is checked and not just
    // the row.
    EXPECT_FALSE(older->ListItem_Mail_[0]->Object().ActiveInHierarchy());
    // No list arrives after this click. The letter has to come from what the mailbox already
    // holds.
    older->ClickTab(MailTab::Mail);
    EXPECT_TRUE(older->ListItem_Mail_[0]->Object().ActiveInHierarchy());
}

TEST_F(OlderMailTest, AllNotesAreDeletedTogether) {
    older->ClickTab(MailTab::Note);
    ReceiveNotes(2);
    // The box has to be ticked before the button for deleting is pressed.
    older->ClickAllNoteDelCheck();
    EXPECT_TRUE(IsShown(older->AllDelCheckMark));
    Forget();
    older->ClickAllNoteDel();
    // The numbers go out in one message, so the second place holds note 2.
    EXPECT_EQ(Sent<CP_NoteDel_Many>().m_NoteUnique[1], 2u);
    SP_NoteDel all;
    all.byType = 1; // more than a single note was deleted
    Arrives(all);
    EXPECT_EQ(Lines(older->ListItem_Note_), 0);
}

TEST_F(OlderMailTest, ANoteNeedsAReceiver) {
    older->ClickTab(MailTab::NoteWriting);
    older->ClickSend();
    // With no receiver typed in, the window answers with a dialog that asks for a name.
    EXPECT_EQ(root->ConfirmManager_->Text_Content->GetText(), "이름을 입력해주세요.");
}
