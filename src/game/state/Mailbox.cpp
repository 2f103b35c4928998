/*
 * Keeps the player's letters and notes, and what is known about each kind: a mere notice that
 * something waits, or a list. Changes to either end in Update_Mail, which tells the badges and
 * listeners and restarts the timer for old post. Removals go through HasFewer first, since
 * emptying a full list means that more may wait on the server.
 */
#include "game/state/Mailbox.h"

#include "game/News.h"
#include "game/records/MailData.h"
#include "game/state/OwnState.h"
#include "protocol/Limits.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Social.h"

Mailbox& Mailbox::Own() {
    return OwnState<Mailbox>();
}
void Mailbox::Update_Mail(MailTab kind) {
    News::Tell(Refresh::Badges, enum_UICon::UICon_Mail);
    Changed.Fire(kind);
    // Letters also run out while no window shows them.
    Game().CancelDelayed("letters run out");
    // The timer is set anew at each change and runs only while there is post. DropOld itself comes
    // back here when it removes something.
    if (!dicMail.Empty() || !dicNote.Empty()) Game().Repeat("letters run out", 0, 1, [] { Own().DropOld(); });
}

bool Mailbox::Waits(MailTab kind) const {
    // Without a list, only the server's notice counts. With one, any letter waits, but a note only
    // while it is unread.
    if (!IsListed(kind)) return known.Get(kind) == Known::SomethingWaits;
    if (kind == MailTab::Mail) return !dicMail.Empty();
    for (const auto& [unique, note] : dicNote)
        if (note->IsUnread()) return true;
    return false;
}

List<uint32_t> Mailbox::InOrder(MailTab kind) const {
    return kind == MailTab::Mail ? dicMail.Keys() : dicNote.Keys();
}

// --- What the server tells

void Mailbox::Missed(bool hasMail, bool hasNotes) {
    known.Set(MailTab::Mail, hasMail ? Known::SomethingWaits : Known::NothingWaits);
    known.Set(MailTab::Note, hasNotes ? Known::SomethingWaits : Known::NothingWaits);
    for (MailTab kind : {MailTab::Mail, MailTab::Note}) Update_Mail(kind);
}
void Mailbox::HasCome(MailTab kind) {
    known.Set(kind, Known::SomethingWaits);
    Update_Mail(kind);
}
void Mailbox::ListHasCome(MailTab kind, int count) {
    // The count is of the entries kept, without those that have id 0 or repeat an id.
    known.Set(kind, count >= Limits::Letters ? Known::FullList : Known::List);
    Update_Mail(kind);
}
void Mailbox::MailListResult(std::span<const Mail> letters) {
    dicMail.Clear();
    for (const Mail& one : letters)
        if (one.m_MailUnique != 0 && !dicMail.Contains(one.m_MailUnique))
            dicMail.Add(one.m_MailUnique, std::make_shared<MailData>(one));
    ListHasCome(MailTab::Mail, dicMail.Count());
}
void Mailbox::NoteListResult(std::span<const NoteList> notes) {
    dicNote.Clear();
    for (const NoteList& one : notes)
        if (one.m_NoteUnique != 0 && !dicNote.Contains(one.m_NoteUnique))
            dicNote.Add(one.m_NoteUnique, std::make_shared<NoteData>(one));
    ListHasCome(MailTab::Note, dicNote.Count());
}

// --- Changes of letters and notes

// If the list was full, the server may have more letters. They are asked for when the list is empty.
void Mailbox::HasFewer(MailTab kind) {
    const bool isEmpty = kind == MailTab::Mail ? dicMail.Empty() : dicNote.Empty();
    // HasCome replaces FullList by SomethingWaits, so the badge stays on although nothing is left
    // here.
    if (isEmpty && known.Get(kind) == Known::FullList)
        HasCome(kind);
    else
        Update_Mail(kind);
}

// The ids are gathered first, because removing entries during the loop would disturb it. A limit
// equal to the present time has run out: at 1000, a limit of 1000 goes and 1001 stays.
static List<uint32_t> Old(const auto& post) {
    const uint32_t now = Game().GetTImestampNowRealTime();
    List<uint32_t> uniques;
    for (const auto& [unique, one] : post)
        if (one->m_dwLimitTime <= now) uniques.Add(unique);
    return uniques;
}
void Mailbox::DropOld() {
    for (uint32_t letter : Old(dicMail)) TimeOut(letter);
    for (uint32_t note : Old(dicNote)) TimeOut_Note(note);
}
void Mailbox::TimeOut(uint32_t letter) {
    if (dicMail.Remove(letter)) HasFewer(MailTab::Mail);
}
void Mailbox::TimeOut_Note(uint32_t note) {
    if (dicNote.Remove(note)) HasFewer(MailTab::Note);
}
void Mailbox::MailGainResult() {
    // AskedLetter 0 stands for all letters at once.
    if (AskedLetter != 0)
        dicMail.Remove(AskedLetter);
    else
        dicMail.Clear();
    HasFewer(MailTab::Mail);
}
void Mailbox::Read(const List<uint32_t>& notes) {
    for (uint32_t unique : notes)
        if (const auto note = dicNote.Get(unique)) note->m_byRead = 1;
    Update_Mail(MailTab::Note);
}
void Mailbox::Deleted() {
    // Notes that ran out before the answer came are already gone. If none of those asked for is
    // left, nothing is announced.
    const int before = dicNote.Count();
    for (uint32_t unique : AskedNotes) dicNote.Remove(unique);
    if (dicNote.Count() != before) HasFewer(MailTab::Note);
}
