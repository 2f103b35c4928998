// Windows of growth systems that are not written yet; a written one takes the place of its entry here.
#include "ui/growth/UICon_Fortune.h"
#include "ui/growth/UICon_GyeongMaek.h"
#include "ui/growth/UICon_Mapae.h"
#include "ui/growth/UICon_Meditation.h"
#include "ui/growth/UICon_Relics.h"
#include "ui/growth/UICon_SoulFire.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_Relics::ReceiveEnchantResult(const SP_RELICS_OPEN&, int) {
    NotBuilt("UICon_Relics::ReceiveEnchantResult");
}
[[gnu::weak]] void UICon_GyeongMaek::SetPrefab() {
    NotBuilt("UICon_GyeongMaek::SetPrefab");
}
[[gnu::weak]] void UICon_Mapae::UpdateUI() {
    NotBuilt("UICon_Mapae::UpdateUI");
}
[[gnu::weak]] void UICon_Mapae::ScrapResult(int, int) {
    NotBuilt("UICon_Mapae::ScrapResult");
}
[[gnu::weak]] void UICon_Mapae::ChangeMapaePart(int) {
    NotBuilt("UICon_Mapae::ChangeMapaePart");
}
[[gnu::weak]] void UICon_Mapae::SlotNetworkResult(uint32_t, uint32_t, uint32_t) {
    NotBuilt("UICon_Mapae::SlotNetworkResult");
}
[[gnu::weak]] void MapaeInfoCon::Open() {
    NotBuilt("MapaeInfoCon::Open");
}
[[gnu::weak]] void MapaeInfoCon::UpdateUI() {
    NotBuilt("MapaeInfoCon::UpdateUI");
}
[[gnu::weak]] void MapaeInfoCon::ChangeLock(bool) {
    NotBuilt("MapaeInfoCon::ChangeLock");
}
[[gnu::weak]] void MapaeGrowUpCon::SetUpgradeResult(int) {
    NotBuilt("MapaeGrowUpCon::SetUpgradeResult");
}
[[gnu::weak]] void MapaeGrowUpCon::UpgradeConClose(int) {
    NotBuilt("MapaeGrowUpCon::UpgradeConClose");
}
[[gnu::weak]] void MapaeGrowUpCon::SetEvolutionResult(bool, int) {
    NotBuilt("MapaeGrowUpCon::SetEvolutionResult");
}
[[gnu::weak]] void MapaeCollectionCon::Open() {
    NotBuilt("MapaeCollectionCon::Open");
}
[[gnu::weak]] void MapaeAppearanceCon::SetSkinIndex(int) {
    NotBuilt("MapaeAppearanceCon::SetSkinIndex");
}
[[gnu::weak]] void MapaeAppearanceCon::SetFlag() {
    NotBuilt("MapaeAppearanceCon::SetFlag");
}
[[gnu::weak]] void UICon_GyeongMaek::ReceiveGyeongMaekReset() {
    NotBuilt("UICon_GyeongMaek::ReceiveGyeongMaekReset");
}
[[gnu::weak]] void UICon_Mapae::UpdateMapae_Badge() {
    NotBuilt("UICon_Mapae::UpdateMapae_Badge");
}
