// A second player on the same server: a client that acts as if somebody played it. It uses what this client sees in
// order to know which tiles are free.
#pragma once

#include "tools/BareClient.h"

struct Int3;

class OtherPlayer : public BareClient {
public:
    explicit OtherPlayer(int port) : BareClient(port) {}

    bool Come(const std::string& token, const std::string& name);   // signs in and enters the game with a new character
    void Order(int kind, int value, int count = 0, int second = 0); // sends an operator's order
    bool Warp(int place);
    bool Follow(int map, int x, int y);
    template <typename Way>
    bool Enter(const Way& way) {
        Send(way);
        return LoadMap();
    }
    // Walks that many tiles. If somebody stands in the way, it goes round him; if somebody stands on the goal, it stops
    // beside him.
    void Walk(int across, int up);
    bool Shed(int item); // takes off what it wears in the place where that item is worn
    bool Wear(int item);
    bool Settle(); // waits until the server has carried out all its requests and has told this client about them

    std::string Name;

private:
    bool LoadMap();

    uint32_t at = 0;                // its tile, as one packed number
    Dictionary<int, uint64_t> worn; // the items that it wears, by place
};
