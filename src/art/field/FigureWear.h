// What people in the field wear. A piece has the name of its icon without "Icon_", such as "hat_1", and looks like it.
#pragma once

#include "engine/Standard.h"

struct WornPiece {
    enum class Shape : uint8_t {
        Usual, // what the person's class usually wears
        None,
        // --- For the head
        ReedHat,
        CottonHat,
        Helmet,
        Gat,
        Scarf,
        GoblinCap,
        HornedHelmet,
        BeadedBand,
        Hood,
        HeavenlyCrown,
        GhostlyHat,
        // --- For the body and the legs
        Jacket,
        Robe,
        Trousers,
        Skirt,
        Shoes,
        Pauldrons,
        Gloves,
        // --- For the hands
        Sword,
        Bow,
        Fan,
        Staff,
        Spear,
        Needles,
        Claws,
        Gun,
        Club,
        Hammer,
        Ladle,
        Shield,
    };
    // The quality of a piece: the number in the name of its icon, such as "Icon_Sword_3".
    enum Making : uint8_t { Plain = 1, Better, Fine, Precious };

    Shape Is = Shape::Usual;
    uint8_t Make = Plain;
    uint8_t Shine = 0; // from 1 to 3 for enhanced pieces; 0 for none
    uint8_t Grade = 0; // the rank of the item, see art/RankLooks.h
    uint32_t Tone = 0; // the colour in which it is dyed, or that of the set to which it belongs; else 0

    bool operator==(const WornPiece&) const = default;
    // Whether it comes in any colour, as robes do. All others have the colours of their material.
    bool IsDyed() const { return Is == Shape::Robe || Is == Shape::Skirt || (Is == Shape::Shield && Make == Precious); }
    bool IsThere() const { return Is != Shape::None; }
    uint64_t Number() const { // a number that is different for each look
        return uint64_t{Tone} << 32 | static_cast<uint64_t>(Is) << 24 | uint64_t{Make} << 16 | uint64_t{Shine} << 8 |
               Grade;
    }

    static constexpr WornPiece Nothing() { return {.Is = Shape::None}; }
    // The piece with that name. For unknown names it is what the class usually wears.
    static WornPiece Named(std::string_view name);
};

// The colours of clothes: of plain ones, of better ones, and of all above. Their icons and the people who wear them
// share these.
using ClothTones = std::array<uint32_t, 3>;
constexpr ClothTones JacketTones{0xD9BE8A, 0x3C6EA8, 0xB23A2E}, TrouserTones{0xD9BE8A, 0x3C6EA8, 0x8E9BA6},
    PauldronTones{0xD9BE8A, 0x9A5E34, 0x8E9BA6}, GloveTones{0xEFE6D2, 0x9A5E34, 0x8E9BA6},
    CuffTones{0xB9A67E, 0x5E3218, 0xB5392B};
constexpr uint32_t ClothTone(const ClothTones& tones, int make) {
    return tones[static_cast<size_t>(std::clamp<int>(make, WornPiece::Plain, WornPiece::Fine)) - 1];
}

// Those of weapons and shields, for each of the four qualities. Only steel, and the paper of fans, are a little lighter
// or darker in icons.
using WeaponTones = std::array<uint32_t, 4>;
constexpr WeaponTones BladeTones{0xD9A765, 0xD3DEE6, 0x6FAEEA, 0x5C6078},
    HiltTones{0xC08A4C, 0x2E2A33, 0x2D5FA0, 0xB5392B}, BowTones{0xB9B04A, 0x9A6232, 0x3A3640, 0xC23A2C},
    FanTones{0xF4E9CF, 0x98A4AF, 0, 0x2B3560}, // the third one is made of feathers
    StaffTones{0x9A6838, 0xA8713C, 0x4A5A8C, 0x7A2A22}, GunstockTones{0x7A5A3A, 0xA8683A, 0x5E2A20, 0xA8713C},
    ClawGloveTones{0x9A6238, 0x6A747E, 0xE0902E, 0x2F8A6C}, NeedleTones{0xC77A42, 0xDCE4EA, 0x58B892, 0xF0BE4E},
    ShieldTones{0xCDA25E, 0x8A4E2C, 0x8E9BA6, 0}; // the last one is dyed
constexpr uint32_t WeaponTone(const WeaponTones& tones, int make) {
    return tones[static_cast<size_t>(std::clamp<int>(make, WornPiece::Plain, WornPiece::Precious)) - 1];
}

// In which enhanced pieces shine, by WornPiece::Shine from 1 on. Clothes only have the first two.
constexpr std::array<uint32_t, 3> ShineTones{0x9FE0FF, 0xFFD66A, 0xFF7A4A};

// Those of hats; helmets are of iron or brass.
struct HatTones {
    uint32_t Crown, Brim; // Brim: also the band of a cap, and the ends of a scarf
};
constexpr HatTones CottonHatTones{0xDDB268, 0xC99A50}, GoblinCapTones{0x4B3F6C, 0x6A5A98},
    HeadScarfTones{0x3A5A4A, 0x2F4A3C};

enum class WornPlace { Cap, Top, Bottom, Shoes, Weapon, Shield, Shoulders, Gloves, Count };
struct Wear {
    std::array<WornPiece, static_cast<size_t>(WornPlace::Count)> Pieces;

    WornPiece& operator[](WornPlace place) { return Pieces[static_cast<size_t>(place)]; }
    const WornPiece& operator[](WornPlace place) const { return Pieces[static_cast<size_t>(place)]; }
    bool operator==(const Wear&) const = default;
    bool IsUsual() const { return *this == Wear(); }
    static Wear Nothing();
};
