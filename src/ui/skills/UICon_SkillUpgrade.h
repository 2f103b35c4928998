// The window in which skills become stronger by what the player has learned from using them.
#pragma once

#include "ui/framework/UICon.h"

// Its panel for the chosen skill.
class SkillUpgradeCon : public Component {
public:
    void SkilInfoSet(int index);

    Ref<SceneObject> Confirm_growUp; // asks how much to spend
};

class UICon_SkillUpgrade : public UICon {
public:
    void RefreshSkill(int index);
    void SkillLevelUpEffect(int index);

    Ref<SkillUpgradeCon> Obj_GrowUpCon;
    int currentSkillIdx = 0;
};
