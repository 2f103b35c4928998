/*
 * Shows two kinds of notice in two rows of the same type, which differ only in the row they are
 * sent to. SetPush writes the text into the row and the chat and makes the row visible. It stays
 * so until ClickClose hides it, directly or through the answer of the dialog that ClickListItem
 * opens.
 */
#include "ui/older/ScheduleAndPushCon.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/chat/ChattingUIContainer.h"

COMPONENT(ListItem_Schedule, Component, FIELDS(Text_Title, Text_Content), ACTIONS(ClickListItem, ClickClose))
COMPONENT(ScheduleAndPushCon, Component, FIELDS(ListItem_PushNotice, ListItem_Schedule), ACTIONS())

void ListItem_Schedule::SetPush(const std::string& title, const std::string& content) {
    constexpr int SystemLine = 9;
    // A bar in the text stands for a line break: "Level 10|Cave" becomes two lines.
    const std::string text = ReplaceAll(content, "|", "\n");
    Text_Title->SetText(title);
    Text_Content->SetText(text);
    ChattingUIContainer::ChatDataAdd(SystemLine, text, "", 0);
    Object().SetActive(true);
}
void ListItem_Schedule::ClickListItem() {
    OlderDialog().SetConfirm(
        0, Text_Content->GetText(),
        [self = Ref(this)](bool) {
            if (self) self->ClickClose();
        },
        Text_Title->GetText(), false, "baseValue");
}
void ListItem_Schedule::ClickClose() {
    Object().SetActive(false);
}

void ScheduleAndPushCon::SetPushNotice(const std::string& title, const std::string& content) {
    ListItem_PushNotice->SetPush(title, content);
}
void ScheduleAndPushCon::SetSchedule(const std::string& title, const std::string& content) {
    ListItem_Schedule->SetPush(title, content);
}
