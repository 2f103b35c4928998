// Raising the shown skill with a stone or a book, for layouts whose panel has a button for it.
#include "ui/skills/MugongCon_SkillInfo_New.h"

#include "game/Define.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillUpgradeInfo.h"
#include "tables/growth/TextData_GyeongMaekInfo.h"
#include "ui/framework/looks/Shortage.h"

using MaterialResult = MugongCon_SkillInfo_New::Check_CanUprageSkill_Result;

// The first check that fails decides the result, so their order also decides which message the
// player sees. Item is set only for CanUpgrade; every other result leaves it at 0.
MugongCon_SkillInfo_New::MaterialCheck MugongCon_SkillInfo_New::Check_CanUprageSkill(int SkillIndex, bool NeedMsg) {
    const auto refuse = [NeedMsg](MaterialResult why, const std::string& text) {
        if (NeedMsg) GameScreen::Toast(text);
        return MaterialCheck{why};
    };
    // For gaps in the tables the message is just the number of the result, such as "ErrorMsg-7"
    // for Error_TextData.
    const auto lacksRow = [&](MaterialResult what) { return refuse(what, "ErrorMsg-" + std::to_string(ToInt(what))); };

    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    const std::shared_ptr<SkillData> held = HeldSkills::Find(SkillIndex);
    // Returns without a message, even with NeedMsg.
    if (!held) return {MaterialResult::Error_HoldSkill};
    const _TextData_SKillInfo_New* row = HeldSkills::Row(SkillIndex);
    if (!row) return lacksRow(MaterialResult::Error_TextData);
    if (held->iSkillLevel >= skills.GetMaxLevel(SkillIndex))
        return refuse(MaterialResult::CanNotUpgrade_MaxLevel, Words("UI.ALREADY.MAXIMUM"));
    // Passive skills may take an item at any level below the last; others must first reach
    // SKILL_LV_Need_Item.
    if (row->_SkillBaseType != SkillBaseType::Passive && held->iSkillLevel < DEFINE::SKILL_LV_Need_Item)
        return refuse(MaterialResult::CanNotUpgrade_Not_Enough_Level,
                      GameMain::GetTranslationFile("UI.MUGONG.DETAIL.MSG.17", "<SKILL_LV>",
                                                   std::to_string(DEFINE::SKILL_LV_Need_Item)));
    const bool isOfMeridian =
        TextDataHolder::GetTextData_GyeongMaekInfo().m_dicSkillIndexGyeongMaekInfoIndex.Contains(SkillIndex);
    // The bag isn't searched for a skill of the meridians. Its list stays empty, so the return for
    // such skills has to come before materials[0] is read.
    const List<uint64_t> materials = isOfMeridian ? List<uint64_t>() : skills.Get_UpgradeAbleUnique(SkillIndex);
    if (!isOfMeridian && materials.Empty())
        return refuse(MaterialResult::CanNotUpgrade_Not_Enough_Item, Words("UI.MUGONG.DETAIL.MSG.5"));
    // The row for the step up from the present level must exist for both kinds of skill, which is
    // why this comes before they part.
    if (!TextDataHolder::GetTextData_SkillUpgradeInfo().GetPerposeSkillUpgradeData(SkillIndex, row->iSkill_Level))
        return lacksRow(MaterialResult::Error_TextData_UpgradeInfo);
    if (isOfMeridian) return {MaterialResult::CanUpgrade_GyenugMackSkill};
    return {MaterialResult::CanUpgrade, materials[0]};
}

void MugongCon_SkillInfo_New::Click_Upgrade() {
    if (Test) Confirm_Click_Upgrade(true, 0);
}
// With Test the request goes out at once, whatever bConfirm and the item are. Otherwise the step
// is looked up anew from the shown row, and its price is what the player must have.
void MugongCon_SkillInfo_New::Confirm_Click_Upgrade(bool bConfirm, uint64_t ItemUnique) {
    if (Test) return Game().networkMain->SkillUpgradeWith(_iSelectedSkillIndex, ItemUnique);
    const _TextData_SkillUpgradeInfo* step =
        textdata ? TextDataHolder::GetTextData_SkillUpgradeInfo().GetPerposeSkillUpgradeData(textdata->iSkill_Index,
                                                                                             textdata->iSkill_Level)
                 : nullptr;
    // Also reached when no skill is shown, since textdata is null then.
    if (!step) return Close();
    // Looked up again by its unique id, because the item may have been used up while the player
    // was being asked. In that case nothing is sent.
    const std::shared_ptr<ItemLiveData_New> material = Game().inventoryItems_New.Get(ItemUnique);
    if (!bConfirm || !material || material->qtx < 1) return;
    // Too little money ends in a message that names the price, and no request is sent.
    if (Game().money < step->iPrice) return ToastShortage(enum_CostType::Coin, step->iPrice, "SYSTEM.ERROR.Coin.Use.1");
    Game().networkMain->SkillUpgradeWith(_iSelectedSkillIndex, ItemUnique);
}
