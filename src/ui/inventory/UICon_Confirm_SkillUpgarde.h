// Asks whether a material is spent on a skill, in the words of whoever asks. UICon_Confirm_SkillUpgarde_New, which the
// windows of skills open, also tells what comes of it.
#pragma once

#include "ui/framework/DialogWindow.h"
#include "ui/framework/dialogs/QuestionTexts.h"

class Image;
class ItemIcon_New;
class Text;

class UICon_Confirm_SkillUpgarde : public DialogWindow {
public:
    // The pictures of the two buttons.
    struct ButtonPictures {
        std::string No = "UI_Btn1", Yes = "UI_Btn2";
    };
    // Without the skill or the material there is no question, and no answer.
    void ConfirmSkillUpgarde(Dele_Confirm_SkillUpgarde dele_Confirm_SkillUpgarde, int iSkillIndex, uint64_t itemUnique,
                             const QuestionTexts& texts, const ButtonPictures& pictures);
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
