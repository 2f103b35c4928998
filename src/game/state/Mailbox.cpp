#include "game/state/Mailbox.h"

#include "game/News.h"
#include "game/records/MailData.h"
#include "game/state/OwnState.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Social.h"

Mailbox& Mailbox::Own() {
    return OwnState<Mailbox>();
}
void Mailbox::Change() {
    News::Tell(Refresh::Badges, enum_UICon::UICon_Mail);
}

bool Mailbox::Waits(MailTab kind) const {
    if (!IsListed(kind)) return waiting.contains(kind);
    if (kind == MailTab::Mail) return !dicMail.Empty();
    for (const auto& [unique, note] : dicNote)
        if (note->IsUnread()) return true;
    return false;
}

// --- What the server tells

void Mailbox::Missed(bool hasMail, bool hasNotes) {
    listed.clear();
    waiting.clear();
    if (hasMail) waiting.insert(MailTab::Mail);
    if (hasNotes) waiting.insert(MailTab::Note);
    Change();
}
void Mailbox::HasCome(MailTab kind) {
    listed.erase(kind);
    waiting.insert(kind);
    Change();
}
void Mailbox::Listed(std::span<const Mail> letters) {
    dicMail.Clear();
    for (const Mail& one : letters)
        if (one.m_MailUnique != 0 && !dicMail.Contains(one.m_MailUnique))
            dicMail.Add(one.m_MailUnique, std::make_shared<MailData>(one));
    listed.insert(MailTab::Mail);
    Change();
}
void Mailbox::Listed(std::span<const NoteList> notes) {
    dicNote.Clear();
    for (const NoteList& one : notes)
        if (one.m_NoteUnique != 0 && !dicNote.Contains(one.m_NoteUnique))
            dicNote.Add(one.m_NoteUnique, std::make_shared<NoteData>(one));
    listed.insert(MailTab::Note);
    Change();
}

// --- What becomes of them

// A full list leaves others out, which move up once there is room.
void Mailbox::AskForRest(MailTab kind, int before) {
    constexpr int MostListed = 50;
    if (before >= MostListed)
        HasCome(kind);
    else
        Change();
}

bool Mailbox::TimeIsOver(MailTab kind, uint32_t unique) {
    if (!(kind == MailTab::Mail ? dicMail.Remove(unique) : dicNote.Remove(unique))) return false;
    Change();
    return true;
}
void Mailbox::Taken() {
    const int before = dicMail.Count();
    if (AskedLetter != 0) {
        dicMail.Remove(AskedLetter);
        return Change();
    }
    dicMail.Clear();
    AskForRest(MailTab::Mail, before);
}
void Mailbox::Read(const List<uint32_t>& notes) {
    for (uint32_t unique : notes)
        if (const auto note = dicNote.Get(unique)) note->m_byRead = 1;
    Change();
}
bool Mailbox::Deleted() {
    const int before = dicNote.Count();
    for (uint32_t unique : AskedNotes) dicNote.Remove(unique);
    if (dicNote.Count() == before) return false;
    if (dicNote.Empty())
        AskForRest(MailTab::Note, before);
    else
        Change();
    return true;
}
