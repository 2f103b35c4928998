// A second player on the same server: a client that acts as if somebody played it. It uses what this client sees in
// order to know which tiles are free. Functions that return a bool tell whether the server agreed, or false if it
// didn't answer.
#pragma once

#include "tools/BareClient.h"

struct Int3;

class OtherPlayer : public BareClient {
public:
    explicit OtherPlayer(int port) : BareClient(port) {} // the server's port on this computer

    // Signs in with a token of the login, and enters the server that this client has chosen, with a new character of
    // that name.
    bool Come(const std::string& token, const std::string& name);
    // kind: an OperatorOrder, which says what the others are.
    void Order(int kind, int value, int count = 0, int second = 0);
    bool Warp(int place);               // a place of TextData_WarpInfo
    bool Follow(int map, int x, int y); // goes to that tile by an operator's order
    // Sends a request that leads to another map, and loads that map.
    template <typename Way>
    bool Enter(const Way& way) {
        Send(way);
        return LoadMap();
    }
    // Walks that many tiles. If somebody stands in the way, it goes round him; if somebody stands on the goal, it stops
    // beside him.
    void Walk(int across, int up);
    bool Shed(int item); // takes off what it wears in the place where that item is worn
    bool Wear(int item); // gets such an item by an operator's order, and puts it on
    bool Settle();       // waits until the server has carried out all its requests and has told this client about them

    std::string Name;

private:
    bool LoadMap();

    uint32_t at = 0;                // its tile, as one packed number
    Dictionary<int, uint64_t> worn; // the items that it wears, by place
};
