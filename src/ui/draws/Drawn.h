// One result of a draw: its grade, and how its card shows it.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/Limits.h"

enum class AtlasType : int32_t;
enum class GachaType : int32_t;
enum class enum_SystemMsgType : int32_t;

struct ShownDraw;

struct Drawn {
    int Grade = 0;
    std::string Name, Icon;
    AtlasType Atlas{};
    enum_SystemMsgType News{}; // the message with which all players hear of a great result
    Vector2 Size{200, 200};
    float Scale = 1;
    float Up = 0; // how far the icon is moved up on the card

    // Empty when the kind has no table, or its table has no such index.
    static std::optional<Drawn> Of(GachaType type, int index, bool isBound = false);
    static List<int> All(GachaType type); // the indexes of everything of that kind
    static std::optional<Drawn> EightStone(int index);
    static int GradeOf(GachaType type, int index);
    // Announces a result of that draw to all players, if its grade is Great or better.
    static void TellAll(const ShownDraw& draw, int index);
    static constexpr int Good = 3, Great = Limits::GreatGrade; // the lowest grades that count as good and as great
    static constexpr int FirstWithEffect = 2;                  // the lowest grade whose card shines when it is open
};
