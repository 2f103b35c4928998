// Shows a value of the player's character, such as the level, together with its experience as a percentage and as a
// bar.
#pragma once

#include "engine/Component.h"

class Image;
class Text;
enum class StatType2914K : int32_t;

class CharInfo_Ability : public Component {
public:
    void SetOwn(); // shows the value _statType
    void Set(StatType2914K type);
    // The value, in brackets and after a "+" what comes on top of it, each in its own colour: "12(5)+3".
    static std::string GetTextWithColor(int value, int more, int added);

    StatType2914K _statType{}; // which value SetOwn shows; stays the level, since there is only one such row
    Ref<Text> Text_Stat, Text_StatExp;
    Ref<Image> Image_ExpGauge;

    CharInfo_Ability() : Component(Steps::None) {}
};
