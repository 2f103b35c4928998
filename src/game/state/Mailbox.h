// Letters of the game and notes of other players, as the server has listed them. Code that changes a letter calls the
// functions here; the mail window and its red dots then follow.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"

#include <span>

enum class MailTab : int32_t;
struct Mail;
struct MailData;
struct NoteData;
struct NoteList;

class Mailbox {
public:
    static Mailbox& Own();
    static inline Handlers<MailTab> Changed; // tells the mail window

    bool Waits(MailTab kind) const; // whether there is a letter to take or an unread note
    // The letters or the notes in the order in which every window lists them: the server's.
    List<uint32_t> InOrder(MailTab kind) const;

    // --- News from the server
    void Missed(bool hasMail, bool hasNotes); // what has come while the player was offline
    void HasCome(MailTab kind);               // a letter has come that isn't in the list yet
    bool IsListed(MailTab kind) const { return known.Get(kind) >= Known::List; }
    void MailListResult(std::span<const Mail> letters);
    void NoteListResult(std::span<const NoteList> notes);

    // --- Changes of letters and notes
    void TimeOut(uint32_t letter); // removes a letter that has run out; the mailbox calls this itself
    void TimeOut_Note(uint32_t note);
    void MailGainResult(); // removes AskedLetter: it was taken, or doesn't exist any more
    void Read(const List<uint32_t>& notes);
    void Deleted(); // removes AskedNotes

    Dictionary<uint32_t, std::shared_ptr<MailData>> dicMail; // in the order that the server sent
    Dictionary<uint32_t, std::shared_ptr<NoteData>> dicNote;
    // The last request: the server's answer doesn't repeat which letters it's about.
    uint32_t AskedLetter = 0; // 0: all letters
    List<uint32_t> AskedNotes;

private:
    void Update_Mail(MailTab kind); // updates the mail window and its red dots
    void ListHasCome(MailTab kind, int count);
    void HasFewer(MailTab kind);
    void DropOld();

    // What the server has told of each kind: only whether something waits, or the list. If the list was full, the
    // server may have more.
    enum class Known { NothingWaits, SomethingWaits, List, FullList };
    Dictionary<MailTab, Known> known;
};
