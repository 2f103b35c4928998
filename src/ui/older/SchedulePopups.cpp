/*
 * Shows pushes in two forms: a panel that stands alone, and a panel with two rows. Both turn bars
 * into line breaks, copy the text to the chat and open the same dialog, whose answer comes back
 * through ConfirmRecive and closes them. The lone panel fades out on a timer. A row hides at once,
 * and the panel around it plays its closing animation when neither row is open.
 */
#include "ui/older/SchedulePopups.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "handlers/NetworkProcess.h"
#include "ui/framework/ShowPart.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"

COMPONENT(EventScheduleManager, Component, FIELDS(Text_Title, Text_Content, anim), ACTIONS(ClickPush, Close, SetOff))
COMPONENT(ForegroundPushManager, EventScheduleManager, FIELDS(Image_Push), ACTIONS())
COMPONENT(ListItem_Schedule, Component, FIELDS(Text_Title, Text_Content, Image_Push),
          ACTIONS(ClickListItem, ClickClose))
COMPONENT(ScheduleAndPushCon, Component, FIELDS(ListItem_PushNotice, ListItem_Schedule, anim), ACTIONS())

static std::string WithLines(const std::string& content) {
    return ReplaceAll(content, "|", "\n");
}
static void TellInChat(const std::string& content) {
    constexpr int System = 9;
    Game().networkProcess->ChatDataAdd(System, content, "", 0);
}
// Works for a panel of either form, as long as it has ConfirmRecive(bool). The answer comes later,
// so the panel is checked before it is called.
template <typename Panel>
static void ShowWhole(Panel& panel, const std::string& title, const std::string& content) {
    OlderDialog().SetConfirm(
        0, content,
        [self = Ref<Panel>(&panel)](bool confirm) {
            if (self) self->ConfirmRecive(confirm);
        },
        title, false, "baseValue");
}

// --- Alone

void EventScheduleManager::SetPush(const std::string& title, const std::string& content) {
    // Close leaves a SetOff waiting for one second. A push that comes within that second would be
    // hidden by it if it weren't cancelled.
    CancelDelayed("SetOff"); // of the one before
    Object().SetActive(true);
    strTitle = title;
    strContent = WithLines(content);
    Text_Title->SetText(strTitle);
    Text_Content->SetText(strContent);
    TellInChat(strContent);
    anim->Play("ForegroundPush");
}
void EventScheduleManager::ClickPush() {
    ShowWhole(*this, strTitle, strContent);
}
void EventScheduleManager::ConfirmRecive(bool /*bConfirm*/) {
    Close();
}
void EventScheduleManager::Close() {
    anim->Play("ForegroundPushOff");
    // The object stays active for this second so that the closing animation can be seen.
    After("SetOff", 1);
}
void EventScheduleManager::SetOff() {
    Object().SetActive(false);
}

// Takes the place of the base's SetPush for callers of this type; the mark is set first, then the
// base does the rest.
void ForegroundPushManager::SetPush(const std::string& title, const std::string& content, bool push) {
    ShowPart(Image_Push, push);
    EventScheduleManager::SetPush(title, content);
}

// --- Both in one panel

void ListItem_Schedule::Show(const std::string& title, const std::string& content, bool push) {
    Object().SetActive(true);
    Text_Title->SetText(title);
    Text_Content->SetText(WithLines(content));
    TellInChat(WithLines(content));
    ShowPart(Image_Push, push);
}
void ListItem_Schedule::SetPush(const std::string& title, const std::string& content, bool push) {
    bOpen = true;
    Show(title, content, push);
}
void ListItem_Schedule::ClickListItem() {
    // The label already holds the text with its line breaks, so it isn't converted again.
    ShowWhole(*this, Text_Title->GetText(), Text_Content->GetText());
}
void ListItem_Schedule::ConfirmRecive(bool /*bConfirm*/) {
    ClickClose();
}
void ListItem_Schedule::ClickClose() {
    // Has to be cleared before ListItemClose, which reads the flags of both rows; otherwise this
    // row would still count as open and the panel would never play its closing animation.
    bOpen = false;
    const auto& root = Game().PlayUIManager_;
    if (root && root->ScheduleAndPushCon_) root->ScheduleAndPushCon_->ListItemClose();
    Object().SetActive(false);
}

void ScheduleAndPushCon::ListItemClose() {
    // With one row still open the panel stays as it is; the row that closes last starts the
    // animation.
    if (!ListItem_PushNotice->bOpen && !ListItem_Schedule->bOpen) anim->Play("ForegroundPushOff");
}
