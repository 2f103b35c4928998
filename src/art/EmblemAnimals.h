// The kinds of emblems, which also tell of which shape the slots for them are: how each looks. Whoever counts or lists
// kinds goes by these rows, for the client and the server. Their names are UI.EMBLEM.SHAPE. in content/texts.
#pragma once

#include "engine/Math.h"

#include <array>

struct EmblemAnimal {
    const char* Word;   // "Emblem_Tiger" is the picture of an empty slot
    const char* Sign;   // what is drawn
    uint32_t Cloth = 0; // behind it
    Color OfSlots = {}; // of the dots that stand for slots
};
// By the shape, which counts from 1.
inline constexpr std::array emblemAnimals{
    EmblemAnimal{.Word = "Tiger", .Sign = "Beast", .Cloth = 0xB5392B, .OfSlots = {0.93f, 0.62f, 0.2f, 1}},
    EmblemAnimal{.Word = "Haetae", .Sign = "Haetae", .Cloth = 0x2C7F60, .OfSlots = {0.9f, 0.3f, 0.25f, 1}},
    EmblemAnimal{.Word = "Dragon", .Sign = "Dragon", .Cloth = 0x2D5FA0, .OfSlots = {0.3f, 0.6f, 0.95f, 1}},
    EmblemAnimal{.Word = "Turtle", .Sign = "Turtle", .Cloth = 0x4A4450, .OfSlots = {0.35f, 0.75f, 0.4f, 1}}};
