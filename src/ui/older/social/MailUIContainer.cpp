/*
 * Draws the older window of mail and notes on top of MailWindow, which calls the overrides here
 * for what looks different in this window. Both lists are drawn from the mailbox, in the order
 * that it gives. Sending a note goes through a payment dialog before the shared sending code runs,
 * and the result comes back as a toast or a refusal.
 */
#include "ui/older/social/MailUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/MailData.h"
#include "game/state/Mailbox.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "tables/ResultCodes.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/social/PostRow.h"

COMPONENT(MailUIContainer, MailWindow,
          FIELDS(TitleContainer, TabCheckmark, AllDelCheckMark, Text_Content, ListItem_Mail_, ListItem_Note_),
          ACTIONS(CallUIAllOff, ClickAllNoteDelCheck))

void MailUIContainer::Open() {
    Object().SetActive(true);
    LendTopBar(TitleContainer);
    MainTab(MailTab::Mail, "");
}
void MailUIContainer::Close() {
    CallUIAllOff();
}
void MailUIContainer::CallUIAllOff() {
    LendTopBar(nullptr);
    UICon::GoOutOfView(Object());
}

void MailUIContainer::ShowTab(::MailTab tab) {
    PaintTabs(TabCheckmark, ToInt(tab));
}

// --- The lists

void MailUIContainer::SetMailList() {
    // The keys give the order and the dictionary the contents. Each key must be in the dictionary,
    // as the row dereferences what it finds there.
    const auto& dicMail = Box().dicMail;
    SetUsable(Button_Type1_AllGain, !dicMail.Empty());
    const List<uint32_t> keys = Box().InOrder(::MailTab::Mail);
    ShowRows(ListItem_Mail_, keys.Count(), [&](int i, ListItem_Mail& row) { row.Show(*dicMail[keys[i]]); });
}
// Each drawing drops the choice of all notes, so that it can't carry over to notes that have come
// since. The mark and the delete button must change together.
void MailUIContainer::SetNoteList() {
    ShowPart(AllDelCheckMark, false);
    SetUsable(Button_Type1_AllDel, false);
    const auto& dicNote = Box().dicNote;
    const List<uint32_t> keys = Box().InOrder(::MailTab::Note);
    ShowRows(ListItem_Note_, keys.Count(), [&](int i, ListItem_Note& row) {
        const std::shared_ptr<NoteData> note = dicNote[keys[i]];
        row.Show(*note);
        row.Text_Sender->SetText(NamedText(Words("UI.Mail.Letter.Sender"), PlayerText(note->m_wszSendName.Text())));
    });
}

// The mark itself stores the choice: if it is shown, this click takes it away, and if not, sets
// it. With no notes the result is false either way, so the button stays unusable.
void MailUIContainer::ClickAllNoteDelCheck() {
    const bool isChosen = !Box().dicNote.Empty() && !IsShown(AllDelCheckMark);
    ShowPart(AllDelCheckMark, isChosen);
    SetUsable(Button_Type1_AllDel, isChosen);
}

void MailUIContainer::ShowNote(const NoteData& note, const std::string& text) {
    Text_Content->SetText(TypedText(text));
    Text_SendTime->SetText(Words("UI.MAIL.SEND.TIME") + DateTimeText(note.SentAt()));
}
// The shared part goes first, then the list is drawn afresh, which also clears the choice of all
// notes.
void MailUIContainer::ClickBack() {
    MailWindow::ClickBack();
    SetNoteList();
}

// --- Writing a note

void MailUIContainer::NoteSendResult(int result) {
    static const std::map<int, const char*> refusals{
        {ENUM_ALL_ERROR_NOTE_SEND_USER_NAME, "MailUIContainer.NoteSendResult.691.64"},
        {ENUM_ALL_ERROR_NOTE_SEND_MUNPA_NULL, "MailUIContainer.NoteSendResult.696.64"},
        {ENUM_ALL_ERROR_NOTE_SEND_BLACKLIST, "MailUIContainer.NoteSendResult.701.64"},
        {ENUM_ALL_ERROR_NOTE_SEND_COST, "MailUIContainer.NoteSendResult.706.64"}};
    if (result == SUCCESS) {
        ToastWords("MailUIContainer.NoteSendResult.685.64", true);
        return MainTab(MailTab::Note, "");
    }
    // A result without words of its own is passed on with null, so TellRefusal has only the code
    // to go by.
    const auto refusal = refusals.find(result);
    TellRefusal(result, refusal == refusals.end() ? nullptr : refusal->second);
}

// The note is sent only from the dialog's callback. The call must name MailWindow, because a plain
// SendNote() would come back to this override and open the dialog again.
void MailUIContainer::SendNote() {
    Dialogs::Pay(NoteSendCost, enum_CostType::Coin, {this, [this] { MailWindow::SendNote(); }});
}
// Lack of money is handled before the table, since its text also needs the cost.
void MailUIContainer::Tell(Refusal refusal) {
    if (refusal == Refusal::NoMoney)
        return OlderNotice(ShortageText(enum_CostType::Coin, NoteSendCost, "MailUIContainer.ClickSend.660.74"));
    // The lookup below uses at(), which throws for a missing key, so a new Refusal needs an entry
    // here or a case above.
    static const std::map<Refusal, const char*> keys{
        {Refusal::NoClan, "MailUIContainer.ClickNoteReceiverType.597.78"},
        {Refusal::NoClanToWriteFor, "MailUIContainer.ClickNoteReceiverType.608.78"},
        {Refusal::NoElder, "MailUIContainer.ClickNoteReceiverType.614.78"},
        {Refusal::NoReceiver, "MailUIContainer.ClickSend.642.74"},
        {Refusal::NoTitle, "MailUIContainer.ClickSend.648.74"},
        {Refusal::NoText, "MailUIContainer.ClickSend.654.74"},
        {Refusal::ToOneself, "MailUIContainer.ClickSend.666.74"},
        {Refusal::ForbiddenWord, "UI.Mail.System.ForbiddenWord"},
    };
    OlderNotice(Words(keys.at(refusal)));
}
