/*
 * Slides a panel in with one message, copies the text into the chat, and slides the panel out on
 * Close. The object has to stay on during the slide, so a delayed SetOff switches it off a second
 * later.
 */
#include "ui/older/screen/SchedulePopups.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "protocol/enums/Social.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/chat/ChattingUIContainer.h"

COMPONENT(EventScheduleManager, Component, FIELDS(Text_Title, Text_Content, anim), ACTIONS(ClickPush, Close, SetOff))
COMPONENT(ForegroundPushManager, EventScheduleManager, FIELDS(Image_Push), ACTIONS())

void EventScheduleManager::SetPush(const std::string& title, const std::string& content) {
    // Otherwise a message that comes within a second of Close would be switched off by the call
    // still waiting.
    CancelDelayed("SetOff"); // of the message before
    Object().SetActive(true);
    Text_Title->SetText(title);
    Text_Content->SetText(ReplaceAll(content, "|", "\n"));
    ChattingUIContainer::ChatDataAdd(enum_Chat::System, Text_Content->GetText(), "", 0);
    anim->Play("ForegroundPush");
}
void EventScheduleManager::ClickPush() {
    OlderDialog().SetConfirm(enum_BtnType::OneBtn, Text_Content->GetText(),
                             {this, WhateverAnswered([this] { Close(); })}, Text_Title->GetText());
}
void EventScheduleManager::Close() {
    anim->Play("ForegroundPushOff");
    After("SetOff", 1);
}
void EventScheduleManager::SetOff() {
    Object().SetActive(false);
}

// This hides the base's method and doesn't override it. A call through EventScheduleManager leaves
// the mark as it was.
void ForegroundPushManager::SetPush(const std::string& title, const std::string& content, bool push) {
    ShowPart(Image_Push, push);
    EventScheduleManager::SetPush(title, content);
}
