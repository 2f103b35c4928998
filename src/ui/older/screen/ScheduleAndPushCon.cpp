#include "ui/older/screen/ScheduleAndPushCon.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "ui/framework/RowPool.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"

COMPONENT(ListItem_Schedule, Component, FIELDS(Text_Title, Text_Content), ACTIONS(ClickListItem))
COMPONENT(ScheduleAndPushCon, Component, FIELDS(ListItem_Schedule, Text_None), ACTIONS(Close))

static Ref<ScheduleAndPushCon> Notices() {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    const Ref<SceneObject> menu = root ? root->TopRightUI_InnerMain : nullptr;
    return menu ? menu->GetComponentInChildren<ScheduleAndPushCon>(true) : nullptr;
}

void ListItem_Schedule::SetPush(const std::string& title, const std::string& content) {
    whole = content;
    Text_Title->SetText(title);
    Text_Content->SetText(content.substr(0, content.find('\n')));
}
void ListItem_Schedule::ClickListItem() {
    OlderDialog().SetConfirm(
        enum_BtnType::OneBtn, whole, [](bool) {}, Text_Title->GetText());
}

void ScheduleAndPushCon::SetPushNotice(const std::string& content) {
    constexpr int Most = 20;
    const Ref<ScheduleAndPushCon> list = Notices();
    if (!list || content.empty()) return;
    list->notices.Insert(0, {DateTimeText(Game().GetTImestampNowRealTime()), ReplaceAll(content, "|", "\n")});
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
    ShowRows(ListItem_Schedule, notices.Count(),
             [this](int i, ::ListItem_Schedule& row) { row.SetPush(notices[i].Title, notices[i].Content); });
}
void ScheduleAndPushCon::Close() {
    Object().SetActive(false);
}
void ScheduleAndPushCon::Disabled() {
    Close(); // so that it doesn't come back when the menu opens again
}
