// Shows that there is new mail: a notice when the server reports some, and the dot of the menu.
#include "game/Notices.h"
#include "game/Settings.h"
#include "game/state/Mailbox.h"
#include "game/texts/Words.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/Social.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MenuDot.h"
#include "world/FieldNews.h"

static const MenuDot mailDot{
    {.Places = {&BadgeManager_New::_obj_Badge_Mail}, .Window = enum_UICon::UICon_Mail, .IsLit = [] {
         // Letters and notes share one dot, so either kind keeps it lit.
         return Mailbox::Own().Waits(MailTab::Mail) || Mailbox::Own().Waits(MailTab::Note);
     }}};

static void TellOfMail(MailTab kind, const char* text) {
    // The mailbox is told before the message appears. Both kinds obey the same alarm setting.
    Mailbox::Own().HasCome(kind);
    UIManager::instance->AlramMessage(Words(text), Settings::Alarm_Mail);
}
// The array exists to run these registrations at static initialisation. Mail that was missed
// before the character came only updates the mailbox, without a message.
static const int mailComes[] = {
    Notices::Of(BadgeNews::NewMail).Add([] { TellOfMail(MailTab::Mail, "UI.Mail.System.GetPost"); }),
    Notices::Of(BadgeNews::NewNote).Add([] { TellOfMail(MailTab::Note, "UI.Mail.System.GetMail"); }),
    FieldNews::OwnCharacterCame.Add(
        [](uint32_t missed) { Mailbox::Own().Missed(missed & MissedNews::Mail, missed & MissedNews::Notes); }),
};
