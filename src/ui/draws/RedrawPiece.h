// A piece that can be drawn again, with the data of its table: a tablet, a guardian, a zodiac stone or a transform.
// Drawn.h has how its card looks when it is drawn.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

#include <optional>

enum class AtlasType : int32_t;
enum class ConfirmType : int32_t;
enum class GachaType : int32_t;
class Image;
class Text;

struct RedrawPiece {
    int Grade = 0;
    int Attack = 0; // the kind of its attack; 0 for pieces that don't fight
    std::string Name, Icon;
    AtlasType Atlas{};
    bool IsHeld = false;
    List<std::pair<int, int>> Stats; // each stat with its value

    static std::optional<RedrawPiece> Of(ConfirmType kind, int index);
    static List<int> All(ConfirmType kind);                // in the order of the table
    static bool IsGoodEnough(ConfirmType kind, int index); // whether it can be drawn again
    static ConfirmType KindOf(GachaType drawn);            // Null for a kind that can't be drawn again

    // Shows it in a row: its picture before the background of its grade, and its name.
    void Show(const Ref<Image>& picture, const Ref<Image>& background, const Ref<Text>& name) const;
    // Writes the names of the stats into one label, and their values into the label beside it.
    static void ShowStats(const List<std::pair<int, int>>& stats, const Ref<Text>& names, const Ref<Text>& values);
};
