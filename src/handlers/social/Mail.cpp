// Letters and notes. The mailbox keeps them, and tells its window what has changed.
#include "handlers/social/SocialPackets.h"

#include "game/state/Mailbox.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "protocol/Social.h"
#include "protocol/enums/PeopleActions.h"
#include "tables/ResultCodes.h"
#include "ui/social/MailWindow.h"

// Hands the server's answers about letters and notes to the mailbox, which keeps the state, and to
// the mail window if it is open. For taking, deleting and reading all notes, no ids are passed on
// from the answer: the mailbox has to know itself what was asked for. Most refusals become a text
// through TellRefusal.
void SocialPackets::ReceiveMailList(const SP_Mail_List& packet) {
    Mailbox::Own().MailListResult(packet.m_MailList);
}

static void TellWhyNotTaken(int type, int why) {
    using namespace MailTaking;
    // Other kinds of taking get just the plain text of the code, and the mailbox isn't touched.
    if (type != One && type != All) return TellRefusal(why);
    switch (why) {
    case ENUM_ALL_ERROR_MAIL_INVENTORY: return TellRefusal(why, "UI.Mail.System.Lacklist");
    case ENUM_ALL_ERROR_MAIL_INVENTORY_MASS: return TellRefusal(why, "UI.Mail.System.LackWeight");
    case ENUM_ALL_ERROR_MAIL_MAX_WEEK_FREE_DIA:
    case ENUM_ALL_ERROR_MAIL_MAX_FREE_DIA: return TellRefusal(why);
    default: break;
    }
    // When all letters were asked for, the code can't be pinned on one of them, so none is
    // dropped.
    if (type == All) return TellRefusal(why);
    // With any other code, a single letter doesn't exist any more.
    TellRefusal(why, "UI.Mail.System.Expiration");
    // The same call as after a success, so the mailbox finishes the taking although nothing was
    // gained.
    Mailbox::Own().MailGainResult();
    if (!MailWindow::Opened()) TellRefusal(why); // he doesn't see it go, so he also gets the text of the code
}
void SocialPackets::ReceiveMail(const SP_Mail& packet) {
    if (packet.m_iResult != 0) return TellWhyNotTaken(packet.m_iType, packet.m_iResult);
    ToastWords("UI.Mail.System.GetPost", true);
    Mailbox::Own().MailGainResult();
}

void SocialPackets::ReceiveNoteList(const SP_Note_List& packet) {
    Mailbox::Own().NoteListResult(packet.m_NoteList);
}

void SocialPackets::ReceiveNoteRead(const SP_Note_Read& packet) {
    Mailbox& box = Mailbox::Own();
    // m_iResult isn't only an error code here: One and All are the two kinds of success, and any
    // other value is a refusal.
    if (packet.m_iResult == packet.One) {
        box.Read({packet.m_NoteUnique});
        if (const auto window = MailWindow::Opened()) window->NoteReadResult(packet.m_NoteUnique, packet.m_wszComment);
    } else if (packet.m_iResult == packet.All) {
        // AskedNotes must still hold the ids of the request when this answer comes.
        box.Read(box.AskedNotes);
    } else {
        TellRefusal(packet.m_iResult);
    }
}

void SocialPackets::ReceiveNoteDel(const SP_NoteDel& packet) {
    // A failed deletion changes nothing and shows no text.
    if (packet.m_iResult == 0) Mailbox::Own().Deleted();
}

void SocialPackets::ReceiveNoteSend(const SP_Note_Send& packet) {
    // The window gets success and failure alike; if it has been closed meanwhile, the result is
    // dropped.
    if (const auto window = MailWindow::Opened()) window->NoteSendResult(packet.m_iResult);
}

static const Receives<&SocialPackets::ReceiveMailList, &SocialPackets::ReceiveMail, &SocialPackets::ReceiveNoteList,
                      &SocialPackets::ReceiveNoteRead, &SocialPackets::ReceiveNoteDel, &SocialPackets::ReceiveNoteSend>
    mailMessages;
