// A row that shows one value of the player's character. For the level, a bar and its percentage also show how much of
// its experience he has.
#pragma once

#include "engine/Component.h"

class Image;
class Text;
enum class StatType2914K : int32_t;

class CharInfo_Ability : public Component {
public:
    void SetOwn();                // shows the value that its layout names
    void Set(StatType2914K type); // hides the row for what only swordsmen see while it is 0
    // How a value is written, here and in the older window of stats: in brackets and after a "+" stands what comes on
    // top of it, each in its own colour: "12(5)+3".
    static std::string GetTextWithColor(int value, int more, int added);

    StatType2914K _statType{};
    Ref<Text> Text_Stat, Text_StatExp;
    Ref<Image> Image_ExpGauge;

    CharInfo_Ability() : Component(Steps::None) {}
};
