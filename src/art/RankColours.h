// The colours of ranks: of items, and of guardians, skills and whatever else has the same ranks. Texts, pictures and
// the effects of the field take them from here.
#pragma once

#include <array>
#include <cstdint>

struct RankColour {
    const char* Text; // of names
    uint32_t Paint;   // of frames, rims and the like, which are darker than names
    uint32_t Light;   // of what shines, such as things on the ground
};
// By the number of the rank, as enum_ItemRank_Harvolen has it.
inline constexpr std::array<RankColour, 8> rankColours{{
    {"#FFC000", 0xE8A81E, 0xFFD65C}, // of the cash shop
    {"#FFFFFF", 0x8E8378, 0xFFECC0}, // normal
    {"#00B050", 0x2F9A5C, 0x8CE07A}, // common
    {"#0070C0", 0x2D74BE, 0x6AB4FF}, // uncommon
    {"#AC75D3", 0x8F5BC0, 0xC88CFF}, // rare
    {"#FF3B3B", 0xC8382F, 0xFF5A5A}, // hero
    {"#D08E0F", 0xD0962A, 0xFFBE46}, // legend
    {"#FFDDFF", 0xD98AC0, 0xFFC4F0}, // the last one
}};
