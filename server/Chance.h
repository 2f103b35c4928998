// The server's own source of chance; the client's belongs to its main thread.
#pragma once

#include <random>

namespace Server {

class Chance {
public:
    void SetSeed(uint32_t seed) { source.seed(seed); }
    int Range(int least, int most) {
        return most <= least ? least : std::uniform_int_distribution(least, most)(source);
    }
    bool Percent(int percent) { return Range(1, 100) <= percent; }

private:
    std::mt19937 source{1};
};

} // namespace Server
