// How many characters an account may have on each server. An item opens the last place.
#pragma once

namespace Server {

struct CharacterPlaces {
    static constexpr int Usual = 5, Most = 6; // the client's list has no room for more than six
    int Opened = 0;

    int Count() const { return Usual + Opened; }
};

} // namespace Server
