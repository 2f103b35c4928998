// A line with a stat: its name, and its value before and after a change. Its source is UpgradeCon_Reforge.cpp.
#pragma once

#include "engine/Component.h"

class Text;

class UpgradeEffectText : public Component {
public:
    Ref<Text> Text_Name, Text_Before, Text_After;

    UpgradeEffectText() : Component(Steps::None) {}
};
