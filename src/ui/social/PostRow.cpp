#include "ui/social/PostRow.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/social/MailWindow.h"

COMPONENT(PostRow, ListItem, FIELDS(Text_Title, Text_Content, Text_Time), ACTIONS())
COMPONENT(ListItem_Mail, PostRow, FIELDS(ItemIcon, _obj_Badge_ListItem_Mail), ACTIONS(MailGain))
COMPONENT(ListItem_Note, PostRow, FIELDS(Text_Sender, Button_Read, _obj_Badge_ListItem_Note), ACTIONS(NoteRead))

constexpr int64_t Day = 24 * 3600;

Ref<MailWindow> PostRow::Window() const {
    return Object().GetComponentInParent<MailWindow>();
}

void PostRow::SetTime(uint32_t uLimitT) {
    remaining.Start(*this, uLimitT, [this](int64_t left) { TimeProcess(left); });
}

void PostRow::TimeProcess(int64_t secondsLeft) {
    Text_Time->SetText(DurationText(secondsLeft));
    if (secondsLeft > 0) return;
    if (const Ref<MailWindow> window = Window()) ForgetIn(*window);
    unique = 0;
    Object().SetActive(false);
}

void ListItem_Mail::TimeProcess(int64_t secondsLeft) {
    Text_Time->SetColor(secondsLeft >= Day ? Color{1, 1, 1, 1} : Color{1, 0, 0, 1});
    PostRow::TimeProcess(secondsLeft);
}

void ListItem_Mail::ForgetIn(MailWindow& window) {
    window.TimeOut(unique);
}
void ListItem_Note::ForgetIn(MailWindow& window) {
    window.TimeOut_Note(unique);
}
void ListItem_Mail::MailGain() {
    if (const Ref<MailWindow> window = Window()) window->MailGain(unique);
}
void ListItem_Note::NoteRead() {
    if (const Ref<MailWindow> window = Window()) window->NoteRead(unique);
}
