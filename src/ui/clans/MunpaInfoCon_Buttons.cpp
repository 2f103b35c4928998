// What the buttons of the clan's page do: attendance, donations, the notice, the history, and leaving the clan.
#include "engine/Clock.h"
#include "engine/DateTime.h"
#include "engine/Numbers.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/ClanStanding.h"
#include "game/state/OwnClanData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "requests/ClanOrders.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "ui/clans/Control_Attendance.h"
#include "ui/clans/Control_Boon.h"
#include "ui/clans/Control_Donation.h"
#include "ui/clans/Control_History.h"
#include "ui/clans/Control_Management.h"
#include "ui/clans/MunpaInfoCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/UIManager.h"
#include "world/field/FieldObjectManage.h"

using NoticeText = decltype(CP_Munpa_Set_Str::strNotice);

// --- Attendance and donations

void MunpaInfoCon::ShowAttendance() {
    Text_Info_Attendance->SetText(Words("UI.Bangpa.Attendance.Current") +
                                  PeopleText(MyMunpaData().iTodayAttCnt, "UI.ConfirmWin.Party.Person"));
}
// Reports the player's daily attendance. If the server refuses, the page opens anew: then this must not ask again at
// once.
void MunpaInfoCon::Attend() {
    constexpr float Patience = 60; // seconds
    if (Clock::GameTime() < attendsAgainAt) return;
    attendsAgainAt = Clock::GameTime() + Patience;
    ClanOrders::Attend();
}
void MunpaInfoCon::ClickAttendance() {
    Control_Attendance->Open(MyMunpaData().iYesterdayAttCnt);
}

void MunpaInfoCon::AttendanceResult() {
    // The more members attended yesterday, the better the reward; below a certain number there is none.
    const int cameYesterday = MyMunpaData().iYesterdayAttCnt;
    const auto* reward = TextDataHolder::GetTextData_MunpaAttendanceInfo().For(cameYesterday);
    const std::string came = Words("MunpaInfoCon.AttendanceResult.751.131") +
                             PeopleText(cameYesterday, "MunpaInfoCon.AttendanceResult.751.158");
    RewardDelayData told{._strMainTitle = Words("MunpaInfoCon.AttendanceResult.751.50"), ._strSubTitle = came};
    if (reward && reward->IsItem())
        told.Things.Add(reward->iRewardItemIdx, reward->iRewardVal, reward->bRewardItemBoundType);
    else if (reward)
        told._Dic_Cost.Add(reward->Money(), static_cast<uint32_t>(reward->iRewardVal));
    if (reward) UIManager::instance->ConfirmWin_Reward(std::move(told));
    ++MyMunpaData().iTodayAttCnt;
    ShowAttendance();
}

void MunpaInfoCon::ClickDonate() {
    if (Game().HasFreePlace()) return Control_Donation->Open();  // the clan gives items in return
    Control_Donation->SetRemain(MyMunpaData().iRemainDonateCnt); // the panel may be open already
    ToastWords("MunpaInfoCon.ClickDonate.811.60");
}
void MunpaInfoCon::DonateResult() {
    int& left = MyMunpaData().iRemainDonateCnt;
    if (left <= 0) return;
    --left;
    ClickDonate(); // offers the next donation
}
void MunpaInfoCon::ClickBoon() {
    Control_Boon->Open();
}

void MunpaInfoCon::ClickManagement() {
    Control_Management->Open();
}

// --- The notice

void MunpaInfoCon::ShowNotice(const std::string& notice) {
    noticeNow = notice;
    Text_Info_Notice->SetText(TypedText(notice));
    ShowPart(Text_NoNotice, notice.empty());
    if (!IsShown(Control_ChangeNoticeCon)) InputField_Notice->SetText(notice); // or he is typing another one
    MupaNoticeChange();
}
void MunpaInfoCon::ClickNotificationChange() {
    if (UICon_Munpa::May(ClanRight::WriteTexts))
        ShowPart(Control_ChangeNoticeCon, true);
    else
        ToastWords("MunpaInfoCon.ClickNotificationChange.777.60");
}
void MunpaInfoCon::ClickNoticeClose() {
    ShowPart(Control_ChangeNoticeCon, false);
}
void MunpaInfoCon::MupaNoticeChange() {
    _Text_NoticeOver->SetText(LengthText(InputField_Notice->GetText(), NoticeText::MaxLength));
}
void MunpaInfoCon::Modify_MunpaNotice() {
    if (!UICon_Munpa::May(ClanRight::WriteTexts)) return;
    const std::string text = InputField_Notice->GetText();
    if (ToastIfForbidden(text)) return;
    if (text == noticeNow) return ClickNoticeClose();
    if (Game().networkMain->MunpaIntroNotice(CP_Munpa_Set_Str::Notice, text))
        strTemp = NoticeText(text).Text(); // cut to the length that the server keeps
}
void MunpaInfoCon::MunpaNoticeModifyResult() {
    ToastWords("MunpaInfoCon.MunpaNoticeModifyResult.802.56", true);
    // The player may be typing another notice already.
    if (NoticeText(InputField_Notice->GetText()).Text() == strTemp) ClickNoticeClose();
    ShowNotice(strTemp);
}

// --- History, and leaving the clan

void MunpaInfoCon::ClickHistory() {
    if (OwnClanUnique() == 0) return;
    if (Clock::GameTime() >= fHistoryCheckTime)
        Game().networkMain->GetMunpaHistory();
    else
        Control_History->SetConfirm_History(MunpaHistory, MunpakillLog);
}
void MunpaInfoCon::HistoryResult(std::span<const MunpaLog> log, std::span<const stMunpaKillList> killLog) {
    constexpr float Hold = 1200; // seconds
    fHistoryCheckTime = Clock::GameTime() + Hold;
    MunpaHistory = {log.begin(), log.end()};
    MunpakillLog = {killLog.begin(), killLog.end()};
    if (!Object().ActiveInHierarchy()) return; // the player has left the page before the answer came
    Control_History->SetConfirm_History(MunpaHistory, MunpakillLog);
}

void MunpaInfoCon::ClickBreakUp() {
    if (OwnClanUnique() == 0) return;
    if (IsClanMaster())
        UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, OnYes([] { ClanOrders::Dissolve(); }),
                                              {.Content = Words("UI.BANGPA.DISMISSAL.CONFIRM.24HOUR"),
                                               .Notes = Words("UI.BANGPA.DISMISSAL.CONFIRM"),
                                               .Title = Words("UI.BANGPA.DISMISSAL")});
    else
        UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, OnYes([] { ClanOrders::Leave(); }),
                                              {.Content = Words("UI.BANGPA.OUT.CONFIRM.24HOUR"),
                                               .Notes = Words("UI.BANGPA.OUT.CONFIRM"),
                                               .Title = Words("UI.BANGPA.OUT")});
}
