// What the pairs of skills that are always on give at the moment.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;

// A pair.
class QuickSlotBtn_PassiveSkill : public Component {
public:
    Ref<Text> Text_PassiveSkillOption;

    QuickSlotBtn_PassiveSkill() : Component(Steps::None) {}
};

class QuickSlotUIContainer_PassiveSkill : public Component {
public:
    void SetSlot(); // it hides while nothing lies on the places
    void SetEachSlot(int pair);

    List<Ref<QuickSlotBtn_PassiveSkill>> QuickSlotBtn;
    Ref<Text> Text_Set; // the number of the chosen one

    QuickSlotUIContainer_PassiveSkill() : Component(Steps::None) {}

protected:
    void Created() override;
};
