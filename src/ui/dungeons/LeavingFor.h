// Whoever wants to go elsewhere from a dungeon is asked to leave it, and is led on once he is out.
#pragma once

#include <functional>

class LeavingFor {
public:
    static bool Asks(std::function<void()> then);        // false when the player is in no place to leave
    static void Leave(const std::function<void()>& ask); // the server, which may refuse
    static void Stays();                                 // he has said no, or leaves for another reason
};
