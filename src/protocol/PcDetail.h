// What PC_Info_New tells of a player in the bits of its words.
#pragma once

#include <cstdint>

namespace PcDetail {
struct Part {
    int First, Count; // bits

    constexpr uint32_t Of(uint32_t word) const { return word >> First & ((1u << Count) - 1); }
    template <typename T>
    constexpr T As(uint32_t word) const {
        return static_cast<T>(Of(word));
    }
    constexpr uint32_t With(int value) const { return static_cast<uint32_t>(value) << First; }
};

// --- dwDetail
constexpr Part Sex{0, 1}, Faction{1, 2}, GroupJob{3, 2}, Job{5, 4}, Grade{9, 8}, Title{17, 8}, PkGrade{25, 3},
    HidesForm{28, 1}, HidesGuardian{29, 1}, SiegeSide{30, 2};
// --- dwDetail2
constexpr Part Body{0, 16}, Movement{16, 2};
// --- dwDetail3
constexpr Part MountLook{0, 16}, Form{16, 16};
// --- dwDetail4
constexpr Part HidesAwakening{0, 1}, IsAwakened{1, 1}, Awakening{2, 8}, IsPageWhole{10, 1}, Flag{11, 21};
// --- _iDetail6
constexpr Part Guardian{0, 16}, GuardianStep{16, 8}, FormStep{24, 8};
} // namespace PcDetail
