// The siege of castles: declarations, alliances, the way there.
#pragma once

#include "ui/framework/UICon.h"

class Uicon_Siege : public UICon {
public:
    void TabClick(int tab);
};
