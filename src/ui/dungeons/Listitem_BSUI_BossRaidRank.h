// A line in the panel of a boss raid: how much of the damage to the boss a player has caused.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class Listitem_BSUI_BossRaidRank : public Component {
public:
    void Set(int rank, const std::string& name, float percent); // percent: from 0 to 100

    Ref<Text> Text_Rank, Text_NickName, Text_Percent;
    Ref<Image> Image_Gage;

    Listitem_BSUI_BossRaidRank() : Component(Steps::None) {}
};
