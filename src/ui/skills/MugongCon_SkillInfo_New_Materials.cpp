// From a certain level on skills rise by stones and books.
#include "ui/skills/MugongCon_SkillInfo_New.h"

#include "game/Define.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Skills.h"
#include "net/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillUpgradeInfo.h"
#include "tables/growth/TextData_GyeongMaekInfo.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/skills/HeldSkills.h"

using UpgradeChance = MugongCon_SkillInfo_New::Check_CanUprageSkill_Result;

UpgradeChance MugongCon_SkillInfo_New::Check_CanUprageSkill(int SkillIndex, uint64_t& ItemIndex, bool NeedMsg) {
    ItemIndex = 0;
    const auto refuse = [&](UpgradeChance why, const std::string& text) {
        if (NeedMsg) SimpleAlarmManager::Toast(text);
        return why;
    };
    const auto fault = [&](UpgradeChance why) { return refuse(why, "ErrorMsg-" + std::to_string(ToInt(why))); };

    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    const std::shared_ptr<SkillData> held = HeldSkills::Find(SkillIndex);
    if (!held) return UpgradeChance::Error_HoldSkill;
    const _TextData_SKillInfo_New* row = HeldSkills::Row(SkillIndex);
    if (!row) return fault(UpgradeChance::Error_TextData);
    if (held->iSkillLevel >= skills.GetMaxLevel(SkillIndex))
        return refuse(UpgradeChance::CanNotUpgrade_MaxLevel, GameMain::GetTranslationFile("UI.ALREADY.MAXIMUM"));
    if (row->_SkillBaseType != SkillBaseType::Passive && held->iSkillLevel < DEFINE::SKILL_LV_Need_Item)
        return refuse(UpgradeChance::CanNotUpgrade_Not_Enough_Level,
                      GameMain::GetTranslationFile("UI.MUGONG.DETAIL.MSG.17", "<SKILL_LV>",
                                                   std::to_string(DEFINE::SKILL_LV_Need_Item)));
    const bool isOfMeridian =
        TextDataHolder::GetTextData_GyeongMaekInfo().m_dicSkillIndexGyeongMaekInfoIndex.Contains(row->iSkill_Index);
    if (!isOfMeridian) {
        const List<uint64_t> materials = skills.Get_UpgradeAbleUnique(row->iSkill_Index);
        if (materials.Empty() || materials[0] == 0)
            return refuse(UpgradeChance::CanNotUpgrade_Not_Enough_Item,
                          GameMain::GetTranslationFile("UI.MUGONG.DETAIL.MSG.5"));
        ItemIndex = materials[0];
    }
    if (!TextDataHolder::GetTextData_SkillUpgradeInfo().GetPerposeSkillUpgradeData(row->iSkill_Index,
                                                                                   row->iSkill_Level))
        return fault(UpgradeChance::Error_TextData_UpgradeInfo);
    return isOfMeridian ? UpgradeChance::CanUpgrade_GyenugMackSkill : UpgradeChance::CanUpgrade;
}

void MugongCon_SkillInfo_New::Confirm_Click_Upgrade(bool bConfirm, int, uint64_t ItemUnique) {
    const _TextData_SkillUpgradeInfo* upgrade =
        textdata ? TextDataHolder::GetTextData_SkillUpgradeInfo().GetPerposeSkillUpgradeData(textdata->iSkill_Index,
                                                                                             textdata->iSkill_Level)
                 : nullptr;
    if (!upgrade) return Close();
    const std::shared_ptr<ItemLiveData_New> material = Game().inventoryItems_New.Get(ItemUnique);
    if (!bConfirm || !material || material->qtx < 1) return;
    if (Game().money < upgrade->iPrice)
        return SimpleAlarmManager::Toast(GameMain::GetTranslationFile("SYSTEM.ERROR.Coin.Use.1"));
    Game().networkMain->SkillUpgrade(_iSelectedSkillIndex, ItemUnique, 0);
}
