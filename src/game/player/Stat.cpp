#include "game/player/Stat.h"

#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/Skills.h"
#include "protocol/Structures.h"
#include "ui/character/UICon_Charinfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/settings/BadgeManager_New.h"
#include "ui/skills/BuffInfoManager.h"

namespace {
constexpr int WholePower = 15; // in the powers by content

// Windows beside which a change of the combat power is still told at once.
bool IsWindowOpen(const UIManager& windows) {
    for (const auto& [kind, window] : windows.dic_UICon) {
        const bool isSmall = kind == enum_UICon::UICon_Inven || kind == enum_UICon::UICon_EquipMent ||
                             kind == enum_UICon::UICon_Friend || kind == enum_UICon::UICon_Chat ||
                             kind == enum_UICon::Tutorial;
        if (!isSmall && window && window->Object().ActiveInHierarchy()) return true;
    }
    return false;
}

void ShowSkillBadge() {
    const Ref<BadgeManager_New> badges = UIManager::instance->BadgeManager();
    if (!badges) return;
    bool canLearn = false;
    for (const auto& [index, skill] : Game().holdSkill) canLearn |= skill->iSkillLevel <= 9;
    badges->SetMenuBadge(ToInt(enum_MenuIcon_New::Skill), canLearn);
}
} // namespace

