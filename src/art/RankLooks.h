// How each rank looks: that of items, and of guardians, skills and whatever else has the same ranks. Texts, pictures
// and the effects of the field take it from here.
#pragma once

#include <array>
#include <cstdint>

// Where a rank has nothing of its own, it has what stands here.
struct RankLook {
    const char* Text = "";                 // the colour of names
    uint32_t Paint = 0;                    // that of frames, rims and the like, which are darker than names
    uint32_t Light = 0;                    // that of what shines, such as things on the ground
    uint32_t Panel = 0x787878;             // that of blocks in windows that tell of a whole rank
    const char* Frame = "UI_Grade_01";     // behind icons
    const char* NewsFrame = "";            // in announcements; empty: the same as behind icons
    const char* Glow = "";                 // around icons
    const char* Beam = "";                 // over things on the ground
    const char* Word = "";                 // effects with this word in their names shine in the rank's colour
    const char* Summoning = "EFF_summon";  // when a beast comes
    const char* Flag = "Ride_HorseFlag_S"; // of the clan, on mounts; by the rank of their tablets
};
// By the number of the rank, as enum_ItemRank_Harvolen has it.
inline constexpr std::array<RankLook, 8> rankLooks{{
    // of the cash shop
    {.Text = "#FFC000",
     .Paint = 0xE8A81E,
     .Light = 0xFFD65C,
     .Panel = 0x8A7A5C,
     .Frame = "UI_Grade_07",
     .Glow = "ItemRank_Cash"},
    // normal
    {.Text = "#FFFFFF", .Paint = 0x8E8378, .Light = 0xFFECC0},
    // common
    {.Text = "#00B050",
     .Paint = 0x2F9A5C,
     .Light = 0x8CE07A,
     .Panel = 0x50825A,
     .Frame = "UI_Grade_02",
     .Beam = "UI_DropItem_Middle",
     .Word = "_Middle"},
    // uncommon
    {.Text = "#0070C0",
     .Paint = 0x2D74BE,
     .Light = 0x6AB4FF,
     .Panel = 0x50709C,
     .Frame = "UI_Grade_03",
     .Beam = "UI_DropItem_Superior",
     .Word = "_Superior",
     .Summoning = "EFF_Pet_Superior_Summon",
     .Flag = "Ride_HorseFlag_M"},
    // rare
    {.Text = "#AC75D3",
     .Paint = 0x8F5BC0,
     .Light = 0xC88CFF,
     .Panel = 0x7E5AA4,
     .Frame = "UI_Grade_04",
     .Glow = "ItemRank_Rare",
     .Beam = "UI_DropItem_Rare",
     .Word = "_Rare",
     .Summoning = "EFF_Pet_Rare_Summon",
     .Flag = "Ride_HorseFlag_M"},
    // hero
    {.Text = "#FF3B3B",
     .Paint = 0xC8382F,
     .Light = 0xFF5A5A,
     .Panel = 0xA45046,
     .Frame = "UI_Grade_05",
     .Glow = "ItemRank_Hero",
     .Beam = "UI_DropItem_Hero",
     .Word = "_Hero",
     .Summoning = "EFF_Pet_Hero_Summon",
     .Flag = "Ride_HorseFlag_L"},
    // legend
    {.Text = "#D08E0F",
     .Paint = 0xD0962A,
     .Light = 0xFFBE46,
     .Panel = 0xA6843E,
     .Frame = "UI_Grade_06",
     .Glow = "ItemRank_Legend",
     .Beam = "UI_DropItem_Legend",
     .Word = "_Legend",
     .Summoning = "EFF_Pet_Legend_Summon",
     .Flag = "Ride_HorseFlag_L"},
    // the last one
    {.Text = "#FFDDFF", .Paint = 0xD98AC0, .Light = 0xFFC4F0, .NewsFrame = "UI_Grade_08"},
}};
// The best rank that anything has. The last one is only known by its name: in texts it is white.
inline constexpr int bestRank = 6;
// All ranks that things have, in the order of lists: the best first.
inline constexpr std::array<int, bestRank> ranksFromBest = [] {
    std::array<int, bestRank> ranks{};
    for (int i = 0; i < bestRank; ++i) ranks[static_cast<size_t>(i)] = bestRank - i;
    return ranks;
}();

// The look of an unknown rank is that of a normal one.
constexpr const RankLook& LookOfRank(int rank) {
    constexpr int Normal = 1;
    const bool isKnown = rank >= 0 && rank < static_cast<int>(rankLooks.size());
    return rankLooks[static_cast<size_t>(isKnown ? rank : Normal)];
}
