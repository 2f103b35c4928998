// What comes at the next levels, so that whoever has to earn them knows what for: skills, grounds, raids and the lords
// of the tower.
#pragma once

#include "engine/Containers.h"

struct RoadMark {
    int Level = 0;
    std::string Name;
    std::string Line() const; // "Lv.103 · 흑무진"
};
List<RoadMark> RoadFrom(int level); // the nearest first, one of each kind
