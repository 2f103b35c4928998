// Operations of maps that are not written yet; a written one takes the place of its entry here.
#include "map/EffectEndEvent.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] std::string InnerMapInfo::GetMapName(int, int) const {
    NotBuilt("InnerMapInfo::GetMapName");
    return {};
}
[[gnu::weak]] std::shared_ptr<MapInfo> MapManage::GetMapInfo(int) {
    NotBuilt("MapManage::GetMapInfo");
    return {};
}

[[gnu::weak]] void EffectEndEvent::StartEffect(std::function<void()> EndEvent, float) {
    NotBuilt("EffectEndEvent::StartEffect");
    if (EndEvent) EndEvent();
}
