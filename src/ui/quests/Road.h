// What the next levels bring, so that players know what they are gaining levels for: skills, hunting grounds, raids and
// the bosses of the tower.
#pragma once

#include "engine/Containers.h"

struct RoadMark {
    int Level = 0;
    std::string Name;
    std::string Line() const; // such as "Lv.103 · 흑무진"
};
List<RoadMark> RoadFrom(int level); // the nearest one of each kind, in the order of their levels
