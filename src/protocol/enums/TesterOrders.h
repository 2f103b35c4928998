// Orders with which testers change something at once. They are sent like those of operators: CP_GM_Msg carries the
// order with a value, and SP_GM_Msg tells what was done.
#pragma once

#include <cstdint>

enum class TesterOrder : int32_t {
    Reset = 27, // only in the answer: it's asked for as OperatorOrder::ResetGrowth
    QuestsOn,   // one kill or one item is enough for each goal of a quest
    QuestsOff,
    Monsters, // how much sooner slain monsters come back, from 0 (as usual) to 3
    Drops,    // so many percent more
    Exp,      // so many percent more
    Steps,    // enhances all that is worn to this step
    Stones,   // gives the stones in all that is worn this strength
    Set,      // gives the items of the set with this number
    Skills,   // brings all skills to this level
    Meridians // opens so many points of each meridian
};
