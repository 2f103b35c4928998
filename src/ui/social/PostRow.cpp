#include "ui/social/PostRow.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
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
    const TimeSpan left = TimeSpan::FromSeconds(static_cast<double>(secondsLeft));
    const char* key = secondsLeft >= Day    ? "UI.Mail.Limit.Day"
                      : secondsLeft >= 3600 ? "UI.Mail.Limit.Hour"
                                            : "UI.Mail.Limit.Min";
    std::string text = GameMain::GetTranslationFile(key);
    if (secondsLeft >= Day) text = ReplaceAll(text, "#D", fmt::format("{} ", left.Days()));
    if (secondsLeft >= 3600) text = ReplaceAll(text, "#H", fmt::format("{:02} ", left.Hours()));
    if (secondsLeft < Day) text = ReplaceAll(text, MinuteMark(), fmt::format("{} ", left.Minutes()));
    if (secondsLeft < 3600) text = ReplaceAll(text, "#S", fmt::format("{:02} ", left.Seconds()));
    Text_Time->SetText(text);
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
