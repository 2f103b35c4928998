// Mail and notes. They are kept by the window, not by the game.
#include "handlers/social/SocialPackets.h"

#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "protocol/Social.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/social/MailUIContainer.h"
#include "ui/social/UICon_Mail.h"

namespace {
// The one that is open; none without any.
Ref<MailWindow> Window() {
    if (const auto window = Opened<UICon_Mail>(enum_UICon::UICon_Mail)) return window;
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    const Ref<MailUIContainer> older = root ? root->MailUIContainer_ : nullptr;
    return older && older->Object().ActiveInHierarchy() ? older : nullptr;
}
void TellError(int result) {
    TextDataHolder::GetTextData_ErrorMsg().UseMsg(result);
}
} // namespace

void SocialPackets::ReceiveMailList(const SP_Mail_List& packet) {
    if (const auto window = Window()) window->MailListResult(packet.m_MailList);
}

void SocialPackets::ReceiveMail(const SP_Mail& packet) {
    constexpr int One = 1, All = 2;
    const int type = packet.m_iType, result = packet.m_iResult;
    const bool isTaking = type == One || type == All;
    const Ref<MailWindow> window = Window();
    if (result == 0) {
        ToastWords("UI.Mail.System.GetPost", true);
        if (window) window->MailGainResult();
    } else if (isTaking && result == ENUM_ALL_ERROR_MAIL_INVENTORY) {
        ToastWords("UI.Mail.System.Lacklist");
    } else if (isTaking && result == ENUM_ALL_ERROR_MAIL_INVENTORY_MASS) {
        ToastWords("UI.Mail.System.LackWeight");
    } else if (type == One && result != ENUM_ALL_ERROR_MAIL_MAX_WEEK_FREE_DIA &&
               result != ENUM_ALL_ERROR_MAIL_MAX_FREE_DIA) {
        ToastWords("UI.Mail.System.Expiration"); // whatever else there is, the mail is gone
        if (window)
            window->MailGainResult();
        else
            TellError(result);
    } else {
        TellError(result);
    }
}

void SocialPackets::ReceiveNoteList(const SP_Note_List& packet) {
    if (const auto window = Window()) window->NoteListResult(packet.m_NoteList);
}

void SocialPackets::ReceiveNoteRead(const SP_Note_Read& packet) {
    constexpr int One = 0, All = 1;
    if (const auto window = Window()) {
        if (packet.m_iResult == One)
            window->NoteReadResult(packet.m_NoteUnique, packet.m_wszComment);
        else if (packet.m_iResult == All)
            window->ClickAllNoteRead_Result();
        else
            TellError(packet.m_iResult);
    }
}

void SocialPackets::ReceiveNoteDel(const SP_NoteDel& packet) {
    const Ref<MailWindow> window = Window();
    if (window && packet.m_iResult == 0) packet.byType != 0 ? window->AllNoteDelResult() : window->NoteDelResult();
}

void SocialPackets::ReceiveNoteSend(const SP_Note_Send& packet) {
    if (const auto window = Window()) window->NoteSendResult(packet.m_iResult);
}

static const Receives<&SocialPackets::ReceiveMailList, &SocialPackets::ReceiveMail, &SocialPackets::ReceiveNoteList,
                      &SocialPackets::ReceiveNoteRead, &SocialPackets::ReceiveNoteDel, &SocialPackets::ReceiveNoteSend>
    mailMessages;
