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
