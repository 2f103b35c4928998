// The servers of the list. Those who play on different ones don't meet.
#pragma once

namespace Server {

struct Channel {
    int Index = 0; // also in the client's table
    const char *World = "", *Name = "";
    enum { Usual, Busy, Full, Closed };
    int State = Usual;
    bool IsNew = false;
    bool IsBoosting = false; // characters grow faster there: some goods, waves and rewards are others
};
inline constexpr Channel Channels[] = {
    {11, "백두", "백두1", Channel::Usual, false},
    {12, "백두", "백두2", Channel::Busy, false},
    {21, "한라", "한라1", Channel::Usual, true, true},
    {22, "한라", "한라2", Channel::Closed, false},
};
// As the column "boosting" of the client's tables has it.
inline int BoostingOf(int channel) {
    for (const Channel& one : Channels)
        if (one.Index == channel) return one.IsBoosting;
    return 0;
}

} // namespace Server
