/*
 * Asks for a yes or no about spending one material on one skill. ConfirmSkillUpgarde keeps the
 * caller's function with the skill and the item, fills the window and opens it. Both buttons end
 * in Process, which hands the answer and the two numbers back.
 */
#include "ui/inventory/UICon_Confirm_SkillUpgarde.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_Confirm_SkillUpgarde, DialogWindow,
          FIELDS(_itemIcon_Skill, _itemIcon_Material, _Text_Title, _Text_Content1, _Text_Content2, _Text_Cancle,
                 _Text_Confirm, _Image_Sprite_Button_Cancle, _Image_Sprite_Button_Confirm),
          ACTIONS(ClickConfirm, ClickCancle))

void UICon_Confirm_SkillUpgarde::ConfirmSkillUpgarde(Dele_Confirm_SkillUpgarde dele_Confirm_SkillUpgarde,
                                                     int iSkillIndex, uint64_t itemUnique, const QuestionTexts& texts,
                                                     const ButtonPictures& pictures) {
    const auto material = Game().inventoryItems_New.Get(itemUnique);
    if (!Game().holdSkill.Contains(iSkillIndex) || !material) return Close();
    // A function left over from an earlier question is replaced here, and its owner gets no
    // answer.
    _dele_Confirm_SkillUpgarde = std::move(dele_Confirm_SkillUpgarde);
    _SkillIndex = iSkillIndex;
    _itemUnique = itemUnique;
    _itemIcon_Skill->SetSkill(iSkillIndex, 0);
    _itemIcon_Material->SetItemIcon(material);
    _Text_Title->SetText(texts.Title);
    _Text_Content1->SetText(texts.Content);
    _Text_Content2->SetText(texts.Notes);
    _Text_Cancle->SetText(texts.No);
    _Text_Confirm->SetText(texts.Yes);
    UIManager& windows = *UIManager::instance;
    _Image_Sprite_Button_Cancle->SetSprite(windows.GetSprite(pictures.No, AtlasType::BundleUIAtlas));
    _Image_Sprite_Button_Confirm->SetSprite(windows.GetSprite(pictures.Yes, AtlasType::BundleUIAtlas));
    Open();
}

void UICon_Confirm_SkillUpgarde::Process(bool bConfirm) {
    // Closed before the answer is given, so that an answer which asks the next question doesn't
    // have its window shut again.
    Close();
    // Taking the function out makes a second press find nothing to call. It also lets the answer
    // store a new function without losing it afterwards.
    if (const auto answer = std::exchange(_dele_Confirm_SkillUpgarde, nullptr))
        answer(bConfirm, _SkillIndex, _itemUnique);
}
