/*
 * Keeps the faction window in step with the server by a cycle of requests and answers. Opening
 * selects the first tab, which asks for the faction's data; the answer fills the panels, starts
 * the countdown and settles who may edit the notice. When the countdown ends, a delayed request
 * fetches new data, and its answer starts the next countdown. The notice takes its own way: the
 * lord sends it, and the server's reply comes back as a result code.
 */
#include "ui/castles/factions/UIcon_Camp.h"

#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/CampRulesCheck.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Castles.h"
#include "requests/NetworkMain.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/castles/factions/CampPanels.h"
#include "ui/castles/factions/CampRankList.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowRules.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UIcon_Camp, UICon,
          FIELDS(Tab_Text, Img_selected, InnerCon_CampInfo, InnerCon_CampGradeBoon, InnerCon_CampLord,
                 InnerCon_TotalHighRanker, InnerCon_MunpaHighRanker, InnerCon_CampRankList, input_CampNotice,
                 Button_Notice, TimeRemaining_Text),
          ACTIONS(ClickMainTab, CampNotice, GetCampGradeBoon, Close))

void UIcon_Camp::Open() {
    if (IsHiddenByServer(enum_UICon::UICon_Camp)) return;
    // Both checks come before UICon::Open, so a player who fails either gets a toast and causes no
    // request to the server.
    if (!CampRulesCheck::PartisanCheck() || !CampRulesCheck::RulesCheck(CampRules::Contents)) {
        ToastWords("UI.CAMP.ERROR.MSG2");
        return Close();
    }
    UICon::Open();
    ClickMainTab(ToInt(CampType::CampInfo));
}
void UIcon_Camp::ClickMainTab(int tab) {
    PaintTabs(Tab_Text, Img_selected, tab);
    CampTypeChange(CampType{tab});
    // If the Contribution rule doesn't hold, the page is still shown, but its list isn't opened.
    if (CampType{tab} == CampType::CampRanking && CampRulesCheck::RulesCheck(CampRules::Contribution))
        InnerCon_CampRankList->CampRankListOpen();
    if (CampType{tab} == CampType::CampInfo) OpenCampInfo();
}
void UIcon_Camp::CampTypeChange(CampType type) {
    ShowPart(InnerCon_CampInfo, type == CampType::CampInfo);
    ShowPart(InnerCon_CampRankList, type == CampType::CampRanking);
}

// --- The faction

void UIcon_Camp::OpenCampInfo() {
    ShowPart(InnerCon_CampGradeBoon, false);
    // Leaving the tab and coming back asks again each time. The kind of request changes only once
    // an answer has come.
    Game().networkMain->RequestMyCampInfo(bFirstOpen ? CP_CAMP_LAST_INFO::Anew : CP_CAMP_LAST_INFO::Again);
}
void UIcon_Camp::ReceiveRanking(CampRankType type, std::span<const stCampRankInfoRealTime> ranking,
                                const stCampRankInfoRealTime& own) {
    InnerCon_CampRankList->SetRanking(type, ranking, own);
}
void UIcon_Camp::UpdateCampInfo(int iType) {
    // Other values of iType are ignored. The request is Anew even if bFirstOpen is already false.
    if (iType == SP_CAMP_INFO_CHANGE::AskAgain) Game().networkMain->RequestMyCampInfo(CP_CAMP_LAST_INFO::Anew);
}
void UIcon_Camp::ReceiveCampInfo(const stMyCampInfo& own, std::span<const stCampRankerInfo> rankers,
                                 std::span<const stCampRankerBangpaInfo> jeongpas,
                                 std::span<const stCampRankerBangpaInfo> sapas) {
    // Cleared by the answer and not by the request, so after a lost answer the next visit to the
    // tab still asks Anew.
    bFirstOpen = false;
    InnerCon_CampLord->CampLordOpen(own);
    InnerCon_TotalHighRanker->GetTotalHighRanker(rankers);
    InnerCon_MunpaHighRanker->GetCampHighRanker(jeongpas, sapas);
    SetTime();
    SetNotice();
}
void UIcon_Camp::GetCampGradeBoon() {
    ShowPart(InnerCon_CampGradeBoon, !IsShown(InnerCon_CampGradeBoon));
}

// --- Its period

// Shows on the card whether the player's deeds still count for his faction. They do until the end of the week.
static void ShowWhetherItCounts(const CampLord& card) {
    const bool counts = CampRulesCheck::RulesCheck(CampRules::Calculate);
    TextColours::SetTextColor(counts ? enum_TextColor::White : enum_TextColor::Gray, card.CampContribution_Text);
}
void UIcon_Camp::SetTime() {
    ShowWhetherItCounts(*InnerCon_CampLord);
    // The countdown takes the moment of its end, not a length: if the server's time is 1000 and
    // 600 seconds of the week are left, it runs until 1600.
    const int64_t until = CountDown::ServerNow() + CampRulesCheck::SecondsOfWeek();
    remaining.Start(*this, static_cast<uint32_t>(until), [this](int64_t left) { TimeProcess(left); });
}
void UIcon_Camp::TimeProcess(int64_t left) {
    // The end has a text of its own, so zero is never written as time left.
    if (left == 0) return TimeOff();
    CountDown::Write(TimeRemaining_Text, left, Words("UI.CAMP.PERIOD") + TimeLeftText(left, TimeForm::InWordsLeft));
}
void UIcon_Camp::TimeOff() {
    TimeRemaining_Text->SetText(Words("UI.CAMP.ALARM.MSG2"));
    ShowWhetherItCounts(*InnerCon_CampLord);
    // Waits before asking. The answer passes through ReceiveCampInfo to SetTime, which starts the
    // countdown for the new period.
    After("NextWeek", CampRulesCheck::SecondsToCount,
          [] { Game().networkMain->RequestMyCampInfo(CP_CAMP_LAST_INFO::Anew); });
}

// --- The lord's notice

static bool IsLord() {
    return OwnCharacter()->campgrade_2914K == PCCampGrade_2914K::Lord;
}
void UIcon_Camp::SetNotice() {
    // Runs with each answer, so the right to write follows a change of grade when the next data
    // arrives.
    input_CampNotice->SetInteractable(IsLord());
    ShowPart(Button_Notice, IsLord());
}
void UIcon_Camp::CampNotice() {
    // The grade is read again at the click, because the button was shown or hidden when the data
    // came and the grade may have changed since.
    if (!IsLord()) return;
    const std::string notice = input_CampNotice->GetText();
    if (ToastIfForbidden(notice)) return;
    Game().networkMain->RequestCamp(CP_CAMP::Notice, notice);
}
void UIcon_Camp::ReceiveCampNotice(const std::string& strNotice) {
    input_CampNotice->SetText(IsLord() ? strNotice : TypedText(strNotice)); // the lord goes on writing it
}
void UIcon_Camp::ReceiveCamp(int iType, int iResult) {
    if (iType != CP_CAMP::Notice) return;
    // A refusal is told to whoever receives it, a success only to the lord. Any other result
    // passes silently.
    if (iResult == SP_CAMP::Refused) TellRefusal(iResult, "UI.SIEGE.ERROR.MSG.1");
    if (iResult == SP_CAMP::Taken && IsLord())
        UIManager::instance->ConfirmWin_Type1(enum_BtnType::OneBtn, {}, Words("UI.CAMP.ALARM.MSG1"));
}
