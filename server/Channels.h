// The servers of the list. Those who play on different ones don't meet.
#pragma once

namespace Server {

struct Channel {
    int Index = 0; // also in the client's table
    const char *World = "", *Name = "";
    int State = 0; // 0 normal, 1 busy, 2 full, 3 maintenance
    bool IsNew = false;
    bool IsBoosting = false; // characters grow faster there: some goods, waves and rewards are others
};
inline constexpr Channel Channels[] = {
    {11, "백두", "백두1", 0, false},
    {12, "백두", "백두2", 1, false},
    {21, "한라", "한라1", 0, true, true},
    {22, "한라", "한라2", 3, false},
};
// As the column "boosting" of the client's tables has it.
inline int BoostingOf(int channel) {
    for (const Channel& one : Channels)
        if (one.Index == channel) return one.IsBoosting;
    return 0;
}

} // namespace Server
