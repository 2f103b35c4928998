// What the event window calls of pages that are not written yet; a written one takes the place of its entry here.

#include "engine/NotBuilt.h"
#include "ui/events/BettingEventCon.h"
#include "ui/events/NpcContributionEventCon.h"
#include "ui/events/NpcSummonEventCon.h"
#include "ui/events/RouletteEventCon.h"
#include "ui/events/YutnoriManager.h"
[[gnu::weak]] void BettingEventCon::Open(const Ref<UICon_Event>&) {
    NotBuilt("BettingEventCon::Open");
}
[[gnu::weak]] void NpcContributionEventCon::Open() {
    NotBuilt("NpcContributionEventCon::Open");
}
[[gnu::weak]] void NpcSummonEventCon::Open() {
    NotBuilt("NpcSummonEventCon::Open");
}
[[gnu::weak]] void RouletteEventCon::Open() {
    NotBuilt("RouletteEventCon::Open");
}
[[gnu::weak]] std::string RouletteEventCon::GetExplain() {
    NotBuilt("RouletteEventCon::GetExplain");
    return {};
}
[[gnu::weak]] void YutnoriManager::Open() {
    NotBuilt("YutnoriManager::Open");
}
