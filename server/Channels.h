// The servers that players choose from in the server list. Players on different servers don't meet. Another one also
// needs a row in the client's table ChangeServer, by which players move there.
#pragma once

#include "protocol/enums/LoginAnswers.h"

namespace Server {

struct Channel {
    int Index = 0; // its number, which the client's tables use, too
    const char *World = "", *Name = "";
    int State = ServerState::Free;
    bool IsNew = false;
    bool IsBoosting = false; // characters grow faster there; some goods, waves and rewards differ from other servers
};
inline constexpr Channel Channels[] = {
    {.Index = 11, .World = "백두", .Name = "백두1"},
    {.Index = 12, .World = "백두", .Name = "백두2", .State = ServerState::Busy},
    {.Index = 21, .World = "한라", .Name = "한라1", .IsNew = true, .IsBoosting = true},
    {.Index = 22, .World = "한라", .Name = "한라2", .State = ServerState::Closed},
};
inline const Channel* FindChannel(int index) { // null for a number that isn't in the list
    for (const Channel& channel : Channels)
        if (channel.Index == index) return &channel;
    return nullptr;
}
// 1 for a server where characters grow faster, else 0, as in the column "boosting" of the client's tables.
inline int BoostingOf(int index) {
    const Channel* channel = FindChannel(index);
    return channel && channel->IsBoosting ? 1 : 0;
}

} // namespace Server
