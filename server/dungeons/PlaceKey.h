// By what a place that is entered for a while is found: no other place has the same.
#pragma once

#include "server/Keeping.h"

#include <compare>

namespace Server {

struct PlaceKey {
    int WayIn = 0;  // a DungeonKind::Way
    int Number = 0; // by which the client knows the place
    int Floor = 0;

    auto operator<=>(const PlaceKey&) const = default;

    // It is saved as a list.
    void Write(std::string& to) const { Keeping::Write(to, std::array{WayIn, Number, Floor}); }
    void Read(const Json& from) {
        std::array all{WayIn, Number, Floor};
        Keeping::Read(from, all);
        *this = {all[0], all[1], all[2]};
    }
};

} // namespace Server
