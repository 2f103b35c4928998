// The window of the castle siege.
#pragma once

#include "ui/framework/UICon.h"

class Castle_WorldMap;

// Its panel of ways into the siege.
class Control_SiegeMove : public Component {
public:
    Ref<::Castle_WorldMap> Castle_WorldMap;
};

class Uicon_Siege : public UICon {
public:
    void TabClick(int iTabNum);

    Ref<Control_SiegeMove> control_SiegeMove;
};
