// Windows and pages of events that are not written yet; a written one takes the place of its entry here.

#include "engine/NotBuilt.h"
#include "ui/events/AccessTimeCon.h"
#include "ui/events/AccumulatePaymentCon.h"
#include "ui/events/AttendanceEventCon.h"
#include "ui/events/BettingEventCon.h"
#include "ui/events/BingoEventCon.h"
#include "ui/events/CommonUseListCon.h"
#include "ui/events/Control_PassMissionList.h"
#include "ui/events/DrawEventCon.h"
#include "ui/events/ExchangeEventCon.h"
#include "ui/events/LevelAttainCon.h"
#include "ui/events/LoginCheckCon.h"
#include "ui/events/NewOrReturnMemberAttendCon.h"
#include "ui/events/NpcContributionEventCon.h"
#include "ui/events/RouletteEventCon.h"
#include "ui/events/SevenDayMissionCon.h"
#include "ui/events/SevenDaysAttendanceEventCon.h"
#include "ui/events/UICon_Event.h"
#include "ui/events/UICon_SeasonPass.h"
#include "ui/events/YutnoriManager.h"
[[gnu::weak]] void AccessTimeCon::RewardResult() {
    NotBuilt("AccessTimeCon::RewardResult");
}
[[gnu::weak]] void AccumulatePaymentCon::UpdateInfo() {
    NotBuilt("AccumulatePaymentCon::UpdateInfo");
}
[[gnu::weak]] void AttendanceEventCon::RewardResult() {
    NotBuilt("AttendanceEventCon::RewardResult");
}
[[gnu::weak]] void BettingEventCon::OpenInfoUI() {
    NotBuilt("BettingEventCon::OpenInfoUI");
}
[[gnu::weak]] void BettingEventCon::SetText_LevelLimitTextActive(bool) {
    NotBuilt("BettingEventCon::SetText_LevelLimitTextActive");
}
[[gnu::weak]] void BettingEventCon::Receive_Select(const SP_ROCK_PAPER_SCISSORS&) {
    NotBuilt("BettingEventCon::Receive_Select");
}
[[gnu::weak]] void BettingEventCon::ReceiveShopPoint(const SP_Event_Process&) {
    NotBuilt("BettingEventCon::ReceiveShopPoint");
}
[[gnu::weak]] void BingoEventCon::UpdateUI() {
    NotBuilt("BingoEventCon::UpdateUI");
}
[[gnu::weak]] void BingoEventCon::UpdateBingoBoard(int) {
    NotBuilt("BingoEventCon::UpdateBingoBoard");
}
[[gnu::weak]] void BingoEventCon::UpdateBingoLine(int) {
    NotBuilt("BingoEventCon::UpdateBingoLine");
}
[[gnu::weak]] void BingoEventCon::CumReceiveCheck(int) {
    NotBuilt("BingoEventCon::CumReceiveCheck");
}
[[gnu::weak]] void BingoEventCon::ResetBingoBoard() {
    NotBuilt("BingoEventCon::ResetBingoBoard");
}
[[gnu::weak]] void CommonUseListCon::RewardResult() {
    NotBuilt("CommonUseListCon::RewardResult");
}
[[gnu::weak]] void Control_PassMissionList::SetMissionInfo(const SP_SEASONPASS_QUEST_INFO&) {
    NotBuilt("Control_PassMissionList::SetMissionInfo");
}
[[gnu::weak]] void DrawEventCon::UpadateUI() {
    NotBuilt("DrawEventCon::UpadateUI");
}
[[gnu::weak]] void DrawEventCon::DrawRewardSelectResult() {
    NotBuilt("DrawEventCon::DrawRewardSelectResult");
}
[[gnu::weak]] void DrawEventCon::DrawResult(int) {
    NotBuilt("DrawEventCon::DrawResult");
}
[[gnu::weak]] void DrawEventCon::RewardResult() {
    NotBuilt("DrawEventCon::RewardResult");
}
[[gnu::weak]] void DrawEventCon::NextResult() {
    NotBuilt("DrawEventCon::NextResult");
}
[[gnu::weak]] void ExchangeEventCon::UpdateUI() {
    NotBuilt("ExchangeEventCon::UpdateUI");
}
[[gnu::weak]] void ExchangeEventCon::RewardResult(int) {
    NotBuilt("ExchangeEventCon::RewardResult");
}
[[gnu::weak]] void LevelAttainCon::RewardResult() {
    NotBuilt("LevelAttainCon::RewardResult");
}
[[gnu::weak]] void LoginCheckCon::RewardResult() {
    NotBuilt("LoginCheckCon::RewardResult");
}
[[gnu::weak]] void NewOrReturnMemberAttendCon::RewardResult() {
    NotBuilt("NewOrReturnMemberAttendCon::RewardResult");
}
[[gnu::weak]] void NpcContributionEventCon::RewardResult(int) {
    NotBuilt("NpcContributionEventCon::RewardResult");
}
[[gnu::weak]] void RouletteEventCon::UpdateTextRemainTryItem() {
    NotBuilt("RouletteEventCon::UpdateTextRemainTryItem");
}
[[gnu::weak]] void RouletteEventCon::OnRecv_SP_ROULETTE_PROCESS(const SP_ROULETTE_PROCESS&) {
    NotBuilt("RouletteEventCon::OnRecv_SP_ROULETTE_PROCESS");
}
[[gnu::weak]] void SevenDayMissionCon::RewardResult() {
    NotBuilt("SevenDayMissionCon::RewardResult");
}
[[gnu::weak]] void SevenDayMissionCon::AchieveRewardResult() {
    NotBuilt("SevenDayMissionCon::AchieveRewardResult");
}
[[gnu::weak]] void SevenDaysAttendanceEventCon::RewardResult() {
    NotBuilt("SevenDaysAttendanceEventCon::RewardResult");
}
[[gnu::weak]] void UICon_Event::ReceiveEventList() {
    NotBuilt("UICon_Event::ReceiveEventList");
}
[[gnu::weak]] Ref<LoginCheckCon> UICon_Event::loginCheckCon() {
    NotBuilt("UICon_Event::loginCheckCon");
    return {};
}
[[gnu::weak]] Ref<NewOrReturnMemberAttendCon> UICon_Event::newOrReturnMemberAttendCon() {
    NotBuilt("UICon_Event::newOrReturnMemberAttendCon");
    return {};
}
[[gnu::weak]] Ref<AttendanceEventCon> UICon_Event::attendanceEventCon() {
    NotBuilt("UICon_Event::attendanceEventCon");
    return {};
}
[[gnu::weak]] Ref<SevenDaysAttendanceEventCon> UICon_Event::sevenDaysAttendanceEventCon() {
    NotBuilt("UICon_Event::sevenDaysAttendanceEventCon");
    return {};
}
[[gnu::weak]] Ref<AccessTimeCon> UICon_Event::accessTimeCon() {
    NotBuilt("UICon_Event::accessTimeCon");
    return {};
}
[[gnu::weak]] Ref<LevelAttainCon> UICon_Event::levelAttainCon() {
    NotBuilt("UICon_Event::levelAttainCon");
    return {};
}
[[gnu::weak]] Ref<ExchangeEventCon> UICon_Event::exchangeEventCon() {
    NotBuilt("UICon_Event::exchangeEventCon");
    return {};
}
[[gnu::weak]] Ref<DrawEventCon> UICon_Event::drawEventCon() {
    NotBuilt("UICon_Event::drawEventCon");
    return {};
}
[[gnu::weak]] Ref<CommonUseListCon> UICon_Event::commonUseListCon() {
    NotBuilt("UICon_Event::commonUseListCon");
    return {};
}
[[gnu::weak]] Ref<SevenDayMissionCon> UICon_Event::sevenDayMissionCon() {
    NotBuilt("UICon_Event::sevenDayMissionCon");
    return {};
}
[[gnu::weak]] Ref<BingoEventCon> UICon_Event::bingoEventCon() {
    NotBuilt("UICon_Event::bingoEventCon");
    return {};
}
[[gnu::weak]] Ref<AccumulatePaymentCon> UICon_Event::accumulatePaymentCon() {
    NotBuilt("UICon_Event::accumulatePaymentCon");
    return {};
}
[[gnu::weak]] Ref<YutnoriManager> UICon_Event::yutnoriManager() {
    NotBuilt("UICon_Event::yutnoriManager");
    return {};
}
[[gnu::weak]] Ref<BettingEventCon> UICon_Event::RockPaperScissorsEventCon() {
    NotBuilt("UICon_Event::RockPaperScissorsEventCon");
    return {};
}
[[gnu::weak]] Ref<::RouletteEventCon> UICon_Event::RouletteEventCon() {
    NotBuilt("UICon_Event::RouletteEventCon");
    return {};
}
[[gnu::weak]] Ref<::NpcContributionEventCon> UICon_Event::NpcContributionEventCon() {
    NotBuilt("UICon_Event::NpcContributionEventCon");
    return {};
}
[[gnu::weak]] void UICon_SeasonPass::SetPassInfo(const stSeasonPassSendInfo&) {
    NotBuilt("UICon_SeasonPass::SetPassInfo");
}
[[gnu::weak]] void UICon_SeasonPass::SetStepRewardInfo(int, int, int) {
    NotBuilt("UICon_SeasonPass::SetStepRewardInfo");
}
[[gnu::weak]] void UICon_SeasonPass::CheckStepState(const SP_SEASONPASS_ALL_REWARD&) {
    NotBuilt("UICon_SeasonPass::CheckStepState");
}
[[gnu::weak]] void YutnoriManager::Receive_PlayResult(int) {
    NotBuilt("YutnoriManager::Receive_PlayResult");
}
[[gnu::weak]] void YutnoriManager::Receive_SelectReward(int) {
    NotBuilt("YutnoriManager::Receive_SelectReward");
}
[[gnu::weak]] void YutnoriManager::EventProgressResult(int) {
    NotBuilt("YutnoriManager::EventProgressResult");
}
[[gnu::weak]] void UICon_Event::UpdateBadge() {
    NotBuilt("UICon_Event::UpdateBadge");
}
[[gnu::weak]] void AccessTimeCon::Open() {
    NotBuilt("AccessTimeCon::Open");
}
