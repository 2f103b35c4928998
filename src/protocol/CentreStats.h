// How the owner of a training centre has built it up: SP_Training_Detail::UInt32Detail2. The server packs these
// numbers, and the client unpacks them.
#pragma once

#include <algorithm>
#include <array>
#include <cstdint>

struct CentreStats {
    struct Widths { // in bits
        std::array<int, 4> Added;
        int Points;
    };
    // The newer rules hold while the setting bUseTranningReNewAll is on (Tranning_ReNewAll in the client's table
    // Define). Then that table also has the widths of the stats, as Tranning_AddStat_Bit.
    static constexpr Widths OlderRules() { return {{4, 4, 4, 4}, 4}; }
    static constexpr Widths NewerRules(const std::array<int, 4>& added) { return {added, 5}; }

    // The fields are packed in this order, from the lowest bit on.
    std::array<uint32_t, 4> Added{}; // points added to strength, constitution, agility and technique
    uint32_t FreeHours = 0;          // that the player can still train today for nothing
    uint32_t Points = 0;             // points that aren't added yet
    bool DefendsItself = false;

    constexpr uint32_t Pack(const Widths& widths) const {
        uint64_t packed = DefendsItself ? 1 : 0;
        const auto add = [&packed](uint32_t number, int width) {
            packed = packed << Allowed(width) | (number & Mask(width));
        };
        add(Points, widths.Points);
        add(FreeHours, WidthOfHours);
        for (size_t i = Added.size(); i > 0; --i) add(Added[i - 1], widths.Added[i - 1]);
        return static_cast<uint32_t>(packed);
    }
    static constexpr CentreStats Unpack(uint32_t packed, const Widths& widths) {
        uint64_t rest = packed;
        const auto next = [&rest](int width) {
            const auto number = static_cast<uint32_t>(rest & Mask(width));
            rest >>= Allowed(width);
            return number;
        };
        CentreStats stats;
        for (size_t i = 0; i < stats.Added.size(); ++i) stats.Added[i] = next(widths.Added[i]);
        stats.FreeHours = next(WidthOfHours);
        stats.Points = next(widths.Points);
        stats.DefendsItself = next(1) != 0;
        return stats;
    }

private:
    static constexpr int WidthOfHours = 4;
    // Some widths come from a table, so they may be wrong.
    static constexpr int Allowed(int width) { return std::clamp(width, 0, 32); }
    static constexpr uint64_t Mask(int width) { return (uint64_t{1} << Allowed(width)) - 1; }
};
