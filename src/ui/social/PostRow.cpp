/*
 * Fills the rows of mails and notes, and keeps their remaining time up to date. Show stores the id
 * in unique, writes the texts and hands the deadline to SetTime, which starts the countdown; that
 * calls the row's own TimeProcess with the seconds left. A press goes the other way: the row looks
 * for the MailWindow above it and passes it the id.
 */
#include "ui/social/PostRow.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/records/MailData.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/social/MailWindow.h"

COMPONENT(PostRow, ListItem, FIELDS(Text_Title, Text_Content, Text_Time), ACTIONS())
COMPONENT(ListItem_Mail, PostRow, FIELDS(ItemIcon, _obj_Badge_ListItem_Mail), ACTIONS(MailGain))
COMPONENT(ListItem_Note, PostRow, FIELDS(Text_Sender, Button_Read, _obj_Badge_ListItem_Note), ACTIONS(NoteRead))

constexpr int64_t Day = 24 * 3600;

// Looked up at each press, not stored. In a row that stands outside a MailWindow the result is
// empty, and the press does nothing.
Ref<MailWindow> PostRow::Window() const {
    return Object().GetComponentInParent<MailWindow>();
}

void PostRow::SetTime(uint32_t uLimitT) {
    // The call goes through the virtual TimeProcess, so a mail turns red below one day, 86400
    // seconds, while a note keeps the limit of 0.
    remaining.Start(*this, uLimitT, [this](int64_t left) { TimeProcess(left); });
}

void PostRow::WriteTime(int64_t secondsLeft, int64_t redBelow) {
    CountDown::Write(Text_Time, secondsLeft, TimeLeftText(secondsLeft, TimeForm::InWordsLeft), redBelow);
}

void ListItem_Mail::TimeProcess(int64_t secondsLeft) {
    WriteTime(secondsLeft, Day);
}

void ListItem_Mail::MailGain() {
    if (const Ref<MailWindow> window = Window()) window->MailGain(unique);
}
void ListItem_Note::Show(const NoteData& note) {
    unique = note.m_NoteUnique;
    ShowPart(_obj_Badge_ListItem_Note, note.IsUnread());
    SetTime(note.m_dwLimitTime);
    Text_Title->SetText(TypedText(note.m_wszTitle.Text()));
    Text_Content->SetText(ReplaceAll(TypedText(note.m_wszComment.Text()), "\n", " ")); // all on one line
}
void ListItem_Note::NoteRead() {
    if (const Ref<MailWindow> window = Window()) window->NoteRead(unique);
}

// Kinds for which the first value of an attachment is a sum, not the number of a thing.
static bool IsMoney(enum_CoinType kind) {
    using enum enum_CoinType;
    return kind == Coin || kind == Pay_Dia || kind == Free_Dia || kind == SANGPYEONGTONGBO || kind == Mileage;
}
static void ShowAttachment(const Ref<ItemIcon_New>& icon, const MailData& mail, int place) {
    const auto kind = static_cast<enum_CoinType>(mail.m_byType[place]);
    const int64_t what = mail.m_dwVar1[place]; // a sum of money, or which item or gem; 0: the place is empty
    const bool isThing = kind == enum_CoinType::Item || kind == enum_CoinType::Gem;
    const bool isThere = what != 0 && (isThing || IsMoney(kind)); // letters bring nothing else
    ShowPart(icon, isThere);
    if (!isThere) return;
    // A record of the item itself comes before the bare numbers. Without one, the two values are
    // read by kind: an item with 501 and 3 is three pieces of item 501, while coins with 2000 are
    // the sum 2000, and their second value isn't used.
    if (mail._LivedataNew[place]) return icon->SetItemIcon(mail._LivedataNew[place]);
    UIManager& ui = *UIManager::instance;
    if (isThing)
        ui.SetCoinItemIcon(icon, kind, static_cast<int>(what), mail.IsBound(place), mail.m_dwVar2[place]);
    else
        ui.SetCoinItemIcon(icon, kind, 0, false, what);
}
void ListItem_Mail::Show(const MailData& mail) {
    unique = mail.m_MailUnique;
    Text_Title->SetText(Localization::Say(mail.m_wszSendName.Text()));
    Text_Content->SetText(Localization::Say(mail.m_wszComment.Text()));
    ShowAttachments(mail);
    SetTime(mail.m_dwLimitTime);
}
void ListItem_Mail::ShowAttachments(const MailData& mail) {
    // The layout's icons set the count, so a layout must not have more of them than a mail has
    // places for attachments.
    for (int i = 0; i < ItemIcon.Count(); ++i) ShowAttachment(ItemIcon[i], mail, i);
}
