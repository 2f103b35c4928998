// Mail with gifts, and notes between players.
#include "protocol/Login.h"
#include "protocol/Social.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/PeopleActions.h"
#include "server/Feature.h"
#include "server/clans/Clan.h"
#include "server/clans/Membership.h"
#include "server/items/Bag.h"
#include "server/social/Chat.h"
#include "server/social/Friends.h"
#include "server/social/People.h"

namespace Server {

namespace {

// Things from mails that the player has taken while the tables lacked their rows, see Retired.h. Each waits in a letter
// with the words of the first one, which comes once the row is back.
struct RetiredGifts {
    // Each letter here has exactly one gift, an item, so sendsRetiredGifts may look at Gifts[0]
    // without asking.
    List<Letter> Waiting;
};

// Deletes the player's letters whose time is over, before anybody looks at them. He may be away.
void EndLetters(const GameServer& server, Hero& hero) {
    for (List<Letter>* letters : {&hero.Mails, &hero.Notes})
        letters->RemoveAll([now = server.Clock()](const Letter& letter) { return letter.IsOver(now); });
}
// Null if no letter has this number. The pointer leads into the list, so it must not be used after
// that letter is removed.
Letter* Find(List<Letter>& letters, uint32_t id) {
    return letters.Find([id](const Letter& letter) { return letter.Id == id; });
}
void Remove(List<Letter>& letters, uint32_t id) {
    letters.RemoveAll([id](const Letter& letter) { return letter.Id == id; });
}

// Adds the marks for waiting letters to what the client learns of its character. There is no
// server to ask for the clock here, so letters that are over are passed over by the time stamp in
// the message, which must be set before. A mail counts as long as it is there, a note only until
// it is read.
const OwnPart lettersDot([](Hero& hero, const World&, SP_MyCharacterInfo_New& to) {
    const auto isThere = [&](const Letter& mail) { return !mail.IsOver(to.dwServerTimeStamp); };
    const auto isUnread = [&](const Letter& note) { return isThere(note) && !note.IsRead; };
    if (std::ranges::any_of(hero.Mails, isThere)) to.dwBadgeInfo |= MissedNews::Mail;
    if (std::ranges::any_of(hero.Notes, isUnread)) to.dwBadgeInfo |= MissedNews::Notes;
});
} // namespace

static void ListMail(GameServer& server, Session& session, const CP_Mail_List&) {
    Hero& hero = *session.Playing->Self;
    EndLetters(server, hero);
    SP_Mail_List answer;
    int place = 0;
    for (const Letter& mail : hero.Mails) {
        // Mails that find no place in the answer are kept, and get into a later list once earlier
        // ones are gone.
        if (!answer.m_MailList.Has(place)) break;
        answer.m_MailList[place++] = mail.MailRecord();
    }
    session.Send(answer);
}

// Puts an item from a mail into the bag; false when that is full.
static bool TakeThing(const World& world, Player& player, const Gift& gift) {
    const OwnedItem& thing = gift.Thing;
    const ItemKind& kind = world.Items.at(thing.Index);
    // A thing that was owned before goes back with its own state. A new one is made only now, from
    // its kind, count, origin and step.
    if (!gift.IsNew()) return GiveBack(player, kind, thing);
    return GiveToKeep(player, kind, thing.Count, gift.From, thing.Step);
}
// Each gift leaves the mail right after it is given, so a full bag in the middle neither loses a
// gift nor gives one twice. With coins and two swords but room for one, the mail keeps the second
// sword, and the next try starts there.
static int TakeGifts(GameServer& server, Player& player, Letter& mail) {
    while (!mail.Gifts.Empty()) {
        const Gift& gift = mail.Gifts[0];
        if (!gift.IsItem())
            GiveMoneyOf(player, gift.Kind, gift.Amount);
        else if (!server.world.Items.contains(gift.Thing.Index))
            player.Self->Of<RetiredGifts>().Waiting.Add({.From = mail.From, .Text = mail.Text, .Gifts = {gift}});
        else if (!TakeThing(server.world, player, gift))
            return ENUM_ALL_ERROR_MAIL_INVENTORY;
        // `gift` refers to this first place, so nothing may use it after the removal.
        mail.Gifts.RemoveAt(0);
    }
    return SUCCESS;
}

// Sends waiting things again as new mails once the tables know their item. The same test picks
// what is sent and what is then removed, so the rest goes on waiting.
static const Greeting sendsRetiredGifts([](GameServer& server, Session& session) {
    const auto isBack = [&](const Letter& mail) { return server.world.Items.contains(mail.Gifts[0].Thing.Index); };
    List<Letter>& waiting = session.Playing->Self->Of<RetiredGifts>().Waiting;
    for (const Letter& mail : waiting)
        if (isBack(mail)) SendMail(*session.Playing, mail.From, mail.Text, mail.Gifts);
    waiting.RemoveAll(isBack);
});

static void TakeMail(GameServer& server, Session& session, const CP_Mail& request) {
    Player& player = *session.Playing;
    EndLetters(server, *player.Self);
    List<Letter>& mails = player.Self->Mails;
    SP_Mail answer;
    answer.m_iType = request.m_iType;
    const bool isOne = request.m_iType == MailTaking::One;
    List<uint32_t> wanted;
    // The numbers are gathered first because the loop below removes letters from the same list. It
    // relies on each Id being there once: Remove deletes all letters with that Id, and the next
    // Find must not come back empty.
    for (const Letter& mail : mails)
        if (!isOne || mail.Id == request.m_NoteUnique) wanted.Add(mail.Id);
    // A single mail that is gone is a failure, while taking all from an empty box succeeds.
    if (isOne && wanted.Empty()) answer.m_iResult = ENUM_ALL_ERROR_MAIL_FAIL;
    for (const uint32_t id : wanted) {
        const int result = TakeGifts(server, player, *Find(mails, id));
        if (result == SUCCESS)
            Remove(mails, id);
        else if (answer.m_iResult == SUCCESS)
            answer.m_iResult = result; // the first refusal; later letters may still have coins, or things that fit
    }
    session.Send(answer);
    // After a success with all mails, something can only be left if it arrived while the gifts
    // were given.
    const bool isAnyLeft = !isOne && !mails.Empty();
    if (answer.m_iResult != SUCCESS || isAnyLeft)
        ListMail(server, session, {}); // the player may have got a part of it, so the client needs the list again
}

// --- Notes

static void ListNotes(GameServer& server, Session& session, const CP_Note_List&) {
    Hero& hero = *session.Playing->Self;
    EndLetters(server, hero);
    SP_Note_List answer;
    int place = 0;
    for (const Letter& note : hero.Notes)
        if (answer.m_NoteList.Has(place)) answer.m_NoteList[place++] = note.NoteRecord();
    session.Send(answer);
}

// Letters that are over are deleted first, so they take no room from new ones. That is why the
// reader can't be const here.
bool HasRoomForNote(const GameServer& server, Hero& reader) {
    EndLetters(server, reader);
    return reader.Notes.Count() < Limits::Letters;
}

using Readers = List<std::shared_ptr<Hero>>;

// Both add the readers of a note, who all have room for it, and return SUCCESS or why it can't be sent.
static int FindReader(GameServer& server, const Session& session, const std::string& name, Readers& readers) {
    const std::shared_ptr<Hero>& self = session.Playing->Self;
    const std::shared_ptr<Hero> to = SomebodyNamed(server, *self, name);
    // An unknown name and the sender's own get the same answer. Blocking is looked at before room,
    // so a blocked sender doesn't hear that the box is full.
    if (!to || to == self) return ENUM_ALL_ERROR_NOTE_SEND_USER_NAME;
    if (const Refusal* refusal = WhyNotReach(*self, *to)) return refusal->Letter;
    if (!HasRoomForNote(server, *to)) return ENUM_ALL_ERROR_NOTE_SEND_FAIL;
    readers.Add(to);
    return SUCCESS;
}
static int FindMembers(GameServer& server, const Session& session, const std::string& name, bool isOwn,
                       Readers& readers) {
    const std::shared_ptr<Hero>& self = session.Playing->Self;
    const auto* clan = server.accounts.Clans.Find([&](const auto& one) { return one->Name == name; });
    // The sender must be in a clan himself, even to write to another one. The right WriteToClans
    // is only asked for when the note isn't meant for his own clan.
    if (!clan || !self->OwnClan || (isOwn && *clan != self->OwnClan)) return ENUM_ALL_ERROR_NOTE_SEND_MUNPA_NULL;
    if (!isOwn && !self->MayInClan(ClanRight::WriteToClans)) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    // Members who can't get the note are left out without a word, and only a list with no reader
    // at all is an error. In a clan of ten with the sender, one blocked player and two full boxes,
    // six get it.
    for (const Clan::Member& member : (*clan)->Members) {
        const auto reader = SomebodyNumbered(server, *self, member.Unique);
        const bool isOther = reader && reader != self;
        if (isOther && !WhyNotReach(*self, *reader) && HasRoomForNote(server, *reader)) readers.Add(reader);
    }
    return readers.Empty() ? ENUM_ALL_ERROR_NOTE_SEND_FAIL : SUCCESS;
}

// Sends a note to a player, or to all members of a clan.
static void SendNote(GameServer& server, Session& session, const CP_Note_Send& request) {
    using enum CP_Note_Send::Receiver;
    Player& player = *session.Playing;
    const std::string name = request.m_wszName.Text();
    // A number outside the known sorts becomes the nearest one, so the price and the choice below
    // see only valid sorts.
    const int sort = std::clamp<int>(request.m_iType, ToPlayer, ToOtherClan);
    Readers readers;
    SP_Note_Send answer;
    answer.m_iResult = sort == ToPlayer ? FindReader(server, session, name, readers)
                                        : FindMembers(server, session, name, sort == ToOwnClan, readers);
    if (answer.m_iResult != SUCCESS) return session.Send(answer);
    const std::string title = Typed(request.m_wszTitle.Text()), text = Typed(request.m_wszComment.Text());
    // Paying comes after all other checks, so no coins are lost on a note that nobody can get. The
    // price depends on the sort, not on the number of readers.
    const bool isPaid = Pay(player, Currency::Coins, CP_Note_Send::PriceTo(sort));
    if (!isPaid) return session.Send(answer, ENUM_ALL_ERROR_NOTE_SEND_COST);
    for (const auto& reader : readers)
        WriteNote(server, *reader, {.From = player.Self->Name, .Title = title, .Text = text, .Sort = sort});
    session.Send(answer);
}

// The note with that number, which the player reads now; null when he has none.
static const Letter* OpenNote(Session& session, uint32_t id) {
    Letter* note = Find(session.Playing->Self->Notes, id);
    if (note) note->IsRead = true;
    return note;
}
static void ReadNote(GameServer& server, Session& session, const CP_Note_Read& request) {
    SP_Note_Read answer;
    answer.m_NoteUnique = request.m_NoteUnique;
    if (const Letter* note = OpenNote(session, request.m_NoteUnique)) {
        answer.m_wszComment = note->Text;
    } else {
        answer.m_iResult = ENUM_ALL_ERROR_MAIL_FAIL;
    }
    session.Send(answer);
    // The client has shown a note that the server no longer has, so it gets the list anew.
    if (answer.m_iResult != SUCCESS) ListNotes(server, session, {});
}
static void ReadNotes(GameServer&, Session& session, const CP_NOTE_READ_ALOT& request) {
    // Numbers without a note are skipped, as OpenNote only returns null for them.
    for (uint32_t id : request.m_NoteUnique) OpenNote(session, id);
    SP_Note_Read answer;
    session.Send(answer, answer.All);
}

static void DeleteNote(GameServer&, Session& session, const CP_NoteDel& request) {
    // A number that fits no note removes nothing, and the answer is the same.
    Remove(session.Playing->Self->Notes, request.m_NoteUnique);
    session.Send(SP_NoteDel());
}
static void DeleteNotes(GameServer&, Session& session, const CP_NoteDel_Many& request) {
    for (uint32_t id : request.m_NoteUnique) Remove(session.Playing->Self->Notes, id);
    SP_NoteDel answer;
    answer.byType = answer.Several;
    session.Send(answer);
}

// These need only the hero's letters, so Stage::Loading is enough. The two below also move items
// and coins, and are tied to Stage::Playing.
static const Answers<ListMail, ListNotes, ReadNote, ReadNotes, DeleteNote, DeleteNotes>
    requestsWhileLoadingOfMail(Stage::Loading);
static const Answers<TakeMail, SendNote> requestsWhilePlayingOfMail(Stage::Playing);

} // namespace Server
