// Mail and notes. The mailbox keeps them, and tells the window of what has changed.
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

void SocialPackets::ReceiveMailList(const SP_Mail_List& packet) {
    Mailbox::Own().MailListResult(packet.m_MailList);
}

void SocialPackets::ReceiveMail(const SP_Mail& packet) {
    using namespace MailTaking;
    const int type = packet.m_iType, result = packet.m_iResult;
    const bool isTaking = type == One || type == All;
    const bool hasEnoughFree =
        result == ENUM_ALL_ERROR_MAIL_MAX_WEEK_FREE_DIA || result == ENUM_ALL_ERROR_MAIL_MAX_FREE_DIA;
    if (result == 0) {
        ToastWords("UI.Mail.System.GetPost", true);
        Mailbox::Own().MailGainResult();
    } else if (isTaking && result == ENUM_ALL_ERROR_MAIL_INVENTORY) {
        ToastWords("UI.Mail.System.Lacklist");
    } else if (isTaking && result == ENUM_ALL_ERROR_MAIL_INVENTORY_MASS) {
        ToastWords("UI.Mail.System.LackWeight");
    } else if (type == One && !hasEnoughFree) {
        ToastWords("UI.Mail.System.Expiration"); // whatever else there is, the mail is gone
        Mailbox::Own().MailGainResult();
        if (!MailWindow::Opened()) TellRefusal(result);
    } else {
        TellRefusal(result);
    }
}

void SocialPackets::ReceiveNoteList(const SP_Note_List& packet) {
    Mailbox::Own().NoteListResult(packet.m_NoteList);
}

void SocialPackets::ReceiveNoteRead(const SP_Note_Read& packet) {
    constexpr int One = 0, All = 1;
    Mailbox& box = Mailbox::Own();
    if (packet.m_iResult == One) {
        box.Read({packet.m_NoteUnique});
        if (const auto window = MailWindow::Opened()) window->NoteReadResult(packet.m_NoteUnique, packet.m_wszComment);
    } else if (packet.m_iResult == All) {
        box.Read(box.AskedNotes);
    } else {
        TellRefusal(packet.m_iResult);
    }
}

void SocialPackets::ReceiveNoteDel(const SP_NoteDel& packet) {
    if (packet.m_iResult == 0) Mailbox::Own().Deleted();
}

void SocialPackets::ReceiveNoteSend(const SP_Note_Send& packet) {
    if (const auto window = MailWindow::Opened()) window->NoteSendResult(packet.m_iResult);
}

static const Receives<&SocialPackets::ReceiveMailList, &SocialPackets::ReceiveMail, &SocialPackets::ReceiveNoteList,
                      &SocialPackets::ReceiveNoteRead, &SocialPackets::ReceiveNoteDel, &SocialPackets::ReceiveNoteSend>
    mailMessages;
