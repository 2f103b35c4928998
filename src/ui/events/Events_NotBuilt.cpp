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
[[gnu::weak]] void Control_PassMissionList::SetMissionInfo(const SP_SEASONPASS_QUEST_INFO&) {
    NotBuilt("Control_PassMissionList::SetMissionInfo");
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
