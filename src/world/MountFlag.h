// The clan's flag on a mount grows with the grade of the tablet that lends the mount its look.
#pragma once

constexpr const char* MountFlagOf(int rank) {
    switch (rank) {
    case 3:
    case 4: return "Ride_HorseFlag_M";
    case 5:
    case 6: return "Ride_HorseFlag_L";
    default: return "Ride_HorseFlag_S";
    }
}
