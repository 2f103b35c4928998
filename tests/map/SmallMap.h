// The description of a region with two groups of inner maps: 0, 4 and 8 are seen on one picture, 12 on another.
#pragma once

#include "map/MapInfo.h"

inline std::shared_ptr<MapInfo> MakeSmallMap(const std::string& margin = "{}", const std::string& type = "Field") {
    const std::string text = fmt::format(R"({{
        "Index": 101, "MainGroupNum": 0, "MapSize": "Small_128", "MapType": "{}", "Others": {{"i_Group": -1}},
        "InnerMapInfo": {{
            "0": {{"i_Group": 0, "PVP": "DangerGround", "MiniMapUse": "Close"}},
            "4": {{"i_Group": 0, "PVP": "SafeGround"}},
            "8": {{"i_Group": 0, "PVP": "DisputeGround"}},
            "12": {{"i_Group": 1}}
        }},
        "MarginInfo": [{}, {{}}],
        "Dic_Group_MiniMapImage": {{"0": {{"CanZoomInOut": true}}, "1": {{}}}}
    }})",
                                         type, margin);
    return MapInfo::FromPack({"MapInfo_0101", "mapinfo", text});
}
