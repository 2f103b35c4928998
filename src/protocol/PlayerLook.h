// What the words of a player's record say, as server and client pack them: `PlayerLook::Job.In(info.dwDetail)`. See
// PC_Info_New.
#pragma once

#include "protocol/PackedNumber.h"

struct PlayerLook {
    // --- dwDetail
    static constexpr PackedNumber Gender{0, 1}, Faction{1, 2}, GroupJob{3, 2}, Job{5, 4}, Grade{9, 8}, Title{17, 8};
    static constexpr PackedNumber PkGrade{25, 3}; // see PkGrades
    static constexpr PackedNumber HidesForm{28, 1}, HidesGuardian{29, 1};
    static constexpr PackedNumber SiegeSide{30, 2};

    // --- dwDetail2
    static constexpr PackedNumber Body{0, 16}, Movement{16, 2}; // a row of the PC table, a MovementType

    // --- dwDetail3
    static constexpr PackedNumber MountLook{0, 16}, Form{16, 16}; // a tablet, a transform

    // --- dwDetail4, mostly of its awakening
    static constexpr PackedNumber HidesAwakening{0, 1}, IsAwake{1, 1}, Awakening{2, 8}, HasWholePage{10, 1};
    static constexpr PackedNumber CarriesFlag{11, 21}; // of its clan, when it isn't 0

    // --- _iDetail6
    static constexpr PackedNumber Guardian{0, 16}, GuardianStep{16, 8}, FormStep{24, 8};
};
