// What gives the player lasting bonuses, besides buffs: collections, growth systems, books, the clan.
#include "game/rules/CharacterRules.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/AppliedStates.h"
#include "game/records/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/growth/TextData_GyeongMaekInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SelectBoxInfo.h"
#include "tables/items/TextData_SetItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer_Skill.h"
#include "ui/older/OlderWindows.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

void CharacterRules::AllBuffCheck() {
    WindowKinds::Tell(Refresh::Effects);
}

// --- Eight stones: the first eight slots are set 0, the others set 1

bool CharacterRules::EightStoneBuffCheck() {
    for (int stone : Game().listEightStone_RegistData)
        if (TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Contains(stone)) return true;
    return false;
}

void CharacterRules::SetStatSave(int index) {
    TextDataHolder::GetTextData_EightStoneInfo().TempType = index;
}

// --- Meridians

void CharacterRules::UpdateGyeongMaekAttain() {
    Game().listGyeongMaekAttain.Clear();
    TextData_GyeongMaekInfo& table = TextDataHolder::GetTextData_GyeongMaekInfo();
    table.FindGyeongmaekAttain_Test(Game().dic_GyeongMaek.Count());
    for (int i = 0; i < Game().dic_GyeongMaek.Count(); ++i) {
        const std::shared_ptr<GyeongMaekData> meridian = Game().dic_GyeongMaek.Get(i);
        int page = table.FindGyeongMaekAttain(i);
        if (!meridian || meridian->iGyeongMaek_ReinCount == 0 || page == -1) continue;
        for (const auto& [index, step] : table.m_dicTextData_GyeongMaekInfo)
            if (step->GyMk_HighGroup == page / 10 && step->GyMk_LowGroup == page % 10 &&
                step->GyMk_Step <= meridian->iGyeongMaek_OpenCount)
                Game().listGyeongMaekAttain.Add(index);
    }
}

// --- Equipment

void CharacterRules::SetAddedSkillLv(bool bQuickSlot) {
    constexpr int PassiveLevels = 107, ActiveLevels = 108;
    Game().passiveSkillLevelAddedByItem = Game().activeSkillLevelAddedByItem = 0;
    const auto& rows = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo;
    if (const auto* worn = Game().equipedSet_New.Find(Game().applyingItemSet))
        for (const auto& [unique, place] : *worn) {
            const std::shared_ptr<ItemLiveData_New> item = Game().inventoryItems_New.Get(unique);
            const _TextData_ItemInfo* row = item ? rows.Get(item->index) : nullptr;
            if (!row) continue;
            auto levels = [&](int stat) {
                const auto* steps = row->dicItem_Stats.Find(stat);
                return steps ? steps->Find(item->reinforcement) : nullptr;
            };
            if (const int* passive = levels(PassiveLevels))
                Game().passiveSkillLevelAddedByItem += *passive;
            else if (const int* active = levels(ActiveLevels))
                Game().activeSkillLevelAddedByItem += *active;
        }
    if (bQuickSlot && UIManager::instance->BaseScreenUI_ &&
        UIManager::instance->BaseScreenUI_->QuickSlotUIContainer_Skill_)
        UIManager::instance->BaseScreenUI_->QuickSlotUIContainer_Skill_->SetSlot();
    ShowOlderSkills();
}

// --- Relics

bool CharacterRules::RelicBuffCheck() {
    return Game().dicRelicParts_HoldData.Count() > 0;
}

// --- Items that act as buffs

void CharacterRules::AddApplyItemBuff(int ItemID, uint32_t remainT) {
    const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(ItemID);
    Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    if (!item || !own) return;
    own->DicAddApplyItemBuff(ItemID, remainT); // what it does is shown as buffs of their own
}

// --- Books

void CharacterRules::CookRecipeFix(int index, bool open) {
    const auto& recipes = TextDataHolder::GetTextData_CookRecipeInfo().m_dicTextData_CookRecipeInfo;
    for (int number = 1; number <= recipes.Count(); ++number)
        if (const _TextData_CookRecipe* recipe = recipes.Get(number); recipe && recipe->iCook_Index == index) {
            Game().cookRecipeList.Ensure(number) = open;
            return;
        }
}

float CharacterRules::GetAdjustedAtkSpeed(int atkSpeed) {
    return static_cast<float>(std::clamp(atkSpeed, 30, 1000)) * 0.01f;
}
