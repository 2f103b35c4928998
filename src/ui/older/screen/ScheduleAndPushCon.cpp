/*
 * Keeps the latest announcements and shows them as rows that can be read and dismissed. The static
 * calls look the list up in the menu, and do nothing if it isn't there. A change goes into the
 * kept notices first; Fill then draws the rows from them if the list is open, and otherwise a new
 * notice lights a dot. Rows refer to a notice by its number, because positions shift.
 */
#include "ui/older/screen/ScheduleAndPushCon.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "ui/framework/RowPool.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"

COMPONENT(ListItem_Schedule, Component, FIELDS(Text_Title, Text_Content, Image_Push),
          ACTIONS(ClickListItem, ClickClose))
COMPONENT(ScheduleAndPushCon, Component, FIELDS(ListItem_Schedule, Text_None, anim), ACTIONS(Close))

static Ref<ScheduleAndPushCon> Notices() {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    const Ref<SceneObject> menu = root ? root->TopRightUI_InnerMain : nullptr;
    // The argument true includes objects that are switched off. Add and Open need the list while
    // it is hidden.
    return menu ? menu->GetComponentInChildren<ScheduleAndPushCon>(true) : nullptr;
}

void ListItem_Schedule::SetPush(const KeptNotice& notice, bool push) {
    shown = notice;
    Text_Title->SetText(notice.Title);
    // "Boss\nGet ready" shows as "Boss". Without a line break, find returns npos and substr takes
    // the whole text.
    Text_Content->SetText(notice.Content.substr(0, notice.Content.find('\n')));
    ShowPart(Image_Push, push);
}
void ListItem_Schedule::ClickListItem() {
    // By the time of the answer the row may show another notice.
    OlderDialog().SetConfirm(enum_BtnType::OneBtn, shown.Content,
                             WhateverAnswered([number = shown.Number] { ScheduleAndPushCon::ListItemClose(number); }),
                             shown.Title);
}
void ListItem_Schedule::ClickClose() {
    ScheduleAndPushCon::ListItemClose(shown.Number);
}

void ScheduleAndPushCon::Created() {
    // A notice may arrive while the list slides out, so the end of the animation looks again
    // before it closes.
    anim->Ended.Add([this] {
        if (notices.Empty()) return Close();
        anim->Stop(); // a new one has come
    });
}
void ScheduleAndPushCon::Add(const std::string& content, bool isPush) {
    constexpr int Most = 20;
    const Ref<ScheduleAndPushCon> list = Notices();
    if (!list || content.empty()) return;
    // The counter only grows, so a number isn't given out again after its notice was removed.
    list->notices.Insert(0, {++list->lastNumber, DateTimeText(Game().GetTImestampNowRealTime()),
                             ReplaceAll(content, "|", "\n"), isPush});
    // New ones go in at the front, so index 20 is the oldest of 21. Each call adds one, hence one
    // removal is enough.
    if (list->notices.Count() > Most) list->notices.RemoveAt(Most);
    if (IsShown(list))
        list->Fill();
    else if (const auto dots = OlderBadges())
        dots->Light(OlderDot::Notices, true);
}
void ScheduleAndPushCon::Open() {
    const Ref<ScheduleAndPushCon> list = Notices();
    if (!list) return;
    ShowPart(list, true);
    list->Fill();
    if (const auto dots = OlderBadges()) dots->NoticeUIOpen();
}
void ScheduleAndPushCon::Fill() {
    ShowPart(Text_None, notices.Empty());
    ShowRows(ListItem_Schedule, notices.Count(), [this](int i, ::ListItem_Schedule& row) {
        notices[i].IsPush ? row.SetPush(notices[i]) : row.SetSchedule(notices[i]);
    });
}
void ScheduleAndPushCon::ListItemClose(int number) {
    const Ref<ScheduleAndPushCon> list = Notices();
    if (!list) return;
    list->notices.RemoveAll([number](const KeptNotice& notice) { return notice.Number == number; });
    if (!IsShown(list)) return;
    list->Fill();
    // Close isn't called here: it follows from the handler in Created when the animation ends.
    if (list->notices.Empty()) list->anim->Play("ForegroundPushOff");
}
void ScheduleAndPushCon::Close() {
    Object().SetActive(false);
}
void ScheduleAndPushCon::Disabled() {
    Close(); // so that it doesn't come back when the menu opens again
}
