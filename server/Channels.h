// The servers of the list. Those who play on different ones don't meet.
#pragma once

namespace Server {

struct Channel {
    int Index = 0; // also in the client's table
    const char *World = "", *Name = "";
    int State = 0; // 0 normal, 1 busy, 2 full, 3 maintenance
    bool IsNew = false;
};
inline constexpr Channel Channels[] = {
    {11, "백두", "백두1", 0, false},
    {12, "백두", "백두2", 1, false},
    {21, "한라", "한라1", 0, true},
    {22, "한라", "한라2", 3, false},
};

} // namespace Server
