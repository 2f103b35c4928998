// The awakenings of a character and how each looks. There are as many as stand here, also for the server.
#pragma once

#include <array>
#include <cstddef>

struct AwakeningLook {
    const char* Colour; // of all that shines around its nodes
    const char* Flower; // the picture behind a node, and in an open cluster
    const char* Frame;  // beside the list of its stats
    const char* Weapon; // on the button that begins it
    const char* Clip;   // plays when it has begun (content/animations)
};
inline constexpr std::array awakeningLooks{
    AwakeningLook{.Colour = "#FF8FB0", // of fire
                  .Flower = "GyeongMaek_Complete_Pink",
                  .Frame = "PartyDungeon_Jiguk_0",
                  .Weapon = "Item_Sword_04",
                  .Clip = "BA_Awake_Sword"},
    AwakeningLook{.Colour = "#8FE08F", // of water
                  .Flower = "GyeongMaek_Complete_Green",
                  .Frame = "PartyDungeon_Gwangmokcheon_0",
                  .Weapon = "Item_Fan_04",
                  .Clip = "BA_Awake_Knife"},
    AwakeningLook{.Colour = "#FFE070", // of wind
                  .Flower = "GyeongMaek_Complete_Yellow",
                  .Frame = "Awake_Spear_Padding",
                  .Weapon = "Item_Spear_04",
                  .Clip = "BA_Awake_Spear"},
    AwakeningLook{.Colour = "#B9A6F0", // of earth
                  .Flower = "GyeongMaek_Complete_Black",
                  .Frame = "Awake_Claw_Padding",
                  .Weapon = "Item_Claw_04",
                  .Clip = "BA_Awake_Claw"},
};

// Awakenings count from 1. Null for any other number.
constexpr const AwakeningLook* LookOfAwakening(int awakening) {
    const bool isKnown = awakening >= 1 && awakening <= static_cast<int>(awakeningLooks.size());
    return isKnown ? &awakeningLooks[static_cast<size_t>(awakening) - 1] : nullptr;
}
