// Letters of the game and notes of other players, as the server has listed them. Whoever learns what became of one says
// so here; that is all, since the window and the dots of mail follow.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"

#include <set>
#include <span>

enum class MailTab : int32_t;
struct Mail;
struct MailData;
struct NoteData;
struct NoteList;

class Mailbox {
public:
    static Mailbox& Own();
    static inline Handlers<MailTab> Changed; // for the window that shows them

    bool Waits(MailTab kind) const; // a letter to take, or a note to read

    // --- What the server tells
    void Missed(bool hasMail, bool hasNotes); // what has come while the player was away
    void HasCome(MailTab kind);               // one that it hasn't listed yet
    bool IsListed(MailTab kind) const { return listed.contains(kind); }
    void MailListResult(std::span<const Mail> letters);
    void NoteListResult(std::span<const NoteList> notes);

    // --- What becomes of them
    void TimeOut(uint32_t letter); // its time is over; the mailbox notices that by itself
    void TimeOut_Note(uint32_t note);
    void MailGainResult(); // the letter below was taken, or all
    void Read(const List<uint32_t>& notes);
    void Deleted(); // the notes below

    Dictionary<uint32_t, std::shared_ptr<MailData>> dicMail; // in the server's order
    Dictionary<uint32_t, std::shared_ptr<NoteData>> dicNote;
    // What was asked for last: answers don't say what they are for.
    uint32_t AskedLetter = 0; // 0: all
    List<uint32_t> AskedNotes;

private:
    void Update_Mail(MailTab kind); // tells the window and the dots
    void IsListedNow(MailTab kind, int count);
    void HasFewer(MailTab kind);
    void DropOld();

    // Each kind is either listed, and the lists above tell what waits, or the server has only said whether something
    // does.
    std::set<MailTab> listed;
    std::set<MailTab> waiting; // kinds that aren't listed, and of which something waits
    std::set<MailTab> full;    // kinds whose list had no room for all: more may follow when it is empty
};
