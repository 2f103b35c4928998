// What becomes of things for which the bag has no room, for the client and the server.
#pragma once

// What players ask for, such as the content of a box or what they make, waits until there is room: they are refused
// then, and lose nothing. With false it would come by letter, as rewards do.
constexpr bool WaitsForRoom(bool hasRoom) {
    return !hasRoom;
}
