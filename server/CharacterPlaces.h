// How many characters an account may have on each server. An item opens the last place. Clients list as many as
// content/layout/login/SelectCharManager.layout has rows for.
#pragma once

namespace Server {

struct CharacterPlaces {
    static constexpr int Usual = 5, Most = 6;
    int Opened = 0;

    int Count() const { return Usual + Opened; }
};

} // namespace Server
