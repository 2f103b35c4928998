// Asks before a skill is raised by a material, which the player can change for another one.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"
#include "ui/framework/dialogs/QuestionTexts.h"

class Image;
class ItemIcon_New;
class ItemLiveData_New;
class Text;
class _TextData_SKillInfo_New;

class UICon_Confirm_SkillUpgarde_New : public UICon {
public:
    // itemUnique: the material to begin with; 0 takes any.
    void ConfirmSkillUpgarde(Dele_Confirm_SkillUpgarde dele_Confirm_SkillUpgarde, int iSkillIndex, uint64_t itemUnique,
                             const QuestionTexts& texts);
    void Open() override;
    void ClickConfirm() { Process(true); }
    void ClickCancle() { Process(false); }
    void ClickMaterical_Change();
    void AfterMiniInven(enum_UICon enum_UICon);
    // Changes the material, unless the item can't raise this skill.
    void SetMaterialItemIcon(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New);

    Ref<ItemIcon_New> _itemIcon_Skill, _itemIcon_Material;
    Ref<SceneObject> _Obj_Material_Change;
    Ref<Text> _Text_Title, _Text_Content1, _Text_Content2, _Text_Confirm;
    Ref<Image> _Image_Sprite_Button_Confirm;
    Ref<Text> _Text_TrySkillName, _Text_TryMaterialName, _Text_Level_Before, _Text_Level_After, _Text_Price;
    Ref<Text> Text_StonesHeld, Text_MoneyHeld;            // what the player has of the material, and his coins
    List<Ref<Text>> EffectKey, EffectBefore, EffectAfter; // a line for each effect that changes

private:
    void Process(bool bConfirm);
    void Refuse(const char* key);
    void ShowMaterial(const ItemLiveData_New& item);
    void SetPercentText(); // the chances with the material
    void SetPriceText();
    void SetEffectText();
    void ShowEffect(int line, int effect, double before, double after);

    const _TextData_SKillInfo_New* textdata = nullptr; // the skill's row at its present level
    Dele_Confirm_SkillUpgarde _dele_Confirm_SkillUpgarde;
    int _SkillIndex = 0;
    uint64_t _itemUnique = 0;
};
