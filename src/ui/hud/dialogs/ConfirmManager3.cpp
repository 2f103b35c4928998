#include "ui/hud/dialogs/ConfirmManager3.h"

#include "engine/DateTime.h"
#include "engine/TextTools.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "protocol/Clans.h"
#include "ui/framework/Launch.h"
#include "ui/framework/PlayerText.h"

COMPONENT(ListItem_History, ListItem, FIELDS(Text_History, Text_Time), ACTIONS())
COMPONENT(ConfirmManager3, Component,
          FIELDS(Text_Confirm3Title, IntroNoticeUIContainer, HistoryContainer, Button_Cancel, IntroInputContainer,
                 NoticeInputContainer, ListItem_History),
          ACTIONS(ClickConfirm, ClickCancel, Close))

void ListItem_History::SetHistory(const std::string& history, const std::string& time) {
    Text_History->SetText(history);
    Text_Time->SetText(time);
}

void ConfirmManager3::Begin(int btnType, const std::string& title, bool isHistory) {
    Text_Confirm3Title->SetText(title);
    Button_Cancel->SetActive(btnType != 0);
    HistoryContainer->SetActive(isHistory);
    IntroNoticeUIContainer->SetActive(!isHistory);
    Receive_IntroNotice = nullptr;
}
void ConfirmManager3::SetConfirm_IntroNotice(int btnType, const std::string& intro, const std::string& notice,
                                             Delegate_Confirm3Receive_IntroNotice dele, const std::string& title) {
    Begin(btnType, UsualText(title, "ConfirmManager3.SetConfirm_IntroNotice.37.125", "알림"), false);
    Receive_IntroNotice = std::move(dele);
    IntroInputContainer->SetText(intro);
    NoticeInputContainer->SetText(notice);
}
void ConfirmManager3::SetConfirm_History(int btnType, std::span<const MunpaLog> log, Delegate_Confirm3Receive,
                                         const std::string& title) {
    Begin(btnType, UsualText(title, "ConfirmManager3.SetConfirm_History.50.96", "알림"), true);
    for (int i = 0; i < ListItem_History.Count(); ++i) {
        const MunpaLog* entry = i < static_cast<int>(log.size()) ? &log[static_cast<size_t>(i)] : nullptr;
        ::ListItem_History& row = *ListItem_History[i];
        row.Object().SetActive(entry && entry->type != 0);
        if (entry && entry->type != 0)
            row.SetHistory(GetHistory(entry->type, entry->name, entry->var),
                           FormatText("{0:yyyy-M-d}", GameMain::GetDateTime(entry->time)));
    }
}

// "#" stands for the name, "@" for the number and "!" for the rank of that number. A name can hold these signs itself.
std::string ConfirmManager3::GetHistory(int type, const std::string& name, int var) {
    struct Line {
        const char *Place, *Source;
    };
    static constexpr Line lines[]{
        {"114.33", "# 문파가 창설되었습니다."},          {"115.33", "# 님이 문파에 가입했습니다."},
        {"116.33", "# 님이 문파에서 추방되었습니다."},   {"117.33", "# 님이 문파에서 탈퇴하였습니다."},
        {"118.33", "문파등급이 @레벨로 상승했습니다."},  {"119.33", "# 문파와 동맹을 맺었습니다."},
        {"120.33", "# 문파를 적대문파에 추가했습니다."}, {"121.33", "# 문파와의 동맹을 해제하였습니다."},
        {"122.33", "# 문파와 화친하였습니다."},          {"123.34", "# 님이 ! 직위로 변경되었습니다."}};
    static constexpr const char* terms[]{"STATION_GAIN", "STATION_LOSE", "DONATE_COIN", "DONATE_DIA"};
    std::string pattern, text;
    if (type >= 1 && type <= 10)
        pattern = GameMain::GetAutoTranslate(std::string("ConfirmManager3.GetHistory.") + lines[type - 1].Place,
                                             lines[type - 1].Source);
    else if (type >= 11 && type <= 14)
        pattern = GameMain::GetTranslationFile(std::string("UI.MUNPAHISTORY.") + terms[type - 11]);
    for (char sign : pattern) {
        if (sign == '#')
            text += PlayerText(name);
        else if (sign == '@')
            text += ToText(var);
        else if (sign == '!')
            text += GetMemberClass(var);
        else
            text += sign;
    }
    return text;
}
std::string ConfirmManager3::GetMemberClass(int memberClass) {
    static constexpr const char* names[]{"문파원", "문주", "부문주", "장로"};
    if (memberClass < 0 || memberClass > 3) return "";
    return GameMain::GetAutoTranslate(fmt::format("ConfirmManager3.GetMemberClass.{}.33", 141 + memberClass),
                                      names[memberClass]);
}

void ConfirmManager3::Answer(bool confirm) {
    if (const auto receive = Receive_IntroNotice)
        receive(confirm, IntroInputContainer->GetText(), NoticeInputContainer->GetText());
    Object().SetActive(false);
}
void ConfirmManager3::Close() {
    Answer(!Button_Cancel->ActiveSelf());
}
