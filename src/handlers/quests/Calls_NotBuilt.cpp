// What the answers about quests, towers and training call and isn't written yet; a written one takes the place of its
// entry here.
#include "ui/clans/StationCon.h"
#include "ui/growth/UICon_Mapae.h"
#include "ui/growth/UICon_Training.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/DungeonUIContainer.h"
#include "ui/older/QuestUIContainer.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void StationCon::SetStationList() {
    NotBuilt("StationCon::SetStationList");
}
[[gnu::weak]] void StationCon::SetRevenue(const SP_STATION_INFO&) {
    NotBuilt("StationCon::SetRevenue");
}
[[gnu::weak]] void StationCon::SetPrepareResult(int, int64_t, int) {
    NotBuilt("StationCon::SetPrepareResult");
}
[[gnu::weak]] void StationCon::CloseOblationPopup() {
    NotBuilt("StationCon::CloseOblationPopup");
}
[[gnu::weak]] void StationCon::SetContribute(const SP_STATION_OBLATION_RANK&) {
    NotBuilt("StationCon::SetContribute");
}
[[gnu::weak]] void BadgeManager::CheckQuest(QuestType) {
    NotBuilt("BadgeManager::CheckQuest");
}
[[gnu::weak]] void QuestUIContainer::ClickMainTab(int) {
    NotBuilt("QuestUIContainer::ClickMainTab");
}
[[gnu::weak]] void TrainingCaveCon::SetTrainingInfo(const SP_SURYUN_INFO&) {
    NotBuilt("TrainingCaveCon::SetTrainingInfo");
}
[[gnu::weak]] void Control_Training_Detail::ClickAuctionInfo() {
    NotBuilt("Control_Training_Detail::ClickAuctionInfo");
}
[[gnu::weak]] void Control_Training_Detail::GetAuctionInfoResult(int) {
    NotBuilt("Control_Training_Detail::GetAuctionInfoResult");
}
[[gnu::weak]] void UICon_Training_List::GetListResult() {
    NotBuilt("UICon_Training_List::GetListResult");
}
[[gnu::weak]] void UICon_Training_List::GetDetailResult(int) {
    NotBuilt("UICon_Training_List::GetDetailResult");
}
[[gnu::weak]] void ManageCon_Use::IntroResultFail() {
    NotBuilt("ManageCon_Use::IntroResultFail");
}
[[gnu::weak]] void Control_Training_Manage::ManageInfoUpdate() {
    NotBuilt("Control_Training_Manage::ManageInfoUpdate");
}
[[gnu::weak]] void UICon_Training_Enter::GetDataResult(int) {
    NotBuilt("UICon_Training_Enter::GetDataResult");
}
[[gnu::weak]] void BSUI_TrainingInfo::MapCheck() {
    NotBuilt("BSUI_TrainingInfo::MapCheck");
}
[[gnu::weak]] void BSUI_TrainingInfo::TimeOff() {
    NotBuilt("BSUI_TrainingInfo::TimeOff");
}
