// How many points a try at a meridian opens. The server draws by it, and the window shows it.
#pragma once

struct MeridianChances {
    static constexpr int Certain = 1'000'000'000; // the chances are parts of it

    int One = 0, Two = 0, Three = 0; // how likely a try opens so many points
};

// ofTable: what a row of Harvolen_GyeongMaekEnchantInfo has. Whatever changes the chances belongs here.
constexpr MeridianChances ChancesOfTry(const MeridianChances& ofTable) {
    return ofTable;
}
