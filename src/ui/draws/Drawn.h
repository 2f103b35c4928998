// What a draw has brought: its grade, and how it looks on a card.
#pragma once

#include "engine/Math.h"

enum class AtlasType : int32_t;
enum class GachaType : int32_t;
enum class enum_SystemMsgType : int32_t;

struct Drawn {
    int Grade = 0;
    std::string Name, Icon;
    AtlasType Atlas{};
    enum_SystemMsgType News{}; // tells everybody of a good one
    Vector2 Size{200, 200};
    float Scale = 1;
    float Up = 0; // moves the icon

    // None when the table of that kind lacks it, or the kind has no table.
    static std::optional<Drawn> Of(GachaType type, int index, bool isBound = false);
    static int GradeOf(GachaType type, int index);
    static void TellAll(GachaType type, int index); // everybody hears of a great one
    static constexpr int Good = 3, Great = 4;       // from these grades on
};
