// Orders with which testers change something at once. They are sent like those of operators: CP_GM_Msg carries the
// order, and SP_GM_Msg tells what was done.
#pragma once

#include <cstdint>

enum class TesterOrder : int32_t {
    Reset = 27,
    QuestsOn,
    QuestsOff,
    Monsters,
    Drops,
    Exp,
    Steps,
    Stones,
    Set,
    Skills,
    Meridians
};
