// How the owner of a training centre has built it up, and how long the player can still train there for nothing:
// SP_Training_Detail::UInt32Detail2. The server packs these numbers, and the client unpacks them.
#pragma once

#include "protocol/PackedNumber.h"

#include <array>

struct CentreStats {
    struct Widths { // in bits
        std::array<int, 4> Added;
        int Points;
    };
    // The newer rules hold while the setting bUseTranningReNewAll is on (Tranning_ReNewAll in the client's table
    // Define). Then that table also has the widths of the stats, as Tranning_AddStat_Bit.
    static constexpr Widths OlderRules() { return {{4, 4, 4, 4}, 4}; }
    static constexpr Widths NewerRules(const std::array<int, 4>& added) { return {added, 5}; }

    std::array<uint32_t, 4> Added{}; // points added to strength, constitution, agility and technique
    uint32_t FreeHours = 0;          // that the player can still train today for nothing
    uint32_t Points = 0;             // points that aren't added yet
    bool DefendsItself = false;

    constexpr uint32_t Pack(const Widths& widths) const {
        const Places at(widths);
        uint32_t packed = at.FreeHours.Of(FreeHours) | at.Points.Of(Points) | at.DefendsItself.Of(DefendsItself);
        for (size_t i = 0; i < Added.size(); ++i) packed |= at.Added[i].Of(Added[i]);
        return packed;
    }
    static constexpr CentreStats Unpack(uint32_t packed, const Widths& widths) {
        const Places at(widths);
        CentreStats stats;
        for (size_t i = 0; i < stats.Added.size(); ++i) stats.Added[i] = at.Added[i].In(packed);
        stats.FreeHours = at.FreeHours.In(packed);
        stats.Points = at.Points.In(packed);
        stats.DefendsItself = at.DefendsItself.In(packed) != 0;
        return stats;
    }

private:
    // Where the fields lie in the word: in this order, one behind the other.
    struct Places {
        std::array<PackedNumber, 4> Added{};
        PackedNumber FreeHours{}, Points{}, DefendsItself{};

        constexpr explicit Places(const Widths& widths) {
            int first = 0;
            const auto place = [&first](PackedNumber& field, int width) {
                // Some widths come from a table, so they may be wrong. A field that doesn't fit into the word has no
                // bits.
                const bool fits = width > 0 && width < 32 && first + width <= 32;
                if (!fits) return;
                field = {first, width};
                first += width;
            };
            for (size_t i = 0; i < Added.size(); ++i) place(Added[i], widths.Added[i]);
            place(FreeHours, 4);
            place(Points, widths.Points);
            place(DefendsItself, 1);
        }
    };
};
