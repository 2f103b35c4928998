// The clan's flag on a mount grows with the grade of the tablet that lends the mount its look.
#pragma once

constexpr const char* MountFlagOf(int rank) {
    return rank == 3 || rank == 4   ? "Ride_HorseFlag_M"
           : rank == 5 || rank == 6 ? "Ride_HorseFlag_L"
                                    : "Ride_HorseFlag_S";
}
