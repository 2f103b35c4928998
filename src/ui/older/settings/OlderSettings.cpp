#include "ui/older/settings/OlderSettings.h"

#include "game/GameMain.h"
#include "game/enums/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Hunting.h"
#include "net/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"
#include "world/auto/AutoManager.h"

// Options that only these windows have lie in bits that nothing else uses.
SettingField OlderSettings::FieldOf(QuickSetting_Option option) {
    using enum QuickSetting_Option;
    switch (option) {
    case HP: return Settings::Convenience_HpPotionAutoUse;
    case MP: return Settings::Convenience_MpPotionAutoUse;
    case BUFF: return {3, 26, 2};
    case SAVINGMODE: return Settings::Convenience_AutoSavingMode;
    case MANNERMODE: return Settings::Convenience_MannerMode;
    case ITEMGAIN: return Settings::DropItemGet_ItemPriority;
    case USEPAD: return Settings::TouchMove_On;
    case PKMODE: return {2, 28, 4};
    }
    return {2, ToInt(option), 4};
}
SettingField OlderSettings::FieldOf(QuickSetting_Option2 option) {
    using enum QuickSetting_Option2;
    switch (option) {
    case QUESTNPCFIRSTTARGET: return Operation(5);
    case SAVINGMODECANCEL_BYPK: return Settings::Convenience_SavingModeCancelWhenHit;
    case EQUIPITEMAUTOGET: return Settings::DropItemGet_EquipItemGradeLimit;
    case CONSUMITEMAUTOGET: return Settings::DropItemGet_ConsumItem;
    case ETCITEMAUTOGET: return Settings::DropItemGet_EtcItem;
    case BUFF_USE_TARGET: return {1, 22, 1}; // skills look at it together with its neighbours
    default: return {1, ToInt(option), 1};
    }
}
SettingField OlderSettings::FieldOf(QuickSetting_Recovery threshold) {
    return threshold == QuickSetting_Recovery::HP ? Settings::Convenience_HpPotionPercent
                                                  : Settings::Convenience_MpPotionPercent;
}
SettingField OlderSettings::Volume(int row) {
    static constexpr SettingField volumes[] = {Settings::Sound_BgmVolum, Settings::Sound_EffectVolum,
                                               Settings::Sound_AlarmVolum};
    return volumes[row];
}
SettingField OlderSettings::SoundSwitch(int row) {
    static constexpr SettingField switches[] = {Settings::Sound_Bgm, Settings::Sound_Effect, Settings::Sound_Alarm};
    return switches[row];
}
SettingField OlderSettings::Operation(int shift) {
    using enum SettingBit_Control_BattleTargeting;
    static constexpr SettingBit_Control_BattleTargeting items[Operations] = {
        AutoBattlePriority_AttackPc,      AutoBattlePriority_AttackNpc, AutoBattlePriority_EnemyPc,
        AutoBattlePriority_PreemptiveNpc, AutoBattlePriority_QuestNpc,  AutoBattlePriority_Search};
    if (shift == 0) return {3, 25, 1};
    return {2, ToInt(items[shift - 1]), 1};
}

// Of several stacks the last one counts.
int OlderSettings::Held(int item) {
    int held = 0;
    for (const auto& [unique, owned] : Game().inventoryItems_New)
        if (owned->index == item) held = static_cast<int>(owned->qtx);
    return held;
}

void OlderSettings::Send() {
    const GameMain& game = Game();
    if (!game.uSettings.Empty()) game.networkMain->SaveSetting();
    game.PlayUIManager_->SetAutoSaveMode();
    UIManager::instance->SetAutoSaveMode();
    if (game._ReserchData) game._ReserchData->LoadFromSettings(); // what is hunted
    const auto& screen = UIManager::instance->BaseScreenUI_;
    if (screen && screen->AutoManager_) screen->AutoManager_->SetAutoPlay();
}
