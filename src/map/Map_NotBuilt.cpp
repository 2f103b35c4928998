// Operations of maps that are not written yet; a written one takes the place of its entry here.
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
