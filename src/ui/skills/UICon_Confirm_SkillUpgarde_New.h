// Asks before a skill is raised.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

class UICon_Confirm_SkillUpgarde_New : public UICon {
public:
    void ConfirmSkillUpgarde(Dele_Confirm_SkillUpgarde dele_Confirm_SkillUpgarde, int iSkillIndex, uint64_t itemUnique,
                             const std::string& Title, const std::string& Content1, const std::string& Content2,
                             const std::string& str_Button_Cancle, const std::string& str_Button_Confirm,
                             const std::string& str_Sprite_Button_Cancle, const std::string& str_Sprite_Button_Confirm);
};
