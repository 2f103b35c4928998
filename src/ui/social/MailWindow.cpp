/*
 * Carries out what the player does in either mail window and keeps that window in step with the
 * shared mailbox. Actions send requests through networkMain; a change of the mailbox reaches the
 * open window through ListsChanged, which redraws the list by the window's own virtual methods.
 * uTempUnique links the steps of reading: NoteReadResult sets it, reply, block and delete use it,
 * and MainTab and ClickBack reset it to 0.
 */
#include "ui/social/MailWindow.h"

#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/MailData.h"
#include "game/state/Mailbox.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Social.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/social/MailUIContainer.h"
#include "ui/social/UICon_Mail.h"

COMPONENT(MailWindow, UICon,
          FIELDS(MailContainer, NoteContainer, NoteReadContainer, NoteWritingContainer, Button_Type1_AllGain,
                 Button_Type1_AllDel, Button_Type1_Block, Button_Send, Image_FromType, Button_Type1_Receiver, Text_From,
                 Text_Title, Text_SendTime, Text_CostCoin, InputContainer_Receiver, InputContainer_Title,
                 InputContainer_Content),
          ACTIONS(Open, ClickTab, ClickAllMailGain, ClickAllNoteDel, ClickBack, ClickReply, ClickBlock, ClickDel,
                  ClickNoteReceiverType, ShowPrice, ClickSend))

Mailbox& MailWindow::Box() {
    return Mailbox::Own();
}
Ref<MailWindow> MailWindow::Opened() {
    if (!UIManager::instance) return nullptr; // letters also expire while there is no screen
    // The newer window goes first. The older one may exist while hidden, so it counts only if it
    // is active.
    if (const auto window = ::Opened<UICon_Mail>(enum_UICon::UICon_Mail)) return window;
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    const Ref<MailUIContainer> older = root ? root->MailUIContainer_ : nullptr;
    return older && older->Object().ActiveInHierarchy() ? older : nullptr;
}

void MailWindow::MainTab(::MailTab tab, const std::string& strReplyName) {
    ShowTab(tab);
    // AskForList reads this member, so it must be set before that call. Resetting uTempUnique
    // makes sure that no note counts as being read after a change of tab.
    MailTab = tab;
    uTempUnique = 0;
    ShowPart(MailContainer, tab == MailTab::Mail);
    ShowPart(NoteContainer, tab == MailTab::Note);
    ShowPart(NoteReadContainer, false);
    ShowPart(NoteWritingContainer, tab == MailTab::NoteWriting);
    AskForList();
    if (tab == MailTab::NoteWriting) NoteWritingOpen(strReplyName);
}
// The list is redrawn even if its tab is hidden. If the note being read has vanished from the
// mailbox, the window returns to the list. While a note is read no new list is requested;
// ClickBack makes up for that.
void MailWindow::ListsChanged(::MailTab tab) {
    if (tab == MailTab::Mail)
        SetMailList();
    else
        SetNoteList();
    const bool isReading = uTempUnique != 0;
    if (isReading && !Box().dicNote.Contains(uTempUnique)) return NoteDelResult();
    const bool isInView = tab == MailTab && !isReading;
    if (isInView && !Box().IsListed(tab)) AskForList(); // the server has more than the list shows
}
static const int listsFollow = Mailbox::Changed.Add([](MailTab kind) {
    if (const auto window = MailWindow::Opened()) window->ListsChanged(kind);
});
static void RequestList(MailTab tab) { // writing has no list
    if (tab == MailTab::Mail) Game().networkMain->GetMailList();
    if (tab == MailTab::Note) Game().networkMain->GetNoteList();
}
// Asks for the list now and, if mail arrives meanwhile, once more a few seconds later.
void MailWindow::AskForList() {
    constexpr float UntilAskedAgain = 3; // the server doesn't send lists more often
    RequestList(MailTab);
    // Only the latest check stays pending: after requests at 0 and 2 seconds, the one due at 3 is
    // dropped and the one due at 5 remains. It does nothing if the list is complete by then or the
    // window is hidden.
    CancelDelayed("what has come since");
    After("what has come since", UntilAskedAgain, [this] {
        if (!Box().IsListed(MailTab) && Object().ActiveInHierarchy()) RequestList(MailTab);
    });
}

// --- Mail

