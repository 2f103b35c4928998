// How many points a try at a meridian opens. The server draws by it, and the window shows it.
#pragma once

struct MeridianChances {
    static constexpr int Certain = 1'000'000'000; // the chances are parts of it

    int One = 0, Two = 0, Three = 0; // how likely a try opens so many points
};

// What they depend on, by a row of Harvolen_GyeongMaekEnchantInfo. Its reader in tables/growth/ fills this in for the
// client, and DrawPoints in server/growth/Meridians.cpp for the server.
struct MeridianTry {
    MeridianChances OfTable;
    int Number = 1; // of all tries at this meridian; the count begins anew when its points are closed
};
// Whatever changes the chances belongs here.
constexpr MeridianChances ChancesOfTry(const MeridianTry& attempt) {
    return attempt.OfTable;
}
