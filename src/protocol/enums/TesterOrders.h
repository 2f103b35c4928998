// Orders to try something at once: CP_GM_Msg carries them with those of operators, SP_GM_Msg tells what was done.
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
