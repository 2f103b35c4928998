// Which eight stones the player has set on the boards. The server doesn't send that, so the device keeps it for each
// character and sets the stones again after the sign-in.
//
// The server's answer doesn't name the stones that are set, so they are kept here, and one request has to wait for the
// answer to the other:
//
//     if (MustWaitFor(CP_EightStone_Regist::ProtocolId)) return;
//     PlacedStones::Ask(CP_EightStone_Regist::Equip, stones);
#pragma once

#include "engine/Containers.h"

class PlacedStones {
public:
    // --- Setting stones and taking them out
    struct Order {
        int What = 0;     // CP_EightStone_Regist::Equip or Release
        List<int> Stones; // for each place of both boards; 0: nothing changes there
    };
    static void Ask(int what, const List<int>& stones);
    static const Order& Asked(); // what was asked last
    static void Accepted();      // the server has done it
    // How many of these stones aren't set. Those that are set still count as held, as on the server.
    static int Free(int stone);

    // --- The memory of the device
    static void Remember(); // what is set now
    static void Recall();   // called when a character was chosen
    static void SetAgain(); // the character has entered the field

private:
    static void RegistResultSet(int stone); // does with one stone what was asked last
};
