// A ban that an operator gives, for example from speaking (Silence) or from the markets (MarketBan).
#pragma once

#include <cstdint>
#include <string>

namespace Server {

struct Ban {
    bool IsForGood = false;
    uint32_t EndsAt = 0;
    std::string Reason;

    bool Holds(uint32_t now) const { return IsForGood || now < EndsAt; }
};

} // namespace Server
