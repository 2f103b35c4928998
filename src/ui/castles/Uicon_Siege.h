// The window of the castle siege.
#pragma once

#include "ui/framework/UICon.h"

class Castle_WorldMap;
class Control_Alliance;
class Control_CastleManegement;
class Control_Declare;
enum class SiegeConfirmType : int32_t;

// Its panel of ways into the siege.
class Control_SiegeMove : public Component {
public:
    Ref<::Castle_WorldMap> Castle_WorldMap;
};

class Uicon_Siege : public UICon {
public:
    void TabClick(int iTabNum);
    void Confirm_Close(SiegeConfirmType iType); // a question of the panel of declarations

    Ref<Control_Declare> control_Declare;
    Ref<Control_Alliance> control_Alliance;
    Ref<Control_SiegeMove> control_SiegeMove;
    Ref<Control_CastleManegement> control_CastleManegement;
};
