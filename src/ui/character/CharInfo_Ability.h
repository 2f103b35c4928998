// A value of the own character with the experience in it, as a share and as a gauge.
#pragma once

#include "engine/Component.h"

class Image;
class Text;
enum class StatType2914K : int32_t;

class CharInfo_Ability : public Component {
public:
    void SetOwn(); // by its own kind
    void Set(StatType2914K type);
    // A value and what comes on top of it, each in its colour: "12(5)+3".
    static std::string GetTextWithColor(int value, int more, int added);

    StatType2914K _statType{}; // the level, unless the layout says otherwise
    Ref<Text> Text_Stat, Text_StatExp;
    Ref<Image> Image_ExpGauge;

    CharInfo_Ability() : Component(Steps::None) {}
};
