// The colours of the elements that stand in the names of skills, items and effects, such as "Skill_Fire_Fist" and
// "EFF_Hit_Fire". Only the stones of the five elements have colours of their own (sprites/SpriteArt_Stones.cpp).
#pragma once

#include <cstdint>

struct ElementLook {
    uint32_t Paint, Light; // of icons, and of effects, which shine
};
namespace ElementLooks {
inline constexpr ElementLook Fire{0xE2552C, 0xFF8A3C}, Ice{0x7CC9EC, 0xA8E4FF}, Wind{0x7CCFA4, 0xB8F0C0},
    Thunder{0xE9D24C, 0xFFF08A}, Poison{0x8BB33A, 0xA6D45A}, Light{0xF3E3A0, 0xFFF4C8}, Dark{0x6A4C9A, 0x9A78D8},
    Earth{0xA67C42, 0xE0B070}, Water{0x3F8FD6, 0x8CCBFF};
}
