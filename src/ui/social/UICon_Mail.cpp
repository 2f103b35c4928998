/*
 * Draws the tabs for mail and notes on top of MailWindow, whose steps it overrides. SetMailList
 * and SetNoteList take the ordered ids out of Box() and tell their scroll list how many rows there
 * are; SetListItem then fills a row by looking its id up again, since the entry may be gone by
 * then. Sending goes through SendNote here, which checks the words and asks about the price, then
 * SendMail, which calls the base version, and ends in NoteSendResult.
 */
#include "ui/social/UICon_Mail.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/MailData.h"
#include "game/state/Mailbox.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Social.h"
#include "requests/NetworkMain.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/social/PostRow.h"

COMPONENT(UICon_Mail, MailWindow,
          FIELDS(Text_MainTab, Obj_MainTabSelected, _obj_Badge_Parent_MainTap_Mail, _obj_Badge_Parent_MainTap_Note,
                 InfinitScroll_Mail, InfinitScroll_Note, _Obj_NoneMail, _Obj_NoneNote, Button_Type1_AllRead,
                 Input_OnlyRead, _Scroll, Text_ReceiverName, _Text_ReceiverOver),
          ACTIONS(ClickAllNoteRead, NoteWriteReceiveContenChange))

static const bool mailHasDots = WindowKinds::RefreshesWith<UICon_Mail>(
    Refresh::Badges, enum_UICon::UICon_Mail, [](UICon_Mail& window) { window.Update_BadgeState(); });

// Taken from the field of the message that carries the text, so the counter follows if the size of
// that field changes.
static constexpr int LongestText = decltype(CP_Note_Send::m_wszComment)::MaxLength;

void UICon_Mail::Open() {
    // Stands before the base call, so that a window hidden by the server is not opened even for a
    // moment.
    if (IsHiddenByServer(enum_UICon::UICon_Mail)) return;
    UICon::Open();
    Update_BadgeState();
    // Both lists go back to their first line here, because the refills in SetMailList and
    // SetNoteList work in place.
    for (const Ref<InfinitScroll>& list : {InfinitScroll_Mail, InfinitScroll_Note}) list->ResetLine();
    MainTab(MailTab::Mail, "");
}

void UICon_Mail::ShowTab(::MailTab tab) {
    PaintTabs(Text_MainTab, Obj_MainTabSelected, ToInt(tab));
}

void UICon_Mail::SetListItem(int listArr, const Ref<ListItem>& listItem, bool /*bData*/, int type) {
    // Both scroll lists come to this one method, and type tells them apart: whatever is not the
    // type of the mail list is taken for the notes. A row number beyond the ids leaves the row
    // untouched.
    const bool isMail = type == InfinitScroll_Mail->Type;
    const List<uint32_t>& keys = isMail ? list_MailUnique : list_NoteUnique;
    if (!keys.Has(listArr)) return;
    if (isMail)
        SetListItem_Mail(*listItem.As<ListItem_Mail>(), keys[listArr]);
    else
        SetListItem_Note(*listItem.As<ListItem_Note>(), keys[listArr]);
}

// --- Mail

void UICon_Mail::SetMailList() {
    const auto& dicMail = Box().dicMail;
    SetUsable(Button_Type1_AllGain, !dicMail.Empty());
    // The ids have to be renewed before the refill, since rows are drawn from them by index.
    list_MailUnique = Box().InOrder(::MailTab::Mail);
    InfinitScroll_Mail->RefillInPlace(list_MailUnique.Count());
    ShowPart(_Obj_NoneMail, dicMail.Empty());
}

void UICon_Mail::SetListItem_Mail(ListItem_Mail& row, uint32_t key) {
    const std::shared_ptr<MailData> mail = Box().dicMail.Get(key);
    // Rows are used again for other mail, so the id is set to 0 when the mail is gone; otherwise
    // the row would keep the id of what it showed before.
    row.unique = mail ? key : 0;
    row.Object().SetActive(mail != nullptr); // the mail may have expired
    if (!mail) return;
    row.Show(*mail);
    ShowPart(row._obj_Badge_ListItem_Mail, true);
}

// --- Notes

void UICon_Mail::SetNoteList() {
    const auto& dicNote = Box().dicNote;
    const bool hasNotes = !dicNote.Empty();
    // Both buttons depend on there being notes at all, not on unread ones. ClickAllNoteRead deals
    // with the case that all are read.
    for (const Ref<Image>& button : {Button_Type1_AllDel, Button_Type1_AllRead}) SetUsable(button, hasNotes);
    list_NoteUnique = Box().InOrder(::MailTab::Note);
    InfinitScroll_Note->RefillInPlace(list_NoteUnique.Count());
    ShowPart(_Obj_NoneNote, !hasNotes);
}

void UICon_Mail::SetListItem_Note(ListItem_Note& row, uint32_t key) {
    const std::shared_ptr<NoteData> note = Box().dicNote.Get(key);
    row.unique = note ? key : 0;
    row.Object().SetActive(note != nullptr);
    if (!note) return;
    const bool isUnread = note->IsUnread();
    SetUsable(row.Button_Read, isUnread);
    // Of a read one only the text stays, since there is nothing to press.
    row.Button_Read->SetColor(isUnread ? Color::White : Color::Clear);
    WriteText(row.Button_Read->Object().GetComponentInChildren<Text>(true),
              Words(isUnread ? "UICon_Mail.SetListItem_Note.Read" : "UI.Mail.Read"));
    row.Show(*note);
    row.Text_Sender->SetText(ReplaceAll(Words("UI.Mail.Sender"), "$", PlayerText(note->m_wszSendName.Text())));
}

