// The gems.
#pragma once

#include "ui/framework/UICon.h"

class Control_Gem_Synthesis;

class UICon_Gem : public UICon {
public:
    void RefreshUI();
    Ref<Control_Gem_Synthesis> GetSynthesisCon() const; // none while it hasn't been made
    void SetMaintabBadge(int tab, bool on);

    static int GetSkillLvUp(int skillIdx); // levels that the equipped gems add to a skill
};
