// Something that can be drawn again: a tablet, a guardian, a zodiac stone or a transform, as its table tells of it.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"

#include <optional>

enum class AtlasType : int32_t;
enum class ConfirmType : int32_t;
enum class GachaType : int32_t;
class Text;

struct RedrawPiece {
    int Grade = 0;
    int Attack = 0; // how it fights; 0 for what doesn't
    std::string Name, Icon;
    AtlasType Atlas{};
    Vector2 Size; // of the icon
    bool IsHeld = false;
    List<std::pair<int, int>> Stats; // with their values

    static std::optional<RedrawPiece> Of(ConfirmType kind, int index);
    static List<int> All(ConfirmType kind);     // in the order of the table
    static ConfirmType KindOf(GachaType drawn); // Null: it can't be drawn again

    // Names in one label, and beside each its value in the other.
    static void ShowStats(const List<std::pair<int, int>>& stats, const Ref<Text>& names, const Ref<Text>& values);
};
