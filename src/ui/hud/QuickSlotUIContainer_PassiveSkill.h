// Shows what the player's pairs of passive skills give.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;

// Shows one pair.
class QuickSlotBtn_PassiveSkill : public Component {
public:
    Ref<Text> Text_PassiveSkillOption;

    QuickSlotBtn_PassiveSkill() : Component(Steps::None) {}
};

class QuickSlotUIContainer_PassiveSkill : public Component {
public:
    void SetSlot(); // hides everything while no passive skill is chosen
    void SetEachSlot(int pair);

    List<Ref<QuickSlotBtn_PassiveSkill>> QuickSlotBtn;
    Ref<Text> Text_Set; // the number of the chosen set

    QuickSlotUIContainer_PassiveSkill() : Component(Steps::None) {}

protected:
    void Created() override;
};