void Stat::SetBalanceInfo(const BalanceInfo& balanceInfo, bool bStatUpdate) {
    using Part = BALANCE_POWER_PARTS32;
    using Rate = BALANCE_POWER_PARTS16;
    const auto& parts = balanceInfo._i32PartsArray;
    const auto& rates = balanceInfo._i16PartsArray;
    const auto part = [&](Part number) { return int{parts[static_cast<int>(number)]}; };
    // Fields that follow each other take parts that follow each other.
    const auto take = [&](Part first, std::initializer_list<int*> fields) {
        int number = static_cast<int>(first);
        for (int* field : fields) *field = parts[number++];
    };
    const auto rate = [&](Rate number) { return int16_t{rates[static_cast<int>(number)]}; };

    _i64Hp = balanceInfo._i64PartsArray[0];
    _i64Mp = balanceInfo._i64PartsArray[1];
    take(Part::MELEE_ATTACK_POWER,
         {&_i32PhPower, &_i32PhAPower, &_i32MaPower, &_i32PhDefense, &_i32PhADefense, &_i32MaDefense});
    _PlayerStat.Set(CHARACTER_STAT::STR, part(Part::STR));
    _PlayerStat.Set(CHARACTER_STAT::DEX, part(Part::DEX));
    _PlayerStat.Set(CHARACTER_STAT::INT, part(Part::INT));
    _PlayerStat.Set(CHARACTER_STAT::CON, part(Part::CON));
    _PlayerStat.Set(CHARACTER_STAT::WIS, part(Part::WIS));
    _PlayerStat.Set(CHARACTER_STAT::CHA, part(Part::CHA));
    take(Part::ATTACK_SPEED,
         {&_i32AtkSpeed, &_i32BonusStatPoint, &_i32BonusSkillPoint, &_i32IncreaseHpRecovery, &_i32IncreaseMpRecovery});
    take(Part::BONUS_STR, {&_i32BonusStrPoint, &_i32BonusDexPoint, &_i32BonusIntPoint, &_i32BonusWisPoint,
                           &_i32BonusConPoint, &_i32BonusChaPoint});
    take(Part::INCREASE_MELEE_ATTACK_POWER, {&_i32IncreasePhPower, &_i32IncreasePhDefense, &_i32IncreasePhDamage,
                                             &_i32IncreasePhSkillDamage, &_i32IncreasePhAddDamage});
    take(Part::INCREASE_MELEE_ATTACK_DAMAGE_IGNORE,
         {&_i32IncreasePhDamageIgnore, &_i32IncreasePhSkillDamageIgnore, &_i32IncreasePhAddDamageIgnore});
    take(Part::INCREASE_RANGED_ATTACK_POWER, {&_i32IncreasePhAPower, &_i32IncreasePhADefense, &_i32IncreasePhADamage,
                                              &_i32IncreasePhASkillDamage, &_i32IncreasePhAAddDamage});
    take(Part::INCREASE_RANGED_ATTACK_DAMAGE_IGNORE,
         {&_i32IncreasePhADamageIgnore, &_i32IncreasePhASkillDamageIgnore, &_i32IncreasePhAAddDamageIgnore});
    take(Part::INCREASE_MAGIC_ATTACK_POWER, {&_i32IncreaseMaPower, &_i32IncreaseMaDefense, &_i32IncreaseMaDamage,
                                             &_i32IncreaseMaSkillDamage, &_i32IncreaseMaAddDamage});
    take(Part::INCREASE_MAGIC_ATTACK_DAMAGE_IGNORE,
         {&_i32IncreaseMaDamageIgnore, &_i32IncreaseMaSkillDamageIgnore, &_i32IncreaseMaAddDamageIgnore});
    take(Part::INCREASE_PVP_POWER, {&_i32IncreasePvpPower, &_i32IncreasePvpDefense, &_i32IncreasePvePower,
                                    &_i32IncreasePveDefense, &_i32IncreaseWeight, &_i32DecreaseConsumMp});
    take(Part::Skill_Hit, {&_i32SkillHit, &_i32SkillMiss, &_i32CriticalMiss, &_i32Add_Bonus_SkillPoint,
                           &_i32Add_Boss_Drop_Cnt, &_i32Add_Monster_Drop_Cnt});
    _i16IncreaseGetCoin_Per = rate(Rate::INCREASE_GET_COIN_PER);
    _i16IncreaseGetExp_Per = rate(Rate::INCREASE_GET_EXP_PER);
    _i16DecreaseWarpCost_Per = rate(Rate::DECREASE_WARPCOST_PER);
    _i16StatusResiste_Per = rate(Rate::STATUS_RESISTE_PER);
    _i16StatusHit_Per = rate(Rate::STATUS_HIT_PER);
    _i16NormalAttackRangeOffset = rate(Rate::OFFSET_NORMAL_ATTACK_RANGE);
    _i16SkillAttackRangeOffset = rate(Rate::OFFSET_SKILL_ATTACK_RANGE);
    _i16ItemDrop_Per = rate(Rate::ITEMDROP_PER);
    for (int i = 0; i < 2; ++i) _i64PartsArray[i] = balanceInfo._i64PartsArray[i];

    const Ref<UIManager> windows = UIManager::instance;
    const Ref<BaseScreenUI> screen = windows ? windows->BaseScreenUI_ : nullptr;
    const bool isChanging = screen && screen->isChangeEquipment;
    const bool isOpen = windows && IsWindowOpen(*windows);
    if (windows && !isOpen && !isChanging) windows->prevAllPower = GetStat32(Part::BATTLE_POINT);
    int& power = Game()._PlayData->_ContentsPower[WholePower];
    if (!isChanging) {
        for (int i = 0; i < 72; ++i) _i32PartsArray[i] = parts[i];
        power = GetStat32(Part::BATTLE_POINT);
    }
    if (windows && power != windows->prevAllPower) {
        windows->needPowerChange = true;
        if (screen && !isOpen && !isChanging) {
            screen->ActivePowerOn(windows->prevAllPower, power);
            windows->needPowerChange = false;
        }
    }
    if (screen) screen->isChangeEquipment = false;
    for (int i = 0; i < 12; ++i) _i16PartsArray[i] = rates[i];
    if (!windows) return;
    if (windows->IsUIConActive(enum_UICon::UICon_Charinfo))
        windows->Find<UICon_Charinfo>(enum_UICon::UICon_Charinfo)->UpdateInfo(bStatUpdate);
    if (_i32BonusSkillPoint > 0) ShowSkillBadge();
    if (screen && screen->BuffInfoManager_) screen->BuffInfoManager_->SetBuffIcon();
}
