// Whoever wants to go elsewhere from a dungeon is asked to leave it, and is led on once he is out.
#pragma once

#include <functional>

class LeavingFor {
public:
    static bool Asks(std::function<void()> then); // false when the player is in no place to leave
    // By what TryWarp says: whoever is kept by nothing but the place is asked to leave it, and else hears the reason.
    static void AnswerWarp(int against, std::function<void()> then = {});
    static void Leave(const std::function<void()>& ask); // the server, which may refuse
    static void Stays();                                 // he has said no, or leaves for another reason
};
