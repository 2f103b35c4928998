/*
 * Fills one dialog with either the editable texts of a clan or the list of its past events. Both
 * ways start in Begin, which sets the title, shows one of the two panels and removes the answers
 * of the question before. The texts then get answers that hand the fields' contents to the caller,
 * while the history gets none. Each event of the log becomes a line by way of GetHistory, which
 * picks the words by the event's type.
 */
#include "ui/hud/dialogs/ConfirmManager3.h"

#include "engine/SceneObject.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/ClanActions.h"
#include "ui/clans/Control_History.h"
#include "ui/framework/Launch.h"
#include "ui/framework/RowPool.h"

COMPONENT(ConfirmManager3, Component,
          FIELDS(Text_Confirm3Title, IntroNoticeUIContainer, HistoryContainer, Button_Cancel, IntroInputContainer,
                 NoticeInputContainer, ListItem_History),
          ACTIONS(ClickConfirm, ClickCancel, Close))

void ConfirmManager3::Begin(enum_BtnType btnType, const std::string& title, const Ref<SceneObject>& panel) {
    Text_Confirm3Title->SetText(title);
    Button_Cancel->SetActive(btnType == enum_BtnType::TwoBtn);
    // The panel that was passed is shown and the other hidden, so nothing of an earlier question
    // stays in view.
    for (const Ref<SceneObject>& each : {IntroNoticeUIContainer, HistoryContainer}) each->SetActive(each == panel);
    // Without this, closing the history could still call the receiver of texts that were shown
    // before it.
    SetAnswers(nullptr, nullptr);
}
bool ConfirmManager3::HasCancel() const {
    return Button_Cancel->ActiveSelf();
}

void ConfirmManager3::SetConfirm_IntroNotice(enum_BtnType btnType, const std::string& intro, const std::string& notice,
                                             Delegate_Confirm3Receive_IntroNotice dele, const std::string& title) {
    Begin(btnType, UsualText(title, "ConfirmManager3.SetConfirm_IntroNotice.37.125"), IntroNoticeUIContainer);
    IntroInputContainer->SetSilently(intro);
    NoticeInputContainer->SetSilently(notice);
    // Both buttons share this function, which reads the fields at the click. The true it returns
    // matters only for confirming; the answer for cancelling ignores it.
    const auto answer = [this, dele = std::move(dele)](bool confirm) {
        if (dele) dele(confirm, IntroInputContainer->GetText(), NoticeInputContainer->GetText());
        return true;
    };
    SetAnswers([answer] { return answer(true); }, [answer] { answer(false); });
}

void ConfirmManager3::SetConfirm_History(enum_BtnType btnType, std::span<const MunpaLog> log,
                                         const std::string& title) {
    Begin(btnType, UsualText(title, "ConfirmManager3.SetConfirm_History.50.96"), HistoryContainer);
    List<MunpaLog> events; // the log has empty entries
    // Empty entries are dropped before the rows are made, because ShowRows needs the final count
    // and asks for events by an index without gaps.
    for (const MunpaLog& entry : log)
        if (entry.type != 0) events.Add(entry);
    ShowRows(ListItem_History, events.Count(), [&](int i, ::ListItem_History& row) {
        const MunpaLog& event = events[i];
        row.SetHistory(GetHistory(event.type, PlayerText(event.name.Text()), event.var), DateText(event.time));
    });
}
std::string ConfirmManager3::GetHistory(int type, const std::string& name, int var) {
    // Those that the older windows tell in their own words. The name in the first event is that of the founder.
    static constexpr const char* Keys[]{"UI.MUNPA.HISTORY.CREATE_SUCCESS",   "ConfirmManager3.GetHistory.115.33",
                                        "ConfirmManager3.GetHistory.116.33", "ConfirmManager3.GetHistory.117.33",
                                        "ConfirmManager3.GetHistory.118.33", "ConfirmManager3.GetHistory.119.33",
                                        "ConfirmManager3.GetHistory.120.33", "ConfirmManager3.GetHistory.121.33",
                                        "ConfirmManager3.GetHistory.122.33", "ConfirmManager3.GetHistory.123.34"};
    // Ties the list to the enum: types 1 to RankChanged have a key each, in this order, with type
    // 1 at index 0. If the last number moves, the build stops here.
    static_assert(std::ssize(Keys) == ToInt(ClanEvent::RankChanged));
    // Types outside the list, 0 and negative ones included, are left to the newer history, so the
    // index below stays in range.
    if (type < 1 || type > std::ssize(Keys)) return Control_History_Log::GetHistory(type, name, var);
    return Control_History_Log::LineOf(Words(Keys[type - 1]), name, Amount(var), var);
}
