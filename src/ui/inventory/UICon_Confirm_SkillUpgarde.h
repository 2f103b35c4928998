// Asks whether a material is spent on a skill. The caller writes the question; without the skill or the material there
// is none, and no answer.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

class Image;
class ItemIcon_New;
class Text;

class UICon_Confirm_SkillUpgarde : public UICon {
public:
    using UICon::Open;
    void ConfirmSkillUpgarde(Dele_Confirm_SkillUpgarde dele_Confirm_SkillUpgarde, int iSkillIndex, uint64_t itemUnique,
                             const std::string& Title, const std::string& Content1, const std::string& Content2,
                             const std::string& str_Button_Cancle, const std::string& str_Button_Confirm,
                             const std::string& str_Sprite_Button_Cancle, const std::string& str_Sprite_Button_Confirm);
    void OpenSound() override;
    void ClickConfirm() { Process(true); }
    void ClickCancle() { Process(false); }

    Ref<ItemIcon_New> _itemIcon_Skill, _itemIcon_Material;
    Ref<Text> _Text_Title, _Text_Content1, _Text_Content2, _Text_Cancle, _Text_Confirm;
    Ref<Image> _Image_Sprite_Button_Cancle, _Image_Sprite_Button_Confirm;

private:
    void Process(bool bConfirm);

    Dele_Confirm_SkillUpgarde _dele_Confirm_SkillUpgarde;
    int _SkillIndex = 0;
    uint64_t _itemUnique = 0;
};
