#include "ui/inventory/UICon_Confirm_SkillUpgarde.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_Confirm_SkillUpgarde, UICon,
          FIELDS(_itemIcon_Skill, _itemIcon_Material, _Text_Title, _Text_Content1, _Text_Content2, _Text_Cancle,
                 _Text_Confirm, _Image_Sprite_Button_Cancle, _Image_Sprite_Button_Confirm),
          ACTIONS(ClickConfirm, ClickCancle))

void UICon_Confirm_SkillUpgarde::ConfirmSkillUpgarde(Dele_Confirm_SkillUpgarde dele_Confirm_SkillUpgarde,
                                                     int iSkillIndex, uint64_t itemUnique, const std::string& Title,
                                                     const std::string& Content1, const std::string& Content2,
                                                     const std::string& str_Button_Cancle,
                                                     const std::string& str_Button_Confirm,
                                                     const std::string& str_Sprite_Button_Cancle,
                                                     const std::string& str_Sprite_Button_Confirm) {
    const auto material = Game().inventoryItems_New.Get(itemUnique);
    if (!Game().holdSkill.Contains(iSkillIndex) || !material) return Close();
    _dele_Confirm_SkillUpgarde = std::move(dele_Confirm_SkillUpgarde);
    _SkillIndex = iSkillIndex;
    _itemUnique = itemUnique;
    _itemIcon_Skill->SetSkill(iSkillIndex, 0, 0);
    _itemIcon_Material->SetItemIcon(material, enum_ItemIcon_Type::Basic);
    _Text_Title->SetText(Title);
    _Text_Content1->SetText(Content1);
    _Text_Content2->SetText(Content2);
    _Text_Cancle->SetText(str_Button_Cancle);
    _Text_Confirm->SetText(str_Button_Confirm);
    auto sprite = [](const std::string& name) {
        return UIManager::instance->GetSprite(name, AtlasType::BundleUIAtlas);
    };
    _Image_Sprite_Button_Cancle->SetSprite(sprite(str_Sprite_Button_Cancle));
    _Image_Sprite_Button_Confirm->SetSprite(sprite(str_Sprite_Button_Confirm));
    Open();
}
void UICon_Confirm_SkillUpgarde::OpenSound() {
    if (GameMain::Instance) Play_Sound("Sound_UI_Open");
}

void UICon_Confirm_SkillUpgarde::Process(bool bConfirm) {
    if (const auto answer = _dele_Confirm_SkillUpgarde) answer(bConfirm, _SkillIndex, _itemUnique);
    Close();
}
