// A second player of the same server: a client that acts as one does whom somebody plays, and sees where others stand
// as the own character does.
#pragma once

#include "tools/BareClient.h"

struct Int3;

class OtherPlayer : public BareClient {
public:
    explicit OtherPlayer(int port) : BareClient(port) {}

    bool Come(const std::string& token, const std::string& name);   // with a new character
    void Order(int kind, int value, int count = 0, int second = 0); // as an operator
    bool Warp(int place);
    bool Follow(int map, int x, int y);
    template <typename Way>
    bool Enter(const Way& way) {
        Send(way);
        return LoadMap();
    }
    // People stroll about: he goes round them, and as far as he was told when somebody stands there.
    void Walk(int across, int up);
    bool Shed(int item); // takes off what it has where that item is worn
    bool Wear(int item);
    bool Settle(); // until the server has done all that it was asked for, and told the own character

    std::string Name;

private:
    bool LoadMap();

    uint32_t at = 0;                // its tile, packed
    Dictionary<int, uint64_t> worn; // by place
};
