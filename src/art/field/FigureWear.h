// What people wear, as figures show it. A piece goes by a name, such as "hat_1", as its icon does, and looks alike.
#pragma once

#include "engine/Standard.h"

struct WornPiece {
    enum class Shape : uint8_t {
        Usual, // that of the wearer's class
        None,
        // On the head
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
        // On the body and the legs
        Jacket,
        Robe,
        Trousers,
        Skirt,
        Shoes,
        Pauldrons,
        Gloves,
        // In the hands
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
    enum Making : uint8_t { Plain = 1, Better, Fine, Precious }; // as icons count them: "Icon_Sword_3"

    Shape Is = Shape::Usual;
    uint8_t Make = Plain;
    uint8_t Shine = 0; // of what was enhanced, 1 to 3
    uint8_t Grade = 0; // of its row: 1 normal to 6 legend
    uint32_t Tone = 0; // of those that come in any colour

    bool operator==(const WornPiece&) const = default;
    bool IsThere() const { return Is != Shape::None; }
    uint64_t Number() const { // another one for each look
        return uint64_t{Tone} << 32 | static_cast<uint64_t>(Is) << 24 | uint64_t{Make} << 16 | uint64_t{Shine} << 8 |
               Grade;
    }

    static constexpr WornPiece Nothing() { return {.Is = Shape::None}; }
    // The usual one when nothing is drawn for a name.
    static WornPiece Named(std::string_view name);
};

enum class WornPlace { Cap, Top, Bottom, Shoes, Weapon, Shield, Shoulders, Gloves, Count };
struct Wear {
    std::array<WornPiece, static_cast<size_t>(WornPlace::Count)> Pieces;

    WornPiece& operator[](WornPlace place) { return Pieces[static_cast<size_t>(place)]; }
    const WornPiece& operator[](WornPlace place) const { return Pieces[static_cast<size_t>(place)]; }
    bool operator==(const Wear&) const = default;
    bool IsUsual() const { return *this == Wear(); }
    static Wear Nothing();
};