// The server's answers don't say which mail they are for, so only one request may be under way.
static bool IsMailAwaited() {
    return MustWaitFor(CP_Mail::ProtocolId);
}
void MailWindow::MailGain(uint32_t uUnique) {
    // The letter may be gone by now. The wait is checked before AskedLetter changes, since the
    // answer under way still belongs to the earlier letter.
    if (!Box().dicMail.Contains(uUnique) || IsMailAwaited()) return;
    Box().AskedLetter = uUnique;
    Game().networkMain->GetMail(uUnique, MailTaking::One);
}
void MailWindow::ClickAllMailGain() {
    if (IsMailAwaited()) return;
    // 0 stands for all letters rather than a single one.
    Box().AskedLetter = 0;
    Game().networkMain->GetMail(0, MailTaking::All);
}

// --- Notes

List<uint32_t> MailWindow::FirstNotes(bool onlyUnread) {
    // Takes notes in the order of dicNote. With onlyUnread, notes already read are skipped and
    // don't use up the limit.
    List<uint32_t> notes;
    for (const auto& [unique, note] : Box().dicNote)
        if (notes.Count() < Limits::Letters && (!onlyUnread || note->IsUnread())) notes.Add(unique);
    return notes;
}

void MailWindow::NoteRead(uint32_t uUnique) {
    // This only asks; the note opens when NoteReadResult gets the text.
    if (Box().dicNote.Contains(uUnique)) Game().networkMain->NoteRead(uUnique);
}
void MailWindow::NoteReadResult(uint32_t uUnique, const std::string& strComment) {
    const std::shared_ptr<NoteData> note = Box().dicNote.Get(uUnique);
    // The note can disappear between request and answer; then the list is shown again.
    if (!note) return MainTab(MailTab::Note, "");
    // SetBlockBtn finds the sender through this id, so it must be set first.
    uTempUnique = uUnique;
    ShowPart(NoteContainer, false);
    ShowPart(NoteReadContainer, true);
    // The sender's kind is the index of the picture; a kind without a picture hides them all.
    for (int i = 0; i < Image_FromType.Count(); ++i) ShowPart(Image_FromType[i], i == note->m_byType);
    Text_From->SetText(PlayerText(note->m_wszSendName.Text()));
    SetBlockBtn();
    Text_Title->SetText(TypedText(note->m_wszTitle.Text()));
    ShowNote(*note, strComment);
}

void MailWindow::ClickAllNoteDel() {
    if (Box().dicNote.Empty()) return;
    // One request covers at most Limits::Letters notes, so with more of them the rest stay until
    // the next click. The mailbox remembers which were asked for.
    Box().AskedNotes = FirstNotes(false);
    Game().networkMain->AllNoteDel(Box().AskedNotes);
}

// --- The note that is read

void MailWindow::ClickBack() {
    uTempUnique = 0;
    ShowPart(NoteContainer, true);
    ShowPart(NoteReadContainer, false);
    if (!Box().IsListed(MailTab::Note)) AskForList(); // a note has come while the player read this one
}
std::string MailWindow::Sender() const {
    const std::shared_ptr<NoteData> note = Box().dicNote.Get(uTempUnique);
    // Empty when no note is being read or it has left the mailbox.
    return note ? note->m_wszSendName.Text() : "";
}
void MailWindow::ClickReply() {
    // The name is copied out before MainTab resets uTempUnique, after which the sender could no
    // longer be found.
    MainTab(MailTab::NoteWriting, Sender());
}
void MailWindow::SetBlockBtn() {
    SetUsable(Button_Type1_Block, !Game().IsBlockedPlayer(Sender()));
}
void MailWindow::ClickBlock() {
    // The button doesn't change here, but in BlockResult, once the news about people arrives.
    Game().networkMain->UserBlock(Sender(), BlockAction::Block);
}
static const bool sendersAreBlocked = News::Hears(Refresh::People, [] {
    if (const auto mail = MailWindow::Opened()) mail->BlockResult();
});
void MailWindow::BlockResult() {
    if (uTempUnique != 0) SetBlockBtn();
}
void MailWindow::ClickDel() {
    // The window stays on the note until ListsChanged finds it gone from the mailbox.
    Box().AskedNotes = {uTempUnique};
    Game().networkMain->NoteDel(uTempUnique);
}
void MailWindow::NoteDelResult() {
    MainTab(MailTab::Note, "");
}
