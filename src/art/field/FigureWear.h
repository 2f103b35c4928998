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

enum class WornPlace { Cap, Top, Bottom, Shoes, Weapon, Shield, Shoulders, Gloves, Count };
struct Wear {
    std::array<WornPiece, static_cast<size_t>(WornPlace::Count)> Pieces;

    WornPiece& operator[](WornPlace place) { return Pieces[static_cast<size_t>(place)]; }
    const WornPiece& operator[](WornPlace place) const { return Pieces[static_cast<size_t>(place)]; }
    bool operator==(const Wear&) const = default;
    bool IsUsual() const { return *this == Wear(); }
    static Wear Nothing();
};
