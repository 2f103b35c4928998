// For a player who wants to go to another place while he is in a dungeon: asks him to leave it, and leads him to the
// other place once he is out.
#pragma once

#include <functional>

class LeavingFor {
public:
    static bool Asks(std::function<void()> then);        // then: leads him on; false when he is in no dungeon
    static void Leave(const std::function<void()>& ask); // ask: sends the request to the server, which may refuse it
    static void Stays(); // forgets the other place, as he stays or leaves for another reason
};