void UICon_Mail::ShowNote(const NoteData& note, const std::string& text) {
    Input_OnlyRead->SetText(TypedText(text));
    // 1 is the top, so a long note starts with its first line wherever the last one was left.
    _Scroll->SetVerticalPosition(1);
    Text_SendTime->SetText(Words("UI.MAIL.SEND.Time") + DateTimeText(note.SentAt()));
}
void UICon_Mail::ClickBack() {
    MailWindow::ClickBack();
    // Filled again on the way back, so that a note read meanwhile no longer looks unread.
    SetNoteList();
}

void UICon_Mail::ClickAllNoteRead() {
    const List<uint32_t> unread = FirstNotes(true);
    if (unread.Empty()) return ToastWords("UI.MAIL.ERROR.MSG.2");
    // The ids are stored before the request leaves, so the box and the server work on the same
    // notes even if new ones come in between.
    Box().AskedNotes = unread;
    Game().networkMain->AllNoteRead(unread);
}

// --- Writing

void UICon_Mail::NoteWritingOpen(const std::string& strReceiver) {
    MailWindow::NoteWritingOpen(strReceiver);
    // The counter otherwise follows only changes made in the field, so it is written once for the
    // text the field starts with.
    NoteWriteReceiveContenChange();
}
// There are two wordings: one for ToPlayer, and one for whatever else iType holds.
void UICon_Mail::ShowReceiverType(int iType) {
    Text_ReceiverName->SetText(
        Words(iType == CP_Note_Send::ToPlayer ? "UI.Mail.Letter.Recipient" : "UI.Mail.Letter.Recipient.Munpa"));
}
void UICon_Mail::NoteWriteReceiveContenChange() {
    _Text_ReceiverOver->SetText(LengthText(InputContainer_Content->GetText(), LongestText));
}

// Nothing is sent from here. A forbidden word in the title or the text ends it before the price is
// shown; otherwise the player's answer arrives in SendMail.
void UICon_Mail::SendNote() {
    if (GameMain::CheckProhibitWords(InputContainer_Title->GetText(), false) ||
        GameMain::CheckProhibitWords(InputContainer_Content->GetText(), false))
        return Tell(Refusal::ForbiddenWord);
    UIManager::instance->ConfirmWin_Cost({.Label = GameMain::GetAutoTranslate("UICon_Mail.ClickSend.819.44"),
                                          .Cost = NoteSendCost,
                                          .Currency = enum_CostType::Coin},
                                         {this, &UICon_Mail::SendMail},
                                         GameMain::GetAutoTranslate("UICon_Mail.ClickSend.819.114"));
}
void UICon_Mail::SendMail(bool confirm) {
    // The base class has to be named, because a plain SendNote() would run the override above and
    // ask for the price again.
    if (confirm) MailWindow::SendNote();
}
void UICon_Mail::NoteSendResult(int result) {
    // 0 means that the note was sent. After any other result the fields keep what was written, so
    // the player can try again.
    if (result != 0) return TellRefusal(result);
    GameScreen::Toast(GameMain::GetAutoTranslate("UICon_Mail.NoteSendResult.833.60"), true);
    EmptyFields();
    ClickNoteReceiverType(iReceiverType); // the own clan stays the receiver, and the price is compared anew
}

void UICon_Mail::Tell(Refusal refusal) {
    // Handled apart from the table, because this message also needs the currency and the price.
    if (refusal == Refusal::NoMoney) return ToastShortage(enum_CostType::Coin, NoteSendCost, "UI.Mail.System.NoMoney");
    static const std::map<Refusal, const char*> keys{
        {Refusal::NoClan, "UI.Mail.System.NotJoinBangPa"},
        {Refusal::NoClanToWriteFor, "UI.Mail.System.NotJoinBangPa"},
        {Refusal::NoElder, "UI.Mail.System.NotBangPaElder"},
        {Refusal::NoReceiver, "UI.Mail.System.InputName"},
        {Refusal::NoTitle, "UI.Mail.System.InputTitle"},
        {Refusal::NoText, "UI.Mail.System.InputCon"},
        {Refusal::ToOneself, "UI.Mail.System.NoSendMe"},
        {Refusal::ForbiddenWord, "UI.Mail.System.ForbiddenWord"},
    };
    // at() throws for a refusal without an entry, so a new value of Refusal needs its line in the
    // table.
    ToastWords(keys.at(refusal));
}

// --- Red dots

void UICon_Mail::Update_BadgeState() {
    // The window keeps no state for the dots: both are asked of the box each time, on opening and
    // at each refresh of badges.
    ShowPart(_obj_Badge_Parent_MainTap_Mail, Box().Waits(::MailTab::Mail));
    ShowPart(_obj_Badge_Parent_MainTap_Note, Box().Waits(::MailTab::Note));
}
