// What the chosen passive skills give, two skills to a line.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;

class QuickSlotBtn_PassiveSkill : public Component {
public:
    Ref<Text> Text_PassiveSkillOption;

    QuickSlotBtn_PassiveSkill() : Component(Steps::None) {}
};

class QuickSlotUIContainer_PassiveSkill : public Component {
public:
    void SetSlot();
    void SetEachSlot(int place);

    List<Ref<QuickSlotBtn_PassiveSkill>> QuickSlotBtn;

    QuickSlotUIContainer_PassiveSkill() : Component(Steps::None) {}
};
